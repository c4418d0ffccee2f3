import { moveOn, type Leg } from '../../core/screens/moveOn';
import type { Node } from '../../engine/Node';

/** One move after the other, each as long as the others. */
export const moveInTurn = (node: Node, moves: readonly Leg[0][], ms: number, done?: () => void): void =>
  moveOn(
    node,
    moves.map((goal): Leg => [goal, ms]),
    done,
  );
