/** What one hears in a house: boards, doors, windows, pots, water, and music behind a floor. */
import { aria, cello, guitar, piano, stick } from '../instruments';
import { looped, staged, type Cue, type Sound } from '../mix';
import { frequency } from '../pitch';
import { play } from '../play';
import { rooms } from '../room';
import { melody } from '../score';
import { amplified, bandPass, burst, highPass, lowPass, noise, seamlessLoop, sum, withEnvelope, type Curve } from '../synthesis/noise';
import { pulses, resounding, through } from '../synthesis/pulses';
import { rate, silence } from '../synthesis/rate';
import { hit, metal, noiseBurst, scattered, wood } from './materials';

/** Two surfaces that stick and slip many times a second. The tone is that of the slips. */
const creaking = (seconds: number, pitch: Curve, { body, rough }: { body: number; rough: number }): Float32Array =>
  withEnvelope(
    resounding(pulses(seconds, pitch, rough), [body, 5, 1], [body * 2.02, 7, 0.9], [body * 3.9, 6, 0.5], [body * 6.1, 5, 0.2]),
    time => Math.sin(Math.PI * Math.min(1, time / seconds)) ** 0.6 * (0.82 + 0.18 * Math.sin(time * 53)),
  );

/** An old floorboard under a foot. It creaks in F sharp, which the dialogue mentions. */
export function creak(): Sound {
  const tone = frequency('F#3');
  return staged(
    [
      { sound: sum(wood(92, 0.14), amplified(noiseBurst(0.05, 380, 0.7), 0.8)), seconds: 0, volume: 0.3 },
      {
        sound: creaking(0.52, through([0, tone * 0.55], [0.13, tone], [0.42, tone], [0.52, tone * 0.8]), { body: tone * 2, rough: 0.1 }),
        seconds: 0.05,
        volume: 6,
      },
      { sound: wood(260, 0.05), seconds: 0.6, volume: 0.12 },
    ],
    { room: rooms.chamber, tail: 0.4, loud: -24 },
  );
}

/** The door of the heroine's home: a low creak, and a high one behind it. */
export const homeDoor = (): Sound =>
  staged(
    [
      { sound: sum(metal(1150, 0.06), wood(460, 0.05)), seconds: 0, volume: 0.4 },
      {
        sound: creaking(0.75, through([0, 44], [0.2, 92], [0.31, 71], [0.5, 112], [0.75, 78]), { body: 310, rough: 0.35 }),
        seconds: 0.16,
        volume: 6,
      },
      {
        sound: creaking(0.62, through([0, 390], [0.14, 690], [0.3, 560], [0.42, 760], [0.62, 610]), { body: 700, rough: 0.14 }),
        seconds: 0.95,
        volume: 3.4,
        side: 0.15,
      },
    ],
    { room: rooms.chamber, tail: 0.6, loud: -22 },
  );

/** An iron gate that a cat pushes: the hinge hums, and the bars hum with it. */
export const gate = (): Sound =>
  staged(
    [
      { sound: creaking(0.9, through([0, 120], [0.25, 196], [0.6, 185], [0.9, 140]), { body: 390, rough: 0.08 }), seconds: 0, volume: 5 },
      { sound: sum(metal(940, 0.14), amplified(hit(187, 1.2, [1, 2.76, 5.4]), 0.6)), seconds: 1.1, volume: 0.2 },
    ],
    { room: rooms.hall, tail: 0.6, loud: -24 },
  );

/** Somebody in the corridor wipes a brass door handle: three squeaks, and a rest. */
export const wiping = (): Sound =>
  looped(
    [0, 1, 2].map((i): Cue => {
      const long = 0.3 + (i % 2) * 0.07;
      const tone = 760 + (i % 2) * 170;
      const squeak = creaking(long, through([0, tone], [long * 0.4, tone * 1.3], [long, tone * 1.12]), { body: 1350, rough: 0.05 });
      const cloth = withEnvelope(bandPass(noise(long, i + 61), 1900, 0.8), time => 0.05 * Math.sin((Math.PI * time) / long));
      return { sound: lowPass(sum(squeak, cloth), 2600), seconds: 0.1 + i * 0.5, side: 0.3 };
    }),
    { seconds: 3.4, room: rooms.hall, loud: -33 },
  );

