/** What one hears in a street: vehicles, bells, fireworks, a puddle, and the line of a telephone. */
import { musicBox } from '../instruments';
import { looped, staged, type Cue, type Sound } from '../mix';
import { rooms } from '../room';
import { melody } from '../score';
import { amplified, bandPass, highPass, lowPass, noise, seamlessLoop, sum, withEnvelope, type Curve } from '../synthesis/noise';
import { pulses, resounding, through } from '../synthesis/pulses';
import { rate, silence } from '../synthesis/rate';
import { hit, metal, noiseBurst, scattered, wood } from './materials';

/** The doors of a tram: compressed air, then the rubber edges. */
const tramDoors = (seconds: number): Cue[] => [
  { sound: withEnvelope(highPass(noise(0.75, 22), 2600), through([0, 0], [0.02, 1], [0.2, 0.5], [0.75, 0])), seconds, volume: 0.32 },
  { sound: sum(wood(150, 0.13), amplified(noiseBurst(0.05, 900), 1.2)), seconds: seconds + 0.45, volume: 0.5 },
];

/** Wheels on the joints of the rails. */
const joints = (...moments: readonly number[]): Cue[] =>
  moments.map((seconds, i) => ({ sound: sum(metal(310, 0.1), wood(120, 0.12)), seconds, volume: 0.25 + (i % 2) * 0.06 }));

const rolling = (long: number, speed: Curve): Cue => ({
  sound: withEnvelope(lowPass(noise(long, 21), 420), time => speed(time) ** 0.7),
  seconds: 0,
  volume: 1.4,
});

/** A tram comes to a stop with squealing brakes and opens its doors. */
export function tram(): Sound {
  const brakes = withEnvelope(
    resounding(pulses(1.6, through([0, 1480], [1.1, 1390], [1.6, 1180]), 0.02), [1430, 12, 1], [2850, 12, 0.7], [4300, 10, 0.25]),
    through([0, 0], [0.5, 0.5], [1.2, 1], [1.55, 0]),
  );
  return staged(
    [
      rolling(1.7, through([0, 0], [0.3, 1], [1.7, 0])),
      { sound: brakes, seconds: 0.1, volume: 1.1, side: -0.2 },
      ...joints(0.12, 0.3, 0.62, 1.15),
      ...tramDoors(2),
    ],
    { room: rooms.hall, tail: 0.4, loud: -22 },
  );
}

/** The tram closes its doors and drives off; its motor sings higher and higher. */
export function tramLeaves(): Sound {
  const motor = withEnvelope(
    resounding(pulses(2.7, through([0, 62], [2.7, 265]), 0.01), [320, 1.5, 1], [900, 2, 0.5]),
    through([0, 0], [0.3, 1], [1.8, 0.8], [2.7, 0]),
  );
  return staged(
    [
      ...tramDoors(0),
      rolling(3.6, through([0, 0], [0.9, 0], [2.4, 1], [3.6, 0])),
      { sound: motor, seconds: 0.9, volume: 3, side: 0.3 },
      ...joints(1.75, 2.3, 2.68, 2.97, 3.2),
    ],
    { room: rooms.hall, tail: 0.4, loud: -22 },
  );
}

/** The water cart passes with its tune, a birthday song whose third note is held. Its loudspeaker is small, and the water hisses below it. */
export function waterCart(): Sound {
  const long = 5.6;
  const passes = through([0, 0.12], [2.6, 1], [3.4, 0.95], [long, 0.1]);
  const step = 0.2;
  const tune = silence(long);
  for (const { frequency, at, length } of melody('D5 D5 B5 - - - A5 G5 - - . . D5 D5 C6 - - - B5 A5 - - . .')) {
    const time = 0.2 + at * step;
    // Tones rise while the cart comes near, and sink when it has passed.
    const tone = musicBox(frequency * (1.012 - 0.024 * Math.min(1, Math.max(0, (time - 2) / 1.6))), length * step, 0.8);
    const begin = Math.round(time * rate);
    for (let i = 0; i < tone.length && begin + i < tune.length; i++) tune[begin + i]! += tone[i]!;
  }
  const speaker = resounding(
    tune.map(sample => Math.tanh(sample * 2)),
    [1150, 0.9, 1],
    [2600, 1.5, 0.6],
  );
  const water = highPass(noise(long, 25), 2400);
  const motor = lowPass(
    pulses(long, () => 38, 0.1),
    300,
  );
  return staged(
    [
      { sound: withEnvelope(speaker, passes), seconds: 0 },
      { sound: withEnvelope(water, time => 0.07 * passes(time) ** 2), seconds: 0 },
      { sound: withEnvelope(motor, time => 1.2 * passes(time) ** 2), seconds: 0 },
    ],
    { room: rooms.hall, tail: 0.3, loud: -24 },
  );
}

