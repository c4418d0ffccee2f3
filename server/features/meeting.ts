import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';

declare module '../machinery/Player' {
  interface Player {
    /** How each hero feels, from 0 to 100. */
    moods: number[];
  }
}

export const feature: Feature = {
  drawers: { moods: { new: [50, 50, 50, 50], mid: [64, 92, 45, 8], late: [72, 96, 5, 64] } },
  routes: {
    'mood/queryUserMood': ({ personId }, { moods }) => ({
      moodNums: moods[personId - 1] ?? refuse('1000008', `there is no hero ${personId}`),
      coolTime: 0,
    }),
  },
  keeps: {
    [GoodsType.MOODVALUE]: {
      owned: ({ moods, user }) => moods[user.selectPersonId - 1] ?? 0,
      add: ({ moods }, _, num, personId) => {
        moods[personId - 1] = Math.min(100, Math.max(0, (moods[personId - 1] ?? 0) + num));
      },
    },
  },
};
