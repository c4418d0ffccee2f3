/** Plays a tone through the browser's real audio output and measures it. */
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { sound } from '../../src/engine/Sound';

declare global {
  /** Plays the tone in a loop. Returns its loudness and the largest step between two samples. */
  var playLoop: () => Promise<{ loud: number; steepest: number }>;
  /** Plays the tone once. Returns whether it was heard to its end, and how long it took. */
  var playOnce: () => Promise<{ heard: boolean; seconds: number }>;
}

/** A tone of 400 Hz, a quarter of a second long. It begins and ends at the peak of a wave, where a gap in the loop is heard best. */
function tone(rate: number): Promise<ArrayBuffer> {
  const samples = Int16Array.from({ length: rate / 4 }, (_, i) => 16_000 * Math.cos((2 * Math.PI * 400 * i) / rate));
  const [riff, wave, format, data] = [0x46_46_49_52, 0x45_56_41_57, 0x20_74_6d_66, 0x61_74_61_64];
  const { byteLength } = samples;
  const head = Uint32Array.of(riff, 36 + byteLength, wave, format, 16, 0x1_0001, rate, rate * 2, 0x10_0002, data, byteLength);
  return new Blob([head, samples]).arrayBuffer();
}
files.machine = { ...files.machine, read: () => tone(32_000) };

let analyser: AnalyserNode | undefined;
const connect = AudioNode.prototype.connect as (this: AudioNode, to: AudioNode) => AudioNode;
AudioNode.prototype.connect = function (this: AudioNode, to: AudioNode) {
  if (to === this.context.destination) connect.call(this, (analyser = new AnalyserNode(this.context, { fftSize: 32_768 })));
  return connect.call(this, to);
} as typeof AudioNode.prototype.connect;

const wait = (ms: number) => new Promise(done => void setTimeout(done, ms));

globalThis.playLoop = async () => {
  const music = sound.playMusic('tone.wav');
  while (!music.position) await wait(10);
  await wait(1000);
  const heard = new Float32Array(32_768);
  analyser!.getFloatTimeDomainData(heard);
  music.stop();
  const steps = heard.slice(1).map((sample, i) => Math.abs(sample - heard[i]!));
  return { loud: heard.reduce((most, sample) => Math.max(most, sample)), steepest: steps.reduce((most, step) => Math.max(most, step)) };
};

globalThis.playOnce = () =>
  new Promise(done => {
    const begin = performance.now();
    sound.playEffect('tone.wav', { done: heard => done({ heard, seconds: (performance.now() - begin) / 1000 }) });
  });

setInterval(() => clock.tick(16), 16);
document.title = 'ready';
