import { NetDao } from './NetDao';

/** A mini-game's achievement counts as done whether it was won or lost: the lost one has an id of its own. */
const LOST = 100;

/** Whether the player has an achievement. Without an answer she has none. */
export function queryAchievement(achievementId: number, handler: (isDone: boolean) => void): void {
  const ids = [achievementId, achievementId + LOST];
  NetDao.queryAchievement({
    showLoading: false,
    success: answer => handler(answer.userAchievementDTOS.some(one => ids.includes(one.achievementId) && one.finishTimes > 0)),
    fail: () => handler(false),
  });
}
