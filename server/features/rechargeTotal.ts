import { deck } from '../../demo/deck';
import { CardQuality } from '../../src/core/ids/CardQuality';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { pick } from '../rules/chance';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { counted } from '../rules/counts';
import { good } from '../rules/goods';
import { PAID } from '../rules/products';

const { CARD, CARDSTAR_UPGRADE_METERIAL, CATCOIN, DIAMOND, DRAW_MATERIAL, SYNTHETICTICKET } = GoodsType;

/** A random SSR card, drawn when the reward is claimed. */
const anyCard: Goods = { type: CARD, id: 0, num: 1 };
const collectors = Object.keys(deck)
  .map(Number)
  .filter(id => deck[id]!.cardQuality === CardQuality.SSR);

/** Rewards for the total of all payments, in yuan. */
const tiers: readonly (readonly [money: number, goods: Goods[]])[] = [
  [6, [good(CATCOIN, 8000), good(SYNTHETICTICKET, 2)]],
  [30, [good(DIAMOND, 120), good(DRAW_MATERIAL, 2)]],
  [98, [good(DRAW_MATERIAL, 5), good(CARDSTAR_UPGRADE_METERIAL, 10)]],
  [328, [anyCard, good(DIAMOND, 600)]],
  [648, [anyCard, good(DRAW_MATERIAL, 20), good(CATCOIN, 200_000)]],
];

declare module '../machinery/Player' {
  interface Player {
    /** What a test player has paid before the first login, in yuan. */
    paidBefore: number;
  }
}

const paidBy = (player: Player, world: World): number => player.paidBefore + counted(player, PAID, world).ever / 100;

const rewardsFor = (player: Player, world: World): Reward[] =>
  tiers.map(([money, goods]) => ({ name: `for ${money} yuan in all`, isReached: paidBy(player, world) >= money, goods }));

export const feature: Feature = {
  startData: { paidBefore: { new: 0, mid: 0, late: 128 } },
  routes: {
    'pay/queryPayRewardList': (_, player, world) => ({
      payRewardRecordDTOS: rewardsFor(player, world).map((reward, i) => ({
        money: tiers[i]![0],
        alreadyPayMoney: paidBy(player, world),
        state: rewardStateOf(player, reward),
        rewardList: [...reward.goods],
      })),
      cardIds: collectors,
    }),

    /** Claims the first available reward, since the request names none. */
    'pay/getPayReward': (_, player, world) => {
      const reward = rewardsFor(player, world).find(one => isClaimable(player, one)) ?? refuse('1000005', 'nothing waits for her');
      const goods = reward.goods.map(one => (one === anyCard ? { ...one, id: pick(player, collectors) } : one));
      claimRewards(player, [{ ...reward, goods }], world);
    },
  },
};
