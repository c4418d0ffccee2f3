import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from '../../tools/project.mjs';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser?.close());

type Spot = readonly [x: number, y: number];
/** Draws a line over the glass. */
type Stroke = (from: Spot, to: Spot) => Promise<void>;

const way = ([fromX, fromY]: Spot, [toX, toY]: Spot): Spot[] =>
  [0.25, 0.5, 0.75, 1].map(share => [fromX + (toX - fromX) * share, fromY + (toY - fromY) * share]);

const mouse =
  ({ mouse: hand }: Page): Stroke =>
  async (from, to) => {
    await hand.move(...from);
    await hand.down();
    for (const spot of way(from, to)) await hand.move(...spot);
    await hand.up();
  };

async function finger(page: Page): Promise<Stroke> {
  const glass = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...spots: Spot[]) =>
    glass.send('Input.dispatchTouchEvent', { type, touchPoints: spots.map(([x, y]) => ({ x, y })) });
  return async (from, to) => {
    await touch('touchStart', from);
    for (const spot of way(from, to)) await touch('touchMove', spot);
    await touch('touchEnd');
  };
}

test('with mouse and finger she draws the room round, turns a page and mends a mirror', async () => {
  const phone = await browser.newContext({ viewport: { width: 1560, height: 720 }, hasTouch: true, deviceScaleFactor: 0.5 });
  const page: Page = await openGame(phone, inject('address'), { account: 'walker' });
  const errors: Error[] = [];
  page.on('pageerror', error => errors.push(error));

  const reach = async (name: string): Promise<Spot> => {
    const { x, y } = await page.evaluate(node => globalThis.inPage.reach(node), name);
    return [x, y];
  };
  const tap = async (name: string): Promise<void> => page.mouse.click(...(await reach(name)));
  const readUntil = async (name: string): Promise<void> => {
    for (let lines = 0; !(await page.evaluate(node => globalThis.inPage.comes(node), name)); lines++) {
      if (lines > 150) throw new Error(`The story does not come to ${name}`);
      await page.touchscreen.tap(780, 60);
    }
  };
  const [byMouse, byFinger] = [mouse(page), await finger(page)];
  const room = 'panel_lsj';

  await tap('lbl_fast_login');
  await readUntil('img_help_tips');
  await tap('img_help_tips');

  await byMouse([400, 600], [1300, 60]); // the book lies in the lower left corner of the room
  await tap('img_book');
  await readUntil('swipe');
  await byFinger([1000, 300], [760, 300]);
  await readUntil(room);

  await byFinger([1100, 600], [500, 400]);
  await tap('img_debris_1');
  await readUntil('PrefaceChapterDebris');
  for (const [piece, stroke] of [
    ['img_2', byFinger],
    ['img_3', byMouse],
    ['img_1', byFinger],
  ] as const)
    await stroke(await reach(piece), [780, 360]);
  await readUntil(room);

  expect(errors).toEqual([]);
}, 600_000);
