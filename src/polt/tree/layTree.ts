import type { NodeDef } from '../../engine/view';
import {
  fromAnswer,
  isLevel,
  layers,
  level,
  plate,
  point,
  skinOf,
  START,
  startButton,
  toAnswer,
  upright,
  type Picture,
  type Place,
  type Text,
} from './pieces';
import type { Answer, Light, Part, Question, Tree } from './Tree';

/** Length of the lines between plates and points. */
const LINE = 50;
/** Distance from the main line to what lies below the screen. */
const BELOW_SCREEN = 660;

/** The end of an answer that leads back to the main line. */
interface End extends Place {
  /** The leftmost position at which the answer can meet the others. */
  meetsFrom: number;
  /** Names for the lines that lead on from here. */
  lines: string[];
  /** Height at which two of four answers meet before they meet the other two. */
  pairMeetsAt?: number;
}

/**
 * Name of the upright line that leads to two of four answers: `half` is 0 for the first two answers and 1 for the others. `question` is what
 * the ids of the answers begin with; its last digit counts the questions of the section.
 */
export const stemOf = (question: string, half: number): string => `img_${question.slice(0, -1)}${Number(question.at(-1)) * 2 - 1 + half}`;

/** Lays out the seven sections of a tree, each in its box. */
export function layTree(chapter: number, { sections, lights = {}, looks = {} }: Tree): NodeDef[] {
  const starts = sections.map(({ start: [x, y] }) => ({ x, y: y + START.line }));
  return sections.map(({ box: [x, y, width, height], parts }, index) => {
    const { pieces, texts } = new SectionPlan(`${chapter}00${'100'.repeat(index)}`, index, starts[index]!, starts[index + 1], parts);
    const inBox = <Piece extends Picture | Text>(piece: Piece): Piece => ({ ...piece, x: piece.x! - x, y: piece.y! - y });
    const labels = texts.map(text => inBox({ ...text, ...looks[text.name!] }));
    return {
      type: 'Box',
      tag: `section_${index + 1}`,
      x,
      y,
      ...(width && height && { width, height }),
      children: [
        ...pieces.map(piece => inBox(lit(piece, lights[piece.name!]))),
        { type: 'Box', name: `box_${index + 1}`, zOrder: layers.text, children: labels },
      ],
    };
  });
}

/** Lights a piece of the tree. If the piece is always light, it loses its name, by which the screen would darken it again. */
function lit(piece: Picture, light?: Light): Picture {
  if (!light) return piece;
  return { ...piece, skin: skinOf(piece.skin!, true), name: light === 'always' ? '' : piece.name! };
}

/** Lays out a section from left to right. */
class SectionPlan {
  readonly pieces: Picture[] = [];
  readonly texts: Text[] = [];
  /** The end of the main line. */
  private at: Place;
  /** What is special about the next line: its name, or "dark". */
  private nextLine = '';
  private questions = 0;
  private titles = 0;

  constructor(
    private readonly id: string,
    index: number,
    start: Place,
    /** The start of the next section, while the main line leads there. */
    private next: Place | undefined,
    parts: readonly Part[],
  ) {
    const { piece, texts } = startButton({ x: start.x, y: start.y - START.line }, id, index);
    this.pieces.push(piece);
    this.texts.push(...texts);
    // When two sections differ by a few points in height, the step lies where answers meet, or else behind the start button.
    const isStraight = next && isLevel(start, next) && !parts.some(hasMeeting);
    this.at = { x: start.x + START.to, y: isStraight ? next.y : start.y };
    for (const part of parts) this.lay(part);
    this.leadOn();
  }

  private lay(part: Part): void {
    if (part === 'below the screen') {
      this.leadOn();
      this.at = { x: this.at.x, y: this.at.y + BELOW_SCREEN };
    } else if ('line' in part) {
      this.nextLine = part.line;
    } else if ('title' in part) {
      const ending = part.ending ?? (this.titles ? `_ex_${this.titles}` : '_ex');
      this.titles++;
      this.mainLine(this.at.x + LINE);
      this.at = this.plate(this.at, part.title, `lbl_start_${this.id}${ending}`);
    } else this.ask(part);
  }

  /** Draws the main line up to a position. */
  private mainLine(toX: number): void {
    const line = level(this.at, toX);
    this.pieces.push(this.nextLine === 'dark' ? { ...line, skin: skinOf(line.skin!, false) } : { ...line, name: this.nextLine });
    this.nextLine = '';
    this.at = { x: toX, y: this.at.y };
  }

