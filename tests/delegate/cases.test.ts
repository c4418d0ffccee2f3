import { beforeEach, expect, test } from 'vitest';
import { MentalUpGrade } from '../../src/common/levels/MentalUpGrade';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { DelegateFight } from '../../src/delegate/DelegateFight';
import { DelegateFightFinish } from '../../src/delegate/DelegateFightFinish';
import { DelegateFightReady } from '../../src/delegate/DelegateFightReady';
import { DelegateInfo } from '../../src/delegate/DelegateInfo';
import { DelegateInfoMain } from '../../src/delegate/DelegateInfoMain';
import { DelegateList } from '../../src/delegate/DelegateList';
import { DelegateMainNew } from '../../src/delegate/DelegateMainNew';
import { DelegateReward } from '../../src/delegate/DelegateReward';
import { DelegateShowCase } from '../../src/delegate/DelegateShowCase';
import { DelegateShowClue } from '../../src/delegate/DelegateShowClue';
import { DelegateShowTruth } from '../../src/delegate/DelegateShowTruth';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const main = () => DelegateMainNew.Instance;
const list = () => DelegateList.Instance;
const file = () => DelegateInfoMain.Instance;
const task = () => DelegateInfo.Instance;

let game: Game;
const player = () => game.server.player('late');

/** Opens the cases of a type, and one of its cases if `id` is given. */
async function open(type: number, id?: number): Promise<void> {
  game.open(FormID.DELEGATEMAINNEW);
  await game.run(500);
  await game.press(main().img_bg.child(`${type}`)!);
  if (id) await game.press(list().list_info.getCell(id - 1)!);
}
const steps = () => file().list_clue.cells.map(cell => [cell.img_state.skin.at(-5), cell.box_star.visible && cell.box_star.width / 37]);

beforeEach(async () => {
  game = await play({ account: 'late' });
});

test('the guide points at the first case, also after the window was resized', async () => {
  await open(4);
  const { img_help_mask, list_info } = list();
  const places = [1560, 1280].map(width => {
    stage.size(width, 720);
    return [img_help_mask, list_info.getCell(0)!].map(node => node.localToGlobal({ x: 0, y: 0 }).x);
  });
  stage.size(1560, 720);
  for (const [frame, firstCase] of places) expect(frame).toBe(firstCase);
  expect(places[1]![0]).toBeGreaterThanOrEqual(0); // the list still fits on the stage
});

test('a long list opens at the last open case and the next chest', async () => {
  const perfect = () => Array.from({ length: 6 }, () => 3);
  for (let id = 1; id <= 8; id++) player().cases[`1_${id}`] = { stars: [perfect(), perfect()], truths: [1, 1] };
  for (const stars of [6, 18, 36, 60, 84, 108, 144, 180, 216]) player().claims[`commissions 1, ${stars} stars`] = 0;
  await open(1);
  expect(list().list_info.getCell(8)?.img_mask.visible).toBe(false);
  expect(list().list_star.getCell(9)!.img_reward_type_eff.visible).toBe(true);
});

test('a solution is given once: it shows its grade and rewards, and unlocks the next case and the senior level', async () => {
  await open(2, 1);
  const cases = () => [0, 1, 2].map(index => list().list_info.getCell(index)!);
  expect(cases().map(cell => [cell.img_red.visible, cell.img_mask.visible])).toEqual([
    [true, false],
    [false, true],
    [false, true],
  ]);
  await game.press('高级调查');
  expect(game.sees('请先通关初级调查！')).toBe(true);
  await game.press(file().btn_show_truth);

  const truth = DelegateShowTruth.Instance;
  expect({ buttonAlpha: truth.btn_last.alpha, blur: truth.lbl_clue_info.blur }).toEqual({ buttonAlpha: 0.3, blur: 0 });
  for (let i = 0; i < 3; i++) await game.press(truth.btn_next);
  expect([truth.lbl_clue_id.text, truth.lbl_clue_info.blur]).toEqual(['卖红薯的', 20]); // blurred, as the player has one star there
  for (let i = 0; i < 2; i++) await game.press(truth.btn_next);
  expect(truth.btn_next.alpha).toBe(0.3);
  const { diamond } = player().user;
  await game.press(truth.btn_finish); // before an answer is selected
  await game.press('B：');
  await game.press('C：');
  expect(truth.list_truth_option.cells.map(cell => cell.img_choose.visible)).toEqual([false, false, true]);
  await game.press(truth.btn_finish);

  expect([player().cases['2_1']!.truths, player().user.diamond]).toEqual([[1, 0], diamond + 60]);
  expect(game.sees('案件的真相是：从前跟他一趟车的售票员，替他占座')).toBe(true);
  await game.run(1500);
  game.tapAt(40, 400);
  await game.run(500);
  expect({ clue: DelegateReward.Instance.displayed, story: game.sees('她姓纪，跟了他二十年的车') }).toEqual({ clue: false, story: true });
  await game.press(DelegateShowCase.Instance.btn_back);
  expect(file().lbl_title.text).toBe('【钟楼的影子·高级】');
  expect(steps()[0]).toEqual(['2', false]);
  await game.press('初级调查');
  expect({
    solveButton: file().btn_show_truth.visible,
    caseButton: file().btn_show_case.visible,
    picture: file().img_finish.skin.at(-5),
  }).toEqual({ solveButton: false, caseButton: true, picture: '1' });
  await game.press(file().btn_back);
  expect(cases().map(cell => cell.img_mask.visible)).toEqual([false, false, true]);
  expect(game.player.diamond).toBe(diamond + 60);
});

