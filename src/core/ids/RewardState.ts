/** What a reward is to her: still out of reach, hers already, or waiting to be claimed. */
export const RewardState = { FAR: 0, CLAIMED: 1, DUE: 2 } as const;

/** Missions, their boxes and goals count in another order. */
export const MissionState = { OPEN: 0, DUE: 1, DONE: 2 } as const;
