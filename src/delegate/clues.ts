/** A clue that was found with so many stars can be read. */
export const isClear = (stars: number): boolean => stars >= 2;

/** Wide enough that no letter can be guessed. */
export const blurOf = (stars: number): number => (isClear(stars) ? 0 : 20);

/** One answer to the question of a case. */
export interface DelegateTruthOption {
  choose: boolean;
  /** 1 perfect, 2 excellent, 3 ordinary. */
  result: number;
  /** Its letter and what it says. */
  info: string;
  /** What has really happened: the same for all of them. */
  info_ex: string;
}

/** The texts have all answers in one line, "2A：…|1B：…|3C：…". What has no grade is no answer. */
export function readOptions(text: string): DelegateTruthOption[] {
  const entries = text
    .split('|')
    .map(entry => entry.trim())
    .filter(entry => /^[1-3]/.test(entry))
    .map(entry => ({ result: Number(entry[0]), info: entry.slice(1) }));
  const info_ex = entries.findLast(({ result, info }) => result === 1 && info.length > 3)?.info.slice(2) ?? '';
  return entries.map(entry => ({ ...entry, choose: false, info_ex }));
}