test('a solution whose call was lost stays selected, and is sent with the next tap', async () => {
  await open(2, 1);
  await game.press(file().btn_show_truth);
  const truth = DelegateShowTruth.Instance;
  await game.press('C：');
  game.server.network = () => {
    throw new Error('cut');
  };
  await game.press(truth.btn_finish);
  game.server.network = next => next();
  await game.run(1000);
  expect({ truth: truth.displayed, truths: player().cases['2_1']!.truths }).toEqual({ truth: true, truths: [0, 0] });
  await game.press(truth.btn_finish);
  expect({ truth: truth.displayed, truths: player().cases['2_1']!.truths }).toEqual({ truth: false, truths: [1, 0] });
});

test('a solution whose answer was lost is the one that counts and brings its rewards, although she sends another one then', async () => {
  await open(2, 1);
  await game.press(file().btn_show_truth);
  await game.press('C：');
  loseNextAnswer(game, 'delegate/doFinishDelegateNew', { fails: true });
  await game.press(DelegateShowTruth.Instance.btn_finish);
  await game.press('B：');
  await game.press(DelegateShowTruth.Instance.btn_finish, 1600);
  const { displayed, img_level } = DelegateReward.Instance;
  expect({ rewards: displayed, grade: img_level.skin.at(-5), truths: player().cases['2_1']!.truths }).toEqual({
    rewards: true,
    grade: '1',
    truths: [1, 0],
  });
  expect(list().list_info.getCell(1)!.img_mask.visible).toBe(false);
});

test('a case closes when the player does not wait for the steps after a solution', async () => {
  await open(2, 1);
  await game.press(file().btn_show_truth);
  await game.press(DelegateShowTruth.Instance.list_truth_option.getCell(0)!);
  loseNextAnswer(game, 'delegate/queryDelegateNewDetail', { fails: true });
  await game.press(DelegateShowTruth.Instance.btn_finish, 1000);
  game.tapAt(30, 30); // beside the question whether to try again
  await game.run(1500);
  expect({ file: file().displayed, list: list().displayed, reward: DelegateReward.Instance.displayed }).toEqual({
    file: false,
    list: true,
    reward: true,
  });
});

test('a locked case says what has to be done before, and stays closed', async () => {
  await open(2, 2);
  expect({ message: game.sees('请先通关上一章节!'), file: file().displayed }).toEqual({ message: true, file: false });
});

test('closing a case leaves no nodes or timers behind', async () => {
  await open(1, 3);
  await game.press(file().list_clue.getCell(3)!);
  await game.press(task().btn_look_clue);
  await game.press(DelegateShowClue.Instance.btn_back);
  game.tapAt(20, 600);
  await game.press(file().btn_show_truth);
  await game.press(DelegateShowTruth.Instance.btn_back);
  for (const screen of [file(), list(), main()]) await game.press(screen.btn_back);
  await game.run(1000);
  expect(stage.children.filter(screen => screen.name.startsWith('Delegate'))).toEqual([]);
  expect({ timers: clock.count, tweens: Tween.count }).toEqual({ timers: 0, tweens: 0 });
  expect(loader.heldPaths.filter(path => /delegate|bg\/c/i.test(path))).toEqual([]);
});

