import { wallClock } from './Clock';
import { Dispatcher } from './Dispatcher';
import { distance } from './geometry';
import type { Node, Point } from './Node';
import { TapFilter } from './TapFilter';

/** A pointer event. It bubbles from the target up to the stage. */
export class Touch {
  /** The node whose listener is being called. */
  currentTarget: Node;
  stopped = false;

  constructor(
    readonly type: string,
    readonly target: Node,
    /** Number of the finger; the mouse is 0. */
    readonly id: number,
    readonly stageX: number,
    readonly stageY: number,
    private readonly finger: Finger,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }

  /**
   * Assigns this finger to a node that is being dragged or scrolled. The pressed node gets no click, and only the owner receives `move` and
   * `up` from now on.
   */
  claim(owner: Node): void {
    this.finger.claim(owner);
  }
}

/** Points that a finger may move during a tap. On a phone this is about half as many pixels. */
export const TAP_TOLERANCE = 16;
/** Points that a finger moves at least in a stroke. */
const STROKE = 30;

/** A node and its ancestors. Collected before the event, as a listener may remove the node. */
function lineOf(node: Node | undefined): Node[] {
  const line: Node[] = [];
  for (let each = node; each; each = each.parent) line.push(each);
  return line;
}

class Finger {
  pressedAt = 0;
  private from: Point;
  /** Whether the finger has moved as far as in a stroke since it was pressed. */
  private isFar = false;
  private pressed: Node | undefined;
  private over: Node | undefined;
  private owner: Node | undefined;

  constructor(
    private readonly pointers: Pointers,
    readonly id: number,
    public at: Point,
  ) {
    this.from = at;
  }

  /** Whether the finger or the mouse button is down. A mouse can move without a pressed button. */
  get isDown(): boolean {
    return this.pressed !== undefined || this.owner !== undefined;
  }

  /** Whether the finger drags something or strokes the screen, to one side or to and fro. */
  get isStroke(): boolean {
    return this.owner !== undefined || this.isFar;
  }

  moveTo(at: Point): void {
    this.at = at;
    this.isFar ||= distance(at, this.from) > STROKE;
  }

  down(): void {
    this.owner = undefined;
    this.enter(this.target());
    this.pressed = this.over;
    this.pressedAt = wallClock.now;
    this.from = this.at;
    this.isFar = false;
    this.send('down', this.over);
  }

  move(): void {
    if (this.owner) return this.send('move', this.owner, false);
    const target = this.target();
    this.enter(target);
    this.send('move', target);
  }

  up(stays: boolean, mayTap: boolean): void {
    if (this.owner) this.send('up', this.owner, false);
    else {
      const target = this.target();
      const tapped = this.tapped(target);
      this.enter(target);
      this.send('up', target);
      if (tapped && !this.owner) this.send('click', mayTap && this.pointers.taps.counts(tapped, this) ? tapped : undefined);
    }
    this.owner = this.pressed = undefined;
    if (!stays) this.over = undefined; // a lifted finger has no position
  }

  cancel(): void {
    this.enter(undefined);
    if (this.isDown) this.send('up', this.owner, false);
    this.owner = this.pressed = undefined;
  }

  claim(owner: Node): void {
    this.owner = owner;
    this.pressed = undefined;
    this.enter(undefined);
  }

  private target(): Node | undefined {
    return this.pointers.stage.hit(this.at);
  }

  /** The pressed node, if the finger is lifted from it, or has only trembled and left it at its edge. */
  private tapped(target: Node | undefined): Node | undefined {
    const { pressed, from, at } = this;
    if (target === pressed) return pressed;
    const trembles = distance(at, from) <= TAP_TOLERANCE;
    return trembles && this.pointers.stage.hit(from) === pressed ? pressed : undefined;
  }

  /** Sends `out` to the nodes that the finger has left and `over` to those that it has entered. These events don't bubble. */
  private enter(target: Node | undefined): void {
    const before = this.over;
    if (before === target) return;
    this.over = target;
    for (let node = before; node; node = node.parent) if (!node.contains(target)) this.send('out', node, false);
    for (let node = target; node; node = node.parent) if (!node.contains(before)) this.send('over', node, false);
  }

  private send(type: string, target: Node | undefined, bubbles = true): void {
    this.pointers.last = this.at;
    const touch = new Touch(type, target ?? this.pointers.stage, this.id, this.at.x, this.at.y, this);
    for (const node of bubbles ? lineOf(target) : [target]) {
      if (!node || node.destroyed || touch.stopped) continue;
      touch.currentTarget = node;
      node.hear(type, touch);
    }
    if (type !== 'over' && type !== 'out') this.pointers.event(type, touch);
  }
}

/**
 * Converts touch and mouse input into node events. Tests use the same methods.
 *
 * Its own events `down`, `move`, `up` and `click` follow after those of the nodes and can't be stopped by them. When the system cancels a
 * touch, that counts as `up`.
 */
export class Pointers extends Dispatcher {
  readonly taps: TapFilter = new TapFilter();
  /** Whether several fingers count at a time. Otherwise only the first finger does. */
  multiTouch = false;
  /** Position of the finger whose event came last, in stage coordinates. */
  last: Point = { x: 0, y: 0 };
  private readonly fingers = new Map<number, Finger>();

  constructor(readonly stage: Node) {
    super();
  }

  /** With `isOnly` no other finger is on the screen. If one still counts as pressed, the browser has not reported its end. */
  down(x: number, y: number, id = 0, isOnly = false): void {
    if (isOnly) for (const finger of this.fingers.values()) if (finger.isDown) this.cancel(finger.id);
    if (!this.stage.hit({ x, y })) return; // a touch on a black bar beside the stage
    if (!this.multiTouch && [...this.fingers.values()].some(finger => finger.id !== id && finger.isDown)) return;
    const finger = this.finger(id, x, y) ?? new Finger(this, id, { x, y });
    this.fingers.set(id, finger);
    this.taps.pressed(finger.at);
    finger.down();
  }

  move(x: number, y: number, id = 0): void {
    // A mouse can move before it was ever pressed, so it may still be unknown here.
    const finger = this.finger(id, x, y) ?? (id === 0 ? new Finger(this, id, { x, y }) : undefined);
    if (!finger) return;
    this.fingers.set(id, finger);
    finger.move();
  }

  up(x: number, y: number, id = 0): void {
    const finger = this.finger(id, x, y);
    if (!finger) return;
    finger.up(id === 0, this.taps.mayTap(finger));
    if (id !== 0) this.fingers.delete(id);
  }

  /** Ends a touch that the system has cancelled, for a call or a gesture of the phone. Also called when a mouse leaves the page. */
  cancel(id = 0): void {
    this.fingers.get(id)?.cancel();
    this.fingers.delete(id);
  }

  /** Positions of all fingers that are pressed now. */
  get touches(): Point[] {
    return [...this.fingers.values()].filter(finger => finger.isDown).map(finger => finger.at);
  }

  private finger(id: number, x: number, y: number): Finger | undefined {
    const finger = this.fingers.get(id);
    finger?.moveTo({ x, y });
    return finger;
  }
}
