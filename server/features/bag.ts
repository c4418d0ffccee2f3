import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { owned, typeOf } from '../rules/goods';

/** A tap on "gifts" asks for the first grade and means all four. */
const gifts: readonly number[] = [GoodsType.PRESENT, GoodsType.SYNTHETICGIFT, GoodsType.GOODSTHREE, GoodsType.GOODSFOUR];
/** Bought or found, and never in the bag. */
const elsewhere: readonly number[] = [
  GoodsType.CLUE,
  GoodsType.BAG,
  GoodsType.MONTH_CARD,
  GoodsType.PHONEBILL,
  GoodsType.ACCOMPANYPHONE,
  GoodsType.ACCOMPANYMESSAGE,
  GoodsType.ACCOMPANYCLOTHES,
];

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
        .map(([id, goodNum]) => ({ goodId: Number(id), goodNum, goodType: typeOf(Number(id)), canCompound: 0 as const }))
        .filter(row => row.goodNum > 0 && types.includes(row.goodType));
    },

    'presentShop/queryUserMeterialNum': ({ goodId }, player, world) => owned(player, { type: typeOf(goodId), id: goodId }, world),
  },
};
