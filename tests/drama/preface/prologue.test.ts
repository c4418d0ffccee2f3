import { expect, test } from 'vitest';
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { ChoiceDialog } from '../../../src/drama/choices/ChoiceDialog';
import { PrefaceChapter } from '../../../src/drama/preface/PrefaceChapter';
import type { Node } from '../../../src/engine/Node';
import { NewNameUI } from '../../../src/windows/NewNameUI';
import { Set_name } from '../../../src/windows/Set_name';
import { play, type Game } from '../../play';

/** Reads on until it is so. */
async function readUntil(game: Game, isSo: () => boolean): Promise<void> {
  const { Instance: chapter } = PrefaceChapter;
  for (let taps = 0; !isSo(); taps++) {
    if (taps > 300) throw new Error(`${chapter.dramaIndex} stands still: ${JSON.stringify(chapter.item)}`);
    game.tapAt(780, 240);
    await game.run(250);
  }
}

/** As after the login. */
async function begin(account: 'new' | 'mid'): Promise<{ game: Game; chapter: PrefaceChapter }> {
  const game = await play({ account });
  CommonParams.firstPlayGame = account === 'new';
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', account === 'new');
  await game.run(3000);
  return { game, chapter: PrefaceChapter.Instance };
}

/** Looks at a thing in the room, wherever that lies. */
async function remember(game: Game, thing: Node): Promise<void> {
  const { hub } = PrefaceChapter.Instance;
  await game.run(500);
  thing.event('click', { stopPropagation: () => {} });
  await readUntil(game, () => hub.m_bCanDragLsj);
}

test('a new player remembers, names the cat and herself, and comes to the chapters', async () => {
  const { game, chapter } = await begin('new');
  await readUntil(game, () => chapter.hub.m_bCanDragLsj);
  expect(chapter.returnBtn.visible).toBe(false);
  game.tap(chapter.img_help_tips);
  for (const thing of [chapter.img_flower, chapter.img_book, chapter.img_debris_1]) await remember(game, thing);
  expect([chapter.img_exit.visible, chapter.img_picture.visible, chapter.img_debris_2_1.visible]).toEqual([false, true, false]);
  await remember(game, chapter.img_picture);
  expect([chapter.img_exit.visible, CommonParams.saveNodeStr]).toEqual([true, '4,3,1,2']);

  const { Instance: question } = ChoiceDialog;
  const answer = async (index: number): Promise<void> => {
    await game.run(600);
    game.tap([question.btn_0, question.btn_1][index]!);
    await game.run(2500);
  };
  chapter.img_exit.event('click', { stopPropagation: () => {} });
  await readUntil(game, () => question.displayed);
  await answer(1); // she would rather look round once more
  expect(chapter.hub.m_bCanDragLsj).toBe(true);
  chapter.img_exit.event('click', { stopPropagation: () => {} });
  await readUntil(game, () => question.displayed);
  await answer(0);

  await readUntil(game, () => NewNameUI.Instance.displayed);
  NewNameUI.Instance.cat_name.text = '$&';
  await game.run(300);
  game.tap(NewNameUI.Instance.btn_cat_sure);
  await game.run(1000);
  expect(game.sees('$&')).toBe(true);

  await readUntil(game, () => question.displayed);
  await answer(0); // the flower was the first
  await readUntil(game, () => Set_name.Instance.displayed);
  Object.assign(Set_name.Instance.txtInput_first_name, { text: '林' });
  Object.assign(Set_name.Instance.txtInput_name, { text: '小满' });
  await game.run(600);
  game.tap(Set_name.Instance.btn_sure);
  await game.run(1500);
  expect(game.sees('林小满')).toBe(true);
  await readUntil(game, () => !chapter.displayed);
  await game.run(8000);
  expect([game.player.plotId, CommonParams.chapterRead]).toEqual(['100', 1]);
  expect(game.sees('林小满')).toBe(true); // she is somewhere
});
