import { afterEach, expect, test } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { storage } from '../../src/engine/Storage';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { PhoneAvatarUI } from '../../src/phone/PhoneAvatarUI';
import { PhonePersonUI } from '../../src/phone/PhonePersonUI';
import { WallpaperPreview } from '../../src/phone/WallpaperPreview';
import { failDownloads } from '../helpers/failDownloads';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => game.end());

const page = () => PhonePersonUI.Instance;

async function open(hero: number, account: 'late' | 'new' = 'late'): Promise<void> {
  game = await play({ account });
  game.open(FormID.PHONE_PERSON_DETAIL, hero);
  await game.run(600);
}

test('the picture of a hero can be changed', async () => {
  await open(4);
  expect(page().img_avatar.skin).toBe('phone/avatar/avatar_4_0.png');
  await game.press(page().img_avatar);
  const { list_avatar, lb_confirm } = PhoneAvatarUI.Instance;
  game.tap(list_avatar.getCell(4)!);
  await game.press(lb_confirm);
  expect(page().displayed).toBe(true);
  expect(page().img_avatar.skin).toBe('phone/avatar/avatar_4_4.png');
});

test('a wallpaper shows on the home screen at once and after a restart, but not for another player', async () => {
  await open(4);
  await game.press(page().list_card.getCell(1)!, 1000);
  const picture = WallpaperPreview.Instance.preview.skin;
  await game.press(WallpaperPreview.Instance.img_wallpaper);
  expect(game.sees('壁纸设置完成')).toBe(true);
  expect(() => game.tap(WallpaperPreview.Instance.img_wallpaper)).toThrow('takes no taps');

  const { img_bg } = LauncherUI.Instance;
  game.open(FormID.PHONE_PARTNER);
  expect(img_bg.skin).toBe(picture);
  LauncherUI.Instance.close();
  CommonParams.noticeInfo = undefined; // the state after a new start
  game.open(FormID.PHONE_PARTNER);
  expect(img_bg.skin).toBe(picture);
  LauncherUI.Instance.close();
  CommonParams.userInfo.userId++; // another player on the same device
  game.open(FormID.PHONE_PARTNER);
  expect(img_bg.skin).toBe('res/card/big/card_big_47.jpg');
});

test("a card whose large picture can't be loaded shows a message, and the list stays", async () => {
  await open(4);
  failDownloads('card_big');
  await game.press(page().list_card.getCell(1)!, 4500);
  expect({
    wallpaperPreview: WallpaperPreview.Instance.displayed,
    page: page().displayed,
    message: game.sees('网络不太稳定，请稍后再试一次'),
  }).toEqual({ wallpaperPreview: false, page: true, message: true });
});

test('a wallpaper is set, also when the player goes back before the answer', async () => {
  await open(4);
  await game.press(page().list_card.getCell(1)!, 1000);
  const picture = WallpaperPreview.Instance.preview.skin;
  game.tap(WallpaperPreview.Instance.img_wallpaper);
  await game.press(WallpaperPreview.Instance.toolbar.btn_exit);
  game.open(FormID.PHONE_PARTNER);
  expect(LauncherUI.Instance.img_bg.skin).toBe(picture);
});

test.each([
  ['', 47],
  ['0', 47],
  ['undefined', 47], // stored by an older version when the server sent no value
  ['12', 12],
])('what the device remembers as "%s" shows card %i', async (stored, card) => {
  game = await play({ account: 'late' });
  storage.set('wallpaperId', stored);
  game.open(FormID.PHONE_PARTNER);
  await game.run(300);
  expect(LauncherUI.Instance.img_bg.skin).toBe(`res/card/big/card_big_${card}.jpg`);
});

test('a hero without cards shows a message', async () => {
  await open(2, 'new');
  expect(game.sees('暂时没有获得誓约卡喵~')).toBe(true);
});

test('a late answer does not replace the data of the selected hero', async () => {
  game = await play({ account: 'late' });
  const { network } = game.server;
  let arrives = (): void => {};
  const late = new Promise<void>(done => (arrives = done));
  game.server.network = async next => (await late, next());
  game.open(FormID.PHONE_PERSON_DETAIL, 1);
  await game.run(100);
  game.server.network = network;
  game.open(FormID.PHONE_PERSON_DETAIL, 2);
  await game.run(300);
  arrives();
  await game.run(300);
  expect(page().img_avatar.skin).toBe('phone/avatar/avatar_2_0.png');
  expect(CommonParams.noticeInfo?.['personId']).toBe(2);
});
