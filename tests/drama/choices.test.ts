import { beforeEach, describe, expect, test } from 'vitest';
import { refuse } from '../../server/machinery/refuse';
import { alternativesTo, sectionOf, signOf } from '../../server/rules/choices';
import { PlotQuery } from '../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import { POLTID, progressOf } from '../../src/core/dramas/PlotId';
import { AskBox } from '../../src/core/tips/AskBox';
import { arePaid } from '../../src/drama/choices/answers';
import { clock } from '../../src/engine/Clock';
import { DramaReview } from '../../src/drama/DramaReview';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { perform, type Performance } from './perform';
import { failDownloads } from '../helpers/failDownloads';
import { delayAnswer } from '../helpers/delayAnswer';
import { play } from '../play';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });

/** The current node of the player "mid". Its first question changes the heroine's independence. */
const HERE = '300100100';
const [STAY, GO] = [`${HERE}11`, `${HERE}12`];
const question = (isChoiceDialog: number, more: DramaItem = {}): DramaItem => ({
  isChoiceDialog,
  choiceTab: `留下,${STAY};离开,${GO}`,
  ...more,
});
const roads: DramaFile = { [STAY]: [line('他笑了。')], [GO]: [line('门关上了。')] };

/** Milliseconds from a tap on an answer to the first line of its branch. */
const ANSWERED = 2500;
const isAsked = () => stage.child('ChoiceDialog') !== undefined;

let story: Performance;
async function begin(...steps: DramaItem[]): Promise<void> {
  story = await perform({ drama: steps, ...roads }, { id: HERE, others: { [STAY]: { drama: roads[STAY]! }, [GO]: { drama: roads[GO]! } } });
}
async function again({ asked }: { asked: boolean }): Promise<void> {
  CommonParams.isJumpOption = !asked;
  story.chapter.init(HERE, 1, false);
  await story.game.run(1000);
}
async function answer(text: string): Promise<void> {
  story.game.tap(text);
  await story.game.run(ANSWERED);
}
beforeEach(() => (CommonParams.poltRead = POLTID.MAIN));

test.each([
  ['that leads to another drama', 1],
  ['in a little scene', 4],
  ['of the heart', 5],
  ['whose answers run out', 6],
  ['with right and wrong answers', 7],
])('a question %s is answered once and leads to the branch of the answer, also with auto-play', async (_kind, kind) => {
  await begin(question(kind, { roleID: '', dialogText: '怎么办？' }), line('没有人回答。'));
  story.chapter.auto.autoPlay(true);
  await story.game.run(5000);
  story.game.tap('离开');
  story.game.tapAt(780, 330);
  await story.game.run(ANSWERED);
  expect({ line: story.line, isAsked: isAsked() }).toEqual({ line: '门关上了。', isAsked: false });
});

test('who taps quickly answers no question before she has paused', async () => {
  await begin(line('一'), question(5));
  await story.game.tapQuickly(780, 300, 4000);
  expect(isAsked()).toBe(true);
  await story.game.run(400);
  story.game.tapAt(780, 300);
  await story.game.run(ANSWERED);
  expect(isAsked()).toBe(false);
});

test('a step can continue in another drama, also when the player skips', async () => {
  await begin(line('一'), line('二', { scenePic: 'scene_harbour' }), { nextDramaIndex: STAY });
  await story.game.press(story.chapter.jumpBtn, 3000);
  expect([story.line, story.chapter.dramaIndex, story.chapter.sceneBg.skin]).toEqual(['他笑了。', STAY, 'res/scene/harbour.jpg']);
});

test("while the next drama can't be loaded another try is offered, and then it plays", async () => {
  const restore = failDownloads('100100.nevermore');
  await begin(line('一'), { nextDramaIndex: '100100' });
  await story.next();
  await story.game.run(12_000);
  restore();
  await story.game.press('确  定', 3000);
  expect({ chapter: story.chapter.displayed, dramaIndex: story.chapter.dramaIndex }).toEqual({ chapter: true, dramaIndex: '100100' });
});

test('an answer given before the scene is loaded waits for it, and no line is lost', async () => {
  const asked = question(5, { scenePic: 'scene_harbour', whiteMaskSwitch: 1 });
  story = await perform({ drama: [line('雾散了。'), asked], [STAY]: [line('一'), line('二')], [GO]: [] }, { id: HERE });
  await story.game.tapQuickly(200, 300, 600);
  await answer('留下');
  await story.game.run(1000);
  expect(story.line).toBe('一');
  await story.next();
  expect(story.line).toBe('二');
});

