import type { AtStart } from './players';
import { refuse } from './refuse';
import type { Routes } from './routes';

/** How each hero feels, from 0 to 100. */
export const moodsAtStart: AtStart<number[]> = { new: [50, 50, 50, 50], mid: [64, 92, 45, 8], late: [72, 96, 5, 64] };

export const mood = {
  'mood/queryUserMood': ({ personId }, { moods }) => ({
    moodNums: moods[personId - 1] ?? refuse('1000008', `there is no hero ${personId}`),
    coolTime: 0,
  }),
} satisfies Routes<`mood/${string}`>;
