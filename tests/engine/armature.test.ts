import { Sprite, type Container } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Armature, Templet } from '../../src/engine/Armature';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { testArmature } from '../helpers/testArmature';

let templet: Templet;
let stops: string[];

beforeEach(() => {
  templet = new Templet(testArmature(), 'res/spine/doll.png');
  stops = [];
});
afterEach(() => {
  stage.destroyChildren();
  templet.destroy();
  clock.run(20); // textures are released in the next frame
});

function onStage(): Armature {
  const figure = stage.addChild(new Armature(templet));
  figure.on('stopped', stops, () => stops.push(figure.animation));
  return figure;
}

test('an animation plays once and reports its end; a loop does not', () => {
  const figure = onStage();
  expect(figure.animations).toEqual(['talk_1', 'talk_2']);
  figure.play('talk_1', false);
  clock.run(400);
  expect(figure.playTime).toBeCloseTo(400, 0);
  expect(stops).toEqual([]);
  clock.run(150);
  expect(stops).toEqual(['talk_1']);
  figure.play(1);
  clock.run(5000);
  expect(stops).toEqual(['talk_1']);
  expect(figure.playing).toBe(true);
});

test('the next animation can continue at the current time, and restart itself at each end', () => {
  const figure = onStage();
  figure.play('talk_2');
  clock.run(300);
  figure.play('talk_1', false, { start: figure.playTime });
  figure.offAll('stopped').on('stopped', figure, () => figure.play('talk_1', false));
  clock.run(250);
  expect(figure.playTime).toBeLessThan(60); // 200 ms to the first end, then from the start again
  clock.run(600);
  expect({ figureAnimation: figure.animation, figurePlaying: figure.playing }).toEqual({ figureAnimation: 'talk_1', figurePlaying: true });
});

test('a loop that is not visible pauses, and an animation with an end still ends', () => {
  const figure = onStage();
  figure.play('talk_2');
  clock.run(200);
  figure.visible = false;
  clock.run(130);
  expect(figure.playTime).toBeCloseTo(200, 0);
  figure.visible = true;
  clock.run(100);
  expect(figure.playTime).toBeCloseTo(300, 0);
  figure.visible = false;
  figure.play('talk_1', false);
  clock.run(550);
  expect(stops).toEqual(['talk_1']);
});

test('a figure moves only on the stage, while the clock runs and the figure is not paused', () => {
  const figure = onStage();
  const timers = clock.count;
  figure.play('talk_2');
  clock.run(200);
  figure.removeSelf();
  clock.run(200);
  expect(clock.count).toBe(timers);
  stage.addChild(figure);
  clock.clearAll(figure); // clears the timers of its owner, not the animation
  clock.run(200);
  expect(figure.playTime).toBeCloseTo(400, 0);
  figure.paused = true;
  clock.run(200);
  figure.paused = false;
  figure.playbackRate = 2;
  clock.run(100);
  expect(figure.playTime).toBeCloseTo(600, 0);
});

test.each([
  ['an unknown name', (figure: Armature) => figure.play('dance')],
  ['a number past the end', (figure: Armature) => figure.play(2)],
  ['what plays already, unless forced', (figure: Armature) => figure.play('talk_2', true, { force: false })],
])('%s changes nothing', (_what, act) => {
  const figure = onStage();
  figure.play('talk_2');
  clock.run(200);
  act(figure);
  clock.run(200);
  expect([figure.animation, Math.round(figure.playTime)]).toEqual(['talk_2', 400]);
});

test('several figures of one file move independently, also after the file is released', () => {
  const [first, second] = [onStage(), onStage()];
  first.play('talk_1');
  clock.run(100);
  second.play('talk_2');
  clock.run(100);
  expect([first.playTime, second.playTime].map(Math.round)).toEqual([200, 100]);
  first.destroy();
  clock.run(100);
  expect(Math.round(second.playTime)).toBe(200);
  templet.destroy();
  clock.run(100);
  expect(Math.round(second.playTime)).toBe(300);
  second.destroy();
});

test.each([
  ['a start before the beginning', { start: -500 }, 500],
  ['a part of an animation', { start: 100, end: 300 }, 200],
  ['a part that begins before the beginning', { start: -500, end: 300 }, 300],
])('%s plays as long as the figure has animations', (_what, part, length) => {
  const figure = onStage();
  figure.play('talk_1', false, part);
  clock.run(length - 30);
  expect(stops).toEqual([]);
  clock.run(60);
  expect(stops).toEqual(['talk_1']);
});

test('shared textures drop their listeners for a destroyed figure', () => {
  const partOf = (node: Container): Sprite => (node instanceof Sprite ? node : partOf(node.children[0]!));
  const { texture } = partOf(onStage().display);
  const before = texture.listenerCount('update');
  onStage().destroy();
  expect(texture.listenerCount('update')).toBe(before);
});
