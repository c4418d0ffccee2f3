/**
 * The words in which `trees.ts` describes the choice trees. A tree has seven sections, and a section lists from left to right what stands on
 * its main line: titles and questions. `layTree.ts` finds the names and places of all pieces from this order.
 *
 * For example, `title(250), question(back(-100, 300), deadEnd(190))` is a text on a plate 250 points wide, and a question with two answers.
 * The first answer lies 100 points above the main line, on a plate 300 points wide, and leads back to the line. The second one lies 190
 * points below the line and leads to a dead end. All heights are counted from the main line.
 */
import type { LabelLook } from '../../engine/Label';

/** A text plate of an answer. An answer has one or two plates; the names of the second plate and of the second text end with "_ex". */
interface Plate {
  ending: '' | '_ex';
  textEnding: '' | '_ex';
  width: number;
}

/** Where an answer leads: back to the main line, to a dead end, to the next section, or below everything else to the next section. */
type Goal = 'back' | 'end' | 'next' | 'below';

export interface Answer {
  /** Height of the answer. An answer that leads to the next section has the height of that section. */
  height?: number;
  plates: readonly Plate[];
  leadsTo: Goal | Question;
  /** Whether the ids in the question behind this answer begin with the id of the answer. By default they begin with that of the section. */
  ownQuestion?: true;
  /** Whether the first two lines of the answer have exchanged their names. */
  swapsLines?: true;
}

export interface Question {
  /** The answers in the order of their numbers. */
  answers: readonly Answer[];
  /**
   * Only for a question behind an answer: the height at which its answers meet. By default they lead to the place where the answers to the
   * first question meet.
   */
  meetsAt?: number;
  /** Whether a point marks the place where the answers meet. */
  hasMeetingPoint?: true;
}

/** A text on the main line. By default the names of these texts end with "_ex", "_ex_1", "_ex_2" and so on. */
interface Title {
  title: number;
  ending: string | undefined;
}

/** Describes the next line of the main line, if it differs from the others, which are light and have no names. */
interface LineLook {
  line: 'dark' | `img_line_${string}`;
}

/** `below the screen` hides everything that follows. */
export type Part = Title | Question | LineLook | 'below the screen';

export interface Section {
  /** The box around the section. Without a size it is as large as its content. */
  box: readonly [x: number, y: number, width?: number, height?: number];
  /** The start button: left and top in the panel. */
  start: readonly [x: number, y: number];
  parts: readonly Part[];
}

/**
 * When a piece is drawn light although the player has not chosen its answer: `first` until the server has sent the player's choices,
 * `always` for every player.
 */
export type Light = 'first' | 'always';

export interface Tree {
  /** Name of the view, without its folder. */
  view: string;
  /** Distance between the upper edges of the view and of the scrolling panel. */
  top?: number;
  sections: readonly Section[];
  /** Pieces that are light although the others are dark, by name. */
  lights?: Readonly<Record<string, Light>>;
  /** Texts with another colour or size than the others, by name. */
  looks?: Readonly<Record<string, Partial<Pick<LabelLook, 'color' | 'fontSize'>>>>;
}

export const section =
  (box: Section['box'], start: Section['start']) =>
  (...parts: Part[]): Section => ({ box, start, parts });
export const title = (width = 200, ending?: string): Title => ({ title: width, ending });
export const line = (look: LineLook['line']): LineLook => ({ line: look });
export const question = (...answers: Answer[]): Question => ({ answers });

const own = (width: number): Plate => ({ ending: '', textEnding: '', width });
const second = (width: number): Plate => ({ ending: '_ex', textEnding: '_ex', width });
/** Two plates of an answer, from left to right: `ownFirst` begins with the answer's own plate, `ownLast` ends with it. */
export const ownFirst = (width = 200, next = 200): Plate[] => [own(width), second(next)];
export const ownLast = (width = 200, next = 200): Plate[] => [second(width), own(next)];
/** Exchanges the texts of two plates. */
export const crossed = (plates: readonly Plate[]): Plate[] =>
  plates.map(plate => ({ ...plate, textEnding: plate.textEnding ? '' : '_ex' }));

/** The width of a single plate, or two plates. */
type Plates = number | readonly Plate[];
const platesOf = (plates: Plates): readonly Plate[] => (typeof plates === 'number' ? [own(plates)] : plates);

const leadingTo =
  (goal: Goal, usual: Plates = 200) =>
  (height: number, plates = usual): Answer => ({ height, plates: platesOf(plates), leadsTo: goal });
/** An answer that leads back to the main line. */
export const back = leadingTo('back');
/** An answer that leads to a dead end, with two plates. */
export const deadEnd = leadingTo('end', ownLast());
/** An answer that ends the chapter. */
export const last = leadingTo('end');
/** An answer whose line runs below everything else to the start of the next section. */
export const below = leadingTo('below');
/** An answer that is the only way to the next section. It lies at the height of that section. */
export const toNext = (plates: Plates = 200): Answer => ({ plates: platesOf(plates), leadsTo: 'next' });
/** An answer with another question behind it. */
export const leadsTo = (height: number, plates: Plates, next: Question): Answer => ({ height, plates: platesOf(plates), leadsTo: next });
/** Like `leadsTo`, for a question whose ids begin with the id of this answer. */
export const leadsToOwn = (...answer: Parameters<typeof leadsTo>): Answer => ({ ...leadsTo(...answer), ownQuestion: true });
/** An answer whose first two lines have exchanged their names: the first one ends with "_ex", the second one doesn't. */
export const swapped = (answer: Answer): Answer => ({ ...answer, swapsLines: true });

/** Two answers that lead back to the main line, one above and one below it. */
export const two = (upper = 200, lower = upper): Question => question(back(-100, upper), back(100, lower));
/** Two answers that end the chapter. */
export const parting = (width: number): Question => question(last(-100, width), last(100, width));
/** Four answers of the same kind. */
export const four = (kind: typeof back, ...heights: [number, number, number, number]): Question =>
  question(...heights.map(height => kind(height, 150)));
export const withMeetingPoint = (asked: Question): Question => ({ ...asked, hasMeetingPoint: true });
