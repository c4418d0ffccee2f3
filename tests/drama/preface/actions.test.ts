import { expect, test, vi } from 'vitest';
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { SoundManager } from '../../../src/core/sound/SoundManager';
import { SoundTable } from '../../../src/core/sound/SoundTable';
import { ImageQuery } from '../../../src/core/tables/ImageQuery';
import { StringUtil } from '../../../src/core/tables/StringUtil';
import { ChoiceDialog } from '../../../src/drama/choices/ChoiceDialog';
import { PrefaceChapter } from '../../../src/drama/preface/PrefaceChapter';
import { PrefaceFiles } from '../../../src/drama/preface/PrefaceFiles';
import type { PrefaceItem } from '../../../src/drama/preface/PrefaceItem';
import { clock } from '../../../src/engine/Clock';
import { sound } from '../../../src/engine/Sound';
import { stage } from '../../../src/engine/Stage';
import { NewNameUI } from '../../../src/windows/NewNameUI';
import { finger } from '../../helpers/Finger';
import { play, type Game } from '../../play';

/** Plays a prologue written by a test, as a player who has finished the real one. */
async function perform(steps: PrefaceItem[]): Promise<{ game: Game; chapter: PrefaceChapter }> {
  const game = await play({ account: 'mid' });
  vi.spyOn(PrefaceFiles, 'getDrama').mockReturnValue({ drama: steps });
  game.open(FormID.LOAD_PREFACE_DRAMA, '000');
  await game.run(3000);
  return { game, chapter: PrefaceChapter.Instance };
}

const scene = { scenePic: 'preface_book', roleID: '', dialogText: 'before' };
const after = { roleID: '', dialogText: 'after' };

// Each action either leads on by itself when it ends, or waits for a tap.
test.each(
  [
    'roleMove roleChange wakeUpWhite look_around point_scale SHAKE_BG SHOW_BG SUSHE_WAKEUP LOOK_LEFT_RIGHT ENTER_BOOK EXIT_BOOK',
    'FLOWER_CHANGE CLICK_SCREEN MOVE_LEFT MOVE_UP MOVE_BUTTOM_RIGHT debris_1 WHITE_CHANGE_BG BLOOD CHANGE_RIVER_LIGHT LIGHT_DENG',
    'FIRE HUIYI SHAKE_SCREEN HEART_JUMP WAKEUP PREFACE_END CHANGE_XIWANG SHOW_LSJ_LSN PLAY_CLOUD STOP_CLOUD EXIT_XUZHANG',
    'CUT_PIC_EFFECT blur GET_CARD_1 BOOK shake nobody_knows_this',
  ]
    .join(' ')
    .split(' '),
)('the story goes on after %s, and leaving removes everything', async action => {
  const step: PrefaceItem = { roleID: '', dialogText: '', action, actionImg: 'preface_book', actionPics: ['preface_book'] };
  const { game, chapter } = await perform([scene, step, after, after]);
  const reach = async (text: string): Promise<void> => {
    for (let taps = 0; chapter.item?.dialogText !== text; taps++) {
      if (taps > 120) throw new Error(`${action} holds the story`);
      game.tapAt(780, 240);
      await game.run(200);
    }
  };
  await reach('after');
  chapter.exitForm();
  await game.run(500);
  expect(stage.children.filter(({ name }) => !['MouseEffectLayer', 'TipDialog'].includes(name)).map(({ name }) => name)).toEqual([]);
});

test('the room is visible at every moment, also after a return and when it turns red', async () => {
  const { game, chapter } = await perform([scene, { roleID: '', dialogText: '', action: 'SHOW_LSJ', saveNode: 2, dragLsj: 1 }]);
  const { img_lsj, panel_lsj } = chapter;
  const red = ImageQuery.QueryImage('lishijie_blood');
  clock.frameLoop(1, img_lsj, () => {
    if (panel_lsj.visible && !img_lsj.texture) throw new Error('Its things lie in the dark');
  });
  for (let taps = 0; img_lsj.skin !== red && taps < 60; taps++) {
    game.tapAt(780, 240);
    await game.run(200);
  }
  expect(img_lsj.skin).toBe(red);
});

test('the room can be pulled to its edges and no further, where it would be black', async () => {
  const { game, chapter } = await perform([{ roleID: '', dialogText: '', action: 'SHOW_LSJ', dragLsj: 1 }]);
  const { barX, barY } = chapter.panel_lsj;
  const pull = async (way: 1 | -1): Promise<readonly number[]> => {
    finger.down(780, 360);
    for (const part of [0.1, 1]) finger.move(780 + 600 * part * way, 360 + 300 * part * way);
    const seen = [barX.value, barY.value];
    finger.up(780 + 600 * way, 360 + 300 * way);
    await game.run(500);
    return seen;
  };
  expect(await pull(1)).toEqual([0, 0]);
  await pull(-1);
  expect(await pull(-1)).toEqual([barX.max, barY.max]);
});

test('a swipe to the left continues, a swipe to the right does not', async () => {
  const { game, chapter } = await perform([scene, { ...after, dialogText: '', action: 'SLIDE_LEFT' }, after]);
  for (let i = 0; i < 6; i++) {
    game.tapAt(780, 240);
    await game.run(400);
  }
  const swipe = async (way: number): Promise<void> => {
    finger.down(900, 300);
    finger.move(900 + way, 300);
    finger.up(900 + way, 300);
    await game.run(500);
  };
  await swipe(200);
  expect(chapter.item?.action).toBe('SLIDE_LEFT');
  await swipe(-200);
  expect(chapter.item?.dialogText).toBe('after');
});

