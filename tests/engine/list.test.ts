import { beforeEach, expect, test } from 'vitest';
import { clock, wallClock } from '../../src/engine/Clock';
import { Box } from '../../src/engine/Node';
import { Panel } from '../../src/engine/Panel';
import { Stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { View } from '../../src/engine/view';
import { Finger } from '../helpers/Finger';

class ShopUI extends View('ui.test.ShopUI', {
  width: 1560,
  height: 720,
  children: [
    {
      type: 'List',
      name: 'goods',
      width: 220,
      height: 300,
      spaceX: 20,
      spaceY: 10,
      cell: {
        type: 'Box',
        width: 100,
        height: 90,
        children: [
          { type: 'Label', name: 'price' },
          { type: 'Button', name: 'buy', width: 40, height: 20 },
        ],
      },
    },
  ],
}) {}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

let stage: Stage;
let goods: ShopUI['goods'];
let drawn: number[];

beforeEach(() => {
  stage = new Stage();
  ({ goods } = stage.addChild(new ShopUI()));
  drawn = [];
  goods.renderHandler = (cell, index) => {
    drawn.push(index);
    cell.price.text = `${goods.array![index] as number} 金`;
  };
});

const run = (ms: number): void => {
  wallClock.run(ms);
  clock.run(ms);
};

/** Drags over the stage in ten steps, which take `ms` milliseconds together. */
const drag = (from: [number, number], by: [number, number], ms = 0) => {
  const at = (part: number): [number, number] => [from[0] + by[0] * part, from[1] + by[1] * part];
  const finger = new Finger(stage);
  finger.down(...from);
  for (let i = 1; i <= 10; i++) {
    finger.move(...at(i / 10));
    run(ms / 10);
  }
  finger.up(...at(1));
};

test('only cells in view exist, and they are used again', () => {
  goods.array = numbers(1000);
  expect(drawn).toEqual([0, 1, 2, 3, 4, 5]);
  const first = goods.getCell(0)!;
  drawn = [];
  drag([50, 200], [0, -150]);
  expect(goods.scrollBar.value).toBe(150);
  expect(drawn).toEqual([6, 7, 8, 9]);
  expect(goods.cells.map(cell => cell.price.text)).toEqual(['2 金', '3 金', '4 金', '5 金', '6 金', '7 金', '8 金', '9 金']);
  expect(goods.cells).toContain(first);
  goods.scrollTo(999);
  expect({ scrolled: goods.scrollBar.value, startIndex: goods.startIndex }).toEqual({ scrolled: 49_690, startIndex: 992 });
});

test('new entries keep the scroll position; a list that was empty or closed starts at the top', () => {
  const { parent: shop } = goods;
  const firstAfter = (change: () => void): number => {
    goods.array = numbers(100);
    goods.scrollTo(20);
    change();
    goods.array = numbers(90);
    return goods.startIndex;
  };
  const leave = (): void => {
    shop!.removeSelf();
    stage.addChild(shop!);
  };
  expect([firstAfter(() => {}), firstAfter(() => (goods.array = [])), firstAfter(leave)]).toEqual([20, 0, 0]);
});

test('a row that was changed in place, and one that was replaced, are drawn again', () => {
  const rows = numbers(4);
  goods.array = rows;
  drawn = [];
  rows[1] = 50;
  goods.refresh();
  expect([drawn, goods.getCell(1)!.price.text]).toEqual([[0, 1, 2, 3], '50 金']);
  drawn = [];
  goods.changeItem(2, 60);
  expect({ drawn, row: rows[2], price: goods.getCell(2)!.price.text }).toEqual({ drawn: [2], row: 60, price: '60 金' });
  goods.array = undefined;
  expect(goods.cells).toEqual([]);
});

test('a replaced handler never gets the entries of the previous one', () => {
  const fill = (rows: string[]): void => {
    goods.renderHandler = (cell, index) => (cell.price.text = rows[index]!.toUpperCase());
    goods.array = rows;
  };
  fill(['a', 'b', 'c']);
  fill(['d']);
  expect(goods.cells.map(cell => cell.price.text)).toEqual(['D']);
});

test('a tap reports its row, a drag does not tap, and a tap on a scrolling list only stops it', () => {
  goods.array = numbers(1000);
  goods.selectEnable = true;
  const heard: unknown[] = [];
  goods.selectHandler = index => heard.push(`chose ${index}`);
  goods.clickHandler = index => heard.push(index);
  const tap = () => {
    stage.pointers.down(10, 150);
    stage.pointers.up(10, 150);
  };
  tap();
  tap();
  expect(heard.splice(0)).toEqual(['chose 2', 2, 2]);
  drag([10, 250], [0, -200], 100);
  clock.run(100);
  const gliding = goods.scrollBar.value;
  expect(gliding).toBeGreaterThan(250);
  tap();
  clock.run(500);
  expect([heard, goods.scrollBar.value]).toEqual([[], gliding]);
});

test('a flick that is over before the next frame glides on, too', () => {
  goods.array = numbers(1000);
  const finger = new Finger(stage);
  finger.down(10, 250);
  for (const y of [220, 190, 160]) {
    wallClock.pass(16);
    finger.move(10, y);
  }
  finger.up(10, 160);
  clock.run(3000);
  expect(goods.scrollBar.value).toBeGreaterThan(500);
});

test('a slow drag that ends soon after its beginning does not flick the list', () => {
  goods.array = numbers(1000);
  drag([10, 250], [0, -18], 160);
  clock.run(3000);
  expect(goods.scrollBar.value).toBeGreaterThan(18);
  expect(goods.scrollBar.value).toBeLessThan(60);
});

test('a list that glides slowly stands still under a finger, which can tap a row', () => {
  goods.array = numbers(1000);
  const heard: number[] = [];
  goods.clickHandler = index => heard.push(index);
  drag([10, 250], [0, -200], 100);
  clock.run(1200);
  const { value } = goods.scrollBar;
  const finger = new Finger(stage);
  finger.down(10, 150);
  clock.run(500);
  finger.up(10, 150);
  expect([goods.scrollBar.value, heard.length]).toEqual([value, 1]);
});

test('a finger that trembles still taps its row', () => {
  goods.array = numbers(1000);
  const heard: number[] = [];
  goods.clickHandler = index => heard.push(index);
  drag([10, 150], [4, 14]);
  expect([heard, goods.scrollBar.value]).toEqual([[2], 0]);
});

test('while one finger scrolls, another one taps nothing', () => {
  goods.array = numbers(100);
  const button = stage.addChild(new Box()).pos(600, 0).size(100, 100);
  let taps = 0;
  button.on('click', null, () => taps++);
  const tap = () => {
    stage.pointers.down(650, 50, 2);
    stage.pointers.up(650, 50, 2);
  };
  stage.pointers.down(50, 200, 1);
  stage.pointers.move(50, 100, 1);
  tap();
  expect([goods.scrollBar.value, taps]).toEqual([100, 0]);
  stage.pointers.up(50, 100, 1);
  tap();
  expect(taps).toBe(1);
});

test('a list reports where a finger goes down and up', () => {
  goods.array = numbers(4);
  const heard: string[] = [];
  goods.mouseHandler = ({ type }, index) => heard.push(`${type} ${index}`);
  for (const y of [10, 20, 110]) stage.pointers.move(10, y);
  expect(heard).toEqual(['over 0', 'move 0', 'move 0', 'out 0', 'over 2', 'move 2']);
});

test('a list glides to its end, can be pulled a little further and comes back', () => {
  goods.array = numbers(10);
  const { scrollBar } = goods;
  drag([10, 20], [0, 100]);
  expect(scrollBar.value).toBe(-50);
  clock.run(1000);
  expect(scrollBar.value).toBe(0);
  goods.elastic = false;
  drag([10, 20], [0, 100]);
  expect(scrollBar.value).toBe(0);
  stage.pointers.down(10, 20);
  for (const y of [120, 80]) stage.pointers.move(10, y);
  expect(scrollBar.value).toBe(40); // it follows at once when the finger turns back
  stage.pointers.cancel();
  drag([10, 290], [0, -280], 50);
  clock.run(3000);
  expect({ scrolled: scrollBar.value, max: scrollBar.max }).toEqual({ scrolled: 190, max: 190 });
  expect(clock.count).toBe(0);
});

test('a list in the upright phone follows the finger in the direction that the player sees', () => {
  const phone = stage.addChild(new Box()).pos(0, 720).size(720, 1560);
  phone.rotation = 270;
  phone.addChild(goods);
  goods.array = numbers(100);
  drag([200, 700], [-150, 0]); // the phone is rotated, so this is upwards for the player
  expect(goods.scrollBar.value).toBe(150);
});

test('a list without touch scrolling turns whole pages, also a last page that is not full', () => {
  goods.touchScroll = false;
  goods.array = numbers(9);
  drag([10, 250], [0, -200]);
  expect([goods.startIndex, goods.cells.length]).toEqual([0, 6]);
  goods.startIndex = 6;
  expect([goods.startIndex, goods.cells.map(cell => cell.price.text)]).toEqual([6, ['6 金', '7 金', '8 金']]);
});

test('after a scroll during the slide-in, every row is in its place', () => {
  goods.array = numbers(100);
  const cell = goods.getCell(0)!;
  cell.alpha = 0;
  Tween.to(cell, { alpha: 1, y: 0 }, 1000);
  goods.scrollTo(10);
  clock.run(2000);
  for (const [index, each] of goods.cells.entries()) expect([each.alpha, each.y]).toEqual([1, 500 + Math.floor(index / 2) * 100]);
});

test('a list without a size fits its rows, up to the set number', () => {
  const { goods } = new ShopUI();
  Object.assign(goods, { width: NaN, height: NaN, repeatX: 3, repeatY: 2 });
  goods.array = numbers(4);
  expect([goods.width, goods.height]).toEqual([340, 190]);
  Object.assign(goods, { repeatX: 0, repeatY: 1, scroll: 'x' });
  expect([goods.width, goods.height]).toEqual([460, 90]);
});

test('a panel scrolls its content, and an inner list scrolls in its own direction', () => {
  const panel = stage.addChild(new Panel()).size(300, 200);
  const page = panel.addChild(new Box()).size(300, 500);
  const strip = new ShopUI().goods;
  Object.assign(strip, { width: 300, height: 90, repeatY: 1, scroll: 'x', array: numbers(10) });
  page.addChild(strip);
  expect({ child: panel.child(''), parent: page.parent?.parent, height: panel.contentHeight(), max: panel.scrollBar.max }).toEqual({
    child: page,
    parent: panel,
    height: 500,
    max: 300,
  });
  drag([150, 50], [-60, -10]);
  expect({ panel: panel.scrollBar.value, strip: strip.scrollBar.value }).toEqual({ panel: 0, strip: 60 });
  drag([150, 50], [-10, -60]);
  expect({ panel: panel.scrollBar.value, strip: strip.scrollBar.value }).toEqual({ panel: 60, strip: 60 });
  page.height = 210;
  panel.refresh();
  expect(panel.scrollBar.value).toBe(10);
  panel.height = 205; // the window has been resized
  expect(panel.scrollBar.value).toBe(5);
});
