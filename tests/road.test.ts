import { expect, test } from 'vitest';
import { CommonParams } from '../src/core/CommonParams';
import { FormID } from '../src/core/ids/FormID';
import { Newcomer } from './helpers/Newcomer';
import { play } from './play';

test('a new player remembers, reads, fights with the cards that she has drawn, and finishes the first chapter', async () => {
  const game = await play({ account: 'new' });
  CommonParams.firstPlayGame = true;
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', true);
  const she = new Newcomer(game);
  const { plot, cards } = game.server.player('new');
  const chapter = 22; // the prologue, 14 sections and 7 fights
  for (let acts = 0; plot.stars.length < chapter && acts < 1000; acts++) await she.act();
  expect(plot.stars, `She has stood still: ${she.diary.slice(-20).join(', ')}`).toHaveLength(chapter);
  expect(cards.length).toBeGreaterThan(10);
});
