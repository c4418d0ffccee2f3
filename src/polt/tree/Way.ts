/**
 * The language of the choice trees in `trees.ts`. A chapter has seven sections; a section lists its texts and questions from left to right.
 * Ids of answers, keys of texts and all positions follow from the order.
 */

/** The text plates of an answer, as endings of their text keys: '' is the answer's own text, '_ex' a second text. */
export type Plates = readonly ('' | '_ex')[];
const one: Plates = [''];
export const ownFirst: Plates = ['', '_ex'];
export const ownLast: Plates = ['_ex', ''];

export interface Answer {
  /** The row in which the answer is drawn, counted downwards from its question; negative above the question. */
  row: number;
  plates: Plates;
  /** Where the answer leads: back to the main line, to an end, to the next section, or to another question. */
  goes: 'back' | 'end' | 'on' | Question;
  /** Whether the ids of the follow-up question begin with the id of this answer. By default they begin with the id of the section. */
  ownQuestion?: boolean;
}

export interface Question {
  /** The answers in the order of their numbers. */
  answers: readonly Answer[];
  /** Number of rows below the question at which the main line continues. */
  exit: number;
}

/**
 * A text on the main line of the tree, which every player has read. `ending` is the ending of its text key; by default these texts are
 * numbered.
 */
export interface Title {
  ending?: string;
}

export type Section = readonly (Title | Question)[];

export const question = (...answers: Answer[]): Question => ({ answers, exit: 0 });
export const back = (row: number): Answer => ({ row, plates: one, goes: 'back' });
export const end = (row: number, plates = ownLast): Answer => ({ row, plates, goes: 'end' });
/** An answer that ends the chapter. */
export const last = (row: number): Answer => ({ row, plates: one, goes: 'end' });
export const on = (row: number, plates = one): Answer => ({ row, plates, goes: 'on' });
export const leadsTo = (goes: Question, row: number, plates = one): Answer => ({ row, plates, goes });
export const title: Title = {};
