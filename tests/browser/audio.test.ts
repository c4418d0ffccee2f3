import type { Page } from 'playwright-core';
import { beforeAll, expect, inject, test } from 'vitest';
import { openPage } from '../../tools/project.mjs';
import { browser } from './browser';

let page: Page;
beforeAll(async () => {
  page = await openPage(browser, `${inject('address')}beside/tests/browser/audio.html`, { ready: () => document.title === 'ready' });
});

test('looped music has no gap', async () => {
  const { loud, steepest } = await page.evaluate(() => globalThis.playLoop());
  expect(loud).toBeCloseTo(16_000 / 32_768, 1);
  // The largest step between two samples of a pure tone of 400 Hz, at 44,100 samples a second or more.
  expect(steepest).toBeLessThan(loud * ((2 * Math.PI * 400) / 44_100) * 1.1);
});

test('a sound reports that it was played to its end', async () => {
  const { heard, seconds } = await page.evaluate(() => globalThis.playOnce());
  expect(heard).toBe(true);
  expect(seconds).toBeGreaterThan(0.2);
});
