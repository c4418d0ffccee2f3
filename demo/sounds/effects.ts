/** Short answers to a finger. */
import { bell, harp, musicBox, rate, strings, type Instrument } from './instruments';
import { melody, type Piece } from './score';

/** A drop of glass: over before anybody could call it a tone. */
const drop: Instrument = frequency => {
  const sound = new Float32Array(rate * 0.12);
  for (let i = 0; i < sound.length; i++) {
    const time = i / rate;
    const pitch = frequency * (1 + 0.35 * Math.exp(-time * 90));
    sound[i] = Math.sin(2 * Math.PI * pitch * time) * Math.exp(-time * 46) * Math.min(1, time * 1500);
  }
  return sound;
};

export const click: Piece = { step: 0.05, room: 0.05, tail: 0.07, parts: [{ instrument: drop, volume: 1, notes: melody('E6') }] };

/** Something good lies on the table. */
export const reward: Piece = {
  step: 0.075,
  room: 0.5,
  tail: 1.5,
  parts: [
    { instrument: musicBox, volume: 0.6, side: 0.2, notes: melody('D5 F#5 A5 D6 - F#6+A6 - -') },
    { instrument: harp, volume: 0.3, side: -0.3, notes: melody('D4 A4 D5 F#5 A5 D6 - -') },
  ],
};

/** A circle of light opens. */
export const ascent: Piece = {
  step: 0.09,
  room: 0.7,
  tail: 2.2,
  parts: [
    { instrument: harp, volume: 0.32, side: -0.3, notes: melody('G3 D4 G4 B4 D5 G5 B5 D6 G6 - - - - -') },
    { instrument: strings, volume: 0.2, notes: melody('G4+D5+B5 - - - - - - - - - - - - -') },
    { instrument: bell, volume: 0.3, side: 0.3, notes: melody('. . . . . . . . G5+D6 - - - - -') },
  ],
};
