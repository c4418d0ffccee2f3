import { DecodedSound, type Clip, type Playback } from './Clip';
import { clock } from './Clock';

/** A short sound still starts when the browser enables audio within this many seconds after the call. */
const LATE = 0.5;

/** A sound without length, played in place of a missing file. */
const nothing = new DecodedSound(0);

export interface PlayOptions {
  /** Number of repetitions; 0 is endless. */
  loops?: number | undefined;
  /** Start position in seconds. */
  start?: number | undefined;
  /**
   * Seconds after which a sound ends that can't be heard or is still loading. By default it ends after its own length, which is known once
   * the file is loaded.
   */
  unheard?: number | undefined;
  /** Releases the file after playing, for sounds that are used once. */
  passing?: boolean | undefined;
  /** Called when the sound has ended by itself, not after `stop`. `heard` is false if the player could not hear the sound. */
  done?: ((heard: boolean) => void) | undefined;
}

/**
 * A sound that is playing. When it can't be heard (no audio, no file, or a browser that waits for the first tap), it still ends in time, by
 * the game's clock, so that a story that waits for the end continues.
 */
export class Channel {
  /** Start position in seconds, also for repetitions. */
  startTime: number;
  private samples: DecodedSound | undefined = undefined;
  private run: Playback | undefined = undefined;
  /** The position in the sound at the time `since`, both in seconds. */
  private at: number;
  private since = 0;
  private runsLeft: number;
  private paused = false;
  private held = false;
  private over = false;
  private mVolume: number;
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

  /** Whether the sound is paused, stopped or at its end. */
  get isStopped(): boolean {
    return this.paused || this.over;
  }

  /** Whether the sound is stopped or at its end. */
  get isOver(): boolean {
    return this.over;
  }

  /** Whether the sound repeats until it is stopped. */
  get isEndless(): boolean {
    return this.runsLeft === Infinity;
  }

  /** Length of the sound in seconds, 0 while unknown. */
  get seconds(): number {
    const { samples, options } = this;
    return (samples?.audible ? undefined : options.unheard) ?? samples?.seconds ?? 0;
  }

  /** Current position in the sound, in seconds. */
  get position(): number {
    if (!this.passes) return this.at;
    const position = this.at + (this.now - this.since);
    return this.runsLeft === Infinity && this.seconds ? position % this.seconds : Math.min(position, this.seconds);
  }

  /** Volume from 0 to 1. Once set, the channel no longer follows the general volume of music or effects. */
  get volume(): number {
    return this.mVolume;
  }
  set volume(value: number) {
    this.hasOwnVolume = true;
    this.setVolume(value);
  }

  stop(): void {
    if (this.over) return;
    this.halt();
    this.over = true;
    this.samples = undefined; // frees the audio data, even if the channel is still referenced
    this.options.left(this);
  }

  pause(): void {
    if (this.isStopped) return;
    this.halt();
    this.paused = true;
  }

  /** Continues from the paused position. */
  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.go();
  }

  /** Starts the sound when its file is loaded. Called by `Sound`; `clip` is undefined when there is no such file. */
  begin(clip: Clip | undefined): void {
    if (this.over) return;
    if (clip) clip.open(samples => this.enter(samples));
    else this.enter(nothing);
  }

  /** Follows the general volume, unless the channel has a volume of its own. Called by `Sound`. */
  follow(volume: number): void {
    if (!this.hasOwnVolume) this.setVolume(volume);
  }

  /** Pauses the sound while the page is hidden. Called by `Sound`. */
  hold(held: boolean): void {
    if (held === this.held) return;
    this.halt();
    this.held = held;
    this.go();
  }

  /** Plays a sound that could not be heard so far, unless it is too late for that. Called by `Sound` when the browser enables audio. */
  becomeAudible(): void {
    if (this.run || !this.passes || !this.samples?.audible) return;
    const isLate = this.runsLeft !== Infinity && this.position - this.startTime > LATE;
    if (!isLate) this.beginAgain();
  }

  private get passes(): boolean {
    return (this.samples !== undefined || this.options.unheard !== undefined) && !this.isStopped && !this.held;
  }

  /** The current time in seconds, from the audio device or from the game's clock. */
  private get now(): number {
    return this.run ? this.run.now : clock.now / 1000;
  }

  private setVolume(value: number): void {
    this.mVolume = Math.min(1, Math.max(0, value || 0));
    this.run?.setVolume(this.mVolume);
  }

  private enter(samples: DecodedSound): void {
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
    const { samples, at: from, mVolume: volume, isEndless: endless } = this;
    if (samples?.audible) this.run = samples.run({ from, endless, volume, ended: () => this.ended() });
    else if (!endless) clock.once((this.seconds - from) * 1000, this, this.ended);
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
