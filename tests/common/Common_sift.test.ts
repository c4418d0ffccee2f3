import { beforeEach, expect, test } from 'vitest';
import type { Common_sift, SiftItem } from '../../src/common/layer/Common_sift';
import { stage } from '../../src/engine/Stage';
import { View } from '../../src/engine/view';
import { play, type Game } from '../play';

let game: Game;
let sift: Common_sift;
/** The indexes that the tabs have reported. */
let told: unknown[];

beforeEach(async () => {
  game = await play();
  class TabbedUI extends View('ui.test.common.TabbedUI', {
    width: 1560,
    height: 720,
    children: [{ type: 'Box', runtime: 'common/layer/Common_sift', name: 'sift_box', x: 40, y: 120, height: 560 }],
  }) {}
  sift = stage.addChild(new TabbedUI()).sift_box;
  told = [];
  sift.on('choose_event', told, index => told.push(['event', index]));
  sift.selectHandler = index => told.push(['handler', index]);
});

const heroes = (...chosen: number[]): SiftItem[] =>
  [1, 2, 3, 4].map((hero, i) => ({ info: `person_name_${hero}`, isChoose: chosen.includes(i) }));
const looks = () => sift.list_sift.cells.map(({ img_choose }) => img_choose.visible);

test('a tap selects another tab; the event is sent first, then the handler is called', async () => {
  sift.init(heroes(0));
  await game.run(400);
  game.tap('陆小川');
  expect(looks()).toEqual([false, true, false, false]);
  expect(told).toEqual([
    ['event', 1],
    ['handler', 1],
  ]);
  game.tap('陆小川');
  expect(told).toHaveLength(2);
});

test('of several selected tabs the last is the current tab; without any, the previous tab stays', async () => {
  const items = heroes(0, 2);
  sift.init(items);
  await game.run(400);
  expect([sift.selectedIndex, looks()]).toEqual([2, [true, false, true, false]]);
  game.tap('林知远');
  expect(items[2]!.isChoose).toBe(false);
  expect(told[0]).toEqual(['event', 0]);

  sift.init(heroes());
  await game.run(400);
  game.tap('林知远'); // the current tab, although no tab is highlighted
  expect(told).toHaveLength(2);
});

test.each([
  [
    3,
    [
      ['event', 3],
      ['handler', 3],
    ],
  ],
  [0, []],
  [-1, []],
  [4, []],
  [undefined, []],
])('selecting tab %s by code is like a tap on it', (index, heard) => {
  sift.selectedIndex = 1; // before the tabs have data
  sift.init(heroes(0));
  sift.selectedIndex = index;
  expect(told).toEqual(heard);
  expect(sift.selectedIndex).toBe(heard.length ? index : 0);
});

test('red dots can be set and removed, and the screen can ask whether there is one', async () => {
  expect(sift.listHavaRedDot()).toBe(false);
  sift.updataOneRedState(0, true);
  sift.init(heroes(0));
  await game.run(400);
  sift.updataOneRedState(9, true);
  expect(sift.listHavaRedDot()).toBe(false);
  sift.updataOneRedState(2, true);
  expect(sift.listHavaRedDot()).toBe(true);
  expect(sift.list_sift.getCell(2)!.img_red.visible).toBe(true);
});

test('the tabs are restored when their screen opens again', async () => {
  sift.init(heroes(0));
  const screen = sift.parent!;
  screen.removeSelf();
  expect(game.sees('顾清晏')).toBe(false);
  stage.addChild(screen);
  expect(game.sees('顾清晏')).toBe(true);
});

test('beside the tabs, taps reach the nodes below', () => {
  sift.init(heroes(0));
  const { x, y } = sift.localToGlobal({ x: 90, y: 78 });
  expect(stage.hit({ x, y })).toBe(sift.parent);
});
