import { expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { FrameLoopManager } from '../../src/core/FrameLoopManager';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { sound } from '../../src/engine/Sound';
import { fit, stage } from '../../src/engine/Stage';
import { storage } from '../../src/engine/Storage';
import { loadCode } from '../../src/start/loadCode';
import { errorHook, type ErrorReport } from '../../src/start/errorHook';
import { LogoSplash } from '../../src/start/LogoSplash';
import { HealthAdvice, StartupResList } from '../../src/windows/HealthAdvice';
import { delayDownloads } from '../helpers/delayDownloads';
import { flushPromises } from '../helpers/memoryFolder';
import { play } from '../play';

test('an error is reported once per run, and an error in the report itself is not', () => {
  const reports: ErrorReport[] = [];
  const hear = errorHook(report => {
    reports.push(report);
    hear({ message: 'the report failed' });
  });
  CommonParams.userID = 7;
  hear({ message: '&a&b', filename: 'http://x/main.js', lineno: 3, colno: 12 });
  hear({ message: '&a&b', filename: 'http://x/main.js', lineno: 3, colno: 12 });
  hear({});
  expect(reports).toEqual([
    { userId: 7, platform: '', msg: ' a b', line: 3, url: '12http://x/main.js' },
    { userId: 7, platform: '', msg: '', line: 0, url: '0' },
  ]);
});

test.each([
  [1280, 720, { mode: 'fixedheight', width: 1280, upright: false }],
  [2400, 1080, { mode: 'fixedheight', width: 1600, upright: false }],
  [1024, 768, { mode: 'showall', width: 1560, upright: false }],
  [720, 1280, { mode: 'fixedheight', width: 1280, upright: true } /* a phone held upright shows the same stage, turned */],
])('in a window of %i by %i the stage fits', (width, height, placing) =>
  expect(fit(width, height, { width: 1560, height: 720 })).toMatchObject({ ...placing, height: 720 }),
);

test.each([
  ['an iPhone with its round corners', 844, { left: 47, right: 47 }, { width: 1385, beside: { left: 86.5, right: 86.5 } }],
  ['a phone with a hole at one end', 867, { left: 30, right: 0 }, { width: 1545, beside: { left: 56, right: 0 } }],
  ['a short phone, whose stage keeps its least width', 720, { left: 30, right: 0 }, { width: 1280, beside: { left: 49, right: 0 } }],
])('the stage keeps clear of %s', (_phone, width, cutOuts, placing) =>
  expect(fit(width, 390, { width: 1560, height: 720 }, { cutOuts })).toMatchObject(placing),
);

test('logo, health advice and game follow one another', async () => {
  const game = await play();
  const steps: string[] = [];
  new LogoSplash(
    () => steps.push('shown'),
    () => {
      steps.push('advice');
      new HealthAdvice(() => steps.push('ready'));
    },
  );
  await game.run(100);
  expect(steps).toEqual(['shown']);
  await game.run(4100);
  expect(steps).toEqual(['shown', 'advice']);
  await game.run(3300);
  expect(steps).toEqual(['shown', 'advice']);
  expect(stage.child('img', true)?.displayed).toBe(true); // a picture of the health advice
  await game.run(300);
  expect(steps).toEqual(['shown', 'advice', 'ready']);
});

test.each([
  ['a fresh device', {}, { music: 0.3, plays: 0.3, sound: 1, voiceOpen: true }],
  ['what she chose', { musicVolume: '20', soundVolume: '55', voiceOpen: '0' }, { music: 0.2, plays: 0.2, sound: 0.55, voiceOpen: false }],
  ['silence keeps its volume', { musicOpen: '0', musicVolume: '20' }, { music: 0.2, plays: 0, sound: 1, voiceOpen: true }],
  ['texts that are no volumes', { musicVolume: '9999', soundVolume: 'loud' }, { music: 0.3, plays: 0.3, sound: 1, voiceOpen: true }],
])('the sound of an earlier run: %s', async (_case, settings, expected) => {
  const game = await play();
  for (const [key, text] of Object.entries(settings)) storage.set(key, text);
  new HealthAdvice(() => {});
  await game.run(3700);
  const { setMaxMusicVolume, setMaxSoundVolume, voiceOpen } = CommonParams;
  expect({ music: setMaxMusicVolume, plays: sound.musicVolume, sound: setMaxSoundVolume, voiceOpen }).toEqual(expected);
});

test('a stored language that no longer exists is replaced by the first one', async () => {
  const game = await play();
  storage.set('LAN_ID', 'xx_XX');
  const ready = vi.fn<() => void>();
  new HealthAdvice(ready);
  await game.run(3700);
  expect({ language: LanguageUtil.getLan(), texts: Boolean(loader.getRes(StringUtil.getUrl())) }).toEqual({
    language: 'ch_CN',
    texts: true,
  });
  expect(ready).toHaveBeenCalledOnce();
});

test('loop functions are called once a second, also while the game is paused, and get the seconds spent in the background', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const game = await play();
  const mood: number[] = [];
  const touches: number[] = [];
  FrameLoopManager.AddLoopFun('mood', seconds => {
    mood.push(seconds);
    if (mood.length === 3) FrameLoopManager.RemoveLoopFun('touchTime');
  });
  FrameLoopManager.AddLoopFun('mood', () => mood.push(NaN)); // refused, as the name is taken
  FrameLoopManager.AddLoopFun('touchTime', seconds => touches.push(seconds));
  await game.run(1100);
  clock.scale = 0;
  await game.run(1000);
  vi.setSystemTime(Date.now() + 3_600_000); // time passes without a frame, as in the background
  await game.run(1000);
  FrameLoopManager.RemoveLoopFun('mood');
  await game.run(1000);
  expect([mood, touches]).toEqual([
    [1, 1, 3601],
    [1, 1],
  ]);
});

