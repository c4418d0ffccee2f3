import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** A light that comes and goes, until its tweens are cleared or it is gone. */
export function swing(light: Node, beat = 800): void {
  light.visible = true;
  const fade = (): void => void Tween.to(light, { alpha: 0 }, beat, { done: () => swing(light, beat) });
  Tween.to(light, { alpha: 1 }, beat, { replace: true, done: fade });
}
