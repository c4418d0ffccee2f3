/*
 * Writes five pieces as plain data whose parts are lines of text in beats. Each piece starts from
 * a table of chords, four tones a bar from low to high, which `broken` turns into a running figure
 * and `held` into long chords, while the tunes are written out by hand. All of this text is put
 * together once, when the module loads. Nothing here checks that the parts of a piece are equally
 * long, so a change to a table, a pattern or a tune has to keep their beats equal.
 */
import type { Piece } from './music';
import { bass, harp, musicBox, piano, strings } from './tones';

/** One chord a bar, its tones struck one after the other in the order of the pattern, half a beat each. */
const broken = (chords: string, pattern: string): string =>
  chords
    .split(' | ')
    .map(chord => pattern.replaceAll(/\d/g, i => `${chord.split(' ')[Number(i)]}:0.5 `))
    .join(' | ');

/** The same chords, held for a bar. */
const held = (chords: string, beats: number): string =>
  chords
    .split(' | ')
    .map(chord => `${chord.replaceAll(' ', '+')}:${beats}`)
    .join(' | ');

/**
 * 16 bars of 4 beats. Pattern digits are places in a bar, so only 0 to 3 exist, and `01232321`
 * turns the first bar into D3 A3 D4 F#4 D4 F#4 D4 A3. The ` | ` that ends the first string is
 * needed, or bars 8 and 9 would run together.
 */
const hill =
  'D3 A3 D4 F#4 | C#3 A3 C#4 E4 | B2 F#3 B3 D4 | G2 D3 G3 B3 | F#2 D3 A3 D4 | E2 B2 G3 B3 | A2 E3 A3 C#4 | A2 E3 G3 C#4 | ' +
  'D3 A3 D4 F#4 | F#2 C#3 A3 C#4 | G2 D3 G3 B3 | G2 D3 G3 A#3 | A2 D3 A3 D4 | B2 F#3 B3 D4 | E2 B2 G3 B3 | D3 A3 D4 F#4';

/** The main theme: the hill at night, and nobody is in a hurry. */
export const moonHill: Piece = {
  tempo: 70,
  parts: [
    { instrument: piano, loudness: 0.5, side: -0.3, notes: broken(hill, '01232321') },
    { instrument: strings, loudness: 0.11, side: 0.4, notes: held(hill, 4) },
    {
      instrument: piano,
      loudness: 1,
      side: 0.2,
      notes: `F#5:1.5 E5:0.5 D5 A4 | E5:2 C#5 A4 | D5:1.5 C#5:0.5 B4 F#4 | B4:2 A4 G4 |
        A4:1.5 B4:0.5 A4 F#4 | G4 A4 B4 D5 | C#5:2 E5 C#5 | A4:3 - |
        F#5:1.5 G5:0.5 A5 F#5 | A5:1.5 F#5:0.5 C#5:2 | B4 D5 G5 F#5 | D5:2 A#4 G4 |
        A4 D5 F#5 E5 | D5:2 B4 F#4 | G4 B4 A4 C#5 | D5:3 -`,
    },
    {
      instrument: musicBox,
      loudness: 0.22,
      side: 0.7,
      notes: `-:32 | F#6:1.5 G6:0.5 A6 F#6 | A6:1.5 F#6:0.5 C#6:2 | B5 D6 G6 F#6 | D6:4 | - A5 F#6 E6 | D6:4 | -:4 | D6 F#6 A6 -`,
    },
  ],
};

/**
 * 16 bars of 3 beats, so the harp pattern has six digits of half a beat and the strings hold for
 * 3. B flat is written A#, because `pitchOf` reads sharps only and throws on a `b`.
 */
const warm =
  'F2 C3 A3 E4 | D2 A2 F3 C4 | A#2 F3 A3 D4 | C3 G3 A#3 E4 | A2 E3 G3 C4 | D3 A3 C4 F4 | G2 D3 A#3 F4 | C3 G3 A#3 E4 | F2 C3 A3 E4 | A2 G3 C#4 E4 | D3 A3 C4 F4 | A#2 F3 A#3 D4 | F2 C3 A3 F4 | G2 F3 A#3 D4 | C3 G3 A#3 E4 | F2 C3 A3 F4';