test('a step from its details to its clue: the team is scored, and the next step is unlocked', async () => {
  await open(3, 2);
  const { currentTicket } = player().user;
  await game.press(file().list_clue.getCell(3)!);
  await game.press(task().btn_survey_clue);
  const team = DelegateFightReady.Instance;
  for (let i = 0; i < 5; i++) game.tap(team.list_card.getCell(i)!);
  await game.press(team.btn_start, 2000);
  await game.press(DelegateFight.Instance.btn_back);
  await game.run(500);
  await game.press(DelegateFightFinish.Instance.img_find_clue);
  expect({ client: game.sees('布店掌柜'), wholeClue: game.sees('完整线索') }).toEqual({ client: true, wholeClue: true });
  await game.press(DelegateShowClue.Instance.btn_back);
  game.tapAt(1100, 640);
  await game.run(500);
  expect(steps().slice(3, 5)).toEqual([
    ['1', 3],
    ['2', false],
  ]);
  expect({ stars: player().cases['3_2']!.stars[0].at(-1), tickets: game.player.currentTicket }).toEqual({
    stars: 3,
    tickets: currentTicket - 1,
  });
  await game.press(file().list_clue.getCell(3)!);
  // the first reward is marked as received
  expect(task().list_good.cells.map(cell => cell.txt_al_get.visible)).toEqual([true, false, false, false, false]);
});

test('a new mental level unlocks a place in the team for the next step', async () => {
  Object.assign(player().user, { mentalLevel: 9, mentalLevelHasNum: 200 });
  await open(1, 2);
  await game.press('初级调查');
  await game.press(file().list_clue.getCell(0)!);
  const places = () => DelegateFightReady.Instance.list_add.cells.filter(cell => cell.add_card.skin.includes('add_card')).length;
  await game.press(task().btn_survey_clue);
  expect(places()).toBe(4);
  game.tap(DelegateFightReady.Instance.list_card.getCell(0)!);
  await game.press(DelegateFightReady.Instance.btn_start, 2000);
  await game.press(DelegateFight.Instance.btn_back);
  await game.run(500);
  game.tapAt(1100, 640);
  await game.run(5000);
  await game.press(file().list_clue.getCell(0)!);
  await game.press(task().btn_survey_clue);
  expect(places()).toBe(5);
});

test('a new mental level from a quick survey unlocks the place at once, although the details stay open and the line is bad', async () => {
  Object.assign(player().user, { mentalLevel: 9, mentalLevelHasNum: 200 });
  await open(1, 2);
  await game.press('初级调查');
  await game.press(file().list_clue.getCell(0)!);
  loseNextAnswer(game, 'delegate/queryDelegateNewDetail', { fails: true });
  await game.press(task().btn_survey_one, 1000);
  game.tapAt(300, 680); // closes the rewards
  await game.run(5000);
  await game.press(task().btn_survey_clue);
  expect(DelegateFightReady.Instance.list_add.cells.filter(cell => cell.add_card.skin.includes('add_card'))).toHaveLength(5);
  expect(file().displayed).toBe(true);
});

test('after a won fight the step keeps its best stars, the next one opens, and the list follows', async () => {
  await open(3, 2);
  expect(steps().slice(2)).toEqual([
    ['1', 1],
    ['2', false],
    ['0', false],
    ['0', false],
  ]);
  await game.press(file().list_clue.getCell(4)!);
  expect(game.sees('请先通关上一节！')).toBe(true);
  await game.press(file().list_clue.getCell(3)!);
  expect(task().displayed).toBe(true);
  file().updateFinish(2);
  file().updateFinish(1);
  await game.run(300);
  expect(steps().slice(2)).toEqual([
    ['1', 1],
    ['1', 2],
    ['2', false],
    ['0', false],
  ]);
  expect(list().list_info.getCell(1)!.img_1_bg.lbl_sch.text).toBe('4/6');
});

test('the last step of a level opens the solution', async () => {
  await open(3, 2);
  for (const order of [4, 5, 6]) {
    expect(file().btn_show_truth.visible).toBe(false);
    CommonParams.delegate_case_info_index = order;
    file().updateFinish(3);
  }
  expect(file().btn_show_truth.visible).toBe(true);
});

test('the light of a due chest is not clipped by the scrolling list', async () => {
  await open(2);
  const { list_star } = list();
  const { x, y, width } = list_star.getCell(0)!.img_reward_type_eff;
  expect(width).toBeGreaterThan(0); // the light grows to twice its size
  expect({ left: x >= width, top: y >= width, bottom: y + width <= list_star.height }).toEqual({ left: true, top: true, bottom: true });
});

