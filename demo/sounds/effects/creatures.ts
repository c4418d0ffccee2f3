/** Animals, and people without words. Their voices are pulses and breath, shaped by a mouth that moves. */
import { looped, staged, type Cue, type Sound } from '../mix';
import { frequency } from '../pitch';
import { rooms } from '../room';
import { amplified, bandPass, lowPass, noise, sum, withEnvelope } from '../synthesis/noise';
import { pulses, resounding, through } from '../synthesis/pulses';
import { noiseBurst, scattered } from './materials';

/** The cat's meow. It stays on B flat for most of its length, the tone after which one of the heroes calls the cat. */
export function meow(): Sound {
  const long = 0.95;
  const tone = frequency('Bb4');
  const pitch = through([0, tone * 0.84], [0.2, tone * 1.08], [0.34, tone], [0.66, tone * 0.99], [long, tone * 0.7]);
  const voice = sum(
    pulses(long, time => pitch(time) * (1 + 0.005 * Math.sin(time * 40)), 0.02),
    amplified(noise(long, 3), 0.014),
  );
  // The mouth opens from "m" over "i" to "a" and closes to "u", which takes the bright partials away.
  const wide = through([0, 0.06], [0.12, 0.5], [0.3, 1], [0.48, 0.8], [0.75, 0.18], [long, 0.04]);
  const mouth = sum(
    resounding(voice, [through([0, 500], [0.12, 800], [0.32, 1700], [0.5, 1500], [0.78, 760], [long, 600]), 3.5, 1]),
    withEnvelope(resounding(voice, [through([0, 2300], [0.3, 2700], [0.75, 1900]), 6, 0.9], [3700, 7, 0.5]), wide),
    resounding(voice, [pitch, 2, 0.5]),
  );
  const loud = through([0, 0], [0.06, 0.3], [0.28, 1], [0.5, 0.85], [0.75, 0.4], [long, 0]);
  return staged([{ sound: withEnvelope(mouth, loud), seconds: 0 }], { room: rooms.chamber, tail: 0.4, loud: -22 });
}

/** The cat sneezes: it draws a short breath, and the air bursts out between its teeth. */
export function catSneeze(): Sound {
  const breath = withEnvelope(bandPass(noise(0.2, 4), 2600, 1.4), through([0, 0], [0.14, 0.16], [0.2, 0]));
  const long = 0.3;
  const air = withEnvelope(noise(long, 7), through([0, 0], [0.006, 1], [0.05, 0.6], [0.12, 0.22], [long, 0]));
  const voice = withEnvelope(
    pulses(long, through([0, 620], [0.05, 900], [0.16, 480], [long, 420]), 0.1),
    through([0, 0], [0.01, 1.4], [0.07, 0.6], [0.14, 0]),
  );
  const burst = resounding(sum(air, voice), [through([0, 4200], [0.1, 3000], [long, 2200]), 1.6, 1], [1500, 3, 0.5], [5600, 2, 0.5]);
  return staged(
    [
      { sound: breath, seconds: 0 },
      { sound: burst, seconds: 0.24 },
    ],
    { room: rooms.chamber, tail: 0.3, loud: -24 },
  );
}

/** The cat purrs while it breathes out, in and out again: the throat opens some 25 times a second, and the air sounds in its chest. */
export function purr(): Sound {
  const breath = (long: number, rate: number, seed: number): Float32Array => {
    const flutter = withEnvelope(noise(long, seed), time => (0.5 - 0.5 * Math.cos(2 * Math.PI * rate * time)) ** 2);
    const chest = resounding(lowPass(flutter, 900), [75, 1.2, 1], [190, 1.6, 0.8], [420, 2, 0.6]);
    return withEnvelope(chest, through([0, 0], [long * 0.25, 1], [long * 0.75, 0.8], [long, 0]));
  };
  return staged(
    [
      { sound: breath(1.25, 24, 1), seconds: 0 },
      { sound: breath(0.9, 28, 2), seconds: 1.15, volume: 0.7 },
      { sound: breath(1.3, 24, 3), seconds: 1.95, volume: 0.9 },
    ],
    { room: rooms.chamber, tail: 0.3, loud: -25 },
  );
}

