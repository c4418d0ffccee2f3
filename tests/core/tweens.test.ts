/*
 * Plays tween scripts and ready-made effects on a fresh node and reads its opacity or scale at
 * chosen moments. The clock is advanced by hand, so the times within a test add up from one
 * reading to the next. Scripts come from a table that must be loaded first, and one shared
 * callback records when a tween has ended.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { TweentoManager } from '../../src/core/screens/TweentoManager';
import { TweenUtil } from '../../src/core/screens/TweenUtil';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { Tween } from '../../src/engine/Tween';
import { flushPromises } from '../helpers/memoryFolder';

const done = vi.fn<() => void>();
let node: Box;

beforeEach(async () => {
  done.mockReset();
  node = new Box();
  CommonParams.isDebug = false;
  loader.load('res/json/tweento.json');
  await flushPromises();
});

/** Opacity in tenths. */
const alphaAfter = (ms: number): number => {
  // Changes the clock, so the order of the calls matters; rounding to tenths absorbs the few
  // milliseconds by which frames miss the exact time.
  clock.run(ms);
  return Math.round(node.alpha * 10);
};

test('a tween script waits for its delay, moves the node and ends', () => {
  TweentoManager.play(node, 'new_cg_end', done, { delay: 500 });
  // After the delay of 500 ms the node is still opaque, and 500 ms later it is half faded. The
  // last 520 ms leave a little room for the final frame.
  expect([alphaAfter(500), alphaAfter(500), done.mock.calls.length]).toEqual([10, 5, 0]);
  expect([alphaAfter(520), done.mock.calls.length]).toEqual([0, 1]);
});

test('a tween script may have its numbers as texts', () => {
  TweentoManager.play(node, '例子', done);
  expect([alphaAfter(160), alphaAfter(480), alphaAfter(180), done.mock.calls.length]).toEqual([9, 6, 5, 1]);
});

test('a chain of scripts that leads back to its start repeats until the node is cleared', () => {
  TweentoManager.play(node, 'preface_goods_show', done);
  // The node is invisible, visible and invisible again at steps of 1500 ms. A loop has no end, so
  // its callback is never called, not even by clearAll.
  expect([alphaAfter(1500), alphaAfter(1500), alphaAfter(1500)]).toEqual([0, 10, 0]);
  TweentoManager.clearAll(node);
  expect({ alpha: alphaAfter(3000), done: done.mock.calls.length, isRunning: Tween.isRunning(node) }).toEqual({
    alpha: 0,
    done: 0,
    isRunning: false,
  });
});

test.each(['no_such_script', '——剧情——'])('the unknown script "%s" ends at once', id => {
  TweentoManager.play(node, id, done);
  // No time has passed: the callback comes within play, so whoever waits for an unknown script is
  // not held up.
  expect({ doneCalls: done.mock.calls.length, isRunning: Tween.isRunning(node) }).toEqual({ doneCalls: 1, isRunning: false });
});

test('a swing pauses half a second at each end', () => {
  TweentoManager.FadeInAndOut(node, 0.3, 0.8);
  expect([alphaAfter(500), alphaAfter(800), alphaAfter(1200)]).toEqual([8, 6, 3]);
  // 2500 ms have passed and the node is at the low end; the next 500 ms fall into the pause.
  expect([alphaAfter(500), alphaAfter(2000)]).toEqual([3, 8]);
});

test('a number that changes during its pulse pulses again', () => {
  TweenUtil.capitalChange(node, done);
  clock.run(220);
  expect(node.scale).toBeCloseTo(1.4, 1);
  // Comes near the peak of the first pulse. The new pulse replaces it together with its callback,
  // so done is called once, after the second pulse is back at scale 1.
  TweenUtil.capitalChange(node, done);
  clock.run(220);
  expect({ hasGrown: node.scale > 1.3, done: done.mock.calls.length }).toEqual({ hasGrown: true, done: 0 });
  clock.run(220);
  expect({ scale: node.scale, done: done.mock.calls.length }).toEqual({ scale: 1, done: 1 });
});
