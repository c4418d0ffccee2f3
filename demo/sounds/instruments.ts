/** Each instrument answers one note as samples: its frequency, and how long it is held. */
export const rate = 32_000;
export type Instrument = (frequency: number, seconds: number) => Float32Array;

function samples(seconds: number, at: (time: number, i: number) => number): Float32Array {
  const note = new Float32Array(Math.ceil(seconds * rate));
  for (let i = 0; i < note.length; i++) note[i] = at(i / rate, i);
  return note;
}

const wave = (frequency: number, time: number): number => Math.sin(2 * Math.PI * frequency * time);
/** Up in `attack` seconds, and down again in `release` after the note has been held. */
const held = (time: number, seconds: number, attack: number, release: number): number =>
  Math.min(1, time / attack) * Math.min(1, Math.max(0, (seconds + release - time) / release));

/** Steel tongues over a comb: a clear tone, and a high ring that is gone at once. */
export const musicBox: Instrument = frequency =>
  samples(1.9, time => {
    const tone = wave(frequency, time) * Math.exp(-time * 2.6) + 0.3 * wave(frequency * 2, time) * Math.exp(-time * 4.5);
    const ring = 0.2 * wave(frequency * 5.4, time) * Math.exp(-time * 22) + 0.08 * wave(frequency * 8.9, time) * Math.exp(-time * 40);
    return (tone + ring) * Math.min(1, time * 700);
  });

/** Large and slow, for single notes in a wide room. */
export const bell: Instrument = frequency =>
  samples(4, time => {
    const partial = (ratio: number, loud: number, fade: number) => loud * wave(frequency * ratio, time) * Math.exp(-time * fade);
    return (partial(1, 1, 1.1) + partial(2.01, 0.45, 1.8) + partial(2.76, 0.22, 3) + partial(5.4, 0.1, 7)) * Math.min(1, time * 300);
  });

/** An electric piano: soft when it is struck softly, and it always is. */
export const piano: Instrument = (frequency, seconds) =>
  samples(Math.max(seconds, 0.5) + 0.7, time => {
    const bite = 1.1 * Math.exp(-time * 5) + 0.15;
    const tone = Math.sin(2 * Math.PI * frequency * time + bite * wave(frequency * 2, time));
    return tone * Math.exp(-time * 1.5) * held(time, Math.max(seconds, 0.5), 0.004, 0.7);
  });

/** One swing of a bowed string, read instead of counted: strings are the most of every theme. */
const bowed = Float32Array.from({ length: 4096 }, (_, i) =>
  [1, 2, 3, 4, 5].reduce((sum, harmonic) => sum + Math.sin((i / 4096) * 2 * Math.PI * harmonic) / harmonic ** 2.1, 0),
);

/** Several players who are never quite together. */
export const strings: Instrument = (frequency, seconds) => {
  const players = [0.9972, 1, 1.0031].map((detune, i) => ({ pitch: frequency * detune, phase: i / 3, shake: 4.6 + i * 0.5 }));
  return samples(seconds + 1.1, time => {
    let sum = 0;
    for (const player of players) {
      player.phase += (player.pitch * (1 + 0.0016 * Math.sin(time * player.shake * 2 * Math.PI))) / rate;
      sum += bowed[(player.phase * 4096) & 4095]!;
    }
    return (sum / 4) * held(time, seconds, 0.7, 1.1);
  });
};

/** A plucked string: noise that runs in a circle and loses its edges. */
export const harp: Instrument = frequency => {
  const round = Math.max(2, Math.round(rate / frequency));
  let seed = 7;
  const string = Float32Array.from({ length: round }, () => ((seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647) * 2 - 1);
  for (let pass = 0; pass < 6; pass++) for (let i = 0; i < round; i++) string[i] = (string[i]! + string[(i + 1) % round]!) / 2;
  const middle = string.reduce((sum, sample) => sum + sample, 0) / round; // it would press the loudspeaker to one side
  for (let i = 0; i < round; i++) string[i]! -= middle;
  const plucked = samples(1.7, (_, i) => {
    const [here, next] = [i % round, (i + 1) % round];
    const sample = string[here]!;
    string[here] = (sample + string[next]!) * 0.4985;
    return sample * 1.5;
  });
  // The circle has whole samples, and losing the edges makes it half a one longer. So it is played at the speed that is in tune.
  const speed = (frequency * (round + 0.5)) / rate;
  return samples(1.6, (time, i) => {
    const at = Math.floor(i * speed);
    const between = i * speed - at;
    return (plucked[at]! * (1 - between) + plucked[at + 1]! * between) * Math.min(1, (1.6 - time) * 4);
  });
};

export const bass: Instrument = (frequency, seconds) =>
  samples(
    seconds + 0.25,
    time => (wave(frequency, time) + 0.25 * wave(frequency * 2, time)) * Math.exp(-time * 0.8) * held(time, seconds, 0.015, 0.25),
  );

/** Somebody hums with a closed mouth. */
export const humming: Instrument = (frequency, seconds) =>
  samples(seconds + 0.3, time => {
    const pitch = frequency * (1 + 0.006 * Math.sin(time * 5.2 * 2 * Math.PI) * Math.min(1, time * 2));
    const phase = 2 * Math.PI * pitch * time;
    return (Math.sin(phase) + 0.34 * Math.sin(2 * phase) + 0.12 * Math.sin(3 * phase)) * held(time, seconds, 0.09, 0.3) * 0.8;
  });

/** A large drum, far away. The frequency only tells how deep. */
export const drum: Instrument = frequency =>
  samples(0.6, time => Math.sin(2 * Math.PI * (frequency * time + 0.9 * (1 - Math.exp(-time * 28)))) * Math.exp(-time * 9) * 1.4);
