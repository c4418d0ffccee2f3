import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from '../../tools/project.mjs';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** With a real finger. */
async function tap(page: Page, name: string): Promise<void> {
  const { x, y } = await page.evaluate(node => globalThis.inPage.reach(node), name);
  await page.mouse.click(x, y);
}

test('a player comes in through splash, advice and login, turns her phone, and leaves again', async () => {
  const page: Page = await openGame(browser, inject('address'), { account: 'late', width: 780, height: 360 });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));

  await tap(page, 'lbl_fast_login');
  await page.evaluate(() => globalThis.inPage.reach('MainRoom'));
  await page.setViewportSize({ width: 360, height: 780 });
  await page.waitForFunction(() => document.querySelector<HTMLElement>('.stage')?.style.transform.includes('90deg'));
  await tap(page, 'img_head');
  await tap(page, 'btn_logout');
  await page.waitForSelector('dialog'); // the phone asks who plays next
  expect(errors).toEqual([]);
});
