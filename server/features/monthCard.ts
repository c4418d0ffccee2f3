import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { dayOf } from '../rules/calendar';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { good, multiplied, summedUp } from '../rules/goods';
import { powerLimitAt } from '../rules/levels';
import { daysLeft, MONTH, MONTH_CARD } from '../rules/passes';

const { CATCOIN, DELEGATE_POWER, DIAMOND } = GoodsType;

const product = { productId: 'com.quenra.2000', productType: GoodsType.MONTH_CARD, money: 3000, showInfo: '月卡' };
const atOnce = [good(DIAMOND, 300)];
const daily = [good(DIAMOND, 100), good(CATCOIN, 2000), good(DELEGATE_POWER, 30)];
/** By how much the month card raises the limit of action power. */
const LIMIT_BONUS = good(DELEGATE_POWER, 60);

const rewardOf = (player: Player, world: World): Reward => ({
  name: MONTH_CARD,
  on: dayOf(world.now),
  isReached: daysLeft(player, MONTH_CARD, world) > 0,
  goods: daily,
});

export const feature: Feature = {
  beforeCall: (player, world) => {
    const { user } = player;
    user.powerLimit = powerLimitAt(user.mentalLevel) + (daysLeft(player, MONTH_CARD, world) ? LIMIT_BONUS.num : 0);
  },

  routes: {
    'presentShop/queryMonthCardInfo': (_, player, world) => ({
      cardState: rewardStateOf(player, rewardOf(player, world)),
      leftDay: daysLeft(player, MONTH_CARD, world),
      monthCardFirstReward: [...atOnce, LIMIT_BONUS],
      monthCardDailyReward: daily,
      monthCardAllReward: summedUp([...atOnce, ...multiplied(daily, MONTH)]),
      rmb: product.money,
      payType: product.productType,
      payId: product.productId,
      showInfo: product.showInfo,
    }),

    'presentShop/getMonthCardReward': (_, player, world) => {
      if (!daysLeft(player, MONTH_CARD, world)) refuse(player.passes[MONTH_CARD] ? '2600002' : '2600001', 'she has no month card');
      claimRewards(player, [rewardOf(player, world)], world, { codes: ['2600001', '2600003'] });
      return { result: true };
    },
  },
  sells: () => [{ ...product, goods: atOnce, pass: MONTH_CARD }],
  redDots: { showMonthCardRedDot: (player, world) => isClaimable(player, rewardOf(player, world)) },
};
