import { expect, test, vi } from 'vitest';
import { ATM } from '../../../src/active/later/ATM';
import { ComputerInput } from '../../../src/active/later/ComputerInput';
import { EvidenceNote } from '../../../src/active/later/EvidenceNote';
import { HouseEntrance } from '../../../src/active/later/HouseEntrance';
import { RoomExploration } from '../../../src/active/later/RoomExploration';
import { RoomExplorationTwo } from '../../../src/active/later/RoomExplorationTwo';
import { Feed_cat_food, Key_move, Pick_up_bank_card, Pry_floor } from '../../../src/active/later/tray';
import { Active_bag } from '../../../src/active/aids/Active_bag';
import { GuideClick } from '../../../src/common/guide/GuideClick';
import { stage } from '../../../src/engine/Stage';
import { NetDao } from '../../../src/net/NetDao';
import { AFTER, sceneStep, playScene, line } from '../playScene';

test('a cash machine: the card, the number, the balance, a line of the story, then the card again', async () => {
  const told = vi.spyOn(NetDao, 'plot_addInteractRecord');
  const { game, scene, next } = await playScene(sceneStep('ATM'), line('七位数。'), sceneStep('ATM'));
  const machine = scene(ATM);
  const key = (digit: string): void => game.tap(machine.child(digit, true)!);
  const { box_1, box_2 } = Active_bag.Instance;
  await game.run(1100);
  key('5');
  await game.press(box_2);
  await game.press(machine.box_zhitiao);
  expect([box_1, box_2].map(slot => slot.visible)).toEqual([true, true]);
  await game.press(box_1);
  await game.press(machine.img_card);
  for (const digit of '111') key(digit);
  await game.press(machine.btn_txt_10, 300);
  expect(game.sees('密码不对')).toBe(true);
  game.tap(machine.btn_txt_11);
  for (const digit of '5928475') key(digit);
  expect(machine.txt_password.text).toBe('592847');
  game.tap(machine.btn_check_pwd);
  await game.press(machine.btn_query, 500);
  expect(game.sees('七位数')).toBe(true);
  await next();
  await game.run(300);
  await game.press(machine.btn_exit, 1200);
  expect(box_1.visible).toBe(true);
  const { x, y } = box_1.localToGlobal({ x: 70, y: 70 });
  game.tapAt(x, y);
  expect(box_1.visible).toBe(true); // the object stays in the tray
  await game.run(2300);
  expect(game.sees(AFTER)).toBe(true);
  expect({ machineDestroyed: machine.destroyed, activeBag: Active_bag.Instance.displayed }).toEqual({
    machineDestroyed: true,
    activeBag: false,
  });
  expect(told.mock.calls.map(([record]) => record.interactType)).toEqual([1, 2]);
});

test('in a narrower window the tray stays in reach, and the guide points at its object', async () => {
  const { game, next } = await playScene(line('卡。'), sceneStep('ATM'));
  await next();
  await game.run(3000);
  stage.size(1280, 720);
  const { box_1 } = Active_bag.Instance;
  const { x, y } = box_1.middleOnStage;
  const { img_mouse } = GuideClick.Instance;
  expect({ pointer: img_mouse.displayed, x: img_mouse.x, y: img_mouse.y }).toEqual({ pointer: true, x, y });
  game.tap(box_1);
  stage.size(1560, 720);
  expect(box_1.visible).toBe(false);
});

test('the guide does not point at an object that was taken before the tray opened', async () => {
  const { game, next } = await playScene(line('卡。'), sceneStep('ATM'));
  await next();
  await game.run(450);
  game.tap(Active_bag.Instance.box_1); // the object still moves
  await game.run(3000);
  expect(GuideClick.Instance.displayed).toBe(false);
});