/** An old dog barks three times, the last time after a rest. */
export function dog(): Sound {
  const bark = (height: number): Float32Array => {
    const long = 0.24;
    const pitch = through([0, 230 * height], [0.05, 410 * height], [0.09, 420 * height], [0.16, 270 * height]);
    const throat = sum(pulses(long, pitch, 0.16), amplified(noise(long, 5), 0.035));
    return withEnvelope(
      lowPass(resounding(throat, [through([0, 420], [0.07, 820], [0.18, 480]), 2.5, 1], [1250, 4, 0.6], [2400, 4, 0.25]), 2600),
      through([0, 0], [0.035, 0.9], [0.07, 1], [0.12, 0.55], [0.17, 0.12], [long, 0]),
    );
  };
  return staged(
    [
      { sound: bark(1), seconds: 0 },
      { sound: bark(1.05), seconds: 0.4, volume: 0.9 },
      { sound: bark(0.92), seconds: 1.1 },
    ],
    { room: rooms.chamber, tail: 0.5, loud: -21 },
  );
}

/** Three frogs of a pond, one after the other. */
export function frogs(): Sound {
  const croak = (height: number): Float32Array => {
    const long = 0.34;
    const throat = pulses(long, through([0, 42 * height], [0.2, 58 * height], [long, 50 * height]), 0.05);
    return withEnvelope(
      resounding(
        throat,
        [through([0, 420 * height], [0.16, 900 * height], [long, 820 * height]), 7, 1],
        [1750 * height, 9, 0.9],
        [2900, 8, 0.25],
      ),
      through([0, 0], [0.06, 0.5], [0.2, 1], [0.28, 0.9], [long, 0]),
    );
  };
  return staged(
    [
      { sound: croak(1), seconds: 0, side: -0.5 },
      { sound: croak(1.16), seconds: 0.62, side: 0.6, volume: 0.8 },
      { sound: croak(0.9), seconds: 1.35, side: 0.1, volume: 0.9 },
    ],
    { room: rooms.hall, tail: 0.8, loud: -23 },
  );
}

/** Two dry coughs of an old man: the throat bursts open, and the voice follows. */
export function cough(): Sound {
  const one = (force: number): Float32Array => {
    const long = 0.34;
    const air = withEnvelope(noise(long, 9), through([0, 0], [0.004, 1], [0.045, 0.55], [0.1, 0.25], [0.22, 0.14], [long, 0]));
    const voice = withEnvelope(
      pulses(long, through([0, 215 * force], [0.1, 185], [long, 105]), 0.3),
      through([0, 2], [0.02, 10], [0.09, 6], [0.18, 1.5], [0.24, 0]),
    );
    return resounding(
      lowPass(sum(air, voice), 3600),
      [through([0, 820], [long, 520]), 2.4, 1],
      [through([0, 1500], [long, 1150]), 3.2, 0.8],
      [2750, 3, 0.45],
    );
  };
  return staged(
    [
      { sound: one(1.05), seconds: 0 },
      { sound: one(0.95), seconds: 0.43, volume: 0.75 },
    ],
    { room: rooms.chamber, tail: 0.4, loud: -22 },
  );
}

/** Somebody breathes in to sing, waits, and lets the air out again. */
export function breath(): Sound {
  const air = (long: number, mouth: number, loud: ReturnType<typeof through>): Float32Array =>
    withEnvelope(sum(bandPass(noise(long, 6), mouth, 1.1), amplified(bandPass(noise(long, 8), mouth * 2.7, 1.6), 0.5)), loud);
  return staged(
    [
      { sound: air(0.8, 1500, through([0, 0], [0.5, 0.8], [0.7, 1], [0.8, 0])), seconds: 0 },
      { sound: air(1.5, 850, through([0, 0], [0.2, 0.7], [0.6, 0.45], [1.5, 0])), seconds: 1.7, volume: 0.9 },
    ],
    { room: rooms.hall, tail: 0.5, loud: -30 },
  );
}

/** Three people sneeze at the same dust: each draws in air, and it bursts out between the teeth. */
export function sneezes(): Sound {
  const one = (height: number, seed: number): Float32Array => {
    const long = 0.86;
    const voice = withEnvelope(
      pulses(long, through([0, 190 * height], [0.36, 290 * height], [0.44, 340 * height], [long, 170 * height]), 0.12),
      through([0, 0], [0.1, 1.2], [0.3, 1.8], [0.36, 0], [0.42, 0], [0.45, 9], [0.56, 3], [0.72, 0]),
    );
    const teeth = withEnvelope(
      bandPass(noise(long, seed), 3100, 0.9),
      through([0, 0], [0.4, 0], [0.43, 1], [0.52, 0.45], [0.74, 0.1], [long, 0]),
    );
    return sum(
      resounding(voice, [through([0, 780], [0.36, 820], [0.46, 380]), 3, 1], [through([0, 1250], [0.46, 1900]), 4, 0.6]),
      amplified(teeth, 0.16),
    );
  };
  return staged(
    [
      { sound: one(0.95, 2), seconds: 0, side: -0.4 },
      { sound: one(1.15, 5), seconds: 0.34, side: 0.4, volume: 0.9 },
      { sound: one(1.7, 9), seconds: 0.72, volume: 0.8 },
    ],
    { room: rooms.chamber, tail: 0.5, loud: -21 },
  );
}

