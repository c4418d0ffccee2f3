import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { Image } from '../../src/engine/Image';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { textures } from '../../src/engine/textures';
import { arrival, memoryFolder } from '../helpers/memoryFolder';

const frame = (w: number, h: number) => ({ frame: { x: 0, y: 0, w, h }, trim: { x: 0, y: 0 }, size: { w, h } });
const atlas = (prefix: string) => ({ meta: { image: 'sheet.webp', prefix }, frames: { 'a.png': frame(20, 10), 'b.png': frame(12, 12) } });

const realMachine = files.machine;
let folder: ReturnType<typeof memoryFolder>;
const warn = vi.spyOn(console, 'warn');

beforeEach(() => {
  warn.mockReset().mockReturnValue();
  folder = memoryFolder({
    'ui/shop.atlas': atlas('shop/'),
    'ui/sheet.webp': 'a picture',
    'single.png': 'a picture',
    'other.png': 'a picture',
    'table.json': { price: 20 },
    'story.nevermore': 'abc',
    'broken.json': '{',
    'atlases.json': { 'shop/a.png': 'ui/shop.atlas', 'shop/b.png': 'ui/shop.atlas' },
  });
});

afterEach(() => {
  stage.removeChildren();
  for (const path of loader.heldPaths) loader.clearRes(path);
  clock.run(20);
  files.machine = realMachine;
  files.useNames({});
});

afterAll(() => warn.mockRestore());

const load = async (list: Parameters<typeof loader.load>[0], options: Parameters<typeof loader.load>[1] = {}) => {
  const done = vi.fn<() => void>();
  loader.load(list, { ...options, done });
  await arrival();
  return done;
};

const show = async (...skins: string[]) => {
  const images = skins.map(skin => stage.addChild(new Image(skin)));
  await arrival();
  return images as [Image, Image];
};

const release = (act: () => void) => {
  act();
  clock.run(20);
};

test('a load ends although files are missing, and names each of them once', async () => {
  const shares: number[] = [];
  const list = ['table.json', 'gone.json', 'broken.json', { url: 'story.nevermore' }];
  expect(await load(list, { progress: share => shares.push(share) })).toHaveBeenCalledOnce();
  expect(shares).toEqual([0.25, 0.5, 0.75, 1]);
  expect([loader.getRes('table.json'), loader.getRes('gone.json'), loader.getRes('story.nevermore')]).toEqual([
    { price: 20 },
    undefined,
    'abc',
  ]);
  await load(['gone.json', 'broken.json']);
  expect(warn.mock.calls.map(([text]) => String(text).split(' ')[0])).toEqual(expect.arrayContaining(['broken.json', 'gone.json']));
  expect(warn).toHaveBeenCalledTimes(2);
  expect(await load([])).toHaveBeenCalledOnce();
});

test('a file is asked for three times before it counts as failed, and again the next time', async () => {
  folder.fails.add('table.json');
  expect(await load('table.json')).toHaveBeenCalledOnce();
  expect(folder.reads).toEqual(['table.json', 'table.json', 'table.json']);
  folder.fails.clear();
  await load('table.json');
  expect(loader.getRes('table.json')).toEqual({ price: 20 });
});

test('a file that is asked for twice at once is loaded once, and a fresh load reads it again', async () => {
  const done = vi.fn<() => void>();
  loader.load('table.json', { done });
  loader.load('table.json', { done });
  await arrival();
  expect(done).toHaveBeenCalledTimes(2);
  await load('table.json');
  expect(folder.reads).toHaveLength(1);
  await load('table.json', { fresh: true });
  expect(folder.reads).toHaveLength(2);
});

test('a file stays until every group that loaded it has released it', async () => {
  await load('table.json', { group: 'Shop' });
  await load('table.json', { group: 'Bag' });
  loader.clearResByGroup('Shop');
  expect(loader.getRes('table.json')).toBeDefined();
  loader.clearResByGroup('Bag');
  expect(loader.getRes('table.json')).toBeUndefined();
});

