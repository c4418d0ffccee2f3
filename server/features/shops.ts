import { deck } from '../../demo/deck';
import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { CardExchangeDTO } from '../../src/net/answers/card';
import type { DepositDTO, MoneyExchangeDTO } from '../../src/net/answers/shop';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { counted } from '../rules/counts';
import { grant, multiplied, pay, typeOf } from '../rules/goods';
import { tattersFor } from '../rules/growth';
import { priceOf } from '../rules/prices';

const offer = (id: number, [goodId, goodNum]: [number, number], [payType, payNum]: [number, number]): MoneyExchangeDTO => ({
  id,
  goodType: typeOf(goodId),
  goodId,
  goodNum,
  payType,
  payNum,
});

/** The oath cards that are sold for shards. Dismantling a card returns a sixth of its price. */
const cards: readonly CardExchangeDTO[] = [16, 23, 4, 8, 15, 21, 10, 6, 1, 20].map(cardId => {
  const { cardQuality } = deck[cardId]!;
  return { cardId, cardCost: [{ type: GoodsType.TATTER, num: tattersFor(cardQuality) * 6 }], cardQuality };
});

/** Exchanges of diamonds and shards for other goods. */
const exchanges: readonly MoneyExchangeDTO[] = [
  offer(6, [280001, 1], [GoodsType.DIAMOND, 60]),
  offer(7, [280002, 1], [GoodsType.DIAMOND, 90]),
  offer(1, [240001, 1000], [GoodsType.DIAMOND, 10]),
  offer(5, [410001, 60], [GoodsType.DIAMOND, 50]),
  offer(4, [530001, 1], [GoodsType.DIAMOND, 160]),
  offer(8, [440001, 20], [GoodsType.DIAMOND, 40]),
  offer(3, [270001, 1], [GoodsType.DIAMOND, 60]),
  offer(2, [120001, 10], [GoodsType.DIAMOND, 50]),
  offer(9, [540001, 5], [GoodsType.DIAMOND, 30]),
  offer(10, [540002, 5], [GoodsType.DIAMOND, 80]),
  offer(15, [540003, 5], [GoodsType.DIAMOND, 250]),
  offer(16, [270001, 1], [GoodsType.TATTER, 40]),
  ...cards.map(({ cardId, cardCost: [cost], cardQuality }) => {
    const { type: payType, num: payNum } = cost!;
    return { id: 100 + cardId, goodType: GoodsType.CARD, goodId: cardId, goodNum: 1, payType, payNum, cardQuality };
  }),
  offer(13, [430001, 5], [GoodsType.TATTER, 40]),
  offer(14, [430002, 1], [GoodsType.TATTER, 60]),
  offer(11, [280001, 1], [GoodsType.TATTER, 20]),
  offer(12, [100001, 100], [GoodsType.TATTER, 30]),
];

/** Amounts of diamonds with their price in yuan. The last number of an id is that of the picture. */
const deposits = [
  [60, 6],
  [300, 30],
  [680, 68],
  [1280, 128],
  [3280, 328],
  [6480, 648],
] as const;

/** The diamonds for sale. The first purchase of each amount gives twice as many. */
const depositsFor = (player: Player, world: World) =>
  deposits.map(([payNum, yuan], i): DepositDTO => {
    const payId = `com.quenra.${i + 1}`;
    return { payId, payType: GoodsType.DIAMOND, payNum, rmb: yuan * 100, isFirst: counted(player, payId, world).ever ? 0 : 1 };
  });

/** The goods of a shop: all with a price in its currency. */
const soldFor = (currency: number) =>
  Object.entries(goods).flatMap(([id, { price }]) => (price?.type === currency ? [{ id: Number(id), num: price.num }] : []));

function sell(player: Player, { id, num, pays }: { id: number; num: number; pays: number }, world: World): { result: true } {
  const price = priceOf(id);
  if (price[0]?.type !== pays) refuse('1300009', `${id} is sold elsewhere`);
  pay(player, multiplied(price, num), world);
  grant(player, multiplied([{ type: typeOf(id), id, num: 1 }], num), world);
  return { result: true };
}

export const feature: Feature = {
  routes: {
    'presentShop/list': () =>
      soldFor(GoodsType.CATCOIN).map(({ id, num }) => ({ goodId: id, price: num, moneyType: GoodsType.CATCOIN, canBuy: true })),
    'presentShop/buyGood': ({ goodId: id, num }, player, world) => sell(player, { id, num, pays: GoodsType.CATCOIN }, world),

    'presentShop/queryMoneyExchangeList': ({ goodType }) => exchanges.filter(({ payType }) => payType === goodType),
    'presentShop/doMoneyExchangeById': ({ moneyExchangeId, num }, player, world) => {
      const { goodType, goodId, goodNum, payType, payNum } =
        exchanges.find(({ id }) => id === moneyExchangeId) ?? refuse('1500001', `there is no exchange ${moneyExchangeId}`);
      pay(player, multiplied([{ type: payType, id: 0, num: payNum }], num), world);
      grant(player, multiplied([{ type: goodType, id: goodId, num: goodNum }], num), world);
      return { result: true };
    },

    'presentShop/queryShopDepositList': (_, player, world) => depositsFor(player, world),

    'card/queryCardExchangeList': () => [...cards],
    'card/doCardExchange': ({ cardId: id, cardNum }, player, world) => {
      const { cardCost } = cards.find(card => card.cardId === id) ?? refuse('1500001', `card ${id} is not for sale`);
      pay(player, multiplied([{ ...cardCost[0]!, id: 0 }], cardNum), world);
      grant(player, multiplied([{ type: GoodsType.CARD, id, num: 1 }], cardNum), world);
      return true;
    },

    'activity/buyChess': ({ count }, player, world) => sell(player, { id: 400001, num: count, pays: GoodsType.DIAMOND }, world).result,

    'cat/queryCatShopInfo': () => soldFor(GoodsType.GRASSNUM),
    'cat/doCatShopBuy': ({ goodsCategory: id, num }, player, world) => sell(player, { id, num, pays: GoodsType.GRASSNUM }, world),
  },
  sells: (player, world) =>
    depositsFor(player, world).map(({ payId, payType, payNum, rmb, isFirst }) => {
      const goods = [{ type: payType, id: 90001, num: payNum * (1 + isFirst) }];
      return { productId: payId, productType: payType, money: rmb, showInfo: `星钻x${payNum}`, goods };
    }),
};
