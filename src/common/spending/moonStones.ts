/** The id of the pack with moonstones whose hero the player chooses before buying. */
export const STONE_BAG = 350022;

/** The moonstones of the heroes Lin, Lu, Gu and Qin. */
export const moonStones = [490001, 500001, 510001, 520001];
