import { GoodsType } from '../core/ids/GoodsType';
import type { Goods } from '../net/answers/base';

/** What rewards add to the activity of the day and of the week. */
export const activityIn = (goods: readonly Goods[]): number =>
  goods.reduce((sum, { type, num }) => sum + (type === GoodsType.HUOYUE ? num : 0), 0);

/** How much of the way to each box lies behind her, from 0 to 1. */
export function countActivePro(active: number, needs: readonly number[]): number[] {
  const from = needs.findLast(need => need <= active) ?? 0;
  const next = needs.findIndex(need => need > active);
  return needs.map((need, i) => (need <= active ? 1 : i === next ? (active - from) / (need - from) : 0));
}
