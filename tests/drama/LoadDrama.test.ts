import { expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { GameUtil } from '../../src/core/GameUtil';
import { FormID } from '../../src/core/ids/FormID';
import { ImageQuery } from '../../src/core/tables/ImageQuery';
import { playDate } from '../../src/dates/playDate';
import { Chapter } from '../../src/drama/Chapter';
import { ResConfigLoader } from '../../src/drama/loading/ResConfigLoader';
import { LoadDrama } from '../../src/drama/loading/LoadDrama';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { closeScreens } from '../../src/windows/leaveGame';
import { play } from '../play';
import { delayDownloads } from '../helpers/delayDownloads';
import { failDownloads } from '../helpers/failDownloads';

test('a drama is loaded, plays, and releases its files when it is closed', async () => {
  const game = await play({ account: 'mid' });
  await game.run(500);
  const before = loader.heldPaths;
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(200);
  expect({ loading: LoadDrama.Instance.displayed, hint: game.sees('故事就要开始') }).toEqual({ loading: true, hint: false });
  await game.run(4000);
  const chapter = Chapter.Instance;
  expect({ chapter: chapter.displayed, loading: LoadDrama.Instance.displayed, text: Boolean(chapter.dreamText.text) }).toEqual({
    chapter: true,
    loading: false,
    text: true,
  });
  expect(DramaQuery.Instance.GetSceneResList('100100').filter(path => !loader.has(path))).toEqual([]); // also the later backgrounds are there
  const steps = Object.values(DramaQuery.Instance.GetDramaDatas('100100')!).flat();
  const faces = steps.flatMap(({ roleFace }) => (roleFace ? GameUtil.getNvzhuHeadUrl(roleFace) : []));
  const objects = steps.flatMap(({ storyBoardEx = '' }) => /thing_\w+/.exec(storyBoardEx)?.map(ImageQuery.QueryImg) ?? []);
  const missing = [...faces, ...objects].filter(path => !loader.has(path));
  expect([faces.length > 2, objects.length > 2, missing]).toEqual([true, true, []]); // and whatever else a line shows
  await game.press(chapter.returnBtn, 3000);
  expect(chapter.displayed).toBe(false);
  expect(loader.heldPaths.filter(path => !before.includes(path) && /drama_ex|chapte_voice|scene/.test(path))).toEqual([]);
});

test('a new drama replaces the open one', async () => {
  const game = await play({ account: 'mid' });
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(4000);
  game.open(FormID.LOAD_DRAMA, '100100', 0); // needs the same files again
  await game.run(4000);
  const { displayed, dreamText } = Chapter.Instance;
  expect({ chapter: displayed, text: Boolean(dreamText.text), loading: LoadDrama.Instance.displayed }).toEqual({
    chapter: true,
    text: true,
    loading: false,
  });
  expect(DramaQuery.Instance.GetDramaDatas('100100')).toBeDefined(); // closing the loading screen has not released the files
});

test('a section of a date counts as read when the player leaves it, but not when it could not be loaded', async () => {
  const game = await play({ account: 'late' });
  const { dates } = game.server.player('late');
  CommonParams.nMainPersonId = 1;
  playDate(1, 0);
  await game.run(4000);
  const { returnBtn } = Chapter.Instance;
  expect({
    chapter: Chapter.Instance.displayed,
    readFuyueDrama: CommonParams.readFuyueDrama,
    inDrama: CommonParams.inDrama,
    dates,
  }).toEqual({ chapter: true, readFuyueDrama: true, inDrama: true, dates: [] });
  await game.press(returnBtn, 1500);
  expect({
    chapter: Chapter.Instance.displayed,
    readFuyueDrama: CommonParams.readFuyueDrama,
    inDrama: CommonParams.inDrama,
    dates,
  }).toEqual({ chapter: false, readFuyueDrama: false, inDrama: false, dates: ['1_1_0'] });
  playDate(9, 9);
  await game.run(4000);
  expect({ readFuyueDrama: CommonParams.readFuyueDrama, inDrama: CommonParams.inDrama, dates }).toEqual({
    readFuyueDrama: false,
    inDrama: false,
    dates: ['1_1_0'],
  });
});

test('the game does not start when its loading screen was closed before all files came', async () => {
  const game = await play({ account: 'late' });
  const deliver = delayDownloads('playguy');
  ResConfigLoader.init();
  await game.run(1500);
  expect(LoadDrama.Instance.displayed).toBe(true);
  closeScreens();
  deliver();
  await game.run(10_000);
  expect(stage.children.map(({ name }) => name)).toEqual([]);
});

test("when the file of a drama can't be loaded, the screen below stays", async () => {
  const game = await play({ account: 'mid' });
  const { read } = files.machine;
  files.machine.read = (path, options) => (path.includes('drama_ex/main') ? new Promise(() => {}) : read(path, options));
  game.open(FormID.LOAD_DRAMA, '100', 0);
  await game.run(17_000);
  files.machine.read = read;
  expect({ chapter: Chapter.Instance.displayed, loading: LoadDrama.Instance.displayed }).toEqual({ chapter: false, loading: false });
});

test('a drama waits for its figures while the connection is lost for some seconds', async () => {
  const game = await play({ account: 'mid' });
  const restore = failDownloads('spine/');
  game.open(FormID.LOAD_DRAMA, '100', 0);
  await game.run(9000);
  expect({ chapter: Chapter.Instance.displayed, loading: LoadDrama.Instance.displayed }).toEqual({ chapter: false, loading: true });
  restore();
  await game.run(6000);
  const figures = DramaQuery.Instance.GetSpineResList('100');
  expect({ chapter: Chapter.Instance.displayed, missing: figures.filter(path => !loader.has(path)) }).toEqual({
    chapter: true,
    missing: [],
  });
});

test('the prologue begins behind its own loading screen; without its file another try is offered', async () => {
  const game = await play({ account: 'mid' });
  const restore = failDownloads('drama_ex/main');
  game.open(FormID.LOAD_FIRST_DRAMA, '100100', true, 1);
  await game.run(17_000);
  restore();
  expect(Chapter.Instance.displayed).toBe(false);
  await game.press('确  定', 6000);
  expect({ chapter: Chapter.Instance.displayed, loading: stage.child('LoadPreface')?.displayed }).toEqual({
    chapter: true,
    loading: undefined,
  });
});

test.each([
  ['when her record has come', (next: () => string) => next(), 2100],
  ['without her record, when that takes too long', () => new Promise<string>(() => {}), 8100],
])('the first screen of the game opens %s', async (_when, network, ms) => {
  const game = await play({ account: 'mid' });
  game.server.network = (next, { path }) => (path === 'info/queryUserInfo' ? network(next) : next());
  const done = vi.fn<() => void>();
  ResConfigLoader.init(done);
  await game.run(ms - 400);
  expect(done).not.toHaveBeenCalled();
  await game.run(1800);
  expect(done).toHaveBeenCalledOnce();
});
