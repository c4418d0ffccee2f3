import { expect, test, vi } from 'vitest';
import { dramas } from '../../../demo/drama';
import { mirrorPiece } from '../../../demo/pictures/prologue/mirrorAndBook';
import { refuse } from '../../../server/machinery/refuse';
import { LoadResource } from '../../../src/common/LoadResource';
import { CommonParams } from '../../../src/core/CommonParams';
import { FrameAnimUtil } from '../../../src/core/figures/FrameAnimUtil';
import { FormID } from '../../../src/core/ids/FormID';
import { StringUtil } from '../../../src/core/tables/StringUtil';
import { ChoiceDialog } from '../../../src/drama/choices/ChoiceDialog';
import { PrefaceChapter } from '../../../src/drama/preface/PrefaceChapter';
import { PrefaceChapterDebris } from '../../../src/drama/preface/PrefaceChapterDebris';
import type { PrefaceItem } from '../../../src/drama/preface/PrefaceItem';
import { files } from '../../../src/engine/files';
import { loader } from '../../../src/engine/Loader';
import type { Node } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { LoginWin } from '../../../src/windows/LoginWin';
import { NewNameUI } from '../../../src/windows/NewNameUI';
import { Set_name } from '../../../src/windows/Set_name';
import { finger } from '../../helpers/Finger';
import { play, type Game } from '../../play';

/** Where the player taps through the story: beside the dialogs. */
const EDGE = [60, 400] as const;

/** Plays the prologue on until a condition is met. */
async function readUntil(game: Game, isSo: () => boolean): Promise<void> {
  const { Instance: chapter } = PrefaceChapter;
  for (let taps = 0; !isSo(); taps++) {
    if (taps > 300) throw new Error(`${chapter.dramaIndex} stands still: ${JSON.stringify(chapter.item)}`);
    if (stage.child('PrefaceChapterDebris')) await mendMirror(game);
    if (chapter.item?.action === 'SLIDE_LEFT') turnPage();
    game.tapAt(...EDGE);
    await game.run(250);
  }
}

/** Drags each piece of the mirror to the middle. */
async function mendMirror(game: Game): Promise<void> {
  const { img_1, img_2, img_3 } = PrefaceChapterDebris.Instance;
  for (const piece of [img_2, img_3, img_1])
    if (piece.mouseEnabled !== false) await game.drag(piece, { x: 780 - piece.x, y: 360 - piece.y });
  await game.run(1100);
}

function turnPage(): void {
  finger.down(900, 300);
  finger.move(700, 300);
  finger.up(700, 300);
}

/** Begins the prologue, as after the login. */
async function begin(account: 'new' | 'mid'): Promise<{ game: Game; chapter: PrefaceChapter }> {
  const game = await play({ account });
  CommonParams.firstPlayGame = account === 'new';
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', account === 'new');
  await game.run(3000);
  return { game, chapter: PrefaceChapter.Instance };
}

/** Clicks a node directly, as it may lie outside of the visible part of the room. */
const touch = (thing: Node): void => void thing.event('click', { stopPropagation: () => {} });

/** Opens a memory by its object in the room, and plays it to its end. */
async function remember(game: Game, thing: Node): Promise<void> {
  const { hub } = PrefaceChapter.Instance;
  await game.run(1100);
  touch(thing);
  await readUntil(game, () => hub.m_bCanDragLsj);
}

async function answer(game: Game, index: 0 | 1): Promise<void> {
  const { btn_0, btn_1 } = ChoiceDialog.Instance;
  await game.run(600);
  await game.press([btn_0, btn_1][index]!, 2500);
}

