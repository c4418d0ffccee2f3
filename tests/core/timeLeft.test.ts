/*
 * Checks which seconds TimeLeft reports to its callback while a started game runs through time.
 * The reports are collected in a list, so a repeated or skipped second shows. The countdown's
 * timers belong to a screen object, and clearing that object's timers ends it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TimeLeft } from '../../src/core/TimeLeft';
import { clock } from '../../src/engine/Clock';
import { play, type Game } from '../play';

let game: Game;
let seen: number[];
let outing: TimeLeft;
const screen = {};

beforeEach(async () => {
  game = await play();
  seen = [];
  outing = new TimeLeft(screen, left => seen.push(left));
});
afterEach(() => game.end());

test('a countdown shows each second once, and ends with 0', async () => {
  outing.start(3.4);
  // Seconds are rounded up: 3.4 is reported as 4, and 0 comes only at the real end.
  await game.run(10_000);
  expect([seen, outing.left]).toEqual([[4, 3, 2, 1, 0], 0]);
});

test('less than a second left still takes a second, so that the server is not asked in every frame', async () => {
  outing.start(0.02);
  await game.run(500);
  expect(seen).toEqual([1]);
  await game.run(600);
  expect(seen).toEqual([1, 0]);
});

// What is left follows the system time, not the frames counted: 3600 less 1800 goes on with 1799.
test.each([
  ['is right after half an hour in the background', 1800, [3600, 1799, 1798]],
  ['is over when its end came meanwhile', 7200, [3600, 0]],
])('a countdown %s', async (_what, away, expected) => {
  outing.start(3600);
  vi.setSystemTime(Date.now() + away * 1000); // time passes without a frame, as in the background
  await game.run(2200);
  expect(seen).toEqual(expected);
});

test('a countdown can be restarted, and ends with the timers of its owner', async () => {
  outing.start(60);
  outing.start(5);
  await game.run(1100);
  clock.clearAll(screen);
  await game.run(5000);
  expect(seen).toEqual([60, 5, 4]);
  outing.start(5);
  outing.stop();
  await game.run(5000);
  // Stopping resets the time left to 0 without reporting it.
  expect([seen.slice(3), outing.left]).toEqual([[5], 0]);
});
