import { beforeEach, expect, test } from 'vitest';
import texts from '../../demo/files/res/json/ch_CN/text/translation.json/commissions.json';
import { goods } from '../../demo/goods';
import { GameServer } from '../../server/machinery/GameServer';
import { fightOf, scoreOf, starsFor, stepOf } from '../../server/rules/commissions';
import { newCard } from '../../server/rules/cards';
import { path } from '../../server/rules/story';
import { ask, logIn, request } from './ask';

let server: GameServer;
let userId: number;
const enter = (account: string) => {
  server = new GameServer({ log: () => {} });
  ({ userId } = logIn(server, account));
};
const player = (account = 'late') => server.player(account);

type Step = readonly [type: number, id: number, level: number, order: number];
const stepId = ([delegateType, delegateId, delegateLevel, delegateOrder]: Step) => ({
  delegateType,
  delegateId,
  delegateLevel,
  delegateOrder,
});
const explore = (step: Step, { cardOrders = '1,2,3,4,6', quickTimes = 0, plotId = '' } = {}) =>
  ask(server, 'delegate/doDelegateExplore', { userId, ...stepId(step), cardOrders, quickTimes, plotId });
const finish = (delegateType: number, delegateId: number, delegateLevel: number, finishAnswer: number) =>
  ask(server, 'delegate/doFinishDelegateNew', { userId, delegateType, delegateId, delegateLevel, finishAnswer });
const cases = (delegateType: number) =>
  ask(server, 'delegate/queryDelegateTaskNewAll', { userId, delegateType }).configDelegateTaskVer2DTOS;

beforeEach(() => enter('late'));

test('a case is solved step by step: its solution is paid once and unlocks the next case and the senior level', () => {
  const steps = () => ask(server, 'delegate/queryDelegateNewDetail', { userId, delegateType: 2, delegateId: 2 }).delegateTaskDetailDTOs;
  expect(finish(2, 1, 1, 2).result).toBe(true); // this step has the last missing clue
  expect([finish(2, 2, 1, 1), explore([2, 2, 1, 2])]).toEqual([2200002, 2200002].map(state => ({ result: false, state })));
  for (let order = 1; order <= 6; order++) {
    expect(steps().map(step => step.isOpen)).toEqual([1, 2, 3, 4, 5, 6].map(one => (one < order ? 1 : one === order ? 2 : 0)));
    expect(explore([2, 2, 1, order])).toMatchObject({ result: true, starCount: 3 });
  }
  expect({ nextCase: cases(2)[2]!.isOpen, senior: explore([2, 2, 2, 1]).result }).toEqual({ nextCase: 0, senior: false });

  const { diamond, drawNum } = player().user;
  expect(finish(2, 2, 1, 1)).toMatchObject({ result: true, rewards: expect.arrayContaining([{ type: 9, id: 90001, num: 60 }]) });
  expect(finish(2, 2, 1, 1)).toEqual({ result: false, state: 2200004 });
  expect({ diamond: player().user.diamond, drawNum: player().user.drawNum }).toEqual({ diamond: diamond + 60, drawNum: drawNum + 3 });
  expect({ nextCase: cases(2)[2]!.isOpen, steps: steps().length, senior: explore([2, 2, 2, 1]).result }).toEqual({
    nextCase: 1,
    steps: 12,
    senior: true,
  });
});

test('a survey costs and brings what its record says, the first rewards once, and a repeated call costs nothing', async () => {
  const before = structuredClone(player().user);
  const survey = request('delegate/doDelegateExplore', {
    userId,
    ...stepId([2, 2, 1, 1]),
    cardOrders: '1,2,3,4,6',
    quickTimes: 0,
    plotId: '',
  });
  finish(2, 1, 1, 3);
  const { diamond } = player().user;
  server.network = next => {
    next();
    throw new Error('cut');
  };
  await expect(server.send(survey)).rejects.toThrow('cut');
  server.network = next => next();
  const answer = JSON.parse(await server.send(survey));
  expect(answer.data).toMatchObject({ starCount: 3, cardStateList: { length: 5 } });
  expect({ diamond: player().user.diamond, currentPower: player().user.currentPower }).toEqual({
    diamond: diamond + 10,
    currentPower: before.currentPower - 12,
  });
  explore([2, 2, 1, 1]);
  expect({ diamond: player().user.diamond, currentPower: player().user.currentPower }).toEqual({
    diamond: diamond + 10,
    currentPower: before.currentPower - 24,
  });
});

test('a team without a star pays nothing and unlocks nothing', () => {
  enter('mid');
  player('mid').cards.push(newCard(13, 99));
  const { currentPower } = player('mid').user;
  expect(explore([1, 2, 1, 4], { cardOrders: '99' })).toMatchObject({ result: true, starCount: 0, rewards: [] });
  expect({ currentPower: player('mid').user.currentPower, passed: cases(1)[1]!.primaryPassedCount }).toEqual({ currentPower, passed: 3 });
});

test.each([
  ['a card twice', '1,1', 2200003],
  ['more cards than places', '1,2,3,4,5,6', 2200003],
  ['a card that is not hers', '1,999', 1000008],
  ['nobody', '', 1000008],
])('a team with %s is refused', (_, cardOrders, state) => expect(explore([1, 1, 1, 1], { cardOrders })).toEqual({ result: false, state }));

