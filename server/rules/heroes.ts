import { refuse } from '../machinery/refuse';

export const heroes = [1, 2, 3, 4];

/** The item of one of the four heroes in a list. Refuses an unknown hero. */
export const ofHero = <Item>(items: readonly Item[], personId: number): Item =>
  items[personId - 1] ?? refuse('1000008', `there is no hero ${personId}`);