/** A plate is lifted from a bowl, and chopsticks touch the bowl, behind a wall. */
export const chopsticks = (): Sound =>
  staged(
    [
      { sound: lowPass(hit(1480, 0.3, [1, 2.32, 4.1]), 3400), seconds: 0, volume: 0.7 },
      ...[0.9, 1.12, 1.62, 1.78, 2.3].map((seconds, i) => ({
        sound: lowPass(sum(hit(2150 + (i % 3) * 130, 0.1, [1, 2.4]), amplified(wood(900, 0.02), 0.5)), 3800),
        seconds,
        volume: 0.34 - (i % 2) * 0.1,
      })),
    ],
    { room: rooms.chamber, tail: 0.5, loud: -29 },
  );

/** A small metal catch: it gives way, then it snaps in. */
export const click = (): Sound =>
  staged(
    [
      { sound: sum(metal(3100, 0.03), amplified(noiseBurst(0.008, 4200), 0.8)), seconds: 0, volume: 0.45 },
      { sound: sum(metal(2050, 0.07), wood(820, 0.03), amplified(noiseBurst(0.012, 3000), 1.1)), seconds: 0.075 },
    ],
    { room: rooms.close, tail: 0.2, loud: -25 },
  );

/** One dull knock on wood. */
export const tap = (): Sound =>
  staged([{ sound: sum(wood(205, 0.09), amplified(noiseBurst(0.02, 900, 0.7), 1.1)), seconds: 0 }], {
    room: rooms.chamber,
    tail: 0.3,
    loud: -24,
  });

/** A bamboo pole taps the pavement at every second step. */
export const pole = (): Sound =>
  staged(
    [0, 0.96].map((seconds, i) => ({
      sound: sum(wood(640 + i * 24, 0.07), amplified(wood(1480, 0.03), 0.5), amplified(noiseBurst(0.012, 2600, 0.7, i + 1), 0.5)),
      seconds,
    })),
    { room: rooms.open, tail: 0.9, loud: -25 },
  );

/** Somebody steps on tiles of a roof. Each has its note, which the dialogues mention. */
const onTiles = (...notes: readonly string[]): Sound =>
  staged(
    notes.map((note, i) => ({
      sound: sum(
        hit(frequency(note), 0.34, [1, 2.71, 5.2]),
        amplified(wood(240, 0.05), 0.5),
        amplified(noiseBurst(0.03, 2100, 0.6, i + 1), 0.5),
      ),
      seconds: i * 0.34,
      side: i * 0.25 - 0.25,
    })),
    { room: rooms.open, tail: 0.4, loud: -24 },
  );

export const tile = (): Sound => onTiles('F5');
export const tiles = (): Sound => onTiles('F5', 'G5', 'F5');

/** Somebody runs into a chimney. It is hollow and hums an E flat. */
export const chimney = (): Sound =>
  staged(
    [{ sound: sum(hit(frequency('Eb3'), 1.1, [1, 2, 3.01]), wood(120, 0.1), amplified(noiseBurst(0.05, 500, 0.7), 1.2)), seconds: 0 }],
    { room: rooms.open, tail: 0.5, loud: -23 },
  );

