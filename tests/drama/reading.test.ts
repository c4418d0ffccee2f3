import { describe, expect, test, vi } from 'vitest';
import { dramas } from '../../demo/drama';
import { ActiveLauncher } from '../../src/active/ActiveLauncher';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { Set_name } from '../../src/windows/Set_name';
import { perform, type Performance } from './perform';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });
const lines = (...texts: string[]) => texts.map(text => line(text));

describe('auto-play', () => {
  const auto = ({ game, chapter }: Performance) => game.tap(chapter.btn_auto_0);

  test('the button switches from off to on, fast, and off', async () => {
    const story = await perform({ drama: lines('一', '二', '三') });
    const skins = [0, 1, 2].map(() => {
      auto(story);
      return [story.chapter.btn_auto_0.skin, story.chapter.auto.isAutoPlay];
    });
    expect(skins).toEqual([
      ['storyUI/auto_0.png', true],
      ['storyUI/auto_1.png', true],
      ['storyUI/auto.png', false],
    ]);
  });

  test.each([
    ['normal', 1, 2000],
    ['fast', 2, 1000],
  ])('%s: the time that a typed line stays', async (_speed, taps, ms) => {
    const story = await perform({ drama: lines('一', '二二二', '三') });
    for (let i = 0; i < taps; i++) auto(story);
    await story.game.run(1900); // the first line closes, and the second has been typed for 100 ms
    expect(story.line).toBe('二二二');
    await story.game.run(ms - 250);
    expect(story.line).toBe('二二二');
    await story.game.run(350);
    expect(story.line).toBe('三');
  });

  test('a tap on the scene ends it', async () => {
    const story = await perform({ drama: lines('一', '二') });
    auto(story);
    await story.tap();
    await story.game.run(5000);
    expect({ line: story.line, isAutoPlay: story.chapter.auto.isAutoPlay }).toEqual({ line: '二', isAutoPlay: false });
  });
});

test('auto-play continues after an object of an earlier scene was removed', async () => {
  const story = await perform({ drama: [line('一'), line('二', { hd_active: 'DESTROY', effect: 'gone' }), line('三')] });
  story.chapter.auto.autoPlay(true);
  await story.game.run(4200);
  expect(story.line).toBe('三');
});

test('people who come in before a line do not hold up auto-play', async () => {
  const enters: DramaItem = { roleID: '', dialogText: '', hd_active: 'DESTROY' };
  const story = await perform({ drama: [line('一', { dialogFrameEndAnim: '1' }), enters, enters, line('三')] });
  story.chapter.auto.autoPlay(true);
  await story.game.run(2000); // the first line stays for 1.7 seconds
  expect(story.line).toBe('三');
});

test.each([
  ['COMPUTER_LABORATORY', 'found'],
  ['PICKPIC', undefined],
])('auto-play continues behind the interactive scene %s, up to the next question', async (hd_active, result) => {
  vi.spyOn(ActiveLauncher, 'showInterActive').mockImplementation((_type, { callback }) => clock.once(500, {}, callback, result));
  const question = line('去哪儿？', { isChoiceDialog: 4, choiceTab: '那儿,found' });
  const story = await perform({ drama: [line('零'), line('一', { hd_active }), question], found: [line('找到了。'), question] });
  story.chapter.auto.autoPlay(true);
  await story.game.run(10_000);
  expect(stage.child('ChoiceDialog')).toBeDefined();
});

describe('skipping', () => {
  const skip = async ({ game, chapter }: Performance): Promise<void> => {
    await game.press(chapter.jumpBtn);
  };

  test('stops at an interactive scene, with the face that was shown last', async () => {
    const drama = [...lines('一', '二'), line('三', { roleFace: 'kaixin' }), line('到了', { hd_active: 'TEA', roleID: '[%NICK%]' })];
    const story = await perform({ drama });
    await skip(story);
    expect([story.line, story.chapter.item?.roleFace]).toEqual(['到了', 'kaixin']);
  });

  test.each([
    ['goes on', {}, true],
    ['is over, if it ended on the way', { action: '-1' }, false],
    ['is over, if the scene changed', { scenePic: 'scene_harbour' }, false],
  ])('a shake that began during the skip %s', async (_how, step, isShaking) => {
    const shaking = { action: 'SHAKE_HIGH', actionValue: 12, actionTime: 100, value: 1 };
    const drama = [line('一', { scenePic: 'scene_street' }), line('二', shaking), line('三', step), line('到了', { hd_active: 'TEA' })];
    const story = await perform({ drama });
    await story.game.run(1500);
    await skip(story);
    await story.game.run(3000);
    const heights = new Set<number>();
    for (let i = 0; i < 30; i++) {
      await story.game.run(50);
      heights.add(story.chapter.sceneBg.y);
    }
    expect(heights.size > 1).toBe(isShaking);
  });

  test.each([
    ['new', '它叫团子。'],
    ['mid', '它叫年糕。' /* has a name since the prologue, so nobody asks */],
  ] as const)('the story uses the cat name of a "%s" player, and asks for it when there is none', async (account, said) => {
    const steps = dramas.find(({ id }) => id === '100100100100100')!.branches['drama']!;
    const naming = steps.findIndex(({ isChoiceDialog }) => isChoiceDialog === 20);
    const story = await perform({ drama: [line('零'), ...steps.slice(naming, naming + 2)] }, { account });
    await story.next();
    await story.game.run(1000);
    const dialog = Set_name.Instance;
    if (account === 'new') {
      dialog.input_cat_name.text = '团子';
      await story.game.press(dialog.btn_cat_sure, 1500);
    }
    expect({ line: story.line, isAsked: dialog.displayed }).toEqual({ line: said, isAsked: false });
  });

  test.each(['new', 'mid'] as const)('the scene has changed behind the naming of a "%s" player', async account => {
    const arrival = line('二', { scenePic: 'scene_harbour', music: 'harbour' });
    const naming = { isChoiceDialog: account === 'new' ? 20 : 21 };
    const drama = [line('一', { scenePic: 'scene_street' }), arrival, naming, { nextDrama: 'go,go' }];
    const story = await perform({ drama, go: [line('三')] }, { account });
    await story.game.run(1500);
    await skip(story);
    await story.game.run(1000);
    const dialog = Set_name.Instance;
    if (account === 'new') {
      dialog.input_cat_name.text = '团子';
      await story.game.press(dialog.btn_cat_sure);
    }
    await story.game.run(3000);
    expect([story.line, story.chapter.sceneBg.skin, SoundManager.getMusicID()]).toEqual(['三', 'res/scene/harbour.jpg', 'harbour']);
  });

  test('a drama without questions and scenes is skipped to its end', async () => {
    const story = await perform({ drama: [line('一'), line('二'), line('三', { chapterEnd: 1 })] });
    await skip(story);
    await story.game.run(5000);
    expect(story.chapter.displayed).toBe(false);
  });
});
