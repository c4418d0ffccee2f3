import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../src/engine/Clock';
import { Label } from '../../src/engine/Label';
import { loader } from '../../src/engine/Loader';
import type { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { BoxRunTime } from '../../src/runTime/BoxRunTime';
import { ButtonRunTime } from '../../src/runTime/ButtonRunTime';
import { CommonImage } from '../../src/runTime/CommonImage';
import { ImageRunTime } from '../../src/runTime/ImageRunTime';
import { SiftButton } from '../../src/runTime/SiftButton';
import { finger } from '../helpers/Finger';
import { play, type Game } from '../play';

let game: Game;
beforeEach(async () => {
  game = await play();
});

const show = <Control extends Node>(control: Control): Control => stage.addChild(Object.assign(control, { width: 200, height: 100 }));

test.each([ButtonRunTime, BoxRunTime, ImageRunTime])('%o grows under the finger, and shrinks back when the finger slides off', Control => {
  const control = show(new Control());
  finger.down(50, 50);
  clock.run(110);
  expect([control.scaleX, control.scaleY]).toEqual([1.05, 1.05]);
  finger.move(500, 500);
  clock.run(110);
  expect([control.scaleX, control.scaleY]).toEqual([1, 1]);
  finger.up(500, 500);
});

test('an arrow that is mirrored in its view stays so after a tap', () => {
  const arrow = show(Object.assign(new ImageRunTime(), { scaleX: -0.8, scaleY: 0.8, x: 200 }));
  finger.down(150, 50);
  clock.run(110);
  expect(arrow.scaleX).toBeCloseTo(-0.84);
  finger.up(150, 50);
  clock.run(110);
  expect([arrow.scaleX, arrow.scaleY]).toEqual([-0.8, 0.8]);
});

test('a large picture is released when its screen closes', async () => {
  const image = show(new CommonImage());
  image.skin = 'res/spine/tesvaro_maoer/tesvaro_maoer.png';
  await game.run(50);
  expect(loader.heldPaths).toContain(image.skin);
  image.removeSelf();
  await game.run(50);
  expect({ skin: image.skin, isHeld: loader.heldPaths.includes('res/spine/tesvaro_maoer/tesvaro_maoer.png') }).toEqual({
    skin: '',
    isHeld: false,
  });
});

test('the label of a tab moves up while it is pressed or selected, and so does a label that is its first child', () => {
  const tab = show(new SiftButton());
  const first = tab.addChild(new Label());
  const look = () => [tab.labelBold, tab.labelPadding, first.bold, first.padding];
  stage.pointers.down(50, 50);
  expect(look()).toEqual([true, '-18', true, '-18']);
  tab.selected = true;
  stage.pointers.up(50, 50);
  stage.pointers.move(500, 500);
  expect(look()).toEqual([true, '-18', true, '-18']);
  tab.selected = false;
  expect(look()).toEqual([false, '2', false, '2']);
});