/** A full paper bag of cat food is shaken: the kernels slide to one side and back. */
export function bag(): Sound {
  const kernels = Array.from({ length: 24 }, (_, i) =>
    sum(noiseBurst(0.014 + (i % 4) * 0.003, 2300 + ((i * 577) % 3600), 1.1, i + 1), amplified(wood(640 + ((i * 83) % 420), 0.018), 0.12)),
  );
  const swings = [0, 0.27, 0.52].flatMap((begin, swing) =>
    scattered(190, 71 + swing, random => ({
      sound: kernels[Math.floor(random() * kernels.length)]!,
      seconds: begin + ((random() + random()) / 2) * 0.25,
      volume: 0.15 + random() ** 2 * 0.7,
      side: (swing % 2 ? 0.35 : -0.35) + random() * 0.4 - 0.2,
    })),
  );
  const cover = [0.02, 0.3, 0.55].map((seconds, i): Cue => ({ sound: noiseBurst(0.2, 950, 0.7, i + 1), seconds, volume: 0.8 }));
  return staged([...swings, ...cover], { tail: 0.2, loud: -23 });
}

/** A window falls shut: the frame, then the pane, which rattles on. */
export const window = (): Sound =>
  staged(
    [
      { sound: withEnvelope(bandPass(noise(0.2, 3), 700, 0.8), through([0, 0], [0.18, 1], [0.2, 0])), seconds: 0, volume: 0.25 },
      { sound: sum(wood(128, 0.2), amplified(noiseBurst(0.06, 620, 0.6), 1.8)), seconds: 0.19 },
      ...[0, 0.034, 0.075, 0.125, 0.18, 0.25].map((late, i): Cue => ({
        sound: sum(hit(1720 + (i % 3) * 210, 0.07, [1, 1.72, 2.9]), amplified(noiseBurst(0.012, 3600, 0.9, i + 1), 0.5)),
        seconds: 0.2 + late,
        volume: 0.55 * 0.74 ** i,
        side: i % 2 ? 0.2 : -0.2,
      })),
      { sound: metal(1320, 0.05), seconds: 0.62, volume: 0.22 },
    ],
    { room: rooms.chamber, tail: 0.4, loud: -22 },
  );

/** A ladle falls into an empty pot and bounces; the pot rings on. */
export const clang = (): Sound =>
  staged(
    [0, 0.17, 0.3, 0.395, 0.46, 0.505].map((seconds, i) => ({
      sound: sum(
        hit(392 + (i % 2) * 6, 3.2, [1, 2.18, 3.46, 5.1, 7.3]),
        amplified(metal(2700 + i * 120, 0.09), 0.6),
        amplified(noiseBurst(0.015, 3200), 0.8),
      ),
      seconds,
      volume: 0.62 ** i,
      side: 0.1,
    })),
    { room: rooms.chamber, tail: 0.6, loud: -21 },
  );

/** Somebody lifts the lid of a steaming pot: it sticks, rings on, and the steam escapes. */
export const lid = (): Sound =>
  staged(
    [
      { sound: sum(metal(2300, 0.05), amplified(noiseBurst(0.025, 2800), 0.8)), seconds: 0, volume: 0.5 },
      { sound: hit(640, 1.1, [1, 2.24, 3.7, 5.3]), seconds: 0.09, volume: 0.8 },
      {
        sound: withEnvelope(bandPass(noise(1.3, 5), 3600, 0.5), time => Math.min(1, time / 0.06) * Math.exp(-time / 0.32)),
        seconds: 0.12,
        volume: 0.22,
      },
    ],
    { room: rooms.chamber, tail: 0.4, loud: -23 },
  );

/** One snip of scissors: the blades touch, then they cut and ring for a moment. */
export const scissors = (): Sound =>
  staged(
    [
      { sound: sum(noiseBurst(0.02, 5200, 1.2), amplified(metal(5100, 0.03), 0.3)), seconds: 0, volume: 0.4 },
      { sound: sum(noiseBurst(0.03, 2600, 0.4, 2), amplified(wood(900, 0.025), 0.3)), seconds: 0.075 },
      { sound: withEnvelope(highPass(noise(0.2, 4), 5200), burst(0.17)), seconds: 0.078, volume: 0.8 },
      { sound: sum(...[3870, 5340, 6260, 7050].map(pitch => hit(pitch, 0.1, [1]))), seconds: 0.078, volume: 0.22 },
    ],
    { tail: 0.2, loud: -24 },
  );

