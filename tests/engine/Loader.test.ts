import { afterEach, beforeEach, expect, test, vi, type MockInstance } from 'vitest';
import { clock, wallClock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { Image } from '../../src/engine/Image';
import { loader, type LoadOptions } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { textures } from '../../src/engine/textures';
import { flushPromises, memoryFolder } from '../helpers/memoryFolder';

const frame = (w: number, h: number) => ({ frame: { x: 0, y: 0, w, h }, trim: { x: 0, y: 0 }, size: { w, h } });
const atlas = (prefix: string) => ({ meta: { image: 'sheet.webp', prefix }, frames: { 'a.png': frame(20, 10), 'b.png': frame(12, 12) } });

const realMachine = files.machine;
let folder: ReturnType<typeof memoryFolder>;
let content: Record<string, unknown>;
let warn: MockInstance<typeof console.warn>;

beforeEach(() => {
  warn = vi.spyOn(console, 'warn').mockReturnValue();
  content = {
    'ui/shop.atlas': atlas('shop/'),
    'ui/sheet.webp': 'a picture',
    'single.png': 'a picture',
    'other.png': 'a picture',
    'table.json': { price: 20 },
    'story.nevermore': 'abc',
    'broken.json': '{',
    'atlases.json': { 'shop/a.png': 'ui/shop.atlas', 'shop/b.png': 'ui/shop.atlas' },
  };
  folder = memoryFolder(content);
});

afterEach(async () => {
  stage.removeChildren();
  for (const troubles of [folder.fails, folder.stalls]) troubles.clear();
  await wait(14_000); // until no download is running
  for (const path of loader.heldPaths) loader.clearRes(path);
  clock.run(20);
  files.machine = realMachine;
  files.useNames({});
});

const load = async (list: Parameters<typeof loader.load>[0], options: Parameters<typeof loader.load>[1] = {}) => {
  const done = vi.fn<() => void>();
  loader.load(list, { ...options, done });
  await flushPromises();
  return done;
};

/** Runs the clock for `ms` milliseconds. Files arrive in between. */
async function wait(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 100) {
    wallClock.run(100);
    await flushPromises();
  }
}

const show = async (...skins: string[]) => {
  const images = skins.map(skin => stage.addChild(new Image(skin)));
  await flushPromises();
  return images as [Image, Image];
};

const release = (act: () => void) => {
  act();
  clock.run(20);
};

