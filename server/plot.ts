import { GoodsType } from '../src/core/ids/GoodsType';
import type { UserPlotRecordDTO } from '../src/net/answers/plot';
import type { AtStart } from './players';
import { refuse } from './refuse';
import type { Routes } from './routes';

/** The stars of every finished node, in the order of the path: what comes after the last one is open, the rest locked. */
interface Plot {
  stars: number[];
}

interface PlotNode {
  chapterId: number;
  plotId: string;
  isFight: 0 | 1;
}

/** A chapter on the screen is two chapters of the story, with seven sections each. A fight follows every second section. */
function chapterPath(chapterId: number): PlotNode[] {
  const sections = [chapterId * 2 - 1, chapterId * 2].flatMap(story =>
    Array.from({ length: 7 }, (_, before) => `${story}00${'100'.repeat(before)}`),
  );
  return sections.flatMap((plotId, index): PlotNode[] => {
    const section: PlotNode = { chapterId, plotId, isFight: 0 };
    return index % 2 ? [section, { chapterId, plotId: `${plotId}2`, isFight: 1 }] : [section];
  });
}

const path: PlotNode[] = [{ chapterId: 1, plotId: '000', isFight: 0 }, ...[1, 2, 3, 4, 5].flatMap(chapterPath)];

/** The node that the player stands before. */
const current = ({ stars }: Plot): PlotNode => path[Math.min(stars.length, path.length - 1)]!;
export const reachedPlot = (plot: Plot): string => current(plot).plotId;

const finished = (nodes: number): Plot => ({
  stars: path.slice(0, nodes).map(({ isFight }, index) => (isFight ? 3 - ((index / 3) % 3) : 1)),
});
const upTo = (plotId: string): number => path.findIndex(node => node.plotId === plotId);

export const plotAtStart: AtStart<Plot> = {
  new: finished(0),
  mid: finished(upTo('300100100')), // the branch stories have just opened
  late: finished(path.length - 1), // and the last fight waits
};

/** Has she finished everything before this node? */
export const hasReached = ({ stars }: Plot, plotId: string): boolean => stars.length >= upTo(plotId);

/** The star track of a chapter: so many stars, so many diamonds. */
const chests = [
  [12, 30],
  [24, 50],
  [35, 80],
] as const;

export const plot = {
  'plot/queryPlot': ({ chapterId: asked }, player) => {
    const { stars } = player.plot;
    const shown = asked === -1 ? current(player.plot).chapterId : asked;
    const rows = path.flatMap(({ chapterId, plotId, isFight }, index): UserPlotRecordDTO[] => {
      if (chapterId !== shown) return [];
      return [
        { plotId, isFight, unlocked: index <= stars.length ? 1 : 0, finished: index < stars.length ? 1 : 0, starCount: stars[index] ?? 0 },
      ];
    });
    if (!rows.length) refuse('1000008', `there is no chapter ${asked}`);
    const counted = rows.filter(row => row.plotId !== '000');
    const hasStarCount = sum(counted.map(row => row.starCount ?? 0));
    return {
      chapterId: shown,
      userPlotRecordDTOS: rows,
      hasStarCount,
      allStarCount: sum(counted.map(row => (row.isFight ? 3 : 1))),
      userStarPeriodRewardDTOS: chests.map(([starCount, num]) => ({
        starCount,
        isReward: hasStarCount >= starCount ? 2 : 0,
        rewardList: [{ type: GoodsType.DIAMOND, id: 90001, num }],
      })),
    };
  },
} satisfies Routes<`plot/${string}`>;

const sum = (numbers: number[]): number => numbers.reduce((total, one) => total + one, 0);