/** Three drops on tin. The third comes late. */
export const drops = (): Sound =>
  staged(
    [0, 0.62, 1.85].map((seconds, i) => ({
      sound: sum(hit(1050 + i * 40, 0.035, [1, 1.6]), amplified(metal(520 + i * 9, 0.35), 0.4), amplified(noiseBurst(0.01, 3200), 0.4)),
      seconds,
    })),
    { room: rooms.chamber, tail: 0.6, loud: -24 },
  );

/** Water drips in a stairwell or a cellar, each time with a long echo. */
export const dripping = (): Sound =>
  looped(
    [0.4, 2.9, 4.1, 7.2, 9.4].map((seconds, i) => ({
      sound: sum(hit(1180 + ((i * 317) % 420), 0.045, [1, 1.6]), amplified(hit(620 + i * 35, 0.12, [1]), 0.5)),
      seconds,
      volume: 1 - (i % 3) * 0.25,
      side: (i % 3) * 0.4 - 0.4,
    })),
    { seconds: 11, room: rooms.open, loud: -37 },
  );

/** Something wet touches a hot pan, or a fuse begins to burn. */
export const sizzle = (): Sound =>
  staged(
    [
      { sound: withEnvelope(highPass(noise(1.1, 6), 3600), through([0, 0], [0.03, 1], [0.25, 0.6], [1.1, 0])), seconds: 0, volume: 0.5 },
      ...scattered(60, 83, random => ({
        sound: noiseBurst(0.006, 2500 + random() * 4500, 1, Math.floor(random() * 60)),
        seconds: random() ** 1.6,
        volume: 0.2 + random() * 0.8,
        side: random() * 0.6 - 0.3,
      })),
    ],
    { tail: 0.2, loud: -25 },
  );

/** A tap runs into a full basin. */
export function faucet(): Sound {
  const seconds = 6;
  const jet = seamlessLoop(bandPass(noise(seconds + 1, 12), 3600, 0.5), 1);
  const basin = seamlessLoop(bandPass(noise(seconds + 1, 13), 620, 1.1), 1);
  const gulps = scattered(260, 89, random => {
    const pitch = 380 + random() ** 2 * 1100;
    return {
      sound: withEnvelope(hit(pitch, 0.06, [1, 1.5]), time => Math.min(1, time * 120)),
      seconds: random() * seconds,
      volume: 0.12 + random() * 0.35,
      side: random() * 0.6 - 0.3,
    };
  });
  return looped([{ sound: amplified(jet, 0.4), seconds: 0 }, { sound: amplified(basin, 0.7), seconds: 0 }, ...gulps], {
    seconds,
    room: rooms.chamber,
    loud: -31,
  });
}

/** The fan of an old computer: it hums, and pants with each breath. */
export function fan(): Sound {
  const seconds = 6;
  const air = withEnvelope(
    seamlessLoop(bandPass(noise(seconds + 1, 21), 760, 0.9), 1),
    time => 0.62 + 0.38 * Math.sin((2 * Math.PI * time) / 1.5),
  );
  const blades = seamlessLoop(bandPass(noise(seconds + 1, 22), 118, 14), 1);
  const rattle = Array.from({ length: 24 }, (_, i) => ({
    sound: hit(940 + (i % 3) * 90, 0.03, [1, 1.7]),
    seconds: i * 0.25,
    volume: i % 6 < 2 ? 0.2 : 0.06,
  }));
  return looped([{ sound: air, seconds: 0 }, { sound: amplified(blades, 2.2), seconds: 0 }, ...rattle], {
    seconds,
    room: rooms.chamber,
    loud: -32,
  });
}