test.each([
  ['', true],
  [', also when the network is lost at the very end', false],
])('a new player plays the prologue, names the cat and the heroine, and comes to the chapters%s', async (_how, isOnline) => {
  const { game, chapter } = await begin('new');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  expect(chapter.returnBtn.visible).toBe(false);
  game.tap(chapter.img_help_tips);
  for (const thing of [chapter.img_flower, chapter.img_book, chapter.img_debris_1]) await remember(game, thing);
  expect({ exit: chapter.img_exit.visible, picture: chapter.img_picture.visible, debris: chapter.img_debris_2_1.visible }).toEqual({
    exit: false,
    picture: true,
    debris: false,
  });
  await remember(game, chapter.img_picture);
  expect({ exit: chapter.img_exit.visible, saveNodeStr: CommonParams.saveNodeStr }).toEqual({ exit: true, saveNodeStr: '4,3,1,2' });

  const { Instance: question } = ChoiceDialog;
  touch(chapter.img_exit); // a tap from before the room was visible
  expect(chapter.hub.m_bCanDragLsj).toBe(true);
  await game.run(1100);
  touch(chapter.img_exit);
  await readUntil(game, () => question.displayed);
  await answer(game, 1);
  expect(chapter.hub.m_bCanDragLsj).toBe(true); // the player has chosen to stay in the room
  touch(chapter.img_exit);
  await readUntil(game, () => question.displayed);
  await answer(game, 0);

  await readUntil(game, () => NewNameUI.Instance.displayed);
  await game.tapQuickly(...EDGE); // still for the lines before
  expect(NewNameUI.Instance.displayed).toBe(true);
  NewNameUI.Instance.cat_name.text = '$&'; // these characters are special in a replacement text
  await game.press(NewNameUI.Instance.btn_cat_sure, 1000);
  expect(game.sees('$&')).toBe(true);

  await readUntil(game, () => question.displayed);
  await answer(game, 0);
  await readUntil(game, () => Set_name.Instance.displayed);
  Object.assign(Set_name.Instance.txtInput_first_name, { text: '林' });
  Object.assign(Set_name.Instance.txtInput_name, { text: '小满' });
  await game.run(600);
  await game.press(Set_name.Instance.btn_sure, 1500);
  expect(game.sees('林小满')).toBe(true);
  if (!isOnline) game.server.network = () => new Promise(() => {});
  await readUntil(game, () => !chapter.displayed);
  if (!isOnline) {
    await game.run(60_000);
    game.server.network = next => next();
    game.tap('确  定'); // confirms the question whether to try again
  }
  await game.run(8000);
  expect([game.player.plotId, CommonParams.chapterRead]).toEqual(['100', 1]);
  expect(stage.child('PlotMainChapter')?.displayed).toBe(true);
});

test('the glass that breaks behind the door, and the dialog for her name, are loaded while the player looks round the room', async () => {
  const { game, chapter } = await begin('new');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  const frames = FrameAnimUtil.getImgList('boli');
  expect([frames.length, frames.filter(path => !loader.has(path))]).toEqual([180, []]);
  expect(loader.has('res/ani/set_name.atlas')).toBe(true);
  chapter.removeSelf();
  expect(frames.filter(path => loader.has(path))).toEqual([]);
});

test('the door leads on, also when the glass behind it can not be loaded', async () => {
  const { game, chapter } = await begin('mid');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  chapter.playSteps([{ isChoiceDialog: 10, choiceTab: '走,out;不走,' }]);
  for (const path of FrameAnimUtil.getImgList('boli')) loader.clearRes(path);
  const { read } = files.machine;
  files.machine.read = (path, options) => (path.includes('boli') ? new Promise(() => {}) : read(path, options));
  await answer(game, 0);
  expect(LoadResource.Instance.displayed).toBe(true);
  await game.run(18_000);
  files.machine.read = read;
  expect([LoadResource.Instance.displayed, chapter.dramaIndex]).toEqual([false, 'preface_drama_14']);
});

test('a replayed prologue can be left, also in the middle of a memory, and is removed completely', async () => {
  const { game, chapter } = await begin('mid');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  expect(chapter.img_help_tips.visible).toBe(false);
  touch(chapter.img_debris_3);
  await readUntil(game, () => Boolean(stage.child('PrefaceChapterDebris')));
  PrefaceChapterDebris.Instance.removeSelf();
  touch(chapter.returnBtn);
  expect(chapter.displayed).toBe(true); // the mirror has to be mended first
  chapter.locks.clear();
  touch(chapter.returnBtn);
  await game.run(3000);
  expect(stage.children.map(({ name }) => name)).not.toContain('PrefaceChapter');
  expect({ saveNodeStr: CommonParams.saveNodeStr, isSameInstance: PrefaceChapter.Instance === chapter }).toEqual({
    saveNodeStr: '',
    isSameInstance: false,
  });
  expect(CommonParams.mainSound?.isStopped).toBe(false); // the music of the main room plays again
});

test.each([
  ['in the middle of the prologue', 'plot/addInteractRecord', ({ hub }: PrefaceChapter) => hub.report(1)],
  ['at the end of the prologue', 'plot/markRead', ({ ending }: PrefaceChapter) => ending.closeLayer()],
])('a login that expires %s restarts it with all its data', async (_when, refused, leadOn) => {
  const { game, chapter } = await begin('new');
  expect(LoginWin.Instance.displayed).toBe(false); // creates the login screen, which listens for the expired login
  let isLoggedIn = false;
  game.server.network = (next, { path }) => {
    if (path === refused && !isLoggedIn) refuse('S1003', 'a test');
    isLoggedIn ||= path === 'plot/queryPlot_new';
    return next();
  };
  leadOn(chapter);
  await game.run(12_000);
  const { Instance: again } = PrefaceChapter;
  expect({ isSameInstance: again === chapter, isDisplayed: again.displayed, dramaIndex: again.dramaIndex }).toEqual({
    isSameInstance: false,
    isDisplayed: true,
    dramaIndex: 'preface_drama_0_1',
  });
  expect(again.jsonScripts).not.toEqual([]);
  expect(stage.children.map(({ name }) => name)).not.toContain('PlotMainChapter');
});

