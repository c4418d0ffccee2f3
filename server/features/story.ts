import { GoodsType } from '../../src/core/ids/GoodsType';
import type { PlotChapterDTO, UserPlotRecordDTO } from '../../src/net/answers/plot';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';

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

const finished = (nodes: number): Plot => ({
  stars: path.slice(0, nodes).map(({ isFight }, index) => (isFight ? 3 - ((index / 3) % 3) : 1)),
});
const upTo = (plotId: string): number => path.findIndex(node => node.plotId === plotId);

declare module '../machinery/Player' {
  interface Player {
    plot: Plot;
  }
}

/** The star track of a chapter: so many stars, so many diamonds. */
const chests = [
  [12, 30],
  [24, 50],
  [35, 80],
] as const;

const sum = (numbers: number[]): number => numbers.reduce((total, one) => total + one, 0);

function queryPlot(asked: number, { plot }: Player): PlotChapterDTO {
  const { stars } = plot;
  const shown = asked === -1 ? current(plot).chapterId : asked;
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
}

export const feature: Feature = {
  drawers: {
    plot: {
      new: finished(0),
      mid: finished(upTo('300100100')), // the branch stories have just opened
      late: finished(path.length - 1), // and the last fight waits
    },
  },
  routes: { 'plot/queryPlot': ({ chapterId }, player) => queryPlot(chapterId, player) },
  redDots: { showPlotRedDot: player => queryPlot(-1, player).userStarPeriodRewardDTOS.some(({ isReward }) => isReward === 2) },
};
