import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock, wallClock } from '../../src/engine/Clock';
import { files, ServerError } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { sound } from '../../src/engine/Sound';
import { flushPromises, memoryFolder } from '../helpers/memoryFolder';

// Without an audio device, the game estimates how long a sound lasts: one second for 16,000 bytes.
const twoSeconds = ' '.repeat(32000);
const realMachine = files.machine;

beforeEach(() => void memoryFolder({ 'voice.wav': twoSeconds, 'theme.mp3': twoSeconds, 'other.mp3': twoSeconds }));
afterEach(() => {
  sound.stopAll();
  sound.musicVolume = sound.effectVolume = 1;
  for (const path of loader.heldPaths) sound.release(path);
  files.machine = realMachine;
});

async function pass(ms: number): Promise<void> {
  wallClock.run(ms);
  await flushPromises();
}

const done = vi.fn<() => void>();
beforeEach(() => void done.mockReset());

test('a voice without an audio device ends after its length', async () => {
  const voice = sound.playEffect('voice.wav', { done });
  await flushPromises();
  clock.run(1900);
  expect({ doneCalls: done.mock.calls.length, voiceIsStopped: voice.isStopped }).toEqual({ doneCalls: 0, voiceIsStopped: false });
  clock.run(200);
  expect({ doneCalls: done.mock.calls.length, voiceIsStopped: voice.isStopped, count: sound.count }).toEqual({
    doneCalls: 1,
    voiceIsStopped: true,
    count: 0,
  });
});

test('a voice without a file ends at once', async () => {
  vi.spyOn(console, 'warn').mockReturnValueOnce();
  sound.playEffect('no-voice.wav', { done });
  await flushPromises();
  clock.run(20);
  expect(done).toHaveBeenCalledOnce();
});

test.each([
  { say: 'three times', options: { loops: 3 }, ends: 6 },
  { say: 'from its middle', options: { start: 1.5 }, ends: 0.5 },
  { say: 'endlessly', options: { loops: 0 }, ends: Infinity },
])('a sound plays $say', async ({ options, ends }) => {
  sound.playEffect('voice.wav', { ...options, done });
  await flushPromises();
  clock.run(Math.min(ends, 20) * 1000 - 100);
  expect(done).not.toHaveBeenCalled();
  clock.run(200);
  expect(done).toHaveBeenCalledTimes(ends === Infinity ? 0 : 1);
});

test('a paused sound goes on where it was', async () => {
  const voice = sound.playEffect('voice.wav', { done });
  await flushPromises();
  clock.run(500);
  voice.pause();
  clock.run(5000);
  expect({ voiceIsStopped: voice.isStopped, position: voice.position }).toEqual({ voiceIsStopped: true, position: expect.closeTo(0.5, 1) });
  voice.resume();
  clock.run(1400);
  expect({ voiceIsStopped: voice.isStopped, doneCalls: done.mock.calls.length }).toEqual({ voiceIsStopped: false, doneCalls: 0 });
  clock.run(200);
  expect(done).toHaveBeenCalledOnce();
});

test('new music stops the old one, which does not call back', async () => {
  const theme = sound.playMusic('theme.mp3', { loops: 1, done });
  const other = sound.playMusic('other.mp3');
  await flushPromises();
  clock.run(3000);
  expect({ themeIsStopped: theme.isStopped, otherIsStopped: other.isStopped, doneCalls: done.mock.calls.length }).toEqual({
    themeIsStopped: true,
    otherIsStopped: false,
    doneCalls: 0,
  });
});

test('a sound that is stopped before its file is loaded never plays', async () => {
  sound.playEffect('voice.wav', { done }).stop();
  await flushPromises();
  clock.run(3000);
  expect({ done: done.mock.calls.length, sounds: sound.count }).toEqual({ done: 0, sounds: 0 });
});

test('music whose file does not arrive on a broken line plays when the line is back', async () => {
  const read = vi.spyOn(files.machine, 'read').mockRejectedValue(new TypeError('Failed to fetch'));
  const theme = sound.playMusic('theme.mp3');
  for (let second = 0; second < 20; second++) await pass(1000);
  read.mockRestore();
  for (let second = 0; second < 5; second++) await pass(1000);
  expect(theme.seconds).toBe(2);
});

test('music that the server refuses is not taken for a broken line', async () => {
  vi.spyOn(files.machine, 'read').mockRejectedValue(new ServerError('the server answered 403'));
  const told = vi.spyOn(files, 'onConnection');
  sound.playMusic('theme.mp3');
  for (let second = 0; second < 20; second++) await pass(1000);
  expect(told).not.toHaveBeenCalled();
});

test('a sound whose file is loaded while the page is hidden waits until the player is back', async () => {
  vi.stubGlobal('document', { hidden: true });
  const voice = sound.playEffect('voice.wav', { done });
  vi.unstubAllGlobals();
  await flushPromises();
  clock.run(5000);
  expect({ position: voice.position, done: done.mock.calls.length }).toEqual({ position: 0, done: 0 });
  voice.hold(false);
  clock.run(2100);
  expect(done).toHaveBeenCalledOnce();
});

test('the volume of all effects does not change a voice with its own volume', () => {
  const voice = sound.playEffect('voice.wav');
  voice.volume = 0.8;
  const [bell, steps] = [sound.playEffect('theme.mp3'), sound.playEffect('other.mp3')];
  sound.effectVolume = 0.2;
  sound.setVolumeOf('other.mp3', 0.5);
  expect([voice, bell, steps, sound.playEffect('other.mp3')].map(({ volume }) => volume)).toEqual([0.8, 0.2, 0.5, 0.2]);
});
