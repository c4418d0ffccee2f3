/**
 * The language of the choice trees in `trees.ts`. A chapter has seven sections; a section lists its texts and questions from left to right.
 * Ids of answers, keys of texts and the places between the start buttons follow from the order.
 */

/** A text plate of an answer. The endings belong to its name and to the key of its text: '' is the answer's own, '_ex' the second. */
interface Plate {
  ending: '' | '_ex';
  text: '' | '_ex';
  width: number;
}
const own = (width: number): Plate => ({ ending: '', text: '', width });
const second = (width: number): Plate => ({ ending: '_ex', text: '_ex', width });
export const ownFirst = (width = 200, next = 200): Plate[] => [own(width), second(next)];
export const ownLast = (width = 200, next = 200): Plate[] => [second(width), own(next)];
/** Swaps the texts of two plates. */
export const crossed = (plates: readonly Plate[]): Plate[] => plates.map(plate => ({ ...plate, text: plate.ending ? '' : '_ex' }));

export interface Answer {
  /** The row in which the answer is drawn, counted downwards from its question; negative above the question. */
  row: number;
  plates: readonly Plate[];
  /**
   * Where the answer leads: back to the main line, to an end, to the next section, below everything else to the start of the next section,
   * or to another question.
   */
  goes: 'back' | 'end' | 'on' | 'below' | Question;
  /** Whether the ids of the follow-up question begin with the id of this answer. By default they begin with the id of the section. */
  ownQuestion?: boolean;
}

export interface Question {
  /** The answers in the order of their numbers. */
  answers: readonly Answer[];
  /**
   * Number of rows below the question at which its answers come together. By default those to a follow-up question come together with the
   * other answers to the first one.
   */
  exit?: number;
}

/** A text on the main line of the tree, which every player has read. By default the endings of their text keys are numbered. */
export interface Title {
  width: number;
  ending?: string;
}

export interface Section {
  /** Left and top of the section's box, and of its start button. */
  places: readonly [boxLeft: number, boxTop: number, startLeft: number, startTop: number];
  /** `junction` is a point on the main line, `hidden` puts what follows below the screen. */
  parts: readonly (Title | Question | 'junction' | 'hidden')[];
}

/** The width of a single plate, or two plates. */
type Plates = number | readonly Plate[];
const answer =
  (goes: Answer['goes'], usual: Plates = 200) =>
  (row: number, plates = usual): Answer => ({ row, plates: typeof plates === 'number' ? [own(plates)] : plates, goes });

export const section =
  (...places: Section['places']) =>
  (...parts: Section['parts']): Section => ({ places, parts });
export const title = (width = 200, ending?: string): Title => ({ width, ...(ending && { ending }) });
export const question = (...answers: Answer[]): Question => ({ answers });
export const back = answer('back');
export const on = answer('on');
export const below = answer('below');
export const end = answer('end', ownLast());
/** An answer that ends the chapter. */
export const last = answer('end');
export const leadsTo = (goes: Question, row: number, plates?: Plates): Answer => answer(goes)(row, plates);
/** Like `leadsTo`, for a question whose ids begin with the id of this answer. */
export const leadsToOwn = (...way: Parameters<typeof leadsTo>): Answer => ({ ...leadsTo(...way), ownQuestion: true });
/** Two answers that come together again. */
export const two = (upper = 200, lower = upper): Question => question(back(-1, upper), back(1, lower));
