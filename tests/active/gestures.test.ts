import { expect, test, vi } from 'vitest';
import { ShakePhone } from '../../src/active/scenes/shakePhone';
import { ShakeTiaojiu } from '../../src/active/scenes/shakeTiaojiu';
import { SlideCup } from '../../src/active/scenes/slideCup';
import { SlideUpDown } from '../../src/active/scenes/slideUpDown';
import { SlideWipe } from '../../src/active/scenes/slideWipe';
import { TouchTatter } from '../../src/active/scenes/touchTatter';
import { CommonParams } from '../../src/core/CommonParams';
import { AskBox } from '../../src/core/tips/AskBox';
import { stage } from '../../src/engine/Stage';
import { failDownloads } from '../helpers/failDownloads';
import { finger } from '../helpers/Finger';
import { AFTER, sceneStep, playScene, line } from './playScene';

test.each([
  ['to the right', sceneStep('SLIDE_UP_DOWN'), 71, -90],
  ['to the left', sceneStep('SLIDE_BOX', { value: 1 }), -71, 90],
])('a slide %s continues the story; a slide in the other direction or a short one does not', async (_way, step, right, wrong) => {
  const { game, scene, line: before, ...story } = await playScene(step);
  expect(before).toBe('');
  const slide = async (from: number, by: number): Promise<void> => {
    finger.down(from, 300);
    await story.pull({ x: by });
    finger.up(from + by, 300);
    await game.run(1500);
  };
  for (const [from, by] of [
    [900, wrong],
    [900, right - Math.sign(right) * 2],
    [580, right],
  ] as const)
    await slide(from, by);
  expect(scene(SlideUpDown).displayed).toBe(true);
  await slide(900, right);
  expect(game.sees(AFTER)).toBe(true);
});

test('an idle player gets a hint, which the next touch removes', async () => {
  const { game, take, scene, lift } = await playScene(sceneStep('TOUCHTATTER'));
  await game.run(5000);
  expect(game.sees('碰它一下')).toBe(true);
  await take(scene(TouchTatter).tatter);
  lift();
  await game.run(2500);
  expect(stage.child('tip')).toBeUndefined();
  expect(game.sees(AFTER)).toBe(true);
});

test('quick taps on the line before do not touch the rag', async () => {
  const { game } = await playScene(line('那是什么？'), sceneStep('TOUCHTATTER'));
  await game.tapQuickly(780, 360, 3000);
  expect(game.sees(AFTER)).toBe(false);
  await game.run(400);
  game.tapAt(780, 360);
  await game.run(2500);
  expect(game.sees(AFTER)).toBe(true);
});

test('three turns make a drink: ingredients dropped above the shaker count as the answer, those beside it do not', async () => {
  const { game, take, pull, lift, scene } = await playScene(
    sceneStep('SHAKE_TIAOJIU'),
    sceneStep('SHAKE_TIAOJIU'),
    sceneStep('SHAKE_TIAOJIU'),
  );
  await game.run(1000);
  for (const [choice, x] of [
    [2, -300],
    [0, 400],
    [1, 0],
  ] as const) {
    const turn = scene(ShakeTiaojiu);
    const thing = [turn.metr0, turn.metr1, turn.metr2][choice]!;
    await take(thing);
    await pull({ y: -60 });
    lift();
    await game.run(700);
    expect(turn.displayed).toBe(true);
    await take(thing);
    await pull({ x, y: -200 });
    lift();
    await game.run(2500);
  }
  expect(CommonParams.chooseArray).toEqual(['2', '0', '1']);
  expect(game.sees(AFTER)).toBe(true);
});

test('the shaker has to be shaken without a pause', async () => {
  const { game, take, lift, scene } = await playScene(sceneStep('SHAKE_PHONE'));
  const { bottle } = scene(ShakePhone);
  for (const [ms, isShaken] of [
    [1600, false],
    [1600, false],
    [1700, true],
  ] as const) {
    await take(bottle);
    await game.run(ms);
    lift();
    await game.run(500);
    expect(game.sees(AFTER)).toBe(isShaken);
  }
});

test('several wipes add up, further ones are no taps, and the uncovered picture stays until the story ends', async () => {
  const { game, take, pull, lift, scene, chapter, tap } = await playScene(sceneStep('SLIDE_WIPE'));
  for (const ms of [900, 2500]) {
    const { towel } = scene(SlideWipe);
    await take(towel);
    await pull({ x: -200 });
    await game.run(ms);
    lift();
    await game.run(500);
  }
  for (const end of [900, 510, 900]) {
    finger.down(500, 300);
    finger.move(900, 400);
    finger.up(end, 300); // she is still wiping, to one side or to and fro
    await game.run(700);
  }
  expect(game.sees(AFTER)).toBe(true);
  const sign = chapter.box_scenebg.child('bg');
  expect(sign?.alpha).toBe(1);
  await tap();
  await tap(8000);
  expect({ chapter: chapter.displayed, signDestroyed: sign?.destroyed }).toEqual({ chapter: false, signDestroyed: true });
});

test('a cup placed by one step is clinked in a later step', async () => {
  const { game, chapter, next, take, pull, lift } = await playScene(
    line('干杯。', { hd_active: 'SLIDE_CUP', value: 1 }),
    sceneStep('SLIDE_CUP', { value: 0 }),
  );
  await game.run(1000);
  const cup = chapter.box_scenebg.child('cup')!;
  expect(cup.alpha).toBe(1);
  await next();
  await game.run(1000);
  await take(cup);
  await pull({ x: -500, y: -190 });
  lift();
  await game.run(2000);
  expect({ cupDestroyed: cup.destroyed, storyGoesOn: game.sees(AFTER) }).toEqual({ cupDestroyed: true, storyGoesOn: true });
});

test('a cup that could not be loaded at its own step is there when the player tries again', async () => {
  const restore = failDownloads('jiubei');
  const { game, scene } = await playScene({ hd_active: 'SLIDE_CUP', value: 1 }, sceneStep('SLIDE_CUP', { value: 0 }));
  await game.run(12_000);
  restore();
  await game.press(AskBox.Instance.btn_sure, 1500);
  expect(scene(SlideCup).main.child('cup')?.alpha).toBe(1);
});

test.each([
  ['that nobody has built', sceneStep('NO_SUCH_SCENE')],
  ['in a step without words', { hd_active: 'NO_SUCH_SCENE' }],
])('a scene %s lets the story go on, and the log tells why', async (_what, step) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { game, chapter } = await playScene(step);
  await game.run(1500);
  expect(game.sees(AFTER)).toBe(true);
  expect(chapter.m_nPlayAction).toBe(false);
  expect(log).toHaveBeenCalled();
});

test('an interactive scene closes with its story, without continuing it', async () => {
  const { game, chapter, scene, take } = await playScene(sceneStep('SHAKE_PHONE'));
  const shaker = scene(ShakePhone);
  await take(shaker.bottle);
  await game.run(500);
  chapter.exitForm();
  await game.run(5000);
  expect({ shakerDestroyed: shaker.destroyed, chapter: chapter.displayed }).toEqual({ shakerDestroyed: true, chapter: false });
});
