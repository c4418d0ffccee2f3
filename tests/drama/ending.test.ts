import { beforeEach, describe, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { PlotQuery } from '../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import { POLTID } from '../../src/core/dramas/PlotId';
import { FormID } from '../../src/core/ids/FormID';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { AskBox } from '../../src/core/tips/AskBox';
import { ImageQuery } from '../../src/core/tables/ImageQuery';
import { ChapterDeathTips } from '../../src/drama/ending/ChapterDeathTips';
import { stage } from '../../src/engine/Stage';
import { LoginWin } from '../../src/windows/LoginWin';
import { perform, type Performance } from './perform';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });

let story: Performance;
let asked: string[];
let opened: unknown[][];

/** The current node of the player "mid". */
const HERE = '300100100';

async function begin(drama: DramaFile): Promise<void> {
  story = await perform(drama, { id: HERE });
  Object.assign(CommonParams, { poltRead: POLTID.MAIN, chapterRead: 2 });
  PlotQuery.plot_queryPlot(2);
  await story.game.run(50);
  asked = [];
  story.game.server.network = (next, { path }) => {
    asked.push(path);
    return next();
  };
  opened = [];
  EventManager.on(EventName.INIT_FORM, opened, (...form) => opened.push(form));
}
beforeEach(() => UserPlotData.clearData());

const back = [FormID.PLOTMAINCHAPTER, POLTID.MAIN, 2];

test('a finished section is reported to the server once', async () => {
  await begin({ drama: [line('完', { chapterEnd: 1 })] });
  await story.next();
  await story.game.run(1000);
  expect(stage.child('ChapterEnd')).toBeDefined();
  await story.game.run(4000);
  expect({ chapter: story.chapter.displayed, isMarkedRead: asked.includes('plot/markRead'), opened }).toEqual({
    chapter: false,
    isMarkedRead: true,
    opened: [back],
  });
  expect(UserPlotData.userDiscData_new[2]?.find(({ plotId }) => plotId === HERE)?.finished).toBe(1);
  expect(CommonParams.userInfo.plotId).not.toBe(HERE);

  asked = [];
  story.chapter.init(HERE, 1, false);
  await story.game.run(1000);
  await story.next();
  await story.game.run(5000);
  expect(asked).not.toContain('plot/markRead');
});

describe('a dead end', () => {
  const question = [
    line('雾很浓。', { scenePic: 'scene_harbour' }),
    line('有人叫她的名字。', { isChoiceDialog: 5, choiceTab: '答应,10012;不答应,10011' }),
  ];

  const deadEnd = { drama: [line('没有人。')], before: question, '10011': [line('她走开了。')], '10012': [line('她答应了。')] };

  beforeEach(async () => {
    await begin(deadEnd);
    story.chapter.m_choiceDramaIndex = '10012';
    await story.next();
    await story.game.run(8000);
  });

  test('offers to turn the sand back, and then the question shows again in its scene', async () => {
    await story.game.press('是', 1500);
    expect(story.chapter.item).toMatchObject({ isChoiceDialog: 5, scenePic: 'scene_harbour' });
    expect(stage.child('ChapterDeathTips')).toBeUndefined();
  });

  test('fades the scene in again, when the dead end is in the same scene as the question', async () => {
    const { sceneBg } = story.chapter;
    sceneBg.name = ImageQuery.QueryImage('scene_harbour');
    expect(sceneBg.alpha).toBe(0);
    await story.game.press('是', 1500);
    expect(sceneBg.alpha).toBe(1);
  });

  test('is not left by quick taps', async () => {
    const { x, y } = ChapterDeathTips.Instance.btn_cancel.middleOnStage;
    await begin(deadEnd);
    story.chapter.m_choiceDramaIndex = '10012';
    await story.game.tapQuickly(x, y, 12_000);
    expect(stage.child('ChapterDeathTips')).toBeDefined();
  });

  test('takes the first tap after its buttons have appeared, also when the player has tapped one too soon', async () => {
    const { Instance: tips } = ChapterDeathTips;
    const answers: string[] = [];
    const note = (answer: string) => () => void answers.push(answer);
    const { x, y } = tips.btn_cancel.middleOnStage;
    tips.init(note('yes'), note('no'), '10012', story.chapter.sceneBg);
    while (tips.btn_cancel.alpha < 0.8) await story.game.run(50);
    story.game.tapAt(x, y);
    while (tips.btn_cancel.mouseEnabled === false) await story.game.run(50);
    expect(answers).toEqual([]);
    story.game.tapAt(x, y);
    expect(answers).toEqual(['no']);
  });

  test('ends the drama when the player declines, and does not mark it as read', async () => {
    await story.game.press('否', 3000);
    expect({ chapter: story.chapter.displayed, isMarkedRead: asked.includes('plot/markRead'), opened }).toEqual({
      chapter: false,
      isMarkedRead: false,
      opened: [back],
    });
  });
});

