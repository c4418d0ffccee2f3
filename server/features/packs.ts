import { moonStones, STONE_BAG } from '../../src/common/spending/moonStones';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Flag, Goods } from '../../src/net/answers/base';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { dayOf } from '../rules/calendar';
import { count, counted, type Counted } from '../rules/counts';
import { good, grant, pay, typeOf } from '../rules/goods';
import { daysLeft, MONTH_CARD } from '../rules/passes';

const { BAG, CARD, CARDSTAR_UPGRADE_METERIAL, CATCOIN, CAT_FOOD, CLOTHESCOIN, DEBRISNEW } = GoodsType;
const { DELEGATE_POWER, DELEGATETICKET, DIAMOND, DRAW_MATERIAL, RMB, SANDOFTIME, SYNTHETICTICKET } = GoodsType;

/** The places where packs are sold. */
const FIRST_PAY = 1;
const MONTH_PACKS = 2;
const SUPER_PACKS = 3;

interface Pack {
  /** The number of the pack's picture, and of the text with the contents of a month card's pack. */
  number: number;
  scene: typeof FIRST_PAY | typeof MONTH_PACKS | typeof SUPER_PACKS;
  showInfo: string;
  /** The type of the pack for the client; `BAG` by default. */
  bagType?: typeof STONE_BAG;
  goods: Goods[];
  /** The price in diamonds, or in fen before and after the discount. Packs without a price are free. */
  price?: { diamonds: number } | { fen: readonly [number, number] };
  /** How many the player can buy in a period. */
  limit: readonly [num: number, time: keyof Counted];
  mark?: 'isHot' | 'isRecommend';
  /** The pack is sold only in the player's first `days` days. */
  days?: number;
  /** The number of another pack. The player must have bought all of that one before this one appears. */
  follows?: number;
}

/** Packs for the first payment: the player chooses one of four cards, the best of each hero. */
const firstPacks = [1, 11, 19, 20].map((id, index): Pack => ({
  number: 1011 + index,
  scene: FIRST_PAY,
  showInfo: '初见之礼',
  goods: [{ type: CARD, id, num: 1 }, good(DRAW_MATERIAL, 5), good(DIAMOND, 300)],
  price: { fen: [600, 600] },
  limit: [1, 'ever'],
}));

const packs: readonly Pack[] = [
  ...firstPacks,
  {
    number: 1025,
    scene: SUPER_PACKS,
    showInfo: '今日茶点',
    goods: [good(DELEGATE_POWER, 20), good(DELEGATETICKET, 1)],
    limit: [1, 'today'],
  },
  {
    number: 1021,
    scene: SUPER_PACKS,
    showInfo: '月色补给',
    goods: [good(DELEGATE_POWER, 120), good(DIAMOND, 80)],
    price: { fen: [1200, 600] },
    limit: [1, 'thisWeek'],
    mark: 'isRecommend',
  },
  {
    number: 1022,
    scene: SUPER_PACKS,
    showInfo: '许愿礼包',
    bagType: STONE_BAG,
    goods: [{ type: typeOf(moonStones[0]!), id: 0, num: 10 }], // the id of the chosen hero's stone takes the place of the 0
    price: { fen: [9800, 6800] },
    limit: [2, 'thisWeek'],
    mark: 'isHot',
  },
  {
    number: 1032,
    scene: SUPER_PACKS,
    showInfo: '初见礼包',
    goods: [good(DRAW_MATERIAL, 2), good(CATCOIN, 6000)],
    price: { diamonds: 120 },
    limit: [1, 'ever'],
    days: 7,
  },
  {
    number: 1023,
    scene: SUPER_PACKS,
    showInfo: '羽毛与星辉',
    goods: [good(DEBRISNEW, 20), good(CARDSTAR_UPGRADE_METERIAL, 10), good(CARDSTAR_UPGRADE_METERIAL, 2, 2)],
    price: { fen: [1800, 1800] },
    limit: [3, 'thisWeek'],
  },
  {
    number: 1024,
    scene: SUPER_PACKS,
    showInfo: '猫的零用钱',
    goods: [good(DIAMOND, 300), good(CATCOIN, 30_000)],
    price: { fen: [3000, 3000] },
    limit: [1, 'thisWeek'],
  },
  {
    number: 1026,
    scene: SUPER_PACKS,
    showInfo: '毛线与沙漏',
    goods: [good(CLOTHESCOIN, 60), good(SANDOFTIME, 5)],
    price: { diamonds: 90 },
    limit: [1, 'today'],
  },
  {
    number: 1027,
    scene: MONTH_PACKS,
    showInfo: '猫的夜宵',
    goods: [good(CAT_FOOD, 2, 2), good(CATCOIN, 2000)],
    price: { diamonds: 30 },
    limit: [1, 'today'],
  },
  {
    number: 1028,
    scene: MONTH_PACKS,
    showInfo: '上弦月',
    goods: [good(DRAW_MATERIAL, 1), good(DEBRISNEW, 5)],
    price: { diamonds: 100 },
    limit: [1, 'thisWeek'],
  },
  {
    number: 1029,
    scene: MONTH_PACKS,
    showInfo: '满月',
    goods: [good(DRAW_MATERIAL, 3), good(CARDSTAR_UPGRADE_METERIAL, 5)],
    price: { diamonds: 280 },
    limit: [1, 'thisWeek'],
    follows: 1028,
  },
  {
    number: 1030,
    scene: MONTH_PACKS,
    showInfo: '灯下的信',
    goods: [good(SYNTHETICTICKET, 3), good(DIAMOND, 180)],
    price: { fen: [3000, 1200] },
    limit: [1, 'thisWeek'],
  },
  {
    number: 1031,
    scene: MONTH_PACKS,
    showInfo: '湖心的许愿灯',
    goods: [good(DRAW_MATERIAL, 12), good(DIAMOND, 300)],
    price: { fen: [12_800, 6800] },
    limit: [1, 'thisWeek'],
  },
];

