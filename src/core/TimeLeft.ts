import { clock } from '../engine/Clock';

const SECOND = 1000;
/** A frame may come this much early: a countdown with fewer milliseconds left counts as ended. */
const NEARLY = 50;

/**
 * A countdown for outings, rests and offers. It compares the clock with an end time, so it stays right while the page is in the background
 * and gets no frames. It is stopped with the other timers of its owner.
 */
export class TimeLeft {
  private end = 0;

  /** `show` gets the seconds left: at once, then every second, and 0 at the end. */
  constructor(
    private readonly owner: object,
    private readonly show: (left: number) => void,
  ) {}

  /** Whole seconds left; 0 after the end or `stop`. */
  get left(): number {
    return Math.max(0, Math.ceil((this.end - Date.now() - NEARLY) / SECOND));
  }

  /** Counts at least one second: screens ask the server at the end, and would otherwise ask in every frame. */
  start(seconds: number): void {
    this.end = Date.now() + (seconds > 0 ? Math.max(seconds, 1) : 0) * SECOND;
    this.step();
  }

  stop(): void {
    this.end = 0;
    clock.clear(this.owner, this.step);
  }

  private readonly step = (): void => {
    const { left, end } = this;
    clock.clear(this.owner, this.step);
    if (left) clock.once(end - Date.now() - (left - 1) * SECOND, this.owner, this.step);
    this.show(left);
  };
}
