import { goods } from '../../demo/goods';
import type { Goods } from '../../src/net/answers/base';
import { refuse } from '../machinery/refuse';

/** The price of a good, for `pay`. Refuses goods that are not for sale. */
export function priceOf(id: number): Goods[] {
  const { price } = goods[id] ?? refuse('1500001', `there is no good ${id}`);
  if (!price) return refuse('1500001', `${id} is not for sale`);
  return [{ ...price, id: price.type * 10_000 + 1 }];
}
