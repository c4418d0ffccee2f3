import { expect, test } from 'vitest';
import { GameServer } from '../../server/index';
import { dayOf } from '../../server/rules/calendar';
import { MONTH_CARD } from '../../server/rules/passes';
import { ask, logIn } from '../server/ask';

const HOUR = 3_600_000;
/** A tin that fills 400 points of the cat's mood. */
const CAN = 320002;

/** A server with an adjustable clock, and a player on it. */
function begin() {
  const time = { now: new Date(2030, 4, 15, 12).getTime() };
  const server = new GameServer({ clock: () => time.now, log: () => {} });
  const { userId } = logIn(server, 'late');
  return { server, time, userId, record: server.player('late'), look: () => ask(server, 'cat/queryCatMainInfo', { userId }) };
}

test('the finds of the cat are reported once, and nineteen cases can be completed', () => {
  const { server, time, userId, record, look } = begin();
  const found = new Set<number>();
  for (let outing = 0; outing < 100; outing++) {
    record.cat.missingMood.num = 0;
    ask(server, 'cat/catOut', { userId, mapId: look().mapId });
    time.now += HOUR;
    for (const { type, id } of look().outRewardList ?? []) if (type === 33) found.add(id);
    expect(look().outRewardList).toEqual([]);
  }
  expect(found.size).toBe(57 - 9); // the account begins with nine clues
  expect(ask(server, 'clue/queryConfigClueCase', { userId }).every(({ culeProcess }) => culeProcess === 100)).toBe(true);
});

test('grass is collected during a weekend only as long as the month card is valid', () => {
  const { server, time, userId, record, look } = begin();
  record.passes[MONTH_CARD] = 1e6;
  look();
  ask(server, 'cat/changeCatAutoState', { userId, catGrassOn: 1 });
  const { grassNum } = record.user;
  time.now += 48 * HOUR;
  const { getGrassNum, automaticGetGrassOn } = look();
  expect({ gained: record.user.grassNum - grassNum, isAutomatic: automaticGetGrassOn, left: look().getGrassNum }).toEqual({
    gained: getGrassNum,
    isAutomatic: 1,
    left: 0,
  });
  expect(getGrassNum).toBeGreaterThan(48 * 60 - 20);
  record.passes[MONTH_CARD] = dayOf(time.now) + 1; // valid until five o'clock tomorrow
  time.now += 48 * HOUR;
  const last = look();
  expect(last.getGrassNum).toBeGreaterThan(16 * 60);
  expect(last.getGrassNum).toBeLessThan(getGrassNum / 2);
  expect({ isAutomatic: last.automaticGetGrassOn, grass: last.grassLocation }).toEqual({ isAutomatic: 0, grass: 20 });
});

test('the cat eats until it is full, and what it refuses is not lost', () => {
  const { server, userId, record } = begin();
  record.cat.missingMood.num = 500;
  record.goods[CAN] = 5;
  const feed = (num: number) => ask(server, 'cat/doFeedCat', { userId, goodsCategory: CAN, num });
  expect([feed(3), record.goods[CAN]]).toEqual([{ result: false, state: 2700009 }, 5]);
  expect([feed(2).result, record.goods[CAN]]).toEqual([true, 3]);
});

test.each([
  ['a cat that is out eats nothing', 'cat/doFeedCat', { goodsCategory: 320001, num: 1 }, 2700005],
  ['a cat that is out is not called', 'cat/catOut', { mapId: 101 }, 2700005],
  ['a cat that is out is not petted', 'cat/doTouchCat', {}, 2700005],
] as const)('%s', (_, path, fields, state) => {
  const { server, userId } = begin();
  ask(server, 'cat/catOut', { userId, mapId: 101 });
  expect(ask(server, path, { userId, ...fields })).toEqual({ result: false, state });
});
