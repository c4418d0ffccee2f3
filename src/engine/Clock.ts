import type { Method } from './Dispatcher';

/** Length of one step in milliseconds: the game counts 60 steps a second whatever the display does. */
export const STEP = 1000 / 60;

/** After a long pause (a hidden page, a slow frame) the game goes on from here instead of rushing through the time missed. */
const MOST_STEPS_AT_ONCE = 15;
/** The same for whoever waits for a file or an answer: while the page was hidden none could come. */
const LONGEST_WAIT = 1000;

interface Timer {
  owner: object;
  method: (this: object, ...args: unknown[]) => unknown;
  args: unknown[];
  every: number;
  due: number;
  byFrame: boolean;
  loop: boolean;
  born: number;
}

/**
 * Timers in milliseconds and in frames. A timer belongs to (owner, method): starting the same pair again replaces it, and
 * everything of an owner can be stopped at once.
 */
export class Clock {
  /** Milliseconds since the start, without pauses. */
  now = 0;
  /** Steps since the start. */
  frame = 0;
  /** 0 stops every timer and tween, 1 is normal speed. */
  scale = 1;

  private readonly timers = new Map<object, Map<unknown, Timer>>();
  private later: { owner: object; method: Timer['method']; args: unknown[]; asked: number }[] = [];
  private rest = 0;
  /** How many steps have come to their end: a call that is asked for there waits for the next one. */
  private ended = 0;

  once<Owner extends object>(ms: number, owner: Owner, method: Method<Owner>, ...args: unknown[]): void {
    this.start(owner, method, { args, every: ms, byFrame: false, loop: false });
  }

  loop<Owner extends object>(ms: number, owner: Owner, method: Method<Owner>, ...args: unknown[]): void {
    this.start(owner, method, { args, every: ms, byFrame: false, loop: true });
  }

  frameOnce<Owner extends object>(frames: number, owner: Owner, method: Method<Owner>, ...args: unknown[]): void {
    this.start(owner, method, { args, every: frames, byFrame: true, loop: false });
  }

  frameLoop<Owner extends object>(frames: number, owner: Owner, method: Method<Owner>, ...args: unknown[]): void {
    this.start(owner, method, { args, every: frames, byFrame: true, loop: true });
  }

  /** Runs once at the end of this step, before the picture is drawn, however often it is asked for. */
  callLater<Owner extends object>(owner: Owner, method: Method<Owner>, ...args: unknown[]): void {
    const call = method as unknown as Timer['method'];
    const known = this.later.find(entry => entry.owner === owner && entry.method === call);
    if (known) known.args = args;
    else this.later.push({ owner, method: call, args, asked: this.ended });
  }

  clear<Owner extends object>(owner: Owner, method: Method<Owner>): void {
    const own = this.timers.get(owner);
    own?.delete(method);
    if (own?.size === 0) this.timers.delete(owner);
    this.later = this.later.filter(entry => entry.owner !== owner || entry.method !== (method as unknown));
  }

  clearAll(owner: object): void {
    this.timers.delete(owner);
    if (this.later.length) this.later = this.later.filter(entry => entry.owner !== owner);
  }

  has<Owner extends object>(owner: Owner, method: Method<Owner>): boolean {
    return this.timers.get(owner)?.has(method) ?? false;
  }

  /** How many timers run, for the leak check of the benchmark. */
  get count(): number {
    let count = this.later.length;
    for (const own of this.timers.values()) count += own.size;
    return count;
  }

  /** Called by the page with the time since its last frame: makes whole steps of it. */
  tick(ms: number): void {
    this.rest += ms * this.scale;
    // Rounded, not cut: a display of 60 frames a second gives one step a frame although its frames are never exactly alike.
    const steps = Math.round(this.rest / STEP);
    this.rest = steps > MOST_STEPS_AT_ONCE ? 0 : this.rest - steps * STEP;
    for (let i = 0; i < Math.min(steps, MOST_STEPS_AT_ONCE); i++) this.step(STEP);
  }

  /** The same in a single step, for timers that only wait. */
  pass(ms: number): void {
    this.step(Math.min(ms, LONGEST_WAIT));
  }

  /** Lets this much time pass at once, step by step: what a test calls. */
  run(ms: number): void {
    for (let left = ms * this.scale; left > 0.001; left -= STEP) this.step(STEP);
  }

  step(ms: number): void {
    this.now += ms;
    this.frame++;
    for (const [owner, own] of [...this.timers]) for (const timer of [...own.values()]) this.check(owner, timer);
    this.ended++;
    // One by one: each of them may clear those behind it.
    while (this.later.length && this.later[0]!.asked < this.ended) {
      const { owner, method, args } = this.later.shift()!;
      method.apply(owner, args);
    }
  }

  private start(owner: object, method: unknown, timer: Pick<Timer, 'args' | 'every' | 'byFrame' | 'loop'>): void {
    let own = this.timers.get(owner);
    if (!own) this.timers.set(owner, (own = new Map()));
    own.delete(method);
    const due = (timer.byFrame ? this.frame : this.now) + timer.every;
    own.set(method, { ...timer, owner, method: method as Timer['method'], due, born: this.frame });
  }

  private check(owner: object, timer: Timer): void {
    const own = this.timers.get(owner);
    if (own?.get(timer.method) !== timer || timer.born === this.frame) return; // stopped or started anew in this very step
    // A thousandth of a millisecond of patience: steps are thirds, and 6 of them are 100 ms only nearly.
    if ((timer.byFrame ? this.frame : this.now + 0.001) < timer.due) return;
    if (timer.loop) timer.due = Math.max(timer.due + timer.every, timer.byFrame ? this.frame : this.now);
    else this.clear(owner, timer.method);
    timer.method.apply(owner, timer.args);
  }
}

/** The game's time. With `scale` 0 the game stands still: timers, tweens, figures and frame sequences. */
export const clock = new Clock();

/** The world's time, for what must go on while the game stands still: waiting for the server. */
export const wallClock = new Clock();
