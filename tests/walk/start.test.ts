import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from '../../tools/project.mjs';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** Takes away what the browsers' libraries have learned since the oldest phones that we serve: Chrome 97 and iOS 15.4. */
function forget(): void {
  const news: [object, ...string[]][] = [
    [Array, 'fromAsync'],
    [Array.prototype, 'toSorted', 'toReversed', 'toSpliced', 'with'],
    [String.prototype, 'isWellFormed', 'toWellFormed'],
    [Object, 'groupBy'],
    [Map, 'groupBy'],
    [Set.prototype, 'union', 'intersection', 'difference', 'symmetricDifference', 'isSubsetOf', 'isSupersetOf', 'isDisjointFrom'],
    [
      Object.getPrototypeOf(Object.getPrototypeOf([].values())) as object,
      'map',
      'filter',
      'take',
      'drop',
      'flatMap',
      'toArray',
      'forEach',
      'some',
      'every',
      'find',
      'reduce',
    ],
    [Promise, 'withResolvers', 'try'],
    [AbortSignal, 'any', 'timeout'],
    [AbortSignal.prototype, 'throwIfAborted'],
    [CanvasRenderingContext2D.prototype, 'roundRect'],
    [globalThis, 'structuredClone', 'OffscreenCanvas', 'Iterator'],
  ];
  for (const [owner, ...names] of news) for (const name of names) Reflect.deleteProperty(owner, name);
}

/** With a real finger. */
async function tap(page: Page, name: string): Promise<void> {
  const { x, y } = await page.evaluate(node => globalThis.inPage.reach(node), name);
  await page.mouse.click(x, y);
}

test('a player comes in through splash, advice and login on an old phone, turns it, and leaves again', async () => {
  const phone = await browser.newContext({ viewport: { width: 780, height: 360 } });
  await phone.addInitScript(forget);
  let asked = 0;
  await phone.route('**/src/game.ts*', route => (asked++ ? route.continue() : route.abort())); // the network drops the game's code
  const page: Page = await openGame(phone, inject('address'), { account: 'late' });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));

  await tap(page, 'lbl_fast_login');
  expect(asked).toBeGreaterThan(1);
  await page.evaluate(() => globalThis.inPage.reach('MainRoom'));
  await page.setViewportSize({ width: 360, height: 780 });
  await page.waitForFunction(() => document.querySelector<HTMLElement>('.stage')?.style.transform.includes('90deg'));
  await tap(page, 'img_head');
  await tap(page, 'btn_logout');
  await page.waitForSelector('dialog'); // the phone asks who plays next
  expect(errors).toEqual([]);
});
