import { afterEach, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import type { Payment, System } from '../../shell/Phone';
import { AskShowGoodInfo } from '../../src/common/spending/AskShowGoodInfo';
import { STONE_BAG } from '../../src/common/spending/moonStones';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { storeType } from '../../src/core/ids/storeType';
import { stage } from '../../src/engine/Stage';
import { UserDataReload } from '../../src/net/UserDataReload';
import { StoreUtil } from '../../src/store/StoreUtil';
import { closeScreens, forgetPlayer } from '../../src/windows/leaveGame';
import { connectPhone } from '../helpers/connectPhone';
import { delayAnswer } from '../helpers/delayAnswer';
import { thrownLater } from '../helpers/thrownLater';
import { play, type Game } from '../play';

let game: Game;
let calls: string[];

/** Starts the game with a phone whose payments end as `system` says. `buy` buys 60 diamonds for 6 yuan, doubled the first time. */
async function begin(system: Partial<System> = {}): Promise<void> {
  game = await play({ account: 'late' });
  calls = connectPhone(game, system);
  EventManager.on(EventName.RECHARGE_REFRESH, calls, () => StoreUtil.requestReward());
}

const buy = () => StoreUtil.limitBuy(600, 9, 'com.quenra.1', storeType.PAY, '星钻');
const pays =
  (end: Payment): System['askPayment'] =>
  async () =>
    end;
const diamonds = () => game.server.player('late').user.diamond;

afterEach(() => {
  EventManager.eventDispatcher.offAllOf(calls);
  game.end();
  globalThis.nativeSide = undefined;
  vi.restoreAllMocks();
});

test.each(['android', 'ios'] as const)('a payment on %s brings the diamonds a moment later', async platform => {
  await begin({ platform, askPayment: pays('paid') });
  const before = diamonds();
  const { userId } = game.player;
  buy();
  await game.run(2000);
  expect(game.sees('120')).toBe(true);
  expect({ serverDiamonds: diamonds(), shownDiamonds: game.player.diamond }).toEqual({
    serverDiamonds: before + 120,
    shownDiamonds: before + 120,
  });
  const order = `${userId}-1`;
  const colons = (num: number) => (platform === 'ios' ? ':'.repeat(num) : '');
  expect(calls).toEqual([
    `limitPay${colons(2)} 600 ${userId}`,
    `doPay${colons(6)} ${userId} 阮棠 9_com.quenra.1 星钻x60 600 ${order}`,
    ...(platform === 'android' ? [`trackingSetOrder ${order} CNY 6`] : []),
    'paySucceedRecord 9 星钻 com.quenra.1 1 6',
    `paySuccess${colons(4)} ${order} 600 com.quenra.1 ${userId}`,
  ]);
});

test.each<[what: string, end: Payment, gets: number]>([
  ['who cancels', 'cancelled', 0],
  ['who pays where money travels slowly', 'slow', 120],
  ['who pays and is told that it failed', 'lost', 120],
])('a player %s can go on, and gets what she has paid for', async (_, end, gets) => {
  await begin({ askPayment: pays(end) });
  const before = diamonds();
  buy();
  await game.run(8000);
  expect({ loading: stage.child('LOADING'), serverDiamonds: diamonds(), shownDiamonds: game.player.diamond }).toEqual({
    loading: undefined,
    serverDiamonds: before + gets,
    shownDiamonds: before + gets,
  });
  expect(ShowReward.Instance.displayed).toBe(gets > 0);
});

test('every answer may get lost, and the purchase is still paid and delivered once', async () => {
  await begin({ askPayment: pays('paid') });
  const before = diamonds();
  const lost: string[] = [];
  game.server.network = async (next, { path }) => {
    const answer = next();
    if (!path.startsWith('pay/') || lost.includes(path)) return answer;
    lost.push(path);
    return new Promise(() => {}); // the answer never arrives
  };
  buy();
  await game.run(20_000);
  expect(lost).toEqual(['pay/queryInfo', 'pay/checkInfo', 'pay/queryPayGoodId']);
  expect({ reward: game.sees('120'), diamond: game.player.diamond, orders: game.server.player('late').orders.length }).toEqual({
    reward: true,
    diamond: before + 120,
    orders: 1,
  });
});

test('when the connection is lost during the payment, the diamonds come as soon as it is back', async () => {
  await begin({ askPayment: pays('paid') });
  const before = diamonds();
  buy();
  await game.run(500);
  game.server.network = () => Promise.reject(new Error('cut'));
  await game.run(8000);
  expect([stage.child('LOADING'), game.player.diamond]).toEqual([undefined, before]);
  game.server.network = next => next();
  await game.run(5000);
  expect({ reward: game.sees('120'), diamond: game.player.diamond }).toEqual({ reward: true, diamond: before + 120 });
});

/** A payment that arrives after `ms` milliseconds, whatever result the phone reports. */
const arrivesAfter = (ms: number, end: Payment): Partial<System> => ({
  askPayment: pays(end),
  tell: async (name, fields) => void game.server.tell(name, { uuid: 'late', ...fields, ms: `${ms}` }),
});

test.each<[when: string, system: Partial<System>, wait: number]>([
  ['after the last question', arrivesAfter(30_000, 'slow'), 22_500],
  ['four seconds after the phone has said "failed"', arrivesAfter(4000, 'lost'), 1000],
])('a payment that arrives %s brings the diamonds, also to a player who has left the shop', async (_, system, wait) => {
  await begin(system);
  EventManager.eventDispatcher.offAllOf(calls);
  const before = diamonds();
  buy();
  await game.run(wait);
  expect({ waits: stage.child('LOADING') !== undefined, diamonds: diamonds() }).toEqual({ waits: false, diamonds: before });
  await game.run(20_000);
  expect({ reward: game.sees('120'), diamonds: game.player.diamond }).toEqual({ reward: true, diamonds: before + 120 });
  await game.press(ShowReward.Instance.lbl_mask);
  await game.run(30_000);
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('while the login expires, money on its way is not forgotten: the player does not pay twice, and gets the diamonds', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('lost'));
  await begin({ ...arrivesAfter(20_000, 'lost'), askPayment });
  const before = diamonds();
  buy();
  await game.run(1000);
  const { network } = game.server;
  game.server.network = (next, request) => (request.path === 'pay/checkInfo' ? refuse('2500003', 'expired') : network(next, request));
  await game.run(6000);
  game.server.network = network;
  buy();
  await game.run(20_000);
  expect({ payments: askPayment.mock.calls.length, reward: game.sees('120'), diamonds: game.player.diamond }).toEqual({
    payments: 1,
    reward: true,
    diamonds: before + 120,
  });
});

test('when the login window closes the wait for the money, the player does not pay twice', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('slow'));
  await begin({ ...arrivesAfter(10_000, 'slow'), askPayment });
  const answer = delayAnswer(game, 'pay/checkInfo');
  buy();
  await game.run(2000);
  closeScreens(); // as the login window does when the login has expired
  answer();
  buy();
  await game.run(12_000);
  expect({ payments: askPayment.mock.calls.length, reward: game.sees('120') }).toEqual({ payments: 1, reward: true });
});

