import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { clock, wallClock } from '../../src/engine/Clock';
import { Image } from '../../src/engine/Image';
import { Label } from '../../src/engine/Label';
import { Box, type Node } from '../../src/engine/Node';
import { Panel } from '../../src/engine/Panel';
import { Stage } from '../../src/engine/Stage';
import { tap } from '../helpers/tap';

let stage: Stage;
let heard: string[];

beforeEach(() => {
  stage = new Stage();
  heard = [];
});

const box = (name: string, look: Partial<Box> = {}): Box => Object.assign(new Box(), { name, width: 100, height: 100, ...look });
const note =
  (...types: string[]) =>
  (node: Node) => {
    for (const type of types) node.on(type, heard, () => heard.push(`${node.name} ${type}`));
    return node;
  };

test('a growing text moves the nodes that are anchored to its box, and the box stays centred', () => {
  const toast = stage.addChild(Object.assign(new Box(), { centerX: 0 }));
  const line = toast.addChild(new Box());
  const text = line.addChild(new Label('两颗'));
  const ground = line.addChild(box('ground', { left: -10, right: -10 }));
  const star = line.addChild(box('star', { width: 20, right: 0 }));
  const places = () => [toast.x, ground.width, star.x];
  expect(places()).toEqual([756, 68, 28]);
  text.text = '五颗星星';
  expect(places()).toEqual([732, 116, 76]);
});

test('an anchored node keeps its place when it is scaled, rotated or given another pivot', () => {
  const card = stage.addChild(box('card', { right: 20, bottom: 10, scale: 2 }));
  expect([card.x, card.y]).toEqual([1340, 510]);
  Object.assign(card, { anchorX: 0.5, anchorY: 1 });
  expect([card.x, card.y]).toEqual([1440, 710]);
  stage.size(1280, 720);
  expect([card.x, card.y]).toEqual([1160, 710]);
});

test('a child that is added again is on top of its z-order, without leaving the stage', () => {
  const [bag, tip, bar] = [box('bag'), box('tip', { zOrder: 5 }), box('bar')].map(note('added', 'removed', 'display', 'undisplay'));
  for (const node of [bag!, tip!, bar!]) stage.addChild(node);
  heard.length = 0;
  stage.addChild(bag!);
  expect(stage.children.map(({ name }) => name)).toEqual(['bar', 'bag', 'tip']);
  expect(heard).toEqual([]);
  bag!.addChild(bar!);
  expect(heard).toEqual(['bar removed', 'bar undisplay', 'bar added', 'bar display']);
});

test('a node destroyed on removal still reports that it has left the display', () => {
  const prop = note('undisplay')(stage.addChild(box('prop')));
  prop.on('removed', prop, () => prop.destroy());
  prop.removeSelf();
  expect(heard).toEqual(['prop undisplay']);
});

test.each<[string, Partial<Box>, string[]]>([
  ['a transparent node takes taps', { alpha: 0 }, ['button']],
  ['an invisible one does not', { visible: false }, ['below']],
  ['nor does one that is switched off', { mouseEnabled: false }, ['below']],
  ['one can be open where it is empty', { mouseThrough: true }, ['below']],
  ['an area may lie beside its picture', { x: 300, hitArea: [-300, 0, 60, 60] }, ['button']],
  ['a round one has no corners', { hitArea: [50, 50, 50] }, ['below']],
  ['a turned one is where it is seen', { x: 0, y: 100, rotation: 270 }, ['button']],
  ['a mirrored one too', { x: 100, skewY: 180 }, ['button']],
])('%s', (_what, look, expected) => {
  for (const node of [box('below'), box('button', look)]) stage.addChild(node).on('click', heard, () => heard.push(node.name));
  tap(stage, 5, 5);
  expect(heard).toEqual(expected);
});

test('a tap bubbles from a button to its parents, even when the button was removed, but not to destroyed nodes', () => {
  const screen = note('click')(stage.addChild(box('screen')));
  const row = note('click')(screen.addChild(box('row')));
  const button = note('click')(row.addChild(box('button')));
  button.on('click', null, () => button.removeSelf());
  tap(stage, 50, 50);
  expect(heard.splice(0)).toEqual(['button click', 'row click', 'screen click']);
  row.on('click', null, () => screen.destroy());
  tap(stage, 50, 50);
  expect(heard).toEqual(['row click']);
});

