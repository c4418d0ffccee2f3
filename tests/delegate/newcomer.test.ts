import { expect, test } from 'vitest';
import { GameServer } from '../../server/machinery/GameServer';
import { newCard } from '../../server/rules/cards';
import { path } from '../../server/rules/story';
import { GuideConfig } from '../../src/common/guide/GuideConfig';
import { Help } from '../../src/common/guide/Help';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import { DelegateFightReady } from '../../src/delegate/DelegateFightReady';
import { sortProp } from '../../src/delegate/TeamRules';
import { UserDataReload } from '../../src/net/UserDataReload';
import { play } from '../play';
import { ask, logIn } from '../server/ask';

const chapter = path.filter(({ chapterId }) => chapterId === 1);
/** The fight before which the player can draw cards. */
const DRAWS = '1001001001001001002';

/** Plays the first chapter with the cards that it brings, without levelling them up. Returns the stars of each fight. */
function starsOf(server: GameServer, account: string): number[] {
  const { userId } = logIn(server, account);
  const openChests = () => {
    const period = { periodType: StarPeriodType.MAIN_PLOT, periodId: 1, personId: 0 };
    for (const { starCount, isReward } of ask(server, 'plot/queryPlot', { userId, chapterId: 1 }).userStarPeriodRewardDTOS)
      if (isReward === 2) ask(server, 'plot/getStarPeriodReward', { userId, ...period, starCount });
  };
  const drawTen = () => {
    const { taskId } = ask(server, 'draw/queryLotteryDrawTaskId', { userId, personId: 0 });
    ask(server, 'draw/lotteryDrawNew', { userId, personId: 0, taskId, num: 2 });
  };
  const fight = (plotId: string): number => {
    const { recommendAble, cardMaxCount } = ask(server, 'delegate/queryDelegateFightDetail', { userId, plotId });
    const cards = sortProp(ask(server, 'card/queryUserDelegateCard', { userId, personId: 0 }), recommendAble);
    const cardOrders = cards.slice(0, cardMaxCount).map(({ cardOrder }) => cardOrder);
    const noCase = { delegateType: 0, delegateId: 0, delegateLevel: 0, delegateOrder: 0 };
    const answer = ask(server, 'delegate/doDelegateExplore', {
      userId,
      ...noCase,
      cardOrders: cardOrders.join(','),
      quickTimes: 0,
      plotId,
    });
    return answer.result ? answer.starCount : 0;
  };

  const stars: number[] = [];
  for (const { plotId, isFight } of chapter) {
    if (!isFight) ask(server, 'plot/markRead', { userId, chapterId: 1, plotId, chooseId: '' });
    else {
      openChests();
      if (plotId === DRAWS) drawTen();
      stars.push(fight(plotId));
    }
  }
  return stars;
}

test('the first cards of a new player win every fight of the first chapter, whatever was drawn', () => {
  const server = new GameServer({ log: () => {} });
  for (let i = 0; i < 60; i++) expect(starsOf(server, `player ${i}`).map(Boolean)).toEqual(Array.from({ length: 7 }, () => true));
});

test('the guide to the first case leads from the map over the cards to the team', async () => {
  const game = await play();
  const record = game.server.player('new');
  const now = path.findIndex(({ plotId }) => plotId === '2001001002');
  record.plot.stars = path.slice(0, now).map(() => 1);
  record.user.plotId = '2001001002';
  record.cards.push(newCard(1, 1));
  UserDataReload.reloadUserInfoByNet();
  game.open(FormID.MAINR_ROOM);
  await game.run(1500);
  CommonParams.Help_finish_list = [`${HelpID.preface_ex}`];
  CommonParams.helpId = HelpID.new_weituo;
  game.open(FormID.PLOTMAINCHAPTER);
  await game.run(2500);
  let steps = 0;
  for (; Help.Instance.displayed && steps < 20; steps++) {
    const { x, y } = Help.Instance.img_mouse;
    game.tapAt(x, y);
    await game.run(2500);
  }
  expect({ steps, teamSelection: DelegateFightReady.Instance.displayed }).toEqual({
    steps: GuideConfig.guideSteps[HelpID.new_weituo]?.length,
    teamSelection: true,
  });
});
