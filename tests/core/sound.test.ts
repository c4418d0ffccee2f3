/*
 * Drives SoundManager through fades, changes of music and silent play, and reads the outcome from
 * the sound engine and from CommonParams. Time passes only when a test runs the engine's clock, so
 * a fade can be followed frame by frame with exact values. Files arrive through promises, which
 * the clock does not settle, so tests that depend on an arriving file also flush the promises.
 * Settings, current music and playing sounds live in shared objects that outlast a test, which is
 * why they are put back before the next one starts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { sound } from '../../src/engine/Sound';
import { flushPromises } from '../helpers/memoryFolder';

/**
 * The music maximum is below 1 on purpose: a requested music volume of 1 must come out as 0.3, so
 * a result of 0.3 shows that the limit was applied.
 */
const settings = { musicOpen: true, soundOpen: true, setMaxMusicVolume: 0.3, setMaxSoundVolume: 1 };
/**
 * Object.assign copies undefined values too, so these keys wipe the music that an earlier test
 * left behind for a place.
 */
const places = { loginSound: undefined, mainSound: undefined, fightSound: undefined, cardSound: undefined, haoganSound: undefined };

beforeEach(async () => {
  sound.stopAll();
  // Fades run as timers under SoundManager; one that survived would go on changing the volume in
  // the next test.
  clock.clearAll(SoundManager);
  Object.assign(CommonParams, settings, places, { isDebug: false });
  // The volumes come after the settings, because with the music or sounds switched off a new
  // volume would only be stored and not reach the engine.
  SoundManager.setMusicVolume(1);
  SoundManager.setSoundVolume(1);
  // Keeps the expected messages out of the test output and records them, so that the test of
  // unknown ids can compare them.
  vi.spyOn(console, 'error').mockReturnValue();
  // Loading only begins here; the flush after it lets the sound table arrive before a test looks
  // up an id.
  loader.load('res/json/sound.json');
  await flushPromises();
});
afterEach(() => vi.restoreAllMocks());

/** The volume after each frame, until it no longer changes. */
function frames(volume: () => number): number[] {
  // The list begins with the volume before the first frame and ends with one repeated value, and
  // both are cut off on return. A fade heard as 0.3, 0.285, ..., 0, 0 thus counts 20 frames, and a
  // volume that never moves gives an empty list.
  const heard = [volume()];
  do {
    // Advances by a single frame; a longer run would merge several steps of the fade into one
    // entry.
    clock.run(16);
    heard.push(volume());
  } while (heard.at(-1) !== heard.at(-2));
  return heard.slice(1, -1);
}

test('music fades out in 20 frames and in again in 150, up to the level of the player', () => {
  const done = vi.fn<() => void>();
  SoundManager.musicVolumeFadeOut(done);
  const down = frames(() => sound.musicVolume);
  // From 0.3 in 20 frames the step is 0.015. The third level is 0.269 and not 0.27, so the list
  // also pins down how the steps are rounded.
  expect([down.length, ...down.slice(0, 3), down.at(-1)]).toEqual([20, 0.285, 0.269, 0.254, 0]);
  SoundManager.musicVolumeFadeIn(done);
  const up = frames(() => sound.musicVolume);
  // The way up is slower: 0.3 in 150 frames is 0.002 a frame, and it ends at the player's maximum,
  // not at 1.
  expect([up.length, ...up.slice(0, 3), up.at(-1)]).toEqual([150, 0.002, 0.004, 0.006, 0.3]);
  expect(done).toHaveBeenCalledTimes(2);
});

test('a second fade-out takes the place of the first', () => {
  const first = vi.fn<() => void>();
  const second = vi.fn<() => void>();
  SoundManager.musicVolumeFadeOut(first);
  // About six of the 20 frames have passed, so the first fade is still under way when the second
  // replaces it. Its callback is dropped, not called early.
  clock.run(100);
  SoundManager.musicVolumeFadeOut(second);
  clock.run(1000);
  expect({ first: first.mock.calls.length, second: second.mock.calls.length }).toEqual({ first: 0, second: 1 });
});