test('a prologue that ended without a connection continues as soon as the server is reached', async () => {
  const { game, chapter } = await begin('new');
  game.server.network = () => {
    throw new Error('cut');
  };
  chapter.ending.closeLayer();
  await game.run(3000);
  expect(stage.children.map(({ name }) => name)).not.toContain('PlotMainChapter');
  game.server.network = next => next();
  await game.press('确  定', 8000);
  expect({ map: stage.child('PlotMainChapter')?.displayed, stars: game.server.player('new').plot.stars }).toEqual({
    map: true,
    stars: [1],
  });
});

test.each(['new', 'mid'] as const)(
  'a server that refuses the end of the prologue does not keep the player %s from the chapters',
  async account => {
    const { game, chapter } = await begin(account);
    game.server.network = (next, { path }) => (path === 'plot/markRead' ? refuse('1000010', 'a test') : next());
    chapter.ending.closeLayer();
    await game.run(3000);
    await game.press('确  定', 3000); // trying again changes nothing
    game.tapAt(...EDGE);
    await game.run(8000);
    expect(stage.child('PlotMainChapter')?.displayed).toBe(true);
  },
);

test('the name is asked for, whatever the texts call the heroine before', async () => {
  const texts = vi.spyOn(StringUtil, 'UtilText').mockImplementation(key => `<${key}>`);
  const { game, chapter } = await begin('new');
  chapter.playSteps([{ isChoiceDialog: 21 }]);
  await game.run(500);
  expect(Set_name.Instance.displayed).toBe(true);
  texts.mockRestore();
});

test('no memory ends with a picture that waits for a tap without a text', () => {
  const files = dramas.filter(({ id }) => id.startsWith('preface_drama_'));
  const steps: PrefaceItem[] = files.flatMap(({ branches }) => branches['drama'] ?? []);
  expect(steps.length).toBeGreaterThan(50);
  const goesOn = ({ action, dragLsj, hd_active }: PrefaceItem) => action || dragLsj || hd_active === 'DESTROY';
  expect(steps.filter(step => step.dialogText === '' && !goesOn(step))).toEqual([]);
});

test('each piece of the mirror has the size of its place', () => {
  const { img_1, img_2, img_3 } = PrefaceChapterDebris.Instance;
  const sizeOf = ({ width, height }: { width: number; height: number }) => [width, height];
  const drawn = { 'debris_ex_2.png': 0, 'debris_ex_3.png': 1, 'debris_ex_4.png': 2 };
  for (const place of [img_1, img_2, img_3]) {
    const file = place.skin.split('/').at(-1) as keyof typeof drawn;
    expect(sizeOf(mirrorPiece(drawn[file], true))).toEqual(sizeOf(place));
  }
});

test('on a wide stage the mirror grows with its pieces', () => {
  const mirror = new PrefaceChapterDebris();
  stage.size(1680, 720);
  stage.addChild(mirror);
  const { main } = mirror;
  expect([main.width * main.scaleX, main.children.map(({ scaleX }) => scaleX)]).toEqual([1680, [1, 1, 1, 1, 1]]);
  mirror.removeSelf();
  stage.size(1560, 720);
});

test('on a wide stage the black bars reach both edges', async () => {
  const { chapter } = await begin('mid');
  stage.size(1787, 720);
  const { lbl_top_black, lbl_bottom_black, lbl_anim_black1, lbl_anim_black2 } = chapter;
  for (const bar of [lbl_top_black, lbl_bottom_black, lbl_anim_black1, lbl_anim_black2])
    expect([bar.localToGlobal({ x: 0, y: 0 }).x, bar.width]).toEqual([0, 1787]);
  stage.size(1560, 720);
});

test('a piece of glass on the floor takes taps wherever it is visible', async () => {
  const { game, chapter } = await begin('mid');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  const { img_debris_1: shard, panel_lsj } = chapter;
  await game.run(600);
  Object.assign(panel_lsj.barX, { value: 300 });
  Object.assign(panel_lsj.barY, { value: panel_lsj.barY.max });
  const { width, height } = shard;
  for (const x of [0.2, 0.5, 0.8]) expect(shard.contains(stage.hit(shard.localToGlobal({ x: x * width, y: height / 2 })))).toBe(true);
  await game.press(shard);
  expect(chapter.dramaIndex).toBe('preface_drama_9_first');
});

test('a log-out during the prologue logs no error', async () => {
  const { game } = await begin('new');
  const error = vi.spyOn(console, 'error');
  LoginWin.doLogout();
  await game.run(1000);
  expect(error.mock.calls).toEqual([]);
});
