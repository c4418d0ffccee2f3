import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { casesOf, stepOf, STEPS } from './commissions';
import { diamondChests, type Track } from './starTrack';
import { hasReached } from './story';

/** The player's progress in a case, on the primary and the senior level. */
export interface CaseFile {
  /** The stars that the player has won in each passed step; the best result counts. The first step without stars is open. */
  stars: [primary: number[], senior: number[]];
  /** The grade of the chosen solution; 0 before that. */
  truths: [primary: number, senior: number];
}

declare module '../machinery/Player' {
  interface Player {
    /** By type and case: "2_1" is the first case of type 2. */
    cases: Record<string, CaseFile>;
  }
}

/** The most stars of a case. */
const STARS = 2 * STEPS * 3;

/** The mental levels that open the commissions of type 1 to 4, after the story has introduced them. */
const opensAt = [1, 18, 15, 20];

export const isTypeOpen = (type: number, player: Player): boolean =>
  hasReached(player, type === 1 ? '2001001002' : '3001002') && player.user.mentalLevel >= opensAt[type - 1]!;

export const numbersTo = (last: number): number[] => Array.from({ length: last }, (_, before) => before + 1);

export const fileOf = ({ cases }: Player, type: number, id: number): CaseFile =>
  cases[`${type}_${id}`] ?? { stars: [[], []], truths: [0, 0] };

/** Whether a case is open: the one before must be solved on its primary level. */
export const isCaseOpen = (player: Player, type: number, id: number): boolean => id === 1 || fileOf(player, type, id - 1).truths[0] > 0;

/** The player's file of a case. Refuses a case or level that is still closed. */
export function openFile(player: Player, type: number, id: number, level = 1): CaseFile {
  stepOf(type, id, level, 1); // there must be such a case
  const file = fileOf(player, type, id);
  if (!isTypeOpen(type, player) || !isCaseOpen(player, type, id) || (level > 1 && !file.truths[0]))
    refuse('2200002', `case ${type}-${id} is closed on level ${level}`);
  return file;
}

/** Whether all steps of a level are passed but its solution is not chosen yet. */
const isSolvable = ({ stars, truths }: CaseFile): boolean => stars.some((steps, level) => steps.length === STEPS && !truths[level]);

export const hasSolvableCase = (player: Player, type: number): boolean =>
  numbersTo(casesOf(type)).some(id => isSolvable(fileOf(player, type, id)));

/** The chests of the first three cases, and one for all stars of each further case. */
const chestsFor = (cases: number): Track['chests'] => [
  ...diamondChests([6, 20], [18, 30], [36, 40], [60, 60], [84, 80], [108, 120]),
  ...diamondChests(
    ...numbersTo(cases)
      .slice(3)
      .map(id => [id * STARS, 120] as const),
  ),
];

export function caseTrack(player: Player, type: number): Track {
  const cases = casesOf(type);
  const won = numbersTo(cases).flatMap(id => fileOf(player, type, id).stars.flat());
  return { name: `commissions ${type}`, stars: won.reduce((sum, stars) => sum + stars, 0), most: cases * STARS, chests: chestsFor(cases) };
}
