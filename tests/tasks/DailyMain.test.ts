import { afterEach, beforeEach, expect, test } from 'vitest';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import type { GridDTO } from '../../src/net/answers/tasks';
import { DailyMain } from '../../src/tasks/DailyMain';
import { DailyPalace } from '../../src/tasks/DailyPalace';
import { DailyTask } from '../../src/tasks/DailyTask';
import { gridTasks, isDone } from '../../src/tasks/GridRules';
import { delayAnswer } from '../helpers/delayAnswer';
import { play, type Game } from '../play';

const frame = () => DailyMain.Instance;
const grid = () => DailyPalace.Instance;
const redDots = () => frame().sift_box.list_sift.cells.map(({ img_red }) => img_red.visible);
let game: Game;
let asked: string[];

beforeEach(async () => {
  game = await play({ account: 'late' });
  asked = [];
  game.server.network = (next, { path }) => (asked.push(path), next());
  game.open(FormID.DAILYMAIN);
  await game.run(1000);
});
afterEach(() => game.end());

test('nine goals with one hero, and one goal with all heroes, are each paid once', async () => {
  expect(redDots()).toEqual([false, true]);
  await game.press('心意九宫');
  const { diamond, catCoin } = game.player;
  await game.press(grid().list_gift_left.getCell(3)!);
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond + 200 });
  await game.press(ShowReward.Instance.lbl_mask);
  await game.press(grid().list_gift_left.getCell(3)!);
  expect({ rewards: ShowReward.Instance.displayed, redDots: redDots() }).toEqual({ rewards: false, redDots: [false, true] });

  const due = grid().list_gift_bottom.cells.filter(({ img_tip }) => img_tip.visible);
  for (const chest of due) {
    await game.press(chest);
    await game.press(ShowReward.Instance.lbl_mask);
  }
  expect([game.player.catCoin, redDots()]).toEqual([catCoin + 5000 * due.length, [false, false]]);
});

test('a locked chest shows its content, and an open goal leads to the hero', async () => {
  game.open(FormID.MAINR_ROOM);
  await game.run(600);
  await game.press('心意九宫');
  await game.press(grid().list_gift_left.getCell(0)!);
  expect(game.sees('里面有200星钻')).toBe(true);
  await game.press(grid().list_task.getCell(0)!);
  expect(game.sees('敲他的风铃 30 次')).toBe(true);
  await game.press('见他');
  expect({ frame: frame().displayed, grid: grid().displayed }).toEqual({ frame: false, grid: false });
  MainRoom.Instance.removeSelf();
});

test('a claimed reward counts, although the player has left before the answer', async () => {
  await game.press('心意九宫');
  const { diamond } = game.player;
  const arrive = delayAnswer(game, 'grid/receivePersonGridReward');
  await game.press(grid().list_gift_left.getCell(3)!);
  await game.press(frame().btn_back);
  arrive();
  await game.run(600);
  expect({ frame: frame().displayed, rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({
    frame: false,
    rewards: true,
    diamond: diamond + 200,
  });
});

test('the grid is requested once while the screen is open', async () => {
  const times = () => asked.filter(path => path.startsWith('grid/')).length;
  for (const tab of ['心意九宫', '每日任务', '心意九宫']) await game.press(tab);
  expect({ times: times(), missions: DailyTask.Instance.displayed, grid: grid().displayed }).toEqual({
    times: 1,
    missions: false,
    grid: true,
  });
  await game.press(frame().btn_back);
  game.open(FormID.DAILYMAIN);
  await game.run(600);
  await game.press('心意九宫');
  expect(times()).toBe(2);
});

test('each row compares its own hero with its own goal', () => {
  const hero = (personId: number, userTouchCount: number) => ({
    personId,
    isReward: 0 as const,
    personRewardList: [],
    userTouchCount,
    userGiveGiftCount: 0,
    userGoodFeelLevel: 0,
    userDatingPactCount: 0,
    userCardCount: 0,
    userStarCardCount: 0,
  });
  const answer: GridDTO = {
    categoryList: [{ categoryId: 1, conditionList: [2, 4, 6, 8], isReward: 0, categoryRewardList: [] }],
    personList: [hero(1, 8), hero(2, 5), hero(3, 3), hero(4, 3)],
  };
  expect(gridTasks(answer).map(task => [task.userNum, task.conditionNum, isDone(task)])).toEqual([
    [3, 2, true],
    [3, 4, false],
    [5, 6, false],
    [8, 8, true],
  ]);
});
