import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { dayOf } from '../rules/calendar';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { good } from '../rules/goods';

const { CARD, CATCOIN, CAT_FOOD, DEBRISNEW, DIAMOND, DRAW_MATERIAL } = GoodsType;

/** The cards of the last day, one for each hero. The player chooses one. */
const cards: readonly Goods[] = [26, 27, 28, 29].map(id => ({ type: CARD, id, num: 1 }));

const rewards: readonly (readonly Goods[])[] = [
  [good(DIAMOND, 100)],
  [good(CAT_FOOD, 3, 2)],
  [good(DRAW_MATERIAL, 2)],
  [good(CATCOIN, 8000)],
  [good(DEBRISNEW, 10, 2)],
  [good(DRAW_MATERIAL, 5)],
  cards,
];

declare module '../machinery/Player' {
  interface Player {
    /** The number of days with a login, and the last such day. */
    visits: { days: number; last: number };
  }
}

const rewardOf = ({ visits }: Player, day: number): Reward => ({
  name: `evening ${day}`,
  isReached: visits.days >= day,
  goods: rewards[day - 1] ?? refuse('1000008', `there is no evening ${day}`),
});

export const feature: Feature = {
  startData: { visits: { new: { days: 0, last: 0 }, mid: { days: 2, last: 0 }, late: { days: 6, last: 0 } } },

  beforeCall: ({ visits }, { now }) => {
    if (visits.last < dayOf(now)) Object.assign(visits, { days: visits.days + 1, last: dayOf(now) });
  },

  routes: {
    'activity/queryUserActivitySevenDaysLoginInfo': (_, player) =>
      rewards.map((rewardList, i) => ({
        day: i + 1,
        isReward: rewardStateOf(player, rewardOf(player, i + 1)),
        rewardList: [...rewardList],
      })),

    /** Claims the reward of a day. `cardId` is the chosen card on the last day. */
    'activity/getLoginSevenDaysReward': ({ day, cardId }, player, world) => {
      const reward = rewardOf(player, day);
      const goods = reward.goods === cards ? cards.filter(({ id }) => id === cardId) : reward.goods;
      if (!goods.length) refuse('1000008', `card ${cardId} does not wait on evening ${day}`);
      claimRewards(player, [{ ...reward, goods }], world, { codes: ['3100001', '3100002'] });
      return { result: true };
    },
  },
  redDots: { showSevenDayLoginRedDot: player => rewards.some((_, i) => isClaimable(player, rewardOf(player, i + 1))) },
};
