import type { Node } from '../../engine/Node';
import { Tween, type TweenOptions } from '../../engine/Tween';

type Numbers = Partial<Record<'x' | 'y' | 'centerX' | 'centerY' | 'rotation' | 'scale' | 'alpha', number>>;
export type TweenStep = readonly [goal: Numbers, ms: number, options?: TweenOptions];

/** Plays tweens one after the other. Clearing the target's tweens ends the whole sequence. */
export function tweenInTurn(target: Node, [step, ...rest]: readonly TweenStep[], done?: () => void): void {
  if (!step) return done?.();
  const [goal, ms, options] = step;
  Tween.to<Node>(target, goal, ms, { ...options, done: () => tweenInTurn(target, rest, done) });
}
