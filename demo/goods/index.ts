/**
 * All goods of the demo. A new one is a row in the file of its feature. Its id begins with its type (src/core/ids/GoodsType.ts). Its texts
 * and pictures are made from the row, the server reads it too, and the test players `mid` and `late` own some at once.
 */
import { GoodsType } from '../../src/core/ids/GoodsType';
import { goodFolder } from '../../src/core/tables/goodFolders';
import { gather, type Part } from '../pack/gather';
import type { Emoji } from '../pictures/recipes/icons';
import type { Drawn } from '../pictures/goods';

interface Good {
  name: string;
  /** The description below the name. */
  says: string;
  icon: Icon;
  /** The price of one piece, where it is sold. */
  price?: { type: GoodsType; num: number };
}

/** An icon from one of the open icon sets, or a picture drawn by the demo (../pictures/goods.ts). */
export type Icon =
  | Emoji
  | 'tuna'
  | { button: string }
  | { drawn: Drawn }
  | { moonStone: string }
  | { feather: string }
  | { ticket: string; sign: 'heart' | 'moon' | 'star' };

export type Goods = Readonly<Record<number, Good>>;

const gathered = await gather(import.meta.glob<Part<Good>>(['./*.ts', '!./index.ts']));
export const goods: Goods = gathered.rows;
export const { errors } = gathered;

const isOf = (type: GoodsType, id: string): boolean => id.startsWith(`${type}`);
export const isClue = (id: string): boolean => isOf(GoodsType.CLUE, id);

/** The game finds clues and cat food in its table of pictures. The paths of other goods follow from their ids. */
export const isLookedUp = (id: string): boolean => isClue(id) || isOf(GoodsType.CAT_FOOD, id);

const folderOf = (id: string): string | undefined => (isOf(GoodsType.CAT_FOOD, id) ? 'cat' : goodFolder(Number(id)));
export const pictureOf = (id: string): string => `res/image/goods/${[folderOf(id), id].filter(Boolean).join('/')}.png`;
