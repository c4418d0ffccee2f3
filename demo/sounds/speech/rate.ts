import { rate as music } from '../synthesis/rate';

/** Samples a second of a voice, and its highest frequency. Small loudspeakers play no more. */
export const rate = music / 2;
export const highest = 7500;
