import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from '../../tools/project.mjs';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** She needs about 150 of them. */
const MOST_TAPS = 400;

test('a new player remembers, reads, opens her first chest and wins her first fight', { timeout: 600_000 }, async () => {
  const page: Page = await openGame(browser, inject('address'), { account: 'newcomer', width: 520, height: 240 });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));
  await page.addScriptTag({ type: 'module', url: '/tests/walk/newcomer.ts' });
  await page.waitForFunction(() => globalThis.nextTap);
  await page.evaluate(() => globalThis.inPage.enterGame());
  let taps = 0;
  for (let next; (next = await page.evaluate(() => globalThis.nextTap())) && taps < MOST_TAPS; taps++)
    if (next.at) await page.mouse.click(next.at.x, next.at.y);
  expect(taps).toBeLessThan(MOST_TAPS);
  expect(errors).toEqual([]);
});
