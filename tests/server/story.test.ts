import { beforeEach, describe, expect, test } from 'vitest';
import { dramas } from '../../demo/drama';
import { GameServer } from '../../server/machinery/GameServer';
import type { Player } from '../../server/machinery/Player';
import { allAnswers, alternativesTo, chooseAnswer, sectionOf } from '../../server/rules/choices';
import { path } from '../../server/rules/story';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { ActiveId } from '../../src/core/ids/ActiveId';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import { answersOf } from '../../src/drama/choices/answers';
import { ask, logIn, read, request } from './ask';

let server: GameServer;
let userId: number;
const enter = (account: string) => {
  server = new GameServer({ log: () => {} });
  ({ userId } = logIn(server, account));
};
const player = (account = 'new') => server.player(account);
const markRead = (plotId: string) => ask(server, 'plot/markRead', { userId, chapterId: 1, plotId, chooseId: '' });
const choose = (chooseId: string) => ask(server, 'plot/addGoodFeel', { userId, chooseId });
const plotId = () => ask(server, 'info/queryUserInfo', { userId, appId: 1 }).plotId;

describe('the main story of a new player', () => {
  beforeEach(() => enter('new'));

  test('each section unlocks the next node, and a fight has to be won first', () => {
    const way = ['000', '100', '100100'].map(id => [id, markRead(id), plotId()]);
    expect(way).toEqual([
      ['000', { result: true, isOpenNextChapter: false, nextPlotId: '100' }, '100'],
      ['100', { result: true, isOpenNextChapter: false, nextPlotId: '100100' }, '100100'],
      [
        '100100',
        { result: true, isOpenNextChapter: false, nextPlotId: '1001002' },
        '100100100' /* what the story opens goes by the section */,
      ],
    ]);
    expect(markRead('100100100')).toEqual({ result: false, state: 1100002 });
    expect(markRead('1001002')).toEqual({ result: false, state: 1100001 });
    server.tell('winFight', { uuid: 'new', plotId: '1001002', stars: '2' });
    server.tell('winFight', { uuid: 'new', plotId: '1001002', stars: '1' }); // a worse result than before
    expect(markRead('100100100').result).toBe(true);
    expect(player().plot.stars).toEqual([1, 1, 1, 2, 1]);
  });

  test('reading again changes nothing, also from an answer on the choice map', () => {
    markRead('000');
    const first = markRead('100');
    const { stars } = structuredClone(player().plot);
    expect([markRead('100'), markRead('10011')]).toEqual([first, first]);
    expect(player().plot.stars).toEqual(stars);
  });

  test('an answer brings affection once, and the last answer decides the branch', () => {
    expect(choose('10011')).toEqual({ result: false, state: 1100002 /* she has not read so far */ });
    markRead('000');
    expect(choose('10011')).toMatchObject({ result: true, personId: 1, feelingNums: 3 });
    expect([choose('10012'), choose('10011'), choose('result1'), choose('AMBREL')]).toEqual(
      Array.from({ length: 4 }, () => expect.objectContaining({ result: true, feelingNums: 0 })),
    );
    expect(player().user.feelLin).toBe(3);
    markRead('100');
    const tree = ask(server, 'plot/queryTreePlot', { userId, chapterId: 1 });
    expect(tree.map(row => [row.plotId, row.finished, row.flag])).toEqual([
      ['100', 1, 1],
      ['10011', 1, 1],
      ['10012', 1, 0],
    ]);
  });
});

test('an answer in the forum thread is none to the question of the first chapter with the same id', () => {
  enter('mid');
  const visit = (interactType: number) => ask(server, 'plot/addInteractRecord', { userId, interactId: ActiveId.FORUM_REPLY, interactType });
  const before = structuredClone(player('mid'));
  const answerInThread = () => {
    expect(choose('10010010010010012')).toMatchObject({ result: true, feelingNums: 0 });
    expect([player('mid').choices, player('mid').user.feelGu]).toEqual([before.choices, before.user.feelGu]);
  };
  answerInThread(); // the report of the visit is lost
  visit(1);
  answerInThread();
  visit(2);
  ask(server, 'plot/buyPlot', { userId, plotId: '10010010010010012' });
  expect(choose('10010010010010012')).toMatchObject({ result: true, personId: 3, feelingNums: 3 });
});

