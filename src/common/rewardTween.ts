import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** A reward that waits calls her, until its tweens are cleared. */
export function rewardTween(effect: Node): void {
  effect.scale = effect.alpha = 1;
  Tween.to(effect, { scaleX: 2, scaleY: 2, alpha: 0 }, 1000, { replace: true, done: () => rewardTween(effect) });
}
