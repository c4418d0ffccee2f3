import { Howl, Howler } from 'howler';

/** How many bytes a second of sound takes, roughly: tells how long a sound would last that this machine can't play. */
const BYTES_A_SECOND = 16000;

export interface RunOptions {
  /** Seconds into the sound. */
  from: number;
  endless: boolean;
  volume: number;
  rate: number;
  ended: () => void;
}

/** A sound that is being heard. */
export interface Run {
  readonly position: number;
  setVolume(volume: number): void;
  setRate(rate: number): void;
  stop(): void;
}

const tellAudible = (): void => Clip.onAudible();

/** A phone call takes the audio away, and the browser gives it back only when it is asked. */
const wake = (): void => {
  if (Howler.ctx.state !== 'running') void Howler.ctx.resume();
};

/** A loaded sound. Where there is no audio, as in a test, it is silent. */
export class Clip {
  /** Called whenever the browser begins to let sounds through. */
  static onAudible: () => void = () => {};
  private runs = 0;
  private released = false;

  constructor(
    private readonly howl: Howl | undefined,
    readonly seconds: number,
  ) {}

  static decode(bytes: ArrayBuffer, format: string): Promise<Clip> {
    const silent = new Clip(undefined, bytes.byteLength / BYTES_A_SECOND);
    if (typeof AudioContext === 'undefined') return Promise.resolve(silent);
    Howler.autoSuspend = false; // it would wake up late after half a minute of silence
    const src = URL.createObjectURL(new Blob([bytes]));
    return new Promise(resolve => {
      const finish = (clip: Clip) => {
        URL.revokeObjectURL(src);
        resolve(clip);
      };
      const howl: Howl = new Howl({
        src,
        format,
        volume: 0, // a first sound has to wait for the library for a moment, and its own volume too
        onload: () => finish(new Clip(howl, howl.duration())),
        onloaderror: (_id, error) => {
          console.warn(`a sound can't be decoded and stays silent (${format}):`, error);
          howl.unload();
          finish(silent);
        },
      });
      Howler.ctx.addEventListener('statechange', tellAudible);
      for (const event of ['click', 'visibilitychange']) document.addEventListener(event, wake, true);
    });
  }

  /** Silences everything, or lets it be heard again. */
  static mute(muted: boolean): void {
    if (typeof AudioContext !== 'undefined') Howler.mute(muted);
  }

  /** Whether it can be heard now: browsers hold all sound back until the player's first tap. */
  get audible(): boolean {
    return this.howl !== undefined && Howler.ctx.state === 'running';
  }

  run({ from, endless, volume, rate, ended }: RunOptions): Run {
    const howl = this.howl!;
    const id = howl.play();
    if (endless) howl.loop(true, id);
    else howl.once('end', ended, id);
    if (rate !== 1) howl.rate(rate, id);
    if (from > 0) howl.seek(from, id);
    howl.volume(volume, id);
    this.runs++;
    return {
      get position() {
        const position: unknown = howl.seek(id);
        return typeof position === 'number' ? position : from; // the library answers with itself while it starts
      },
      setVolume: value => void howl.volume(value, id),
      setRate: value => void howl.rate(value, id),
      stop: () => {
        howl.off('end', ended, id);
        howl.stop(id);
        this.runs--;
        this.tidy();
      },
    };
  }

  /** Takes it from the memory, when it has been heard to its end. */
  release(): void {
    this.released = true;
    this.tidy();
  }

  private tidy(): void {
    if (this.released && !this.runs) this.howl?.unload();
  }
}