test('changing an answer costs sand once, and without sand nothing changes', () => {
  enter('mid');
  const buy = (plotId: string) => ask(server, 'plot/buyPlot', { userId, plotId });
  expect(buy('20011')).toMatchObject({ result: false, state: 1100003 /* taken long ago */ });
  expect(buy('20012')).toEqual({ result: true });
  expect(player('mid').user.sand).toBe(0);
  expect(buy('20020')).toEqual({ result: false, state: 1100005 });
  expect(buy('20010012')).toEqual({ result: false, state: 1000003 });
  expect(choose('20012').result).toBe(true);
  const { flag, finished } = ask(server, 'plot/queryTreePlot', { userId, chapterId: 2 }).find(row => row.plotId === '20011')!;
  expect({ flag, finished }).toEqual({ flag: 0, finished: 1 });
});

test.each([
  ['a question of the section', '10010022', ['10010021', '10010031', '10010041']],
  ['a question with ids of its own', '40010010010012', ['40010010010011', '4001001001001111', '400100100100111111']],
])('another answer also leaves the answers given because of the old one: %s', (_, answer, left) => {
  enter('late');
  const taken = () => allAnswers().filter(id => player('late').choices[id] === 'taken');
  const before = taken();
  expect(choose(answer).result).toBe(true);
  expect(before.filter(id => !taken().includes(id))).toEqual(left);
});

test('a prepared player has given one answer to each question so far', () => {
  enter('late');
  const options = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]
    .flatMap(chapterId => ask(server, 'plot/queryTreePlot', { userId, chapterId }))
    .filter(row => /[1-9][1-9]$/.test(row.plotId));
  const taken = options.filter(row => row.flag).map(row => row.plotId.slice(0, -1));
  expect({ isLong: options.length > 130, different: new Set(taken).size }).toEqual({ isLong: true, different: taken.length });
});

test('a chest is opened once, and only with enough stars', () => {
  enter('mid');
  const open = (starCount: number) =>
    ask(server, 'plot/getStarPeriodReward', { userId, periodType: 1, periodId: 1, personId: 0, starCount });
  const { diamond } = player('mid').user;
  const rewards = () => ask(server, 'plot/queryPlot', { userId, chapterId: 1 }).userStarPeriodRewardDTOS.map(one => one.isReward);
  expect(rewards()).toEqual([2, 2, 2, 0]);
  expect(open(24)).toEqual({ result: true, reward: [{ type: 9, id: 90001, num: 50 }] });
  expect([open(24), open(35), open(13)]).toEqual([1000005, 1100010, 2800001].map(state => ({ result: false, state })));
  expect([rewards(), player('mid').user.diamond]).toEqual([[2, 2, 1, 0], diamond + 50]);
});

describe("a hero's own story", () => {
  const may = (personId: number, chapterId: number, sectionId: number) =>
    ask(server, 'branchPlot/queryOpenIsMetCondition', { userId, personId, chapterId, sectionId });
  const finish = { chapterId: 1, sectionId: 6, personId: 1 };

  test('needs affection, the main story and a crystal, in this order', () => {
    enter('mid');
    expect(may(4, 1, 1)).toEqual({ result: true });
    player('mid').branches[3] = 5;
    expect(may(4, 1, 6)).toEqual({ result: false, msg: '1100006', goodFeeling: 4 });
    player('mid').branches[0] = 14;
    expect(may(1, 2, 1)).toEqual({ result: false, msg: '1100007', chapterId: 5, plotId: '500' });
    player('mid').user.memoryStone = 0;
    player('mid').branches[0] = 5;
    expect(may(1, 1, 6)).toEqual({ result: false, msg: '1100009' });
  });

  test('a section is paid once, read once, and unlocks the next', () => {
    enter('mid');
    const refused = read(server.call(request('branchPlot/markRead', { userId, ...finish })));
    expect(refused.errorCode).toBe('1100002');
    may(1, 1, 6);
    may(1, 1, 6);
    expect(player('mid').user.memoryStone).toBe(5);
    ask(server, 'branchPlot/markRead', { userId, ...finish });
    ask(server, 'branchPlot/markRead', { userId, ...finish });
    const { userPlotBranchRecordDTOS, hasStarCount } = ask(server, 'branchPlot/querySection', { userId, personId: 1, chapterId: -1 });
    expect(userPlotBranchRecordDTOS.map(row => row.finshed + row.isUnLock)).toEqual([2, 2, 2, 2, 2, 2, 1, 0, 0, 0, 0, 0, 0, 0]);
    expect(hasStarCount).toBe(6);
  });
});

