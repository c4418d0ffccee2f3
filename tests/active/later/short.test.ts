import { expect, test, vi } from 'vitest';
import { CountDown } from '../../../src/active/later/CountDown';
import { Box_float, Dragon } from '../../../src/active/later/cutScenes';
import { HouseEntrance } from '../../../src/active/later/HouseEntrance';
import { Black_video, Follow_person } from '../../../src/active/later/phones';
import { Business_tower_choice, Floor_guide, Pick_up_cat, Pick_up_food } from '../../../src/active/later/taps';
import { loader } from '../../../src/engine/Loader';
import { failDownloads } from '../../helpers/failDownloads';
import { AFTER, sceneStep, playScene, line } from '../playScene';

test('a bell rings in the dark until the player catches it', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const { game, scene, chapter } = await playScene(sceneStep('COUNT_DOWN'));
  const { img_click, img_quan, font_number, tip_text } = scene(CountDown);
  game.tapAt(700, 300);
  await game.run(3600);
  expect({ number: font_number.value, click: img_click.visible }).toEqual({ number: '2', click: false });
  await game.run(2500);
  expect(img_click.visible).toBe(true);
  await game.run(2100);
  expect({ click: img_click.visible, tip: tip_text.text }).toEqual({ click: false, tip: '差一点。走廊太黑了。' });
  game.tapAt(200, 650);
  await game.run(600);
  expect(img_quan.rotation).toBeCloseTo((600 / 15_000) * 359, 0); // the dial starts again, too
  await game.run(3000);
  game.tapAt(200, 650);
  expect(game.sees(AFTER)).toBe(false);
  game.tapAt(200, 650);
  await game.run(3600);
  const { x, y } = img_click.localToGlobal({ x: 20, y: 20 });
  for (let taps = 0; taps < 12; taps++) {
    game.tapAt(x, y);
    await game.run(34);
  }
  await game.run(1000);
  expect({ storyGoesOn: game.sees(AFTER), chapter: chapter.displayed }).toEqual({ storyGoesOn: true, chapter: true }); // taps during the dark scene have not skipped the line behind it
});

test('a chest is opened, and the story continues only after the player has seen the cat', async () => {
  const { game, scene, chapter } = await playScene(sceneStep('PICK_UP_CAT'));
  const { img_box_close, box_cat } = scene(Pick_up_cat);
  await game.run(600);
  game.tap(img_box_close);
  game.tapAt(300, 300);
  await game.run(1400);
  game.tapAt(300, 300);
  await game.run(200);
  expect({ catAlpha: box_cat.alpha, storyGoesOn: game.sees(AFTER) }).toEqual({ catAlpha: 1, storyGoesOn: false });
  game.tapAt(300, 300);
  await game.run(500);
  expect(game.sees(AFTER)).toBe(true);
  expect(chapter.sceneBg.name).toContain('pick_up_cat');
});

test('the cat is still seen in its chest after the line has broken, as its picture was downloaded before', async () => {
  const { game, scene, next, chapter } = await playScene(line('箱子在动。'), sceneStep('PICK_UP_CAT'));
  chapter.load('res/image/hudong/pick_up_cat.jpg', { packed: true });
  await game.run(20);
  await next();
  failDownloads('pick_up_cat.jpg');
  await game.run(600);
  await game.press(scene(Pick_up_cat).img_box_close, 1600);
  game.tapAt(300, 300);
  await game.run(500);
  expect(loader.getRes(chapter.sceneBg.skin)).toBeDefined();
});

test('the sixth floor leads back, the fourth floor continues the story', async () => {
  const { game, scene } = await playScene(sceneStep('FLOOR_GUIDE'));
  const tower = scene(Floor_guide);
  await game.run(600);
  await game.press(tower.btn_6_floor, 2600);
  game.tap(tower.btn_back);
  await game.press(tower.btn_4_floor, 2600);
  await game.press(tower.btn_look_comment, 500);
  expect(game.sees(AFTER)).toBe(true);
});

test('the phone shows a figure in black while it records', async () => {
  const { game, scene, take, pull, lift } = await playScene(sceneStep('FOLLOW_PERSON'));
  const film = scene(Follow_person);
  game.tap(film.phone_home);
  await take(film.img_phone);
  await pull({ x: 600 });
  expect(film.img_bth.visible).toBe(false);
  await pull({ x: 120 });
  lift();
  await game.run(600);
  expect([film.img_phone.x, film.img_square.alpha]).toEqual([1044, 1]);
  await game.press(film.img_bth, 1500);
  expect(game.sees(AFTER)).toBe(true);
});

test.each([
  ['a film', 'BLACK_VIDEO', 16_000],
  ['a flashlight that walks', 'FLASH_LIGHT', 6500],
  ['a flashlight that shows', 'SHOW_FLASH_LIGHT', 3300],
])('%s plays to its end by itself', async (_what, type, ms) => {
  const { game, scene } = await playScene(sceneStep(type));
  if (type === 'BLACK_VIDEO') game.tap(scene(Black_video).play_btn);
  await game.run(ms - 1200);
  expect(game.sees(AFTER)).toBe(false);
  await game.run(1800);
  expect(game.sees(AFTER)).toBe(true);
});

test('of two interactive scenes in a row, each gets its own taps', async () => {
  const { game, scene, next } = await playScene(
    sceneStep('HOUSTENTRANCE'),
    sceneStep('PICK_UP_FOOD'),
    sceneStep('BOX_FLOAT'),
    line('它漂着。'),
    sceneStep('BOX_FLOAT'),
    sceneStep('DRAGON'),
    sceneStep('BUSINESS_TOWER_CHOICE'),
  );
  await game.run(600);
  const entrance = scene(HouseEntrance);
  await game.press(entrance.img_grass_3);
  await game.press(entrance.img_key, 2600);
  const { sp_1, sp_2, sp_3, sp_4, sp_5, sp_6, sp_7 } = scene(Pick_up_food);
  for (const cup of [sp_1, sp_2, sp_3, sp_4, sp_5, sp_6, sp_7]) game.tap(cup);
  await game.run(1200);
  expect(game.sees('它漂着')).toBe(true);
  const parcel = scene(Box_float);
  await next();
  await game.run(600);
  expect(parcel.destroyed).toBe(true);
  expect(scene(Dragon).displayed).toBe(true);
  await game.run(5600);
  await game.press(scene(Business_tower_choice).lbl_business, 500);
  expect(game.sees(AFTER)).toBe(true);
});
