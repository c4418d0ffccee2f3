import type { Node } from '../../engine/Node';
import { Tween, type TweenOptions } from '../../engine/Tween';

type Numbers = Partial<Record<'x' | 'y' | 'centerX' | 'centerY' | 'rotation' | 'scale' | 'alpha', number>>;
export type Leg = readonly [goal: Numbers, ms: number, options?: TweenOptions];

/** Plays tweens one after the other. Clearing the target's tweens ends the whole sequence. */
export function moveOn(target: Node, [leg, ...rest]: readonly Leg[], done?: () => void): void {
  if (!leg) return done?.();
  const [goal, ms, options] = leg;
  Tween.to<Node>(target, goal, ms, { ...options, done: () => moveOn(target, rest, done) });
}
