import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openPage } from '../../tools/project.mjs';

let browser: Browser;
let page: Page;
beforeAll(async () => {
  browser = await openBrowser();
  page = await openPage(browser, inject('address'), { ready: () => document.querySelector('canvas') });
});
afterAll(() => browser?.close());

test('x', async () => {
  await page.waitForTimeout(1000);
  await page.screenshot({ path: 'shots/walk.png' });
  expect(await page.title()).toBe('Orvenna');
});
