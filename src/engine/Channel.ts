import type { Clip, Run } from './Clip';
import { clock } from './Clock';

/** A short sound is still worth hearing this many seconds after it was asked for. */
const LATE = 0.5;

export interface PlayOptions {
  /** How often it plays; 0 is endless. */
  loops?: number | undefined;
  /** Seconds into the sound where it begins. */
  start?: number | undefined;
  /** Runs when it has played to its end, heard or not; never after `stop`. */
  done?: (() => void) | undefined;
}

/**
 * One sound that plays. Where it can't be heard (no audio, no file, a browser that waits for the first tap) its time passes all
 * the same on the game's clock, so that nobody waits for its end in vain.
 */
export class Channel {
  /** Seconds into the sound where it begins, also when it is repeated. */
  startTime: number;
  private clip: Clip | undefined = undefined;
  private run: Run | undefined = undefined;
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
  }

  /** Paused, stopped or at its end. */
  get isStopped(): boolean {
    return this.paused || this.over;
  }

  /** Seconds into the sound. */
  get position(): number {
    if (this.run) return this.run.position;
    if (!this.passes) return this.at;
    const { seconds } = this.clip!;
    const position = this.at + ((clock.now - this.since) / 1000) * this.mRate;
    return this.runsLeft === Infinity && seconds ? position % seconds : Math.min(position, seconds);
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
    if (!this.run) this.halt();
    this.mRate = value;
    if (this.run) this.run.setRate(value);
    else this.go();
  }

  stop(): void {
    if (this.over) return;
    this.halt();
    this.over = true;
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

  /** For the player of all sounds: the file has come. */
  begin(clip: Clip): void {
    this.clip = clip;
    this.go();
  }

  /** For the player of all sounds: the volume of its kind. */
  follow(volume: number): void {
    if (!this.hasOwnVolume) this.setVolume(volume);
  }

  /** For the player of all sounds: nothing sounds while the page is hidden. */
  hold(held: boolean): void {
    if (held === this.held) return;
    if (held) this.halt();
    this.held = held;
    this.go();
  }

  /** For the player of all sounds: the browser lets sounds through now. */
  becomeAudible(): void {
    if (this.run || !this.passes || !this.clip?.audible) return;
    const isLate = this.runsLeft !== Infinity && this.position - this.startTime > LATE;
    if (isLate) return;
    this.halt();
    this.at = this.startTime;
    this.go();
  }

  private get passes(): boolean {
    return this.clip !== undefined && !this.isStopped && !this.held;
  }

  private setVolume(value: number): void {
    this.mVolume = Math.min(1, Math.max(0, value || 0));
    this.run?.setVolume(this.mVolume);
  }

  private go(): void {
    if (!this.passes) return;
    const { clip, at: from, mVolume: volume, mRate: rate } = this;
    const endless = this.runsLeft === Infinity;
    if (clip!.audible) this.run = clip!.run({ from, endless, volume, rate, ended: () => this.ended() });
    else {
      this.since = clock.now;
      if (!endless) clock.once(((clip!.seconds - from) / rate) * 1000, this, this.ended);
    }
  }

  private halt(): void {
    this.at = this.position;
    this.run?.stop();
    this.run = undefined;
    clock.clear(this, this.ended);
  }

  private ended(): void {
    this.halt();
    this.at = this.startTime;
    if (--this.runsLeft > 0) return this.go();
    this.stop();
    this.options.done?.();
  }
}
