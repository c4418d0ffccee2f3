import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { isSolidFile, leaveOutCovered, solid } from '../../src/engine/covering';
import { Image } from '../../src/engine/Image';
import { Label } from '../../src/engine/Label';
import { Box, type Node } from '../../src/engine/Node';
import { isSeen, frameState } from '../../src/engine/redraw';
import { stage } from '../../src/engine/Stage';

const photo = new Texture();
solid.add(photo);

const over = { left: 0, right: 0, top: 0, bottom: 0 };
const layer = (look: Partial<Label> = {}) => Object.assign(new Label(), { bgColor: '#32314a', ...over, ...look });
const photoOf = (look: Partial<Image> = {}) => Object.assign(new Image(), { texture: photo, width: 1560, height: 720, ...look });
const within = (child: Node, look: Partial<Box> = {}) => {
  const box = Object.assign(new Box(), { ...over, ...look });
  box.addChild(child);
  return box;
};

let room: Box;
let hero: Image;
beforeEach(() => {
  stage.destroyChildren();
  room = stage.addChild(new Box());
  hero = room.addChild(new Image());
});

/** Whether the hero is drawn in the next frame. */
function isHeroSeen(): boolean {
  leaveOutCovered(stage);
  frameState.changed = false;
  return isSeen(hero.display);
}

test.each<[string, () => Node]>([
  ['a colour', () => layer()],
  ['a photo', () => photoOf()],
  ['a photo that is larger than the stage', () => photoOf({ anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, scale: 1.2 })],
  ['a photo upside down', () => photoOf({ rotation: 180, x: 1560, y: 720 })],
  ['a photo inside of a screen', () => within(within(photoOf()))],
])('nodes below %s are not drawn', (_what, make) => {
  stage.addChild(make());
  expect(isHeroSeen()).toBe(false);
});

test.each<[string, () => Node]>([
  ['a picture that may have holes', () => photoOf({ texture: new Texture() })],
  ['a picture that is not loaded', () => photoOf({ texture: undefined })],
  ['a veil', () => layer({ bgColor: '#32314acc' })],
  ['a layer that fades', () => layer({ alpha: 0.9 })],
  ['a layer in a screen that fades', () => within(layer(), { alpha: 0.9 })],
  ['a layer in a hidden screen', () => within(layer(), { visible: false })],
  ['a stripe', () => layer({ top: 1 })],
  ['a picture that leans', () => photoOf({ rotation: 2 })],
  ['a pop-up that begins to grow', () => within(photoOf(), { scale: 0 })],
  ['a picture with soft edges', () => photoOf({ blur: 4 })],
  ['a masked picture', () => photoOf({ mask: new Image() })],
])('nodes below %s are drawn', (_what, make) => {
  stage.addChild(make());
  expect(isHeroSeen()).toBe(true);
});

test('a move below a cover triggers no redraw, and shows as soon as the cover fades or leaves', () => {
  const cover = stage.addChild(layer());
  expect(isHeroSeen()).toBe(false);
  hero.x = 5;
  room.addChild(new Box());
  expect(frameState.changed).toBe(false);

  cover.alpha = 0.5;
  expect({ changed: frameState.changed, isHeroSeen: isHeroSeen() }).toEqual({ changed: true, isHeroSeen: true });
  cover.alpha = 1;
  expect({ changed: frameState.changed, isHeroSeen: isHeroSeen() }).toEqual({ changed: true, isHeroSeen: false });
  room.zOrder = 1;
  expect({ changed: frameState.changed, isHeroSeen: isHeroSeen() }).toEqual({ changed: true, isHeroSeen: true });
  room.zOrder = -1;
  expect(isHeroSeen()).toBe(false);
  cover.destroy();
  expect({ changed: frameState.changed, isHeroSeen: isHeroSeen() }).toEqual({ changed: true, isHeroSeen: true });
});

test('on a larger stage, nodes beside the picture show', () => {
  stage.addChild(photoOf());
  expect(isHeroSeen()).toBe(false);
  stage.size(1700, 720);
  expect(isHeroSeen()).toBe(true);
  stage.size(1560, 720);
});

test.each([
  ['a JPEG', 'ff d8 ff e0', true],
  ['a simple WebP', '52 49 46 46 00 00 00 00 57 45 42 50 56 50 38 20', true],
  ['a WebP that may be transparent', '52 49 46 46 00 00 00 00 57 45 42 50 56 50 38 58', false],
  ['a PNG', '89 50 4e 47', false],
  ['an empty file', '', false],
])('the header of %s tells whether it is opaque', (_kind, head, isSolid) => {
  expect(isSolidFile(Uint8Array.from(head.split(' ').filter(Boolean), byte => parseInt(byte, 16)).buffer)).toBe(isSolid);
});

test('setting a property to its current value triggers no redraw', () => {
  expect(isHeroSeen()).toBe(true);
  Object.assign(hero, { visible: true, alpha: 1 });
  expect(frameState.changed).toBe(false);
  hero.visible = false;
  expect(frameState.changed).toBe(true);
});
