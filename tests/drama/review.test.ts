import { afterEach, expect, test, vi } from 'vitest';
import { DramaReview } from '../../src/drama/DramaReview';
import { VoicePlayer } from '../../src/core/sound/VoicePlayer';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { perform, type Performance } from './perform';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });

let story: Performance;
const review = () => DramaReview.Instance;
const open = async () => {
  await story.game.press(story.chapter.recordBtn, 400);
};

afterEach(() => {
  story.chapter.removeSelf();
  vi.restoreAllMocks();
});

test('lines that were played or skipped are listed with their speakers, the newest at the bottom', async () => {
  const drama = [
    line('[%CAT%]，[%CAT%]！', { roleID: '[%LAST%]' }),
    ...Array.from({ length: 40 }, (_, i) => line(`第${i}句`)),
    line('  '),
    line('到了。', { hd_active: 'PICKPIC', value: 0 }),
  ];
  story = await perform({ drama });
  await story.game.press(story.chapter.jumpBtn);
  await open();
  expect({ last: story.game.sees('到了。'), first: story.game.sees('第39句'), lines: review().panel.children.length }).toEqual({
    last: true,
    first: true,
    lines: 42,
  });
  const { barY } = review().panel;
  await story.game.drag(review().panel, { y: 200 });
  expect({ hasScrolled: barY.value < barY.max - 150, line: story.game.sees('第32句') }).toEqual({ hasScrolled: true, line: true });
  barY.value = 0;
  expect({ catName: story.game.sees('年糕，年糕！'), heroine: story.game.sees('棠'), narrator: story.game.sees('旁白') }).toEqual({
    catName: true,
    heroine: true,
    narrator: true,
  });
});

test("a voice can be replayed until another one starts or the review closes, and the hero's lips do not move", async () => {
  const voice = { roleID: '林知远', voiceTime: 60 };
  story = await perform({ drama: [line('一', { ...voice, voiceId: '1' }), line('二', { ...voice, voiceId: '2' }), line('三')] });
  await story.next();
  await open();
  expect(VoicePlayer.isPlaying(story.chapter)).toBe(true);
  const [first, second] = review().panel.children;
  const play = vi.spyOn(VoicePlayer, 'play');
  for (const said of [first!, second!]) {
    await story.game.press(said.childAt(0)!, 200);
  }
  expect(play.mock.calls.map(([path]) => path)).toEqual([1, 2].map(voiceId => `res/sound/chapte_voice/100/${voiceId}.wav`));
  expect({ story: VoicePlayer.isPlaying(story.chapter), review: VoicePlayer.isPlaying(review()) }).toEqual({ story: false, review: true });
  const [firstWave, secondWave] = [first!, second!].map(said => said.children.at(-3)!);
  expect({ firstWave: firstWave!.alpha, secondWave: secondWave!.alpha < 1 }).toEqual({ firstWave: 1, secondWave: true });
  const rest = vi.spyOn(story.chapter.roles, 'spineResumeTalk_2');
  await story.game.press(review().btn_cancel, 400);
  expect({ review: review().displayed, isPlaying: VoicePlayer.isPlaying(review()), rests: rest.mock.calls.length }).toEqual({
    review: false,
    isPlaying: false,
    rests: 1,
  });
});