test('a star chest is paid once', async () => {
  await open(1);
  const { diamond } = player().user;
  const chest = () => list().list_star.getCell(1)!;
  expect({ stars: list().lbl_tar_star.text, chest: chest().img_reward_type_eff.visible }).toEqual({ stars: '59', chest: true });
  await game.press(chest());
  expect({ rewards: ShowReward.Instance.displayed, chest: chest().img_reward_type_eff.visible }).toEqual({ rewards: true, chest: false });
  await game.run(1000);
  game.tapAt(40, 400);
  await game.run(500);
  await game.press(chest());
  expect({ diamond: player().user.diamond, message: game.sees('星钻X30') }).toEqual({ diamond: diamond + 30, message: true });
});

test('the reward of a star chest whose answer was lost is shown when the player comes back, once', async () => {
  await open(1);
  loseNextAnswer(game, 'plot/getStarPeriodReward', { fails: true });
  await game.press(list().list_star.getCell(1)!);
  const comeBack = async (): Promise<boolean> => {
    await game.press(list().btn_back);
    await open(1);
    return ShowReward.Instance.displayed;
  };
  expect(await comeBack()).toBe(true);
  ShowReward.Instance.close();
  await game.run(500);
  expect(await comeBack()).toBe(false);
});

test.each([
  [14, '1000', '你升到 15 级后'],
  [15, '200', '通关主线 2-2 后，事务所才接这样的委托'], // the player's level is high enough, the story is not far enough
])('at level %i and %s in the story, the closed window says: %s', async (mentalLevel, plotId, tip) => {
  Object.assign(game.player, { mentalLevel, plotId });
  await open(3);
  expect({ message: game.sees(tip), list: list().displayed, lock: main().img_lock_3.visible }).toEqual({
    message: true,
    list: false,
    lock: true,
  });
});

test('a new mental level unlocks a type of cases at once', async () => {
  game.player.mentalLevel = 14;
  game.open(FormID.DELEGATEMAINNEW);
  await game.run(500);
  MentalUpGrade.Instance.init({ mentalLevel: 15, getPower: 20, powerLimitOri: 100, powerLimitCurrent: 105 });
  expect({ thirdLock: main().img_lock_3.visible, secondLock: main().img_lock_2.visible }).toEqual({ thirdLock: false, secondLock: true });
});

test('the source of a material opens the right step at once', async () => {
  game.open(FormID.DELEGATEMAINNEW);
  await game.run(500);
  main().delegateTypeClickHandle(3, 1, 2, 4);
  await game.run(1000);
  expect({ title: file().lbl_title.text, task: task().displayed, caseIndex: CommonParams.delegate_case_info_index }).toEqual({
    title: '【无人领取的礼物·高级】',
    task: true,
    caseIndex: 4,
  });
});

test('quick surveys need two stars and cost the price of each, and the details stay open', async () => {
  await open(1, 1);
  await game.press(file().list_clue.getCell(4)!); // a step with one star
  expect({ quickButton: task().btn_survey_any.visible, clueButton: task().btn_look_clue.visible }).toEqual({
    quickButton: false,
    clueButton: true,
  });
  game.tapAt(20, 600);
  await game.press(file().list_clue.getCell(0)!);
  const offers: unknown[] = [];
  EventManager.offAll(EventName.REFRESH_LIMIT_BAG); // otherwise the main room may open an offer over the case
  EventManager.on(EventName.REFRESH_LIMIT_BAG, offers, type => offers.push(type));
  game.player.currentPower = 49;
  await game.press(task().btn_survey_any);
  expect({ message: game.sees('当前没有足够的行动力！'), offers }).toEqual({ message: true, offers: [41] });
  EventManager.offAll(EventName.REFRESH_LIMIT_BAG);
  const { currentPower } = player().user;
  game.player.currentPower = currentPower;
  await game.press(task().btn_survey_any);
  expect({ shownPower: game.player.currentPower, serverPower: player().user.currentPower }).toEqual({
    shownPower: currentPower - 50,
    serverPower: currentPower - 50,
  });
  expect({ rewards: ShowReward.Instance.displayed, task: task().displayed }).toEqual({ rewards: true, task: true });
});

test('a fight of the main story shows what it needs, and its quick survey names it', async () => {
  game.open(FormID.DELEGATEINFO_PLOT, '1001002');
  await game.run(700);
  expect({ question: game.sees('码头知道什么'), answer: game.sees('林知远'), details: task().box_delegate_info.visible }).toEqual({
    question: true,
    answer: true,
    details: false,
  });
  const sent: string[] = [];
  game.server.network = (next, { path, text }) => {
    if (path === 'delegate/doDelegateExplore') sent.push(text);
    return next();
  };
  await game.press(task().btn_survey_one);
  expect(sent).toEqual([expect.stringContaining('plotId=1001002')]);
});
