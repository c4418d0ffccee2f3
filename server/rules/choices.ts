import type { Player } from '../machinery/Player';

declare module '../machinery/Player' {
  interface Player {
    /** The state of each answer in the main story, by id: currently chosen, replaced by another answer, or paid for but not chosen yet. */
    choices: Record<string, 'taken' | 'left' | 'bought'>;
  }
}

/**
 * The questions of the main story, by the section or answer that their ids begin with, with a sign for each answer: 1 to 4 raises the
 * affection of that hero, "i" the heroine's independence, "x" leads to a bad ending. Everybody who reads a section gets its questions, except
 * for those with a number before them: "21:ix" is asked only after answer 1 to question 2.
 */
const questions: Readonly<Record<string, string>> = {
  '100': '1x',
  '100100': 'ii i1 21:ix 31:ii',
  '100100100100': 'ii',
  '100100100100100': '33',
  '100100100100100100': '44',
  '100100100100100100100': '4i',
  '200': '13',
  '200100': 'ii',
  '200100100': 'x3 12:3x',
  '200100100100100100': '14 4i2 34',
  '300': '21',
  '300100100': 'ii',
  '300100100100100100': 'ii',
  '400': '22',
  '400100': '22',
  '400100100': 'x3',
  '400100100100': 'i2',
  '40010010010011': 'ii',
  '400100100100100': '22',
  '4001001001001111': '22',
  '4001001001001112': '22',
  '400100100100100100': '22',
  '500': '3x',
  '500100': '33',
  '500100100': '33 3i',
  '500100100100': '3x',
  '50010010010011': 'i3',
  '500100100100100': '33',
  '500100100100100100100': '3i',
  '600': 'ii ii',
  '600100': '1x',
  '600100100': '1x',
  '600100100100100': '11',
  '600100100100100100': 'ii ix',
  '600100100100100100100': 'ii',
  '700': 'ii ix',
  '700100': 'x4',
  '700100100': '4i',
  '700100100100100': '33',
  '700100100100100100': 'ii',
  '800100': 'ii',
  '800100100': 'ii',
  '800100100100': 'ix',
  '800100100100100': 'ix',
  '800100100100100100': 'ii',
  '900': 'ix',
  '900100': '142i',
  '900100100100': 'ii ix',
  '900100100100100100': 'ix 11:ii',
  '1000100100100': 'ix 11:ii',
  '1000100100100100100': '1234',
  '1000100100100100100100': 'iii1 i31i',
};

interface Answer {
  sign: string;
  /** The section or the answer after which the question comes up. */
  after: string;
}

/** The answers by id. An id consists of the section or answer that it begins with, the question's number and the answer's number. */
const answers = new Map<string, Answer>(
  Object.entries(questions).flatMap(([parent, all]) =>
    all.split(' ').flatMap((question, index) => {
      const [signs = '', before] = question.split(':').toReversed();
      const after = before ? `${parent}${before}` : parent;
      return Array.from(signs, (sign, answer) => [`${parent}${index + 1}${answer + 1}`, { sign, after }] as const);
    }),
  ),
);

export const allAnswers = (): string[] => [...answers.keys()];

export const isAnswer = (id: string): boolean => answers.has(id);

/** The section of an answer; undefined if the id is not an answer. */
export const sectionOf = (id: string): string | undefined => (isAnswer(id) ? /^(10|[1-9])00(100)*/.exec(id)?.[0] : undefined);

/** All answers to the same question. */
export const alternativesTo = (id: string): string[] => allAnswers().filter(other => other.slice(0, -1) === id.slice(0, -1));

/** Whether the player may give an answer: the first one to its question, or another one that she has paid for or given before. */
export const mayAnswer = ({ choices }: Player, id: string): boolean =>
  id in choices || !alternativesTo(id).some(other => choices[other] === 'taken');

/** The sign of an answer, as in `questions`. */
export const signOf = (id: string): string | undefined => answers.get(id)?.sign;

/** Leaves an answer, and all answers to questions that came up because of it. */
function leave(choices: Player['choices'], id: string): void {
  if (choices[id] !== 'taken') return;
  choices[id] = 'left';
  for (const other of Object.keys(choices)) if (answers.get(other)?.after === id) leave(choices, other);
}

/** Chooses an answer in place of the others to the same question. */
export function chooseAnswer({ choices }: Player, id: string): void {
  for (const other of alternativesTo(id)) if (other !== id) leave(choices, other);
  choices[id] = 'taken';
}

/** Answers to all questions of the given sections that avoid the bad endings. */
export function goodWay(sections: readonly string[]): Player['choices'] {
  const way: Player['choices'] = {};
  for (const [id, { sign, after }] of answers)
    if (sign !== 'x' && (sections.includes(after) || way[after]) && !alternativesTo(id).some(other => way[other])) way[id] = 'taken';
  return way;
}
