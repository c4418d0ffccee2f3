import { afterEach, beforeEach, expect, test } from 'vitest';
import { Clock, clock, STEP } from '../../src/engine/Clock';
import { Ease, easeOf, Tween } from '../../src/engine/Tween';
import { flushPromises } from '../helpers/memoryFolder';
import { thrownLater } from '../helpers/thrownLater';

let heard: unknown[];
const hearer = {
  hear(this: void, ...args: unknown[]): void {
    heard.push(...args);
  },
  hearAgain(this: void, ...args: unknown[]): void {
    heard.push(...args);
  },
};
beforeEach(() => {
  heard = [];
});
afterEach(() => {
  clock.clearAll(hearer);
  clock.scale = 1;
});

test('starting a timer again restarts it, and two methods of an owner have separate timers', () => {
  clock.once(100, hearer, hearer.hear, 'first');
  clock.frameOnce(2, hearer, hearer.hearAgain, 'frames');
  clock.run(60);
  clock.once(100, hearer, hearer.hear, 'second');
  clock.run(60);
  expect(heard).toEqual(['frames']);
  clock.run(50);
  expect(heard).toEqual(['frames', 'second']);
});

test('a loop runs until its owner is cleared, and pauses while the scale is 0', () => {
  clock.loop(100, hearer, hearer.hear, 1);
  clock.run(350);
  clock.scale = 0;
  clock.tick(1000);
  clock.scale = 1;
  expect(heard).toEqual([1, 1, 1]);
  clock.clearAll(hearer);
  clock.run(300);
  expect(heard.length).toBe(3);
});

test('calls deferred to the end of a frame run once, in order, and can cancel each other', () => {
  const own = new Clock();
  own.callLater(hearer, hearer.hear, 'old');
  own.callLater(hearer, hearer.hear, 'new');
  own.callLater(heard, () => {
    own.clearAll(hearer);
    own.callLater(heard, hearer.hear, 'next step');
  });
  own.callLater(hearer, hearer.hearAgain, 'never');
  own.step(STEP);
  expect(heard).toEqual(['new']);
  own.step(STEP);
  expect(heard).toEqual(['new', 'next step']);
});

test('an error in a timer, a deferred call or a tween is reported, and everything else runs on', async () => {
  const thrown = thrownLater();
  const fail = (what: string) => () => {
    throw new Error(what);
  };
  const star = { x: 0 };
  clock.loop(STEP, hearer, fail('loop'));
  clock.frameOnce(2, heard, hearer.hear, 'timer');
  clock.callLater(hearer, fail('later'));
  clock.callLater(heard, hearer.hear, 'later');
  Tween.to({ x: 0 }, { x: 1 }, 1000, { update: fail('tween') });
  Tween.to(star, { x: 1 }, 2 * STEP);
  clock.run(3 * STEP);
  await flushPromises();
  expect(heard).toEqual(['later', 'timer']);
  expect(star.x).toBe(1);
  expect(thrown.toSorted()).toEqual(['later', 'loop', 'loop', 'loop', 'tween']);
});

test('after a long pause the game continues where it was', () => {
  const own = new Clock();
  own.tick(60_000);
  expect(own.now).toBeLessThan(300);
  const before = own.frame;
  for (let i = 0; i < 120; i++) own.tick(1000 / 120); // a display with 120 frames a second
  expect(own.frame - before).toBe(60);
});

test('time in another app does not count for the time-out of a loading story', () => {
  const own = new Clock();
  own.once(5000, hearer, hearer.hear, 'your network is too slow');
  own.pass(15_000);
  expect(heard).toEqual([]);
  for (let i = 0; i < 4; i++) own.pass(1000);
  expect(heard).toEqual(['your network is too slow']);
});

test('a tween reads its start value after its delay, and runs beside other tweens', () => {
  const star = { x: 0, alpha: 0 };
  Tween.to(star, { x: 100 }, 200, { delay: 200, done: () => heard.push('there') });
  Tween.to(star, { alpha: 1 }, 100);
  clock.run(150);
  star.x = 50;
  clock.run(150);
  expect({ x: Math.round(star.x), alpha: star.alpha, heard }).toEqual({ x: 75, alpha: 1, heard: [] });
  clock.run(120);
  expect({ x: star.x, heard, isRunning: Tween.isRunning(star) }).toEqual({ x: 100, heard: ['there'], isRunning: false });
});

test('a tween that is replaced, stopped or paused leaves the value where it is', () => {
  const star = { x: 0 };
  const place = (ms: number) => {
    clock.run(ms);
    return Math.round(star.x);
  };
  Tween.to(star, { x: 100 }, 100, { done: () => heard.push('never') });
  place(50);
  const way = Tween.to(star, { x: 0 }, 100, { replace: true });
  expect(place(50)).toBe(25);
  way.paused = true;
  expect(place(100)).toBe(25);
  way.paused = false;
  Tween.clearAll(star);
  expect([place(100), heard]).toEqual([25, []]);
});

test.each(Object.entries(Ease))('%s begins at 0 and ends at 1', (_name, ease) => {
  expect(ease(0)).toBeCloseTo(0);
  expect(ease(1)).toBeCloseTo(1);
});

test('an unknown easing is linear', () => {
  expect([easeOf('backOut'), easeOf('toString'), easeOf(undefined)]).toEqual(['backOut', 'linearNone', 'linearNone']);
});
