/** Where the stars for a row of chests come from: a chapter of the main story, a chapter of a hero's story, or commissions. */
export const StarPeriodType = { MAIN_PLOT: 1, BRANCH_PLOT: 2, WEITUO: 3 } as const;

export type StarPeriodType = (typeof StarPeriodType)[keyof typeof StarPeriodType];
