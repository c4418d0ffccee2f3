import { expect, test } from 'vitest';
import { openPhone } from './browser';
import { openGame } from './openGame';

test('with mouse and finger the player turns the view of the room, turns a page and mends a mirror', async () => {
  const phone = await openPhone({ viewport: { width: 1560, height: 720 }, deviceScaleFactor: 0.5 });
  const { page, errors, ask, locate, tap, byMouse, byFinger } = await openGame(phone, { account: 'walker' });
  const readUntil = async (name: string): Promise<void> => {
    for (let lines = 0; !(await ask(node => globalThis.driver.canTap(node), name)); lines++) {
      if (lines > 150) throw new Error(`The story does not come to ${name}`);
      await page.touchscreen.tap(780, 60);
    }
  };
  const room = 'panel_lsj';

  const service = await locate('btn_service');
  for (let taps = 0; taps < 2; taps++) await page.touchscreen.tap(service.x, service.y);
  await page.tap('dialog.phone button.sure'); // the double tap has not closed the dialog of the phone
  await page.waitForSelector('dialog', { state: 'detached' });
  await tap('lbl_fast_login');
  await readUntil('img_help_tips');
  await tap('img_help_tips');

  // The book lies in the lower left corner of the room.
  await byMouse([
    { x: 400, y: 600 },
    { x: 1300, y: 60 },
  ]);
  await tap('img_book');
  await readUntil('swipe');
  await byFinger([
    { x: 1000, y: 300 },
    { x: 760, y: 300 },
  ]);
  await readUntil(room);

  await byFinger([
    { x: 1100, y: 600 },
    { x: 500, y: 400 },
  ]);
  await tap('img_debris_1');
  await readUntil('PrefaceChapterDebris');
  for (const [piece, draw] of [
    ['img_2', byFinger],
    ['img_3', byMouse],
    ['img_1', byFinger],
  ] as const)
    await draw([await locate(piece), { x: 780, y: 360 }]);
  await readUntil(room);

  expect(errors).toEqual([]);
}, 600_000);
