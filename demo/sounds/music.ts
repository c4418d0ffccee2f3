/** The themes of the game. Each is a loop that comes to rest before it begins again. */
import { bass, bell, drum, harp, humming, musicBox, piano, strings } from './instruments';
import { bassLine, broken, chords, melody, type Piece } from './score';

/** A waltz for the night room: the same tune that the music box on the shelf plays. */
function moonlight(): Piece {
  // 24 chords of 6 steps each make 144 steps, the length of the tune. Names are split at spaces
  // and bar lines alike, so a chord left out moves the rest of the accompaniment against the
  // melody.
  const harmony = `D A/C# Bm F#m | G D/F# Em7 A | D A/C# Bm F#m | G D/F# A D | Bm A G D | Em7 A G D`;
  // Every bar must fill its six steps, since `melody` counts straight through and ignores the bar
  // lines. In `A5 - - . . A5` the first note lasts 3 steps, two are silent, and the last A5 leads
  // into the next bar.
  const tune = `F#5 - A5 D6 - A5 | C#6 - - E5 - A5 | B5 - F#5 D5 - F#5 | A5 - - . . A5 | G5 - B5 D6 - B5 | A5 - F#5 D5 - E5 | G5 - F#5 E5 - D5 | E5 - - - . .
    | F#5 - A5 D6 - E6 | C#6 - A5 E5 - A5 | D6 - C#6 B5 - F#5 | A5 - - . F#5 A5 | B5 - D6 G6 - F#6 | E6 - D6 A5 - F#5 | G5 - E5 C#5 - E5 | D5 - - - - .
    | F#6 - - E6 - D6 | C#6 - - A5 - . | D6 - - B5 - A5 | F#5 - - A5 - . | G5 - A5 B5 - D6 | C#6 - B5 A5 - E5 | F#5 - - E5 - - | D5 - - - - .`;
  // 144 steps of 0.27 s are 38.88 s, and the tail makes it 41.28 s. The volumes set only the
  // balance, since `play` scales the finished mix to one peak.
  return {
    step: 0.27,
    room: 0.4,
    tail: 2.4,
    parts: [
      { instrument: musicBox, volume: 0.5, side: 0.15, notes: melody(tune) },
      { instrument: harp, volume: 0.22, side: -0.4, notes: broken(harmony, [0, 2, 3, 4, 3, 2], 1) },
      { instrument: strings, volume: 0.1, side: 0.2, notes: chords(harmony, 6, 2) },
      { instrument: bass, volume: 0.3, notes: bassLine(harmony, 6) },
    ],
  };
}

/** For the hours with him: a slow piano, and somebody humming along. */
function closeness(): Piece {
  const harmony = `Fmaj7 Em7 Dm7 C | Bbmaj7 Am7 Gm7 C7 | Fmaj7 Em7 Dm7 C | Bbmaj7 Am7 Gm7 F`;
  const tune = `A5 - - C6 - A5 G5 - | G5 - - B5 - G5 E5 - | F5 - - A5 - C6 - - | G5 - - - - . . . | D6 - C6 Bb5 - A5 G5 - | C6 - - A5 - E5 - - | Bb5 - A5 G5 - F5 D5 - | E5 - - - G5 - - .
    | A5 - - C6 - F6 E6 - | D6 - - B5 - G5 E5 - | F5 - A5 C6 - D6 C6 - | G5 - - - - . E5 F5 | D6 - F6 E6 - D6 C6 - | C6 - - - A5 - - - | Bb5 - A5 G5 - E5 - - | F5 - - - - - . .`;
  // Halving the frequency puts the humming an octave below the piano, with the same starts and
  // lengths. Bass beats 0 and 5 in a bar of 8 steps hold for 5 and then 3 steps.
  return {
    step: 0.3,
    room: 0.45,
    tail: 2.4,
    parts: [
      { instrument: piano, volume: 0.34, side: 0.1, notes: melody(tune) },
      { instrument: piano, volume: 0.15, side: -0.3, notes: broken(harmony, [0, 2, 3, 2, 4, 3, 2, 3], 1) },
      { instrument: strings, volume: 0.09, notes: chords(harmony, 8, 2) },
      { instrument: humming, volume: 0.05, side: -0.2, notes: melody(tune).map(note => ({ ...note, frequency: note.frequency / 2 })) },
      { instrument: bass, volume: 0.3, notes: bassLine(harmony, 8, [0, 5]) },
    ],
  };
}