test("each place has its own music, at the player's volume, whatever was faded out before", async () => {
  SoundManager.playMainSound();
  // Kept to compare identity: asking for the music that is already playing must leave the same
  // sound object in place instead of starting it over.
  const main = CommonParams.mainSound!;
  SoundManager.playMainSound();
  expect({ isMainSound: CommonParams.mainSound === main, musicId: SoundManager.getMusicID() }).toEqual({
    isMainSound: true,
    musicId: 'main',
  });
  SoundManager.musicVolumeFadeOut();
  // 200 ms cover about 12 of the 20 frames, so the fade is unfinished when the fight begins. The
  // next 200 ms would carry it to silence if it still ran; the fight music staying at 0.3 shows
  // that it was ended.
  clock.run(200);
  SoundManager.playFightMusic();
  clock.run(200);
  expect({
    isStopped: main.isStopped,
    mainSound: CommonParams.mainSound,
    fightIsStopped: CommonParams.fightSound?.isStopped,
    fightVolume: CommonParams.fightSound?.volume,
  }).toEqual({ isStopped: true, mainSound: undefined, fightIsStopped: false, fightVolume: 0.3 });
  // Going back also empties the slot of the fight and leaves one sound in the engine, so the two
  // pieces never overlap.
  SoundManager.playMainSound();
  expect({ fightSound: CommonParams.fightSound, mainIsStopped: CommonParams.mainSound?.isStopped, sounds: sound.count }).toEqual({
    fightSound: undefined,
    mainIsStopped: false,
    sounds: 1,
  });
});

test('a theme does not start after the player has left, however late its file arrives', async () => {
  SoundManager.playHaoganMusic();
  // Called before the promises are flushed, so the file of the first music is still on its way
  // when the other music takes over.
  SoundManager.playMusic('dreams');
  await flushPromises();
  expect({ isStopped: CommonParams.haoganSound?.isStopped, sounds: sound.count }).toEqual({ isStopped: true, sounds: 1 });
  SoundManager.playHaoganMusic(); // resumes the music
  expect(CommonParams.haoganSound?.isStopped).toBe(false);
});

test('faded effects are stopped, and audible again when played next', () => {
  // The stopping happens in this callback, which receives the ids given to the fade. The ids are
  // undefined when a fade covers all effects, hence the optional call.
  const stop = vi.fn<(ids: readonly string[] | undefined) => void>(ids => ids?.forEach(SoundManager.stopSound));
  const play = () => SoundManager.playSound('pop_ups', { loops: 0 })!;
  const old = play();
  const other = SoundManager.playSound('yuanxing', { loops: 0 })!;
  SoundManager.soundVolumeFadeOut(['pop_ups'], stop);
  expect(frames(() => old.volume)).toHaveLength(40);
  // The properties are evaluated from top to bottom, so the general volume is read as 0 before
  // play() starts a new sound. That new sound must still be at 1, and the effect that was not
  // named in the fade keeps its volume.
  expect({
    oldIsStopped: old.isStopped,
    otherVolume: other.volume,
    soundVolume: SoundManager.getSoundVolume(),
    newVolume: play().volume,
  }).toEqual({ oldIsStopped: true, otherVolume: 1, soundVolume: 0, newVolume: 1 });
  expect(stop.mock.calls).toEqual([[['pop_ups']]]);
  // Without ids the fade takes in all effects, including the one spared before, and again the next
  // sound played is audible.
  SoundManager.soundVolumeFadeOut();
  clock.run(1000);
  expect({ other: other.volume, next: SoundManager.playSound('yuanxing')?.volume }).toEqual({ other: 0, next: 1 });
});

