/** Whether a clue can be read with this number of stars. */
export const isClear = (stars: number): boolean => stars >= 2;

/** The blur of a clue's text, strong enough to make it unreadable. */
export const blurOf = (stars: number): number => (isClear(stars) ? 0 : 20);

/** An answer to the question of a case. */
export interface DelegateTruthOption {
  choose: boolean;
  /** The grade of the answer: 1 perfect, 2 excellent, 3 ordinary. */
  result: number;
  /** The letter and text of the answer. */
  info: string;
  /** What has really happened; the same for all answers. */
  info_ex: string;
}

/** Parses the answers "2A：…|1B：…|3C：…". Entries without a grade are left out. */
export function readOptions(text: string): DelegateTruthOption[] {
  const entries = text
    .split('|')
    .map(entry => entry.trim())
    .filter(entry => /^[1-3]/.test(entry))
    .map(entry => ({ result: Number(entry[0]), info: entry.slice(1) }));
  const info_ex = entries.findLast(({ result, info }) => result === 1 && info.length > 3)?.info.slice(2) ?? '';
  return entries.map(entry => ({ ...entry, choose: false, info_ex }));
}
