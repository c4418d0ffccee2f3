import { describe, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { choiceDialogResult, nextDrama, resultDrama, type Past } from '../../src/drama/choices/routes';
import { AskBox } from '../../src/core/tips/AskBox';
import { storage } from '../../src/engine/Storage';
import { stage } from '../../src/engine/Stage';
import { calls } from '../../src/net/catalogue';
import { perform } from './perform';

const past = (more: Partial<Past> = {}): Past => ({
  answers: [],
  right: list => (list === '1' ? [0, 2] : []),
  hasWon: false,
  duels: 0,
  isAllRight: true,
  stored: () => undefined,
  took: () => false,
  ...more,
});

describe('nextDrama', () => {
  test.each([
    ['A,A', [], { branch: 'A' }],
    ['A,A,x,dice', ['1'], { branch: 'A' }],
    ['W,R,1', ['0', '2'], { branch: 'R', isSuccess: true, feeling: 'R', fatal: 'R' }],
    ['W,R,1', ['0'], { branch: 'W', isSuccess: false, feeling: 'W', fatal: 'W' } /* a single answer that names no branch is compared */],
    ['W,R,1', ['1'], { branch: 'W', isSuccess: false }],
    ['W,R,1', ['2'], { branch: 'R', isSuccess: true } /* the right colour is an achievement */],
    ['W,R,1', ['3'], { branch: 'W', isSuccess: false, feeling: 'W', fatal: 'W' }],
    ['W,result_2,1', [0, 2, 5], { branch: 'result_2', isSuccess: true } /* an outcome is no answer, but an achievement */],
    ['W,R,9', ['0', '2'], { branch: 'W', isSuccess: false, feeling: 'W', fatal: 'W' } /* no list */],
    ['A', [], undefined],
    ['A,B', [], undefined],
    ['A,B,C,D', [], undefined],
    ['', [], undefined],
  ])('"%s" after the answers %j', (rule, answers, way) => expect(nextDrama(rule.split(','), past({ answers }))).toEqual(way));

  test.each([
    ['CHOOSE_ROLE', past({ stored: () => 'TESVARO' }), { branch: 'TESVARO' }],
    ['CHOOSE_ROLE', past({ took: () => true }), { branch: 'CORIATH', feeling: 'CORIATH' }],
    [
      'CHOOSE_ROLE',
      past({ took: (chapter, id) => chapter === 5 && id === '50010010010010010018' }),
      { branch: 'AMBREL', feeling: 'AMBREL' },
    ],
    ['CHOOSE_PLACE', past({ took: (_, id) => id === '2001001001001001001211' }), { branch: '20010010010010010010013' }],
    ['CHOOSE_ROLE_9', past(), { branch: 'AMBREL' }],
    ['UMBRELLA', past(), undefined],
  ])('an answer is taken from the device or the server: %s', (key, before, way) =>
    expect(nextDrama(['-', '+', key, 'local'], before)).toEqual(way),
  );
});

test.each([
  ['F,S', past({ hasWon: true }), { branch: 'S', isSuccess: true, feeling: 'S' }],
  ['resultF,S', past(), { branch: 'resultF', isSuccess: false }],
  ['S,F,dice', past({ duels: 2 }), { branch: 'S', isSuccess: true, feeling: '40010010010011' }],
  ['S,F,dice', past({ duels: 1 }), { branch: 'F', isSuccess: false, feeling: '40010010010012' }],
  ['-,-,OPTION', past({ took: (_, id) => id === '40012' }), { branch: '40012' }],
  ['-,-,OPTION', past(), { branch: '40011' }],
  ['S', past(), undefined],
  ['S,F,x', past(), undefined],
])('resultDrama "%s"', (rule, before, way) => expect(resultDrama(rule.split(','), before)).toEqual(way));

test('choiceDialogResult wants four fields', () => {
  expect(choiceDialogResult(['a', 'b', 'S', 'F'], past())).toEqual({ branch: 'S', feeling: 'b' });
  expect(choiceDialogResult(['a', 'b', 'S', 'F'], past({ isAllRight: false }))).toEqual({ branch: 'F', feeling: 'a', fatal: 'a' });
  expect(choiceDialogResult(['a', 'b', 'S'], past())).toBeUndefined();
});

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });

describe('in a drama', () => {
  const roads = { yes: [line('她记得。')], no: [line('她不记得。')] };

  test('three branching steps in a row lead to the line behind them', async () => {
    const story = await perform({ drama: [{ nextDrama: 'a,a' }], a: [{ resultDrama: 'b,c' }], b: [{ nextDrama: 'yes,yes' }], ...roads });
    expect(story.line).toBe('她记得。');
  });

  test.each([
    ['is malformed', { drama: [{ nextDrama: 'yes' }] }],
    ['leads nowhere', { drama: [{ nextDrama: 'nowhere,nowhere' }] }],
    ['leads in a circle', { drama: [{ nextDrama: 'drama,drama' }] }],
  ])('the player can leave when a rule %s', async (_what, drama) => {
    const story = await perform(drama);
    await story.tap(500);
    await story.game.press(story.chapter.returnBtn, 1000);
    expect(story.chapter.displayed).toBe(false);
  });

  test('the result of an interactive scene is stored, and shown for a moment', async () => {
    const story = await perform({ drama: [{ resultDrama: 'no,yes', activeId: 5 }], ...roads });
    expect({ line: story.line, message: story.game.sees('饺子煮成了面片汤') }).toEqual({ line: '她不记得。', message: true });
    expect(story.game.server.player('mid').achievements).toContainEqual({ achievementId: 105, finishTimes: 1, isReceived: false });
    await story.game.run(5000);
    expect(stage.child('ActiveTip')).toBeUndefined();
  });

  test('a result whose call was lost is sent again', async () => {
    const story = await perform({ drama: [line('一'), { resultDrama: 'no,yes', activeId: 5 }], ...roads });
    const { server } = story.game;
    server.network = () => {
      throw new Error('offline');
    };
    await story.next();
    server.network = next => next();
    const result = { achievementId: 105, finishTimes: 1, isReceived: false };
    expect(server.player('mid').achievements).not.toContainEqual(result);
    await story.game.run(11_000);
    expect(server.player('mid').achievements).toContainEqual(result);
  });

  describe('the story asks for an answer', () => {
    const ask = (answer: string) => ({ drama: [{ netDrama: `no,yes,${answer}` }], ...roads });

    test.each([
      ['that she gave long ago', '20011', '她记得。'],
      ['that she did not give', '20012', '她不记得。'],
      ["of a hero's story", 'branch_1_1_2_3', '她记得。'],
      ["of a hero's story that she did not give", 'branch_1_1_2_1', '她不记得。'],
      ['of no story', 'x', '她不记得。'],
    ])('%s', async (_which, answer, says) => {
      UserPlotData.clearData();
      const story = await perform({ drama: [line('一')], ...roads });
      storage.set('branch_1_1_2', 'branch_1_1_2_3');
      const { chapter, game } = story;
      chapter.jsonScripts = ask(answer).drama;
      chapter.dialogIndex = 0;
      chapter.playStory();
      await game.run(1000);
      expect(story.line).toBe(says);
    });

    test.each([
      ['that the device has forgotten', { nextDrama: '-,+,CHOOSE_ROLE_9,local' }, '90010011', 'TESVARO'],
      ['by its number', { resultDrama: '-,-,OPTION' }, '40012', '40012'],
    ])('%s, and waits for the answer of the server', async (_which, rule, answer, branch) => {
      const drama = { drama: [line('一'), rule], AMBREL: roads.no, '40011': roads.no, [branch]: roads.yes };
      const { chapter, game } = await perform(drama);
      game.server.player('mid').choices[answer] = 'taken';
      UserPlotData.clearData();
      let tell = (): void => {};
      const told = new Promise<void>(resolve => (tell = resolve));
      game.server.network = async next => {
        await told;
        return next();
      };
      game.tap(chapter.jumpBtn); // skips up to the step that needs the answer
      await game.run(2000);
      expect(chapter.dreamText.text).toBe('');
      tell();
      await game.run(1000);
      expect(chapter.dreamText.text).toBe('她记得。');
    });

    test('that it does not take for forgotten when the connection is lost', async () => {
      const { chapter, game } = await perform({ drama: [line('一'), { netDrama: 'no,yes,20011' }], ...roads });
      UserPlotData.clearData();
      game.server.network = () => Promise.reject(new Error('cut'));
      game.tap(chapter.jumpBtn);
      await game.run(1000);
      game.server.network = next => next();
      await game.press(AskBox.Instance.btn_sure, 1500);
      expect(chapter.dreamText.text).toBe('她记得。');
    });

    test('that it asks for again when the login was renewed', async () => {
      const { chapter, game } = await perform({ drama: [line('一'), { netDrama: 'no,yes,20011' }], ...roads });
      UserPlotData.clearData();
      game.server.network = () => refuse('S1003', 'a test');
      game.tap(chapter.jumpBtn);
      await game.run(1000);
      game.server.network = next => next();
      await game.run(4000);
      expect(chapter.dreamText.text).toBe('她记得。');
    });

    test('that it no longer asks for when the player has left the story meanwhile', async () => {
      const { chapter, game } = await perform({ drama: [line('一'), { netDrama: 'no,yes,20011' }], ...roads });
      UserPlotData.clearData();
      const refused = vi.fn<() => never>(() => refuse('S1003', 'a test'));
      game.server.network = (next, { path }) => (path === calls.queryTreePlot.path ? refused() : next());
      game.tap(chapter.jumpBtn);
      await game.run(1000);
      chapter.exitForm();
      await game.run(4000);
      expect(refused).toHaveBeenCalledTimes(1);
    });

    test('of a chapter of which only a newer answer is known', async () => {
      const story = await perform({ drama: [line('一'), { netDrama: 'no,yes,20011' }], ...roads });
      UserPlotData.clearData(); // as if the chapter could not be loaded at the start of the section
      CommonParams.smallChapterRead = 2;
      UserPlotData.addGoodFeel('20010011');
      await story.game.run(50);
      await story.next();
      await story.game.run(1000);
      expect(story.line).toBe('她记得。');
    });

    test('that was given just now, before the server knows it', async () => {
      const drama = { drama: [{ isChoiceDialog: 4, choiceTab: '记住,a;忘记,b' }], a: [{ netDrama: 'no,yes,a' }], b: [], ...roads };
      const story = await perform(drama);
      await story.game.press('记住', 2500);
      expect(story.line).toBe('她记得。');
    });
  });
});
