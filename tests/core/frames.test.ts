import { afterEach, expect, test, vi } from 'vitest';
import { FrameAnimSprite } from '../../src/core/figures/FrameAnimSprite';
import { FrameAnimUtil } from '../../src/core/figures/FrameAnimUtil';
import { GrowEffect } from '../../src/core/screens/GrowEffect';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { FrameAnimation } from '../../src/engine/FrameAnimation';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { textures } from '../../src/engine/textures';
import { Tween } from '../../src/engine/Tween';
import { flushPromises, memoryFolder } from '../helpers/memoryFolder';

const realMachine = files.machine;

afterEach(() => {
  FrameAnimUtil.cleanAll();
  clock.run(20);
  files.machine = realMachine;
  vi.restoreAllMocks();
});

test.each([
  ['recall', 27, 'res/anim/recall/recall_47.png', 'res/anim/recall/recall_99.png'],
  ['text', 701, 'res/anim/text/text_1.jpg', 'res/anim/text/text_701.jpg'],
  ['NJZ', 76, 'res/anim/NJZ/NJZ_3.png', 'res/anim/NJZ/NJZ_228.png'],
  ['lightspot1', 377, 'res/anim/lightspot1/lightspot1_432.png', 'res/anim/lightspot1/lightspot1_1560.png'],
  ['wakeup', 71, 'res/anim/wakeup/wakeup_1.png', 'res/anim/wakeup/wakeup_281.png' /* the steps pass by the end */],
  ['no_such_sequence', 0, undefined, undefined],
])('%s has %i frames', (key, count, first, last) => {
  const frames = FrameAnimUtil.getImgList(key);
  expect({ count: frames.length, first: frames[0], last: frames.at(-1) }).toEqual({ count, first, last });
});

test('the glow of an option skips every third frame', () => {
  const numbers = FrameAnimUtil.getChoiceButtonAni().map(path => Number(/\d+/.exec(path)));
  expect([numbers.length, ...numbers.slice(0, 6), ...numbers.slice(-2)]).toEqual([31, 0, 2, 3, 5, 6, 8, 44, 45]);
});

const withFrames = (key: string) => memoryFolder(Object.fromEntries(FrameAnimUtil.getImgList(key).map(path => [path, 'a picture'])));

test('a sequence covers the stage, and its pictures are released at the end', async () => {
  withFrames('dream');
  const node = stage.addChild(new FrameAnimation());
  FrameAnimUtil.playAnimation('dream', node);
  await flushPromises();
  clock.run(130);
  expect({ width: node.width * node.scale, height: node.height * node.scale, x: node.x, y: node.y, index: node.index }).toEqual({
    width: 1560,
    height: 720,
    x: 780,
    y: 360,
    index: 2,
  });
  expect(textures.held.length).toBeGreaterThan(0);
  node.destroy();
  FrameAnimUtil.cleanResource('dream');
  clock.run(20);
  expect(textures.held.filter(path => path.includes('dream'))).toEqual([]);
});

test('a sprite plays its sequence once, reports the end, and is destroyed when removed', async () => {
  const { reads } = withFrames('whitelight');
  const sprite = stage.addChild(new FrameAnimSprite('whitelight'));
  const complete = vi.fn<() => void>();
  sprite.on('complete', sprite, complete);
  await flushPromises();
  expect(reads).toHaveLength(20);
  clock.run(23 * 83);
  expect(complete).not.toHaveBeenCalled();
  clock.run(83);
  clock.run(2000);
  expect({ completed: complete.mock.calls.length, index: sprite.index }).toEqual({ completed: 1, index: 22 });
  sprite.removeSelf();
  clock.run(20);
  expect({ isDestroyed: sprite.destroyed, held: textures.held.filter(path => path.includes('whitelight')) }).toEqual({
    isDestroyed: true,
    held: [],
  });
});

test('an unknown sequence ends at once', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const complete = vi.fn<() => void>();
  new FrameAnimSprite('no_such_sequence').on('complete', complete, complete);
  clock.run(20);
  expect(complete).toHaveBeenCalledOnce();
});

test('sparkles stay near the middle of a button and are removed with it', () => {
  const button = stage.addChild(Object.assign(new Box(), { width: 200, height: 80 }));
  const { count } = Tween;
  GrowEffect.dotGrowEffectEx(button, 30);
  GrowEffect.TargetSpinEffect(button);
  const dots = button.children.slice(0, 30);
  expect(dots.every(({ x, y }) => Math.abs(x - 100) <= 50 && Math.abs(y - 40) <= 50)).toBe(true);
  clock.run(2500);
  expect(dots.some(({ alpha }) => alpha > 0)).toBe(true);
  button.removeSelf();
  expect({ frames: button.children.length, tweens: Tween.count }).toEqual({ frames: 0, tweens: count });
});
