import { describe, expect, test } from 'vitest';
import type { World } from '../../server/machinery/Feature';
import { features } from '../../server/machinery/features';
import type { Start } from '../../server/machinery/Player';
import { newPlayer } from '../../server/machinery/players';
import { dayOf, isBetween, startOfDay, weekOf } from '../../server/rules/calendar';
import { pick, roll } from '../../server/rules/chance';
import { claim, claimRewards, hasClaimed, isClaimable, rewardStateOf } from '../../server/rules/claims';
import { count, counted } from '../../server/rules/counts';
import { progressOf } from '../../server/rules/progress';
import { grant, multiplied, owned, pay } from '../../server/rules/goods';
import { daysLeft, MONTH_CARD } from '../../server/rules/passes';
import { priceOf } from '../../server/rules/prices';
import { deliver, PAID, productOf } from '../../server/rules/products';
import { refill } from '../../server/rules/refill';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';

const wednesdayNoon = new Date(2030, 4, 15, 12).getTime();
const hours = (num: number) => num * 60 * 60 * 1000;
const nothing: Omit<World, 'now'> = { log: () => {}, storages: new Map(), starTracks: new Map(), sells: [] };
const at = (now: number, more: Partial<World> = {}): World => ({ ...nothing, now, ...more });
const world = at(wednesdayNoon);
const player = (start: Start) => newPlayer(features, start, 1001, wednesdayNoon);

const diamonds = (num: number) => ({ type: GoodsType.DIAMOND, id: 90001, num });
const tins = (num: number) => ({ type: GoodsType.CAT_FOOD, id: 320099, num });

describe('prices', () => {
  test.each([
    ['diamonds', diamonds(681), '1000010'],
    ['cat coins', { type: GoodsType.CATCOIN, id: 0, num: 26_501 }, '1000012'],
    ['moon-hill grass', { type: GoodsType.GRASSNUM, id: 0, num: 41 }, '2700001'],
    ['a good that she never had', tins(1), '1500002'],
  ])('without enough %s the refusal says so', (_, price, code) => {
    expect(() => pay(player('mid'), [price], world)).toThrow(expect.objectContaining({ code }));
  });

  test('a paid amount is subtracted, and counts as spent', () => {
    const mid = player('mid');
    grant(mid, [tins(3)], world);
    pay(mid, multiplied([diamonds(100), tins(1)], 2), world);
    expect({ diamond: mid.user.diamond, diamondCost: mid.user.diamondCost, owned: owned(mid, tins(0), world) }).toEqual({
      diamond: 480,
      diamondCost: 520,
      owned: 1,
    });
    expect(counted(mid, MissionType.COSTDIAMOND, world).today).toBe(200);
  });

  test('an item costs what its row says, and an item without a price is not for sale', () => {
    const late = player('late');
    pay(late, multiplied(priceOf(320001), 3), world);
    expect(late.user.grassNum).toBe(888 - 60);
    for (const id of [330001, 1]) expect(() => priceOf(id)).toThrow(expect.objectContaining({ code: '1500001' }));
  });

  test.each([0, -3, 1.5, NaN])('nobody can buy %d pieces', num => {
    expect(() => multiplied([diamonds(100)], num)).toThrow(expect.objectContaining({ code: '1000008' }));
  });
});

describe('rewards', () => {
  const mental = (num: number) => ({ type: GoodsType.JINGSHEN, id: 0, num });
  test.each([
    [59, 1, undefined],
    [60, 2, { mentalLevel: 2, getPower: 20, powerLimitOri: 100, powerLimitCurrent: 102 }],
    [60 + 80 + 5, 3, { mentalLevel: 3, getPower: 40, powerLimitOri: 100, powerLimitCurrent: 104 }],
  ])('%i mental experience lead a new player to level %i', (num, level, mentalUpgrade) => {
    const fresh = player('new');
    const gains = grant(fresh, [mental(num)], world);
    expect([fresh.user.mentalLevel, gains.mentalUpgrade]).toEqual([level, mentalUpgrade]);
  });

  test.each([
    [1, 7, 0],
    [2, 1, 7 /* the 35th point */],
    [3, 8, 6],
  ])('hero %i with %i more affection rises to level %i', (personId, num, level) => {
    const mid = player('mid');
    Object.assign(mid.user, { feelLu: 34, feelLuLevel: 6 });
    expect(grant(mid, [{ type: GoodsType.GOODFEELVALUE, id: 0, num }], world, personId)).toEqual({ personId, goodFeelUpgrade: level });
  });

  test('a feature can store items that are more than a number', () => {
    const cards: number[] = [];
    const storages = new Map([['13', { owned: () => cards.length, add: (_: unknown, id: number) => void cards.push(id) }]]);
    const late = player('late');
    grant(late, [{ type: GoodsType.CARD, id: 7, num: 1 }], at(wednesdayNoon, { storages }));
    expect([cards, late.goods[7]]).toEqual([[7], undefined]);
  });
});

test('a day begins at five in the morning, and a week on Sunday', () => {
  expect(startOfDay(dayOf(wednesdayNoon))).toBe(wednesdayNoon - hours(7));
  const saturdayNight = wednesdayNoon + hours(3 * 24 + 16);
  expect([weekOf(saturdayNight), weekOf(saturdayNight + hours(1))]).toEqual([weekOf(wednesdayNoon), weekOf(wednesdayNoon) + 1]);
  expect([-1, 0, 1, 2].map(later => isBetween(12, 14, wednesdayNoon + hours(later)))).toEqual([false, true, true, false]);
});

