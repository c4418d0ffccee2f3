import { SoundManager } from '../../core/sound/SoundManager';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** The emblem and the two turning dials behind a new level. */
export interface UpgradeRing {
  readonly box_effect: Node;
  readonly img_start: Node;
  readonly img_dizuo: Node;
  readonly img_biaopan: Node;
}

function turn(dial: Node, ms: number): void {
  dial.rotation = 0;
  Tween.to(dial, { rotation: 359 }, ms, { done: () => turn(dial, ms) });
}

/** Shows the emblem. The dials turn until `hideRing` is called. */
export function showRing(ring: UpgradeRing): void {
  hideRing(ring);
  Tween.to(ring.box_effect, { alpha: 1 }, 500);
  Tween.to(ring.img_start, { scale: 1 }, 500, { ease: 'backOut' });
  turn(ring.img_dizuo, 25_000);
  turn(ring.img_biaopan, 15_000);
  SoundManager.playSound('yuanxing');
}

export function hideRing({ box_effect, img_start, img_dizuo, img_biaopan }: UpgradeRing): void {
  for (const part of [box_effect, img_start, img_dizuo, img_biaopan]) Tween.clearAll(part);
  box_effect.alpha = img_start.scale = 0;
}