test('the answers of a repeated question are used up one after the other, and then the story goes on elsewhere', async () => {
  const ask = [question(6, { choiceTab: '看海,sea;看海鸥,sea_gull', choiceEnd: 'end' })];
  const back: DramaItem = { nextDrama: 'ask,ask' };
  story = await perform({ drama: ask, ask, sea: [line('海'), back], sea_gull: [line('海鸥'), back], end: [line('天黑了。')] });
  await answer('看海');
  await story.next();
  await story.game.run(500);
  expect(() => story.game.tap('看海')).not.toThrow(); // the text of the other answer contains this one
  await story.game.run(ANSWERED);
  expect(story.line).toBe('海鸥');
  await story.next();
  expect(story.line).toBe('天黑了。');
});

test('a skip up to a question without answers left brings the scene of the skipped lines', async () => {
  const ask = [question(6, { choiceTab: '看海,sea', choiceEnd: 'end' })];
  const sea = [line('海'), line('港口', { scenePic: 'scene_harbour' }), { nextDrama: 'ask,ask' }];
  story = await perform({ drama: ask, ask, sea, end: [line('天黑了。')] });
  await answer('看海');
  await story.game.press(story.chapter.jumpBtn, 3000);
  expect([story.line, story.chapter.sceneBg.skin]).toEqual(['天黑了。', 'res/scene/harbour.jpg']);
});

test.each([
  ['no answers', {}],
  ['answers that are written wrongly', { choiceTab: '留下;离开' }],
  ['an answer that leads nowhere', { choiceTab: '留下,nowhere' }],
  ['an unknown kind', { isChoiceDialog: 9 }],
])('a question with %s never stops the story', async (_what, more) => {
  await begin(question(5, { choiceTab: '', ...more }), line('风停了。'));
  await story.game.run(500);
  expect({ line: story.line, isAsked: isAsked() }).toEqual({ line: '风停了。', isAsked: false });
});

describe('pressed for time', () => {
  test.each([
    ['is not noted', 1, []],
    ['is noted', 2, ['0']],
  ])('without an answer in time, the first answer is taken and %s', async (_what, showCuntDown, noted) => {
    await begin(question(4, { showCuntDown }));
    expect(story.game.sees('4')).toBe(true);
    await story.game.run(5000);
    expect([story.line, CommonParams.chooseArray]).toEqual(['他笑了。', noted]);
  });

  test('an answer in the last moment counts', async () => {
    await begin(question(4, { showCuntDown: 2 }));
    await story.game.run(3900);
    await answer('离开');
    expect([story.line, CommonParams.chooseArray]).toEqual(['门关上了。', ['1']]);
  });

  test('no answer is taken below the question after a lost call', async () => {
    await begin(question(4, { showCuntDown: 2 }));
    AskBox.Instance.showBoxForNet('再试一次？');
    await story.game.run(9000);
    await story.game.press(AskBox.Instance.btn_sure, 500);
    await answer('离开');
    expect([story.line, CommonParams.chooseArray]).toEqual(['门关上了。', ['1']]);
  });
});

test('an answer that brings affection is sent to the server, shows the gain, and is selected again at the next reading', async () => {
  await begin(question(5, { value: 1 }));
  await story.game.press('离开', 1000);
  expect(stage.child('GetIndepent')).toMatchObject({ y: 0 });
  await story.game.run(4000);
  expect(stage.child('GetIndepent')).toBeUndefined();
  expect(story.game.server.player('mid').choices[GO]).toBe('taken');
  await again({ asked: false });
  expect({ line: story.line, isAsked: isAsked(), chooseArray: CommonParams.chooseArray }).toEqual({
    line: '门关上了。',
    isAsked: false,
    chooseArray: ['1'],
  });
});

test('an answer whose call was lost is sent again', async () => {
  await begin(question(5));
  story.game.server.network = () => {
    throw new Error('offline');
  };
  await answer('离开');
  story.game.server.network = next => next();
  expect(story.game.server.player('mid').choices[GO]).toBeUndefined();
  await story.game.run(3000);
  expect(story.game.server.player('mid').choices[GO]).toBe('taken');
});

test('an answer whose call was lost does not replace a later answer', async () => {
  await begin(question(5));
  story.game.server.network = () => {
    throw new Error('offline');
  };
  await answer('离开');
  story.game.server.network = next => next();
  UserPlotData.addGoodFeel(STAY);
  await story.game.run(4000);
  expect(story.game.server.player('mid').choices).toMatchObject({ [GO]: 'left', [STAY]: 'taken' });
});

test('an ending that the server records by itself holds up no answer', async () => {
  await begin(question(5));
  UserPlotData.addAchievement(1212, () => {});
  await answer('离开');
  expect(story.game.server.player('mid').choices[GO]).toBe('taken');
});

