import { RewardState } from '../../core/ids/RewardState';
import type { UserStarPeriodRewardDTO } from '../../net/answers/base';
import type { Values } from '../../net/catalogue';
import { unanswered } from '../../net/unanswered';

/** The fields of a claim that say to which chapter or kind of case the stars belong. */
export type StarPeriod = Omit<Values<'plot_getStarPeriodReward'>, 'starCount'>;

/** Finds a reward for stars that the server has given, but whose answer was lost. The same claim then shows the reward. */
export const lostStarReward = (rewards: readonly UserStarPeriodRewardDTO[], period: StarPeriod): UserStarPeriodRewardDTO | undefined =>
  rewards.find(
    ({ starCount, isReward }) => isReward === RewardState.CLAIMED && unanswered('plot_getStarPeriodReward', { ...period, starCount }),
  );
