import { rate as music } from '../synthesis/rate';

/** Samples a second of a voice, and its highest tone: a telephone plays no more of it. */
export const rate = music / 2;
export const highest = 7500;
