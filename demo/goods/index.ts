/**
 * All goods of the demo. A new one is a row in the file of its feature, under its id, and the id begins with its type
 * (src/core/ids/GoodsType.ts). Its texts and pictures are made from the row, and the server reads it.
 */
import type { GoodsType } from '../../src/core/ids/GoodsType';
import { gather, type Part } from '../pack/gather';
import type { Emoji } from '../pictures/recipes/icons';

export interface Good {
  name: string;
  /** What stands below its name. */
  says: string;
  icon: Icon;
  /** What one costs where it is sold. */
  price?: { type: GoodsType; num: number };
}

/** An open icon, or something drawn here (../pictures/goods.ts). */
export type Icon =
  | Emoji
  | 'tuna'
  | 'whistle'
  | { button: string }
  | { moonStone: string }
  | { feather: string }
  | { ticket: string; sign: 'heart' | 'moon' | 'star' };

export type Goods = Readonly<Record<number, Good>>;

const gathered = await gather(import.meta.glob<Part<Good>>(['./*.ts', '!./index.ts']));
export const goods: Goods = gathered.rows;
export const { errors } = gathered;
