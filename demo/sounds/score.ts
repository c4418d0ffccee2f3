/**
 * Music as text. A part is a line of steps: a note ("F#5"), several at once ("D4+A4"), "-" to hold, "." to rest; "|" is for the eye.
 * The accompaniments come from the chords, one a bar.
 */
import { rate, type Instrument } from './instruments';
import { chord, frequency, type Chord } from './pitch';

export interface Part {
  instrument: Instrument;
  /** 1 is loud. */
  volume: number;
  /** From -1, left, to 1, right. */
  side?: number;
  notes: readonly Note[];
}

interface Note {
  frequency: number;
  /** In steps. */
  at: number;
  length: number;
}

export function melody(line: string): Note[] {
  const notes: Note[] = [];
  line
    .split(/[\s|]+/)
    .filter(Boolean)
    .forEach((step, at) => {
      if (step === '-') for (const note of notes) if (note.at + note.length === at) note.length++;
      if (step === '-' || step === '.') return;
      for (const name of step.split('+')) notes.push({ frequency: frequency(name), at, length: 1 });
    });
  return notes;
}

const bars = (names: string): Chord[] =>
  names
    .trim()
    .split(/[\s|]+/)
    .map(chord);

/** The whole chord, held over its bar. */
export const chords = (names: string, steps: number, octave = 1): Note[] =>
  bars(names).flatMap(({ tones }, bar) => tones.map(tone => ({ frequency: tone * octave, at: bar * steps, length: steps })));

export const bassLine = (names: string, steps: number, beats: readonly number[] = [0]): Note[] =>
  bars(names).flatMap(({ bass }, bar) =>
    beats.map((beat, i) => ({ frequency: bass, at: bar * steps + beat, length: (beats[i + 1] ?? steps) - beat })),
  );

/** The chord one tone after the other. The pattern counts its tones from 0; the ones beyond lie an octave higher. */
export const broken = (names: string, pattern: readonly number[], octave = 1): Note[] =>
  bars(names).flatMap(({ tones }, bar) =>
    pattern.map((tone, i) => ({
      frequency: tones[tone % tones.length]! * octave * 2 ** Math.floor(tone / tones.length),
      at: bar * pattern.length + i,
      length: 1,
    })),
  );

export interface Piece {
  /** Seconds a step. */
  step: number;
  parts: readonly Part[];
  /** How much the room answers. */
  room?: number;
  /** Seconds after the last step. */
  tail?: number;
}

/** Both ears. */
export type Sound = readonly [left: Float32Array, right: Float32Array];

export function play({ step, parts, room = 0.3, tail = 1.5 }: Piece): Sound {
  const steps = Math.max(...parts.flatMap(({ notes }) => notes.map(({ at, length }) => at + length)));
  const length = Math.ceil((steps * step + tail) * rate);
  const ears: Sound = [new Float32Array(length), new Float32Array(length)];
  for (const { instrument, volume, side = 0, notes } of parts) {
    const played = new Map<string, Float32Array>();
    for (const note of notes) {
      const key = `${note.frequency} ${note.length}`;
      const sound = played.get(key) ?? instrument(note.frequency, note.length * step);
      played.set(key, sound);
      const start = Math.round(note.at * step * rate);
      ears.forEach((ear, i) => mix(ear, sound, start, volume * (1 + (i ? side : -side) * 0.6)));
    }
  }
  return levelled([inRoom(ears[0], room, 0), inRoom(ears[1], room, 23)], tail);
}

function mix(into: Float32Array, sound: Float32Array, start: number, volume: number): void {
  const end = Math.min(sound.length, into.length - start);
  for (let i = 0; i < end; i++) into[start + i]! += sound[i]! * volume;
}

/** Four echoes that feed themselves make a room. The ears stand a little apart in it. */
function inRoom(dry: Float32Array, share: number, apart: number): Float32Array {
  const wet = new Float32Array(dry.length);
  for (const [delay, feedback] of [
    [1130, 0.83],
    [1171, 0.82],
    [1082, 0.84],
    [1032, 0.83],
  ] as const) {
    const loop = new Float32Array(delay + apart);
    let [at, dull] = [0, 0];
    for (let i = 0; i < dry.length; i++) {
      const echo = loop[at]!;
      dull = echo * 0.7 + dull * 0.3;
      loop[at] = dry[i]! + dull * feedback;
      at = (at + 1) % loop.length;
      wet[i]! += echo;
    }
  }
  for (let i = 0; i < dry.length; i++) wet[i] = dry[i]! * (1 - share * 0.4) + wet[i]! * share * 0.12;
  return wet;
}

/** As loud as a sound may be, and silent at its very end. */
function levelled(ears: Sound, tail: number): Sound {
  let peak = 0.001;
  for (const ear of ears) for (const sample of ear) peak = Math.max(peak, Math.abs(sample));
  const fade = Math.min(tail, 1) * rate;
  for (const ear of ears) for (let i = 0; i < ear.length; i++) ear[i] = (ear[i]! / peak) * 0.85 * Math.min(1, (ear.length - i) / fade);
  return ears;
}
