import { beforeEach, expect, test } from 'vitest';
import { Help } from '../../../src/common/guide/Help';
import { FeelUpGrade } from '../../../src/common/levels/FeelUpGrade';
import { LevelUpPresenter } from '../../../src/common/levels/LevelUpPresenter';
import { MentalUpGrade } from '../../../src/common/levels/MentalUpGrade';
import { ShowReward } from '../../../src/common/rewards/ShowReward';
import { PopUpStarRewardPreview } from '../../../src/common/rewards/PopUpStarRewardPreview';
import { CommonParams } from '../../../src/core/CommonParams';
import { EventManager } from '../../../src/core/EventManager';
import { EventName } from '../../../src/core/ids/EventName';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { HelpID } from '../../../src/core/ids/HelpID';
import { play, type Game } from '../../play';

let game: Game;
beforeEach(async () => {
  game = await play({ account: 'late' });
});

const upgrade = { mentalLevel: 43, getPower: 20, powerLimitOri: 180, powerLimitCurrent: 185 };
const tapBeside = () => game.tapAt(1200, 650);

test('a new level shows its rewards and reloads the action power', async () => {
  MentalUpGrade.Instance.init(undefined);
  expect(MentalUpGrade.Instance.displayed).toBe(false);
  CommonParams.delegatePower = {};
  MentalUpGrade.Instance.init({ ...upgrade, openPlot: '3001002' });
  await game.run(700);
  expect(MentalUpGrade.Instance.font_up_level.value).toBe('43');
  for (const text of ['+20', '180', '185', '3-2']) expect(game.sees(text)).toBe(true);
  expect(CommonParams.delegatePower).toHaveProperty('powerLimit');
});

test.each([
  ['100', '1-1'],
  ['100100100', '1-3'],
  ['1000100', '10-2'],
  ['3001002', '3-2'], // the fight behind the second section
])('section %s opens as %s', async (openPlot, text) => {
  MentalUpGrade.Instance.init({ ...upgrade, openPlot });
  await game.run(700);
  expect(game.sees(text)).toBe(true);
});

test('a level that unlocks no section does not mention the story', async () => {
  MentalUpGrade.Instance.init(upgrade);
  await game.run(700);
  expect({ power: game.sees('行动力上限'), story: game.sees('主线剧情') }).toEqual({ power: true, story: false });
});

test('the pop-up closes after two and a half seconds or at a tap, and the next one shows its full time', async () => {
  const { Instance: box } = MentalUpGrade;
  box.init(upgrade);
  await game.run(100);
  tapBeside();
  await game.run(1900);
  expect(box.displayed).toBe(true); // the first tap came before the pop-up was fully open
  tapBeside();
  await game.run(350);
  expect(box.displayed).toBe(false);
  box.init(upgrade);
  await game.run(2400);
  expect({ box: box.displayed, mainAlpha: box.main.alpha }).toEqual({ box: true, mainAlpha: 1 });
  await game.run(500);
  expect(box.displayed).toBe(false);
});

test('a new level shows above a running guide', async () => {
  game.open(FormID.MAINR_ROOM);
  CommonParams.Help_finish_list = [];
  Help.queryHelpFinish(HelpID.card_star);
  await game.run(1000);
  MentalUpGrade.Instance.init(upgrade);
  await game.run(700);
  await game.press(MentalUpGrade.Instance.main, 350);
  expect({ box: MentalUpGrade.Instance.displayed, guideStep: Help.Instance.guideStep }).toEqual({ box: false, guideStep: 1 });
});

test('a new level shows after all rewards are closed', async () => {
  const { Instance: box } = MentalUpGrade;
  const { Instance: rewards } = ShowReward;
  const diamonds = [{ type: GoodsType.DIAMOND, id: 0, num: 50 }];
  rewards.init(diamonds, () => rewards.init(diamonds));
  box.init(upgrade);
  for (let list = 0; list < 2; list++) {
    await game.run(3000);
    expect(box.displayed).toBe(false);
    game.tap(rewards.lbl_mask);
  }
  await game.run(300);
  expect({ rewards: rewards.displayed, box: box.displayed }).toEqual({ rewards: false, box: true });
});

test('a locked chest shows the needed stars and its rewards', async () => {
  const { Instance: box } = PopUpStarRewardPreview;
  box.init(undefined);
  expect(box.displayed).toBe(false);
  const rewardList = [
    { type: GoodsType.JINGSHEN, id: 1, num: 10 },
    { type: GoodsType.DIAMOND, id: 0, num: 50 }, // some tables have the id 0
    { type: GoodsType.CARD, id: 1, num: 1 },
  ];
  box.init({ starCount: 30, rewardList });
  await game.run(50);
  expect({ listWidth: box.list_reward.width, width: box.main.width }).toEqual({ listWidth: 393, width: 412 });
  for (const text of ['30', '精神值X10', '星钻X50', '月下来客X1']) expect(game.sees(text)).toBe(true);
  expect(box.list_reward.getCell(1)!.img_icon.skin).toContain('capital_diamond');
  expect(box.list_reward.getCell(2)!.img_card.visible).toBe(true);
  game.tap(box.lbl_click_mask);
  expect(box.displayed).toBe(false);
});

const feel = (gain: number, level: number, hero = 2) => LevelUpPresenter.showMindFeelLevelUp(undefined, hero, level, gain, gain);

test('more affection shows as a number, and a new affection level follows', async () => {
  const { Instance: box } = FeelUpGrade;
  feel(5, 0);
  await game.run(400);
  expect({ change: game.sees('+5'), picture: box.img_persion.skin }).toEqual({
    change: true,
    picture: 'commonUI/feel_up_grade/persion_2.png',
  });
  await game.run(1300);
  expect(box.displayed).toBe(false);

  feel(5, 8, 0);
  await game.run(1200);
  expect(game.sees('Lv.8')).toBe(false);
  await game.run(700);
  for (const text of ['林知远', 'Lv.7', 'Lv.8']) expect(game.sees(text)).toBe(true);
  await game.run(1800);
  expect(box.displayed).toBe(false);
});

test('an affection level shows its full time, also when more affection follows', async () => {
  feel(0, 8);
  await game.run(100);
  feel(3, 0);
  await game.run(1800);
  expect({ level: game.sees('Lv.8'), change: game.sees('+3') }).toEqual({ level: true, change: false });
  LevelUpPresenter.showFeelLevUp(1, 12);
  await game.run(1900);
  expect(game.sees('Lv.12')).toBe(true);
  await game.run(500);
  expect(FeelUpGrade.Instance.displayed).toBe(false);
});

test('without a gain nothing shows, and the callback is called at once', async () => {
  let shown = 0;
  LevelUpPresenter.showMindFeelLevelUp(undefined, 1, 0, 0, 0, () => shown++);
  LevelUpPresenter.showFeelLevUp(1, 0, () => shown++);
  await game.run(400);
  expect({ affection: FeelUpGrade.Instance.displayed, shown }).toEqual({ affection: false, shown: 1 });
});

test('a guide can close the affection level', async () => {
  feel(5, 8);
  await game.run(300);
  EventManager.SendEvent(EventName.CLOSE_FEEL_UP);
  await game.run(700);
  expect(FeelUpGrade.Instance.displayed).toBe(false);
});