test('a locked computer asks for the name of the bird and the place where it ran', async () => {
  const { game, scene, chapter } = await playScene(sceneStep('COMPUTERINPUT'));
  const { lbl_click, btn_box, btn_enter, btn_delete, lbl_password } = scene(ComputerInput);
  const type = (word: string): void => {
    for (const letter of word) game.tap(btn_box.children.find(key => (key as unknown as { label: string }).label === letter)!);
  };
  await game.run(600);
  await game.press(lbl_click);
  const says = async (what: string): Promise<void> => {
    await game.run(300);
    expect(game.sees(what)).toBe(true);
    await game.run(2000);
  };
  game.tap(btn_enter);
  await says('先输入密码');
  type('MISTPLOVERXYZ');
  await says('最多十二个字母');
  expect(lbl_password.text).toBe('MISTPLOVERXY');
  game.tap(btn_enter);
  await says('密码不对，再看看提示');
  for (let i = 0; i < 13; i++) game.tap(btn_delete);
  type('PLOVERMIST');
  await game.press(btn_enter, 1000);
  expect(game.sees(AFTER)).toBe(true);
  expect(chapter.sceneBg.skin).toBe('');
});

test('a loose board gives way to a knife that comes near, and light comes out', async () => {
  const { game, scene, take, pull, lift, chapter } = await playScene(sceneStep('PRY_FLOOR'));
  const floor = scene(Pry_floor);
  await game.run(1100);
  await take(Active_bag.Instance.box_1);
  await pull({ x: -260, y: 20 });
  lift();
  await game.run(600);
  expect({ knife: floor.img_knife.visible, floorX: floor.img_floor.x }).toEqual({ knife: true, floorX: 769 });
  await take(floor.img_knife);
  await pull({ y: -700 });
  lift();
  await take(floor.img_knife); // objects below the menu can be taken, too
  await pull({ x: -400, y: 450 });
  lift();
  await game.run(500 + 1900);
  expect(game.sees(AFTER)).toBe(true);
  await game.run(1000);
  expect(floor.destroyed).toBe(true);
  expect(chapter.sceneBg.name).toContain('baoxiang');
});

