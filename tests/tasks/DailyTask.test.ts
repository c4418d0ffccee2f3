import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { World } from '../../server/machinery/Feature';
import type { Player } from '../../server/machinery/Player';
import { count } from '../../server/rules/counts';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import { NetDao } from '../../src/net/NetDao';
import { DailyTask } from '../../src/tasks/DailyTask';
import { countActivePro } from '../../src/tasks/MissionRules';
import { play, type Game } from '../play';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

const desk = () => DailyTask.Instance;
let game: Game;
let record: Player;

async function open(): Promise<void> {
  game.open(FormID.DAILYTASK);
  await game.run(600);
}
const closeRewards = () => game.press(ShowReward.Instance.lbl_mask);

const first = () => desk().list_task.getCell(0)!;
const mission = () => ({
  name: first().task_detail.text,
  progress: first().task_pro.text,
  canClaim: first().btn_reward.visible,
  canGo: first().btn_go.visible,
});
const boxes = () => desk().list_gift.cells.map(({ grow_kuang, is_reward }) => (is_reward.visible ? 'taken' : grow_kuang.children.length));
const lights = () => [desk().pro_show_30, desk().pro_show_60, desk().pro_show_120].map(({ width }) => Math.round(width));

async function feed(num: number): Promise<void> {
  NetDao.cat_doFeedCat({ goodsCategory: 320001, num });
  await game.run(100);
}

beforeEach(async () => {
  game = await play({ account: 'late' });
  record = game.server.player('late');
  record.goods[320001] = 9;
});
afterEach(() => game.end());

test('a mission is paid once, is replaced by the next, and raises the activity to the first chest', async () => {
  await feed(2);
  await open();
  expect({ mission: mission(), isDisabled: desk().btn_all_reward.disabled }).toEqual({
    mission: { name: '喂猫', progress: '2/1', canClaim: true, canGo: false },
    isDisabled: false,
  });
  loseNextAnswer(game, 'active/updateUserActiveMission');
  await game.press(first().btn_reward, 6000);
  await closeRewards();
  expect({ serverCoins: record.user.catCoin, shownCoins: game.player.catCoin }).toEqual({ serverCoins: 1_280_300, shownCoins: 1_280_300 });
  expect({ mission: mission(), isDisabled: desk().btn_all_reward.disabled }).toEqual({
    mission: { name: '喂猫', progress: '2/3', canClaim: false, canGo: true },
    isDisabled: true,
  });
  expect({ today: desk().today_active.text, week: desk().week_active.text, lights: lights() }).toEqual({
    today: '20',
    week: '20',
    lights: [Math.round((254 * 20) / 30), 0, 0],
  });

  await feed(1);
  await open();
  await game.press(first().btn_reward);
  await closeRewards();
  expect({ isDone: first().img_end_reward.visible, progress: first().task_pro.text, boxes: boxes() }).toEqual({
    isDone: true,
    progress: '3/3',
    boxes: [1, 0, 0, 0, 0, 0],
  });
  await game.press(desk().btn_back);
  expect(desk().displayed).toBe(false);
});

test('one tap claims all due rewards once; the next day the missions start anew', async () => {
  await feed(3);
  NetDao.cat_doReceiveCatGrass();
  await game.run(100);
  await open();
  loseNextAnswer(game, 'active/getUserAllActiveMissionReward');
  await game.press(desk().btn_all_reward, 6000);
  await closeRewards();
  const once = 1_280_000 + 300 + 600 + 300;
  expect({ serverCoins: record.user.catCoin, shownCoins: game.player.catCoin, today: desk().today_active.text }).toEqual({
    serverCoins: once,
    shownCoins: once,
    today: '60',
  });
  expect({ boxes: boxes(), isDisabled: desk().btn_all_reward.disabled }).toEqual({ boxes: [1, 1, 0, 0, 0, 0], isDisabled: true });

  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await open();
  expect({ today: desk().today_active.text, week: desk().week_active.text, boxes: boxes() }).toEqual({
    today: '0',
    week: '60',
    boxes: [0, 0, 0, 0, 0, 0],
  });
  expect(desk().list_task.cells.every(({ btn_go, task_pro }) => btn_go.visible && task_pro.text.startsWith('0/'))).toBe(true);
});