test('a payment confirmed after the phone has cancelled the order brings the diamonds, too', async () => {
  await begin({ askPayment: pays('cancelled') });
  const before = diamonds();
  buy();
  await game.run(3000);
  game.server.tell('pay', { uuid: 'late', tradeNo: StoreUtil.tradeNo });
  await game.run(6000);
  expect({ reward: game.sees('120'), diamonds: game.player.diamond }).toEqual({ reward: true, diamonds: before + 120 });
});

test('while the order is slow to create, one loading sign shows', async () => {
  await begin({ askPayment: pays('paid') });
  const arrive = delayAnswer(game, 'pay/queryInfo');
  const shades = () => stage.children.filter(sign => sign.name === 'LOADING' && sign.childAt(0)?.visible).length;
  buy();
  await game.run(2000);
  expect(shades()).toBe(1);
  arrive();
  await game.run(200);
  expect(shades()).toBe(1); // the money is on its way
});

test('a phone that reports "paid" and then "failed" does not block the game', async () => {
  await begin(arrivesAfter(4000, 'slow'));
  const before = diamonds();
  buy();
  await game.run(1500);
  StoreUtil.payFailed();
  await game.run(8000);
  expect({ waits: stage.child('LOADING') !== undefined, diamonds: game.player.diamond }).toEqual({ waits: false, diamonds: before + 120 });
});

