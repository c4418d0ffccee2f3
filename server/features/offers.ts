import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { dayOf, secondsUntil, startOfDay } from '../rules/calendar';
import { counted } from '../rules/counts';
import { good, owned } from '../rules/goods';

const { BAG, CARDSTAR_UPGRADE_METERIAL, CATCOIN, DEBRISNEW, DELEGATE_POWER, DIAMOND, DRAW_MATERIAL } = GoodsType;

/** The mental level from which offers appear. Before it, the player still learns what the goods are for. */
const FIRST_LEVEL = 10;
const DURATION = 2 * 60 * 60 * 1000;

interface Offer {
  number: number;
  /** The good whose shortage triggers the offer. */
  goodType: GoodsType;
  /** The number of the offer's picture. */
  bagInfoType: number;
  showInfo: string;
  /** The price in fen, before and after the discount. The client rounds the discount down to whole tenths, so a price should need no rounding. */
  price: readonly [number, number];
  goods: Goods[];
}

const offers: readonly Offer[] = [
  {
    number: 1001,
    goodType: CATCOIN,
    bagInfoType: 1,
    showInfo: '猫爪零钱袋',
    price: [3000, 1200],
    goods: [good(CATCOIN, 60_000), good(DIAMOND, 60)],
  },
  {
    number: 1002,
    goodType: DELEGATE_POWER,
    bagInfoType: 2,
    showInfo: '出发前的热可可',
    price: [2000, 600],
    goods: [good(DELEGATE_POWER, 120)],
  },
  {
    number: 1003,
    goodType: DEBRISNEW,
    bagInfoType: 4,
    showInfo: '羽毛补给',
    price: [3000, 900],
    goods: [good(DEBRISNEW, 20, 2), good(DEBRISNEW, 5, 3), good(CATCOIN, 8000)],
  },
  {
    number: 1004,
    goodType: CARDSTAR_UPGRADE_METERIAL,
    bagInfoType: 3,
    showInfo: '升星之夜',
    price: [6000, 3000],
    goods: [good(CARDSTAR_UPGRADE_METERIAL, 20), good(CARDSTAR_UPGRADE_METERIAL, 5, 2)],
  },
  { number: 1005, goodType: DRAW_MATERIAL, bagInfoType: 5, showInfo: '再许一个愿', price: [8500, 6800], goods: [good(DRAW_MATERIAL, 12)] },
];

const idOf = ({ number }: Offer): string => `com.quenra.${number}`;

declare module '../machinery/Player' {
  interface Player {
    /** When each offer appeared last, by its number, in milliseconds after the player's first login. */
    offered: Record<number, number>;
  }
}

/** The time at which the offer appeared last; 0 if never. */
function startOf({ offered, user }: Player, { number }: Offer): number {
  const at = offered[number];
  return at === undefined ? 0 : Date.parse(user.createdAt) + at;
}
const endOf = (begin: number): number => Math.min(begin + DURATION, startOfDay(dayOf(begin) + 1));

/** Offers that the player can buy now. A bought offer disappears. */
const currentOffers = (player: Player, world: World): Offer[] =>
  offers.filter(offer => world.now < endOf(startOf(player, offer)) && !counted(player, idOf(offer), world).today);

/**
 * Makes offers appear when the player is short of a good, each once a day. The client also asks after each draw of cards, even with tickets
 * left.
 */
function showOffers(player: Player, goodType: number, world: World): void {
  if (player.user.mentalLevel < FIRST_LEVEL) return;
  if (goodType === DRAW_MATERIAL && owned(player, good(DRAW_MATERIAL, 1), world)) return;
  for (const offer of offers)
    if (offer.goodType === goodType && dayOf(startOf(player, offer)) !== dayOf(world.now))
      player.offered[offer.number] = world.now - Date.parse(player.user.createdAt);
}

function answerOf(player: Player, offer: Offer, { now }: World): ShopBagDTO {
  const { bagInfoType, showInfo, price, goods } = offer;
  const [rmb, discountRmb] = price;
  const leftTime = secondsUntil(endOf(startOf(player, offer)), now);
  return { bagId: idOf(offer), bagType: BAG, bagInfoType, showInfo, rmb, discountRmb, leftTime, bagInfoList: goods };
}

export const feature: Feature = {
  startData: { offered: { new: {}, mid: { 1001: 0, 1002: 0 }, late: { 1001: 0, 1002: 0, 1003: 0 } } },
  routes: {
    'presentBag/queryDeadLineBag': ({ goodType }, player, world) => {
      showOffers(player, goodType, world);
      return currentOffers(player, world)
        .filter(offer => !goodType || offer.goodType === goodType)
        .map(offer => answerOf(player, offer, world));
    },
  },
  sells: (player, world) =>
    currentOffers(player, world).map(offer => {
      const { price, showInfo, goods } = offer;
      return { productId: idOf(offer), productType: BAG, money: price[1], showInfo, goods };
    }),
  redDots: { hasDeadLineBag: (player, world) => currentOffers(player, world).length > 0 },
};
