import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { DepositDTO, MoneyExchangeDTO } from '../../src/net/answers/shop';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { counted } from '../rules/counts';
import { grant, pay, times, typeOf } from '../rules/goods';
import { priceOf } from '../rules/prices';

const offer = (id: number, [goodType, goodNum]: [number, number], [payType, payNum]: [number, number]): MoneyExchangeDTO => ({
  id,
  goodType,
  goodId: goodType * 10_000 + 1,
  goodNum,
  payType,
  payNum,
});

/** One for another, for diamonds and for shards. */
const exchanges: readonly MoneyExchangeDTO[] = [
  offer(1, [GoodsType.CATCOIN, 1000], [GoodsType.DIAMOND, 10]),
  offer(2, [GoodsType.SANDOFTIME, 10], [GoodsType.DIAMOND, 50]),
  offer(3, [GoodsType.BRANCHTOOL, 1], [GoodsType.DIAMOND, 60]),
  offer(4, [GoodsType.DRAW_MATERIAL, 1], [GoodsType.DIAMOND, 160]),
  offer(5, [GoodsType.DELEGATE_POWER, 60], [GoodsType.DIAMOND, 50]),
  offer(11, [GoodsType.SYNTHETICTICKET, 1], [GoodsType.TATTER, 20]),
  offer(12, [GoodsType.DEBRIS, 100], [GoodsType.TATTER, 30]),
];

/** Diamonds, and what they cost in yuan. The number in an id names the picture. */
const deposits = [
  [60, 6],
  [300, 30],
  [680, 68],
  [1280, 128],
  [3280, 328],
  [6480, 648],
] as const;

/** The first time that she buys one she gets twice as many. */
const depositsFor = (player: Player, world: World) =>
  deposits.map(([payNum, yuan], i): DepositDTO => {
    const payId = `com.quenra.${i + 1}`;
    return { payId, payType: GoodsType.DIAMOND, payNum, rmb: yuan * 100, isFirst: counted(player, payId, world).ever ? 0 : 1 };
  });

/** What a shop sells: everything that has a price in its currency. */
const soldFor = (currency: number) =>
  Object.entries(goods).flatMap(([id, { price }]) => (price?.type === currency ? [{ id: Number(id), num: price.num }] : []));

function sell(player: Player, { id, num, pays }: { id: number; num: number; pays: number }, world: World): { result: true } {
  const price = priceOf(id);
  if (price[0]?.type !== pays) refuse('1300009', `${id} is sold elsewhere`);
  pay(player, times(price, num), world);
  grant(player, times([{ type: typeOf(id), id, num: 1 }], num), world);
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
      pay(player, times([{ type: payType, id: 0, num: payNum }], num), world);
      grant(player, times([{ type: goodType, id: goodId, num: goodNum }], num), world);
      return { result: true };
    },

    'presentShop/queryShopDepositList': (_, player, world) => depositsFor(player, world),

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
