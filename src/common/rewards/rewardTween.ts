import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** A reward that waits calls her, until its tweens are cleared or it has left the stage. */
export function rewardTween(effect: Node): void {
  effect.scale = effect.alpha = 1;
  const again = () => {
    if (effect.displayed) rewardTween(effect);
  };
  Tween.to(effect, { scaleX: 2, scaleY: 2, alpha: 0 }, 1000, { replace: true, done: again });
}

/** Its light is there, and calls her, as long as the reward waits. */
export function showDue(effect: Node, isDue: boolean): void {
  effect.visible = isDue;
  if (isDue) rewardTween(effect);
  else Tween.clearAll(effect);
}
