import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';

/** What a hero's month card brings, which the phone calls his bill. Each payment lets it run 30 days longer. */
export const companion = {
  /** Fen: what she pays, and what it would cost without the discount. */
  money: 2500,
  listPrice: 3000,
  atOnce: [{ type: GoodsType.DIAMOND, id: 90001, num: 250 }] as Goods[],
  daily: [
    { type: GoodsType.DIAMOND, id: 90001, num: 60 },
    { type: GoodsType.CATCOIN, id: 240001, num: 2000 },
  ] as Goods[],
  /** Percent by which a gift pleases him more. */
  goodFeelAdd: 20,
  /** So many gifts he takes on one day. */
  giftCount: 25,
  /** Percent: what the next ten cards of his pool cost. */
  firstTenDrawDiscount: 80,
} as const;
