import { describe, expect, test, vi } from 'vitest';
import { CookDumplings } from '../../src/active/scenes/CookDumplings';
import { DrinkCoffee } from '../../src/active/scenes/DrinkCoffee';
import { MakeTea } from '../../src/active/scenes/MakeTea';
import { MixColor } from '../../src/active/scenes/MixColor';
import { RollDice } from '../../src/active/scenes/RollDice';
import { CommonParams } from '../../src/core/CommonParams';
import type { Node } from '../../src/engine/Node';
import { finger } from '../helpers/Finger';
import { AFTER, sceneStep, playScene, playSceneWith, line } from './playScene';

type ScenePlay = Awaited<ReturnType<typeof playScene>>;

/** Drags a node by a distance and releases it. */
async function carry({ take, pull, lift, game }: ScenePlay, thing: Node, x: number, y = 0): Promise<void> {
  await take(thing);
  await pull({ x, y });
  lift();
  await game.run(100);
}

describe('dumplings', () => {
  /** Cooks dumplings with five choices, each from 1 to 3: a time, a plate, a time, a cup and a last time. */
  async function cook(story: ScenePlay, [first, plate, second, cup, third]: readonly number[]): Promise<void> {
    const { game, scene } = story;
    const kitchen = scene(CookDumplings);
    const { guogai } = kitchen;
    const tapTime = async (box: 1 | 2 | 3, choice: number): Promise<void> => {
      await game.run(1600);
      await game.press([kitchen[`box_${box}_time1`], kitchen[`box_${box}_time2`], kitchen[`box_${box}_time3`]][choice - 1]!, 3300);
    };
    const drop = async (thing: Node): Promise<void> => {
      await game.run(1600);
      await carry(story, thing, -460, thing.y < -300 ? 220 : thing.y < -100 ? 0 : -200);
      await game.run(1200);
    };
    await carry(story, guogai, 260, -170);
    await tapTime(1, first!);
    await carry(story, guogai, -260, 170);
    await drop([kitchen.box_1_dumpling1, kitchen.box_1_dumpling2, kitchen.box_1_dumpling3][plate! - 1]!);
    await carry(story, guogai, 260, -170);
    await tapTime(2, second!);
    await carry(story, guogai, -260, 170);
    await drop([kitchen.box_2_dumpling1, kitchen.box_2_dumpling2, kitchen.box_2_dumpling3][cup! - 1]!);
    await carry(story, guogai, 260, -170);
    await tapTime(3, third!);
    await game.run(2500);
  }

  test.each([
    ['as the recipe says are good', [1, 2, 1, 1, 3], 1],
    ['with too few dumplings are not', [1, 3, 1, 1, 3], 0],
    ['that cooked too long are not', [1, 2, 1, 1, 1], 0],
  ])('%s, and the story goes on that way', async (_how, choices, result) => {
    const ends = { bad: [line('糊了。')], good: [line('真香。')] };
    const story = await playSceneWith(ends, sceneStep('COOK'), { resultDrama: 'bad,good' });
    await story.game.run(1000);
    await cook(story, choices);
    expect(CommonParams.Chapter_hd_once_result).toBe(result);
    expect(story.game.sees(result ? '真香' : '糊了')).toBe(true);
  });

  test('the lid stays where the player drops it before the middle, and each box takes one choice', async () => {
    const story = await playScene(sceneStep('COOK'));
    await story.game.run(1000);
    const { guogai, box_1_time1, box_1_time2, cutDown } = story.scene(CookDumplings);
    await carry(story, guogai, 160, -100);
    const { x } = guogai;
    expect(x).toBeGreaterThan(100);
    await story.game.run(1000);
    expect(guogai.x).toBe(x);
    await carry(story, guogai, 120, -80);
    await story.game.run(1600);
    expect(guogai.x).toBe(505);
    story.game.tap(box_1_time2);
    expect(() => story.game.tap(box_1_time1)).toThrow('takes no taps');
    await story.game.run(1100);
    expect(cutDown.text).toMatch(/^1\d:00$/);
  });

  test('no light stays on the table where the player has taken a plate away', async () => {
    const story = await playScene(sceneStep('COOK'));
    const { game, scene } = story;
    await game.run(1000);
    const { guogai, box_1_time1, box_1_dumpling1, grow_dumpling_1, grow_dumpling_2 } = scene(CookDumplings);
    await carry(story, guogai, 260, -170);
    await game.run(1600);
    await game.press(box_1_time1, 3300);
    await carry(story, guogai, -260, 170);
    await game.run(1600);
    expect(grow_dumpling_1.visible).toBe(true);
    await carry(story, box_1_dumpling1, 0, 300);
    expect([grow_dumpling_1.visible, grow_dumpling_2.visible]).toEqual([false, true]);
  });
});

test('tea: five strokes of the towel, then the leaves, then the water', async () => {
  const story = await playScene(sceneStep('TEA'));
  const { game, take, pull, lift, scene } = story;
  await game.run(1000);
  const { wipe, teaLeaf, water } = scene(MakeTea);
  await expect(take(water)).rejects.toThrow("can't be touched");
  for (const strokes of [3, 2]) {
    await take(wipe);
    for (let i = 0; i < strokes; i++) await pull({ x: i % 2 ? 125 : -125 });
    lift();
  }
  await game.run(1200);
  await carry(story, teaLeaf, 260, -160);
  await game.run(1200);
  await carry(story, water, -370);
  await game.run(4000);
  expect(game.sees(AFTER)).toBe(true);
});

