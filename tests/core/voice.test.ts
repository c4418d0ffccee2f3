/*
 * Follows a spoken line from its start to the callback that lets the story go on. A voice belongs
 * to an owner node, and a new voice, a stop or the removal of that node ends it. When nothing can
 * be heard, a reading time takes the place of the voice, so the callback still comes. Tests flush
 * promises for the files and run the clock for the time that passes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { SoundSettings } from '../../src/core/sound/SoundSettings';
import { VoicePlayer } from '../../src/core/sound/VoicePlayer';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { flushPromises } from '../helpers/memoryFolder';

const line = 'res/sound/touch_voice/touch_talk_1_1_1.mp3';
const done = vi.fn<(heard: boolean) => void>();
/**
 * Replaced before every test by nodes on the stage, since a voice ends when its owner is removed
 * from there.
 */
let [story, review] = [new Box(), new Box()];

beforeEach(async () => {
  CommonParams.setMaxVoiceVolume = 0.8;
  [story, review] = [stage.addChild(new Box()), stage.addChild(new Box())];
  loader.load('res/json/sound.json');
  await flushPromises();
});
afterEach(() => {
  for (const node of [story, review]) node.removeSelf();
  vi.restoreAllMocks();
  done.mockReset();
});

const say = (voice = line, owner = story) => VoicePlayer.play(voice, { owner, reading: 2000, done });

test.each([
  ['a browser that plays nothing yet', () => say()],
  ['an unknown id', () => say('no_such_voice')],
  ['a missing file', () => say('res/sound/chapte_voice/100/999.wav')],
  [
    'a file that never comes',
    () => {
      // A promise that never settles gives neither a file nor an error, so only the reading time
      // can end the line.
      vi.spyOn(files.machine, 'read').mockReturnValue(new Promise(() => {}));
      say('res/sound/touch_voice/touch_talk_1_1_2.mp3');
    },
  ],
  [
    'voices switched off',
    () => {
      CommonParams.setMaxVoiceVolume = 0;
      say();
    },
  ],
])('without a voice a line is shown for a while, and the story goes on: %s', async (_case, begin) => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  begin();
  await flushPromises();
  // The two runs lie on either side of the 2000 ms of reading time: 1900 ms is too early, 2100 ms
  // is past it. The callback gets false because no voice was heard.
  clock.run(1900);
  expect({ isPlaying: VoicePlayer.isPlaying(story), doneCalls: done.mock.calls }).toEqual({ isPlaying: true, doneCalls: [] });
  clock.run(200);
  expect({ isPlaying: VoicePlayer.isPlaying(story), doneCalls: done.mock.calls }).toEqual({ isPlaying: false, doneCalls: [[false]] });
});

test('a new voice stops the previous one without calling its callback', async () => {
  say();
  say('res/sound/touch_voice/touch_talk_1_1_3.mp3', review);
  expect({ story: VoicePlayer.isPlaying(story), review: VoicePlayer.isPlaying(review), sounds: sound.count }).toEqual({
    story: false,
    review: true,
    sounds: 1,
  });
  // Stopping by an owner that no longer has the voice must not silence the voice of another.
  VoicePlayer.stop(story);
  expect(VoicePlayer.isPlaying(review)).toBe(true);
  // Long enough for both lines to end, so a single call proves that the replaced voice's callback
  // was dropped.
  clock.run(2100);
  expect(done).toHaveBeenCalledOnce();
});

test('a voice stops when its owner is removed, and its file is released', async () => {
  say();
  await flushPromises();
  expect(loader.heldPaths).toContain(line);
  story.removeSelf();
  // Longer than the reading time, so a callback still pending after the removal would show up
  // here.
  clock.run(3000);
  expect([done.mock.calls, sound.count]).toEqual([[], 0]);
  expect(loader.heldPaths).not.toContain(line);
});

test('captions pause together with the voice', () => {
  const voice = say();
  clock.run(500);
  voice.pause();
  clock.run(5000);
  // The 5 seconds of pause do not count: the position stays at half a second. A paused voice still
  // counts as playing, and its length is the reading time.
  expect({ position: voice.position, seconds: voice.seconds, isPlaying: VoicePlayer.isPlaying(story) }).toEqual({
    position: expect.closeTo(0.5, 1),
    seconds: 2,
    isPlaying: true,
  });
  voice.resume();
  // 500 ms before the pause and 1400 ms after it make 1900, just short of the end; 200 ms more
  // pass it.
  clock.run(1400);
  expect(done).not.toHaveBeenCalled();
  clock.run(200);
  expect(done).toHaveBeenCalledOnce();
});

test('a voice follows the slider while it plays', () => {
  const voice = say();
  expect(voice.volume).toBe(0.8);
  // The slider counts in hundredths, so 30 becomes 0.3 on the voice that is already playing.
  SoundSettings.apply('voice', { isOn: true, volume: 30 });
  expect(voice.volume).toBe(0.3);
});