/** Nobody knows what a dream sounds like; this is what is left of it in the morning. */
function dreaming(): Piece {
  const harmony = `Emaj7 C#m7 Amaj7 B | G#m7 C#m7 Amaj7 E`;
  // A `-` at the start of a bar carries a note over the line: B5 begins at step 23, the last of
  // bar 3, and the two holds that open bar 4 make it 3 steps long.
  const tune = `. . B5 - - - F#6 - | . . . G#5 - - E6 - | . C#6 - - - - - B5 | - - . . F#5 - - - | . . B5 - D#6 - - - | . . E6 - - - C#6 - | . A5 - - - - B5 - | G#5 - - - - - - .`;
  // Over Emaj7 (E3 G#3 B3 D#4) the music box opens with D#5 and G#5: tone 3 is raised by the
  // octave factor 2, and tone 5 wraps round to G#3 and is doubled twice.
  return {
    step: 0.56,
    room: 0.75,
    tail: 4,
    parts: [
      { instrument: bell, volume: 0.26, side: 0.3, notes: melody(tune) },
      { instrument: strings, volume: 0.17, side: -0.2, notes: chords(harmony, 8, 1) },
      { instrument: musicBox, volume: 0.1, side: -0.5, notes: broken(harmony, [3, 5, 4, 6, 3, 5, 4, 2], 2) },
      { instrument: bass, volume: 0.22, notes: bassLine(harmony, 8) },
    ],
  };
}

/** A commission: quick feet on a roof. */
function chase(): Piece {
  const harmony = `Am F G Em | Am F Dm E | Am F G C | Dm Am E Am`;
  const tune = `A5 - . E5 A5 - B5 - | C6 - B5 A5 - . F5 - | B5 - A5 G5 - D5 G5 - | E5 - - - . . E5 G5 | A5 - . E5 A5 - C6 - | D6 - C6 A5 - . F5 - | F5 - A5 D6 - C6 A5 - | B5 - - - G#5 - - .
    | E6 - . D6 C6 - A5 - | C6 - . A5 F5 - A5 - | D6 - . B5 G5 - B5 - | C6 - - - G5 - - . | F5 A5 D6 - C6 - A5 - | E5 A5 C6 - B5 - A5 - | G#5 B5 E6 - D6 - B5 - | A5 - - - - . . .`;
  // The drum keeps the times of a bass line but takes 62 Hz for every note, so the chords do not
  // move it. Its lengths are 3, 1, 3 and 1 steps, so `play` calculates just two drum sounds and
  // reuses them.
  return {
    step: 0.19,
    room: 0.3,
    tail: 1.6,
    parts: [
      { instrument: strings, volume: 0.1, side: 0.3, notes: chords(harmony, 8, 2) },
      { instrument: harp, volume: 0.4, side: -0.2, notes: broken(harmony, [0, 3, 2, 3, 0, 3, 2, 4], 1) },
      { instrument: piano, volume: 0.3, side: 0.2, notes: melody(tune) },
      { instrument: bass, volume: 0.42, notes: bassLine(harmony, 8, [0, 3, 6]) },
      { instrument: drum, volume: 0.36, notes: bassLine(harmony, 8, [0, 3, 4, 7]).map(note => ({ ...note, frequency: 62 })) },
    ],
  };
}

/** Before a wish: something glitters and nobody breathes. */
function wishing(): Piece {
  const harmony = `Gmaj7 A F#m7 Bm | Em7 A Dmaj7 D | Gmaj7 A F#m7 Bm | Em7 A D D`;
  const tune = `D6 - B5 - F#6 - E6 - | C#6 - - - A5 - - - | E6 - C#6 - A5 - E6 - | D6 - - - F#5 - - - | G5 - B5 - D6 - G6 - | E6 - - - C#6 - - - | F#6 - E6 D6 C#6 - A5 - | D6 - - - - - . .
    | G6 - F#6 - D6 - B5 - | E6 - C#6 - A5 - - - | A6 - - G6 F#6 - E6 - | F#6 - - - D6 - - - | B5 - D6 - G6 - F#6 - | E6 - C#6 - E6 - A6 - | F#6 - - - - - - - | D6 - - - - . . .`;
  // The harp climbs higher over a triad than over a chord of four tones: 6 and 7 are A5 and C#6
  // over A, but D5 and F#5 over Gmaj7.
  return {
    step: 0.23,
    room: 0.55,
    tail: 2.2,
    parts: [
      { instrument: musicBox, volume: 0.36, side: 0.2, notes: melody(tune) },
      { instrument: harp, volume: 0.3, side: -0.4, notes: broken(harmony, [0, 1, 2, 3, 4, 5, 6, 7], 1) },
      { instrument: strings, volume: 0.12, notes: chords(harmony, 8, 2) },
      { instrument: bass, volume: 0.26, notes: bassLine(harmony, 8) },
    ],
  };
}

/**
 * These are functions, so names of notes and chords are read only when a theme is called, and a
 * misspelt one throws then.
 */
export const music = { moonlight, closeness, dreaming, chase, wishing };
