import { expect, test, vi } from 'vitest';
import { path } from '../server/rules/story';
import { ActiveLauncher } from '../src/active/ActiveLauncher';
import { CommonParams } from '../src/core/CommonParams';
import { DramaQuery } from '../src/core/dramas/DramaQuery';
import { FormID } from '../src/core/ids/FormID';
import { Chapter } from '../src/drama/Chapter';
import { stage } from '../src/engine/Stage';
import { PlayerBot } from './helpers/PlayerBot';
import { play } from './play';

/** Enough time to get 120 power back. */
const NIGHT = 10 * 60 * 60 * 1000;

/** Passes every interactive scene with the right result; other tests play them. */
function passScenes(): void {
  vi.spyOn(ActiveLauncher, 'showInterActive').mockImplementation((_type, { callback }) => {
    const right = DramaQuery.Instance.getCorrectArr(Chapter.Instance.dramaIndex, 1) ?? [];
    Object.assign(CommonParams, { Chapter_hd_once_result: 1, chooseArray: [...right] });
    callback();
  });
}

test('a new player reads the prologue, draws and levels up cards, wins all fights and finishes the last chapter', async () => {
  const game = await play({ account: 'new' });
  passScenes();
  CommonParams.firstPlayGame = true;
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', true);
  const bot = new PlayerBot(game, stage);
  const { plot, cards, user } = game.server.player('new');
  for (let acts = 0; plot.stars.length < path.length && acts < 4000; acts++) {
    await bot.act();
    if (!stage.child('PlotMainChapter') || bot.visited.at(-1) !== 'PlotMainChapter') continue;
    if (user.drawNum >= 20) game.open(FormID.DRAWCARD);
    if (user.currentPower < 10) vi.setSystemTime(Date.now() + NIGHT);
  }
  expect(plot.stars, `She has stood still: ${bot.visited.slice(-20).join(', ')}`).toHaveLength(path.length);
  do
    await bot.act(); // shows the last fight to its end
  while (bot.visited.at(-1) !== 'PlotMainChapter');
  expect(cards.length).toBeGreaterThan(30);
  expect(game.player).toMatchObject({ diamond: user.diamond, catCoin: user.catCoin, currentPower: user.currentPower });
});
