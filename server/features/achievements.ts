import type { UserAchievementDTO } from '../../src/net/answers/tasks';
import type { Feature } from '../machinery/Feature';

type Reached = Pick<UserAchievementDTO, 'achievementId' | 'finishTimes' | 'isReceived'>;

/** The first five are won mini-games, with 100 more the same ones lost; an ending's id begins with its chapter. */
const interactions = [1, 2, 3, 4, 5, 101, 102, 103, 104, 105];
const endings = [1112, 1222, 1232, 2311, 2322, 4311, 5112, 5412, 6212, 6312, 6622, 7122, 7211, 8412, 8512, 9112, 9422, 9612, 10412];

const reached = (ids: number[], received: number): Reached[] =>
  ids.map((achievementId, index) => ({ achievementId, finishTimes: 1, isReceived: index < received }));

declare module '../machinery/Player' {
  interface Player {
    achievements: Reached[];
  }
}

export const feature: Feature = {
  drawers: { achievements: { new: [], mid: reached([1, 102, 3, 1112, 2311], 2), late: reached([...interactions, ...endings], 20) } },
  routes: {
    'achievement/queryAchievement': (_, { achievements }) => ({
      userAchievementDTOS: [...interactions, ...endings].map(achievementId => {
        const record = achievements.find(one => one.achievementId === achievementId);
        return {
          achievementId,
          achievementType: interactions.includes(achievementId) ? 1 : 2,
          needTimes: 1,
          isFinished: record ? 1 : 0,
          isReceived: record?.isReceived ?? false,
          finishTimes: record?.finishTimes ?? 0,
        };
      }),
      achievementTypeRedDot: '0,0,0',
    }),

    'achievement/saveAchievementInfo': ({ achievementId }, { achievements }) => {
      if (![...interactions, ...endings].includes(achievementId)) return false;
      const record = achievements.find(one => one.achievementId === achievementId);
      if (record) record.finishTimes++;
      else achievements.push({ achievementId, finishTimes: 1, isReceived: false });
      return true;
    },
  },
  redDots: { showAchievementRedDot: ({ achievements }) => achievements.some(({ isReceived }) => !isReceived) },
};