test('a question without branches continues after any answer', async () => {
  const { game, chapter } = await perform([{ isChoiceDialog: 4, choiceTab: '留下,stay;离开,go' }, after, after]);
  await game.run(1000);
  await game.press('离开', 2500);
  expect({ choiceDialog: ChoiceDialog.Instance.displayed, dreamText: chapter.dreamText.text }).toEqual({
    choiceDialog: false,
    dreamText: 'after',
  });
});

test.each(['<i>&', '🐱🐱', '$&$1', '{0}', '[%NI'])('a cat can be called %s, and the story shows the name exactly as typed', async name => {
  const { game, chapter } = await perform([{ isChoiceDialog: 2 }, { roleID: '', dialogText: '[%CAT%]来了。' }, after]);
  const { Instance: box } = NewNameUI;
  expect(box.displayed).toBe(false); // the player's cat has a name already
  CommonParams.userInfo.petName = StringUtil.UtilText('lanka');
  chapter.readNames();
  chapter.playFile('again');
  await game.run(600);
  game.tapAt(60, 400); // beside the box, for the line before
  for (const refused of ['', '   ', '一二三四五六']) {
    box.cat_name.text = refused;
    await game.press(box.btn_cat_sure, 300);
    expect(box.displayed).toBe(true);
  }
  box.cat_name.text = ` ${name} `;
  await game.press(box.btn_cat_sure, 2500);
  expect(chapter.dreamText.text).toBe(`${name}来了。`);
});

test.each([
  ['the first line of a file', [], 1000],
  ['a line in the middle', [{ isChoiceDialog: 2 }], 2000],
])('%s that starts by itself leaves time to see the picture', async (_which, before: PrefaceItem[], pause) => {
  const line: PrefaceItem = { roleID: '', dialogText: 'by itself', dialogNoFrame: 2, autoPlay: 1 };
  const { game, chapter } = await perform([...before, line, after]);
  chapter.playFile('again');
  await game.run(pause - 50);
  expect(chapter.text_buttom.alpha).toBe(0);
  await game.run(200);
  expect([chapter.text_buttom.text, chapter.text_buttom.alpha]).toEqual(['by itself', 1]);
});

test('entering a book has its sound, and the rain goes on after its scene', async () => {
  const rain = { sounds: ['rain'], soundDelayTimes: [0], soundTimes: [0] };
  const ends = { ...after, dialogText: '', action: 'EXIT_BOOK', dialogFrameEndAnim: '1', sceneEndAnim: '1' } as const;
  const effects = vi.spyOn(sound, 'playEffect');
  const heard = vi.spyOn(SoundManager, 'playSound');
  const { game, chapter } = await perform([{ ...scene, ...rain }, ends, after, after]);
  for (let taps = 0; chapter.item?.dialogText !== 'after' && taps < 60; taps++) {
    game.tapAt(780, 240);
    await game.run(200);
  }
  expect(chapter.item?.dialogText).toBe('after');
  expect(heard.mock.calls.map(([id]) => id)).toContain('jinrujuqing');
  const channels = effects.mock.results.map(({ value }) => value as ReturnType<typeof sound.playEffect>);
  expect(channels.find(channel => channel?.path === SoundTable.querySoundUrl('rain'))?.isOver).toBe(false);
});

test('a step that ends the music also ends music that has not begun yet', async () => {
  const ends = { ...after, music: 'dream', stopMusic: 1, dialogFrameEndAnim: '1' } as const;
  const { game, chapter } = await perform([{ ...scene, music: 'harbour' }, ends, { ...after, dialogText: 'silence' }]);
  await game.run(3000);
  for (let taps = 0; chapter.item?.dialogText !== 'silence' && taps < 60; taps++) {
    game.tapAt(780, 240);
    await game.run(50);
  }
  await game.run(3000);
  expect([chapter.item?.dialogText, SoundManager.getMusicID(), sound.count]).toEqual(['silence', '', 0]);
});

test('remembered pictures end with the next scene', async () => {
  const next = { ...after, scenePic: 'preface_gallery' };
  const { game, chapter } = await perform([scene, { ...scene, scenePic: '', dialogText: 'I remember', action: 'HUIYI' }, next, after]);
  for (let taps = 0; chapter.item?.dialogText !== 'after' && taps < 60; taps++) {
    game.tapAt(780, 240);
    await game.run(200);
  }
  await game.run(17_000);
  const { skin, alpha } = chapter.sceneBg;
  expect([skin, alpha]).toEqual([ImageQuery.QueryImage('preface_gallery'), 1]);
});

test('leaves that come late already fall while they fade in', async () => {
  const { game, chapter } = await perform([{ ...after, particleAnim: 'fall_leaf', particleDelayTime: 1000 }]);
  const fall = vi.spyOn(chapter.vParticle, 'play');
  for (let ms = 0; !fall.mock.calls.length && ms < 5000; ms += 50) await game.run(50);
  expect(chapter.box_frame_particle.alpha).toBeLessThan(0.2);
});