test('a purchase repeated after a time-out is paid and delivered once', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('paid'));
  await begin({ askPayment });
  const before = diamonds();
  const { network } = game.server;
  game.server.network = (next, request) => (request.path === 'pay/checkInfo' ? new Promise(() => {}) : network(next, request));
  buy();
  await game.run(22_000);
  game.tapAt(60, 60); // beside the question
  await game.run(100);
  game.server.network = network;
  buy();
  await game.run(2000);
  expect({ payments: askPayment.mock.calls.length, reward: game.sees('120'), diamonds: game.player.diamond }).toEqual({
    payments: 1,
    reward: true,
    diamonds: before + 120,
  });
  expect(stage.child('LOADING')).toBe(undefined);
  buy();
  await game.run(2000);
  expect(askPayment).toHaveBeenCalledTimes(2);
});

test('while the money is on its way a second tap waits for it and pays nothing', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('slow'));
  await begin({ ...arrivesAfter(30_000, 'slow'), askPayment });
  const before = diamonds();
  buy();
  await game.run(22_500);
  expect(game.sees('支付超时!')).toBe(true);
  buy();
  await game.run(10_000);
  expect({ payments: askPayment.mock.calls.length, reward: game.sees('120'), diamonds: diamonds() }).toEqual({
    payments: 1,
    reward: true,
    diamonds: before + 120,
  });
});

test('who has cancelled can buy at once, even if the server has not heard of it, and then waits for the new payment', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('cancelled'));
  await begin({ ...arrivesAfter(60_000, 'slow'), askPayment });
  game.server.network = (next, { path }) => (path === 'pay/payFailure' ? Promise.reject(new Error('cut')) : next());
  buy();
  await game.run(1000);
  game.server.network = next => next();
  askPayment.mockImplementation(pays('slow'));
  for (const payments of [2, 2]) {
    buy();
    await game.run(1000);
    expect(askPayment).toHaveBeenCalledTimes(payments);
    await game.run(22_000);
  }
});

test('money that never comes is awaited for ten minutes, however often the player taps; then she can pay again', async () => {
  const askPayment = vi.fn<System['askPayment']>(pays('slow'));
  await begin({ askPayment, tell: async () => {} });
  for (let minutes = 0; minutes < 15; minutes++) {
    buy();
    await game.run(60_000);
  }
  expect(askPayment).toHaveBeenCalledTimes(2);
});

test('two late payments show the goods of both', async () => {
  await begin(arrivesAfter(4000, 'lost'));
  EventManager.eventDispatcher.offAllOf(calls);
  game.open(FormID.WELFAREMAIN, 1); // there, late goods show at once
  for (const product of ['com.quenra.1', 'com.quenra.2']) {
    StoreUtil.limitBuy(600, 9, product, storeType.PAY, '星钻');
    await game.run(500);
  }
  await game.run(12_000);
  expect(game.sees('120')).toBe(true);
  await game.press(ShowReward.Instance.lbl_mask, 1000);
  expect(game.sees('600')).toBe(true);
});

test("a hero's phone bill that is paid late is confirmed", async () => {
  await begin(arrivesAfter(4000, 'lost'));
  EventManager.eventDispatcher.offAllOf(calls);
  StoreUtil.limitBuy(2500, GoodsType.MONTH_CARD, 'com.quenra.2001', storeType.LIMIT_BAG, '陪伴话费');
  await game.run(5000);
  expect(game.sees('购买成功')).toBe(false);
  await game.run(1000);
  expect(game.sees('购买成功')).toBe(true);
});

test('a late payment for an earlier purchase is reported to the screen that sold it', async () => {
  await begin(arrivesAfter(4000, 'lost'));
  const told: unknown[] = [];
  EventManager.on(EventName.RECHARGE_REFRESH, calls, () => told.push([StoreUtil.mRefreshType, StoreUtil.productId]));
  buy();
  await game.run(1000);
  StoreUtil.limitBuy(3000, 36, 'com.quenra.2000', storeType.MONTH_CARD, '月卡');
  await game.run(15_000);
  expect(told).toEqual([
    [storeType.PAY, 'com.quenra.1'],
    [storeType.MONTH_CARD, 'com.quenra.2000'],
  ]);
});

