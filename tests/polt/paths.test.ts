import { expect, test, vi } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { refuse } from '../../server/machinery/refuse';
import { finishedAtStart } from '../../server/rules/story';
import { Help } from '../../src/common/guide/Help';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { ShowRewardCard } from '../../src/common/rewards/ShowRewardCard';
import { CommonParams } from '../../src/core/CommonParams';
import { POLTID } from '../../src/core/dramas/PlotId';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { AskBox } from '../../src/core/tips/AskBox';
import { Chapter } from '../../src/drama/Chapter';
import { markReadDrama } from '../../src/drama/ending/markRead';
import { loader } from '../../src/engine/Loader';
import type { Point } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { NetDao } from '../../src/net/NetDao';
import { UserDataReload } from '../../src/net/UserDataReload';
import { PlotBranch } from '../../src/polt/new_plot/PlotBranch';
import { PlotEntranceMain } from '../../src/polt/new_plot/PlotEntranceMain';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { LoginWin } from '../../src/windows/LoginWin';
import { delayAnswer } from '../helpers/delayAnswer';
import { delayDownloads } from '../helpers/delayDownloads';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { finger } from '../helpers/Finger';
import { play, type Game } from '../play';

const path = () => PlotMainChapter.Instance;
const box = (number: number) => path().panel_plot.child(`box_plot_${number}`)!;
const isCurrent = (number: number): boolean => box(number).child('img_arrow')!.visible;
const looks = (...numbers: number[]) =>
  numbers.map(number => (isCurrent(number) ? 'current' : box(number).gray ? 'locked' : box(number).visible ? 'finished' : 'hidden'));

async function open(account: 'new' | 'mid' | 'late', form: typeof FormID.PLOTMAINCHAPTER | typeof FormID.PLOTENTRANCEMAIN): Promise<Game> {
  const game = await play({ account });
  game.open(form);
  await game.run(600);
  return game;
}

test('the path opens at the current section, and a finished section unlocks the next', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  expect(looks(0, 1, 3, 4, 5, 6)).toEqual(['hidden', 'finished', 'finished', 'current', 'locked', 'locked']);
  const before = Number(path().view_reward.lbl_tar_star.text);

  path().updataPlotInfo('300100100', 1);
  await game.run(1000);
  expect(looks(4, 5)).toEqual(['finished', 'locked']);
  await game.run(600);
  expect(looks(4, 5)).toEqual(['finished', 'current']);
  expect(path().view_reward.lbl_tar_star.text).toBe(`${before + 1}`);

  path().updataPlotInfo('300100100', 1);
  await game.run(2000);
  expect([looks(4, 5, 6), path().view_reward.lbl_tar_star.text]).toEqual([['finished', 'current', 'locked'], `${before + 1}`]);
});

test('a section whose end was not saved is saved by the next try, and a tap beside the question does not cancel it', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  CommonParams.sectionDiscRead = '300100100';
  game.server.network = (next, { path: call }) => {
    const answer = next();
    if (call === 'plot/markRead') throw new Error('cut');
    return answer;
  };
  markReadDrama({ chapterEnd: 1 }, false);
  await game.run(500);
  game.tapAt(100, 600); // beside the question
  await game.run(500);
  game.server.network = next => next();
  await game.press(AskBox.Instance.btn_sure, 2000);
  expect([looks(4, 5), game.player.plotId]).toEqual([['finished', 'current'], '300100100100']);
});

test('a record from before the end of a section does not set the player back when it comes late', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  CommonParams.sectionDiscRead = '300100100';
  const deliver = delayAnswer(game, 'info/queryUserInfo');
  UserDataReload.reloadUserInfoByNet();
  await game.run(100);
  markReadDrama({ chapterEnd: 1 }, false);
  await game.run(500);
  deliver();
  await game.run(500);
  expect(game.player.plotId).toBe('300100100100');
});

test('the tutorial of a new section begins also when the first answer was lost', async () => {
  const game = await play({ account: 'new' });
  for (const plotId of ['000', '100']) await new Promise(success => NetDao.markRead({ chapterId: 1, plotId, chooseId: '' }, { success }));
  Object.assign(CommonParams, { sectionDiscRead: '100100', Help_finish_list: [`${HelpID.preface_ex}`] });
  UserDataReload.reloadUserInfoByNet();
  await game.run(600);
  expect(game.player.plotId).toBe('100100');
  game.server.network = (next, { path: call }) => {
    const answer = next();
    if (call === 'plot/markRead') throw new Error('cut');
    return answer;
  };
  markReadDrama({ chapterEnd: 1 }, false);
  await game.run(500);
  game.server.network = next => next();
  await game.press(AskBox.Instance.btn_sure, 100);
  expect(CommonParams.helpId).toBe(HelpID.plot_fight);
});