const one = () => first().btn_reward;
const all = () => desk().btn_all_reward;
test.each([
  ['one mission', 'all', 'active/updateUserActiveMission', one, all],
  ['all missions', 'one', 'active/getUserAllActiveMissionReward', all, one],
])('rewards of %s whose answer was lost are shown when the player then claims %s', async (_lost, _next, path, lost, next) => {
  await feed(1);
  await open();
  loseNextAnswer(game, path, { fails: true });
  await game.press(lost());
  await game.press(next(), 1000);
  expect({ rewards: ShowReward.Instance.displayed, canClaim: mission().canClaim, coins: record.user.catCoin }).toEqual({
    rewards: true,
    canClaim: false,
    coins: 1_280_300,
  });
});

test.each([
  ['all missions', 'active/getUserAllActiveMissionReward', all],
  ['a chest', 'active/updateUserActiveBox', () => desk().list_gift.getCell(0)!],
])('rewards of %s whose answer was lost are shown when the player comes back', async (_, path, claim) => {
  count(record, 'activity', { now: Date.now() } as World, { num: 30 });
  await feed(1);
  await open();
  loseNextAnswer(game, path, { fails: true });
  await game.press(claim());
  await game.press(desk().btn_back);
  const { catCoin } = record.user;
  await open();
  expect({ rewards: ShowReward.Instance.displayed, coins: record.user.catCoin }).toEqual({ rewards: true, coins: catCoin });
  await closeRewards();
  await open();
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('chests show their content and open once; a card is revealed after its chest', async () => {
  count(record, 'activity', { now: Date.now() } as World, { num: 1500 });
  const cards = record.cards.length;
  await open();
  loseNextAnswer(game, 'active/updateUserActiveBox');
  await game.press(desk().list_gift.getCell(1)!, 6000);
  await closeRewards();
  await game.press(desk().list_gift.getCell(1)!);
  expect([record.user.diamond, boxes()]).toEqual([18_890, [1, 'taken', 1, 1, 1, 1]]);

  const shown = () => (ShowReward.Instance.list_reward.array as Goods[]).map(({ type }) => type);
  await game.press(desk().list_gift.getCell(5)!);
  const daily = shown();
  await closeRewards();
  await game.press(desk().list_bottom.getCell(2)!);
  expect({ daily, weekly: shown(), cards: record.cards.length }).toEqual({
    daily: [GoodsType.CARD],
    weekly: [GoodsType.DIAMOND, GoodsType.CARD],
    cards: cards + 2,
  });
  expect(ShowReward.Instance.list_reward.array).toContainEqual({ type: GoodsType.CARD, id: record.cards.at(-1)!.cardId, num: 1 });
});

test('a locked chest shows its content', async () => {
  await open();
  await game.press(desk().list_gift.getCell(5)!);
  expect({ content: game.sees('里面有1誓约卡'), chestAlpha: desk().gift_left_tip.alpha }).toEqual({ content: true, chestAlpha: 1 });
  await game.run(1500);
  expect(desk().gift_left_tip.alpha).toBe(0);
});

test.each([
  [0, [0, 0, 0, 0, 0, 0]],
  [15, [0.5, 0, 0, 0, 0, 0]],
  [60, [1, 1, 0, 0, 0, 0]],
  [150, [1, 1, 1, 0.5, 0, 0]],
  [400, [1, 1, 1, 1, 1, 1]],
])('an activity of %i fills the progress bars between the chests: %j', (active, ways) =>
  expect(countActivePro(active, [30, 60, 120, 180, 270, 360])).toEqual(ways),
);

test('the list of yesterday, still open in the morning, says that its reward is gone', async () => {
  await feed(2);
  await open();
  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await game.press(first().btn_reward);
  expect(game.sees('奖励不存在')).toBe(true);
});
