import type { Player } from '../machinery/Player';

/**
 * The two gifts that each better gift is made of: green ones make a blue one, blue ones a golden one. The first green gift is sold in the
 * shop, the second is found.
 */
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

/** Whether a gift can be compounded. The client then asks before it is given away. */
export const isMaterial = ({ user }: Player, id: number): boolean => user.mentalLevel >= UNLOCKED_AT && materials.has(id);
