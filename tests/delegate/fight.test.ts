import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LoadResource } from '../../src/common/LoadResource';
import { CommonParams } from '../../src/core/CommonParams';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { FormID } from '../../src/core/ids/FormID';
import { ImageQuery } from '../../src/core/tables/ImageQuery';
import { DelegateFight } from '../../src/delegate/DelegateFight';
import { DelegateFightFinish } from '../../src/delegate/DelegateFightFinish';
import { DelegateFightReady } from '../../src/delegate/DelegateFightReady';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import type { Goods } from '../../src/net/answers/base';
import type { UserCardDTO } from '../../src/net/answers/card';
import type { DelegateTaskDetailDTO } from '../../src/net/answers/delegate';
import { NetDao } from '../../src/net/NetDao';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { delayDownloads } from '../helpers/delayDownloads';
import { play, type Game } from '../play';

/** The only fight that this player has not won yet. */
const LAST = '10001001001001001001002';
const team = () => DelegateFightReady.Instance;
const fight = () => DelegateFight.Instance;
const result = () => DelegateFightFinish.Instance;
const starsOnPath = () => Number(PlotMainChapter.Instance.view_reward.lbl_tar_star.text);

let game: Game;

const fightOf = (plotId: string) => new Promise<DelegateTaskDetailDTO>(success => NetDao.queryDelegateFightDetail({ plotId }, { success }));

/** Opens the team selection of the last fight over the map of the main story. `change` replaces details of the fight. */
async function prepare(change: Partial<DelegateTaskDetailDTO> = {}): Promise<DelegateTaskDetailDTO> {
  game.open(FormID.PLOTMAINCHAPTER);
  await game.run(600);
  const step = { ...(await fightOf(LAST)), ...change };
  game.open(FormID.DELEGATEFIGHTREADY, step);
  await game.run(600);
  return step;
}

const choose = (...cards: number[]) => cards.forEach(index => game.tap(team().list_card.getCell(index)!));

/** Starts the fight and waits until it shows. */
async function start(): Promise<void> {
  await game.press(team().btn_start, 1500);
}

afterEach(() => void vi.restoreAllMocks());
beforeEach(async () => {
  game = await play({ account: 'late' });
});

test('a won fight: every card adds its score, the stars show on the map, and no nodes are left behind', async () => {
  await game.run(1000);
  const atRest = [clock.count, Tween.count];
  const { costList } = await prepare();
  const { currentPower } = game.player;
  const stars = starsOnPath();
  choose(0, 1, 2);
  const shown = team().list_prop_recommend.cells.flatMap(({ lbl_prop_num, lbl_prop_add_num }) => [
    lbl_prop_num.text,
    lbl_prop_add_num.text,
  ]);
  await start();
  expect({ team: team().displayed, fight: fight().displayed }).toEqual({ team: false, fight: true });
  expect(game.player.currentPower).toBe(currentPower - costList[0]!.num);
  const [score, firstStar] = fight().lbl_score_pro.text.split('/');
  expect(score).toBe('0');
  await game.run(14_500);
  expect(fight().lbl_score_pro.text).toBe(`${shown.reduce((sum, num) => sum + Number(num), 0)}/${firstStar}`);
  await game.run(6000);
  const [about, ...parts] = fight().lbl_report.text.split('\n');
  const [one, two, three, sum] = parts.map(part => Number(/\d+$/.exec(part)));
  expect([about, sum]).toEqual(['还剩一句真话', one! + two! + three!]);
  expect({ fight: fight().displayed, result: result().displayed, isWon: result().box_succeed.visible }).toEqual({
    fight: false,
    result: true,
    isWon: true,
  });
  game.tapAt(1100, 640);
  await game.run(2500);
  expect(starsOnPath()).toBe(stars + game.server.player('late').plot.stars.at(-1)!);
  PlotMainChapter.Instance.exitForm();
  await game.run(300);
  expect([clock.count, Tween.count]).toEqual(atRest);
  expect(loader.heldPaths.filter(path => /fight|res\/card\//i.test(path))).toEqual([]);
});

test('two taps on the skip button lead to one result, with all rewards', async () => {
  await prepare();
  choose(0, 1, 2);
  await start();
  const open = vi.spyOn(result(), 'init');
  game.tap(fight().btn_back);
  fight().exitForm();
  await game.run(600);
  expect({ opened: open.mock.calls.length, fight: fight().displayed, result: result().displayed }).toEqual({
    opened: 1,
    fight: false,
    result: true,
  });
  expect(result().list_reward.array).toContainEqual({ type: GoodsType.DIAMOND, id: 90001, num: 20 });
});

test('the result shows although another screen opens at the same moment', async () => {
  await prepare();
  choose(0, 1, 2);
  await start();
  game.tap(fight().btn_back);
  game.open(FormID.GAME_NOTICE);
  await game.run(600);
  expect({ fight: fight().displayed, result: result().displayed }).toEqual({ fight: false, result: true });
});

test('a lost fight costs nothing, and the result says how to get stronger', async () => {
  await prepare();
  const { currentPower } = game.player;
  await game.press(team().tab_sift.child('item2')!, 300);
  team().list_card.scrollTo(Infinity);
  choose(team().list_card.array!.length - 1);
  await start();
  await game.press(fight().btn_back);
  expect({ power: game.player.currentPower, isWon: result().box_succeed.visible, message: game.sees('侦探大人不要灰心哦~') }).toEqual({
    power: currentPower,
    isWon: false,
    message: true,
  });
  await game.press(result().btn_card_level);
  expect(result().displayed).toBe(false);
});

test('a team place is emptied by a tap on the place or on the card, and the next card takes the first free place', async () => {
  await prepare({ cardMaxCount: 3 });
  CommonParams.delegate_cardNumIdList = '1,1,1,25,50';
  const used = () => team().list_add.cells.map(({ face }) => face.visible);
  const ticks = () =>
    team()
      .list_card.cells.slice(0, 5)
      .map(({ grow }) => grow.visible);
  choose(0, 1, 2);
  expect([used(), ticks()]).toEqual([
    [true, true, true, false, false],
    [true, true, true, false, false],
  ]);
  choose(3);
  await game.run(100);
  expect(game.sees('卡槽放满了！')).toBe(true);
  game.tap(team().list_add.getCell(1)!);
  choose(0);
  expect([used(), ticks()]).toEqual([
    [false, false, true, false, false],
    [false, false, true, false, false],
  ]);
  await game.press(team().list_add.getCell(3)!, 100);
  expect(game.sees('你升到 25 级后')).toBe(true);
  choose(4);
  expect(used()).toEqual([true, false, true, false, false]);
});

test('a double tap on a card puts it into the team', async () => {
  await prepare();
  choose(0);
  await game.run(200);
  choose(0);
  expect(team().list_add.cells[0]!.face.visible).toBe(true);
  await game.run(500);
  choose(0);
  expect(team().list_add.cells[0]!.face.visible).toBe(false);
});

test('while the cards of a hero are loading, the previous cards can be used', async () => {
  await prepare();
  game.server.network = () => new Promise<string>(() => {});
  await game.press(team().tab_sift.child('item2')!, 100);
  team().list_card.scrollTo(20);
  expect(team().list_card.getCell(20)!.card_level.text).toMatch(/^Lv\.\d+$/);
});

test.each([1280, 1600])('on a stage that is %i wide the team fits and the fight can start', async width => {
  stage.size(width, 720);
  await prepare();
  choose(0, 4);
  game.tap(team().list_add.getCell(0)!);
  await start();
  expect(fight().displayed).toBe(true);
  game.tap(fight().btn_back);
  stage.size(1560, 720);
});

test('without a card no fight is requested', async () => {
  await prepare();
  const explore = vi.spyOn(NetDao, 'doDelegateExplore');
  await game.press(team().btn_start, 100);
  expect({ calls: explore.mock.calls.length, message: game.sees('至少需要1张誓约卡') }).toEqual({ calls: 0, message: true });
});

test('an answer that was lost after the scoring is repeated, and the fight is paid once', async () => {
  const { costList } = await prepare();
  const player = () => game.server.player('late');
  const before = { power: player().user.currentPower, coins: player().user.catCoin };
  let lost = 0;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path !== 'delegate/doDelegateExplore' || lost++) return answer;
    return new Promise<string>(() => {});
  };
  choose(0, 1, 2);
  await start();
  expect(fight().displayed).toBe(false);
  await game.run(6000);
  expect({ lost, fight: fight().displayed }).toEqual({ lost: 2, fight: true });
  await game.press(fight().btn_back);
  const coins = (result().list_reward.array as Goods[]).find(({ type }) => type === GoodsType.CATCOIN)!.num;
  expect(player().user).toMatchObject({ currentPower: before.power - costList[0]!.num, catCoin: before.coins + coins });
});

