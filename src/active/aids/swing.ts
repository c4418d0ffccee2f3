import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

const BEAT = 800;

/** A light that comes and goes, until its tweens are cleared or it is gone. */
export function swing(light: Node): void {
  light.visible = true;
  const fade = (): void => void Tween.to(light, { alpha: 0 }, BEAT, { done: () => swing(light) });
  Tween.to(light, { alpha: 1 }, BEAT, { replace: true, done: fade });
}
