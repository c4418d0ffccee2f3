/**
 * How the trees of choices are written down. A chapter is seven sections; a section is what lies along its way, from its start to the
 * start of the next one. Everything else follows from the order: the ids of the answers, the keys of the texts, and the places, since
 * a way is as long as its texts.
 */

/** Which texts stand on the plates of an answer: its own one, and a second one. */
export type Plates = readonly ('' | '_ex')[];
const one: Plates = [''];
export const ownFirst: Plates = ['', '_ex'];
export const ownLast: Plates = ['_ex', ''];

export interface Answer {
  /** How far below the question its way runs, in rows; above it when negative. */
  row: number;
  plates: Plates;
  /** It comes back to the common way, ends for good, goes on as the way into the next section, or leads to a further question. */
  goes: 'back' | 'end' | 'on' | Question;
  /** The further question has its number from this answer, not from the section. */
  ownQuestion?: boolean;
}

export interface Question {
  /** In the order of their numbers. */
  answers: readonly Answer[];
  /** How far below the question the common way goes on. */
  exit: number;
}

/** A text that everybody passes; its key ends with this. Without an ending they are counted. */
export interface Title {
  ending?: string;
}

export type Section = readonly (Title | Question)[];

export const question = (...answers: Answer[]): Question => ({ answers, exit: 0 });
export const back = (row: number): Answer => ({ row, plates: one, goes: 'back' });
export const end = (row: number, plates = ownLast): Answer => ({ row, plates, goes: 'end' });
/** The last words of a chapter. */
export const last = (row: number): Answer => ({ row, plates: one, goes: 'end' });
export const on = (row: number, plates = one): Answer => ({ row, plates, goes: 'on' });
export const leadsTo = (goes: Question, row: number, plates = one): Answer => ({ row, plates, goes });
export const title: Title = {};