test('actions are counted for today, for the week and for ever', () => {
  const bot = player('new');
  count(bot, MissionType.FEED_CAT, world);
  count(bot, MissionType.FEED_CAT, world);
  const counts = (days: number) => counted(bot, MissionType.FEED_CAT, at(wednesdayNoon + hours(24 * days)));
  expect(counts(0)).toEqual({ today: 2, thisWeek: 2, ever: 2 });
  expect(counts(1)).toEqual({ today: 0, thisWeek: 2, ever: 2 });
  expect(counts(5)).toEqual({ today: 0, thisWeek: 0, ever: 2 });
});

test('a reward is claimed once, a daily one once a day', () => {
  const late = player('late');
  claim(late, 'chest 1');
  expect(() => claim(late, 'chest 1')).toThrow(expect.objectContaining({ code: '1000005' }));
  const today = { on: dayOf(wednesdayNoon) };
  const tomorrow = { on: today.on + 1 };
  claim(late, 'daily', today);
  expect({ today: hasClaimed(late, 'daily', today), tomorrow: hasClaimed(late, 'daily', tomorrow) }).toEqual({
    today: true,
    tomorrow: false,
  });
  expect(() => claim(late, 'daily', { ...today, code: '2600003' })).toThrow(expect.objectContaining({ code: '2600003' }));
});

test('of several rewards all due ones are claimed, and none twice', () => {
  const mid = player('mid');
  const reward = (name: string, num: number, isReached = true) => ({ name, isReached, goods: [diamonds(num)] });
  const rewards = [reward('first', 10), reward('second', 20), reward('third', 40, false)];
  claimRewards(mid, [rewards[0]!], world);
  const { goods } = claimRewards(
    mid,
    rewards.filter(one => isClaimable(mid, one)),
    world,
  );
  expect([goods, mid.user.diamond]).toEqual([[diamonds(20)], 680 + 10 + 20]);
  expect(rewards.map(one => rewardStateOf(mid, one))).toEqual([1, 1, 0]);
  for (const one of rewards) expect(() => claimRewards(mid, [one], world)).toThrow(one.name);
});

test('missions count the actions of today, with one hero or with all, or a reached level', () => {
  const late = player('late');
  const { TOUCH_PERSON, GET_CLUE, MENTALLEVEL, GOODFEELLEVEL } = MissionType;
  const before = progressOf(late, TOUCH_PERSON, world, { time: 'ever' });
  count(late, TOUCH_PERSON, at(wednesdayNoon - hours(24)), { personId: 2 });
  count(late, TOUCH_PERSON, world, { personId: 1, num: 3 });
  grant(late, [{ type: GoodsType.CLUE, id: 330001, num: 2 }], world);
  const today = (kind: MissionType, personId?: number) => progressOf(late, kind, world, { time: 'today', ...(personId && { personId }) });
  expect([today(TOUCH_PERSON), today(TOUCH_PERSON, 2), today(GET_CLUE), today(MENTALLEVEL)]).toEqual([3, 0, 2, 42]);
  expect(progressOf(late, TOUCH_PERSON, world, { time: 'ever' }) - before).toBe(4);
  expect([today(GOODFEELLEVEL), today(GOODFEELLEVEL, 4)]).toEqual([late.user.feelLinLevel, late.user.feelQinLevel]);
});

test("a month card bought again before its end loses no day, and an item that is not offered can't be bought", () => {
  const mid = player('mid');
  const card = { productId: 'card', productType: 3, money: 3000, showInfo: '', goods: [diamonds(300)], pass: MONTH_CARD };
  const sells = [() => [card]];
  const days = (later: number) => daysLeft(mid, MONTH_CARD, at(wednesdayNoon + hours(24 * later)));
  deliver(mid, productOf(mid, 'card', at(wednesdayNoon, { sells })), world);
  expect({ today: days(0), lastDay: days(29), end: days(30), diamond: mid.user.diamond }).toEqual({
    today: 30,
    lastDay: 1,
    end: 0,
    diamond: 980,
  });
  deliver(mid, card, at(wednesdayNoon + hours(24 * 10)));
  expect({ days: days(10), ever: counted(mid, PAID, world).ever }).toEqual({ days: 50, ever: 6000 });
  expect(() => productOf(mid, 'card', world)).toThrow(expect.objectContaining({ code: '2600004' }));
});

test.each([
  [{ num: 3, since: 0 }, 109, { num: 3, since: 109 } /* the player has just spent some */],
  [{ num: 3, since: 100 }, 109, { num: 3, since: 100 }],
  [{ num: 3, since: 100 }, 125, { num: 5, since: 120 }],
  [{ num: 3, since: 100 }, 1000, { num: 10, since: 0 }],
  [{ num: 12, since: 0 }, 150, { num: 12, since: 0 } /* a reward can raise the amount above the limit */],
])('%j, one every 10 up to 10, is after %i %j', (before, now, after) =>
  expect(refill(before, { limit: 10, every: 10 }, now)).toEqual(after),
);

test('random numbers are evenly distributed, and the same for the same player', () => {
  const draws = () => {
    const one = { luck: 7 };
    return Array.from({ length: 6000 }, () => pick(one, ['common', 'rare'], name => (name === 'rare' ? 1 : 5)));
  };
  const rare = draws().filter(name => name === 'rare').length;
  expect(Math.abs(rare - 1000)).toBeLessThan(100);
  expect(draws()).toEqual(draws());
  expect(roll({ luck: 1 })).not.toBe(roll({ luck: 2 }));
});
