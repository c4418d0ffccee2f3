import { expect, test } from 'vitest';
import type { Feature } from '../../server/machinery/Feature';
import { gather } from '../../server/machinery/features';
import { GameServer } from '../../server/machinery/GameServer';
import { STONE_BAG } from '../../src/common/spending/moonStones';
import { ask, logIn } from '../server/ask';

const files = import.meta.glob<{ feature: Feature }>('../../server/features/*.ts');
const order = (server: GameServer, userCode: number, productId: string) =>
  ask(server, 'pay/queryInfo', { userCode, payType: 3, platform: 1, productType: '', productId, channel: '1' });

test.each<[steps: string, state: -1 | 0 | 2, diamonds: number]>([
  ['', 0, 0],
  ['fails', -1, 0],
  ['pays', 2, 120],
  ['pays pays', 2, 120],
  ['pays fails', 2, 120],
  ['fails pays', 2, 120],
])('after "%s" an order stands at %i and has brought %i diamonds', (steps, state, diamonds) => {
  const server = new GameServer({ log: () => {} });
  const { userId, diamond } = logIn(server, 'late');
  const { tradeNo } = order(server, userId, 'com.quenra.1');
  for (const step of steps.split(' '))
    if (step === 'pays') server.tell('pay', { uuid: 'late', tradeNo });
    else if (step === 'fails') ask(server, 'pay/payFailure', { tradeNo });
  expect(ask(server, 'pay/checkInfo', { tradeNo })).toBe(state);
  expect(server.player('late').user.diamond).toBe(diamond + diamonds);
});

test('the pack brings the chosen stones, for one player only', async () => {
  const goods = [{ type: 49, id: 490001, num: 10 }];
  const bag = { productId: 'com.quenra.1099', productType: STONE_BAG, money: 6800, showInfo: '许愿礼包', goods };
  const stones = async () => ({ feature: { sells: () => [bag] } });
  const server = new GameServer({ log: () => {}, features: await gather({ ...files, 'stones.ts': stones }) });
  const { userId } = logIn(server, 'late');
  const { tradeNo } = order(server, userId, bag.productId);
  expect(ask(server, 'pay/selectBagStarMeterial', { userId, tradeNo, meterialId: 53 }).result).toBe(false);
  expect(ask(server, 'pay/selectBagStarMeterial', { userId, tradeNo, meterialId: 51 }).result).toBe(true);
  server.tell('pay', { uuid: 'late', tradeNo });
  expect(ask(server, 'pay/queryPayGoodId', { userId, tradeNo })).toEqual({ result: true, goodList: [{ type: 51, id: 510001, num: 10 }] });
  expect(goods).toEqual([{ type: 49, id: 490001, num: 10 }]);
});
