/** The animated light around rare cards, which marks them even before they are turned. */
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { CardQuality } from '../core/ids/CardQuality';
import { FrameAnimation } from '../engine/FrameAnimation';
import { loader } from '../engine/Loader';

type Side = 'face' | 'back';

const keyOf = (side: Side, quality: number): string => `draw_card_card_${side === 'back' ? 'bg_' : ''}${quality}`;
const framesOf = (key: string): string[] => FrameAnimUtil.getCommonAnimRes(key, 0, 24);

export const isRare = (quality: number): boolean => quality >= CardQuality.SR;

export function glowOf(light: FrameAnimation, side: Side, quality: number): void {
  light.visible = isRare(quality);
  if (!light.visible) return light.clear();
  const key = keyOf(side, Math.min(quality, CardQuality.SSR)); // SP shares the light of SSR
  light.interval = 100;
  light.loadImages(framesOf(key), key).play();
}

/** Releases the frames of all lights. No screen does so by itself, because the main room has loaded them. */
export function releaseGlows(): void {
  for (const quality of [CardQuality.SR, CardQuality.SSR])
    for (const side of ['face', 'back'] as const) {
      const key = keyOf(side, quality);
      framesOf(key).forEach(path => loader.clearRes(path));
      FrameAnimation.clearCache(key);
    }
}