test('money for an earlier purchase does not change what is being bought, even if a screen fails at the news', async () => {
  await begin({ askPayment: pays('cancelled') });
  const thrown = thrownLater();
  const fail = (): void => {
    throw new Error('a screen');
  };
  EventManager.on(EventName.RECHARGE_REFRESH, calls, fail);
  buy();
  await game.run(3000);
  const { tradeNo } = StoreUtil;
  connectPhone(game, { askPayment: () => new Promise(() => {}) }); // the player is still choosing how to pay
  StoreUtil.limitBuy(3000, 36, 'com.quenra.2000', storeType.MONTH_CARD, '月卡');
  game.server.tell('pay', { uuid: 'late', tradeNo });
  await game.run(15_000);
  expect({ reward: game.sees('120'), bought: StoreUtil.productId, thrown }).toEqual({
    reward: true,
    bought: 'com.quenra.2000',
    thrown: ['a screen'],
  });
});

test('after a reload of the page during the payment, the diamonds are there', async () => {
  await begin({ askPayment: pays('slow') });
  const before = diamonds();
  const { userId } = game.player;
  buy();
  await game.run(1000);
  forgetPlayer();
  await game.run(10_000);
  expect(diamonds()).toBe(before);
  CommonParams.userID = userId;
  UserDataReload.reloadWealthNum();
  await game.run(100);
  expect(game.player.diamond).toBe(before + 120);
});

test('after 21 checks without a payment the wait ends, and the next order has as many', async () => {
  await begin({ askPayment: pays('slow'), tell: async () => {} });
  const asked: string[] = [];
  game.server.network = (next, { path, text }) => {
    if (path === 'pay/checkInfo') asked.push(text);
    return next();
  };
  for (const product of ['com.quenra.1', 'com.quenra.2']) {
    StoreUtil.limitBuy(600, 9, product, storeType.PAY, '星钻');
    await game.run(22_500);
    const times = asked.filter(text => text.endsWith(StoreUtil.tradeNo)).length;
    expect({ times, message: game.sees('支付超时!') }).toEqual({ times: 21, message: true });
  }
});

test('a payment that the phone reports twice shows one reward', async () => {
  await begin({ askPayment: pays('paid') });
  buy();
  await game.run(2000);
  ShowReward.Instance.close();
  await game.run(500);
  StoreUtil.paySucceed();
  await game.run(3000);
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('without a phone nothing is bought', async () => {
  await begin();
  globalThis.nativeSide = undefined;
  buy();
  await game.run(100);
  expect({ refreshType: StoreUtil.mRefreshType, loading: stage.child('LOADING'), diamonds: diamonds() }).toEqual({
    refreshType: storeType.NULL,
    loading: undefined,
    diamonds: game.player.diamond,
  });
});

test('a pack with a stone is paid after the stone is selected', async () => {
  await begin();
  const bag = {
    bagId: 'com.quenra.1',
    bagType: STONE_BAG,
    bagInfoType: 0,
    showInfo: '许愿礼包',
    rmb: 600,
    discountRmb: 600,
    leftTime: 0,
    bagInfoList: [],
  };
  AskShowGoodInfo.Instance.showSpendBox({ ...bag, bagInfoList: [{ type: 49, id: 490001, num: 10 }] });
  const buyBag = async () => {
    StoreUtil.limitBuy(600, STONE_BAG, 'com.quenra.1', storeType.GIFT, '许愿礼包');
    await game.run(400);
  };
  await buyBag();
  expect({ message: game.sees('请先选择月丘石'), hasPaid: calls.some(call => call.startsWith('doPay')) }).toEqual({
    message: true,
    hasPaid: false,
  });
  game.tap(AskShowGoodInfo.Instance.list_good.getCell(1)!);
  const picked: string[] = [];
  let result = false;
  game.server.network = (next, { path, text }) => {
    if (path !== 'pay/selectBagStarMeterial') return next();
    picked.push(text);
    return JSON.stringify({ success: 1, data: { result } });
  };
  await buyBag();
  expect({ message: game.sees('购买失败！'), hasPaid: calls.some(call => call.startsWith('doPay')) }).toEqual({
    message: true,
    hasPaid: false,
  });
  result = true;
  await buyBag();
  expect(picked[1]).toContain('meterialId=50');
  expect(calls.some(call => call.startsWith('doPay'))).toBe(true);
});
