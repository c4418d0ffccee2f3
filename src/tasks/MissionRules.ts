import { GoodsType } from '../core/ids/GoodsType';
import type { Goods } from '../net/answers/base';

/** Rows in the order of their states. One whose state is not named is left out. */
export const inTurn = <Row, State>(rows: readonly Row[], stateOf: (row: Row) => State, states: readonly State[]): Row[] =>
  states.flatMap(state => rows.filter(row => stateOf(row) === state));

/** What rewards add to the activity of the day and of the week. */
export const activityIn = (goods: readonly Goods[]): number =>
  goods.reduce((sum, { type, num }) => sum + (type === GoodsType.HUOYUE ? num : 0), 0);

/** How much of the way to each box lies behind her, from 0 to 1. */
export function countActivePro(active: number, needs: readonly number[]): number[] {
  const from = needs.findLast(need => need <= active) ?? 0;
  const next = needs.findIndex(need => need > active);
  return needs.map((need, i) => (need <= active ? 1 : i === next ? (active - from) / (need - from) : 0));
}
