import { beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '../../src/core/GameUtil';
import { files } from '../../src/engine/files';
import { Set_name } from '../../src/windows/Set_name';
import { play, type Game } from '../play';

let game: Game;
const dialog = () => Set_name.Instance;
const goesOn = vi.fn<() => void>();

beforeEach(async () => {
  game = await play({ account: 'new' });
  goesOn.mockReset();
});

/** Fills in the names beyond the limits of the fields, as a browser's autocomplete may do. */
async function sayName(firstName: string, lastName: string): Promise<void> {
  dialog().txtInput_first_name.text = firstName;
  dialog().txtInput_name.text = lastName;
  game.tap(dialog().btn_sure);
  await game.run(100);
}
async function sayCatName(name: string): Promise<void> {
  dialog().input_cat_name.text = name;
  game.tap(dialog().btn_cat_sure);
  await game.run(100);
}

test.each([
  [' 阮 ', ' 棠 ', '阮棠'],
  ['欧阳', '以宁以宁', '欧阳以宁以宁'],
  ['🌙', '🌟🌟', '🌙🌟🌟'], // an emoji counts as two characters
  ['$', '&<b>', '$&<b>'],
])('the heroine "%s" "%s" is called %s', async (firstName, lastName, name) => {
  dialog().showName(goesOn);
  await game.run(600);
  await sayName(firstName, lastName);
  expect(goesOn).toHaveBeenCalledOnce();
  expect(GameUtil.nameReplaceHandler('你好，[%NICK%]。')).toBe(`你好，${name}。`);
  expect(dialog().displayed).toBe(true); // the dialog fades out while the story goes on
  await game.run(600);
  expect(dialog().displayed).toBe(false);
});

test.each([
  ['', '棠', '姓氏不能为空'],
  [' 　', '棠', '姓氏不能为空'],
  ['欧阳阳', '棠', '姓氏不能为空，也不能超过 2 个字'],
  ['阮', '  ', '名字至少要有 1 个字'],
  ['阮', '五个字名字', '名字最多 4 个字'],
  ['官', '方', '名字里有不能使用的词'],
])('the heroine "%s" "%s" reads: %s', async (firstName, lastName, tip) => {
  dialog().showName(goesOn);
  await game.run(600);
  await sayName(firstName, lastName);
  expect(game.sees(tip)).toBe(true);
  expect({ goesOn: goesOn.mock.calls.length, lastName: game.player.lastName, field: dialog().txtInput_name.text }).toEqual({
    goesOn: 0,
    lastName: '',
    field: lastName,
  });
});

test.each([
  [' 团子', ' 团子', ''],
  ['🐱', '🐱', ''],
  ['五个字的猫', '', '名字最多 4 个字'],
  ['    ', '', '名字至少要有 1 个字'],
  ['客服', '', '名字里有不能使用的词'],
])('the cat "%s" is called "%s" and the tip is "%s"', async (written, name, tip) => {
  dialog().showCatName(goesOn);
  await game.run(600);
  await sayCatName(written);
  expect({ name: game.player.petName, goesOn: goesOn.mock.calls.length, tip: tip === '' || game.sees(tip) }).toEqual({
    name,
    goesOn: name ? 1 : 0,
    tip: true,
  });
});

test('the dice button suggests names once their list is loaded', async () => {
  dialog().showName(goesOn);
  dialog().btn_random_name.event('click');
  expect(dialog().txtInput_name.text).toBe('');
  await game.run(600);
  game.tap(dialog().btn_random_first_name);
  game.tap(dialog().btn_random_name);
  expect(dialog().txtInput_first_name.text).toMatch(/^.{1,2}$/);
  expect(dialog().txtInput_name.text).toMatch(/^.{2}$/);
});

test('the dice button works also when the dialog has opened on a broken line', async () => {
  const read = vi.spyOn(files.machine, 'read').mockRejectedValue(new Error('cut'));
  dialog().showName(goesOn);
  await game.run(8000);
  read.mockRestore();
  await game.run(3000);
  game.tap(dialog().btn_random_name);
  expect(dialog().txtInput_name.text).toMatch(/^.{2}$/);
});

test('a name is sent once, and without a network it stays in its fields', async () => {
  const asked: string[] = [];
  game.server.network = (_next, { path }) => {
    asked.push(path);
    throw new Error('cut');
  };
  dialog().showName(goesOn);
  await game.run(600);
  await sayName('阮', '棠');
  expect(() => game.tap(dialog().btn_sure)).toThrow('disabled');
  expect([goesOn.mock.calls.length, dialog().txtInput_name.text]).toEqual([0, '棠']);
});

test('the next question of the story may open while the dialog still fades out', async () => {
  dialog().showName(() => dialog().showCatName(goesOn));
  await game.run(600);
  await sayName('阮', '棠');
  await game.run(600);
  expect({ dialog: dialog().displayed, cat: dialog().box_cat.visible, player: dialog().box_people.visible }).toEqual({
    dialog: true,
    cat: true,
    player: false,
  });
  await sayCatName('团子');
  expect(goesOn).toHaveBeenCalledOnce();
});
