/** The bag with a moon-hill stone that she chooses before she buys it. */
export const STONE_BAG = 350022;

/** The stones of Lin, Lu, Gu and Qin. */
export const moonStones = [490001, 500001, 510001, 520001];
