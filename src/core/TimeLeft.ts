import { clock } from '../engine/Clock';

const SECOND = 1000;
/** Frames don't come to the millisecond: a second that is over but for this counts as over. */
const NEARLY = 50;

/**
 * The time that is left of an outing, a rest or an offer. It counts down to a moment and not by steps: a page in the background gets
 * no frames, and still it is right an hour later. It is a timer of its owner's and ends with the others.
 */
export class TimeLeft {
  private end = 0;

  /** `show` gets the seconds that are left: at once, then each second, and 0 as the last. */
  constructor(
    private readonly owner: object,
    private readonly show: (left: number) => void,
  ) {}

  /** Whole seconds, 0 when it is over or was stopped. */
  get left(): number {
    return Math.max(0, Math.ceil((this.end - Date.now() - NEARLY) / SECOND));
  }

  /** Less than a second still takes one: who asks the server at the end would else ask it in every frame. */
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