test('from two stars on a step can be repeated without a team, and five times cost and bring five times as much', () => {
  const quickly = (order: number, quickTimes: number) => explore([1, 1, 2, order], { cardOrders: '', quickTimes });
  const { currentPower, catCoin } = player().user;
  expect([quickly(5, 1), quickly(1, 3)]).toEqual([2200005, 2200005].map(state => ({ result: false, state })));
  expect(quickly(1, 5).result).toBe(true);
  expect({ currentPower: player().user.currentPower, catCoin: player().user.catCoin }).toEqual({
    currentPower: currentPower - 50,
    catCoin: catCoin + 5 * 800,
  });
  player().user.currentPower = 49;
  expect(quickly(1, 5)).toEqual({ result: false, state: 1000013 });
});

test('a won fight of the main story unlocks the next section, with its stars on the path', () => {
  enter('new');
  const { cards, plot } = player('new');
  plot.stars.push(1, 1, 1);
  cards.push(newCard(1, 1));
  const fight = { cardOrders: '1', plotId: '1001002' };
  expect(ask(server, 'delegate/queryDelegateFightDetail', { userId, plotId: '1001002' })).toMatchObject({ isFirstRewardReceive: 0 });
  expect(explore([0, 0, 0, 0], fight)).toMatchObject({ result: true, starCount: 3 });
  const rows = ask(server, 'plot/queryPlot', { userId, chapterId: 1 }).userPlotRecordDTOS;
  expect(rows.slice(3, 5)).toMatchObject([
    { plotId: '1001002', finished: 1, starCount: 3 },
    { unlocked: 1, finished: 0 },
  ]);
  expect(ask(server, 'delegate/queryDelegateFightDetail', { userId, plotId: '1001002' })).toMatchObject({ isFirstRewardReceive: 1 });
  expect(explore([0, 0, 0, 0], { ...fight, plotId: '1001001001002' })).toEqual({ result: false, state: 1100002 });
});

test("the bonus is cut to a whole number for each card, and only the hero's own cards have it", () => {
  const { record } = fightOf('1001002');
  const task = { record: { ...record, recommendAble: '1,4', personId: 3, personAddRate: 15 }, scores: [120, 210, 300] as const };
  const card = (personId: number, cardAttribute: string) => ({ ...newCard(1, 1), personId, cardAttribute });
  const scores = [card(3, '33,9,9,0'), card(3, '27,0,0,0'), card(1, '40,0,0,7')].map(one => scoreOf(task, one));
  expect(scores).toEqual([37, 31, 47]);
  expect([0, 119, 120, 209, 210, 299, 300].map(score => starsFor(task, score))).toEqual([0, 0, 1, 1, 2, 2, 3]);
});

test('every fight of the story can be won with levelled-up cards', () => {
  const fights = path.filter(node => node.isFight).map(({ plotId }) => fightOf(plotId));
  const team = player().cards.slice(0, 5);
  const won = fights.map(fight => team.reduce((sum, card) => sum + scoreOf(fight, card), 0) >= fight.scores[1]);
  expect(won).not.toContain(false);
  const levels = fights.map(fight => fight.record.leastCardLevel);
  expect(levels).toEqual(levels.toSorted((a, b) => a - b));
});

test('an item is dropped by the step that its sources name', () => {
  const named = Object.keys(goods).flatMap(id => {
    const { userDelegateLocationDTO: step } = ask(server, 'delegate/queryMeterialGetLocation', { userId, goodId: Number(id) });
    return step ? [{ id: Number(id), step }] : [];
  });
  const drops = ({ id, step: { delegateType, delegateId, delegateLevel, delegateOrder } }: (typeof named)[0]) => {
    const { commonRewardList, rateRewardList } = stepOf(delegateType, delegateId, delegateLevel, delegateOrder).record;
    return [...commonRewardList, ...rateRewardList].some(good => good.id === id);
  };
  expect(named.filter(one => !drops(one))).toEqual([]);
  expect(named.map(({ id }) => id)).toEqual(expect.arrayContaining([450001, 450002, 450003])); // thread, buttons, velvet
});

test.each([1, 2, 3, 4])('the cases of type %i are those that are written, and their star track pays to the last star', delegateType => {
  const written = Object.keys(texts).filter(key => key.startsWith(`deleagte_list_name_${delegateType}_`));
  expect(cases(delegateType).map(one => `deleagte_list_name_${delegateType}_${one.delegateId}`)).toEqual(written);
  const { allStarCount, userStarPeriodRewardDTOS: chests } = ask(server, 'delegate/queryDelegateStarPeriodReward', {
    userId,
    delegateType,
  });
  expect(chests.at(-1)!.starCount).toBe(allStarCount);
});

test('who had solved all cases and claimed all chests goes on behind them when cases are added', () => {
  const perfect = () => Array.from({ length: 6 }, () => 3);
  for (const id of [1, 2, 3]) player().cases[`1_${id}`] = { stars: [perfect(), perfect()], truths: [1, 1] };
  for (const stars of [6, 18, 36, 60, 84, 108]) player().claims[`commissions 1, ${stars} stars`] = 0;
  expect(cases(1).map(one => one.isOpen)).toEqual([1, 1, 1, 1, 0, 0, 0, 0, 0, 0]);
  const { userStarPeriodRewardDTOS: chests } = ask(server, 'delegate/queryDelegateStarPeriodReward', { userId, delegateType: 1 });
  expect(chests.map(chest => chest.isReward)).toEqual([1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0]);
});
