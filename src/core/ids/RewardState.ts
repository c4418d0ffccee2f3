/** State of a reward: not reached yet, claimed, ready to be claimed. */
export const RewardState = { FAR: 0, CLAIMED: 1, DUE: 2 } as const;

/** State of a mission, its chests and the goals. The numbers mean something else than in `RewardState`. */
export const MissionState = { OPEN: 0, DUE: 1, DONE: 2 } as const;
