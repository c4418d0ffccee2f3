/*
 * Sells a month card for each of four heroes and reports its price, goods and remaining days. The
 * pass from `companionOf` links a sale to the days left, and payments counted under the product id
 * switch on the discount of the hero's card pool. The term, the daily claim and the red dot are
 * fixed values in the answer, whatever the player has done.
 */
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { companion } from '../rules/companions';
import { counted } from '../rules/counts';
import { ofHero } from '../rules/heroes';
import { companionOf, daysLeft } from '../rules/passes';

const names = ['林知远', '陆小川', '顾清晏', '秦朔'];

const { money, listPrice, atOnce, daily, goodFeelAdd, giftCount, firstTenDrawDiscount } = companion;

const productOf = (personId: number) => ({
  productType: `${GoodsType.MONTH_CARD}`,
  productId: `com.quenra.${2000 + personId}`,
  showInfo: `${ofHero(names, personId)}的陪伴话费`,
});

export const feature: Feature = {
  /** Each payment makes his next ten cards cheaper. */
  catchUp: (player, world) => {
    names.forEach((_, i) => {
      const paid = counted(player, productOf(i + 1).productId, world).ever;
      const claim = `discount of hero ${i + 1}`;
      // Equal numbers mean no new payment. Without this return, a discount that a draw has used up
      // would come back.
      if (paid === (player.claims[claim] ?? 0)) return;
      player.claims[claim] = paid;
      player.pools[i + 1]!.hasDiscount = true;
    });
  },

  routes: {
    'accompany/queryPersonShopPhoneBill': (_, player, world) =>
      names.map((_name, i) => {
        const personId = i + 1;
        const leftDay = daysLeft(player, companionOf(personId), world);
        return { personId, leftDay, discount: money, rmb: listPrice, ...productOf(personId) };
      }),

    'accompany/queryPersonShopPhoneBillByPerson': ({ personId }, player, world) => ({
      personId,
      termId: 1,
      leftDay: daysLeft(player, companionOf(personId), world),
      todayHasGet: false,
      rmb: money,
      ...productOf(personId),
      showMonthCardRedDot: false,
      rewardList: atOnce.map(({ type, num }) => ({ type, num })),
      dailyRewardList: daily.map(({ id, num }) => ({ id, num })),
      goodFeelAdd,
      giftCount,
      firstTenDrawDiscount,
    }),
  },

  sells: () =>
    names.map((_, i) => {
      // The routes send the product type as text, but an offer holds it as a number, so it is
      // taken out and converted.
      const { productType, ...product } = productOf(i + 1);
      return { ...product, productType: Number(productType), money, goods: [...atOnce], pass: companionOf(i + 1) };
    }),
};
