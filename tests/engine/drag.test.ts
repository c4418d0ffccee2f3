import { afterEach, beforeEach, expect, test } from 'vitest';
import { startDrag, stopDrag } from '../../src/engine/Drag';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { finger } from '../helpers/Finger';

let item: Box;
let heard: string[];

beforeEach(() => {
  item = stage.addChild(new Box());
  item.size(100, 100).mouseEnabled = true;
  heard = [];
  for (const type of ['dragstart', 'dragmove', 'dragend']) item.on(type, heard, () => heard.push(type));
});

afterEach(() => {
  finger.up(0, 0);
  stage.destroyChildren();
});

const place = () => [Math.round(item.x), Math.round(item.y)];

test.each([
  ['the mouse', 0],
  ['the finger', 1],
])('a node follows %s from the touched point until the end of the touch', (_what, id) => {
  item.on('down', null, () => startDrag(item));
  stage.pointers.move(20, 20, id);
  stage.pointers.down(30, 40, id);
  stage.pointers.move(130, 60, id);
  expect(place()).toEqual([100, 20]);
  stage.pointers.up(140, 60, id);
  stage.pointers.move(500, 500, id);
  expect(place()).toEqual([110, 20]);
  expect(heard).toEqual(['dragstart', 'dragmove', 'dragmove', 'dragend']);
});

test('a finger that is down on another control drags the node that the game puts under it', () => {
  const slot = stage.addChild(new Box()).pos(1400, 300).size(100, 100);
  slot.on('down', null, () => {
    item.pos(stage.pointers.last.x, stage.pointers.last.y);
    startDrag(item);
  });
  finger.down(1450, 350);
  finger.move(800, 360);
  expect(place()).toEqual([800, 360]);
});

test.each([
  ['stays in its rectangle', [100, 50, 200, 100], [900, 900], [300, 150]],
  ['slides along a line when that has no height', [82, 561, 225, 0], [200, 10], [200, 561]],
  ['does not leave the line when the height is negative', [0, 30, 1480, -60], [200, 500], [200, 30]],
] as const)('a drag %s', (_what, area, to, end) => {
  finger.down(0, 0);
  startDrag(item, area);
  finger.move(to[0], to[1]);
  expect(place()).toEqual(end);
});

test('in a rotated parent the line is rotated, too', () => {
  const slope = stage.addChild(new Box()).pos(500, 300);
  slope.rotation = 90;
  slope.addChild(item);
  finger.down(500, 300);
  startDrag(item, [0, 0, 200, 0]);
  finger.move(700, 450); // downwards on the stage is along the line
  expect(place()).toEqual([150, 0]);
  expect(item.localToGlobal({ x: 0, y: 0 }).y).toBeCloseTo(450);
});

test('a drag ends by code or when the node leaves the stage, and never begins without a finger', () => {
  startDrag(item);
  expect(heard).toEqual([]);
  finger.down(10, 10);
  startDrag(item);
  stopDrag(item);
  finger.move(50, 50);
  expect(place()).toEqual([0, 0]);
  startDrag(item);
  item.removeSelf();
  finger.move(90, 90);
  expect(place()).toEqual([0, 0]);
  expect(heard).toEqual(['dragstart', 'dragend', 'dragstart', 'dragend']);
});

test('neither a second finger nor a mouse that leaves the page disturbs a drag, also when the system cancels all touches', () => {
  item.on('down', null, () => startDrag(item));
  stage.pointers.move(700, 500);
  stage.pointers.down(50, 50, 1);
  stage.pointers.cancel(); // the mouse has left the page
  stage.pointers.move(150, 50, 1);
  stage.pointers.down(900, 600, 2);
  stage.pointers.move(910, 600, 2);
  for (const id of [1, 2]) stage.pointers.cancel(id);
  expect(place()).toEqual([100, 0]);
  expect(heard.at(-1)).toBe('dragend');
});

test('two fingers reach one listener, each with its position', () => {
  const spots: unknown[] = [];
  item.on('move', null, (touch: { id: number; stageX: number }) => spots.push([touch.id, touch.stageX]));
  stage.pointers.multiTouch = true;
  stage.pointers.down(10, 10, 1);
  stage.pointers.down(80, 10, 2);
  expect(stage.pointers.touches).toEqual([
    { x: 10, y: 10 },
    { x: 80, y: 10 },
  ]);
  stage.pointers.move(5, 10, 1);
  stage.pointers.move(95, 10, 2);
  expect(spots).toEqual([
    [1, 5],
    [2, 95],
  ]);
  stage.pointers.up(5, 10, 1);
  expect(stage.pointers.touches).toEqual([{ x: 95, y: 10 }]);
  stage.pointers.up(95, 10, 2);
  stage.pointers.multiTouch = false;
});
