/** Rarity of a card. */
export const CardQuality = { N: 1, R: 2, SR: 3, SSR: 4, SP: 5 } as const;
export type CardQuality = (typeof CardQuality)[keyof typeof CardQuality];