test('the exit button works in the middle of a line, and a double tap leaves once', async () => {
  await begin({ drama: [line('一句很长很长很长很长的话。'), line('二')] });
  story.game.tap(story.chapter.returnBtn);
  story.game.tapAt(46, 30);
  await story.game.run(1000);
  expect({ chapter: story.chapter.displayed, opened, isMarkedRead: asked.includes('plot/markRead') }).toEqual({
    chapter: false,
    opened: [back],
    isMarkedRead: false,
  });
});

test('the dark scene of a dead end is lit again by the next picture', async () => {
  await begin({
    drama: [line('一', { sceneEndAnim: 1, sceneEndTime: 500, dialogFrameEndAnim: 1 }), line('二', { scenePic: 'scene_harbour' })],
  });
  await story.next();
  await story.game.run(800);
  expect(story.chapter.item?.dialogText).toBe('二');
  await story.game.run(1000);
  expect(story.chapter.main.alpha).toBe(1);
});

test('a branch that ends without an answer before it offers no return', async () => {
  await begin({ drama: [line('然后什么都没有发生。')] });
  await story.next();
  await story.game.run(3000);
  expect({ chapter: story.chapter.displayed, opened }).toEqual({ chapter: false, opened: [back] });
});

test('a story waits until its lost gift has arrived', async () => {
  await begin({
    drama: [line('一个盒子。', { sceneEndAnim: 1, dialogFrameEndAnim: 1, giftID: 2 }), line('它是空的。', { scenePic: 'scene_harbour' })],
  });
  const { game } = story;
  game.server.network = next => {
    next();
    throw new Error('cut');
  };
  await story.next();
  await game.run(2000);
  game.server.network = next => next();
  await game.press(AskBox.Instance.btn_sure, 1000);
  expect(stage.child('ChapterEnd')).toBeDefined(); // a picture opens together with the ending
  await game.run(6000);
  game.tapAt(780, 300);
  await game.run(3000);
  expect(story.chapter.item?.dialogText).toBe('它是空的。');
  game.tap(story.chapter.btn_auto_0); // the menu works again
  expect(story.chapter.auto.isAutoPlay).toBe(true);
});

test('a story whose gift was refused because of an expired login goes on when the login is renewed', async () => {
  await begin({
    drama: [line('一个盒子。', { sceneEndAnim: 1, dialogFrameEndAnim: 1, giftID: 2 }), line('它是空的。', { scenePic: 'scene_harbour' })],
  });
  const { game, next } = story;
  const { Instance: login } = LoginWin; // creates the login window, which renews the login
  game.server.network = (_, { path }) => {
    if (path === 'gift/getGift') game.server.network = answer => answer();
    return refuse('S1003', 'a test');
  };
  await next();
  await game.run(5000);
  expect({ isGiven: stage.child('ChapterEnd') !== undefined, login: login.displayed }).toEqual({ isGiven: true, login: false });
});
