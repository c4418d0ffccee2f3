import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { AskCardReviewBox } from '../../src/common/goods/AskCardReviewBox';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { NetDao } from '../../src/net/NetDao';
import { Achievement } from '../../src/tasks/Achievement';
import { inColumns, pairsOf, type achievementInfo } from '../../src/tasks/AchievementRules';
import { play, type Game } from '../play';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

const board = () => Achievement.Instance;
let game: Game;
let record: Player;

async function open(): Promise<void> {
  game.open(FormID.ACHIEVEMENT);
  await game.run(600);
}
const closeRewards = () => game.press(ShowReward.Instance.lbl_mask);

/** A number for each tab: 1 if it has a red dot, otherwise 0. */
const dots = () => board().sift_box.list_sift.cells.map(({ img_red }) => Number(img_red.visible));
const halves = () =>
  board().list_hudong.cells.map(({ lbl_title, box_win, box_lose }) => ({
    name: lbl_title.text,
    isWonGray: box_win.gray,
    isLostGray: box_lose.gray,
  }));
const endings = () => board().panel_jieju.cells.map(({ lbl_title, card }) => [lbl_title.text, card.alpha]);

/** The account "mid" has won the game of dice and seen two dead ends. */
beforeEach(async () => {
  game = await play({ account: 'mid' });
  record = game.server.player('mid');
});
afterEach(() => game.end());

test('a won interactive scene is paid once; for the lost half a hint says where to play it', async () => {
  await open();
  expect(halves()[0]).toEqual({ name: '掷骰子', isWonGray: false, isLostGray: true });
  loseNextAnswer(game, 'achievement/getAchievementReward');
  const dice = board().list_hudong.getCell(0)!;
  await game.press(dice.box_win, 6000);
  expect({ serverDiamonds: record.user.diamond, shownDiamonds: game.player.diamond, dot: dots()[0] }).toEqual({
    serverDiamonds: 700,
    shownDiamonds: 700,
    dot: 0,
  });
  await closeRewards();
  await game.press(board().img_hd_right_arrow);
  await game.press(board().img_hd_right_arrow);
  await game.press('骰子听话');
  expect({ diamond: record.user.diamond, rewards: ShowReward.Instance.displayed, message: game.sees('敬请期待') }).toEqual({
    diamond: 700,
    rewards: false,
    message: true,
  });
  await game.press('骰子不听');
  expect({ hint: AskCardReviewBox.Instance.displayed, text: game.sees('老邝说，赢了他就讲真话') }).toEqual({ hint: true, text: true });
});

test('a half whose next step has no reward stays empty', async () => {
  game.server.network = next =>
    next().replace('"achievementId":3,"achievementType":1,"needTimes":1', '"achievementId":3,"achievementType":1,"needTimes":2');
  await open();
  const dice = board().list_hudong.cells.find(({ lbl_title }) => lbl_title.text === '掷骰子')!;
  expect({ won: dice.box_win.visible, lost: dice.box_lose.visible }).toEqual({ won: false, lost: true });
});

test('a seen dead end is listed; once it is paid, it moves behind the unseen ones', async () => {
  NetDao.addGoodFeel({ chooseId: '20010010022' });
  await game.run(100);
  await open();
  await game.press('结局');
  expect(endings().slice(0, 4)).toEqual([
    ['等不到明天', 1],
    ['音乐很近', 1],
    ['灯太亮了', 1],
    ['门没锁', 0.5],
  ]);
  await game.press('等不到明天');
  await closeRewards();
  expect([record.user.catCoin, endings()[0]]).toEqual([27_500, ['音乐很近', 1]]);
  await game.press('门没锁');
  expect(game.sees('主线 1-2')).toBe(true);
});

test('a double tap on an arrow, which disappears at the end of the list, opens nothing behind it', async () => {
  await open();
  await game.press('结局');
  const { img_end_right_arrow, img_end_left_arrow } = board();
  for (const arrow of [img_end_right_arrow, img_end_left_arrow]) {
    const { x, y } = arrow.middleOnStage;
    await game.press(arrow, 300);
    game.tapAt(x, y);
    await game.run(600);
    expect({ arrow: arrow.visible, hint: AskCardReviewBox.Instance.displayed, rewards: ShowReward.Instance.displayed }).toEqual({
      arrow: false,
      hint: false,
      rewards: false,
    });
  }
});

test('achievements with several steps are paid step by step, and unfinished ones lead to their screen', async () => {
  await open();
  expect(dots()).toEqual([1, 1, 1, 1, 1]);
  await game.press('探索');
  const first = () => board().list_achievement.getCell(0)!;
  const shown = () => ({
    name: first().lbl_info.text,
    progress: first().task_pro.text,
    canClaim: first().btn_reward.visible,
    canGo: first().btn_go.visible,
  });
  expect(shown()).toEqual({ name: '读完 10 段主线剧情', progress: '17/10', canClaim: true, canGo: false });
  loseNextAnswer(game, 'achievement/getAchievementDetailReward');
  await game.press(first().btn_reward, 6000);
  await closeRewards();
  expect(record.user.diamond).toBe(700);
  expect(shown()).toEqual({ name: '读完 30 段主线剧情', progress: '17/30', canClaim: false, canGo: true });

  const asked: string[] = [];
  game.server.network = (next, { path }) => (asked.push(path), next());
  await game.press('互动');
  await game.press('探索');
  expect([asked, first().lbl_info.text]).toEqual([[], '读完 5 段支线剧情']);
  board().list_achievement.scrollTo(9);
  await game.run(100);
  const cat = board().list_achievement.cells.find(({ lbl_info }) => lbl_info.text === '送猫出门 5 次')!;
  await game.press(cat.btn_go);
  expect({ message: game.sees('你升到 24 级后，猫才肯出门'), board: board().displayed }).toEqual({ message: true, board: true });
});

test('an interactive scene needs both halves, and the won half comes first', () => {
  const info = (achievement_hd: number, succeed: boolean): achievementInfo => ({ achievement_hd, succeed, rewards: [] });
  const table: Record<number, achievementInfo> = { 1: info(1, true), 101: info(1, false), 3: info(3, true), 1112: { rewards: [] } };
  const achievement = (achievementId: number) =>
    ({ achievementId, achievementType: 1, needTimes: 1, isFinished: 0, isReceived: false, finishTimes: 0 }) as const;
  const pairs = pairsOf([3, 1112, 101, 1, 7].map(achievement), id => table[id]);
  expect(pairs).toEqual([{ achievement_hd: 1, won: achievement(1), lost: achievement(101) }]);
});

test.each([
  ['反正谁也不会知道', '反正谁也不会知道'],
  ['反正谁也不会知道的', '反正谁也不会知道\n的'],
])('%s is broken into columns of eight characters', (title, columns) => expect(inColumns(title)).toBe(columns));

test('due rewards sparkle only on the open tab', async () => {
  NetDao.addGoodFeel({ chooseId: '20010010022' });
  await game.run(100);
  await open();
  const sparkling = () => ({
    scenes: board().list_hudong.getCell(0)!.box_win.btn_can_get.children.length > 0,
    endings: board().panel_jieju.getCell(0)!.btn_can_get.children.length > 0,
  });
  expect(sparkling()).toEqual({ scenes: true, endings: false });
  await game.press('结局');
  expect(sparkling()).toEqual({ scenes: false, endings: true });
});
