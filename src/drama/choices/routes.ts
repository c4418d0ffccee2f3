/*
 * Where a routing step leads. Its rule is a list of branches and keys; what she has answered and done before decides. Nothing here
 * knows the stage: `BranchRules` asks, follows the way and tells the server.
 */

import type { DramaItem } from '../../core/dramas/DramaItem';

/** What the rules go by. */
export interface Past {
  /** Her answers since the last rule, and the right ones by the number of their list. */
  answers: readonly (string | number)[];
  right: (list: string) => readonly unknown[];
  /** How the last little scene has ended, and how many dice duels she has won. */
  hasWon: boolean;
  duels: number;
  /** No answer to a graded question was wrong. */
  isAllRight: boolean;
  /** Branches that the device remembers. */
  stored: (key: string) => string | undefined;
  /** Whether she took an answer of the main story. */
  took: (chapter: number, plotId: string) => boolean;
}

export interface Way {
  branch: string;
  /** What the server hears of it: it may please somebody. */
  feeling?: string | undefined;
  /** When it leads to a dead end, this key names it. */
  fatal?: string | undefined;
  /** A little scene has ended well or badly. */
  isSuccess?: boolean;
}

/** Branches of this name are no answers, and please nobody. */
const isOutcome = (branch: string): boolean => branch.startsWith('result');
const feelingOf = (branch: string): string | undefined => (isOutcome(branch) ? undefined : branch);

/** "wrong,right,1": the answers are compared with a list. "branch,branch" leads there. "…,…,KEY,local" asks the device. */
export function nextDrama([first, second, third = '', fourth, ...rest]: readonly string[], past: Past): Way | undefined {
  if (first && first === second) return { branch: first };
  if (!first || !second || rest.length) return undefined;
  if (fourth === 'local') return remembered(third, past);
  if (!third || fourth !== undefined) return undefined;
  const { answers } = past;
  const chosen = answers.length === 1 ? [first, second][Number(answers[0]) - 1] : undefined;
  if (chosen) return { branch: chosen };
  const right = past.right(third);
  const isSuccess = right.length > 0 && right.every((answer, i) => Number(answer) === Number(answers[i] ?? NaN));
  const branch = isSuccess ? second : first;
  return { branch, isSuccess, feeling: feelingOf(branch), fatal: feelingOf(branch) };
}

interface Memory {
  chapter: number;
  /** By branch, the answers that lead there. The first branch also serves when she took none of them. */
  branches: Readonly<Record<string, readonly string[]>>;
  isFelt?: true;
}

/** "OPTION" asks for an answer that she has given here. */
const OPTION_CHAPTER = 4;

const place = '2001001001001001001';
const meeting = '5001001001001001001';

/** For a device that remembers nothing, because she has read those sections elsewhere. */
const memories: Readonly<Record<string, Memory>> = {
  CHOOSE_PLACE: {
    chapter: 2,
    branches: {
      '20010010010010010010011': [`${place}111`],
      '20010010010010010010012': [`${place}112`],
      '20010010010010010010013': [`${place}211`],
      '20010010010010010010014': [`${place}212`],
    },
  },
  CHOOSE_ROLE: {
    chapter: 5,
    branches: {
      CORIATH: [`${meeting}1`, `${meeting}2`],
      TESVARO: [`${meeting}3`, `${meeting}4`],
      DELMUNE: [`${meeting}5`, `${meeting}6`],
      AMBREL: [`${meeting}7`, `${meeting}8`],
    },
    isFelt: true,
  },
  CHOOSE_ROLE_3: { chapter: 3, branches: { AMBREL: ['30011'], CORIATH: ['30012'], TESVARO: ['30013'], DELMUNE: ['30014'] } },
  CHOOSE_ROLE_9: { chapter: 9, branches: { AMBREL: ['90010014'], CORIATH: ['90010013'], TESVARO: ['90010011'], DELMUNE: ['90010012'] } },
};

/** The chapter of an answer of the main story: "10011" is in chapter 1. Heroes' stories have none. */
const chapterOf = (answer: string): number => Number(/^(10|[1-9])00/.exec(answer)?.[1] ?? 0);

/** The chapter of the main story about whose answers a rule asks the server; 0 for none. */
export function chapterAsked({ nextDrama, netDrama, resultDrama }: DramaItem, stored: Past['stored']): number {
  if (netDrama !== undefined) return chapterOf(netDrama.split(',')[2] ?? '');
  const [, , key = '', how] = nextDrama?.split(',') ?? [];
  if (how === 'local' && !stored(key)) return memories[key]?.chapter ?? 0;
  return resultDrama?.split(',')[2] === 'OPTION' ? OPTION_CHAPTER : 0;
}

function remembered(key: string, { stored, took }: Past): Way | undefined {
  const known = stored(key);
  if (known) return { branch: known };
  const memory = memories[key];
  if (!memory) return undefined;
  const ways = Object.entries(memory.branches);
  const [branch] = ways.find(([, answers]) => answers.some(answer => took(memory.chapter, answer))) ?? ways[0]!;
  return { branch, feeling: memory.isFelt && branch };
}

/** "failed,won" goes by the last little scene, "won,failed,dice" by the duels, "…,…,OPTION" by what she took in chapter 4. */
export function resultDrama([first, second, third, ...rest]: readonly string[], { hasWon, duels, took }: Past): Way | undefined {
  if (!first || !second || rest.length) return undefined;
  if (third === undefined) {
    const branch = hasWon ? second : first;
    return { branch, isSuccess: hasWon, feeling: feelingOf(branch) };
  }
  if (third === 'dice') {
    const isSuccess = duels >= 2;
    return { branch: isSuccess ? first : second, isSuccess, feeling: isSuccess ? '40010010010011' : '40010010010012' };
  }
  if (third !== 'OPTION') return undefined;
  return { branch: !took(OPTION_CHAPTER, '40011') && took(OPTION_CHAPTER, '40012') ? '40012' : '40011' };
}

/** "failure key,success key,success,failure". */
export function choiceDialogResult(fields: readonly string[], { isAllRight }: Past): Way | undefined {
  const [failed = '', won = '', success = '', failure = ''] = fields;
  if (fields.length !== 4) return undefined;
  return isAllRight ? { branch: success, feeling: won } : { branch: failure, feeling: failed, fatal: failed };
}
