import { CardQuality } from '../core/ids/CardQuality';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import type { FileItem } from '../engine/Loader';

/** Files that the largest screens load before they open, in this order. */

const skeleton = (path: string): FileItem => ({ url: `${path}.sk`, type: 'buffer' });

/** The glow around rare cards. */
const cardFrames: readonly FileItem[] = [CardQuality.SR, CardQuality.SSR].flatMap(quality =>
  ['draw_card_card_bg_', 'draw_card_card_'].flatMap(key =>
    FrameAnimUtil.getCommonAnimRes(`${key}${quality}`, 0, 24).map(url => ({ url, anim: true })),
  ),
);
export const drawCardFiles: readonly (string | FileItem)[] = [
  'res/spine/form/draw_card/card_bg.png',
  skeleton('res/spine/form/draw_card/card_bg'),
  skeleton('res/spine/form/draw_card/draw_card_start'),
  'res/spine/form/draw_card/draw_card_start.png',
  ...cardFrames,
  'res/ani/chuyouNew/heroFoster/draw_card_new.atlas',
];

const cats = ['cat_tangzhe', 'maomi', 'cat_zhanzhe', 'mao', 'mao_chidongxi', 'mao_huxi'].map(name => `res/spine/cat_main/${name}`);
export const catFiles: readonly (string | FileItem)[] = [...cats.flatMap(path => [skeleton(path), `${path}.png`]), 'res/ani/cat.atlas'];
