import { GoodsType } from '../core/ids/GoodsType';
import type { Goods } from '../net/answers/base';

/** The activity points among rewards. */
export const activityIn = (goods: readonly Goods[]): number =>
  goods.reduce((sum, { type, num }) => sum + (type === GoodsType.HUOYUE ? num : 0), 0);

/** Progress towards each box, from 0 to 1, counted from the box before. */
export function countActivePro(active: number, needs: readonly number[]): number[] {
  const from = needs.findLast(need => need <= active) ?? 0;
  const next = needs.findIndex(need => need > active);
  return needs.map((need, i) => (need <= active ? 1 : i === next ? (active - from) / (need - from) : 0));
}