test('when the server refuses a section, the path shows the state on the server', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  CommonParams.sectionDiscRead = '300100100';
  game.server.network = (next, { path: call }) => {
    const answer = next();
    return call === 'plot/markRead' ? refuse('1000010', 'a test') : answer;
  };
  markReadDrama({ chapterEnd: 1 }, false);
  await game.run(500);
  game.tapAt(100, 600);
  await game.run(1000);
  expect([looks(4, 5), game.player.plotId]).toEqual([['finished', 'current'], '300100100100']);
});

test('a section that ends while the login expires counts after the next login', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  const { Instance: login } = LoginWin; // creates the login window, which hears of the expired login
  CommonParams.sectionDiscRead = '300100100';
  const calls: string[] = [];
  game.server.network = (_, { path: call }) => {
    calls.push(call);
    return refuse('S1003', 'a test');
  };
  markReadDrama({ chapterEnd: 1 }, false);
  UserPlotData.addGoodFeel('30010010011');
  await game.run(10_000);
  expect({ isOpen: login.displayed, calls: calls.filter(call => call.startsWith('plot/')).toSorted() }).toEqual({
    isOpen: true,
    calls: ['plot/addGoodFeel', 'plot/markRead', 'plot/queryPlot'],
  });
  game.server.network = next => next();
  login.fastStart();
  await game.run(5000);
  const { plot, choices } = game.server.player('mid');
  expect({ sections: plot.stars.length, answer: choices['30010010011'], path: path().displayed }).toEqual({
    sections: finishedAtStart.mid + 1,
    answer: 'taken',
    path: false,
  });
});

test('after the prologue the first section is unlocked', async () => {
  const game = await play({ account: 'new' });
  await new Promise(success => NetDao.markRead({ chapterId: 1, plotId: '000', chooseId: '' }, { success }));
  CommonParams.firstPlayGame = true;
  game.open(FormID.PLOTMAINCHAPTER, POLTID.MAIN);
  await game.run(600);
  expect(looks(0, 1, 2)).toEqual(['finished', 'locked', 'locked']);
  await game.run(1000);
  expect({ looks: looks(0, 1, 2), firstPlayGame: CommonParams.firstPlayGame }).toEqual({
    looks: ['finished', 'current', 'locked'],
    firstPlayGame: false,
  });
});

test('while the prologue waits for the pictures of its loading screen, taps open nothing else', async () => {
  const game = await play({ account: 'late' });
  game.open(FormID.PLOTMAINCHAPTER, 1);
  loader.clearTextureRes('res/ani/loadDrama.atlas'); // every story releases them at its start
  await game.run(1000);
  const release = delayDownloads('loadDrama');
  await game.press(box(0), 400);
  const { x, y } = path().btn_tree_map.middleOnStage;
  game.tapAt(x - 20, y);
  release();
  await game.run(1000);
  expect(stage.children.map(({ name }) => name)).toEqual(['PlotMainChapter', 'LoadPreface']);
});

test('a section unlocked below the edge is scrolled into view', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  const { panel_plot } = path();
  panel_plot.scrollBar.value = 0;
  for (const plotId of ['300100100', '300100100100']) {
    path().updataPlotInfo(plotId, 1);
    await game.run(2200);
  }
  const { y, height } = box(6);
  const { value } = panel_plot.scrollBar;
  expect({ isCurrent: isCurrent(6), top: y >= value, bottom: y + height <= value + panel_plot.height }).toEqual({
    isCurrent: true,
    top: true,
    bottom: true,
  });
});

test('a section that is unlocked while the player scrolls does not move the path under her finger', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  const { panel_plot } = path();
  panel_plot.scrollBar.value = 0;
  path().updataPlotInfo('300100100', 1);
  await game.run(2200);
  path().updataPlotInfo('300100100100', 1);
  panel_plot.scrollBar.value = 0;
  await game.run(1000);
  finger.down(300, 600);
  for (let y = 590; y >= 500; y -= 10) {
    finger.move(300, y);
    await game.run(100);
  }
  expect(panel_plot.scrollBar.value).toBe(100);
  finger.up(300, 500);
});

