/** The sounds of materials when they are hit. */
import { seededRandom } from '../../draw/random';
import type { Cue } from '../mix';
import { bandPass, burst, noise, withEnvelope } from '../synthesis/noise';
import { struck } from '../synthesis/struck';

/** The sound of a hit object: its pitch, seconds until it fades, and the frequencies of its other tones as multiples of the first. */
export const hit = (frequency: number, fade: number, ratios: readonly number[]): Float32Array =>
  struck(ratios.map((ratio, i) => ({ frequency: frequency * ratio, loud: 1 / (1 + i * 0.5), fade: fade / (1 + i * 0.45) })));
export const wood = (frequency: number, fade = 0.09): Float32Array => hit(frequency, fade, [1, 2.57, 4.3, 6.6]);
export const metal = (frequency: number, fade = 0.25): Float32Array => hit(frequency, fade, [1, 1.51, 2.32, 3.17, 4.6]);
export const ice = (frequency: number): Float32Array => hit(frequency, 0.05, [1, 1.83, 2.9]);
export const noiseBurst = (fade: number, middle: number, sharp = 0.7, seed = 1): Float32Array =>
  withEnvelope(bandPass(noise(fade * 1.6, seed), middle, sharp), burst(fade, fade * 0.12));

export const scattered = (count: number, seed: number, cue: (random: () => number, i: number) => Cue): Cue[] => {
  const random = seededRandom(seed);
  return Array.from({ length: count }, (_, i) => cue(random, i));
};