test('a bowl has to be full before a tap continues', async () => {
  const { game, scene, take, pull, lift } = await playScene(sceneStep('FEED_CAT_FOOD'));
  const { food_two } = scene(Feed_cat_food);
  await game.run(1100);
  game.tapAt(300, 300);
  await take(Active_bag.Instance.box_1);
  await pull({ x: -650, y: 300 });
  lift();
  await game.run(700);
  expect(food_two.alpha).toBe(1);
  expect(game.sees(AFTER)).toBe(false);
  game.tapAt(300, 300);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('a card under a bowl is put into the tray once', async () => {
  const { game, scene } = await playScene(sceneStep('PICK_UP_BANK_CARD'));
  const { img_small_card } = scene(Pick_up_bank_card);
  await game.run(600);
  game.tap(img_small_card);
  await game.press(img_small_card, 3300);
  expect(Active_bag.Instance.box_1.visible).toBe(true);
  await game.run(1500);
  expect(game.sees(AFTER)).toBe(true);
});

test('the paper can be read when the key no longer covers it', async () => {
  const { game, scene } = await playScene(sceneStep('KEY_MOVE'));
  const { img_key, img_empteyPaper, img_paper } = scene(Key_move);
  await game.run(600);
  await game.press(img_key, 1100);
  await game.press(img_empteyPaper);
  await game.press(img_paper, 1500);
  expect(game.sees(AFTER)).toBe(true);
});

test('a note is read, the story goes on below it, and a flashlight shows its hidden text', async () => {
  const { game, scene, take, pull, lift, next } = await playScene(
    sceneStep('EVIDENCENOTE'),
    line('是要我寄的。'),
    sceneStep('EVIDENCENOTE'),
  );
  const note = scene(EvidenceNote);
  await game.run(600);
  expect({ left: note.img_left.visible, right: note.img_right.visible, end: note.img_end.visible }).toEqual({
    left: false,
    right: true,
    end: false,
  });
  await game.press(note.img_right);
  await game.press(note.img_left, 100);
  await game.press(note.img_end, 700);
  expect(note.img_right.displayed).toBe(false);
  expect(game.sees('是要我寄的')).toBe(true);
  await next();
  await game.run(1300);
  await take(Active_bag.Instance.box_1);
  await pull({ x: -500, y: 100 });
  lift();
  await game.run(2600);
  await game.press(note.img_evidence, 2600);
  expect(game.sees(AFTER)).toBe(false);
  game.tapAt(700, 300);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('the key is found only under the third tuft, and then also by a finger that ends a little below it', async () => {
  const { game, scene } = await playScene(sceneStep('HOUSTENTRANCE'));
  const { img_key, img_grass_1, img_grass_3 } = scene(HouseEntrance);
  await game.run(600);
  const { x, y } = img_key.middleOnStage;
  const tapBelow = async (): Promise<void> => {
    game.tapAt(x, y + 25);
    await game.run(2300);
  };
  await tapBelow();
  expect(game.sees(AFTER)).toBe(false);
  game.tap(img_grass_1);
  await game.press(img_grass_3);
  await tapBelow();
  expect(game.sees(AFTER)).toBe(true);
});

test('a bedroom: shelf, wardrobe, and four things at the bed in any order', async () => {
  const { game, scene } = await playScene(sceneStep('ROOMEXPLORATION'));
  const room = scene(RoomExploration);
  const tap = (node: Parameters<typeof game.press>[0], ms = 1200): Promise<void> => game.press(node, ms);
  await game.run(600);
  await tap(room.lbl_click_shelf);
  expect(room.tip_text.text).toBe('全是剧本。哪一本上都没有他的名字。');
  await tap(room.img_bookshelf);
  await tap(room.lbl_bed_click);
  await tap(room.lbl_photo);
  for (const side of [room.img_kuang, room.img_zheng_kuang, room.img_bei_kuang]) await tap(side);
  await tap(room.img_pillow);
  await tap(room.img_flashlight, 2200);
  await tap(room.lbl_night_stand);
  await tap(room.lbl_light);
  expect(room.border.alpha).toBe(1);
  await tap(room.lbl_bed_control);
  await tap(room.lbl_wordrobe_click);
  await tap(room.img_wordrobe);
  await tap(room.lbl_clothe);
  await tap(room.img_key);
  expect(game.sees(AFTER)).toBe(false);
  await tap(room.lbl_wordrobe);
  expect(game.sees(AFTER)).toBe(true);
});

test('quick taps on the objects at the bed all count', async () => {
  const { game, scene } = await playScene(sceneStep('ROOMEXPLORATION'));
  const { lbl_bed_click, lbl_light, lbl_night_stand, img_pillow, img_flashlight, lbl_photo, lbl_bed_control, ...room } =
    scene(RoomExploration);
  await game.run(600);
  await game.press(lbl_bed_click, 1200);
  await game.press(lbl_light, 100);
  await game.press(lbl_night_stand, 100);
  await game.press(img_pillow, 1200);
  await game.press(img_flashlight, 2200);
  for (const thing of [lbl_photo, room.img_kuang, room.img_zheng_kuang, room.img_bei_kuang]) {
    await game.press(thing, 1200);
  }
  expect(lbl_bed_control.visible).toBe(true);
});

test('the other bedroom continues after each of three pauses', async () => {
  const again = sceneStep('ROOMEXPLORATIONTWO');
  const { game, scene, take, pull, lift, next } = await playScene(
    again,
    line('一把刀。'),
    again,
    line('半张票。'),
    again,
    line('挖空了。'),
    again,
  );
  const room = scene(RoomExplorationTwo);
  const tap = (node: Parameters<typeof game.press>[0], ms = 700): Promise<void> => game.press(node, ms);
  const goOn = async (said: string): Promise<void> => {
    expect(game.sees(said)).toBe(true);
    await next();
    await game.run(300);
  };
  await game.run(600);
  await tap(room.img_bed_click, 1700);
  await take(Active_bag.Instance.box_1);
  await pull({ x: -600, y: 300 });
  lift();
  await game.run(2700);
  await goOn('一把刀');
  await tap(room.lbl_knife_click, 1200);
  await tap(room.img_knife);
  await tap(room.img_knife_paper, 1000);
  await goOn('半张票');
  await tap(room.img_paper, 1200);
  await tap(room.img_shelf_click);
  await tap(room.lbl_dictionary_click, 1200);
  await tap(room.img_dictionary, 1000);
  await goOn('挖空了');
  await tap(room.img_dictionary_note, 800);
  await tap(room.img_note_book, 1300);
  expect(game.sees(AFTER)).toBe(true);
  expect(room.destroyed).toBe(true);
});
