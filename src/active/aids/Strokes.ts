import { distance } from '../../engine/geometry';
import type { Node, Point } from '../../engine/Node';

/**
 * Counts the strokes of a thing that the player moves to and fro. A stroke is longer than `far`, measured from the last counted position or
 * from where the thing has turned back. So it does not matter where on its way the player has taken the thing.
 */
export class Strokes {
  m_nRollCount = 0;
  /** The last counted position, and the position farthest from it since. */
  private m_nStarPoint: Point = { x: 0, y: 0 };
  private turn: Point = this.m_nStarPoint;

  constructor(
    private readonly thing: Node,
    private readonly far: number,
  ) {}

  /** Begins a stroke at the thing's position. Called when the player takes the thing. */
  begin(): void {
    const { x, y } = this.thing;
    this.m_nStarPoint = this.turn = { x, y };
  }

  /** Called when the thing has moved. */
  move(): void {
    const { thing, m_nStarPoint: from, turn, far } = this;
    const length = distance(thing, from);
    if (Math.max(length, distance(thing, turn)) > far) {
      this.m_nRollCount++;
      this.begin();
    } else if (length > distance(turn, from)) this.turn = { x: thing.x, y: thing.y };
  }
}
