import type { Method } from './Dispatcher';
import { throwLater } from './throwLater';

/** Length of a frame in milliseconds: the game runs at 60 frames a second on every display. */
export const STEP = 1000 / 60;

/** Frames that are caught up at once. After a longer pause (a hidden page, a slow frame) the lost time is dropped. */
const MOST_STEPS_AT_ONCE = 15;
/**
 * Longest step of `pass` in milliseconds. While the page was hidden no file or answer could arrive, so the rest of that time does not count
 * for time-outs.
 */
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

/** Calls a method. Its error stops neither the other timers of the frame nor the stage. */
function run({ owner, method, args }: Pick<Timer, 'owner' | 'method' | 'args'>): void {
  try {
    method.apply(owner, args);
  } catch (error) {
    throwLater(error);
  }
}

/**
 * Timers in milliseconds and in frames. A timer is identified by its owner and method: starting the same pair again replaces it, and all
 * timers of an owner can be stopped at once.
 */
export class Clock {
  /** Milliseconds since the start, without pauses. */
  now = 0;
  /** Frames since the start. */
  frame = 0;
  /** Speed of the clock; 0 pauses all timers and tweens, 1 is normal. */
  scale = 1;

  private readonly timers = new Map<object, Map<unknown, Timer>>();
  private later: { owner: object; method: Timer['method']; args: unknown[]; asked: number }[] = [];
  private rest = 0;
  /** Number of finished frames. A `callLater` from within another one waits for the next frame. */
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

  /** Calls the method once at the end of this frame, before drawing, however often it is requested. */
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

  /** Number of active timers, for the benchmark's leak check. */
  get count(): number {
    let count = this.later.length;
    for (const own of this.timers.values()) count += own.size;
    return count;
  }

  /** Advances the clock by the time since the last display frame, in whole game frames. */
  tick(ms: number): void {
    this.rest += ms * this.scale;
    // The number of frames is rounded, so that a 60 Hz display gets exactly one game frame for each of its own, although these vary a
    // little.
    const steps = Math.round(this.rest / STEP);
    this.rest = steps > MOST_STEPS_AT_ONCE ? 0 : this.rest - steps * STEP;
    for (let i = 0; i < Math.min(steps, MOST_STEPS_AT_ONCE); i++) this.step(STEP);
  }

  /** Advances the clock in a single step, for timers that only wait. */
  pass(ms: number): void {
    this.advance(ms);
    this.step(0);
  }

  /** Advances the time between two frames. The timers that are due run in the next step. */
  advance(ms: number): void {
    this.now += Math.min(ms, LONGEST_WAIT);
  }

  /** Advances the clock by many frames at once, for tests. */
  run(ms: number): void {
    for (let left = ms * this.scale; left > 0.001; left -= STEP) this.step(STEP);
  }

  step(ms: number): void {
    this.now += ms;
    this.frame++;
    for (const [owner, own] of [...this.timers]) for (const timer of [...own.values()]) this.check(owner, timer);
    this.ended++;
    // Runs the requested calls one by one, as each may cancel later ones.
    while (this.later.length && this.later[0]!.asked < this.ended) {
      run(this.later.shift()!);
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
    if (own?.get(timer.method) !== timer || timer.born === this.frame) return; // removed or restarted during this frame
    // The tolerance is for rounding errors: six frames are not exactly 100 ms.
    if ((timer.byFrame ? this.frame : this.now + 0.001) < timer.due) return;
    if (timer.loop) timer.due = Math.max(timer.due + timer.every, timer.byFrame ? this.frame : this.now);
    else this.clear(owner, timer.method);
    run(timer);
  }
}

/** The clock of the game. With `scale` 0 everything pauses: timers, tweens, figures, animations. */
export const clock = new Clock();

/** Real time, for touches and for time-outs of files and server calls. It runs on while the game is paused. */
export const wallClock = new Clock();
