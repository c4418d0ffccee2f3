import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature, World } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { dayOf, isBetween } from '../rules/calendar';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { good } from '../rules/goods';

/** The hours at which the player can claim action power, twice a day. */
const meals = [
  { recoverId: 1, beginTime: 12, endTime: 14 },
  { recoverId: 2, beginTime: 17, endTime: 21 },
] as const;
type Meal = (typeof meals)[number];

const rewardOf = ({ recoverId, beginTime, endTime }: Meal, { now }: World): Reward => ({
  name: `meal ${recoverId}`,
  on: dayOf(now),
  isReached: isBetween(beginTime, endTime, now),
  goods: [good(GoodsType.DELEGATE_POWER, 60)],
});

export const feature: Feature = {
  routes: {
    'delegate/queryPowerRewardList': (_, player, world) =>
      meals.map(meal => ({ ...meal, state: rewardStateOf(player, rewardOf(meal, world)) })),

    'delegate/getPowerReward': ({ recoverId }, player, world) => {
      const meal = meals.find(one => one.recoverId === recoverId) ?? refuse('2800001', `there is no meal ${recoverId}`);
      const { goods } = claimRewards(player, [rewardOf(meal, world)], world, { codes: ['2800004', '2800002'] });
      return { result: true, reward: goods };
    },
  },
  redDots: { showPowerGetRedDot: (player, world) => meals.some(meal => isClaimable(player, rewardOf(meal, world))) },
};
