import { expect, test, vi } from 'vitest';
import { ActiveLauncher } from '../src/active/ActiveLauncher';
import { CommonParams } from '../src/core/CommonParams';
import { DramaQuery } from '../src/core/dramas/DramaQuery';
import { FormID } from '../src/core/ids/FormID';
import { Chapter } from '../src/drama/Chapter';
import { stage } from '../src/engine/Stage';
import { Newcomer } from './helpers/Newcomer';
import { play } from './play';

/** Each little scene is played in a test of its own. Here she has a lucky hand. */
function passScenes(): void {
  vi.spyOn(ActiveLauncher, 'showInterActive').mockImplementation((_type, { callback }) => {
    const right = DramaQuery.Instance.getCorrectArr(Chapter.Instance.dramaIndex, 1) ?? [];
    Object.assign(CommonParams, { Chapter_hd_once_result: 1, chooseArray: [...right] });
    callback();
  });
}

test('a new player remembers, reads, fights with the cards that she has drawn, and finishes the first chapter', async () => {
  const game = await play({ account: 'new' });
  passScenes();
  CommonParams.firstPlayGame = true;
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', true);
  const she = new Newcomer(game, stage);
  const { plot, cards } = game.server.player('new');
  const chapter = 22; // the prologue, 14 sections and 7 fights
  for (let acts = 0; plot.stars.length < chapter && acts < 1000; acts++) await she.act();
  expect(plot.stars, `She has stood still: ${she.diary.slice(-20).join(', ')}`).toHaveLength(chapter);
  expect(cards.length).toBeGreaterThan(10);
});
