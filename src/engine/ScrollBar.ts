import { clock, STEP, wallClock } from './Clock';
import { Dispatcher } from './Dispatcher';
import { Tween } from './Tween';

/** The scroll speed is measured over the last milliseconds before the finger is lifted, so that a resting finger causes no movement. */
const LAST_MOMENT = 100;
/** Share of the speed that remains after each frame. */
const KEPT = 0.95;
/**
 * Share of the speed that remains after each frame beyond the end of the content. There the content also moves back, by `DRAWN_BACK` of the
 * distance.
 */
const KEPT_BEYOND = 0.6;
const DRAWN_BACK = 0.18;
/** Below this speed, in points per frame, the movement stops. */
const SLOWEST = 0.15;

/**
 * The scroll position in one direction, and the movement after the finger is lifted. `value` can be tweened. Event: `change` with the new
 * value.
 */
export class ScrollBar extends Dispatcher {
  /** Whether the content can be scrolled by touch and mouse wheel. */
  touch = true;
  /** Whether the content can be pulled beyond its ends, from where it returns by itself. */
  elastic = true;
  private mValue = 0;
  private speed = 0;
  /** Positions since the drag began, with the times of the finger's events. Several events can arrive in one frame. */
  private trail: { time: number; value: number }[] = [];
  /** Position of the finger. Beyond the ends the content moves only half as far. */
  private pulled = 0;

  constructor(
    private readonly range: () => number,
    private readonly moved: () => void,
  ) {
    super();
  }

  get max(): number {
    return Math.max(0, this.range());
  }

  /** The scroll position, from 0 to `max`; a little beyond while the content is pulled past its ends. */
  get value(): number {
    return this.mValue;
  }
  set value(value: number) {
    this.rest();
    this.go(this.within(value));
  }

  /** Stops every movement at the current position. */
  stop(): void {
    Tween.clearAll(this);
    this.value = this.mValue;
  }

  /** Whether the content moves so fast that a touch is meant to stop the movement, and not to tap something. */
  get rushes(): boolean {
    return Math.abs(this.speed) > 2;
  }

  /** Stops the movement under a finger. Content beyond its ends still moves back. */
  touched(): void {
    if (!this.beyond(this.mValue)) this.rest();
  }

  /** Begins a drag. */
  grab(): void {
    Tween.clearAll(this);
    this.rest();
    this.pulled = this.mValue + this.beyond(this.mValue);
    this.trail = [];
  }

  /** Moves the content with the finger, which has covered this distance by `time`. */
  pull(way: number, time: number): void {
    this.pulled += way;
    if (!this.elastic) this.pulled = this.within(this.pulled); // so that the content follows at once when the finger turns back
    this.go(this.pulled - this.beyond(this.pulled) / 2);
    this.trail.push({ time, value: this.mValue });
    if (this.trail.length > 20) this.trail.shift();
  }

  letGo(): void {
    this.speed = this.fingerSpeed;
    clock.frameLoop(1, this, this.glide);
  }

  private get fingerSpeed(): number {
    const recent = this.trail.findIndex(({ time }) => time > wallClock.now - LAST_MOMENT);
    if (recent < 0) return 0;
    const { time, value } = this.trail[Math.max(0, recent - 1)]!; // includes the part of the movement that began before the measured time
    const ms = Math.min(LAST_MOMENT, wallClock.now - time);
    return ms > 0 ? ((this.mValue - value) / ms) * STEP : 0;
  }

  private within(value: number): number {
    return Math.min(this.max, Math.max(0, value));
  }

  private beyond(value: number): number {
    return value - this.within(value);
  }

  private rest(): void {
    this.speed = 0;
    clock.clear(this, this.glide);
  }

  private glide(): void {
    const goal = this.mValue + this.speed;
    const beyond = this.beyond(goal);
    this.speed *= beyond ? KEPT_BEYOND : KEPT;
    const stands = Math.abs(this.speed) < SLOWEST && Math.abs(beyond) < 0.5;
    if (stands || (beyond && !this.elastic)) {
      this.rest();
      this.go(goal - beyond);
    } else this.go(goal - beyond * DRAWN_BACK);
  }

  private go(value: number): void {
    if (value === this.mValue) return;
    this.mValue = value;
    this.moved();
    this.event('change', value);
  }
}
