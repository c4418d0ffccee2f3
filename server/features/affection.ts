import { GoodsType } from '../../src/core/ids/GoodsType';
import { feelings } from '../../src/core/UserInfo';
import type { Goods } from '../../src/net/answers/base';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { good } from '../rules/goods';

/** The affection levels with a reward: the first ones, and then every fifth. */
const levels = [2, 3, ...Array.from({ length: 20 }, (_, i) => 5 * (i + 1))];

/**
 * The reward of a level: diamonds, and by turns a gift, a ticket for compounding gifts, and a moonstone. After the first reward a tutorial
 * asks the player to give a gift.
 */
function goodsOf(level: number): Goods[] {
  const others = [
    good(GoodsType.PRESENT, 2, 1 + ((level + 2) % 8)), // the gift of the first reward is disliked by no hero, and is no material for other gifts
    good(GoodsType.SYNTHETICTICKET, 1),
    good(GoodsType.DRAW_MATERIAL, 1),
  ];
  return [good(GoodsType.DIAMOND, 10 + 2 * level), others[levels.indexOf(level) % others.length]!];
}

function rewardFor({ user }: Player, personId: number, level: number): Reward {
  const [, field] = feelings[personId] ?? refuse('1000008', `there is no hero ${personId}`);
  return { name: `affection of hero ${personId}, level ${level}`, isReached: user[field] >= level, goods: goodsOf(level) };
}

export const feature: Feature = {
  routes: {
    'goodfeel/queryGoodFeelList': ({ personId }, player) =>
      levels.map(levelId => {
        const reward = rewardFor(player, personId, levelId);
        return { levelId, hasRewarded: rewardStateOf(player, reward), rewardList: [...reward.goods] };
      }),

    'goodfeel/getRewardState': ({ personId, goodFeelLevel }, player, world) => {
      if (!levels.includes(goodFeelLevel)) refuse('3400001', `level ${goodFeelLevel} brings nothing`);
      claimRewards(player, [rewardFor(player, personId, goodFeelLevel)], world, { personId, codes: ['3400001', '3400002'] });
      return { result: true };
    },
  },
  redDots: {
    showLevelRewardRedDot: (player, _, personId) => levels.some(level => isClaimable(player, rewardFor(player, personId, level))),
  },
};
