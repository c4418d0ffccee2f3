import { progressOf } from '../../src/core/dramas/PlotId';
import type { Player } from '../machinery/Player';

const place = (plotId: string): number => {
  const { chapter, plots, fight } = progressOf(plotId);
  return chapter * 100 + plots * 2 + (fight ? 1 : 0);
};

/** Whether she stands before this node of the main story, or is past it. */
export const hasReached = ({ user }: Player, plotId: string): boolean => place(user.plotId) >= place(plotId);
