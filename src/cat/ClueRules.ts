import { sortByState } from '../core/util/sortByState';
import type { ClueCaseDTO } from '../net/answers/cat';

/**
 * State of a case: clues are missing, all clues are found, or the case is solved and its story can be read. `caseStateOf` is undefined for a
 * case that the server has not opened yet.
 */
export type CaseState = 'collecting' | 'solvable' | 'solved';

const whole: Partial<Record<number, CaseState>> = { 1: 'solvable', 2: 'solved' };

export const caseStateOf = ({ culeProcess, isLock }: Pick<ClueCaseDTO, 'culeProcess' | 'isLock'>): CaseState | undefined =>
  culeProcess < 100 ? 'collecting' : whole[isLock];

/** Sorts the cases: first those that can be solved, last the solved ones. */
export const inOrder = (cases: readonly ClueCaseDTO[]): ClueCaseDTO[] =>
  sortByState(cases, caseStateOf, ['solvable', 'collecting', 'solved']);

const MAX_LENGTH = 20;
const CUT = 15;

/** Shortens a long text, but never within the placeholder for a name. */
export function teaserOf(text: string): string {
  if (text.length <= MAX_LENGTH) return text;
  const cutPlaceholder = [...text.matchAll(/\[%\w+%\]/g)].find(({ index, 0: place }) => index < CUT && index + place.length > CUT);
  return `${text.slice(0, cutPlaceholder?.index ?? CUT)}......`;
}
