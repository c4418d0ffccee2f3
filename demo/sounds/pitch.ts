/** Names of notes and chords: "F#5", "Em7", "D/F#". */
const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Half tones above C0. */
function noteNumber(name: string): number {
  const [, letter, accidental, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`${name} is no note`);
  // Bb5 is 11 - 1 + 60 = 70, and A4 is 9 + 48 = 57, the number that `frequencyOf` tunes to 440 Hz.
  return steps[letter]! + (accidental === '#' ? 1 : accidental === 'b' ? -1 : 0) + 12 * Number(octave);
}

const frequencyOf = (number: number): number => 440 * 2 ** ((number - 57) / 12);
export const frequency = (name: string): number => frequencyOf(noteNumber(name));

const shapes: Record<string, readonly number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  sus4: [0, 5, 7],
  add9: [0, 4, 7, 14],
};

export interface Chord {
  /** Frequencies from the root in the third octave upwards. */
  tones: number[];
  bass: number;
}

export function chord(name: string): Chord {
  // Without a slash the bass is the root. `D/F#` gives the tones D3, F#3 and A3 over F#2.
  const [, root, kind, bass = root] = /^([A-G][#b]?)([a-z0-9]*)(?:\/([A-G][#b]?))?$/.exec(name) ?? [];
  const shape = shapes[kind ?? ''];
  // A name that does not match leaves `kind` undefined, which finds the major shape, so the root
  // has to be tested too.
  if (!root || !shape) throw new Error(`${name} is no chord`);
  return { tones: shape.map(step => frequencyOf(noteNumber(`${root}3`) + step)), bass: frequency(`${bass}2`) };
}