// The count in ends belongs to the first fade, of pop_ups. It is 0 when the next fade includes
// that sound again and so takes the first one's place, and 1 when the next fade leaves it out or
// goes the other way.
test.each([
  { next: 'the same sounds fade out again', begin: () => SoundManager.soundVolumeFadeOut(['pop_ups', 'yuanxing']), ends: 0 },
  { next: 'another sound fades out', begin: () => SoundManager.soundVolumeFadeOut(['yuanxing']), ends: 1 },
  { next: 'all sounds fade in', begin: () => SoundManager.soundVolumeFadeIn(), ends: 1 },
])('a fade of the effects calls back $ends times when $next', ({ begin, ends }) => {
  const done = vi.fn<() => void>();
  SoundManager.soundVolumeFadeOut(['pop_ups'], done);
  // An effect needs 40 frames, about 640 ms, so the first fade is still running here.
  clock.run(200);
  begin();
  // Checked before the clock moves on: a callback that is due comes at once, within begin(). The
  // same check after two more seconds shows that it does not come a second time.
  expect(done).toHaveBeenCalledTimes(ends);
  clock.run(2000);
  expect(done).toHaveBeenCalledTimes(ends);
});

test('sounds that are switched off play silently, and their volume is only stored', () => {
  // Assigning the switches does not silence the engine by itself here; the two mute calls that
  // follow bring it in line with them.
  Object.assign(CommonParams, { musicOpen: false, soundOpen: false });
  SoundManager.setMusicMute();
  SoundManager.setSoundMute();
  const click = SoundManager.playSound('commonClick')!;
  SoundManager.setMusicVolume(0.2);
  SoundManager.setSoundVolume(0.5);
  // A silent sound is still a running sound, not a stopped one. The new levels 0.2 and 0.5 are
  // remembered while the engine stays at 0.
  expect({
    clickIsStopped: click.isStopped,
    clickVolume: click.volume,
    musicVolume: sound.musicVolume,
    musicSetting: SoundManager.getMusicVolume(),
    soundSetting: SoundManager.getSoundVolume(),
  }).toEqual({ clickIsStopped: false, clickVolume: 0, musicVolume: 0, musicSetting: 0.2, soundSetting: 0.5 });
});

// Every row changes a level and then reads it back. Music at 1 is held to its maximum of 0.3, a
// music volume of 0 counts as none given, and a voice level of 1.4 written straight into the
// settings is read as 1.
test.each([
  ['the level of music', () => SoundManager.setMusicVolume(1), () => sound.musicVolume, 0.3],
  ['no volume at all', () => SoundManager.setSoundVolume(undefined), () => sound.effectVolume, 1],
  ['music without a volume of its own', () => SoundManager.playMusic('main', { volume: 0 }), () => sound.musicVolume, 0.3],
  ['a level of voices from elsewhere', () => (CommonParams.setMaxVoiceVolume = 1.4), SoundManager.getVoiceVolume, 1],
])('%s ends within its bounds', (_what, set, volume, expected) => {
  set();
  expect(volume()).toBe(expected);
});

test('an unknown sound id is logged, and the music plays on', () => {
  const main = SoundManager.playMusic('main')!;
  for (const id of ['no_such_music', '——音乐——']) expect(SoundManager.playMusic(id)).toBeUndefined();
  expect({
    isStopped: main.isStopped,
    sound: SoundManager.playSound('no_such_sound'),
    url: SoundManager.querySoundUrl('no_such_sound'),
  }).toEqual({ isStopped: false, sound: undefined, url: 'no_such_sound' });
  // The unknown sound is logged twice because playSound and querySoundUrl both report it; the
  // latter then returns the id itself as the path.
  expect(vi.mocked(console.error).mock.calls.map(String)).toEqual([
    'Music 配置错误： no_such_music',
    'Music 配置错误： ——音乐——',
    'Sound 配置错误： no_such_sound',
    'Sound 配置错误： no_such_sound',
  ]);
});