/** A hand bell, three strokes. */
export const handBell = (): Sound =>
  staged(
    [0, 0.46, 0.92].map((seconds, i) => ({
      sound: sum(hit(1245, 1.5, [1, 2.02, 2.74, 4.16, 5.9]), amplified(hit(1251, 1.9, [1]), 0.5), amplified(metal(3900, 0.03), 0.5)),
      seconds,
      volume: 1 - (i % 2) * 0.15,
      side: i % 2 ? 0.1 : -0.1,
    })),
    { room: rooms.chamber, tail: 0.8, loud: -22 },
  );

const crack = (i: number): Float32Array =>
  sum(noiseBurst(0.035, 1500 + ((i * 397) % 1900), 0.4, i + 1), amplified(noiseBurst(0.09, 320, 0.6, i + 2), 0.9));

/** A string of firecrackers: they go off faster and faster, and one is left over. */
export function firecrackers(): Sound {
  const cracks = Array.from({ length: 12 }, (_, i) => crack(i));
  const all = scattered(64, 97, (random, i) => ({
    sound: cracks[i % cracks.length]!,
    seconds: i === 63 ? 3.05 : 2.6 * (i / 62) ** 0.72 + random() * 0.035,
    volume: 0.35 + random() ** 2 * 0.65,
    side: random() * 1.2 - 0.6,
  }));
  return staged(all, { room: rooms.hall, tail: 1, loud: -20 });
}

/** A rocket: it whistles up, bursts, and its sparks crackle. */
export function rocket(): Sound {
  const climb = withEnvelope(
    sum(resounding(noise(1.15, 31), [through([0, 900], [1.15, 3100]), 16, 1.6]), amplified(highPass(noise(1.15, 32), 3200), 0.08)),
    through([0, 0], [0.1, 1], [0.9, 0.5], [1.15, 0.05]),
  );
  const boom = sum(
    withEnvelope(lowPass(noise(1.4, 33), 260), time => 7 * Math.min(1, time * 400) * Math.exp(-time * 5)),
    withEnvelope(bandPass(noise(0.5, 34), 900, 0.4), time => 1.4 * Math.min(1, time * 800) * Math.exp(-time * 16)),
  );
  const sparks = scattered(70, 101, random => ({
    sound: noiseBurst(0.008, 2600 + random() * 4000, 0.9, Math.floor(random() * 40)),
    seconds: 1.75 + random() ** 1.4 * 1.3,
    volume: 0.08 + random() * 0.3,
    side: random() * 1.8 - 0.9,
  }));
  return staged([{ sound: climb, seconds: 0, volume: 0.8 }, { sound: boom, seconds: 1.35 }, ...sparks], {
    room: rooms.open,
    tail: 1.2,
    loud: -20,
  });
}

/** A shoe steps into a puddle. */
export function splash(): Sound {
  const water = withEnvelope(
    sum(
      bandPass(noise(0.7, 41), time => 900 + 4200 * time, 0.6),
      amplified(highPass(noise(0.7, 42), 3400), 0.35),
    ),
    through([0, 0], [0.02, 1], [0.12, 0.75], [0.7, 0]),
  );
  const falling = scattered(40, 103, random => {
    const [long, pitch] = [0.018 + random() * 0.02, 900 + random() * 2100];
    let phase = 0;
    const drop = silence(long).map((_, i) => {
      phase += (pitch * (1 + (i / rate) * 7)) / rate;
      return Math.sin(2 * Math.PI * phase) * Math.sin((Math.PI * i) / (long * rate));
    });
    return { sound: drop, seconds: 0.12 + random() ** 1.3 * 0.75, volume: 0.02 + random() * 0.1, side: random() - 0.5 };
  });
  return staged(
    [
      { sound: sum(wood(88, 0.12), amplified(noiseBurst(0.09, 300, 0.6), 2.2)), seconds: 0, volume: 0.8 },
      { sound: water, seconds: 0.015 },
      ...falling,
    ],
    { room: rooms.close, tail: 0.3, loud: -22 },
  );
}