test('new stars stay visible when the chapter is changed during their animation', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  path().updataPlotInfo('300100100', 1);
  await game.run(1250);
  for (const chapter of ['第一章', '第二章']) {
    if (!path().list_chapter.visible) game.tap(path().img_polt_choose);
    await game.run(600);
    await game.press(chapter);
    expect(path().panel_plot.child('box_plot_4')!.child('img_star_2')!.alpha).toBe(1);
  }
});

test('a chapter that could not be loaded can be requested again', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  await game.press(path().img_polt_choose);
  game.server.network = () => refuse('1000010', 'a test');
  await game.press('第一章');
  expect(looks(1)).toEqual(['hidden']);
  game.server.network = next => next();
  await game.press('第一章');
  expect(looks(1, 21)).toEqual(['finished', 'finished']);
});

test('without a connection the map offers another try or the way back', async () => {
  const game = await open('mid', FormID.PLOTENTRANCEMAIN);
  const cut = (): never => {
    throw new Error('cut');
  };
  game.server.network = cut;
  game.open(FormID.PLOTMAINCHAPTER);
  await game.run(600);
  game.server.network = next => next();
  await game.press(AskBox.Instance.btn_sure);
  expect(looks(1, 4)).toEqual(['finished', 'current']);

  game.server.network = cut;
  path().removeSelf();
  game.open(FormID.PLOTMAINCHAPTER);
  await game.run(600);
  game.tapAt(100, 600); // beside the question
  await game.run(600);
  expect({ path: path().displayed, entrance: PlotEntranceMain.Instance.displayed }).toEqual({ path: false, entrance: true });
});

test('the path shows by itself when the login had to be renewed for it', async () => {
  const game = await play({ account: 'mid' });
  expect(LoginWin.Instance.displayed).toBe(false); // creates the login window, which renews the login
  game.server.network = () => {
    game.server.network = next => next();
    return refuse('S1003', 'a test');
  };
  game.open(FormID.PLOTMAINCHAPTER);
  await game.run(5000);
  expect(looks(3, 4, 5)).toEqual(['finished', 'current', 'locked']);
});

test('reading a section again does not change the current section, and is not sent to the server', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER);
  const marks = vi.spyOn(NetDao, 'markRead').mockClear();
  const read = async (plotId: string): Promise<void> => {
    CommonParams.sectionDiscRead = plotId;
    markReadDrama({ chapterEnd: 1 }, false);
    await game.run(2000);
  };
  await read('300100100');
  await read('300100100100'); // unlocked by the section before
  const { plotId } = game.player;
  expect(plotId).toBe('3001001001002');
  await read('300100100100');
  expect({ marks: marks.mock.calls.length, plotId: game.player.plotId, looks: looks(4, 5, 6) }).toEqual({
    marks: 2,
    plotId,
    looks: ['finished', 'finished', 'current'],
  });
  await read('100100'); // opened from the choices of another chapter
  expect(game.player.plotId).toBe(plotId);
});

test.each([
  [10, 3, 'leads on to the wishes'],
  [0, 0, 'has nothing more to show'],
])('with %i stones the guide skips an emptied chest', async (drawNum, step) => {
  const game = await play({ account: 'mid' });
  game.open(FormID.PLOTMAINCHAPTER, 1);
  await game.run(600);
  await game.press(path().view_reward.img_reward_box, 100);
  await game.press(path().view_reward.list_star.cells.at(-2)!, 1000);
  ShowReward.Instance.removeSelf();
  game.player.drawNum = drawNum;
  Object.assign(CommonParams, { helpId: HelpID.draw_card_ex, Help_finish_list: [`${HelpID.preface_ex}`] });
  path().checkHelp();
  await game.run(600);
  expect([Help.Instance.guideStep, Help.Instance.displayed]).toEqual([step, step > 0]);
});

test('every chapter can be opened, and no nodes are left behind', async () => {
  const game = await open('late', FormID.PLOTMAINCHAPTER);
  await game.press(path().img_polt_choose);
  await game.press('第一章');
  expect(looks(0, 21)).toEqual(['finished', 'finished']);
  expect({ treeButton: path().btn_tree_map.visible, nextChapter: path().img_next_chapter.visible }).toEqual({
    treeButton: true,
    nextChapter: true,
  });
  game.tapAt(600, 400); // beside the list
  await game.run(400);
  path().panel_plot.scrollBar.value = Infinity;
  await game.press(path().img_next_chapter);
  expect({ chapterRead: CommonParams.chapterRead, scrolled: path().panel_plot.scrollBar.value, looks: looks(0, 1) }).toEqual({
    chapterRead: 2,
    scrolled: 0,
    looks: ['hidden', 'finished'],
  });
  await game.press(path().btn_close);
  expect({ path: path().displayed, entrance: PlotEntranceMain.Instance.displayed }).toEqual({ path: false, entrance: true });
  expect(loader.heldPaths.filter(file => file.includes('anim/form/plot'))).toEqual([]);
});

