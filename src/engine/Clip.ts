/** Approximate bytes a second, to estimate the length of a sound that this machine can't decode. */
const BYTES_A_SECOND = 16000;

/** Limits for decoded sounds that are kept for the next time. A minute of music takes 20 MB, so only short ones are kept. */
const KEPT_BYTES = { each: 2_000_000, all: 12_000_000 };

/** Seconds of the fade when a sound starts or stops in the middle. Without the fade there would be a click. */
const EDGE = 0.012;

/** Events after which the browser may allow audio, at the first tap or after a phone call. */
const wakers = ['pointerup', 'touchend', 'click', 'keydown', 'visibilitychange'];

/** Lowest sample rate for decoding; below it the browser's conversion sounds dull. */
const LEAST_RATE = 32_000;

const hasAudio = typeof AudioContext !== 'undefined';
let output: GainNode | undefined;

/** The output of all sounds. Creates the audio context at the first call. */
function speaker(): GainNode {
  if (output) return output;
  const context = new AudioContext();
  const wake = () => {
    if (context.state !== 'running') void context.resume().catch(() => {}); // the browser still blocks audio; the next tap tries again
  };
  for (const event of wakers) document.addEventListener(event, wake, true);
  context.addEventListener('statechange', () => Clip.onAudible());
  output = context.createGain();
  output.connect(context.destination);
  return output;
}

/** Reads the sample rate from the header of a WAV, OGG or MP3 file. In an MP3 it stands behind the ID3 tag, if there is one. */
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

/** Decodes a file at its own sample rate. Converted to another rate, the end of a loop would no longer fit its start. */
async function decode(file: Blob): Promise<AudioBuffer> {
  const bytes = await file.arrayBuffer();
  return new OfflineAudioContext(1, 1, Math.max(LEAST_RATE, rateOf(bytes))).decodeAudioData(bytes);
}

export interface PlaybackOptions {
  /** Start position in seconds. */
  from: number;
  endless: boolean;
  volume: number;
  ended: () => void;
}

/** A sound that is being played by the audio device. */
export interface Playback {
  /** Time of the audio device in seconds. */
  readonly now: number;
  setVolume(volume: number): void;
  stop(): void;
}

/** A decoded sound. Without audio, as in tests, it has a length and is silent. */
export class DecodedSound {
  constructor(
    readonly seconds: number,
    private readonly buffer?: AudioBuffer,
  ) {}

  get bytes(): number {
    return this.buffer ? this.buffer.length * this.buffer.numberOfChannels * 4 : 0;
  }

  /** Whether the sound can be heard now: browsers block audio until the player's first tap. */
  get audible(): boolean {
    return this.buffer !== undefined && speaker().context.state === 'running';
  }

  run({ from, endless, volume, ended }: PlaybackOptions): Playback {
    const { context } = speaker();
    const gain = new GainNode(context, { gain: from > 0 ? 0 : volume });
    const source = new AudioBufferSourceNode(context, { buffer: this.buffer!, loop: endless });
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

/** A loaded sound file. It is decoded when it is played. */
export class Clip {
  /** Called when the browser enables or suspends audio. */
  static onAudible: () => void = () => {};
  /** Decoded sounds, the last used one at the end. */
  private static readonly kept = new Map<Clip, DecodedSound>();
  private isReleased = false;

  constructor(private readonly file: Blob) {}

  /** Turns all sound off or on. */
  static mute(muted: boolean): void {
    if (hasAudio) speaker().gain.value = muted ? 0 : 1;
  }

  /** Passes the decoded sound to `ready`, at once if it is still in the memory. */
  open(ready: (samples: DecodedSound) => void): void {
    const kept = Clip.kept.get(this);
    if (kept) this.keep(kept);
    if (kept || !hasAudio) ready(kept ?? this.silence);
    else void this.decode().then(ready);
  }

  release(): void {
    this.isReleased = true;
    Clip.kept.delete(this);
  }

  private get silence(): DecodedSound {
    return new DecodedSound(this.file.size / BYTES_A_SECOND);
  }

  private async decode(): Promise<DecodedSound> {
    try {
      const buffer = await decode(this.file);
      const samples = new DecodedSound(buffer.duration, buffer);
      if (!this.isReleased && samples.bytes <= KEPT_BYTES.each) this.keep(samples);
      return samples;
    } catch (error) {
      console.warn("a sound can't be decoded and stays silent:", error);
      return this.silence;
    }
  }

  private keep(samples: DecodedSound): void {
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
