import { STEP, clock } from './Clock';
import { throwLater } from './throwLater';

const io = (f: (t: number) => number) => ({
  In: f,
  Out: (t: number) => 1 - f(1 - t),
  InOut: (t: number) => (t < 0.5 ? f(2 * t) / 2 : 1 - f(2 - 2 * t) / 2),
});

const bounce = (t: number): number => {
  const back = 1 - t;
  for (const [from, middle, lift] of [
    [2.5 / 2.75, 2.625 / 2.75, 0.984375],
    [2 / 2.75, 2.25 / 2.75, 0.9375],
    [1 / 2.75, 1.5 / 2.75, 0.75],
  ] as const)
    if (back >= from) return 1 - (7.5625 * (back - middle) ** 2 + lift);
  return 1 - 7.5625 * back * back;
};

const families = {
  linear: io(t => t),
  quad: io(t => t * t),
  cubic: io(t => t ** 3),
  quart: io(t => t ** 4),
  quint: io(t => t ** 5),
  strong: io(t => t ** 5),
  sine: io(t => 1 - Math.cos((t * Math.PI) / 2)),
  circ: io(t => 1 - Math.sqrt(1 - t * t)),
  expo: io(t => (t === 0 ? 0 : 2 ** (10 * t - 10))),
  back: io(t => t * t * (2.70158 * t - 1.70158)),
  elastic: io(t => (t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * Math.sin(((t * 10 - 10.75) * 2 * Math.PI) / 3))),
  bounce: io(bounce),
};

export type EaseName = `${keyof typeof families}${'In' | 'Out' | 'InOut'}` | 'linearNone';

/** All easing functions by name. */
export const Ease = Object.fromEntries([
  ['linearNone', families.linear.In],
  ...Object.entries(families).flatMap(([name, ways]) => Object.entries(ways).map(([way, f]) => [name + way, f])),
]) as Record<EaseName, (t: number) => number>;

/** The easing for a name from a data file. An unknown name is linear. */
export const easeOf = (name: string | undefined): EaseName =>
  name !== undefined && Object.hasOwn(Ease, name) ? (name as EaseName) : 'linearNone';

type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

export interface TweenOptions {
  ease?: EaseName;
  /** Milliseconds until the start. The start values are read at that time. */
  delay?: number;
  done?: (() => void) | undefined;
  /** Called after each frame. */
  update?: () => void;
  /** Stops the target's other tweens. */
  replace?: boolean;
}

/** Animates number properties of an object. An object can have several tweens, even for the same property. */
export class Tween {
  private static readonly running = new Map<object, Set<Tween>>();

  paused = false;
  private at = 0;
  private from?: Record<string, number>;

  private constructor(
    private readonly target: Record<string, number>,
    private readonly goal: Record<string, number>,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {}

  static to<T extends object>(target: T, goal: Numbers<T>, ms: number, options: TweenOptions = {}): Tween {
    if (options.replace) Tween.clearAll(target);
    const tween = new Tween(target as Record<string, number>, goal as Record<string, number>, ms, options);
    const own = Tween.running.get(target);
    if (own) own.add(tween);
    else Tween.running.set(target, new Set([tween]));
    if (!clock.has(Tween, Tween.step)) clock.frameLoop(1, Tween, Tween.step);
    return tween;
  }

  /** Animates from the given values to the current ones. */
  static from<T extends object>(target: T, start: Numbers<T>, ms: number, options: TweenOptions = {}): Tween {
    const goal = Object.fromEntries(Object.keys(start).map(key => [key, (target as Record<string, number>)[key]]));
    Object.assign(target, start);
    return Tween.to(target, goal as Numbers<T>, ms, options);
  }

  /** Stops all tweens of an object at their current values, without calling `done`. */
  static clearAll(target: object): void {
    Tween.running.delete(target);
  }

  static isRunning(target: object): boolean {
    return Tween.running.has(target);
  }

  /** Number of running tweens, for the benchmark's leak check. */
  static get count(): number {
    let count = 0;
    for (const own of Tween.running.values()) count += own.size;
    return count;
  }

  stop(): void {
    const own = Tween.running.get(this.target);
    own?.delete(this);
    if (own?.size === 0) Tween.running.delete(this.target);
  }

  private static step(this: void): void {
    for (const own of [...Tween.running.values()])
      for (const tween of [...own])
        try {
          tween.advance();
        } catch (error) {
          tween.stop(); // otherwise it would fail in each frame
          throwLater(error);
        }
    if (Tween.running.size === 0) clock.clear(Tween, Tween.step);
  }

  private get alive(): boolean {
    return Tween.running.get(this.target)?.has(this) ?? false;
  }

  private advance(): void {
    if (this.paused || !this.alive) return; // another tween's `done` has stopped this one during the current frame
    this.at += STEP;
    const { delay = 0, ease = 'linearNone', update, done } = this.options;
    if (this.at < delay) return;
    const from = (this.from ??= Object.fromEntries(Object.keys(this.goal).map(key => [key, this.target[key]!])));
    const t = this.ms <= 0 ? 1 : Math.min(1, (this.at - delay + 0.001) / this.ms);
    const part = t === 1 ? 1 : Ease[ease](t);
    for (const key in this.goal) this.target[key] = t === 1 ? this.goal[key]! : from[key]! + (this.goal[key]! - from[key]!) * part;
    update?.();
    if (t < 1 || !this.alive) return;
    this.stop();
    done?.();
  }
}