describe('another answer than the last time', () => {
  const sand = () => [story.game.player.sand, story.game.server.player('mid').user.sand];
  beforeEach(async () => {
    await begin(question(5, { showCuntDown: 1 }));
    await answer('留下');
    await again({ asked: true });
  });

  test('costs sand once', async () => {
    expect(story.game.sees('x30')).toBe(true);
    await answer('离开');
    expect([story.line, sand()]).toEqual(['门关上了。', [0, 0]]);
    await again({ asked: true });
    await answer('离开');
    expect([story.line, sand()]).toEqual(['门关上了。', [0, 0]]);
  });

  test('is refused without sand, and the question stays', async () => {
    story.game.player.sand = 29;
    await story.game.press('离开', 500);
    expect({ message: story.game.sees(`要去补充一些吗`), isAsked: isAsked() }).toEqual({ message: true, isAsked: true });
  });

  test('is paid once, however long the answer of the server takes, and the countdown waits for it', async () => {
    const arrive = delayAnswer(story.game, 'plot/buyPlot');
    await story.game.press('离开', 6000);
    expect({ line: story.line, isAsked: isAsked() }).toEqual({ line: '', isAsked: true });
    arrive();
    await story.game.run(ANSWERED);
    expect([story.line, sand()]).toEqual(['门关上了。', [0, 0]]);
  });

  test('is paid once, although the first answer of the server was lost', async () => {
    const { server } = story.game;
    const { network } = server;
    server.network = (next, { path }) => {
      const text = next();
      if (path === 'plot/buyPlot') throw new Error('the answer is lost');
      return text;
    };
    await story.game.press('离开', 500);
    server.network = network;
    expect({ isAsked: isAsked(), sand: sand() }).toEqual({ isAsked: true, sand: [0, 0] });
    await answer('离开');
    expect([story.line, sand()]).toEqual(['门关上了。', [0, 0]]);
  });

  test('can be cancelled: no sand is spent, and the countdown goes on', async () => {
    story.game.server.network = (next, { path }) => (path === 'plot/buyPlot' ? refuse('1000010', 'a test') : next());
    await story.game.press('离开', 300);
    expect({ isAsked: isAsked(), sand: sand() }).toEqual({ isAsked: true, sand: [30, 30] });
    await story.game.run(6000);
    expect(story.line).toBe('他笑了。');
  });
});

test('before answering, the player may open the review for any time, or leave', async () => {
  await begin(line('一'), question(4, { showCuntDown: 1 }));
  await story.next();
  await story.game.run(1000);
  await story.game.press(story.chapter.recordBtn, 9000);
  expect({ reviewLines: DramaReview.Instance.panel.children.length, isAsked: isAsked() }).toEqual({ reviewLines: 1, isAsked: true });
  await story.game.press(DramaReview.Instance.btn_cancel, 1000);
  await story.game.press(story.chapter.returnBtn, 1000);
  expect({ chapter: story.chapter.displayed, isAsked: isAsked() }).toEqual({ chapter: false, isAsked: false });
});

test('the end of the countdown never selects an answer that costs something', async () => {
  await begin(question(5, { showCuntDown: 2 }));
  await answer('离开');
  await again({ asked: true });
  await story.game.run(6000);
  expect([story.line, CommonParams.chooseArray]).toEqual(['门关上了。', ['1']]);
});

test('a question that is closed from outside leaves no nodes or timers behind', async () => {
  await begin(line('一'));
  story.chapter.removeSelf();
  await story.game.run(1000);
  const before = [clock.count, Tween.count];
  for (const wait of [100, 2000]) {
    await begin(question(4, { showCuntDown: 1 }));
    if (wait > 1000) story.game.tap('留下');
    await story.game.run(wait / 2);
    story.chapter.removeSelf();
    await story.game.run(1000);
    expect([isAsked(), clock.count, Tween.count]).toEqual([false, ...before]);
  }
});

test('when a section is read again, another answer costs sand, unless the question has a dead end', async () => {
  const game = await play({ account: 'late' });
  CommonParams.isJumpOption = false;
  const wrong: string[] = [];
  for (const id of Object.keys(game.server.player('late').choices)) {
    const { chapter } = progressOf(sectionOf(id)!);
    CommonParams.smallChapterRead = chapter;
    if (!UserPlotData.userTreeMapData[chapter]) PlotQuery.queryTreePlot(chapter);
    await game.run(20);
    const answers = alternativesTo(id);
    const hasDeadEnd = answers.some(answer => signOf(answer) === 'x');
    if (arePaid(answers).includes(true) === hasDeadEnd) wrong.push(id);
  }
  expect(wrong).toEqual([]);
});
