import { expect, test, vi } from 'vitest';
import { ComputerLaboratory } from '../../../src/active/later/hubs';
import { ExpressProblem } from '../../../src/active/later/ExpressProblem';
import { Pet_hospital_choice } from '../../../src/active/later/Pet_hospital_choice';
import { NetDao } from '../../../src/net/NetDao';
import { AFTER, sceneStep, playScene, playSceneWith, line } from '../playScene';

const back = sceneStep('COMPUTER_LABORATORY');
const branches = {
  diannaoA: [line('电脑。'), back],
  zawulanB: [back], // leads into the next interactive scene without a line between
  shiyanshiC: [line('秤。'), back],
  result_end: [line(AFTER, { chapterEnd: 1 })],
};

test('each of three clues has its own story, and after the last one a tap continues', async () => {
  const told = vi.spyOn(NetDao, 'plot_addInteractRecord');
  const { game, scene, next, tap } = await playSceneWith(branches, sceneStep('COMPUTER_LABORATORY'));
  const hub = scene(ComputerLaboratory);
  await game.run(600);
  game.tap(hub.a);
  game.tapAt(670, 250); // clue c, while the first clue fades out
  await game.run(1000);
  expect(game.sees('电脑')).toBe(true);
  await next();
  await game.run(500);
  game.tapAt(300, 600);
  await game.run(600);
  expect(game.sees(AFTER)).toBe(false);
  await game.press(hub.b, 1200);
  await game.press(hub.c, 1000);
  expect(game.sees('秤')).toBe(true);
  await next();
  await game.run(500);
  await tap(1000);
  expect(game.sees(AFTER)).toBe(true);
  expect(told.mock.calls.map(([record]) => record)).toEqual([
    { interactId: 22, interactType: 1 },
    { interactId: 22, interactType: 2 },
  ]);
});

test('a scene that was left between two clues starts again from the beginning', async () => {
  const { game, scene, chapter } = await playSceneWith(branches, sceneStep('COMPUTER_LABORATORY'));
  await game.run(600);
  await game.press(scene(ComputerLaboratory).a, 1000);
  chapter.removeSelf();
  await game.run(500);
  chapter.init('100', 1, false);
  await game.run(1500);
  expect(scene(ComputerLaboratory).a.visible).toBe(true);
});

test('two buttons lead to two branches, but not by quick taps on the line before', async () => {
  const branches = { yiyuana: [line('医生。')], yiyuanb: [line('猫。')] };
  const { game, scene } = await playSceneWith(branches, line('怎么办？'), sceneStep('PET_HOSPITAL_CHOICE'));
  await game.tapQuickly(1168, 420, 4000);
  const { btn_choice_2 } = scene(Pet_hospital_choice);
  await game.run(400);
  await game.press(btn_choice_2, 1000);
  expect(game.sees('猫')).toBe(true);
});

test('the second of two calm taps on a line chooses nothing, as the buttons are hardly visible yet', async () => {
  const { game, scene } = await playSceneWith({ yiyuanb: [line('猫。')] }, line('怎么办？'), sceneStep('PET_HOSPITAL_CHOICE'));
  for (let taps = 0; taps < 2; taps++) {
    game.tapAt(1168, 420);
    await game.run(600);
  }
  expect(scene(Pet_hospital_choice).mouseEnabled).toBe(true);
});

test('each parcel shows its remark; only the parcel without a sender continues the story', async () => {
  const { game, scene } = await playScene(sceneStep('EXPRESSPROBLEM'));
  const { list_express, tip_text } = scene(ExpressProblem);
  await game.run(600);
  await game.press(list_express.getCell(1)!, 300);
  expect(tip_text.text).toBe('有整有零。七年前的零。');
  game.tapAt(200, 300);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(false);
  list_express.scrollTo(6);
  await game.run(100);
  await game.press(list_express.getCell(6)!, 300);
  game.tapAt(200, 300);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('a double tap on the parcel without a sender shows its remark and does not end the scene', async () => {
  const { game, scene } = await playScene(sceneStep('EXPRESSPROBLEM'));
  const { list_express, tip_text } = scene(ExpressProblem);
  await game.run(600);
  list_express.scrollTo(6);
  await game.run(100);
  const { x, y } = list_express.getCell(6)!.middleOnStage;
  for (let taps = 0; taps < 2; taps++) {
    game.tapAt(x, y);
    await game.run(250);
  }
  await game.run(1000);
  expect({ remark: tip_text.text, storyGoesOn: game.sees(AFTER) }).toEqual({
    remark: '没有货物，没有寄件人。收件人是我。',
    storyGoesOn: false,
  });
});
