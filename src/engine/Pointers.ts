import { wallClock } from './Clock';
import { Dispatcher } from './Dispatcher';
import type { Node, Point } from './Node';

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
/** Longest time and distance between the two taps of a double tap. */
const DOUBLE = { ms: 350, points: 30 };
/** Milliseconds after a tap for which quick taps that follow it don't count for another screen. */
const UNSEEN = 700;
/** Milliseconds for which `ignoreStrokes` has an effect after the last stroke. */
const CALM = 1000;
/** A tap answers a question that has been open for this time, or at this distance from where the player was tapping. */
const PAUSE = { ms: 500, points: 60 };

/** A node and its ancestors. Collected before the event, as a listener may remove the node. */
function lineOf(node: Node | undefined): Node[] {
  const line: Node[] = [];
  for (let each = node; each; each = each.parent) line.push(each);
  return line;
}

class Finger {
  pressedAt = 0;
  private from: Point;
  /** Whether the finger has moved too far for a careful tap since it was pressed. */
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
    this.isFar ||= Math.hypot(at.x - this.from.x, at.y - this.from.y) > DOUBLE.points;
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

  up(stays: boolean, isIgnored: boolean): void {
    if (this.owner) this.send('up', this.owner, false);
    else {
      const target = this.target();
      this.enter(target);
      this.send('up', target);
      if (target && target === this.pressed && !this.owner)
        this.send('click', !isIgnored && this.pointers.counts(target, this.at, this.pressedAt) ? target : undefined);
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
  /** Whether several fingers count at a time. Otherwise only the first finger does. */
  multiTouch = false;
  /** Position of the finger whose event came last, in stage coordinates. */
  last: Point = { x: 0, y: 0 };
  private readonly fingers = new Map<number, Finger>();
  /** The last tap that counted: its screen and the name of its target. `time` is later when quick taps have followed. */
  private lastClick: { screen: unknown; name: string; at: Point; began: number; time: number } | undefined = undefined;
  /** Strokes that begin before this time don't count as taps. */
  private calmAt = 0;
  /** A question that opened while the player was tapping: where, and until when taps there are ignored. Undefined once a tap counts. */
  private asked: { question: Node; at: Point; until: number } | undefined = undefined;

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
    const isIgnored = finger.pressedAt < this.calmAt && finger.isStroke;
    if (isIgnored) this.ignoreStrokes();
    finger.up(id === 0, this.isHasty(finger) || isIgnored);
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

  /**
   * Whether a tap counts. The second tap of a double tap only counts for the screen that received the first one, so that it neither goes
   * back two screens nor answers a question that the first tap has opened. The same holds for all quick taps that follow for a moment, as
   * they would close a window before the player has seen it. A button of the same name can be tapped sooner: the back button of the next screen.
   */
  counts(target: Node, at: Point, pressedAt: number): boolean {
    const screen = target.homeGroup || lineOf(target).at(-2);
    const { now } = wallClock;
    const before = this.lastClick;
    const isSecondHalf =
      before && pressedAt - before.time < DOUBLE.ms && Math.hypot(at.x - before.at.x, at.y - before.at.y) <= DOUBLE.points;
    if (isSecondHalf && screen !== before.screen) {
      if (target.name !== before.name && now - before.began < UNSEEN) before.time = now;
      return false;
    }
    this.lastClick = { screen, name: target.name, at, began: now, time: now };
    return true;
  }

  /**
   * Ignores the second tap of a double tap. Called by a screen that changes its content after a tap, so that no second tap hits the new
   * content.
   */
  turned(): void {
    if (this.lastClick) this.lastClick.screen = undefined;
  }

  /** Ignores strokes until the player pauses. Called after a gesture, which the player may go on with for a moment. */
  ignoreStrokes(): void {
    this.calmAt = wallClock.now + CALM;
  }

  /**
   * Ignores taps near the last one for a moment, and then quick taps until the player pauses or the question is gone. Called by a question
   * that opens, as a player who taps quickly would answer it before she has seen it.
   */
  awaitPause(question: Node): void {
    this.asked = { question, at: { ...this.last }, until: wallClock.now + PAUSE.ms };
  }

  private isHasty({ at, pressedAt }: Finger): boolean {
    const { asked } = this;
    if (!asked) return false;
    const isNear = Math.hypot(at.x - asked.at.x, at.y - asked.at.y) <= PAUSE.points;
    const isHasty = asked.question.displayed && isNear && pressedAt < asked.until;
    if (isHasty) asked.until = Math.max(asked.until, wallClock.now + DOUBLE.ms);
    else this.asked = undefined;
    return isHasty;
  }

  private finger(id: number, x: number, y: number): Finger | undefined {
    const finger = this.fingers.get(id);
    finger?.moveTo({ x, y });
    return finger;
  }
}
