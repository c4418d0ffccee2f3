import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { CASES, STEPS, stepOf } from './commissions';
import { diamondChests, type Track } from './starTrack';
import { hasReached } from './story';

/** What she has found out in a case, first on its primary and then on its senior level. */
export interface CaseFile {
  /** The best of each step that she has passed: the next one is open. */
  stars: [primary: number[], senior: number[]];
  /** The grade of the truth that she has chosen, 0 before that. */
  truths: [primary: number, senior: number];
}

declare module '../machinery/Player' {
  interface Player {
    /** By type and case: "2_1" is the first case of type 2. */
    cases: Record<string, CaseFile>;
  }
}

/** The mental levels that open commissions of type 1 to 4, once the story has come to them. */
const opensAt = [1, 18, 15, 20];

export const isTypeOpen = (type: number, player: Player): boolean =>
  hasReached(player, type === 1 ? '2001001002' : '3001002') && player.user.mentalLevel >= opensAt[type - 1]!;

export const numbersTo = (last: number): number[] => Array.from({ length: last }, (_, before) => before + 1);

export const fileOf = ({ cases }: Player, type: number, id: number): CaseFile =>
  cases[`${type}_${id}`] ?? { stars: [[], []], truths: [0, 0] };

/** The truth of a case, on its primary level, opens the next one. */
export const isCaseOpen = (player: Player, type: number, id: number): boolean => id === 1 || fileOf(player, type, id - 1).truths[0] > 0;

/** Her file of a case. One that she may not work on yet, on this level, ends the call. */
export function openFile(player: Player, type: number, id: number, level = 1): CaseFile {
  stepOf(type, id, level, 1); // there must be such a case
  const file = fileOf(player, type, id);
  if (!isTypeOpen(type, player) || !isCaseOpen(player, type, id) || (level > 1 && !file.truths[0]))
    refuse('2200002', `case ${type}-${id} is closed on level ${level}`);
  return file;
}

/** All clues of a level lie on the table, and she has not said what they mean. */
const isRipe = ({ stars, truths }: CaseFile): boolean => stars.some((steps, level) => steps.length === STEPS && !truths[level]);

export const hasRipeCase = (player: Player, type: number): boolean => numbersTo(CASES).some(id => isRipe(fileOf(player, type, id)));

export function caseTrack(player: Player, type: number): Track {
  if (!opensAt[type - 1]) refuse('2200001', `there are no commissions of type ${type}`);
  const won = numbersTo(CASES).flatMap(id => fileOf(player, type, id).stars.flat());
  return {
    name: `commissions ${type}`,
    stars: won.reduce((sum, stars) => sum + stars, 0),
    most: CASES * 2 * STEPS * 3,
    chests: diamondChests([6, 20], [18, 30], [36, 40], [60, 60], [84, 80], [108, 120]),
  };
}
