/** Whose stars fill a track of chests: a main chapter's, a branch chapter's or a commission's. */
export const StarPeriodType = { MAIN_PLOT: 1, BRANCH_PLOT: 2, WEITUO: 3 } as const;

export type StarPeriodType = (typeof StarPeriodType)[keyof typeof StarPeriodType];
