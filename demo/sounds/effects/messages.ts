/** Sound recordings that the heroes send to the player's phone. */
import { guitar, humming } from '../instruments';
import { staged, type Cue, type Sound } from '../mix';
import { play } from '../play';
import { rooms } from '../room';
import { arpeggio, melody } from '../score';
import { amplified, bandPass, noise, sum, withEnvelope } from '../synthesis/noise';
import { hit, metal, scattered } from './materials';

/** Water drips from a roof into a basin, slower and slower. */
export function drips(): Sound {
  // Seconds at which the drops fall. Each gap is longer than the one before, from 0.45 up to 1.8,
  // and that alone makes the dripping slow down.
  const moments = [0.1, 0.55, 1.06, 1.66, 2.4, 3.36, 4.7, 6.5];
  // The remainder makes the pitch jump about instead of climbing: 940, 1011, 1082, then 993,
  // because 213 % 160 is 53.
  const drop = (i: number): Float32Array =>
    sum(amplified(hit(940 + ((i * 71) % 160), 0.05, [1, 1.52, 2.1]), 1.2), amplified(metal(410 + (i % 3) * 8, 0.5), 0.34));
  return staged(
    moments.map((seconds, i) => ({ sound: drop(i), seconds, side: 0.1 })),
    { room: rooms.chamber, tail: 0.5, loud: -20 },
  );
}

/** Somebody slurps soup. */
export function slurping(): Sound {
  // The band climbs with the square of time, from 700 through 1175 halfway to 2600. The flutter
  // quickens too, but its factor stays between 0.2 and 1. Time must not pass `long`: the sine
  // would turn negative, and its fractional power would be NaN.
  const gulp = (long: number, seed: number): Float32Array =>
    withEnvelope(
      bandPass(noise(long, seed), time => 700 + 1900 * (time / long) ** 2, 2.2),
      time => Math.sin((Math.PI * time) / long) ** 0.7 * (0.6 + 0.4 * Math.sin(time * 2 * Math.PI * (26 + 14 * time))),
    );
  const swallow = sum(hit(150, 0.07, [1, 1.4]), amplified(hit(260, 0.05, [1, 1.7]), 0.5));
  // Each swallow waits for its gulp to end: 0.05 + 0.95 is 1.0, before 1.12, and 1.4 + 0.75 is
  // 2.15, before 2.24. Whoever lengthens a gulp has to move what follows.
  const cues: Cue[] = [
    { sound: gulp(0.95, 4), seconds: 0.05 },
    { sound: swallow, seconds: 1.12, volume: 0.9 },
    { sound: gulp(0.75, 9), seconds: 1.4 },
    { sound: swallow, seconds: 2.24, volume: 0.8 },
    { sound: metal(2300, 0.2), seconds: 2.6, volume: 0.25 },
    ...scattered(5, 3, random => ({ sound: hit(500 + random() * 500, 0.02, [1]), seconds: 0.2 + random() * 2, volume: 0.12 })),
  ];
  return staged(cues, { room: rooms.close, tail: 0.3, loud: -20 });
}

/** Half a line of the song, which stops before its last note. */
export const halfALine = (): Sound =>
  play({
    step: 0.27,
    phrase: 32,
    tail: 0.7,
    room: rooms.close,
    parts: [
      {
        instrument: humming,
        volume: 1,
        notes: melody('D4 - B4 - A4 G4 - - | A4 - - F#4 - - D4 - | E4 - C5 - B4 A4 B4 - | A4 - - - . . . .').map(note => ({
          ...note,
          frequency: note.frequency / 2,
        })),
      },
      {
        instrument: guitar,
        volume: 0.8,
        side: -0.2,
        notes: arpeggio('G D/F# Em7 D7', [[0, 3, 2, 4, 3, 2, 4, 3]]).filter(({ at }) => at < 28),
      },
    ],
  });
