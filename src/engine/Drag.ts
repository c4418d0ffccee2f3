import type { Node } from './Node';
import { stage } from './Stage';

/** Limits for the node's (x, y) in its parent's coordinates: x, y, width, height. With a height of 0 the node moves along a line. */
export type DragArea = readonly [x: number, y: number, width: number, height: number];

const within = (value: number, from: number, length: number): number => Math.min(Math.max(value, from), from + Math.max(0, length));

/** The node that is being dragged. There is only one at a time. */
class Drag {
  private readonly grip: { x: number; y: number };

  constructor(
    readonly node: Node,
    private readonly area: DragArea | undefined,
  ) {
    const finger = this.finger();
    this.grip = { x: node.x - finger.x, y: node.y - finger.y };
    // Listens to all touches on the stage, as a node may stop its events from bubbling.
    stage.pointers.on('move', this, this.follow);
    stage.pointers.on('up', this, this.release);
  }

  end(): void {
    stage.pointers.offAllOf(this);
  }

  private finger(): { x: number; y: number } {
    const { last } = stage.pointers;
    return this.node.parent?.globalToLocal(last) ?? last;
  }

  private follow(): void {
    const { node, area, grip } = this;
    if (!node.displayed) return stopDrag(node);
    const finger = this.finger();
    const [x, y] = [finger.x + grip.x, finger.y + grip.y];
    if (area) node.pos(within(x, area[0], area[2]), within(y, area[1], area[3]));
    else node.pos(x, y);
    node.event('dragmove');
  }

  private release(): void {
    this.follow();
    stopDrag(this.node);
  }
}

let current: Drag | undefined;

/**
 * Lets a node follow the current touch until it ends or `stopDrag` is called. The node keeps its distance from the finger. Events of the
 * node: `dragstart`, `dragmove`, `dragend`.
 */
export function startDrag(node: Node, area?: DragArea): void {
  if (!stage.pointers.touches.length) return;
  stopDrag();
  current = new Drag(node, area);
  node.event('dragstart');
}

/** Ends the drag and leaves the node where it is. With an argument, only a drag of that node ends. */
export function stopDrag(node = current?.node): void {
  if (!current || node !== current.node) return;
  current.end();
  current = undefined;
  node.event('dragend');
}
