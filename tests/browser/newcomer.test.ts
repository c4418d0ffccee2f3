import { expect, test } from 'vitest';
import { openPhone } from './browser';
import { openGame } from './openGame';

/** The largest number of steps that the bot may take. About 200 are needed. */
const MAX_STEPS = 500;

test('a new player remembers, reads, opens her first chest and wins her first fight', { timeout: 600_000 }, async () => {
  const phone = await openPhone({ viewport: { width: 520, height: 240 } });
  const { page, errors, ask, tap, byFinger } = await openGame(phone, { account: 'newcomer' });
  await tap('lbl_fast_login');
  let moves = 0;
  for (let next; (next = await ask(() => globalThis.driver.botMoves())) && moves < MAX_STEPS; moves++)
    for (const stroke of next) await byFinger(stroke);
  expect(moves).toBeLessThan(MAX_STEPS);
  expect(errors).toEqual([]);
  await page.close(); // otherwise the page would go on drawing
});
