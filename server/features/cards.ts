import type { CardLevelDTO } from '../../src/net/answers/card';
import type { Feature } from '../machinery/Feature';

/** Each level takes 20 more experience than the one before, and raises a card's attributes by a twentieth of its first ones. */
const levels = Array.from({ length: 80 }, (_, before): CardLevelDTO => {
  const exp = 100 * before + 10 * before * (before - 1);
  return { levelId: before + 1, exp, addAttr: (20 + before) / 20 };
});

export const feature: Feature = { routes: { 'card/queryCardLevelExpAll': () => levels } };
