import { progressOf } from '../../src/core/dramas/PlotId';
import { ActiveId } from '../../src/core/ids/ActiveId';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { ChapterTreeMapDTO } from '../../src/net/answers/plot';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { recordEnding } from '../rules/achievements';
import { alternativesTo, chooseAnswer, goodWay, isAnswer, mayAnswer, sectionOf, signOf } from '../rules/choices';
import { grant, pay } from '../rules/goods';
import { openNode, path } from '../rules/story';

const nothing = { personId: 0, feelingNums: 0, independentNums: 0, trustNums: 0, trustPersons: '' };
/** The price of another answer when the player reads a section again. */
const price: Goods[] = [{ type: GoodsType.SANDOFTIME, id: 120001, num: 30 }];

/** The client's ids for the two answers in the forum thread, but for the last digit. A question of the first chapter has the same ids. */
const THREAD = '1001001001001001';

const sectionsBefore = (plotId: string): string[] =>
  path
    .slice(
      0,
      path.findIndex(node => node.plotId === plotId),
    )
    .map(node => node.plotId);

const row = (chapterId: number, plotId: string, finished: boolean, isTaken: boolean): ChapterTreeMapDTO => ({
  chapterId,
  plotId,
  unlocked: 1,
  finished: finished ? 1 : 0,
  flag: isTaken ? 1 : 0,
  mentalLevel: 0,
  can_unlock: true,
  isNew: false,
  isMarked: false,
});

export const feature: Feature = {
  startData: { choices: { new: {}, mid: goodWay(sectionsBefore('300100100')), late: goodWay(path.map(node => node.plotId)) } },
  routes: {
    /** The sections that the player has read, and all answers to the questions that came up. */
    'plot/queryTreePlot': ({ chapterId }, { plot, choices }) => {
      const read = path.slice(0, plot.stars.length).filter(({ plotId, isFight }) => !isFight && progressOf(plotId).chapter === chapterId);
      const asked = new Set(Object.keys(choices).flatMap(alternativesTo));
      return [
        ...read.map(({ plotId }) => row(chapterId, plotId, true, true)),
        ...[...asked]
          .filter(id => progressOf(sectionOf(id)!).chapter === chapterId)
          .map(id => row(chapterId, id, id in choices, choices[id] === 'taken')),
      ];
    },

    /**
     * Records an answer and its effects. The client also reports branches that are no answers; they have no effect. Neither have the answers
     * in the forum thread. If the report that the thread was opened is lost, they are recognised as answers that the player may not give.
     */
    'plot/addGoodFeel': ({ chooseId }, player, world) => {
      const section = sectionOf(chooseId);
      const isInThread = chooseId.slice(0, -1) === THREAD && (player.scene === ActiveId.FORUM_REPLY || !mayAnswer(player, chooseId));
      if (!section || isInThread) return { result: true, ...nothing };
      openNode(player, section);
      const isNew = [undefined, 'bought'].includes(player.choices[chooseId]);
      chooseAnswer(player, chooseId);
      recordEnding(player, chooseId);
      const sign = signOf(chooseId);
      if (!isNew || sign === 'x') return { result: true, ...nothing };
      if (sign === 'i') {
        grant(player, [{ type: GoodsType.INDEPENDENTNUM, id: 300001, num: 2 }], world);
        return { result: true, ...nothing, personId: player.user.selectPersonId, independentNums: 2 };
      }
      const personId = Number(sign);
      const gains = [
        { type: GoodsType.GOODFEELVALUE, id: 180001, num: 3 },
        { type: GoodsType.TRUSTNUM, id: 290_000 + personId, num: 1 },
      ];
      grant(player, gains, world, personId);
      return { result: true, personId, feelingNums: 3, independentNums: 0, trustNums: 1, trustPersons: `${personId}` };
    },

    'plot/buyPlot': ({ plotId }, player, world) => {
      if (!isAnswer(plotId)) refuse('1100005', `${plotId} is no answer`);
      openNode(player, sectionOf(plotId)!);
      if (plotId in player.choices) refuse('1100003', `she has ${plotId} already`);
      pay(player, price, world);
      player.choices[plotId] = 'bought';
      return { result: true };
    },
  },
};
