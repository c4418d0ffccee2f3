import { PROLOGUE } from '../../src/core/dramas/PlotId';
import { MissionType } from '../../src/core/ids/MissionType';
import type { World } from '../machinery/Feature';
import type { AtStart, Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { count } from './counts';

declare module '../machinery/Player' {
  interface Player {
    /** The stars of every finished node, in the order of the path. The next node is open, all others are locked. */
    plot: { stars: number[] };
    /** The id of the interactive scene that is open; 0 if there is none. */
    scene: number;
  }
}

export interface PlotNode {
  /** The chapter on the path, 1 to 5. */
  chapterId: number;
  plotId: string;
  isFight: 0 | 1;
}

/** The nodes of a path chapter: two chapters of the story with seven sections each, and a fight after every second section. */
function chapterPath(chapterId: number): PlotNode[] {
  const sections = [chapterId * 2 - 1, chapterId * 2].flatMap(story =>
    Array.from({ length: 7 }, (_, before) => `${story}00${'100'.repeat(before)}`),
  );
  return sections.flatMap((plotId, index): PlotNode[] => {
    const section: PlotNode = { chapterId, plotId, isFight: 0 };
    return index % 2 ? [section, { chapterId, plotId: `${plotId}2`, isFight: 1 }] : [section];
  });
}

export const path: readonly PlotNode[] = [{ chapterId: 1, plotId: PROLOGUE, isFight: 0 }, ...[1, 2, 3, 4, 5].flatMap(chapterPath)];

const placeOf = (plotId: string): number => path.findIndex(node => node.plotId === plotId);

/** How many nodes the test players have finished: for "mid" the branch stories have just opened, for "late" only the last fight is left. */
export const finishedAtStart: AtStart<number> = { new: 0, mid: placeOf('300100100'), late: path.length - 1 };

/** The number of sections, without fights, among the first nodes. */
export const sectionsIn = (nodes: number): number => path.slice(0, nodes).filter(({ isFight }) => !isFight).length;

/** Sections that the player has not read yet. */
export const unreadSections = ({ plot }: Player): number => sectionsIn(path.length) - sectionsIn(plot.stars.length);

/** Whether the player has finished everything before this node, except for a fight right before the next section. */
export const hasReached = ({ user }: Player, plotId: string): boolean => placeOf(user.plotId) >= placeOf(plotId);

/** The player's next node; the last one when all are finished. */
export const current = ({ plot }: Player): PlotNode => path[plot.stars.length] ?? path.at(-1)!;

/** The next unread section, even if a fight comes before it. Features that the story unlocks depend on it. */
const furthestSection = (finished: number): string =>
  (path.slice(finished).find(({ isFight }) => !isFight) ?? path.findLast(({ isFight }) => !isFight)!).plotId;

/** The index of a node on the path. Refuses a node that is locked or unknown. */
export function openNode({ plot }: Player, plotId: string): number {
  const index = placeOf(plotId);
  if (index < 0) refuse('1100001', `there is no ${plotId} in the story`);
  if (index > plot.stars.length) refuse('1100002', `she has not come to ${plotId} yet`);
  return index;
}

/** Records a read section or a won fight. Repeating it keeps the better stars. */
export function finish(player: Player, plotId: string, stars: number, world: World): PlotNode | undefined {
  const { plot, user } = player;
  const index = openNode(player, plotId);
  const isNew = index === plot.stars.length;
  plot.stars[index] = Math.max(stars, plot.stars[index] ?? 0);
  if (isNew) user.plotId = furthestSection(plot.stars.length);
  if (!path[index]!.isFight) count(player, MissionType.READ_POLT, world);
  return path[index + 1];
}
