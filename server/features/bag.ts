/*
 * Lists the goods that a player owns by type, and gives the test players their first goods.
 * Amounts lie in player.goods under the id, and the type is derived from the id.
 */
import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { OwnedGoodsDTO } from '../../src/net/answers/hero';
import type { Feature } from '../machinery/Feature';
import { isMaterial } from '../rules/compounds';
import { owned, typeOf } from '../rules/goods';

/** The four grades of gifts. The client asks for the first grade and means all. */
const gifts: readonly number[] = [GoodsType.PRESENT, GoodsType.SYNTHETICGIFT, GoodsType.GOODSTHREE, GoodsType.GOODSFOUR];
/** Goods that the bag doesn't show. */
const elsewhere: readonly number[] = [
  GoodsType.CLUE,
  GoodsType.BAG,
  GoodsType.MONTH_CARD,
  GoodsType.PHONEBILL,
  GoodsType.ACCOMPANYPHONE,
  GoodsType.ACCOMPANYMESSAGE,
  GoodsType.ACCOMPANYCLOTHES,
];

/**
 * The same amount of each good in the demo's table, except for the types that the bag doesn't
 * show.
 */
const some = (num: number): Record<number, number> =>
  Object.fromEntries(
    Object.keys(goods)
      .filter(id => !elsewhere.includes(typeOf(Number(id))))
      .map(id => [id, num]),
  );

export const feature: Feature = {
  goods: { new: {}, mid: some(2), late: some(9) },
  routes: {
    'goods/queryUserGoodsByType': ({ goodType }, player) => {
      const types = goodType === GoodsType.PRESENT ? gifts : [goodType];
      return Object.entries(player.goods)
        .map(([key, goodNum]): OwnedGoodsDTO => {
          // Keys of an object are strings, so the id has to become a number again before typeOf
          // and the client can use it.
          const goodId = Number(key);
          return { goodId, goodNum, goodType: typeOf(goodId), canCompound: isMaterial(player, goodId) ? 1 : 0 };
        })
        .filter(row => row.goodNum > 0 && types.includes(row.goodType));
    },

    'presentShop/queryUserMeterialNum': ({ goodId }, player, world) => owned(player, { type: typeOf(goodId), id: goodId }, world),
  },
};
