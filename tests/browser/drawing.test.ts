import type { Page } from 'playwright-core';
import { beforeAll, expect, inject, test } from 'vitest';
import { openPage } from '../../tools/project.mjs';
import { browser } from './browser';

let page: Page;
beforeAll(async () => {
  page = await openPage(browser, `${inject('address')}beside/tests/browser/drawing.html`, { ready: () => document.title === 'ready' });
});

type ColorAt = readonly [x: number, y: number, color: string];

/** The colours that the browser has really drawn, at the points that `expected` names. */
async function seen(scene: string, expected: readonly ColorAt[]): Promise<ColorAt[]> {
  const points = expected.map(([x, y]) => [x, y] as const);
  const colors = await page.evaluate(([name, places]) => globalThis.colorsAt(name, ...places), [scene, points] as const);
  return points.map(([x, y], i) => [x, y, colors[i]!]);
}

test.each<[string, string, ...ColorAt[]]>([
  ['a picture is cut to a drawn shape', 'disc', [50, 50, '#f00'], [5, 5, '#00f'], [95, 95, '#00f']],
  ['so is a box with its children', 'discOnBox', [30, 30, '#0f0'], [70, 70, '#f00'], [5, 5, '#00f']],
  ['what is cut fades as fast as anything else', 'halfFaded', [50, 50, '#906'], [5, 5, '#00f']],
  ['a mask is stretched to its size', 'stretchedMask', [25, 25, '#00f'], [50, 50, '#f00']],
  ['but for the borders of its grid', 'slicedMask', [5, 5, '#00f'], [15, 15, '#f00'], [85, 85, '#f00']],
  ['a mask may have children', 'maskWithChild', [10, 10, '#f00'], [90, 10, '#f00'], [50, 10, '#00f']],
  ['an empty drawing leaves nothing', 'emptyMask', [50, 50, '#00f']],
  ['nor does a mask without height', 'flatMask', [50, 50, '#00f']],
  ['under a missing picture everything shows', 'missingMask', [50, 50, '#f00']],
  ['a node is cut in a cached one too', 'cachedMask', [50, 50, '#f00'], [5, 5, '#00f']],
  ['a text shows in a cached node at once', 'cachedText', [15, 15, '#fff']],
  ['a text that is being typed shows its first letters', 'typed', [45, 25, '#fff'], [5, 65, '#fff'], [45, 65, '#00f']],
  ['a panel shows what lies in it', 'panel', [25, 25, '#f00'], [75, 25, '#00f']],
  ['also beside a box that turns grey', 'grayInPanel', [25, 10, '#999'], [25, 40, '#f00'], [75, 10, '#00f'], [25, 60, '#00f']],
  ['and when it is tilted', 'tiltedPanel', [50, 35, '#f00'], [20, 10, '#00f'], [80, 60, '#00f']],
  ['a picture turns grey', 'gray', [50, 50, '#999']],
  ['and so does a box', 'grayBox', [50, 50, '#999']],
  ['a node gets darker', 'dark', [50, 50, '#800']],
  ['light shines round a node, not on it', 'glow', [45, 45, '#f00'], [45, 17, '#0f0'], [200, 45, '#00f']],
  ['a blurred node has soft edges', 'blur', [60, 60, '#f00'], [12, 60, '#20d'], [1, 60, '#00f']],
  ['and shows nothing of one that was blurred before', 'smallerBlur', [45, 45, '#f00'], [89, 45, '#00f'], [45, 89, '#00f']],
  ['a figure fades as one picture', 'fadingFigure', [30, 50, '#906'], [60, 25, '#906'], [60, 75, '#906']],
])('%s', async (_what, scene, ...expected) => expect(await seen(scene, expected)).toEqual(expected));

test.each([
  ['a cut follows its mask', 'movingMask'],
  ['a cached node is drawn anew when something in it has changed', 'cached'],
])('%s', async (_what, scene) => {
  const before: ColorAt[] = [
    [25, 25, '#f00'],
    [75, 25, '#00f'],
  ];
  const after: ColorAt[] = [
    [25, 25, '#00f'],
    [75, 25, '#f00'],
  ];
  expect(await seen(scene, before)).toEqual(before);
  expect(await seen(scene, after)).toEqual(after);
});

test('a node that has moved below a cover shows in its new place when the cover is removed', async () => {
  const cover: ColorAt[] = [
    [25, 25, '#0f0'],
    [75, 25, '#0f0'],
  ];
  expect(await seen('covered', cover)).toEqual(cover);
  await seen('movedBelow', []);
  const moved: ColorAt[] = [
    [25, 25, '#00f'],
    [75, 25, '#f00'],
  ];
  expect(await seen('uncovered', moved)).toEqual(moved);
});

test('everything is drawn again after the page has lost the graphics context', async () => {
  const expected: ColorAt[] = [...[2, 77, 84, 157, 197].map(x => [x, 50, '#f00'] as const), [250, 50, '#0f0'], [250, 120, '#00f']];
  expect(await seen('crowd', expected)).toEqual(expected);
  expected.push([50, 140, '#0f0']); // added while the graphics context was lost
  const colors = await page.evaluate(
    async places => {
      await globalThis.loseContext();
      // The colours are read before the next frame, when only what the stage itself has marked as changed is drawn again.
      return globalThis.colorsAt('crowd', ...places);
    },
    expected.map(([x, y]) => [x, y] as const),
  );
  expect(colors).toEqual(expected.map(([, , color]) => color));
});

test('quick taps answer no question that opens in a slow frame, and a tap after a pause does', async () => {
  expect(await page.evaluate(() => globalThis.answersInSlowFrame())).toEqual([0, 1]);
});
