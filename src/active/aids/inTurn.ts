import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** One move after the other, each as long as the others. */
export function inTurn(
  node: Node,
  moves: readonly { x?: number; y?: number; centerX?: number; centerY?: number; rotation?: number }[],
  ms: number,
  done?: () => void,
): void {
  const [next, ...rest] = moves;
  if (!next) return done?.();
  Tween.to<Node>(node, next, ms, { done: () => inTurn(node, rest, ms, done) });
}
