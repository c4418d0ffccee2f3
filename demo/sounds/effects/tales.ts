/** Sounds that a single scene of the story needs, and that its dialogue mentions. */
import { concertina, horn } from '../instruments';
import { looped, staged, type Cue, type Sound } from '../mix';
import { rooms } from '../room';
import { frequency } from '../pitch';
import { amplified, bandPass, burst, noise, seamlessLoop, sum, withEnvelope } from '../synthesis/noise';
import { hit, metal, noiseBurst, scattered, wood } from './materials';

/** A knuckle on a door. `seed` changes the noise of the blow, `pitch` the spot on the wood. */
const knock = (seed: number, pitch = 172): Float32Array => sum(wood(pitch, 0.14), amplified(noiseBurst(0.03, 700, 0.7, seed), 1.3));

const knocking = (times: readonly number[]): Sound =>
  staged(
    times.map((seconds, i) => ({ sound: knock(i + 1), seconds })),
    { room: rooms.chamber, tail: 0.6, loud: -21 },
  );

/** Three polite knocks on a door. */
export const knocks = (): Sound => knocking([0, 0.34, 0.68]);

/** The same three, and after a pause one more. */
export const knocksAndOne = (): Sound => knocking([0, 0.34, 0.68, 1.7]);

/** Four people knock at the same door. Each begins a little later than his neighbour, and has a rhythm of his own. */
const fourHands = (begin: number, times: number): Cue[] =>
  [0, 1, 2, 3].flatMap(hand =>
    Array.from({ length: times }, (_, i): Cue => ({
      sound: knock(hand * 11 + i + 1, 150 + hand * 21),
      seconds: begin + hand * 0.07 + i * (0.25 + hand * 0.031),
      side: (hand - 1.5) * 0.35,
    })),
  );

/** Somebody knocks once, and then all four do. */
export const fourKnock = (): Sound =>
  staged([{ sound: knock(50), seconds: 0 }, ...fourHands(0.95, 4)], { room: rooms.chamber, tail: 0.6, loud: -21 });

/** They knock longer and louder. */
export const fourHammer = (): Sound => staged(fourHands(0, 8), { room: rooms.chamber, tail: 0.6, loud: -15 });

/** A thin china cup breaks on boards. Its ring is a B flat, which the dialogue mentions. */
export const cupBreaks = (): Sound =>
  staged(
    [
      { sound: sum(wood(210, 0.08), amplified(noiseBurst(0.04, 2600, 0.6), 1.6)), seconds: 0 },
      { sound: hit(frequency('Bb6'), 0.55, [1, 2.41, 4.1]), seconds: 0.004, volume: 0.9 },
      ...scattered(24, 41, random => ({
        sound: hit(2600 + random() * 4600, 0.03 + random() * 0.13, [1, 1.83, 2.7]),
        seconds: 0.01 + random() ** 2.4 * 0.62,
        volume: 0.1 + random() * 0.4,
        side: random() * 1.2 - 0.6,
      })),
    ],
    { room: rooms.chamber, tail: 0.4, loud: -21 },
  );

/** Pieces of glass whirl past: first a few, then many, then a few again. */
export const shards = (): Sound =>
  staged(
    scattered(70, 43, random => {
      const at = (random() + random() + random()) / 3;
      return {
        sound: hit(2100 + random() * 3800, 0.08 + random() * 0.3, [1, 1.83, 2.7]),
        seconds: at * 3,
        volume: 0.1 + random() * 0.35,
        side: random() * 1.6 - 0.8,
      };
    }),
    { room: rooms.hall, tail: 0.8, loud: -24 },
  );

/** Tweezers fall into a steel bowl, which rings. */
export const tweezers = (): Sound =>
  staged(
    [
      { sound: hit(1480, 1.1, [1, 2.76, 5.4]), seconds: 0, volume: 0.7 },
      ...[0, 0.11, 0.175, 0.21].map((seconds, i): Cue => ({ sound: metal(3300 + i * 140, 0.12), seconds, volume: 0.8 / (1 + i) })),
    ],
    { room: rooms.chamber, tail: 0.5, loud: -23 },
  );

