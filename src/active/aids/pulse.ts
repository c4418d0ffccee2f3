import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** Fades a light in and out until its tweens are cleared or the light is destroyed. */
export function pulse(light: Node, beat = 800): void {
  light.visible = true;
  const fade = (): void => void Tween.to(light, { alpha: 0 }, beat, { done: () => pulse(light, beat) });
  Tween.to(light, { alpha: 1 }, beat, { replace: true, done: fade });
}
