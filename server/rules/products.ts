import type { Goods, LevelGains } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { count } from './counts';
import { grant } from './goods';
import { extend } from './passes';

/** A product for real money. Features offer products under `sells`; features/payment.ts delivers them. */
export interface Product {
  productId: string;
  productType: number;
  /** The price in fen. A price that the client sends is ignored. */
  money: number;
  showInfo: string;
  goods: Goods[];
  /** The pass of passes.ts that the product extends by a month. */
  pass?: string;
  /** The hero that the product belongs to, if any. */
  personId?: number;
}

/** A product that the player can buy now. Refuses any other. */
export const productOf = (player: Player, productId: string, world: World): Product =>
  world.sells.flatMap(sells => sells(player, world)).find(one => one.productId === productId) ??
  refuse('2600004', `nobody sells ${productId} to her`);

/** The name of the count of all paid money, in fen: `counted(player, PAID, world).ever`. */
export const PAID = 'money paid';

/** Hands out a paid product and counts the purchase under the product's id. */
export function deliver(player: Player, { productId, money, goods, pass, personId }: Product, world: World): LevelGains {
  count(player, productId, world);
  count(player, PAID, world, { num: money });
  if (pass) extend(player, pass, world);
  return grant(player, goods, world, personId);
}