test('a chapter that does not exist has no chest', () => {
  enter('late');
  const open = (periodId: number) =>
    ask(server, 'plot/getStarPeriodReward', { userId, periodType: StarPeriodType.BRANCH_PLOT, periodId, personId: 1, starCount: 4 }).result;
  expect([-1, 0, 1, 6].map(open)).toEqual([false, false, true, false]);
});

const story = import.meta.glob<string>(['../../demo/story/1-*.md', '../../demo/story/main-*.md'], {
  query: '?raw',
  import: 'default',
  eager: true,
});
test.runIf(Object.keys(story).length)('the server knows every answer that the written story offers, and no other', () => {
  const offered = Object.values(story).flatMap(text => [...text.matchAll(/^？ (\d+)｜/gm)].map(([, id = '']) => id));
  expect(allAnswers().toSorted(), 'server/rules/choices.ts').toEqual([...new Set(offered)].toSorted());
});

/** The branches that a step can lead to. */
const waysOf = ({ choiceTab, nextDrama, netDrama, resultDrama, choiceDialogResult }: DramaItem): string[] => [
  ...answersOf(choiceTab).map(({ key }) => key),
  ...[nextDrama, netDrama, resultDrama].flatMap(ways => ways?.split(',').slice(0, 2) ?? []),
  ...(choiceDialogResult?.split(',').slice(2) ?? []),
];

test('another answer leaves exactly those answers that the story offers no longer', () => {
  const answers = allAnswers();
  const wrong = answers.filter(answer => {
    const { branches } = dramas.find(({ id }) => id === sectionOf(answer))!;
    const replaced = alternativesTo(answer).filter(other => other !== answer);
    const reached = new Set(['drama']);
    for (const branch of reached) for (const way of (branches[branch] ?? []).flatMap(waysOf)) if (!replaced.includes(way)) reached.add(way);
    const choices: Player['choices'] = Object.fromEntries(answers.filter(id => id in branches).map(id => [id, 'taken']));
    chooseAnswer({ choices } as Player, answer);
    return Object.entries(choices).some(([id, state]) => (state === 'taken') !== reached.has(id));
  });
  expect(wrong).toEqual([]);
});

const find = (giftId: number) => ask(server, 'gift/getGift', { userId, giftId, personId: 0 });

test('a gift is found once, with its picture, and not before its section is reached', () => {
  enter('mid');
  expect([find(2), find(2), find(99)]).toEqual([{ result: true }, { result: false }, { result: false, state: 1300001 }]);
  expect(ask(server, 'show/queryCg', { userId })).toEqual([{ cgId: 8 }]);
  enter('new');
  expect(find(2)).toEqual({ result: false, state: 1100002 });
});

test.runIf(Object.keys(story).length)('every gift of the written stories can be found at its place', () => {
  const gifts = Object.values(story).flatMap(text => [...text.matchAll(/^# (\d+)[^#]*\n- 礼物：(\d+)/gm)]);
  expect(gifts).not.toEqual([]);
  for (const [, section, gift] of gifts) {
    enter('new');
    server.player('new').plot.stars = path
      .slice(
        0,
        path.findIndex(({ plotId }) => plotId === section),
      )
      .map(() => 1);
    expect(find(Number(gift))).toEqual({ result: true });
  }
});

test('an interactive scene counts each time that it ends', () => {
  enter('new');
  const save = (achievementId: number) => ask(server, 'achievement/saveAchievementInfo', { userId, achievementId });
  expect({ first: save(105), again: save(105), other: save(77) }).toEqual({ first: true, again: true, other: false });
  const { userAchievementDTOS } = ask(server, 'achievement/queryAchievement', { userId });
  expect(userAchievementDTOS.filter(one => one.finishTimes)).toMatchObject([{ achievementId: 105, finishTimes: 2 }]);
});