  /** Draws the main line to the next section, unless an answer leads there or the chapter ends. */
  private leadOn(): void {
    if (this.next) this.mainLine(this.next.x + START.from);
    this.next = undefined;
  }

  /** Asks a question on the main line. Behind it, the line has the height of the next section. */
  private ask(question: Question): void {
    this.mainLine(this.at.x + LINE);
    const id = `${this.id}${++this.questions}`;
    const { y } = this.at;
    const ends = this.answers(question, id, this.at, y);
    this.pieces.push(point(this.at));
    if (!ends.length) return void (this.next = undefined);
    this.at = this.meet(ends, this.next?.y ?? y);
    pairHeights(question).forEach((height, half) => this.pieces.push(upright(this.at, y + height, `${stemOf(id, half)}_ex`)));
    if (question.hasMeetingPoint) this.pieces.push(point(this.at));
  }

  /** Draws the answers to a question, and everything behind them. `mainY` is the height of the main line. */
  private answers(question: Question, id: string, at: Place, mainY: number): End[] {
    const pairs = pairHeights(question).map(height => mainY + height);
    pairs.forEach((y, half) => this.pieces.push(upright(at, y, stemOf(id, half))));
    return question.answers.flatMap((answer, index) => {
      const pairMeetsAt = pairs[index < 2 ? 0 : 1];
      const ends = this.answer(answer, `${id}${index + 1}`, { x: at.x, y: pairMeetsAt ?? at.y }, mainY);
      return pairMeetsAt === undefined ? ends : ends.map(end => ({ ...end, pairMeetsAt }));
    });
  }

  private answer({ height = 0, plates, leadsTo, ownQuestion, swapsLines }: Answer, id: string, from: Place, mainY: number): End[] {
    const lines = (swapsLines ? ['_ex', ''] : ['', '_ex', '_ex_1']).map(ending => `img_${id}${ending}`);
    const first = toAnswer(from, leadsTo === 'next' ? this.next!.y : mainY + height, lines.shift()!);
    this.pieces.push(first.piece);
    let at = first.end;
    const lead = (): void => {
      this.pieces.push(level(at, at.x + LINE, lines.shift()));
      at = { x: at.x + LINE, y: at.y };
    };
    plates.forEach(({ ending, textEnding, width }, index) => {
      if (index) lead();
      at = this.plate(at, width, `lbl_${id}${textEnding}`, `img_title_bg_${id}${ending}`);
    });
    if (typeof leadsTo === 'string') {
      if (leadsTo === 'back') return [{ ...at, meetsFrom: at.x + LINE, lines }];
      const { next } = this;
      if (leadsTo === 'next') this.pieces.push(level(at, next!.x + START.from, lines.shift()));
      if (leadsTo === 'below') this.pieces.push(fromAnswer(at, { x: next!.x + START.width / 2, y: next!.y + START.below }, lines.shift()));
      return [];
    }
    lead();
    this.pieces.push(point(at, `img_point_${id}`));
    const ends = this.answers(leadsTo, ownQuestion ? `${id}1` : `${this.id}${++this.questions}`, at, mainY);
    if (leadsTo.meetsAt === undefined) return ends;
    const meeting = this.meet(ends, mainY + leadsTo.meetsAt);
    return [{ ...meeting, meetsFrom: meeting.x, lines }];
  }

  /** Draws the lines from answers to the place where they meet. */
  private meet(ends: readonly End[], y: number): Place {
    const x = Math.max(...ends.map(({ meetsFrom }) => meetsFrom));
    for (const end of ends) this.pieces.push(fromAnswer(end, { x, y: end.pairMeetsAt ?? y }, end.lines.shift()));
    return { x, y };
  }

  private plate(at: Place, width: number, label: string, name?: string): Place {
    const { piece, text, end } = plate(at, width, label, name);
    this.pieces.push(piece);
    this.texts.push(text);
    return end;
  }
}

const hasMeeting = (part: Part): boolean =>
  typeof part === 'object' && 'answers' in part && part.answers.some(({ leadsTo }) => leadsTo === 'back');

/** Heights at which a line to two of four answers ends: those of the second and the third answer. */
const pairHeights = ({ answers }: Question): number[] => (answers.length === 4 ? [answers[1]!.height!, answers[2]!.height!] : []);