test.each([
  { what: 'the towel', step: 'TEA', far: 70, strokes: 5, thing: ({ scene }: ScenePlay) => scene(MakeTea).wipe },
  { what: 'the cup with the die', step: 'SHAKE_DICE', far: 110, strokes: 6, thing: ({ scene }: ScenePlay) => scene(RollDice).box_right },
])('$what can be moved to both sides of where the player has taken it', async ({ step, far, strokes, thing }) => {
  const story = await playScene(sceneStep(step));
  await story.game.run(5500);
  const moved = thing(story);
  await story.take(moved);
  await story.pull({ x: -far });
  for (let i = 0; i < strokes; i++) {
    expect(moved.mouseEnabled).toBe(true);
    await story.pull({ x: i % 2 ? -2 * far : 2 * far });
  }
  expect(moved.mouseEnabled).toBe(false);
  story.lift();
});

test('no hint asks for the wiping once the player has touched the towel, until she touches something else', async () => {
  const { game, take, pull, lift, scene } = await playScene(sceneStep('TEA'));
  await game.run(1000);
  await take(scene(MakeTea).wipe);
  for (let i = 0; i < 8; i++) {
    await pull({ x: i % 2 ? 60 : -60 });
    await game.run(900);
  }
  lift();
  await game.run(5500);
  expect(game.sees('按住茶巾')).toBe(false);
  finger.down(1500, 600);
  lift();
  await game.run(5500);
  expect(game.sees('按住茶巾')).toBe(true);
});

test('the towel is highlighted again when the player lets go before the cup is clean', async () => {
  const { game, take, lift, scene } = await playScene(sceneStep('TEA'));
  await game.run(1000);
  const { wipe, maojinLight } = scene(MakeTea);
  await take(wipe);
  const whileHeld = maojinLight.visible;
  lift();
  await game.run(800);
  expect({ whileHeld, afterwards: maojinLight.visible && maojinLight.alpha > 0 }).toEqual({ whileHeld: false, afterwards: true });
});

test('coffee: sugar, milk, and stirring in the middle of the cup, also with a pause', async () => {
  const story = await playScene(sceneStep('DRINKCOFFEE'));
  const { game, take, pull, lift, scene } = story;
  await game.run(1000);
  const { sugar, milk, spoon } = scene(DrinkCoffee);
  await carry(story, sugar, -200, 0);
  await game.run(500);
  expect(sugar.alpha).toBe(1);
  await carry(story, sugar, -200, -100);
  await game.run(2000);
  await carry(story, milk, -400, 60);
  await game.run(2000);
  for (let press = 0; press < 2; press++) {
    await take(spoon);
    for (const x of [60, -60, 60, -60, 60, -60]) await pull({ x });
    expect(spoon.mouseEnabled).toBe(press === 0);
    lift();
  }
  await game.run(5000);
  expect(game.sees(AFTER)).toBe(true);
});

test.each([
  [[1, 3], '2'],
  [[3, 1], '2'],
  [[4, 3], '6'],
])('the paints %j make the mixture %s', async (picks, mixture) => {
  const { game, scene } = await playScene(sceneStep('MIXCOLOR'));
  await game.run(1000);
  const table = scene(MixColor);
  const paints = [table.yanliao1, table.yanliao2, table.yanliao3, table.yanliao4];
  await game.press(paints[picks[0]! - 1]!, 3000);
  game.tap(paints[picks[0]! - 1]!); // choosing the same colour again has no effect
  await game.press(paints[picks[1]! - 1]!, 12_000);
  expect(CommonParams.chooseArray).toEqual([mixture]);
  expect(game.sees(AFTER)).toBe(true);
});

test('quick taps on the line before the paints choose none of them', async () => {
  const { game, scene } = await playScene(line('四种颜料。'), sceneStep('MIXCOLOR'));
  await game.tapQuickly(1270, 560, 3000);
  const { yanliao1, yanliao3 } = scene(MixColor);
  await game.run(400);
  await game.press(yanliao1, 3000);
  await game.press(yanliao3, 12_000);
  expect(CommonParams.chooseArray).toEqual(['2']);
});

test.each([
  ['the higher number wins', [0.5, 0.9], 1],
  ['the lower one loses', [0.5, 0.1], 0],
  ['a draw is hers', [0.9, 0.9], 1],
])('dice: %s', async (_what, throws, won) => {
  const story = await playScene(sceneStep('SHAKE_DICE'));
  const { game, take, pull, lift, scene } = story;
  const random = vi.spyOn(Math, 'random');
  for (const value of throws) random.mockReturnValueOnce(value);
  await game.run(5500);
  const { box_right } = scene(RollDice);
  for (const shakes of [4, 2]) {
    await take(box_right);
    for (let i = 0; i < shakes; i++) await pull({ x: i % 2 ? 210 : -210 });
    lift();
  }
  await game.run(4500);
  expect({ result: CommonParams.Chapter_hd_once_result, count: CommonParams.count }).toEqual({ result: won, count: won });
  expect(game.sees(AFTER)).toBe(true);
  random.mockRestore();
});