test('a load ends although files are missing, and names each missing file once', async () => {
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

test('a file is requested three times, with pauses, before it counts as failed, and again at the next load', async () => {
  folder.fails.add('table.json');
  const done = await load('table.json');
  const tries = [folder.reads.length];
  for (const pause of [900, 200, 2800, 200]) {
    await wait(pause);
    tries.push(folder.reads.length);
  }
  expect({ tries, done: done.mock.calls.length }).toEqual({ tries: [1, 1, 2, 2, 3], done: 1 });
  folder.fails.clear();
  await load('table.json');
  expect(loader.getRes('table.json')).toEqual({ price: 20 });
});

test('a server that never answers holds up a load for three tries at most', async () => {
  folder.stalls.add('table.json');
  const done = await load(['table.json', 'single.png']);
  await wait(33_000);
  expect(done).not.toHaveBeenCalled();
  await wait(1500);
  expect({ done: done.mock.calls.length, reads: folder.reads.filter(path => path === 'table.json').length }).toEqual({ done: 1, reads: 3 });
});

test('a slow download is not counted as failed', async () => {
  let arrive = (): void => {};
  let onData: (() => void) | undefined;
  const { read } = folder.machine;
  folder.machine.read = async (path, options) => {
    ({ onData } = options);
    await new Promise<void>(resolve => (arrive = resolve));
    return read(path, options);
  };
  const done = await load('table.json');
  for (let i = 0; i < 5; i++) {
    await wait(8000);
    onData?.();
  }
  arrive();
  await flushPromises();
  expect([done.mock.calls.length, loader.getRes('table.json')]).toEqual([1, { price: 20 }]);
});

test('a file that waits behind others on a slow connection is not given up', async () => {
  folder.stalls.add('table.json');
  const late = vi.fn<() => void>();
  loader.load('table.json', { silence: 15_000, late });
  const tries = () => folder.reads.filter(path => path === 'table.json').length;
  for (let i = 0; i < 5; i++) {
    await wait(8000);
    await load('story.nevermore', { fresh: true });
  }
  expect({ tries: tries(), late: late.mock.calls.length }).toEqual({ tries: 1, late: 0 });
  await wait(16_000);
  expect({ tries: tries(), late: late.mock.calls.length }).toEqual({ tries: 2, late: 1 });
});

test('the game waits for required files, and the player reads why', async () => {
  const heard: boolean[] = [];
  files.onConnection = isLost => heard.push(isLost);
  folder.fails.add('table.json');
  const done = await load('table.json', { insist: true });
  await wait(60_000);
  expect([done.mock.calls.length, heard]).toEqual([0, [true]]);
  folder.fails.clear();
  await wait(3000);
  expect([loader.getRes('table.json'), heard]).toEqual([{ price: 20 }, [true, false]]);
  files.onConnection = () => {};
});

test('a missing table of versions is requested until it arrives', async () => {
  const done = vi.fn<() => void>();
  loader.enableVersions('version.json', done);
  await wait(10_000);
  expect(done).not.toHaveBeenCalled();
  content['version.json'] = { 'table.json': 'table.3f2a.json' };
  await wait(3000);
  expect(done).toHaveBeenCalledOnce();
  await load('table.json');
  expect(folder.reads.at(-1)).toBe('table.3f2a.json');
});

test('files for an open screen are loaded before preloaded files', async () => {
  const frames = ['1.png', '2.png', '3.png', '4.png', '5.png'];
  frames.forEach(path => folder.stalls.add(path));
  loader.load(frames, { ahead: true });
  await flushPromises();
  loader.load('table.json');
  await flushPromises();
  expect(folder.reads).toEqual(['1.png', '2.png', '3.png', 'table.json']);
  stage.addChild(new Image('5.png'));
  await flushPromises();
  expect(folder.reads.slice(4)).toEqual(['5.png']);
  loader.cancelLoadByUrls(frames);
});

test.each<[string, LoadOptions, string[]]>([
  ['waits for all files', {}, ['done after 12 s']],
  ['goes on without them when its time is over', { patience: 2000 }, ['done after 2 s']],
  ['hears that it takes long, and goes on when they have come', { patience: 2000, late: () => {} }, ['late after 2 s', 'done after 12 s']],
  ['waits as long as anything comes', { silence: 2000 }, ['done after 3 s']],
])('a load %s', async (_what, asked, expected) => {
  const heard: string[] = [];
  const began = wallClock.now;
  const hear = (what: string) => () => heard.push(`${what} after ${Math.round((wallClock.now - began) / 1000)} s`);
  folder.fails.add('single.png'); // arrives with the second try
  folder.stalls.add('table.json'); // arrives with the second try, after a long time-out
  loader.load(['table.json', 'single.png'], { ...asked, ...(asked.late && { late: hear('late') }), done: hear('done') });
  await wait(500);
  for (const troubles of [folder.fails, folder.stalls]) troubles.clear();
  await wait(12_000);
  expect(heard).toEqual(expected);
});

test('a file that is asked for twice at once is loaded once, and a fresh load reads it again', async () => {
  const done = vi.fn<() => void>();
  loader.load('table.json', { done });
  loader.load('table.json', { done });
  await flushPromises();
  expect(done).toHaveBeenCalledTimes(2);
  await load('table.json');
  expect(folder.reads).toHaveLength(1);
  await load('table.json', { fresh: true });
  expect(folder.reads).toHaveLength(2);
});

test('files stay until every group that loaded them has released them', async () => {
  const both = ['table.json', 'single.png'];
  for (const group of ['Shop', 'Bag', '']) await load(both, { group });
  release(() => loader.clearResByGroup('Shop'));
  release(() => both.forEach(path => loader.clearRes(path, '')));
  expect(loader.heldPaths).toEqual(both.toSorted());
  release(() => loader.clearResByGroup('Bag'));
  expect(loader.heldPaths).toEqual([]);
});

test('a file that is released during its download is not kept', async () => {
  loader.load(['table.json', 'ui/shop.atlas'], { group: 'Shop' });
  loader.clearResByGroup('Shop');
  await flushPromises();
  clock.run(20);
  expect(loader.heldPaths).toEqual([]);
});

test('a download is cancelled only when nothing waits for it', async () => {
  const done = vi.fn<() => void>();
  loader.load(['single.png', 'other.png', 'table.json']);
  loader.load('table.json', { done });
  stage.addChild(new Image('other.png'));
  loader.cancelLoadByUrls(['single.png', 'other.png', 'table.json']);
  await flushPromises();
  expect([done.mock.calls.length, loader.heldPaths]).toEqual([1, ['other.png', 'table.json']]);
  expect(await load('single.png')).toHaveBeenCalledOnce();
});

test('a picture is decoded when it shows, without a second download', async () => {
  await load(['single.png', 'other.png'], { packed: true, group: 'Story' });
  expect({ decoded: folder.decoded, isHeld: loader.has('single.png'), bytes: textures.bytes }).toEqual({
    decoded: 0,
    isHeld: true,
    bytes: 0,
  });
  const [image] = await show('single.png');
  await wait(100);
  expect({ decoded: folder.decoded, width: image.width, reads: folder.reads }).toEqual({
    decoded: 1,
    width: 64,
    reads: ['single.png', 'other.png'],
  });
  loader.clearResByGroup('Story');
  expect({ first: loader.has('single.png'), second: loader.has('other.png') }).toEqual({ first: true, second: false });
});

test('pictures that failed without a connection are loaded when it is back', async () => {
  for (const path of ['single.png', 'other.png', 'version.json']) folder.fails.add(path);
  const [image] = await show('single.png', 'other.png');
  const failed = vi.fn<() => void>();
  image.on('failed', image, failed);
  await wait(20_000);
  expect({ failed: failed.mock.calls.length, reads: folder.reads.filter(path => path !== 'version.json').length }).toEqual({
    failed: 1,
    reads: 6,
  });
  folder.fails.clear();
  await wait(4000);
  expect(image.width).toBe(64);
});

test('however many files fail, one request at a time asks whether the server can be reached', async () => {
  const lost = ['table.json', 'single.png', 'other.png'];
  for (const path of ['version.json', ...lost]) folder.fails.add(path);
  for (const path of lost) {
    loader.load(path);
    await wait(10_000);
  }
  const asked = () => folder.reads.filter(path => path === 'version.json').length;
  const before = asked();
  await wait(9000);
  expect(asked() - before).toBe(3);
});

test('a picture reports that it is loaded, or that its file is missing', async () => {
  const heard: string[] = [];
  for (const skin of ['single.png', 'nothing.png']) {
    const image = stage.addChild(new Image(skin));
    for (const event of ['loaded', 'failed']) image.on(event, heard, () => heard.push(`${skin} ${event}`));
  }
  await flushPromises();
  expect(heard.toSorted()).toEqual(['nothing.png failed', 'single.png loaded']);
});

test('no path leads out of the data folder', async () => {
  await load(
    ['../package.json', 'ui/../../secret.json', '..\\secret.json', './table.json', '/'].map(url => ({ url, type: 'json' as const })),
  );
  expect(folder.reads).toEqual([]);
  await load('/ui//sheet.webp');
  expect(folder.reads[0]).toBe('ui/sheet.webp');
});

test('every path is read from its versioned file', async () => {
  files.useNames({ 'table.json': 'table.3f2a.json' });
  await load('table.json');
  expect(folder.reads[0]).toBe('table.3f2a.json');
});

test('equal frames of an animation are downloaded once', async () => {
  files.useNames({ 'frame_2.png': 'single.png', 'frame_3.png': 'single.png' });
  const frames = ['single.png', 'frame_2.png', 'frame_3.png'];
  await load(frames.map(url => ({ url, anim: true })));
  const [, last] = await show('frame_2.png', 'frame_3.png');
  expect({ reads: folder.reads, isLoaded: last.texture !== undefined }).toEqual({ reads: ['single.png'], isLoaded: true });
});

test('a picture in an atlas loads the atlas, and has the size of its frame', async () => {
  await new Promise<void>(done => loader.enableAtlases('atlases.json', done));
  const [a, b] = await show('shop/a.png', 'shop/b.png');
  expect([a.width, a.height, b.width]).toEqual([20, 10, 12]);
  expect(folder.reads).toEqual(['atlases.json', 'ui/shop.atlas', 'ui/sheet.webp']);
  expect(loader.getRes('ui/shop.atlas')).toEqual(['shop/a.png', 'shop/b.png']);
});

test('a released atlas stays until its last picture has left the stage, and is loaded again with the next', async () => {
  await load('ui/shop.atlas', { group: 'Shop' });
  const [a, b] = await show('shop/a.png', 'shop/b.png');
  release(() => loader.clearResByGroup('Shop'));
  release(() => a.removeSelf());
  expect({ isDestroyed: b.texture?.source.destroyed, held: loader.heldPaths }).toEqual({ isDestroyed: false, held: ['ui/shop.atlas'] });
  release(() => b.removeSelf());
  expect(loader.heldPaths).toEqual([]);
  stage.addChild(b);
  await flushPromises();
  expect([b.width, loader.heldPaths]).toEqual([12, ['ui/shop.atlas']]);
});

test('a released picture stays when its parent changes', async () => {
  const [image] = await show('single.png');
  release(() => loader.clearRes('single.png'));
  const { texture } = image;
  const box = stage.addChild(new Box());
  release(() => box.addChild(image));
  expect(image.texture).toBe(texture);
  expect(folder.reads).toEqual(['single.png']);
});

test('releasing a picture does not release the atlas that a screen has loaded', async () => {
  await load('ui/shop.atlas', { group: 'Shop' });
  release(() => loader.clearRes('shop/a.png'));
  expect(loader.heldPaths).toEqual(['ui/shop.atlas']);
});

test('pictures without a group stay until they need too much memory; the longest unused ones are released first', async () => {
  const { spareBytes } = textures;
  textures.spareBytes = 64 * 32 * 4;
  const [first, second] = await show('single.png', 'other.png');
  release(() => second.removeSelf());
  expect(loader.heldPaths).toEqual(['other.png', 'single.png']);
  release(() => first.removeSelf());
  expect(loader.heldPaths).toEqual(['single.png']);
  textures.spareBytes = spareBytes;
});
