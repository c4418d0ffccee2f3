import type { Done } from '../net/answers/base';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { currentCase } from './currentCase';

/** A team, by its cards' numbers joined by ",", or how often she surveys without one. */
interface Way {
  cardOrders?: string;
  quickTimes?: number;
}

/** Asks the server what comes of a survey. It tells a fight of the story by its place, and a step by where she is in her case. */
export function explore(
  { plotId = '' }: DelegateTaskDetailDTO,
  { cardOrders = '', quickTimes = 0 }: Way,
  success: (answer: Done<DelegateExploreResult>) => void,
): void {
  const { type: delegateType, id: delegateId, level: delegateLevel, order: delegateOrder } = currentCase;
  NetDao.doDelegateExplore({ delegateType, delegateId, delegateLevel, delegateOrder, cardOrders, quickTimes, plotId }, { success });
}