test('a waiting sign shows when files are still missing after the health advice', async () => {
  const game = await play();
  const isSignVisible = () => stage.child('LOADING')?.childAt(0)?.visible ?? false;
  const deliver = delayDownloads('translation.json');
  const ready = vi.fn<() => void>();
  new HealthAdvice(ready);
  await game.run(3400);
  expect(isSignVisible()).toBe(false);
  await game.run(2000);
  expect(isSignVisible()).toBe(true);
  deliver();
  await game.run(100);
  expect([ready.mock.calls.length, stage.child('LOADING')]).toEqual([1, undefined]);
});

test('a connection lost for a minute delays the start, and no file is missing afterwards', async () => {
  const game = await play();
  const missing: string[][] = [];
  const read = vi.spyOn(files.machine, 'read').mockRejectedValue(new Error('cut'));
  new HealthAdvice(() => missing.push(StartupResList().filter(path => !loader.has(path))));
  await game.run(60_000);
  expect(missing).toEqual([]);
  read.mockRestore();
  await game.run(10_000);
  expect(missing).toEqual([[]]);
});

test('code that could not be loaded is requested once more when all scripts have arrived anew', async () => {
  const lost = () => Promise.reject(new TypeError('Failed to fetch'));
  const answers = [lost, () => Promise.resolve('come')];
  let deliver = (): void => {};
  const bring = () => new Promise<void>(done => (deliver = done));
  vi.stubGlobal('pageScripts', { bring, arrived: () => {} });
  const loaded = vi.fn<(code: string) => void>();
  void loadCode(() => answers.shift()!()).then(loaded);
  await flushPromises();
  expect(loaded).not.toHaveBeenCalled();
  deliver();
  await flushPromises();
  expect(loaded).toHaveBeenCalledWith('come');
  vi.stubGlobal('pageScripts', { bring: async () => {} });
  await expect(loadCode(lost)).rejects.toThrow('Failed to fetch');
});
