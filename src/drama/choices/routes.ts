/*
 * Rules that choose the next branch from the player's answers and results. Pure functions: `BranchRules` gets the facts, follows the result
 * and tells the server.
 */

import type { DramaItem } from '../../core/dramas/DramaItem';

/** The facts that the rules depend on. */
export interface Past {
  /** The answers since the last rule, and the right answers by the number of their list. */
  answers: readonly (string | number)[];
  right: (list: string) => readonly unknown[];
  /** Whether the last interactive scene was won, and how many dice duels. */
  hasWon: boolean;
  duels: number;
  /** Whether all graded questions were answered right. */
  isAllRight: boolean;
  /** Branches that the device has stored. */
  stored: (key: string) => string | undefined;
  /** Whether an answer of the main story was chosen. */
  took: (chapter: number, plotId: string) => boolean;
}

export interface Way {
  branch: string;
  /** The answer that is reported to the server, which may change a hero's affection. */
  feeling?: string | undefined;
  /** The key of a dead end, if the branch is one. */
  fatal?: string | undefined;
  /** Whether an interactive scene was won. */
  isSuccess?: boolean;
}

/** Branches with this prefix are results and no answers, so they change no affection. */
const isOutcome = (branch: string): boolean => branch.startsWith('result');
const feelingOf = (branch: string): string | undefined => (isOutcome(branch) ? undefined : branch);

/**
 * "wrong,right,1": compares the answers with list 1. "branch,branch": goes to that branch. "…,…,KEY,local": goes to the branch that the
 * device has stored.
 */
export function nextDrama([first, second, third = '', fourth, ...rest]: readonly string[], past: Past): Way | undefined {
  if (first && first === second) return { branch: first };
  if (!first || !second || rest.length) return undefined;
  if (fourth === 'local') return remembered(third, past);
  if (!third || fourth !== undefined) return undefined;
  const { answers } = past;
  const chosen = answers.length === 1 ? [first, second][Number(answers[0]) - 1] : undefined;
  if (chosen) return { branch: chosen, isSuccess: chosen === second };
  const right = past.right(third);
  const isSuccess = right.length > 0 && right.every((answer, i) => Number(answer) === Number(answers[i] ?? NaN));
  const branch = isSuccess ? second : first;
  return { branch, isSuccess, feeling: feelingOf(branch), fatal: feelingOf(branch) };
}

interface Memory {
  chapter: number;
  /** For each branch the answers that lead there. The first branch is the default. */
  branches: Readonly<Record<string, readonly string[]>>;
  isFelt?: true;
}

/** The chapter whose answer the rule "OPTION" uses. */
const OPTION_CHAPTER = 4;

const place = '2001001001001001001';
const meeting = '5001001001001001001';

/**
 * Choices that the device stores by these keys. When the player has made such a choice on another device, it is derived from the answers
 * that the server has stored for the chapter.
 */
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

/** The chapter of an answer of the main story: 1 for "10011"; 0 for answers of the heroes' stories. */
const chapterOf = (answer: string): number => Number(/^(10|[1-9])00/.exec(answer)?.[1] ?? 0);

/** The chapter whose answers a step needs from the server; 0 for none. */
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

/** Chooses the branch by a result: "lost,won" by the last interactive scene, "won,lost,dice" by dice duels, "…,…,OPTION" by an answer. */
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

/** Chooses the branch by the graded questions: "key when lost,key when won,branch when won,branch when lost". */
export function choiceDialogResult(fields: readonly string[], { isAllRight }: Past): Way | undefined {
  const [failed = '', won = '', success = '', failure = ''] = fields;
  if (fields.length !== 4) return undefined;
  return isAllRight ? { branch: success, feeling: won } : { branch: failure, feeling: failed, fatal: failed };
}
