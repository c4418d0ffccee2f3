import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { ShowReward } from '../common/rewards/ShowReward';
import { clock } from '../engine/Clock';
import type { LevelGains } from '../net/answers/base';
import type { ConfigDatingDreamDTO } from '../net/answers/dates';
import { NetDao } from '../net/NetDao';

interface Screen {
  /** Whether the screen that claims the reward is still open. Otherwise only new levels are shown. */
  isOpen: () => boolean;
  fail?: () => void;
}

/** Claims the reward of a dream and shows it. */
export function claimDream({ dreamId, personId, rewardPlotList }: ConfigDatingDreamDTO, { isOpen, fail }: Screen): void {
  const show = (gains: LevelGains): void => {
    if (isOpen()) ShowReward.Instance.init(rewardPlotList);
    const { mentalUpgrade, goodFeelUpgrade } = gains;
    ShowReward.Instance.afterwards(() => LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, gains.personId, goodFeelUpgrade, 0, 0));
  };
  const done = (gains: LevelGains): void => clock.frameOnce(1, gains, () => show(gains)); // the pop-up waits while the game is paused
  NetDao.fy_updateUserDatingDreamRewardState({ dreamId, personId }, { done, fail });
}
