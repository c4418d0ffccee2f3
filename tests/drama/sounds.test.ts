import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readScreenplay } from '../../demo/drama/screenplay';
import { Script } from '../../demo/drama/Script';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { SoundTable } from '../../src/core/sound/SoundTable';
import type { Channel } from '../../src/engine/Channel';
import { sound } from '../../src/engine/Sound';
import { perform, type Performance } from './perform';

const line = (more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText: '……', dialogFrameAnim: '1', ...more });
const begins = (id: string, { delay = 0, loops = 1 } = {}): DramaItem => ({ sounds: [id], soundDelayTimes: [delay], soundTimes: [loops] });

let story: Performance;
let effects: { mock: { results: { value: unknown }[] } };

beforeEach(() => {
  effects = vi.spyOn(sound, 'playEffect');
});
afterEach(() => {
  story.chapter.removeSelf();
  vi.restoreAllMocks();
});

const channels = () => effects.mock.results.map(({ value }) => value as Channel).filter(({ isOver }) => !isOver);
const plays = (id: string) => channels().some(({ path }) => path === SoundTable.querySoundUrl(id));

test('the sound of rain fades in, goes on over several steps, and fades out', async () => {
  story = await perform({ drama: [line(), line(begins('rain', { loops: 0 })), line(), line({ stopSounds: ['rain'] })] });
  await story.tap(50);
  const [rain] = channels();
  expect({ plays: plays('rain'), isQuieter: rain!.volume < 0.5 }).toEqual({ plays: true, isQuieter: true });
  await story.game.run(1000);
  expect(rain!.volume).toBeGreaterThan(0.9);
  await story.next();
  expect(plays('rain')).toBe(true);
  await story.next();
  expect({ plays: plays('rain'), isQuieter: rain!.volume < 0.9 }).toEqual({ plays: true, isQuieter: true });
  await story.game.run(1000);
  expect(plays('rain')).toBe(false);
});

test('a sound that begins again while it still fades out is heard', async () => {
  story = await perform({
    drama: [line(begins('rain', { loops: 0 })), line({ stopSounds: ['rain'] }), line(begins('rain', { loops: 0 }))],
  });
  await story.next();
  await story.tap(2000);
  expect(channels().map(({ path, volume }) => [path, volume])).toEqual([[SoundTable.querySoundUrl('rain'), 1]]);
});

test.each([
  ['stops it', { stopSounds: ['rain'] }],
  ['ends the scene', { sceneEndAnim: 1, dialogFrameEndAnim: 1 }],
])('a delayed sound never plays when a step %s before', async (_how, end) => {
  story = await perform({ drama: [line(), line(begins('rain', { delay: 120, loops: 0 })), line(end), line(), line()] });
  for (let step = 0; step < 3; step++) await story.next();
  await story.game.run(4000);
  expect(plays('rain')).toBe(false);
});

test('the cup in a comic strip crashes when its last panel has come', async () => {
  const [section] = readScreenplay(
    'test.md',
    '# 100 茶\n［景：office，夜，晴］\n［板：paw_cup｜爪子；杯子；碎片］\n［声：cup_breaks］\n猫伸出爪子。\n喵。',
  );
  story = await perform(new Script(section!).drama);
  await story.game.run(500);
  const isHeardEarly = plays('cup_breaks');
  await story.game.run(2000);
  expect([isHeardEarly, plays('cup_breaks')]).toEqual([false, true]);
});

test('the next step silences the voice of the one before', async () => {
  story = await perform({ drama: [line({ voiceId: '1', voiceTime: 9 }), line()] });
  expect(channels().map(({ path }) => path)).toEqual(['res/sound/chapte_voice/100/1.wav']);
  await story.next();
  expect({ channels: channels(), isVoiceOver: story.chapter.sounds.m_bPlayVoiceEnd }).toEqual({ channels: [], isVoiceOver: true });
});

test('music is replaced by other music, and by that of the main room when the player leaves meanwhile', async () => {
  story = await perform({ drama: [line({ music: 'harbour' }), line({ music: 'dream' }), line({ music: 'tides' })] });
  await story.game.run(1000);
  expect(SoundManager.getMusicID()).toBe('harbour');
  await story.tap(1500);
  expect([SoundManager.getMusicID(), sound.count]).toEqual(['dream', 1]);
  await story.tap(100);
  story.chapter.removeSelf();
  await story.game.run(3000);
  expect([SoundManager.getMusicID(), sound.count]).toEqual(['main', 1]);
});
