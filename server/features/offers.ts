import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import type { Feature } from '../machinery/Feature';
import { secondsLeftToday } from '../rules/calendar';

interface Offer {
  /** What it helps out with. */
  goodType: number;
  showInfo: string;
  /** Fen, before and now. */
  price: readonly [number, number];
  goods: Goods[];
}

const offers: readonly Offer[] = [
  {
    goodType: GoodsType.CATCOIN,
    showInfo: '猫爪零钱袋',
    price: [3000, 1200],
    goods: [
      { type: GoodsType.CATCOIN, id: 240001, num: 60_000 },
      { type: GoodsType.DIAMOND, id: 90001, num: 60 },
    ],
  },
  {
    goodType: GoodsType.DELEGATE_POWER,
    showInfo: '出发前的热可可',
    price: [1800, 600],
    goods: [{ type: GoodsType.DELEGATE_POWER, id: 410001, num: 120 }],
  },
];

declare module '../machinery/Player' {
  interface Player {
    /** What is offered to her for a limited time, by its place above. */
    offers: number[];
    hasPaid: boolean;
  }
}

export const feature: Feature = {
  drawers: { offers: { new: [], mid: [0, 1], late: [0, 1] }, hasPaid: { new: false, mid: false, late: true } },
  routes: {
    'presentBag/queryDeadLineBag': ({ goodType }, player, { now }) =>
      player.offers.flatMap((index): ShopBagDTO[] => {
        const { showInfo, price, goods, goodType: helps } = offers[index]!;
        if (goodType !== 0 && goodType !== helps) return [];
        const [rmb, discountRmb] = price;
        const bagId = `com.quenra.${1001 + index}`;
        return [
          { bagId, bagType: 9, bagInfoType: index + 1, showInfo, rmb, discountRmb, leftTime: secondsLeftToday(now), bagInfoList: goods },
        ];
      }),
  },
  redDots: { hasDeadLineBag: player => player.offers.length > 0, showFirstBuy: ({ hasPaid }) => !hasPaid },
};
