import { expect, inject, test } from 'vitest';
import { openPhone } from './browser';

test('the browser leaves quick strokes to the game, and does not scroll the page instead', async () => {
  const phone = await openPhone({ viewport: { width: 780, height: 360 } });
  const page = await phone.newPage();
  await page.goto(`${inject('address')}?account=stroker`);
  // `waitForFunction` and locators would add listeners to the page, after which the browser cancels no touch.
  while (!(await page.evaluate(() => document.querySelector('canvas')))) await page.waitForTimeout(100);
  await page.evaluate(() => addEventListener('pointercancel', () => (document.title = 'cancelled')));

  const session = await phone.newCDPSession(page);
  for (let strokes = 0; strokes < 10; strokes++) {
    const touch = (type: 'touchStart' | 'touchMove', x: number) =>
      session.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 180 }] });
    await Promise.all([touch('touchStart', 300), touch('touchMove', 340)]);
    await page.waitForTimeout(250);
    await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }
  expect(await page.title()).not.toBe('cancelled');
  await phone.close();
});
