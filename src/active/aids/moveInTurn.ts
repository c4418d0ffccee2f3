import { tweenInTurn, type TweenStep } from '../../core/screens/tweenInTurn';
import type { Node } from '../../engine/Node';

/** Tweens a node to several goals, one after the other, in `ms` milliseconds each. */
export const moveInTurn = (node: Node, moves: readonly TweenStep[0][], ms: number, done?: () => void): void =>
  tweenInTurn(
    node,
    moves.map((goal): TweenStep => [goal, ms]),
    done,
  );