const idOf = ({ number }: Pack): string => `com.quenra.${number}`;
const flag = (is: boolean): Flag => (is ? 1 : 0);

const boughtOf = (player: Player, pack: Pack, world: World): number => counted(player, idOf(pack), world)[pack.limit[1]];
const isSoldOut = (player: Player, pack: Pack, world: World): boolean => boughtOf(player, pack, world) >= pack.limit[0];

/** Days for which a pack is still sold; undefined without an end. */
const saleOf = ({ user }: Player, { days }: Pack, { now }: World): number | undefined =>
  days && Math.max(0, dayOf(Date.parse(user.createdAt)) + days - dayOf(now));

const hasPaidFirst = (player: Player, world: World): boolean => firstPacks.some(pack => isSoldOut(player, pack, world));

const hasMonthCard = (player: Player, world: World): boolean => daysLeft(player, MONTH_CARD, world) > 0;

/** The packs that the shop shows to the player today, with those that are sold out. */
const availablePacks = (player: Player, world: World): Pack[] =>
  packs.filter(pack => {
    const before = packs.find(({ number }) => number === pack.follows);
    return saleOf(player, pack, world) !== 0 && (!before || isSoldOut(player, before, world));
  });

function costOf({ price }: Pack): Pick<ShopBagDTO, 'rmb' | 'discountRmb' | 'costInfoList'> {
  if (price && 'fen' in price) {
    const [rmb, discountRmb] = price.fen;
    return { rmb, discountRmb, costInfoList: [{ type: RMB, num: discountRmb }] };
  }
  return { rmb: 0, discountRmb: 0, costInfoList: price ? [{ type: DIAMOND, num: price.diamonds }] : [] };
}

function answerOf(player: Player, pack: Pack, world: World): ShopBagDTO {
  const { showInfo, bagType = BAG, goods, mark, limit } = pack;
  const buyLeftDay = saleOf(player, pack, world);
  return {
    bagId: idOf(pack),
    bagType,
    bagInfoType: 0,
    showInfo,
    ...costOf(pack),
    leftTime: 0,
    bagInfoList: goods,
    limitNum: limit[0],
    hasNum: boughtOf(player, pack, world),
    isLimitDaily: flag(limit[1] === 'today'),
    isLimitWeekly: flag(limit[1] === 'thisWeek'),
    isHot: flag(mark === 'isHot'),
    isRecommend: flag(mark === 'isRecommend'),
    isMember: flag(hasMonthCard(player, world)),
    isLimitBuyTime: flag(buyLeftDay !== undefined),
    buyLeftDay: buyLeftDay ?? 0,
  };
}

const isForMoney = ({ price }: Pack): boolean => price !== undefined && 'fen' in price;

export const feature: Feature = {
  routes: {
    'presentShop/queryShopBagList': ({ bagScene }, player, world) =>
      availablePacks(player, world)
        .filter(({ scene }) => scene === bagScene)
        .map(pack => answerOf(player, pack, world)),

    'presentShop/buyDiamondBag': ({ bagId }, player, world) => {
      const pack =
        availablePacks(player, world).find(one => idOf(one) === bagId && !isForMoney(one)) ?? refuse('2600004', `${bagId} is not for sale`);
      if (pack.scene === MONTH_PACKS && !hasMonthCard(player, world)) refuse('2600001', `${bagId} is for owners of a month card`);
      if (isSoldOut(player, pack, world)) refuse('2600005', `she has had ${bagId}`);
      if (pack.price && 'diamonds' in pack.price) pay(player, [good(DIAMOND, pack.price.diamonds)], world);
      count(player, bagId, world);
      grant(player, pack.goods, world);
      return { result: true, goodList: pack.goods };
    },
  },
  sells: (player, world) =>
    availablePacks(player, world).flatMap(pack => {
      const { scene, price, showInfo, bagType = BAG, goods } = pack;
      if (!price || !('fen' in price) || isSoldOut(player, pack, world)) return [];
      if (scene === MONTH_PACKS && !hasMonthCard(player, world)) return [];
      if (scene === FIRST_PAY && hasPaidFirst(player, world)) return [];
      return [{ productId: idOf(pack), productType: bagType, money: price.fen[1], showInfo, goods }];
    }),
  redDots: {
    showFirstBuy: (player, world) => !hasPaidFirst(player, world),
    /** Whether a free pack is available. */
    showDailyShopRedDot: (player, world) =>
      availablePacks(player, world).some(pack => pack.scene === SUPER_PACKS && !pack.price && !isSoldOut(player, pack, world)),
  },
};
