import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import { good } from './goods';

/** What a hero's month card brings, which the phone calls his bill. Each payment lets it run 30 days longer. */
export const companion = {
  /** Fen: what she pays, and what it would cost without the discount. */
  money: 2500,
  listPrice: 3000,
  atOnce: [good(GoodsType.DIAMOND, 250)] as Goods[],
  daily: [good(GoodsType.DIAMOND, 60), good(GoodsType.CATCOIN, 2000)] as Goods[],
  /** Percent by which a gift pleases him more. */
  goodFeelAdd: 20,
  /** So many gifts he takes on one day. */
  giftCount: 25,
  /** Percent: what the next ten cards of his pool cost. */
  firstTenDrawDiscount: 80,
} as const;
