import type { Done } from '../net/answers/base';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { currentCase } from './currentCase';

/** The order numbers of the team's cards, separated by commas, or the number of quick surveys without a team. */
interface Way {
  cardOrders?: string;
  quickTimes?: number;
}

/** Asks the server for the result of a survey: of a fight of the main story by its plot id, otherwise of the current step. */
export function explore(
  { plotId = '' }: DelegateTaskDetailDTO,
  { cardOrders = '', quickTimes = 0 }: Way,
  success: (answer: Done<DelegateExploreResult>) => void,
): void {
  const { type: delegateType, id: delegateId, level: delegateLevel, order: delegateOrder } = currentCase;
  NetDao.doDelegateExplore({ delegateType, delegateId, delegateLevel, delegateOrder, cardOrders, quickTimes, plotId }, { success });
}
