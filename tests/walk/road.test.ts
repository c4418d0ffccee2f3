import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openBrowser } from '../../tools/project.mjs';
import { visit } from './visit';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

/** She needs about 200 moves. */
const MOST = 500;

test('a new player remembers, reads, opens her first chest and wins her first fight', { timeout: 600_000 }, async () => {
  const { errors, ask, tap, byMouse } = await visit(browser, { account: 'newcomer', width: 520, height: 240 });
  await tap('lbl_fast_login');
  let moves = 0;
  for (let next; (next = await ask(() => globalThis.walk.newcomer())) && moves < MOST; moves++)
    for (const stroke of next) await byMouse(stroke);
  expect(moves).toBeLessThan(MOST);
  expect(errors).toEqual([]);
});
