import { PROLOGUE } from '../../src/core/dramas/PlotId';
import { ActiveId } from '../../src/core/ids/ActiveId';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import type { UserPlotRecordDTO } from '../../src/net/answers/plot';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { ring, storyCallAfter } from '../rules/calls';
import { sectionOf } from '../rules/choices';
import { contactOf } from '../rules/contacts';
import { count } from '../rules/counts';
import { answerOf, diamondChests, hasChest, type Track } from '../rules/starTrack';
import { current, finish, finishedAtStart, openNode, path } from '../rules/story';

const finished = (nodes: number): Player['plot'] => ({
  stars: path.slice(0, nodes).map(({ isFight }, index) => (isFight ? 3 - ((index / 3) % 3) : 1)),
});

/** Chapters that the list shows; the last one reads "coming soon". */
const listed = [1, 2, 3, 4, 5, 6];

function rowsOf({ plot: { stars } }: Player, chapterId: number): UserPlotRecordDTO[] {
  return path.flatMap((node, index): UserPlotRecordDTO[] => {
    if (node.chapterId !== chapterId) return [];
    const { plotId, isFight } = node;
    return [
      { plotId, isFight, unlocked: index <= stars.length ? 1 : 0, finished: index < stars.length ? 1 : 0, starCount: stars[index] ?? 0 },
    ];
  });
}

/** The chests of the first chapter give a card and then moonstones for drawing more, since the tutorials need them. */
const firstChests: Track['chests'] = [
  { starCount: 2, rewardList: [{ type: GoodsType.CARD, id: 1, num: 1 }] },
  { starCount: 8, rewardList: [{ type: GoodsType.DRAW_MATERIAL, id: 530001, num: 10 }] },
  ...diamondChests([24, 50], [35, 80]),
];

function track(player: Player, chapterId: number): Track {
  const counted = rowsOf(player, chapterId).filter(row => row.plotId !== PROLOGUE);
  return {
    name: `chapter ${chapterId}`,
    stars: counted.reduce((sum, row) => sum + (row.starCount ?? 0), 0),
    most: counted.reduce((sum, row) => sum + (row.isFight ? 3 : 1), 0),
    chests: chapterId === 1 ? firstChests : diamondChests([12, 30], [24, 50], [35, 80]),
  };
}

const scenes: readonly number[] = Object.values(ActiveId);

export const feature: Feature = {
  startData: {
    plot: { new: finished(finishedAtStart.new), mid: finished(finishedAtStart.mid), late: finished(finishedAtStart.late) },
    scene: { new: 0, mid: 0, late: 0 },
  },
  routes: {
    'plot/queryPlot': ({ chapterId: asked }, player) => {
      const chapterId = asked === -1 ? current(player).chapterId : asked;
      const userPlotRecordDTOS = rowsOf(player, chapterId);
      if (!userPlotRecordDTOS.length) refuse('1000008', `there is no chapter ${asked}`);
      return { chapterId, userPlotRecordDTOS, ...answerOf(player, track(player, chapterId)) };
    },

    'plot/queryChapter': (_, player) => listed.map(chapterId => ({ chapterId, showRedDot: hasChest(player, track(player, chapterId)) })),

    /** Marks a section as read. `plotId` may be an answer, when the player has started the section there from the choice map. */
    'plot/markRead': ({ plotId }, player, world) => {
      const section = sectionOf(plotId) ?? plotId;
      const index = openNode(player, section);
      const { isFight, chapterId } = path[index]!;
      if (isFight) refuse('1100001', `${section} is fought, not read`);
      const isNew = index === player.plot.stars.length;
      const next = finish(player, section, 1, world);
      const call = isNew ? storyCallAfter(section) : undefined;
      if (call) ring(player, call, world);
      return {
        result: true,
        isOpenNextChapter: next !== undefined && next.chapterId !== chapterId,
        nextPlotId: next?.plotId ?? section,
        ...(call && { configUserPhoneDTO: contactOf(player, call.personId) }),
      };
    },

    /** Counts how often the player has entered an interactive scene. `interactType` 1 is entering, 2 leaving. */
    'plot/addInteractRecord': ({ interactId, interactType }, player, world) => {
      if (!scenes.includes(interactId)) refuse('1000008', `there is no scene ${interactId}`);
      player.scene = interactType === 1 ? interactId : 0;
      if (interactType === 1) count(player, `scene ${interactId}`, world);
    },
  },
  starTracks: { [StarPeriodType.MAIN_PLOT]: track },
  redDots: { showMainStoryRedDot: player => listed.some(chapterId => hasChest(player, track(player, chapterId))) },
  platform: {
    /** Wins a fight at once: a button of the demo for trying the story. */
    winFight: ({ plotId = '', stars = '3' }, player, world) => {
      if (!/^[123]$/.test(stars)) refuse('1000008', `a won fight has 1 to 3 stars, not ${stars}`);
      return finish(player, plotId, Number(stars), world);
    },
  },
};
