import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Player } from '../machinery/Player';
import { typeOf } from './goods';

/** Clues in each case. */
const PIECES = 3;

const clues = Object.keys(goods)
  .map(Number)
  .filter(id => typeOf(id) === GoodsType.CLUE);

/** The clue ids of each case, by the case's number. */
export const cases: readonly (readonly number[])[] = Array.from({ length: clues.length / PIECES }, (_, i) =>
  clues.slice(i * PIECES, (i + 1) * PIECES),
);

export const hasClue = ({ goods: held }: Pick<Player, 'goods'>, id: number): boolean => (held[id] ?? 0) > 0;

/** The clues that the cat can find next: those missing in the first two incomplete cases. */
export function missingClues(player: Pick<Player, 'goods'>): number[] {
  const open = cases.map(clue => clue.filter(id => !hasClue(player, id))).filter(missing => missing.length);
  return open.slice(0, 2).flat();
}