/** A sleeper: the soft palate flutters with the breath in, and the breath out is only air. */
export function snore(): Sound {
  const breath = (long: number, seed: number): Cue[] => {
    const flutter = withEnvelope(
      pulses(long, through([0, 34], [long * 0.6, 47 + seed * 2], [long, 40]), 0.28),
      through([0, 0], [0.3, 0.5], [long * 0.7, 1], [long, 0]),
    );
    const air = withEnvelope(noise(long, seed), through([0, 0], [0.3, 0.02], [long * 0.7, 0.035], [long, 0]));
    const out = withEnvelope(bandPass(noise(1.3, seed + 4), 900, 0.8), through([0, 0], [0.2, 1], [0.5, 0.5], [1.3, 0]));
    return [
      { sound: resounding(lowPass(sum(flutter, air), 1600), [240, 2.5, 1], [620, 4, 0.7], [1350, 4, 0.25]), seconds: 0 },
      { sound: amplified(out, 0.012), seconds: long + 0.35 },
    ];
  };
  const later = (cues: readonly Cue[], by: number): Cue[] => cues.map(cue => ({ ...cue, seconds: cue.seconds + by }));
  return looped([...later(breath(1.35, 1), 0.2), ...later(breath(1.55, 3), 3.9)], { seconds: 7.8, room: rooms.chamber, loud: -31 });
}

/** A voice that laughs. `many`: the number of syllables. */
const laugh = (height: number, throat: number, many: number): Float32Array => {
  const long = many * 0.19 + 0.1;
  const beat = (time: number): number => (time % 0.19) / 0.19;
  const pitch = (time: number): number => height * (1.25 - (0.5 * time) / long) * (1.08 - 0.2 * beat(time));
  const open = (time: number): number => Math.max(0, Math.sin(Math.PI * Math.min(1, beat(time) * 1.5))) * Math.min(1, (long - time) * 3);
  const voice = withEnvelope(pulses(long, pitch, 0.06), open);
  const air = withEnvelope(noise(long, Math.round(height)), time => 0.022 * Math.min(1, (long - time) * 3));
  return resounding(sum(voice, air), [760 * throat, 5, 1], [1280 * throat, 6, 0.7], [2700 * throat, 6, 0.3]);
};

/** A man laughs, briefly, as he has not done for years. */
export const laughter = (): Sound => staged([{ sound: laugh(150, 1.02, 4), seconds: 0 }], { room: rooms.chamber, tail: 0.5, loud: -24 });

/** A street full of people laughs and claps. */
export function crowd(): Sound {
  const laughs = [
    [175, 1, 8],
    [310, 0.86, 9],
    [140, 1.06, 6],
    [265, 0.9, 7],
    [380, 0.78, 8],
    [205, 1, 6],
    [330, 0.88, 5],
  ] as const;
  const palms = Array.from({ length: 12 }, (_, i) =>
    sum(noiseBurst(0.05, 950 + i * 130, 0.9, i + 1), amplified(noiseBurst(0.014, 3000, 0.7, i + 3), 0.35)),
  );
  // Everybody claps at an own pace, begins late and stops early.
  const claps = scattered(40, 61, random => ({
    sound: palms[0]!,
    seconds: 0.5 + random() * 0.7,
    volume: 0.3 + random() * 0.5,
    side: random() * 1.8 - 0.9,
  })).flatMap(({ seconds, volume, side }, who) => {
    const pace = 0.2 + ((who * 37) % 11) * 0.009;
    return Array.from({ length: 9 + (who % 5) }, (_, i): Cue => ({
      sound: palms[(who * 5 + (i % 2)) % palms.length]!,
      seconds: seconds + i * pace + ((i * who) % 7) * 0.004,
      volume: volume! * Math.min(1, (i + 2) / 4, (15 - i) / 7),
      side: side!,
    }));
  });
  return staged(
    [
      ...laughs.map(([height, throat, many], i): Cue => ({
        sound: laugh(height, throat, many),
        seconds: ((i * 3) % 7) * 0.13,
        volume: 2.6 - i * 0.15,
        side: ((i * 3) % 7) / 3.5 - 0.9,
      })),
      ...claps,
    ],
    { room: rooms.hall, tail: 0.9, loud: -22 },
  );
}