/** A long blast on a policeman's whistle, in which a pea whirls. */
export function policeWhistle(): Sound {
  const long = 1.25;
  let [low, high] = [0, 0];
  const blown = silence(long).map((_, i) => {
    const time = i / rate;
    const whirl = Math.sin(2 * Math.PI * 27 * time);
    const bend = 1 + 0.012 * whirl - 0.08 * Math.exp(-time * 40);
    low += (2180 * bend) / rate;
    high += (2740 * bend) / rate;
    return (Math.sin(2 * Math.PI * low) + 0.8 * Math.sin(2 * Math.PI * high)) * (0.68 + 0.32 * whirl);
  });
  const air = amplified(bandPass(noise(long, 43), 2900, 0.8), 0.25);
  return staged([{ sound: withEnvelope(sum(blown, air), through([0, 0], [0.03, 1], [1.1, 0.95], [long, 0])), seconds: 0 }], {
    room: rooms.hall,
    tail: 0.7,
    loud: -23,
  });
}

/** The resonances of a motorbike's exhaust pipe. */
const exhaustPipe = [
  [105, 2.2, 1.4],
  [230, 2.5, 1],
  [560, 2, 0.7],
] as const;

/** An old motorbike in first gear: it labours, gains and labours again. */
export function engine(): Sound {
  const seconds = 6;
  const fires = (time: number): number => 31 + 6 * Math.sin((2 * Math.PI * time) / seconds);
  const strokes = pulses(seconds + 1, fires, 0.1);
  const exhaust = resounding(
    sum(
      strokes,
      withEnvelope(noise(seconds + 1, 44), time => 0.01 + 0.02 * ((time * 31) % 1)),
    ),
    ...exhaustPipe,
    [1500, 1.5, 0.3],
  );
  const chain = seamlessLoop(bandPass(noise(seconds + 1, 45), 2600, 1.2), 1);
  return looped(
    [
      { sound: seamlessLoop(exhaust, 1), seconds: 0 },
      { sound: amplified(chain, 0.012), seconds: 0 },
    ],
    { seconds, room: rooms.chamber, loud: -28 },
  );
}

/** The same engine runs out of petrol: it coughs twice and stops. */
export function engineDies(): Sound {
  const fire = (long: number, speed: number): Float32Array =>
    withEnvelope(
      resounding(
        pulses(long, time => speed * (1 - (0.5 * time) / long), 0.2),
        ...exhaustPipe,
      ),
      through([0, 0], [0.05, 1], [long * 0.7, 0.8], [long, 0]),
    );
  return staged(
    [
      { sound: fire(1.5, 32), seconds: 0 },
      { sound: fire(0.4, 24), seconds: 1.75, volume: 0.9 },
      { sound: fire(0.45, 18), seconds: 2.5, volume: 0.7 },
      { sound: metal(1250, 0.1), seconds: 3.2, volume: 0.08 },
    ],
    { room: rooms.chamber, tail: 0.6, loud: -24 },
  );
}

/** The tone of a telephone line after somebody has hung up at the other end. It fades. */
export function lineTone(): Sound {
  const long = 4;
  const tone = silence(long).map((_, i) => Math.sin((2 * Math.PI * 450 * i) / rate) + 0.12 * Math.sin((2 * Math.PI * 1350 * i) / rate));
  return staged(
    [
      {
        sound: withEnvelope(
          sum(tone, amplified(bandPass(noise(long, 46), 1400, 0.8), 0.05)),
          through([0, 0], [0.02, 1], [1.2, 1], [long, 0]),
        ),
        seconds: 0,
      },
    ],
    { tail: 0.2, loud: -27 },
  );
}
