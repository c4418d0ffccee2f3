import { NetDao } from './NetDao';

/** Each mini-game has an achievement for winning, and one for losing whose id is higher by this number. */
const LOST = 100;

/** Whether the player has won or lost a mini-game before; false without an answer. */
export function queryAchievement(achievementId: number, handler: (isDone: boolean) => void): void {
  const ids = [achievementId, achievementId + LOST];
  NetDao.queryAchievement({
    showLoading: false,
    success: answer => handler(answer.userAchievementDTOS.some(one => ids.includes(one.achievementId) && one.finishTimes > 0)),
    fail: () => handler(false),
  });
}
