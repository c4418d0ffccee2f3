/** The affection points at which each level begins, from level 1 on. */
const THRESHOLDS = [
  0, 1, 8, 11, 17, 24, 35, 51, 75, 104, 142, 179, 217, 254, 292, 337, 382, 427, 472, 517, 569, 622, 674, 727, 779, 839, 899, 959, 1019,
  1079, 1147, 1214, 1282, 1349, 1417, 1492, 1567, 1642, 1717, 1792, 1874, 1957, 2039, 2122, 2204, 2294, 2384, 2474, 2564, 2654, 2752, 2849,
  2947, 3044, 3142, 3247, 3352, 3457, 3562, 3667, 3779, 3892, 4004, 4117, 4229, 4349, 4469, 4589, 4709, 4829, 4957, 5084, 5212, 5339, 5467,
  5602, 5737, 5872, 6007, 6142, 6284, 6427, 6569, 6712, 6854, 7004, 7154, 7304, 7454, 7604, 7762, 7919, 8077, 8234, 8392, 8557, 8722, 8887,
  9052, 9217,
];

/** Converts a hero's affection points to a level from 1 to 100, and back. */
export const FeelLevelConfig = {
  max_level: THRESHOLDS.length,
  /** Points by level. */
  feelData: Object.fromEntries(THRESHOLDS.map((from, index) => [index + 1, from])) as Record<number, number>,

  getFeelLevel(amount: number): number {
    const next = THRESHOLDS.findIndex(from => from > amount);
    return next < 0 ? FeelLevelConfig.max_level : next;
  },

  /** The points at which a level begins; undefined for a level that does not exist. */
  getFeelNumBuyLevel(level: number): number | undefined {
    return FeelLevelConfig.feelData[level];
  },

  /** Points between the start of a level and the next one. */
  getNeedFeelNumBuyLev(level: number): number {
    const { feelData } = FeelLevelConfig;
    const from = feelData[level];
    const to = feelData[level + 1];
    return from === undefined || to === undefined ? 0 : to - from;
  },
};
