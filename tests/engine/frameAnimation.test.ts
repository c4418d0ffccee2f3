import { TextureSource } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { FrameAnimation } from '../../src/engine/FrameAnimation';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { textures } from '../../src/engine/textures';
import { flushPromises, memoryFolder } from '../helpers/memoryFolder';

const path = (n: number) => `res/anim/dust/dust_${n}.png`;
const paths = Array.from({ length: 100 }, (_, n) => path(n));
const frame = { frame: { x: 0, y: 0, w: 20, h: 10 } };
const realMachine = files.machine;
let folder: ReturnType<typeof memoryFolder>;
let ends: number[];

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  folder = memoryFolder({
    ...Object.fromEntries(paths.map(each => [each, 'a picture'])),
    'moon.atlas': { meta: { image: 'moon.png', prefix: 'moon/' }, frames: { '1.png': frame, '2.png': frame, '3.png': frame } },
    'moon.png': 'a picture',
    'loading.ani': { interval: 100, frames: [path(0), path(1)] },
    'dream.swf': { interval: 40, atlas: 'moon.atlas' },
  });
  ends = [];
});

afterEach(() => {
  stage.destroyChildren();
  for (const held of loader.heldPaths) loader.clearRes(held);
  clock.run(20);
  files.machine = realMachine;
  vi.restoreAllMocks();
});

function onStage(): FrameAnimation {
  const animation = stage.addChild(new FrameAnimation());
  const began = clock.now;
  animation.on('complete', ends, () => ends.push(Math.round(clock.now - began)));
  return animation;
}

test('an animation shows each frame for the interval, reports its end and stays on the last frame', () => {
  const animation = onStage().loadImages(paths.slice(0, 4));
  animation.play(1, false);
  clock.run(100);
  expect(animation.index).toBe(3);
  clock.run(500);
  expect({ ends, index: animation.index, animationPlaying: animation.playing }).toEqual({ ends: [150], index: 3, animationPlaying: false });
});

test('a loop reports the end of each round', () => {
  onStage().loadImages(paths.slice(0, 2)).play();
  clock.run(310);
  expect(ends).toEqual([100, 200, 300]);
});

test('a loop that is not visible pauses, unless a listener waits for the end of a round', () => {
  const animation = onStage().loadImages(paths.slice(0, 4));
  animation.visible = false;
  animation.play();
  clock.run(210);
  expect([ends, animation.index]).toEqual([[200], 0]);
  animation.offAll('complete');
  clock.run(100);
  expect(animation.index).toBe(0);
  animation.visible = true;
  clock.run(100);
  expect(animation.index).toBe(2);
});

test.each([
  ['missing frames', ['nothing.png', 'nowhere.png'], 100],
  ['no frames at all', [], 50],
])('%s do not stop it', async (_what, frames, end) => {
  onStage().loadImages(frames).play(0, false);
  await flushPromises();
  clock.run(1000);
  expect(ends).toEqual([end]);
});

test('a long sequence loads its frames when their turn comes', async () => {
  const animation = onStage().loadImages(paths);
  animation.play();
  await flushPromises();
  expect(folder.reads).toEqual(paths.slice(0, 20));
  expect(animation.width).toBe(64);
  clock.run(500);
  await flushPromises();
  expect(folder.reads).toEqual(paths.slice(0, 30));
});

test('a long sequence keeps few decoded pictures at a time, and downloads each once', async () => {
  const [width, height] = [1248, 576];
  folder.machine.picture = async () => new TextureSource({ width, height });
  const animation = onStage().loadImages(paths);
  animation.play();
  let most = 0;
  for (let i = 0; i < 250; i++) {
    clock.run(50);
    await flushPromises();
    most = Math.max(most, textures.bytes / (width * height * 4));
  }
  expect([ends.length, folder.reads]).toEqual([2, paths]);
  expect(most).toBeLessThan(8);
  animation.removeSelf();
  clock.run(20);
  expect(loader.heldPaths).toEqual([]);

  stage.addChild(animation);
  await flushPromises();
  animation.loadImages(['moon.png']);
  await flushPromises();
  clock.run(20);
  expect(loader.heldPaths).toEqual(['moon.png']);
});

test('a short sequence is decoded once', async () => {
  onStage().loadImages(paths.slice(0, 10)).play();
  for (let i = 0; i < 50; i++) {
    clock.run(50);
    await flushPromises();
  }
  expect(folder.decoded).toBe(10);
});

test.each([
  ['an atlas', (animation: FrameAnimation) => animation.loadAtlas('moon.atlas'), 3 * 50],
  ['a file with frames', (animation: FrameAnimation) => animation.load('loading.ani'), 2 * 100],
  ['a file with an atlas', (animation: FrameAnimation) => animation.load('dream.swf'), 3 * 40],
])('%s sets the frames, and the animation starts when they are loaded', async (_what, load, length) => {
  const animation = load(onStage());
  animation.play(0, false);
  clock.run(300);
  expect(ends).toEqual([]);
  await flushPromises();
  await flushPromises();
  clock.run(300);
  expect(ends).toHaveLength(1);
  expect(Math.abs(ends[0]! - 300 - length)).toBeLessThan(40);
});

test('an atlas that an animation has loaded again for itself leaves the memory with it', async () => {
  loader.load('moon.atlas', { group: 'a screen' });
  await flushPromises();
  const animation = onStage().loadAtlas('moon.atlas');
  animation.play();
  animation.removeSelf();
  loader.clearResByGroup('a screen');
  clock.run(20);
  expect(loader.heldPaths).toEqual([]);
  stage.addChild(animation);
  await flushPromises();
  expect(loader.heldPaths).toEqual(['moon.atlas']);
  animation.removeSelf();
  clock.run(20);
  expect(loader.heldPaths).toEqual([]);
});

test('frames loaded under a name play in another animation until the name is removed', () => {
  onStage().loadImages(paths.slice(0, 2), 'dust');
  const other = onStage();
  other.play(0, false, 'dust');
  clock.run(60);
  expect(other.index).toBe(1);
  FrameAnimation.clearCache('dust');
  const late = onStage();
  late.play(0, false, 'dust');
  clock.run(60);
  expect(late.index).toBe(0);
});
