import { LayerOrder } from '../../core/ids/LayerOrder';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import type { DigitClip } from '../../engine/DigitClip';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';

/** A gain of affection, trust or independence: of which hero, and how much. */
export interface FeelRewardItem {
  haoganBelong: number;
  haoganNum: number;
}

/** A strip with a gain that slides in at the right edge. */
type Strip = Node & { [Name in `img_love_${0 | 1 | 2}`]: Image } & { lbl_haogan_num: DigitClip };

interface StripOptions {
  num: number;
  y: number;
  zOrder?: number;
  /** Start and end of the movement of the small hearts, as y positions. */
  rise: readonly [number, number];
}

const OUTSIDE = -260;

/** The pictures of all gains, for loading them ahead. */
export const gainPictures = (): string[] =>
  [...[1, 2, 3, 4].flatMap(hero => [`reward_haogan_${hero}`, `reward_xinren_${hero}`]), 'reward_nvzhu_duli_1'].map(id =>
    ImageQuery.QueryImage(id),
  );

const heartsOf = ({ img_love_0, img_love_1, img_love_2 }: Strip): readonly Image[] => [img_love_0, img_love_1, img_love_2];

/** Shows a strip for a moment. A strip that is still visible starts again. */
export function slideIn(strip: Strip, { num, y, rise, zOrder = LayerOrder.POP_UP_LAYER }: StripOptions): void {
  Tween.clearAll(strip);
  strip.on('removed', strip, stopTweens);
  Object.assign(strip, { zOrder, y, alpha: 1, right: OUTSIDE, mouseEnabled: false }); // the strip lets taps through to the buttons below
  strip.lbl_haogan_num.value = `+${num}`;
  stage.addChild(strip);
  clock.callLater(SoundManager, playGain);
  const leave = () => Tween.to<Node>(strip, { right: OUTSIDE }, 500, { ease: 'strongIn', delay: 2000, done: () => strip.removeSelf() });
  Tween.to<Node>(strip, { right: 0 }, 500, { ease: 'strongOut', done: leave });
  heartsOf(strip).forEach((heart, i) => {
    Object.assign(heart, { visible: true, alpha: 0 });
    Tween.to(heart, { alpha: 0 }, 500 * i, { replace: true, done: () => flyUp(heart, rise) });
  });
}

/** Plays the sound of a gain, once for all strips that slide in together. Several at once would be much louder. */
function playGain(): void {
  SoundManager.playSound('add_num');
}

function flyUp(heart: Image, [from, to]: readonly [number, number]): void {
  Object.assign(heart, { y: from, alpha: 1 });
  Tween.to(heart, { y: to, alpha: 0 }, 700, { done: () => flyUp(heart, [from, to]) });
}

function stopTweens(this: Strip): void {
  for (const node of [this, ...heartsOf(this)]) Tween.clearAll(node);
}
