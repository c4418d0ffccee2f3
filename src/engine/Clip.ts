/** How many bytes a second of sound takes, roughly: tells how long a sound would last that this machine can't play. */
const BYTES_A_SECOND = 16000;

/** Decoded, a minute of music takes 20 MB. So only short sounds stay decoded for their next play, the latest of them. */
const KEPT_BYTES = { each: 2_000_000, all: 12_000_000 };

/** Seconds in which a sound that begins or ends in its middle fades. A sudden edge would click. */
const EDGE = 0.012;

/** What a finger does when it asks the browser to let sounds through, and when a phone call has taken the audio away. */
const wakers = ['pointerup', 'touchend', 'click', 'keydown', 'visibilitychange'];

/** Fewer samples a second sound dull when the loudspeaker stretches them. */
const LEAST_RATE = 32_000;

const hasAudio = typeof AudioContext !== 'undefined';
let output: GainNode | undefined;

/** Everything is heard through it. */
function speaker(): GainNode {
  if (output) return output;
  const context = new AudioContext();
  const wake = () => {
    if (context.state !== 'running') void context.resume().catch(() => {}); // another tap will come
  };
  for (const event of wakers) document.addEventListener(event, wake, true);
  context.addEventListener('statechange', () => Clip.onAudible());
  output = context.createGain();
  output.connect(context.destination);
  return output;
}

/** How many samples a second a file has: an MP3 says it in its first block, which may come after a label. */
function rateOf(bytes: ArrayBuffer): number {
  const head = new DataView(bytes);
  const kind = head.getUint32(0);
  if (kind === 0x52_49_46_46) return head.getUint32(24, true); // "RIFF"
  if (kind === 0x4f_67_67_53) return head.getUint32(40, true); // "OggS"
  const label = [6, 7, 8, 9].reduce((length, at) => length * 128 + head.getUint8(at), 10);
  const block = head.getUint32(kind >>> 8 === 0x49_44_33 ? label : 0); // "ID3"
  const halved = [2, 0, 1, 0][(block >>> 19) & 3]!;
  return ([44_100, 48_000, 32_000][(block >>> 10) & 3] ?? 44_100) >> halved;
}

/** At its own rate: stretched beforehand, the end of a loop no longer fits its beginning. */
async function decode(file: Blob): Promise<AudioBuffer> {
  const bytes = await file.arrayBuffer();
  return new OfflineAudioContext(1, 1, Math.max(LEAST_RATE, rateOf(bytes))).decodeAudioData(bytes);
}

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
  /** Seconds on the clock of the loudspeaker. */
  readonly now: number;
  setVolume(volume: number): void;
  stop(): void;
}

/** A sound that is ready to play. Where there is no audio, as in a test, it is silent. */
export class Samples {
  constructor(
    readonly seconds: number,
    private readonly buffer?: AudioBuffer,
  ) {}

  get bytes(): number {
    return this.buffer ? this.buffer.length * this.buffer.numberOfChannels * 4 : 0;
  }

  /** Whether it can be heard now: browsers hold all sound back until the player's first tap. */
  get audible(): boolean {
    return this.buffer !== undefined && speaker().context.state === 'running';
  }

  run({ from, endless, volume, rate, ended }: RunOptions): Run {
    const { context } = speaker();
    const gain = new GainNode(context, { gain: from > 0 ? 0 : volume });
    const source = new AudioBufferSourceNode(context, { buffer: this.buffer!, loop: endless, playbackRate: rate });
    const setVolume = (value: number) => void gain.gain.setTargetAtTime(value, context.currentTime, EDGE / 4);
    source.connect(gain).connect(speaker());
    source.addEventListener('ended', ended);
    source.start(0, from);
    if (from > 0) setVolume(volume);
    return {
      get now() {
        return context.currentTime;
      },
      setVolume,
      stop() {
        source.removeEventListener('ended', ended);
        setVolume(0);
        source.stop(context.currentTime + EDGE);
      },
    };
  }
}

/** A loaded sound: its file, which is decoded when it is to play. */
export class Clip {
  /** Called whenever the browser begins to let sounds through. */
  static onAudible: () => void = () => {};
  /** The latest comes last. */
  private static readonly kept = new Map<Clip, Samples>();
  private isReleased = false;

  constructor(private readonly file: Blob) {}

  /** Silences everything, or lets it be heard again. */
  static mute(muted: boolean): void {
    if (hasAudio) speaker().gain.value = muted ? 0 : 1;
  }

  /** Answers at once for a sound that is still decoded. */
  open(ready: (samples: Samples) => void): void {
    const kept = Clip.kept.get(this);
    if (kept) this.keep(kept);
    if (kept || !hasAudio) ready(kept ?? this.silence);
    else void this.decode().then(ready);
  }

  release(): void {
    this.isReleased = true;
    Clip.kept.delete(this);
  }

  private get silence(): Samples {
    return new Samples(this.file.size / BYTES_A_SECOND);
  }

  private async decode(): Promise<Samples> {
    try {
      const buffer = await decode(this.file);
      const samples = new Samples(buffer.duration, buffer);
      if (!this.isReleased && samples.bytes <= KEPT_BYTES.each) this.keep(samples);
      return samples;
    } catch (error) {
      console.warn("a sound can't be decoded and stays silent:", error);
      return this.silence;
    }
  }

  private keep(samples: Samples): void {
    const { kept } = Clip;
    kept.delete(this);
    kept.set(this, samples);
    let bytes = 0;
    for (const each of kept.values()) bytes += each.bytes;
    for (const [clip, each] of kept) {
      if (bytes <= KEPT_BYTES.all) return;
      kept.delete(clip);
      bytes -= each.bytes;
    }
  }
}
