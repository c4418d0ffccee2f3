import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { secondsLeftToday } from '../rules/calendar';
import { counted } from '../rules/counts';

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

const BAG = 9;
const idOf = (index: number): string => `com.quenra.${1001 + index}`;

/** An offer is gone for today once she has bought it. */
const openTo = (player: Player, world: World): number[] => player.offers.filter(index => !counted(player, idOf(index), world).today);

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
    'presentBag/queryDeadLineBag': ({ goodType }, player, world) =>
      openTo(player, world).flatMap((index): ShopBagDTO[] => {
        const { showInfo, price, goods, goodType: helps } = offers[index]!;
        if (goodType !== 0 && goodType !== helps) return [];
        const [rmb, discountRmb] = price;
        const leftTime = secondsLeftToday(world.now);
        return [{ bagId: idOf(index), bagType: BAG, bagInfoType: index + 1, showInfo, rmb, discountRmb, leftTime, bagInfoList: goods }];
      }),
  },
  sells: (player, world) =>
    openTo(player, world).map(index => {
      const { showInfo, price, goods } = offers[index]!;
      return { productId: idOf(index), productType: BAG, money: price[1], showInfo, goods };
    }),
  redDots: { hasDeadLineBag: (player, world) => openTo(player, world).length > 0, showFirstBuy: ({ hasPaid }) => !hasPaid },
};
