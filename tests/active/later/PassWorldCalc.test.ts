import { expect, test } from 'vitest';
import { PassWorldCalc } from '../../../src/active/later/PassWorldCalc';
import { AFTER, sceneStep, playScene } from '../playScene';

test('the door opens only with the time on the receipt', async () => {
  const { game, scene } = await playScene(sceneStep('PASS_WORD_CALC'));
  const door = scene(PassWorldCalc);
  const { btn_0, btn_2, btn_6, btn_7, btn_del, btn_sure, font_num } = door;
  await game.press(door.txt_cale_click, 2600);
  await game.press(btn_sure, 500);
  expect(game.sees('密码不对')).toBe(true);
  for (const key of [btn_0, btn_7, btn_2, btn_7, btn_6]) game.tap(key);
  expect(font_num.value).toBe('0727');
  game.tap(btn_sure);
  expect(game.sees(AFTER)).toBe(false);
  for (const key of [btn_del, btn_6, btn_sure]) game.tap(key);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
  expect(door.destroyed).toBe(true);
});
