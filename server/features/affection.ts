import { GoodsType } from '../../src/core/ids/GoodsType';
import { feelings } from '../../src/core/UserInfo';
import type { Goods } from '../../src/net/answers/base';
import type { FeelLevelRewardDTO } from '../../src/net/answers/hero';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { claim, hasClaimed } from '../rules/claims';
import { grant } from '../rules/goods';

/** The first ones come soon, later every fifth level brings something. */
const levels = [2, 3, ...Array.from({ length: 20 }, (_, i) => 5 * (i + 1))];

/** Diamonds, and by turns a ticket for gifts, a stone of the moon and something to give him. */
function rewardsOf(level: number): Goods[] {
  const others = [
    { type: GoodsType.SYNTHETICTICKET, id: 280001, num: 1 },
    { type: GoodsType.DRAW_MATERIAL, id: 530001, num: 1 },
    { type: GoodsType.PRESENT, id: 150001 + (level % 8), num: 2 },
  ];
  return [{ type: GoodsType.DIAMOND, id: 90001, num: 10 + 2 * level }, others[levels.indexOf(level) % others.length]!];
}

const nameOf = (personId: number, level: number): string => `affection of hero ${personId}, level ${level}`;

function listOf(player: Player, personId: number): FeelLevelRewardDTO[] {
  const [, field] = feelings[personId] ?? refuse('1000008', `there is no hero ${personId}`);
  return levels.map(levelId => {
    const hasRewarded = player.user[field] < levelId ? 0 : hasClaimed(player, nameOf(personId, levelId)) ? 1 : 2;
    return { levelId, hasRewarded, rewardList: rewardsOf(levelId) };
  });
}

export const feature: Feature = {
  routes: {
    'goodfeel/queryGoodFeelList': ({ personId }, player) => listOf(player, personId),

    'goodfeel/getRewardState': ({ personId, goodFeelLevel }, player, world) => {
      const level = listOf(player, personId).find(({ levelId }) => levelId === goodFeelLevel);
      if (!level?.hasRewarded) return refuse('3400001', `hero ${personId} does not feel enough for level ${goodFeelLevel}`);
      claim(player, nameOf(personId, goodFeelLevel), { code: '3400002' });
      grant(player, level.rewardList, world, personId);
      return { result: true };
    },
  },
  redDots: { showLevelRewardRedDot: (player, _, personId) => listOf(player, personId).some(({ hasRewarded }) => hasRewarded === 2) },
};
