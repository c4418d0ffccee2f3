import { afterEach, expect, test } from 'vitest';
import { FormID } from '../../src/core/ids/FormID';
import { stage } from '../../src/engine/Stage';
import { heightOf, PannelMemoryItem } from '../../src/phone/component/PannelMemoryItem';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { MemoryBookUI } from '../../src/phone/MemoryBookUI';
import { PhotoGalleryView } from '../../src/phone/PhotoGalleryView';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => game?.end());

const book = () => MemoryBookUI.Instance;
const viewer = () => PhotoGalleryView.Instance;

async function open(account: 'new' | 'late' = 'late'): Promise<void> {
  game = await play({ account });
  game.open(FormID.PHONE_MEMORY);
  await game.run(600);
}

test('the book opens with the last hero, and another hero can be selected', async () => {
  await open();
  expect({ days: game.sees('128Day'), first: game.sees('第一次'), items: book().panel_list.children.length }).toEqual({
    days: true,
    first: false,
    items: 10,
  });
  await game.press(book().avatar_change, 200);
  await game.press(book().radio_lin);
  expect({ item: game.sees('鸭子八只。她作证。'), avatars: book().avatar_box.visible, days: game.sees('128Day') }).toEqual({
    item: true,
    avatars: false,
    days: true,
  });
  const lines = book().panel_list.children.map(item => (item as PannelMemoryItem).ape_line.visible);
  expect([lines.indexOf(false), lines.length]).toEqual([9, 10]);
  await game.press(book().toolbar.btn_exit);
  expect({ home: LauncherUI.Instance.displayed, book: book().displayed }).toEqual({ home: true, book: false });
});

test('on the first day there is one memory of each hero', async () => {
  await open('new');
  expect({ days: game.sees('1Day'), items: book().panel_list.children.length }).toEqual({ days: true, items: 1 });
});

test('memories that could not be loaded are requested again by a tap on the same hero', async () => {
  game = await play({ account: 'late' });
  const { network } = game.server;
  game.server.network = () => {
    throw new Error('cut');
  };
  game.open(FormID.PHONE_MEMORY);
  await game.run(600);
  game.server.network = network;
  await game.press(book().avatar_change);
  await game.press(book().radio_qin);
  expect(game.sees('128Day')).toBe(true);
});

test('a picture fills the phone; one finger moves it, two turn and pinch it', async () => {
  await open();
  const { displayed: before } = viewer();
  const item = book().panel_list.children.find(one => (one as PannelMemoryItem).img_photo.skin) as PannelMemoryItem;
  book().panel_list.scrollBar.value = item.y;
  await game.run(100);
  await game.press(item);
  const { preview, width, height } = viewer().box_preview;
  expect({ before, after: viewer().displayed }).toEqual({ before: false, after: true });
  for (const wide of [1280, 1560]) {
    stage.size(wide, 720); // the upright phone is as high as the stage is wide
    expect([preview.x, preview.y]).toEqual([360, wide / 2]);
  }
  const fills = [preview.width * preview.scaleX - width, preview.height * preview.scaleY - height].map(Math.round);
  expect({ overlap: Math.max(...fills), isCovered: Math.min(...fills) <= 0 }).toEqual({ overlap: 0, isCovered: true });

  // The phone is rotated: its left is the lower edge of the stage.
  await game.drag(viewer().box_preview, { x: 90, y: -50 });
  expect([preview.x - width / 2, preview.y - height / 2].map(Math.round)).toEqual([50, 90]);
  await game.drag(viewer().box_preview, { x: 700 });
  expect(preview.y).toBe(height);

  const { pointers } = stage;
  pointers.down(700, 360, 1);
  pointers.down(800, 360, 2);
  pointers.move(850, 360, 2);
  expect({ scale: preview.scaleX, rotation: preview.rotation }).toEqual({ scale: 1.5, rotation: 0 });
  pointers.move(700, 510, 2);
  expect({ scale: preview.scaleX, rotation: Math.round(preview.rotation) }).toEqual({ scale: 1.5, rotation: 90 });
  pointers.move(700, 700, 2);
  expect(preview.scaleX).toBe(2);
  pointers.up(700, 700, 2);
  const { x } = preview;
  pointers.move(700, 359, 1); // the finger that stays
  expect(preview.x).toBe(x);
  pointers.up(700, 359, 1);

  await game.press(viewer().exit_btn, 100);
  expect({ viewer: viewer().displayed, multiTouch: pointers.multiTouch, book: book().displayed }).toEqual({
    viewer: false,
    multiTouch: false,
    book: true,
  });
});

test.each([
  [24, false, 110],
  [56, false, 128],
  [24, true, 346],
])('a text %i high (with a picture: %s) needs %i', (text, hasPicture, height) => {
  expect(heightOf(text, hasPicture)).toBe(height);
});
