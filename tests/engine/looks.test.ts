import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Image } from '../../src/engine/Image';
import { Box } from '../../src/engine/Node';
import { preparations } from '../../src/engine/redraw';
import { Sprite } from '../../src/engine/Sprite';
import { stage } from '../../src/engine/Stage';

test('a screen can read back `gray` to know a locked state, on pictures and on boxes', () => {
  const star = new Image();
  const cell = new Box();
  cell.addChild(star);
  star.gray = cell.gray = true;
  cell.blur = 3;
  cell.glow = ['#af99ff', 2];
  cell.brightness = -50;
  expect({ star: star.gray, cell: cell.gray, blur: cell.blur, brightness: cell.brightness, fresh: new Box().gray }).toEqual({
    star: true,
    cell: true,
    blur: 3,
    brightness: -50,
    fresh: false,
  });
  cell.gray = false;
  expect(cell.gray).toBe(false);
  cell.destroy();
});

test('a mask takes no taps, does not change the size and stays when the children are removed', () => {
  const card = new Box();
  const picture = card.addChild(new Box()).size(100, 150);
  const mask = new Image();
  mask.size(400, 400).mouseEnabled = true;
  card.mask = mask;
  picture.mouseEnabled = true;
  stage.addChild(card);
  expect([card.width, card.height]).toEqual([100, 150]);
  expect(stage.hit({ x: 50, y: 50 })).toBe(picture);
  card.removeChildren();
  expect(card.children).toEqual([mask]);
  expect(mask.displayed).toBe(true);
  card.destroy();
});

test('a mask that is moved to another parent becomes an ordinary node', () => {
  const [card, other, mask, below] = [new Box(), new Box(), new Image(), new Box()];
  card.mask = mask;
  card.addChildAt(below, 0); // a node added at a fixed place below its siblings
  mask.zOrder = 5;
  other.addChild(mask);
  expect(card.mask).toBeUndefined();
  expect(card.children).toEqual([below]);
  expect(mask.parent).toBe(other);
  expect(mask.display.parent).toBe(other.display);
});

test('a drawing has the size of its shapes, and is empty after `clear`', () => {
  const ring = stage.addChild(new Sprite());
  ring.drawPie([80, 80, 100], [0, 120], '#FF90BF').drawRect([10, 190, 30, 20], '#ffffff80');
  expect([ring.width, ring.height]).toEqual([180, 210]);
  expect([ring.clear().width, ring.height]).toEqual([0, 0]);
  ring.destroy();
});

test('pending redraws of masks and drawings end with their nodes', () => {
  const before = preparations.size;
  const card = stage.addChild(new Box());
  card.mask = new Sprite().drawCircle([50, 50, 50], '#000');
  expect(preparations.size).toBeGreaterThan(before);
  card.removeSelf();
  expect(preparations.size).toBe(before);
  stage.addChild(card).destroy();
  expect(preparations.size).toBe(before);
});

test('a glow filter ends with its node, and leaves no listener on shared textures', () => {
  const listeners = () => Texture.EMPTY.source.listenerCount('change');
  const before = listeners();
  const star = Object.assign(new Box(), { glow: ['#af99ff', 2] as const });
  expect(listeners()).toBeGreaterThan(before);
  star.destroy();
  expect(listeners()).toBe(before);
});
