import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import { good } from './goods';

/** What a hero's month card gives. The phone calls it his phone bill. Each payment adds 30 days. */
export const companionCard = {
  /** The price in fen, and the price without the discount. */
  money: 2500,
  listPrice: 3000,
  atOnce: [good(GoodsType.DIAMOND, 250)] as Goods[],
  daily: [good(GoodsType.DIAMOND, 60), good(GoodsType.CATCOIN, 2000)] as Goods[],
  /** Percent by which gifts raise the hero's affection more. */
  goodFeelAdd: 20,
  /** Gifts that the hero accepts in a day. */
  giftCount: 25,
  /** Percent of the price that the next ten cards of the hero's pool cost. */
  firstTenDrawDiscount: 80,
} as const;
