import { refuse } from '../machinery/refuse';

export const heroes = [1, 2, 3, 4];

/** What is kept for one of the four heroes. An id that is nobody's ends the call. */
export const ofHero = <Kept>(kept: readonly Kept[], personId: number): Kept =>
  kept[personId - 1] ?? refuse('1000008', `there is no hero ${personId}`);