test('after a long loss of the connection the game offers another try, shows the result, and the fight is paid once', async () => {
  const { costList } = await prepare();
  const player = () => game.server.player('late');
  const { currentPower } = player().user;
  choose(0, 1, 2);
  game.server.network = next => {
    next();
    return new Promise<string>(() => {});
  };
  await start();
  await game.run(20_000);
  game.server.network = next => next();
  await game.press('确  定', 1500);
  expect(fight().displayed).toBe(true);
  expect(player().user.currentPower).toBe(currentPower - costList[0]!.num);
});

test.each([
  ['the player comes back', async () => (await game.press(team().btn_back), await prepare())],
  ['the player adds a card', async () => choose(1)],
])('a team whose result was lost fights when %s, and is not paid again', async (_what, act) => {
  await prepare();
  const { user } = game.server.player('late');
  user.mentalLevelHasNum = user.mentalLevelNeedNum - 1; // the fight raises her level, which gives her more power than the fight costs
  choose(2, 0);
  game.server.network = (next, { path }) => {
    if (path === 'delegate/doDelegateExplore') next();
    throw new Error('cut');
  };
  await start();
  const { currentPower } = game.server.player('late').user;
  game.server.network = next => next();
  await act();
  await start();
  expect({ fight: fight().displayed, power: game.server.player('late').user.currentPower }).toEqual({ fight: true, power: currentPower });
});

test('a team that has not reached the server can be changed, and the new one fights', async () => {
  await prepare();
  const [, second] = team().list_card.array as UserCardDTO[];
  choose(0);
  game.server.network = () => {
    throw new Error('cut');
  };
  await start();
  game.server.network = next => next();
  choose(0, 1);
  await start();
  await game.run(1000);
  expect(fight().card_2.img_card.skin).toBe(ImageQuery.QueryCardItemImg(second!.cardId));
});

test("when the pictures of the fight can't be loaded, the result still shows", async () => {
  await prepare();
  choose(0);
  delayDownloads('fight_card');
  await start();
  expect(LoadResource.Instance.displayed).toBe(true);
  await game.run(16_000);
  expect(fight().displayed).toBe(true);
  await game.press(fight().btn_back);
  expect(result().displayed).toBe(true);
});
