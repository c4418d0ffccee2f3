import type { Goods, LevelGains } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { count } from './counts';
import { grant } from './goods';
import { extend } from './passes';

/** Something that costs real money. The feature that offers it lists it under `sells`, and whoever takes the payment delivers it. */
export interface Product {
  productId: string;
  productType: number;
  /** Fen. What the client says that it costs doesn't count. */
  money: number;
  showInfo: string;
  goods: Goods[];
  /** One of passes.ts that runs a month longer with it. */
  pass?: string;
  /** Whose it is, where it belongs to one hero. */
  personId?: number;
}

/** What is offered to her now, or the end of the call. */
export const productOf = (player: Player, productId: string, world: World): Product =>
  world.sells.flatMap(sells => sells(player, world)).find(one => one.productId === productId) ??
  refuse('2600004', `nobody sells ${productId} to her`);

/** All the money that she has paid, in fen: `counted(player, PAID, world).ever`. */
export const PAID = 'money paid';

/** She has paid for it. How often she has bought it stands in her counts, by the product's id. */
export function deliver(player: Player, { productId, money, goods, pass, personId }: Product, world: World): LevelGains {
  count(player, productId, world);
  count(player, PAID, world, { num: money });
  if (pass) extend(player, pass, world);
  return grant(player, goods, world, personId);
}