/** Two coins are put down on wood. */
export const coins = (): Sound =>
  staged(
    [0, 0.34].flatMap((seconds, i): Cue[] => [
      { sound: wood(520 + i * 60, 0.05), seconds, volume: 0.4 },
      ...[0, 0.05, 0.085, 0.11].map((later, n): Cue => ({
        sound: metal(4300 + i * 420 + n * 60, 0.2),
        seconds: seconds + later,
        volume: 0.7 / (1 + n),
      })),
    ]),
    { tail: 0.4, loud: -25 },
  );

/** A short blast of the ship's whistle, quite near. */
export const shipWhistle = (): Sound =>
  staged(
    ['E3', 'B3'].map(name => ({ sound: horn(frequency(name), 0.45, 0.9), seconds: 0 })),
    { room: rooms.open, tail: 1.6, loud: -21 },
  );

/** An accordion is squeezed without a key: more air than tone, and the tone sinks. */
export function accordion(): Sound {
  const long = 1.7;
  const breath = withEnvelope(
    bandPass(noise(long, 3), time => 900 - 260 * time, 0.8),
    time => Math.sin((Math.PI * time) / long) ** 1.5,
  );
  const reeds = ['C4', 'A3', 'B3', 'G3'].map((name, i): Cue => ({
    sound: concertina(frequency(name), 0.75, 0.2),
    seconds: i < 2 ? 0.12 : 0.78,
    volume: i < 2 ? 0.5 : 0.35,
  }));
  return staged([{ sound: breath, seconds: 0, volume: 0.8 }, ...reeds], { room: rooms.close, tail: 0.5, loud: -24 });
}

/** The clock of the waiting hall: a long pendulum, two strokes in a loop. */
export const tick = (): Sound =>
  looped(
    [0, 1].map(seconds => ({
      sound: sum(wood(seconds ? 1180 : 1420, 0.03), amplified(wood(seconds ? 330 : 390, 0.07), 0.5), amplified(metal(2900, 0.05), 0.12)),
      seconds,
      side: seconds ? 0.15 : -0.15,
    })),
    { seconds: 2, room: rooms.hall, loud: -40 },
  );

/** A box of twelve clocks, each with a pace of its own. */
export function clocks(): Sound {
  const seconds = 12;
  const strokes = [12, 15, 16, 18, 20, 22, 24, 25, 27, 30, 32, 48];
  return looped(
    strokes.flatMap((count, clock) =>
      Array.from({ length: count }, (_, i): Cue => {
        const pitch = (900 + ((clock * 397) % 1500)) * (i % 2 ? 0.86 : 1);
        return {
          sound: sum(wood(pitch, 0.025), amplified(metal(pitch * 2.1, 0.03), 0.25)),
          seconds: ((i + clock / 12) * seconds) / count,
          volume: 1.3 - count / 50,
          side: (clock % 5) / 2.5 - 0.8,
        };
      }),
    ),
    { seconds, room: rooms.close, loud: -31 },
  );
}

/** A tape recorder: hiss, a motor, and a spool that touches its cover once a turn. */
export function tape(): Sound {
  const [turn, turns] = [1.6, 5];
  const seconds = turn * turns;
  const hiss = seamlessLoop(bandPass(noise(seconds + 1, 7), 4800, 0.4), 1);
  const motor = seamlessLoop(bandPass(noise(seconds + 1, 8), 190, 5), 1);
  const rubs = Array.from({ length: turns }, (_, i): Cue => ({
    sound: withEnvelope(bandPass(noise(0.4, i + 1), 1500, 1.4), burst(0.3, 0.12)),
    seconds: i * turn + 0.2,
    volume: 0.3,
    side: 0.3,
  }));
  return looped([{ sound: amplified(hiss, 0.2), seconds: 0 }, { sound: amplified(motor, 0.5), seconds: 0 }, ...rubs], {
    seconds,
    room: rooms.close,
    loud: -34,
  });
}
