import type { Done } from '../net/answers/base';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { currentCase } from './currentCase';

/** The order numbers of the team's cards, separated by commas, or the number of quick surveys without a team. */
interface Way {
  cardOrders?: string;
  quickTimes?: number;
}

const placeOf = ({ plotId = '' }: DelegateTaskDetailDTO) => {
  const { type: delegateType, id: delegateId, level: delegateLevel, order: delegateOrder } = currentCase;
  return { delegateType, delegateId, delegateLevel, delegateOrder, plotId };
};

/** Whether the answer to this survey was lost, so that repeating it costs nothing. `quickTimes` is 0 for a survey with a team. */
export const isSurveyLost = (step: DelegateTaskDetailDTO, quickTimes: number): boolean =>
  unanswered('doDelegateExplore', { ...placeOf(step), quickTimes }) !== undefined;

/** The order numbers of the cards in a team whose result was lost. Sending the same team again brings the result and costs nothing. */
export function lostTeam(step: DelegateTaskDetailDTO): number[] {
  const lost = unanswered('doDelegateExplore', { ...placeOf(step), quickTimes: 0 });
  return lost ? lost.cardOrders.split(',').map(Number) : [];
}

/** Asks the server for the result of a survey or of a fight in the main story. */
export function explore(
  step: DelegateTaskDetailDTO,
  { cardOrders = '', quickTimes = 0 }: Way,
  success: (answer: Done<DelegateExploreResult>) => void,
): void {
  NetDao.doDelegateExplore({ ...placeOf(step), cardOrders, quickTimes }, { success });
}
