import { Samples, type Clip, type Run } from './Clip';
import { clock } from './Clock';

/** A short sound is still worth hearing this many seconds after it was asked for. */
const LATE = 0.5;

/** What plays when there is no file. */
const nothing = new Samples(0);

export interface PlayOptions {
  /** How often it plays; 0 is endless. */
  loops?: number | undefined;
  /** Seconds into the sound where it begins. */
  start?: number | undefined;
  /**
   * Seconds after which it is over when nobody can hear it, or when its file does not come. Without it that takes as long as the
   * sound, and a file is waited for.
   */
  unheard?: number | undefined;
  /** There are many like it: its file leaves the memory together with it. */
  passing?: boolean | undefined;
  /** Runs when it has played to its end, heard or not; never after `stop`. */
  done?: ((heard: boolean) => void) | undefined;
}

/**
 * One sound that plays. Where it can't be heard (no audio, no file, a browser that waits for the first tap) its time passes all
 * the same on the game's clock, so that nobody waits for its end in vain.
 */
export class Channel {
  /** Seconds into the sound where it begins, also when it is repeated. */
  startTime: number;
  private samples: Samples | undefined = undefined;
  private run: Run | undefined = undefined;
  /** Where it was at the moment `since`. */
  private at: number;
  private since = 0;
  private runsLeft: number;
  private paused = false;
  private held = false;
  private over = false;
  private mVolume: number;
  private mRate = 1;
  private hasOwnVolume = false;

  constructor(
    readonly path: string,
    volume: number,
    private readonly options: PlayOptions & { left: (channel: Channel) => void },
  ) {
    this.startTime = this.at = options.start ?? 0;
    this.runsLeft = options.loops || Infinity;
    this.mVolume = volume;
    this.go();
  }

  /** Paused, stopped or at its end. */
  get isStopped(): boolean {
    return this.paused || this.over;
  }

  /** Stopped or at its end. */
  get isOver(): boolean {
    return this.over;
  }

  /** How long it is. 0 while nobody knows. */
  get seconds(): number {
    const { samples, options } = this;
    return (samples?.audible ? undefined : options.unheard) ?? samples?.seconds ?? 0;
  }

  /** Seconds into the sound. */
  get position(): number {
    if (!this.passes) return this.at;
    const position = this.at + (this.now - this.since) * this.mRate;
    return this.runsLeft === Infinity && this.seconds ? position % this.seconds : Math.min(position, this.seconds);
  }

  /** Its own volume, 0 to 1. Once set, the volume of all effects or of the music changes it no more. */
  get volume(): number {
    return this.mVolume;
  }
  set volume(value: number) {
    this.hasOwnVolume = true;
    this.setVolume(value);
  }

  /** 1 is the normal speed. */
  get rate(): number {
    return this.mRate;
  }
  set rate(value: number) {
    this.halt();
    this.mRate = value;
    this.go();
  }

  stop(): void {
    if (this.over) return;
    this.halt();
    this.over = true;
    this.samples = undefined; // whoever keeps the channel keeps no music
    this.options.left(this);
  }

  pause(): void {
    if (this.isStopped) return;
    this.halt();
    this.paused = true;
  }

  /** Goes on where it was paused. */
  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.go();
  }

  /** For the player of all sounds: the file has come, or there is none. */
  begin(clip: Clip | undefined): void {
    if (this.over) return;
    if (clip) clip.open(samples => this.enter(samples));
    else this.enter(nothing);
  }

  /** For the player of all sounds: the volume of its kind. */
  follow(volume: number): void {
    if (!this.hasOwnVolume) this.setVolume(volume);
  }

  /** For the player of all sounds: nothing sounds while the page is hidden. */
  hold(held: boolean): void {
    if (held === this.held) return;
    this.halt();
    this.held = held;
    this.go();
  }

  /** For the player of all sounds: the browser lets sounds through now. */
  becomeAudible(): void {
    if (this.run || !this.passes || !this.samples?.audible) return;
    const isLate = this.runsLeft !== Infinity && this.position - this.startTime > LATE;
    if (!isLate) this.beginAgain();
  }

  private get passes(): boolean {
    return (this.samples !== undefined || this.options.unheard !== undefined) && !this.isStopped && !this.held;
  }

  /** Seconds on the clock that it follows. */
  private get now(): number {
    return this.run ? this.run.now : clock.now / 1000;
  }

  private setVolume(value: number): void {
    this.mVolume = Math.min(1, Math.max(0, value || 0));
    this.run?.setVolume(this.mVolume);
  }

  private enter(samples: Samples): void {
    if (this.over) return;
    this.samples = samples;
    if (samples.audible || this.options.unheard === undefined) this.beginAgain();
  }

  private beginAgain(): void {
    this.halt();
    this.at = this.startTime;
    this.go();
  }

  private go(): void {
    if (!this.passes) return;
    const { samples, at: from, mVolume: volume, mRate: rate } = this;
    const endless = this.runsLeft === Infinity;
    if (samples?.audible) this.run = samples.run({ from, endless, volume, rate, ended: () => this.ended() });
    else if (!endless) clock.once(((this.seconds - from) / rate) * 1000, this, this.ended);
    this.since = this.now;
  }

  private halt(): void {
    this.at = this.position;
    this.run?.stop();
    this.run = undefined;
    clock.clear(this, this.ended);
  }

  private ended(): void {
    const heard = this.run !== undefined;
    this.halt();
    this.at = this.startTime;
    if (--this.runsLeft > 0) return this.go();
    this.stop();
    this.options.done?.(heard);
  }
}
