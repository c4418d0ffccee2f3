/**
 * Instruments that are calculated. A note is written "D4" or "F#4"; `:2` behind it makes it two beats long, `+` strikes several at
 * once, `-` is a rest, and `|` only helps the eye.
 */

export const RATE = 32000;

/** The sound of a struck or bowed note, from its start on. */
export interface Instrument {
  /** Overtones: how many times the pitch, how loud, how many times a second it fades to a third. */
  partials: readonly (readonly [multiple: number, loudness: number, fading: number])[];
  /** Seconds until it is at its full strength. */
  attack: number;
  /** Seconds that it sounds after its written end. */
  release: number;
}

const overtones = (loudness: (n: number) => number, fading: (n: number) => number, count: number): Instrument['partials'] =>
  Array.from({ length: count }, (_, i) => [i + 1, loudness(i + 1), fading(i + 1)] as const);

export const piano: Instrument = {
  partials: overtones(
    n => 1 / n ** 1.9,
    n => 0.9 + n * 0.45,
    8,
  ),
  attack: 0.004,
  release: 0.5,
};

export const musicBox: Instrument = {
  partials: [
    [1, 1, 1.7],
    [2, 0.16, 3],
    [4.1, 0.22, 7],
    [9.3, 0.05, 16],
  ],
  attack: 0.002,
  release: 1.4,
};

/** Each string is a little out of tune with its neighbour, which makes them many. */
export const strings: Instrument = {
  partials: [0.997, 1, 1.0035].flatMap(tune =>
    overtones(
      n => 0.4 / n ** 1.5,
      () => 0,
      5,
    ).map(([n, loud, fades]) => [n * tune, loud, fades] as const),
  ),
  attack: 0.5,
  release: 0.9,
};

export const harp: Instrument = {
  partials: overtones(
    n => 1 / n ** 1.6,
    n => 1.6 + n * 0.9,
    6,
  ),
  attack: 0.003,
  release: 1,
};

export const bass: Instrument = {
  partials: overtones(
    n => 1 / n ** 2.4,
    n => 0.7 + n * 0.5,
    4,
  ),
  attack: 0.012,
  release: 0.2,
};

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

export function pitchOf(note: string): number {
  const [, letter, sharp, octave] = /^([A-G])(#?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is no note`);
  return 440 * 2 ** ((steps[letter]! + (sharp ? 1 : 0) - 9) / 12 + Number(octave) - 4);
}

/** Adds one note to what is there already. */
export function strike(
  track: Float32Array,
  { partials, attack, release }: Instrument,
  note: { pitch: number; at: number; seconds: number; loudness: number },
): void {
  const from = Math.round(note.at * RATE);
  const held = Math.round(note.seconds * RATE);
  const length = Math.min(held + Math.round(release * RATE), track.length - from);
  for (const [multiple, loudness, fading] of partials) {
    const turn = (2 * Math.PI * note.pitch * multiple) / RATE;
    if (turn > Math.PI * 0.9) continue; // higher than this rate can tell
    // Each sample of a sine follows from the two before it.
    const follow = 2 * Math.cos(turn);
    let [before, now] = [-Math.sin(turn), 0];
    const fade = Math.exp(-fading / RATE);
    let level = loudness * note.loudness;
    for (let i = 0; i < length; i++) {
      const rise = Math.min(1, i / (attack * RATE));
      const rest = i < held ? 1 : 1 - (i - held) / (length - held);
      track[from + i]! += now * level * rise * rest * rest;
      level *= fade;
      [before, now] = [now, follow * now - before];
    }
  }
}