/** For two: a slow waltz on the harp. */
export const affection: Piece = {
  tempo: 84,
  bar: 3,
  parts: [
    { instrument: harp, loudness: 0.62, side: -0.4, notes: broken(warm, '012321') },
    { instrument: strings, loudness: 0.12, side: 0.3, notes: held(warm, 3) },
    {
      instrument: musicBox,
      loudness: 0.7,
      side: 0.2,
      notes: `A5:2 G5 | F5:2 C5 | D5 F5 A5 | G5:3 | E5:2 G5 | F5:2 A5 | A#5 A5 F5 | G5:3 |
        A5:2 C6 | C#6:2 A5 | D6 C6 A5 | F5:3 | A5:2 F5 | D5 F5 G5 | E5 G5 A#5 | A5:3`,
    },
  ],
};

/**
 * Four bars, played three times below the 12 bars of the tune: 48 beats for each part.
 */
const floating = 'A2 E3 B3 C4 | F2 C3 G3 A3 | C3 G3 D4 E4 | G2 D3 A3 B3';

/** Half asleep. */
export const dreams: Piece = {
  tempo: 58,
  parts: [
    { instrument: strings, loudness: 0.24, side: -0.4, notes: held([floating, floating, floating].join(' | '), 4) },
    { instrument: harp, loudness: 0.28, side: 0.5, notes: broken([floating, floating, floating].join(' | '), '02313231') },
    {
      instrument: musicBox,
      loudness: 0.6,
      side: 0.1,
      notes: `E6:3 B5 | C6:2 A5:2 | G5:3 D6 | B5:4 | - E6 G6 E6 | C6:3 A5 | E6:2 D6 G5 | B5:4 | A5:2 E6:2 | C6 A5 G5 A5 | E5:2 G5:2 | A5:4`,
    },
  ],
};

const chase = 'D2 A2 D3 F3 | D2 A2 D3 F3 | A#2 F3 A#3 D4 | A2 E3 G3 C#4';
/**
 * Four groups of four bars make 16. The piano rests for the first group (`-:16`) and plays over
 * the other 12 bars. `join` supplies the bar line between groups, so none of them may end with its
 * own.
 */
const round = [chase, chase, 'G2 D3 G3 A#3 | D2 A2 D3 F3 | E2 A#2 G3 C#4 | A2 E3 G3 C#4', chase].join(' | ');

/** A case is argued: it presses on, but quietly, since people have to think. */
export const fight: Piece = {
  tempo: 116,
  parts: [
    { instrument: bass, loudness: 1, notes: broken(round, '00100012') },
    { instrument: harp, loudness: 0.3, side: 0.6, notes: broken(round, '32313231') },
    { instrument: strings, loudness: 0.13, side: -0.4, notes: held(round, 4) },
    {
      instrument: piano,
      loudness: 0.8,
      side: 0.2,
      notes: `-:16 | D5:0.5 -:0.5 F5:0.5 E5:0.5 D5:2 | A4:0.5 -:0.5 D5:0.5 F5:0.5 E5:2 | D5:1.5 F5:0.5 A#5:2 | A5:1.5 G5:0.5 E5:2 |
        G5:1.5 A#5:0.5 A5 G5 | F5:1.5 E5:0.5 D5:2 | E5 G5 A#5 C#6 | A5:4 | D5:0.5 -:0.5 F5:0.5 E5:0.5 D5:2 | A4:0.5 -:0.5 D5:0.5 F5:0.5 E5:2 | F5:2 D5:2 | C#5:3 -`,
    },
  ],
};

/**
 * Three rounds of these four bars are 48 beats; the music box rests through the first round and
 * plays 8 bars over the other two.
 */
const sparkling = 'C3 G3 E4 B4 | D3 A3 F#4 C5 | E3 B3 G4 D5 | D3 A3 F#4 C5';

/** Before a card is turned. */
export const cards: Piece = {
  tempo: 96,
  parts: [
    { instrument: harp, loudness: 0.55, side: -0.4, notes: broken([sparkling, sparkling, sparkling].join(' | '), '01232312') },
    { instrument: strings, loudness: 0.13, side: 0.3, notes: held([sparkling, sparkling, sparkling].join(' | '), 4) },
    {
      instrument: musicBox,
      loudness: 0.5,
      side: 0.4,
      notes: `-:16 | G5 B5 E6:2 | F#6:1.5 E6:0.5 D6:2 | B5 D6 G6:2 | F#6:3 - | E6 D6 B5 G5 | A5:1.5 C6:0.5 F#6:2 | G6:1.5 F#6:0.5 D6 B5 | A5:4`,
    },
  ],
};
