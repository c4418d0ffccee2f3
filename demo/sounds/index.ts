/** The sounds of the pack. Long ones are MP3; a click is WAV, since it has to be there at once. */
import { createMp3Encoder } from 'wasm-media-encoders';
import type { Recipe, Recipes } from '../pack/recipe';
import { ascent, click, reward } from './effects';
import { rate } from './instruments';
import { music } from './music';
import { play, type Piece, type Sound } from './score';
import { touchVoices, voices } from './voices';

/** Making one takes longer than a short sound. */
let encoderInUse: ReturnType<typeof createMp3Encoder> | undefined;

const mp3 =
  (piece: () => Piece): Recipe =>
  async () => {
    const encoder = await (encoderInUse ??= createMp3Encoder());
    encoder.configure({ sampleRate: rate, channels: 2, vbrQuality: 6 });
    const [left, right] = play(piece());
    // What the encoder answers lies in its own memory until the next call.
    return Buffer.concat([Buffer.from(encoder.encode([left, right])), Buffer.from(encoder.finalize())]);
  };

const wav =
  (piece: Piece): Recipe =>
  () =>
    asWav(play(piece));

function asWav([left, right]: Sound): Buffer {
  const file = Buffer.alloc(44 + left.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // plain samples
  file.writeUInt16LE(1, 22); // for one ear
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(left.length * 2, 40);
  left.forEach((sample, i) => file.writeInt16LE(Math.round(((sample + right[i]!) / 2) * 32_767), 44 + i * 2));
  return file;
}

export default {
  'res/sound/music/main.mp3': mp3(music.moonlight),
  'res/sound/music/haogandu.mp3': mp3(music.closeness),
  'res/sound/music/dreams.mp3': mp3(music.dreaming),
  'res/sound/delegate/fight_bg.mp3': mp3(music.chase),
  'res/sound/draw_card/choukabeijing.mp3': mp3(music.wishing),
  'res/sound/beep/commonClick.wav': wav(click),
  'res/sound/beep/pop_ups.mp3': mp3(() => reward),
  'res/sound/beep/yuanxing.mp3': mp3(() => ascent),
  ...Object.fromEntries(Object.entries(voices).map(([path, piece]) => [path, wav(piece)])),
  ...Object.fromEntries(Object.entries(touchVoices).map(([path, piece]) => [path, mp3(() => piece)])),
} satisfies Recipes;
