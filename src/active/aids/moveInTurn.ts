import { tweenInTurn, type TweenStep } from '../../core/screens/tweenInTurn';
import type { Node } from '../../engine/Node';

/** One move after the other, each as long as the others. */
export const moveInTurn = (node: Node, moves: readonly TweenStep[0][], ms: number, done?: () => void): void =>
  tweenInTurn(
    node,
    moves.map((goal): TweenStep => [goal, ms]),
    done,
  );