test('a double tap opens or closes a list and does nothing else', async () => {
  const game = await open('late', FormID.PLOTMAINCHAPTER);
  const { chapterRead } = CommonParams;
  const doubleTap = async ({ x, y }: Point): Promise<void> => {
    for (let taps = 0; taps < 2; taps++) {
      game.tapAt(x, y);
      await game.run(320);
    }
  };
  const { img_polt_choose, list_chapter, view_reward } = path();
  await doubleTap(img_polt_choose.middleOnStage); // the list lies over its button
  expect({ list: list_chapter.visible, chapter: CommonParams.chapterRead }).toEqual({ list: true, chapter: chapterRead });
  await doubleTap(box(20).middleOnStage);
  await game.run(1000);
  expect({ list: list_chapter.visible, story: Chapter.Instance.displayed }).toEqual({ list: false, story: false });
  await doubleTap(view_reward.img_reward_box.middleOnStage);
  expect(view_reward.list_star.visible).toBe(true);
});

test("a locked chapter can't be opened", async () => {
  const game = await play({ account: 'mid' });
  game.open(FormID.PLOTMAINCHAPTER, 3);
  await game.run(600);
  expect({ looks: looks(1, 21), nextChapter: path().img_next_chapter.visible }).toEqual({
    looks: ['locked', 'locked'],
    nextChapter: false,
  });
});

test('an earned chest is paid once', async () => {
  const game = await open('late', FormID.PLOTMAINCHAPTER);
  const { diamond } = game.player;
  const { view_reward } = path();
  await game.press(view_reward.img_reward_box, 100);
  const earned = view_reward.list_star.cells.find(({ img_reward_type_eff }) => img_reward_type_eff.visible)!;
  game.tap(earned);
  expect(() => game.tap(earned)).toThrow('LOADING lies on top');
  await game.run(600);
  expect(stage.child('ShowReward')).toBeDefined();
  expect({ chest: earned.img_reward_type_eff.visible, hasMore: game.player.diamond > diamond }).toEqual({ chest: false, hasMore: true });
});

test('the first chest of the story brings a card, which is revealed', async () => {
  const game = await play({ account: 'mid' });
  game.open(FormID.PLOTMAINCHAPTER, 1);
  await game.run(600);
  const { img_reward_box, list_star } = path().view_reward;
  await game.press(img_reward_box, 100);
  await game.press(list_star.cells.at(-1)!, 2500);
  expect({ cardReward: ShowRewardCard.Instance.displayed, picture: ShowRewardCard.Instance.img_card.skin }).toEqual({
    cardReward: true,
    picture: 'res/card/card_1.jpg',
  });
  game.tapAt(100, 600);
  await game.run(400);
  expect({ cardReward: ShowRewardCard.Instance.displayed, path: path().displayed }).toEqual({ cardReward: false, path: true });
});

test('a card from a chest whose answer was lost is revealed when the player comes back, once', async () => {
  const game = await play({ account: 'mid' });
  const comeBack = async (): Promise<void> => {
    path().removeSelf();
    game.open(FormID.PLOTMAINCHAPTER, 1);
    await game.run(2500);
  };
  await comeBack();
  const { img_reward_box, list_star } = path().view_reward;
  await game.press(img_reward_box, 100);
  loseNextAnswer(game, 'plot/getStarPeriodReward', { fails: true });
  await game.press(list_star.cells.at(-1)!, 1000);
  expect(ShowRewardCard.Instance.displayed).toBe(false);
  await comeBack();
  expect(ShowRewardCard.Instance.img_card.skin).toBe('res/card/card_1.jpg');
  game.tapAt(100, 600);
  await game.run(400);
  await comeBack();
  expect(ShowRewardCard.Instance.displayed).toBe(false);
});

test.each([
  ['new', '通关主线 2-2', false],
  ['mid', '陆小川的故事', true],
] as const)(`the entrance to a hero's story, for the player "%s"`, async (account, answer, isIn) => {
  const game = await open(account, FormID.PLOTENTRANCEMAIN);
  await game.press(PlotEntranceMain.Instance.btn_2);
  expect({ answer: game.sees(answer), branch: PlotBranch.Instance.displayed }).toEqual({ answer: true, branch: isIn });
});

