import type { Player } from '../machinery/Player';

/** Two gifts make a better one: blue ones of green ones, golden ones of blue ones. The first green one is bought, the second found. */
export const compounds: Readonly<Record<number, readonly [first: number, second: number]>> = {
  200001: [150001, 150003],
  200002: [150001, 150004],
  200003: [150002, 150003],
  200004: [150002, 150004],
  260001: [200001, 200003],
  260002: [200002, 200004],
};

const materials = new Set(Object.values(compounds).flat());
const UNLOCKED_AT = 15;

/** She is asked before she gives it away, once she can do more with it. */
export const isMaterial = ({ user }: Player, id: number): boolean => user.mentalLevel >= UNLOCKED_AT && materials.has(id);
