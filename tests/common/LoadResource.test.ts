import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pictureOf } from '../../src/common/LoadingScreen';
import { LoadResource } from '../../src/common/LoadResource';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { delayDownloads } from '../helpers/delayDownloads';
import { play, type Game } from '../play';

let game: Game;
const screen = () => LoadResource.Instance;
const few = ['res/spine/cat_main/mao.png', 'res/spine/cat_main/maomi.png'];

beforeEach(async () => {
  game = await play({ account: 'late' });
});
afterEach(() => {
  vi.restoreAllMocks();
  game.end();
});

test('the next screen opens half a second after its last file is loaded', async () => {
  const open = vi.fn<() => void>(() => expect(few.map(path => Boolean(loader.getRes(path)))).toEqual([true, true]));
  screen().init(few, '', open, 'Cat');
  await game.run(100);
  expect(game.sees('0%')).toBe(true);
  await game.run(500);
  expect({ progress: game.sees('100%'), catX: screen().anim_cat.x, opened: open.mock.calls.length }).toEqual({
    progress: true,
    catX: 320,
    opened: 0,
  });
  await game.run(300);
  expect({ opened: open.mock.calls.length, screen: screen().displayed }).toEqual({ opened: 1, screen: false });
  loader.clearResByGroup('Cat');
  await game.run(20);
  expect(loader.heldPaths.filter(path => path.includes('loading') || few.includes(path))).toEqual([]);
});

test('without a list of files nothing opens; an empty list opens at once', async () => {
  const open = vi.fn<() => void>();
  screen().init(undefined, '', open);
  await game.run(500);
  expect({ opened: open.mock.calls.length, screen: screen().displayed }).toEqual({ opened: 0, screen: false });
  screen().init([], '', open);
  await game.run(200);
  expect({ opened: open.mock.calls.length, screen: screen().displayed }).toEqual({ opened: 1, screen: false });
});

test('the opened screen may load more files with the same loading screen', async () => {
  const open = vi.fn<() => void>();
  screen().init(few, '', () => screen().init(few, '', open));
  await game.run(1800);
  expect({ opened: open.mock.calls.length, screen: screen().displayed }).toEqual({ opened: 1, screen: false });
});

test('when the files never arrive, a message says so and the loading screen closes', async () => {
  const open = vi.fn<() => void>();
  const late = 'res/spine/cat_main/mao_huxi.png';
  const deliver = delayDownloads(late);
  screen().init([...few, late], '', open);
  await game.run(15_300);
  expect(game.sees('网络不太稳定')).toBe(true);
  await game.run(300);
  expect(screen().displayed).toBe(false);
  deliver();
  await game.run(1000);
  expect(open).not.toHaveBeenCalled();
});

test('without a connection no screen opens', async () => {
  const open = vi.fn<() => void>();
  const read = vi.spyOn(files.machine, 'read').mockRejectedValue(new Error('cut'));
  screen().init(few, '', open);
  await game.run(14_000);
  expect({ screen: screen().displayed, opened: open.mock.calls.length }).toEqual({ screen: true, opened: 0 });
  await game.run(5000);
  expect({ message: game.sees('网络不太稳定'), screen: screen().displayed }).toEqual({ message: true, screen: false });
  read.mockClear();
  await game.run(20_000);
  expect(open).not.toHaveBeenCalled();
  // after a last try the files are not requested any more; the check of the connection goes on
  expect(read.mock.calls.filter(([path]) => few.includes(path)).length).toBeLessThanOrEqual(few.length);
});

test('the loading screen shows the selected hero, or a random hero', () => {
  const seen = (hero: number) => new Set(Array.from({ length: 400 }, () => pictureOf(hero))).size;
  expect([-1, 0, 1, 2, 3, 4].map(seen)).toEqual([16, 16, 4, 4, 4, 4]);
});