/** The lowest string but one of a guitar, half a tone too low. It touches a fret and buzzes. */
export function string(): Sound {
  const tone = frequency('Ab2');
  const sound = guitar(tone, 2.4, 1);
  const buzz = withEnvelope(
    highPass(
      sound.map(sample => Math.max(0, sample - 0.12)),
      900,
    ),
    time => Math.exp(-time * 3),
  );
  return staged([{ sound: sum(sound, amplified(buzz, 2.5)), seconds: 0 }], { room: rooms.chamber, tail: 0.5, loud: -22 });
}

/** The bar's melody as somebody plays it who has learnt the keys as numbers: slowly, every note as loud and as long as the others. */
const numbered = 'C5 A5 G5 F5 F#5 A5 C6 Bb5 A5 F5 D5 E5 C5 A5 G5 E5 F#5 A5 C6 D6 Bb5 A5 F5 G5'.split(' ');
/** The notes that the neighbour hits instead, and doesn't doubt. */
const slips: Readonly<Record<number, string>> = { 3: 'E5', 4: 'F5', 10: 'Eb5', 16: 'G5', 17: 'A5', 21: 'B5' };

/** Somebody practises the piano. `isNeighbour`: in another flat, and with wrong notes. */
export function practising({ isNeighbour = false } = {}): Sound {
  const step = 0.42;
  return looped(
    numbered.map((name, i) => ({ sound: piano(frequency((isNeighbour && slips[i]) || name), step * 0.95, 0.6), seconds: i * step })),
    { seconds: numbered.length * step, room: isNeighbour ? rooms.hall : rooms.chamber, loud: isNeighbour ? -30 : -25 },
  );
}

/** An old ceiling lamp: its coil hums at twice the frequency of the mains, its thread sings above, and now and then it crackles. */
export function lamp(): Sound {
  const seconds = 6;
  const coil = silence(seconds).map((_, i) => {
    const time = i / rate;
    const swell = 0.8 + 0.2 * Math.sin((2 * Math.PI * time) / 3);
    return [1, 0.55, 0.4, 0.2, 0.14, 0.08].reduce((sum, volume, n) => sum + volume * Math.sin(200 * Math.PI * (n + 1) * time), 0) * swell;
  });
  const thread = seamlessLoop(bandPass(noise(seconds + 1, 81), 2400, 6), 1);
  const crackles = [1.3, 1.38, 4.6].map((at, i): Cue => ({ sound: noiseBurst(0.012, 3600, 0.9, i + 1), seconds: at, volume: 0.12 }));
  return looped([{ sound: coil, seconds: 0 }, { sound: amplified(thread, 0.5), seconds: 0 }, ...crackles], {
    seconds,
    room: rooms.chamber,
    loud: -37,
  });
}

/** The water pipes of an old house. They hum an A, which the dialogue mentions. */
export function pipes(): Sound {
  const seconds = 6;
  const water = noise(seconds + 1, 61);
  const hums = seamlessLoop(resounding(water, [110, 40, 1], [220, 60, 1], [440, 70, 0.5], [880, 50, 0.2]), 1);
  const knocks = [0.7, 0.95, 3.8].map((at, i): Cue => ({ sound: metal(440 + i * 3, 0.16), seconds: at, volume: 0.09, side: -0.3 }));
  return looped([{ sound: hums, seconds: 0, side: -0.3 }, ...knocks], { seconds, room: rooms.chamber, loud: -30 });
}

/** The engines of a ship, heard in her cabins: slow strokes far below, and a hum in the walls. */
export function shipEngines(): Sound {
  const seconds = 8;
  const stroke = (time: number): number => 0.35 + 0.65 * (0.5 + 0.5 * Math.cos(2 * Math.PI * 1.25 * time)) ** 3;
  const below = withEnvelope(seamlessLoop(resounding(noise(seconds + 1, 71), [62, 9, 1], [124, 12, 0.8], [187, 14, 0.4]), 1), stroke);
  const walls = seamlessLoop(resounding(noise(seconds + 1, 72), [248, 60, 1], [372, 70, 0.4]), 1);
  return looped(
    [
      { sound: below, seconds: 0 },
      { sound: amplified(walls, 0.4), seconds: 0, side: 0.5 },
    ],
    { seconds, room: rooms.hall, loud: -36 },
  );
}

