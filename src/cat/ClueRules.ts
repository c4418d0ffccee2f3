import { inTurn } from '../core/util/inTurn';
import type { ClueCaseDTO } from '../net/answers/cat';

/** Clues are missing, all are there, or its story can be read. What the server has not opened yet is none of these. */
export type CaseState = 'collecting' | 'breakable' | 'broken';

const whole: Partial<Record<number, CaseState>> = { 1: 'breakable', 2: 'broken' };

export const stateOf = ({ culeProcess, isLock }: Pick<ClueCaseDTO, 'culeProcess' | 'isLock'>): CaseState | undefined =>
  culeProcess < 100 ? 'collecting' : whole[isLock];

/** First what waits for her, last what is done. */
export const inOrder = (cases: readonly ClueCaseDTO[]): ClueCaseDTO[] => inTurn(cases, stateOf, ['breakable', 'collecting', 'broken']);

const LONGEST = 20;
const CUT = 15;

/** A long line ends early, but never within the place of a name. */
export function teaserOf(text: string): string {
  if (text.length <= LONGEST) return text;
  const torn = [...text.matchAll(/\[%\w+%\]/g)].find(({ index, 0: place }) => index < CUT && index + place.length > CUT);
  return `${text.slice(0, torn?.index ?? CUT)}......`;
}