test('a finger that trembles at the edge taps the button that it has pressed, unless something covers that meanwhile', () => {
  const button = note('click')(stage.addChild(box('button')));
  note('click')(stage.addChild(box('next', { x: 100 })));
  const press = (from: number, to: number, meanwhile = (): void => {}) => {
    stage.pointers.down(from, 50, 1);
    meanwhile();
    stage.pointers.move(to, 50, 1);
    stage.pointers.up(to, 50, 1);
    wallClock.step(1000);
    return heard.splice(0);
  };
  expect(press(95, 109)).toEqual([`${button.name} click`]);
  expect(press(95, 120)).toEqual([]);
  expect(press(95, 109, () => note('click')(stage.addChild(box('question', { width: 300 }))))).toEqual([]);
});

test.each([
  ['the mouse', 0],
  ['a finger', 1],
])('a double tap by %s on a back button closes one screen, and a third tap the next one', (_what, id) => {
  const screens = ['room', 'path', 'tree'].map(name => {
    const screen = stage.addChild(Object.assign(new Box(), { name, width: 500, height: 300 }));
    const back = screen.addChild(Object.assign(new Box(), { width: 100, height: 60 }));
    back.on('click', screen, screen.removeSelf);
    return screen;
  });
  const open = () => screens.filter(({ displayed }) => displayed).map(({ name }) => name);
  const press = (x: number, y: number) => {
    stage.pointers.down(x, y, id);
    stage.pointers.up(x, y, id);
    if (id) stage.pointers.cancel(id); // browsers report that a lifted finger has left the page
  };
  press(50, 30);
  wallClock.step(150);
  press(55, 32);
  expect(open()).toEqual(['room', 'path']);
  wallClock.step(400);
  press(50, 30);
  expect(open()).toEqual(['room']);
});

test('quick taps close what they have opened only after a moment, and answer no question before a pause', () => {
  const below = note('click')(stage.addChild(box('below')));
  const opened = note('click')(box('opened'));
  below.on('click', null, () => stage.addChild(opened));
  opened.on('click', opened, opened.removeSelf);
  const tapQuickly = (taps: number, ms = 250) => {
    for (let i = 0; i < taps; i++) {
      tap(stage, 50, 50);
      wallClock.step(ms);
    }
  };
  tapQuickly(4);
  expect(opened.displayed).toBe(true);
  tapQuickly(1);
  expect(opened.displayed).toBe(false);

  stage.pointers.taps.awaitPause(stage.addChild(opened));
  heard.length = 0;
  tapQuickly(20);
  expect(heard).toEqual([]);
  wallClock.step(300);
  tapQuickly(1);
  expect(heard).toEqual(['opened click']);

  stage.pointers.taps.awaitPause(stage.addChild(opened));
  heard.length = 0;
  tapQuickly(3, 400); // this player has seen that her tap did nothing, and tries again
  expect(heard).toEqual(['opened click']);

  stage.pointers.taps.awaitPause(stage.addChild(opened));
  tapQuickly(2);
  opened.removeSelf(); // it has closed by itself
  heard.length = 0;
  tapQuickly(1);
  expect(heard).toEqual(['below click']);
});

test.each([300, 400, 600])('a player who taps every %i ms answers a question within two seconds', interval => {
  tap(stage, 50, 50);
  stage.pointers.taps.awaitPause(note('click')(stage.addChild(box('question'))));
  for (let ms = 0; ms < 2000; ms += interval) {
    stage.pointers.down(50, 50, 1);
    wallClock.step(100); // a real finger stays on the screen for a moment
    stage.pointers.up(50, 50, 1);
    wallClock.step(interval - 100);
  }
  expect(heard).toContain('question click');
});

test('a finger whose end the browser has not reported blocks neither the next one nor the list that it has pulled', () => {
  const list = stage.addChild(Object.assign(new Panel(), { width: 300, height: 200 }));
  list.addChild(box('row', { height: 900 }));
  const button = note('click')(stage.addChild(box('button', { x: 500 })));
  stage.pointers.down(50, 50, 1, true);
  stage.pointers.move(50, 150, 1);
  expect(list.scrollBar.value).toBeLessThan(0);
  stage.pointers.down(550, 50, 2, true);
  stage.pointers.up(550, 50, 2);
  clock.run(2000);
  expect({ heard, pulled: list.scrollBar.value }).toEqual({ heard: [`${button.name} click`], pulled: 0 });
});

test('a released picture keeps its size until it is loaded again', () => {
  const icon = new Image('icon.png');
  icon.textureReady('icon.png', new Texture({ source: new TextureSource({ width: 30, height: 20 }) }));
  stage.addChild(icon);
  expect({ texture: icon.texture, width: icon.width, height: icon.height }).toEqual({ texture: undefined, width: 30, height: 20 });
  icon.skin = 'other.png';
  expect(icon.width).toBe(0);
});
