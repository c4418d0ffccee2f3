import { createMp3Encoder } from 'wasm-media-encoders';
import type { Stereo } from './music';
import { RATE } from './tones';

/** As loud as all others: the loudest moment of each sound is the same. */
function even(channels: readonly Float32Array[], peak: number): void {
  let most = 0;
  for (const channel of channels) for (const value of channel) most = Math.max(most, Math.abs(value));
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= peak / (most || 1);
}

export async function toMp3(both: Stereo): Promise<Uint8Array> {
  even(both, 0.85);
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, vbrQuality: 5 });
  // The encoder gives its own memory and uses it again.
  return Buffer.concat([encoder.encode([...both]).slice(), encoder.finalize().slice()]);
}

export function toWav(sound: Float32Array): Uint8Array {
  even([sound], 0.85);
  const file = Buffer.alloc(44 + sound.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16); // the length of what follows about the format
  file.writeUInt16LE(1, 20); // plain numbers
  file.writeUInt16LE(1, 22); // one channel
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(sound.length * 2, 40);
  sound.forEach((value, i) => file.writeInt16LE(Math.round(value * 32767), 44 + i * 2));
  return file;
}