test('what is released on its way is not held when it comes', async () => {
  loader.load(['table.json', 'ui/shop.atlas'], { group: 'Shop' });
  loader.clearResByGroup('Shop');
  await arrival();
  clock.run(20);
  expect(loader.heldPaths).toEqual([]);
});

test('a cancelled load does not call back, one that somebody else waits for goes on', async () => {
  const cancelled = vi.fn<() => void>();
  const shared = vi.fn<() => void>();
  loader.load('single.png', { done: cancelled });
  loader.load('table.json', { done: shared });
  loader.load('table.json', { done: shared });
  loader.cancelLoadByUrls(['single.png', 'table.json']);
  await arrival();
  expect(cancelled).not.toHaveBeenCalled();
  expect(shared).toHaveBeenCalledTimes(2);
  expect(loader.heldPaths).toEqual(['table.json']);
  expect(await load('single.png')).toHaveBeenCalledOnce();
});

test('no path leads out of the data folder', async () => {
  await load(
    ['../package.json', 'ui/../../secret.json', '..\\secret.json', './table.json', '/'].map(url => ({ url, type: 'json' as const })),
  );
  expect(folder.reads).toEqual([]);
  await load('/ui//sheet.webp');
  expect(folder.reads[0]).toBe('ui/sheet.webp');
});

test('every path is read under its shipped name', async () => {
  files.useNames({ 'table.json': 'table.3f2a.json' });
  await load('table.json');
  expect(folder.reads[0]).toBe('table.3f2a.json');
});

test('a picture in an atlas brings its atlas, and is as large as its frame', async () => {
  await new Promise<void>(done => loader.enableAtlases('atlases.json', done));
  const [a, b] = await show('shop/a.png', 'shop/b.png');
  expect([a.width, a.height, b.width]).toEqual([20, 10, 12]);
  expect(folder.reads).toEqual(['atlases.json', 'ui/shop.atlas', 'ui/sheet.webp']);
  expect(loader.getRes('ui/shop.atlas')).toEqual(['shop/a.png', 'shop/b.png']);
});

test('a released atlas stays until its last picture has left the stage, and comes back with the next one', async () => {
  await load('ui/shop.atlas', { group: 'Shop' });
  const [a, b] = await show('shop/a.png', 'shop/b.png');
  release(() => loader.clearResByGroup('Shop'));
  release(() => a.removeSelf());
  expect([b.texture?.source.destroyed, loader.heldPaths]).toEqual([false, ['ui/shop.atlas']]);
  release(() => b.removeSelf());
  expect(loader.heldPaths).toEqual([]);
  stage.addChild(b);
  await arrival();
  expect([b.width, loader.heldPaths]).toEqual([12, ['ui/shop.atlas']]);
});

test('a released picture survives a change of its parent', async () => {
  const [image] = await show('single.png');
  release(() => loader.clearRes('single.png'));
  const { texture } = image;
  const box = stage.addChild(new Box());
  release(() => box.addChild(image));
  expect(image.texture).toBe(texture);
  expect(folder.reads).toEqual(['single.png']);
});

test('releasing one picture does not take away the atlas that a screen has loaded', async () => {
  await load('ui/shop.atlas', { group: 'Shop' });
  release(() => loader.clearRes('shop/a.png'));
  expect(loader.heldPaths).toEqual(['ui/shop.atlas']);
});

test('pictures that came by themselves stay until they take too much, then the longest unseen one goes', async () => {
  const { spareBytes } = textures;
  textures.spareBytes = 64 * 32 * 4;
  const [first, second] = await show('single.png', 'other.png');
  release(() => second.removeSelf());
  expect(loader.heldPaths).toEqual(['other.png', 'single.png']);
  release(() => first.removeSelf());
  expect(loader.heldPaths).toEqual(['single.png']);
  textures.spareBytes = spareBytes;
});
