/*
 * Pins down the results of the small helpers for time, numbers, copies, chance and affection
 * levels, mostly at the edges where a result changes. The date is fixed, so texts such as today or
 * yesterday come out the same on any day. Chance is fixed in the same way by replacing
 * Math.random, and both are restored after a test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FeelLevelConfig } from '../../src/core/FeelLevelConfig';
import { MathUtil } from '../../src/core/util/MathUtil';
import { ObjectUtil } from '../../src/core/util/ObjectUtil';
import { RandomUtil } from '../../src/core/util/RandomUtil';
import { TimeUtil } from '../../src/core/util/TimeUtil';

/**
 * Months count from 0 as in Date, so at(2021, 2, 5) is the 5th of March, in local time.
 */
const at = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0) =>
  new Date(year, month, day, hour, minute, second).getTime();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: at(2021, 2, 5, 14, 7) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

// Fractions are dropped: 3725.9 seconds are 1 hour, 2 minutes and 5 seconds. GetTimeStrEx has no
// hours, so 6000 seconds read as 100 minutes.
test.each([
  [TimeUtil.formatTime, 65, '01:05'],
  [TimeUtil.formatTime, 3725.9, '1:02:05'],
  [TimeUtil.GetTimeStr, 0, '00:00'],
  [TimeUtil.GetTimeStr, 59, '00:00:59'],
  [TimeUtil.GetTimeStr, 360_000, '100:00:00'],
  [TimeUtil.GetTimeStrEx, 6000, '100:00'],
  [TimeUtil.GetTimeStrEx, -1, '00:00' /* a countdown that was looked at too late */],
])('%o of %d seconds reads %s', (format, seconds, text) => expect(format(seconds)).toBe(text));

// Yesterday goes by the calendar and not by 24 hours: 23:59 on the 4th is only some 14 hours
// before the fixed time. A moment 90 seconds ago counts as one full minute.
test.each([
  [0, ''],
  [at(2021, 2, 5, 15), '刚刚' /* the server's clock may be ahead */],
  [at(2021, 2, 5, 14, 6, 30), '刚刚'],
  [at(2021, 2, 5, 14, 5, 30), '1分钟前'],
  [at(2021, 2, 5, 0, 5), '今天00:05'],
  [at(2021, 2, 4, 23, 59), '昨天23:59'],
  [at(2021, 2, 3, 9, 30), '3/3 09:30'],
  [at(2009, 11, 31, 9, 30), '09/12/31 09:30'],
])('the moment %d reads %s', (time, text) => expect(TimeUtil.timestampFormat(time)).toBe(text));

test.each([
  ['yyyy.MM.dd', '2021.03.05'],
  ['yy/M/d h:mm', '21/3/5 14:07'],
  ['E EE', '五 EE' /* only the first run of a letter is filled */],
  ['EEE q', '星期五 1'],
])('the pattern %s gives %s', (pattern, text) => expect(TimeUtil.millisecondsToDate(Date.now(), pattern)).toBe(text));

test('the phone shows date and time', () => {
  expect(TimeUtil.getSimpleTime()).toBe('14:07');
  expect(TimeUtil.getDateAndWeek()).toBe('03月05号 星期五');
  expect(TimeUtil.getPhoneMoreTime(Date.now())).toBe('5日14点');
  expect(TimeUtil.getMemoryTime(Date.now())).toBe('03.05 Fri');
  expect(TimeUtil.getDateArr(Date.now())).toEqual([2021, 3, 5]);
});

// Cuts towards zero and does not round, which would give 0.325 and -2.
test.each([
  [0.3249, 3, 0.324],
  [-1.7, 0, -1],
])('%d cut to %i decimals is %d', (value, decimals, cut) => expect(MathUtil.exactCount(value, decimals)).toBe(cut));

test('a copy can be changed without touching the record', () => {
  const goods = [{ id: 90_001, parts: [1, 2], note: null }];
  const copy = ObjectUtil.copy(goods);
  expect(copy).toEqual(goods);
  copy[0]!.parts.push(3);
  expect(goods[0]!.parts).toEqual([1, 2]);
});

// Between 1 and 3 the span is 2, so a chance of 0.4 adds 0.8: floor stays at 1 and ceil reaches 2.
// Floor never gives the upper bound, as 0.999 still ends at 2.
test.each([
  [0, { floor: 1, ceil: 1, pick: 'a' }],
  [0.4, { floor: 1, ceil: 2, pick: 'b' }],
  [0.999, { floor: 2, ceil: 3, pick: 'c' }],
])('chance %d gives whole numbers and entries within their bounds', (chance, { floor, ceil, pick }) => {
  vi.spyOn(Math, 'random').mockReturnValue(chance);
  expect({
    floor: RandomUtil.limitFloorInt(3, 1),
    ceil: RandomUtil.limitCeilInt(1, 3),
    item: RandomUtil.randomArray(['a', 'b', 'c']),
  }).toEqual({ floor, ceil, item: pick });
});

// The pairs 103 and 104, and 9216 and 9217, lie on both sides of a threshold. Above the last one
// the level stays at 100.
test.each([
  [-1, 0],
  [0, 1],
  [1, 2],
  [103, 9],
  [104, 10],
  [9216, 99],
  [9217, 100],
  [99_999, 100],
])('an affection of %i is level %i', (amount, level) => expect(FeelLevelConfig.getFeelLevel(amount)).toBe(level));

// Level 100 is the highest, so nothing more is needed there.
test.each([
  [0, 0],
  [1, 1],
  [99, 165],
  [100, 0],
])('level %i needs %i more for the next one', (level, need) => expect(FeelLevelConfig.getNeedFeelNumBuyLev(level)).toBe(need));
