import { clock, STEP } from './Clock';
import { Dispatcher } from './Dispatcher';
import { Tween } from './Tween';

/** The finger's speed is that of its last milliseconds: who holds still before letting go wants no glide. */
const LAST_MOMENT = 100;
/** How much of its speed a glide keeps from one step to the next. */
const KEPT = 0.95;
/** The same beyond the edge, where the content is also drawn back by a part of the way. */
const KEPT_BEYOND = 0.6;
const DRAWN_BACK = 0.18;
/** Slower than this, in points a step, it stands. */
const SLOWEST = 0.15;

/**
 * How far something has scrolled in one direction, and how it goes on after the finger. `value` is a plain number, so it can be
 * tweened. Event: `change` with the new value.
 */
export class ScrollBar extends Dispatcher {
  /** Follows the finger and the mouse wheel. */
  touch = true;
  /** Can be pulled beyond its ends and comes back. */
  elastic = true;
  private mValue = 0;
  private speed = 0;
  /** Where it was at which time since the finger took it. */
  private trail: { time: number; value: number }[] = [];
  /** Where the finger has pulled it: beyond the ends the content only follows half of the way. */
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

  /** From 0 to `max`; a little beyond while it is pulled. */
  get value(): number {
    return this.mValue;
  }
  set value(value: number) {
    this.rest();
    this.go(this.within(value));
  }

  /** Stands where it is: no glide and no tween goes on. */
  stop(): void {
    Tween.clearAll(this);
    this.value = this.mValue;
  }

  /** Whether it glides so fast that a finger comes down to stop it, not to tap. */
  get rushes(): boolean {
    return Math.abs(this.speed) > 2;
  }

  grab(): void {
    Tween.clearAll(this);
    this.rest();
    this.pulled = this.mValue + this.beyond(this.mValue);
    this.trail = [{ time: clock.now, value: this.mValue }];
  }

  pull(way: number): void {
    this.pulled += way;
    const beyond = this.beyond(this.pulled);
    this.go(this.pulled - (this.elastic ? beyond / 2 : beyond));
    this.trail.push({ time: clock.now, value: this.mValue });
    if (this.trail.length > 20) this.trail.shift();
  }

  letGo(): void {
    this.speed = this.fingerSpeed;
    clock.frameLoop(1, this, this.glide);
  }

  private get fingerSpeed(): number {
    const recent = this.trail.findIndex(({ time }) => time > clock.now - LAST_MOMENT);
    if (recent < 0) return 0;
    const { time, value } = this.trail[Math.max(0, recent - 1)]!; // the first recent move began where the one before it ended
    const ms = Math.min(LAST_MOMENT, clock.now - time);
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
