import { beforeEach, expect, test } from 'vitest';
import { AlertRule } from '../../src/common/AlertRule';
import { AlertRuleImage } from '../../src/common/AlertRuleImage';
import { FormID } from '../../src/core/ids/FormID';
import { openForm } from '../../src/core/screens/openForm';
import type { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { play, type Game } from '../play';

let game: Game;
beforeEach(async () => {
  game = await play();
});

test('long rules can be scrolled, and the next rules start at the top', async () => {
  const { panel, img_bg, main } = AlertRule.Instance;
  AlertRule.showBox('升级提升等级上限。\n'.repeat(20));
  game.tap(img_bg); // the second tap of a double tap on the rules button
  await game.run(400);
  await game.drag(panel, { y: -100 });
  expect(panel.scrollBar.value).toBeGreaterThan(50);
  AlertRule.showBox('短');
  expect([panel.scrollBar.value, panel.scrollBar.max]).toEqual([0, 0]);
  await game.run(400);
  game.tapAt(20, 20);
  await game.run(200);
  expect(main.displayed).toBe(false);
});

test('the rules of a screen are one picture, closed only by its button', async () => {
  const { img_bg, btn_back } = AlertRuleImage.Instance;
  game.open(FormID.ALERTRULEIMAGE, 'Set');
  await game.run(400);
  expect([img_bg.skin, img_bg.texture?.orig.width]).toEqual(['res/image/rule_resource/Set.jpg', 1560]);
  game.tap(img_bg);
  await game.run(400);
  expect(img_bg.displayed).toBe(true);
  game.tap(btn_back);
  await game.run(400);
  game.open(FormID.ALERTRULEIMAGE, 'NoSuchScreen');
  await game.run(400);
  expect({ bg: img_bg.texture, backButton: btn_back.displayed }).toEqual({ bg: undefined, backButton: true });
});

test.each([
  [FormID.CAT_MAIN, 'CatMain'],
  [FormID.CHUYOUHEROFOSTER, 'ChuyouHeroFoster'],
  [FormID.DRAWCARD, 'DrawCardNew'],
  [FormID.CARDOPERATION, 'CardOperation'],
  [FormID.SET, 'Set'],
  [FormID.DELEGATEMAINNEW, 'DelegateMainNew'],
])('the rule button of screen %i shows the rules of %s', async (id, name) => {
  game = await play({ account: 'late' });
  openForm(id);
  await game.run(1000);
  const screen = stage.child(name) as Node & { btn_rule: Node };
  game.tap(screen.btn_rule);
  await game.run(400);
  const { img_bg } = AlertRuleImage.Instance;
  expect([img_bg.skin, img_bg.texture?.orig.width]).toEqual([`res/image/rule_resource/${name}.jpg`, 1560]);
});
