import { expect, test, vi } from 'vitest';
import { seededRandom } from '../demo/draw/random';
import { path } from '../server/rules/story';
import { ActiveLauncher } from '../src/active/ActiveLauncher';
import { CommonParams } from '../src/core/CommonParams';
import { DramaQuery } from '../src/core/dramas/DramaQuery';
import { FormID } from '../src/core/ids/FormID';
import { Chapter } from '../src/drama/Chapter';
import { stage } from '../src/engine/Stage';
import { ClumsyHand } from './helpers/ClumsyHand';
import { PlayerBot, type PlayerInput } from './helpers/PlayerBot';
import { play, type Game } from './play';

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

test.each<[string, number, (game: Game) => PlayerInput]>([
  ['reads the prologue, draws and levels up cards, wins all fights and finishes the last chapter', path.length, game => game],
  ['comes as far as the fourth chapter with a clumsy hand', 80, game => new ClumsyHand(game, seededRandom(1))],
])('a new player %s', async (_what, stops, handOf) => {
  const game = await play({ account: 'new' });
  passScenes();
  CommonParams.firstPlayGame = true;
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', true);
  const bot = new PlayerBot(handOf(game), stage);
  const record = () => game.server.player('new');
  for (let acts = 0; record().plot.stars.length < stops && acts < 4000; acts++) {
    await bot.act();
    if (!stage.child('PlotMainChapter') || bot.visited.at(-1) !== 'PlotMainChapter') continue;
    const { drawNum, currentPower } = record().user;
    if (drawNum >= 20) game.open(FormID.DRAWCARD);
    if (currentPower < 10) vi.setSystemTime(Date.now() + NIGHT);
  }
  expect(record().plot.stars, `She has stood still: ${bot.visited.slice(-20).join(', ')}`).toHaveLength(stops);
  do
    await bot.act(); // shows the last fight to its end
  while (bot.visited.at(-1) !== 'PlotMainChapter');
  const { cards, user } = record();
  expect(cards.length).toBeGreaterThan(30);
  expect(game.player).toMatchObject({ diamond: user.diamond, catCoin: user.catCoin, currentPower: user.currentPower });
});