test('a tap on the title below the moon leads to the main story, too', async () => {
  const game = await open('mid', FormID.PLOTENTRANCEMAIN);
  const { x, y } = PlotEntranceMain.Instance.btn_0.localToGlobal({ x: 130, y: 280 });
  game.tapAt(x, y);
  await game.run(1000);
  expect(path().displayed).toBe(true);
});

test("the heroes' doors open with the section that leads to them, although the map lies over the entrance", async () => {
  const game = await play({ account: 'mid' });
  const { user, plot } = game.server.player('mid');
  user.plotId = '300100';
  plot.stars.splice(-2); // of this section, and of the fight behind it
  UserDataReload.reloadUserInfoByNet();
  await game.run(100);
  game.open(FormID.PLOTENTRANCEMAIN);
  await game.run(600);
  const { btn_0, btn_1, img_lock_1 } = PlotEntranceMain.Instance;
  expect(img_lock_1.visible).toBe(true);
  await game.press(btn_0);
  CommonParams.sectionDiscRead = '300100';
  markReadDrama({ chapterEnd: 1 }, false);
  await game.run(2000);
  await game.press(path().btn_close);
  await game.press(btn_1);
  expect(PlotBranch.Instance.displayed).toBe(true);
});

test('on the way back from the story, each screen stays until the next one is loaded', async () => {
  const game = await open('mid', FormID.PLOTMAINCHAPTER); // as from the link of a mission, so no other screen lies below
  const shown = () => [PlotMainChapter, PlotEntranceMain, MainRoom].map(({ Instance }) => Instance.displayed);
  for (const [back, file, before, after] of [
    [PlotMainChapter.Instance.btn_close, 'plot_entrance', [true, false, false], [false, true, false]],
    [PlotEntranceMain.Instance.btn_close, 'main_room', [false, true, false], [false, false, true]],
  ] as const) {
    const arrive = delayDownloads(file);
    await game.press(back, 1000);
    expect(shown()).toEqual(before);
    arrive();
    await game.run(1000);
    expect(shown()).toEqual(after);
  }
});

async function visit(hero: 1 | 2 | 3 | 4, account: 'mid' | 'late' = 'mid'): Promise<Game> {
  const game = await open(account, FormID.PLOTENTRANCEMAIN);
  await game.press(PlotEntranceMain.Instance[`btn_${hero}`]);
  return game;
}
const section = (number: number) => PlotBranch.Instance.panel_plot.child(`box_plot_${number}`)!;

test("a section of a hero's story costs one crystal, once", async () => {
  const game = await visit(1);
  const { memoryStone } = game.player;
  await game.press(section(6), 4000);
  expect({ chapter: Chapter.Instance.displayed, memoryStone: game.player.memoryStone }).toEqual({
    chapter: true,
    memoryStone: memoryStone - 1,
  });

  NetDao.branchMarkRead({ personId: 1, chapterId: 1, sectionId: 6 });
  PlotBranch.Instance.updataPlotInfo(1, 6);
  await game.run(1600);
  expect([section(6), section(7)].map(({ gray }) => gray)).toEqual([false, false]);
  expect(section(7).child('img_arrow')!.visible).toBe(true);
  PlotBranch.Instance.init(); // called when a drama ends
  expect(section(7).child('img_arrow')!.visible).toBe(true);
});

test("reading a section of a hero's story again does not count again", async () => {
  await visit(1);
  const marks = vi.spyOn(NetDao, 'branchMarkRead');
  const end = (sectionId: number) => {
    CommonParams.branchSectionRead = sectionId;
    CommonParams.branchSmallChapterRead = 1;
    markReadDrama({ chapterEnd: 1 }, false);
  };
  end(1);
  expect(marks).not.toHaveBeenCalled();
  end(6);
  expect(marks).toHaveBeenCalledOnce();
});

test.each<[string, 'mid' | 'late', number, (record: Player) => unknown]>([
  ['好感达到 4 级', 'mid', 6, ({ user }) => (user.feelLinLevel = 3)],
  ['先读到主线 2-4 吧', 'mid', 6, ({ user }) => (user.plotId = '300100')],
  ['先读到主线 5-11 吧', 'late', 8, ({ user }) => (user.plotId = '900')],
  ['记忆晶石不足', 'mid', 6, ({ user }) => (user.memoryStone = 0)],
])("a section that can't be opened yet says why: %s", async (answer, account, number, lack) => {
  const game = await visit(1, account);
  lack(game.server.player(account));
  await game.press(section(number), 300);
  expect(game.sees(answer)).toBe(true);
});
