import { GoodsType } from '../../src/core/ids/GoodsType';
import { feelings } from '../../src/core/UserInfo';
import type { Goods } from '../../src/net/answers/base';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { stateOf, take, waits, type Reward } from '../rules/claims';
import { good } from '../rules/goods';

/** The first ones come soon, later every fifth level brings something. */
const levels = [2, 3, ...Array.from({ length: 20 }, (_, i) => 5 * (i + 1))];

/** Diamonds, and by turns something to give him, a ticket for gifts and a stone of the moon. A guide leads from the first one to his gifts. */
function goodsOf(level: number): Goods[] {
  const others = [
    good(GoodsType.PRESENT, 2, 1 + ((level + 2) % 8)), // everybody likes the first one, and nothing else is made of it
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
        return { levelId, hasRewarded: stateOf(player, reward), rewardList: [...reward.goods] };
      }),

    'goodfeel/getRewardState': ({ personId, goodFeelLevel }, player, world) => {
      if (!levels.includes(goodFeelLevel)) refuse('3400001', `level ${goodFeelLevel} brings nothing`);
      take(player, [rewardFor(player, personId, goodFeelLevel)], world, { personId, codes: ['3400001', '3400002'] });
      return { result: true };
    },
  },
  redDots: { showLevelRewardRedDot: (player, _, personId) => levels.some(level => waits(player, rewardFor(player, personId, level))) },
};
