import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from '../../tools/project.mjs';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** Waits until a node shows and stands still, and taps it with a real finger. */
async function tap(page: Page, name: string): Promise<void> {
  const place = () => page.evaluate(node => globalThis.inPage.placeOf(node), name);
  let before = await place();
  await page.waitForTimeout(100);
  let now = await place();
  while (!now || before?.x !== now.x || before.y !== now.y) {
    await page.waitForTimeout(100);
    [before, now] = [now, await place()];
  }
  await page.mouse.click(now.x, now.y);
}

test('a player comes in through splash, advice and login, turns her phone, and leaves again', async () => {
  const page: Page = await openGame(browser, inject('address'), { account: 'late' });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));

  await tap(page, 'lbl_fast_login');
  await page.waitForFunction(() => globalThis.inPage.placeOf('MainRoom'));
  await page.setViewportSize({ width: 720, height: 1280 });
  await page.waitForFunction(() => document.querySelector<HTMLElement>('.stage')?.style.transform.includes('90deg'));
  await tap(page, 'img_head');
  await tap(page, 'btn_logout');
  await page.waitForSelector('dialog'); // the phone asks who plays next
  expect(errors).toEqual([]);
});
