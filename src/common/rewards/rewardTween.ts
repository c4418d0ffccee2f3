import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** Plays a pulse around a reward that can be claimed, until its tweens are cleared or it leaves the stage. */
export function rewardTween(effect: Node): void {
  effect.scale = effect.alpha = 1;
  const again = () => {
    if (effect.displayed) rewardTween(effect);
  };
  Tween.to(effect, { scaleX: 2, scaleY: 2, alpha: 0 }, 1000, { replace: true, done: again });
}

/** Shows or hides the pulse around a reward. */
export function showDue(effect: Node, isDue: boolean): void {
  effect.visible = isDue;
  if (isDue) rewardTween(effect);
  else Tween.clearAll(effect);
}