/** Window frames that rattle on a D, and a basin that rings dully, as if it had a cold. */
export function frames(): Sound {
  const seconds = 6;
  const rattle = (at: number, many: number): Cue[] =>
    Array.from({ length: many }, (_, i) => ({
      sound: sum(hit(frequency('D4'), 0.07, [1, 2, 3.1]), amplified(noiseBurst(0.008, 2400, 0.9, i + 1), 0.4)),
      seconds: at + i * 0.062 + (i % 3) * 0.006,
      volume: 0.7 * Math.sin((Math.PI * (i + 1)) / (many + 1)),
      side: 0.4,
    }));
  const basin = [1.7, 4.6].map((at, i): Cue => ({ sound: hit(253 - i * 4, 0.3, [1, 1.47, 2.09]), seconds: at, volume: 0.8, side: 0.1 }));
  return looped([...rattle(0.1, 17), ...rattle(2.5, 25), ...rattle(5, 12), ...basin], { seconds, room: rooms.chamber, loud: -30 });
}

/** Pens tremble in their holder on a counter on which a shaking hand lies. */
export const pens = (): Sound =>
  looped(
    scattered(64, 67, (random, i) => ({
      sound: sum(wood(1500 + random() * 1500, 0.02), amplified(hit(2900 + random() * 900, 0.03, [1, 1.6]), 0.4)),
      seconds: i / 16 + random() * 0.03,
      volume: 0.35 + random() * 0.65,
      side: random() * 0.3,
    })),
    { seconds: 4, room: rooms.close, loud: -33 },
  );

/** An aria from an old opera, played by a radio behind a floor: a high voice, a fiddle that follows it, clappers and a small gong. */
export function opera(): Sound {
  const line = `E5 - - G5 A5 - - - | G5 A5 G5 E5 D5 - - - | E5 - G5 E5 D5 C5 A4 - | C5 - D5 - - - . . | G5 - - A5 C6 - - A5 | G5 - E5 - G5 A5 G5 E5
    | D5 - E5 D5 C5 - A4 - | G4 - - - - - . .`;
  const sung = melody(line);
  const [left, right] = play({
    step: 0.24,
    phrase: 32,
    room: rooms.chamber,
    parts: [
      { instrument: aria, volume: 1, notes: sung },
      { instrument: cello, volume: 0.6, notes: sung },
      { instrument: stick, volume: 0.45, notes: melody('C5 . . . C5 . C5 . | '.repeat(8)) },
      { instrument: gong, volume: 0.3, notes: melody(`${'. '.repeat(30)} C5 . ${'. '.repeat(30)} C5 C5`) },
    ],
  });
  // The floor lets the lower frequencies pass. The filter runs over the loop twice, so that its end leads into its beginning.
  const below = (ear: Float32Array): Float32Array => {
    const twice = new Float32Array(ear.length * 2);
    twice.set(ear);
    twice.set(ear, ear.length);
    return resounding(lowPass(twice, 1700), [800, 0.6, 1], [1600, 2, 0.8]).slice(ear.length);
  };
  return looped([{ sound: sum(below(left), below(right)), seconds: 0 }], { seconds: left.length / rate, room: rooms.close, loud: -32 });
}

/** A small gong, whose tone rises while it fades. */
const gong = (): Float32Array => {
  let phase = 0;
  return silence(0.7).map((_, i) => {
    const time = i / rate;
    phase += (640 * (1 + 0.16 * (1 - Math.exp(-time * 9)))) / rate;
    return [1, 1.48, 2.31, 3.6].reduce((tone, ratio) => tone + Math.sin(2 * Math.PI * phase * ratio) / ratio, 0) * burst(0.6, 0.002)(time);
  });
};
