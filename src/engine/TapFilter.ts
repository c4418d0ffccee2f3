import { wallClock } from './Clock';
import { distance } from './geometry';
import type { Node, Point } from './Node';

/** Longest time and distance between the two taps of a double tap. */
const DOUBLE = { ms: 350, points: 30 };
/** Milliseconds after a tap for which quick taps that follow it don't count for another screen. */
const UNSEEN = 700;
/** Milliseconds for which `ignoreStrokes` has an effect after the last stroke. */
const CALM = 1000;
/** A tap answers a question that has been open for this time, or at this distance from where the player was tapping. */
const PAUSE = { ms: 500, points: 60 };
/**
 * When a question has been open for `after` milliseconds, a tap that is pressed `pause` milliseconds after the one before answers it. Otherwise
 * a player who taps steadily could never answer.
 */
const SEEN = { after: 1000, pause: 280 };

/** A finger at the end of its touch. */
interface LiftedFinger {
  at: Point;
  pressedAt: number;
  isStroke: boolean;
}

/** The group of the screen's files, which its pop-ups share. Without a group, the child of the stage that holds the node. */
function screenOf(node: Node): unknown {
  let top = node;
  while (top.parent?.parent) top = top.parent;
  return node.homeGroup || top;
}

/** Ignores taps that the player did not mean. Screens tell this filter when such taps are to be expected. */
export class TapFilter {
  /** Where a finger was last pressed or lifted. */
  private touched: Point = { x: 0, y: 0 };
  /** The last tap that counted: its screen and the name of its target. `latestAt` is the time of the last quick tap that followed it. */
  private last: { screen: unknown; name: string; at: Point; countedAt: number; latestAt: number } | undefined = undefined;
  /** Strokes that begin before this time don't count as taps. */
  private calmAt = 0;
  /** A question that opened while the player was tapping: where, and until when taps there are ignored. Undefined once a tap counts. */
  private asked: { question: Node; at: Point; openedAt: number; until: number } | undefined = undefined;

  /**
   * Ignores the second tap of a double tap. Called by a screen that changes its content after the first one, so that the second one does not
   * hit the new content.
   */
  ignoreSecond(): void {
    if (this.last) this.last.screen = undefined;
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
    const { now } = wallClock;
    this.asked = { question, at: this.touched, openedAt: now, until: now + PAUSE.ms };
  }

  pressed(at: Point): void {
    this.touched = at;
  }

  /** Whether a finger that is being lifted may tap. It may not after a gesture or over an unread question. */
  mayTap(finger: LiftedFinger): boolean {
    this.touched = finger.at;
    const isGesture = finger.isStroke && finger.pressedAt < this.calmAt;
    if (isGesture) this.ignoreStrokes();
    return !this.isHasty(finger) && !isGesture;
  }

  /**
   * Whether a tap on this node counts. Call this once for each tap, as the next taps are compared with it.
   *
   * The second tap of a double tap only counts for the screen that received the first one, so that it neither goes back two screens nor
   * answers a question that the first tap has opened. The same holds for all quick taps that follow for a moment, as they would close a
   * window before the player has seen it. A button of the same name can be tapped sooner: the back button of the next screen.
   */
  counts(target: Node, { at, pressedAt }: LiftedFinger): boolean {
    const screen = screenOf(target);
    const { last } = this;
    const { now } = wallClock;
    const isSecond = last && pressedAt - last.latestAt < DOUBLE.ms && distance(at, last.at) <= DOUBLE.points;
    if (isSecond && screen !== last.screen) {
      if (target.name !== last.name && now - last.countedAt < UNSEEN) last.latestAt = now;
      return false;
    }
    this.last = { screen, name: target.name, at, countedAt: now, latestAt: now };
    return true;
  }

  private isHasty({ at, pressedAt }: LiftedFinger): boolean {
    const { asked } = this;
    if (!asked) return false;
    const isHasty = asked.question.displayed && distance(at, asked.at) <= PAUSE.points && pressedAt < asked.until;
    const pauseEnds = pressedAt < asked.openedAt + SEEN.after ? wallClock.now + DOUBLE.ms : pressedAt + SEEN.pause;
    if (isHasty) asked.until = Math.max(asked.until, pauseEnds);
    else this.asked = undefined;
    return isHasty;
  }
}
