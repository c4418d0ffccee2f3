import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import type { ChapterTreeMapDTO } from '../../net/answers/plot';
import { pressable } from '../../runTime/pressable';
import { plateKey, trees } from './trees';
import { BEND, INSET, LAP, MARKER, stemOf, TreeSheet, type Place } from './TreeSheet';
import type { Answer, Question, Title } from './Way';

/** Distance between two answers, one below the other. */
const ROW = 100;
const LINE = 50;
/** Distance of what is below the screen from the main line. */
const HIDDEN = 660;

/** The end of an answer that rejoins the main line. `meetsAt` is the leftmost place at which it can do so. */
interface End extends Place {
  id: string;
  meetsAt: number;
  /** With four answers: the height at which two of them come together. */
  stemEnd: number | undefined;
}

/** Position in a section while its tree is drawn. */
interface Course extends Place {
  section: string;
  questions: number;
  titles: number;
  /** The start of the next section; missing in the last one. */
  next: Place | undefined;
  /** The answer that leads to the next section; missing when every answer does. */
  leader?: string;
}

/** With four answers the line branches twice: the heights of the first and the second pair. */
const innerRows = ({ answers }: Question, y: number): number[] => (answers.length === 4 ? [1, 2].map(i => y + answers[i]!.row * ROW) : []);

/** Id of a section: "100", "100100", "100100100" and so on for chapter 1. */
const sectionId = (chapter: number, index: number): string => `${chapter}00${'100'.repeat(index)}`;

/**
 * The choices of a chapter, from left to right. The common parts are lit, answers only when the server says that the player has chosen
 * them.
 */
export class TreeMap extends TreeSheet {
  /** The sections that can be read again. */
  private readonly open = new Set<string>();

  constructor(
    chapter: number,
    private readonly startChapter: (plotId: string) => void,
  ) {
    super();
    const starts = trees[chapter]!.map(({ places: [, , x, y] }) => ({ x, y: y + MARKER.line }));
    for (const [index, { places, parts }] of trees[chapter]!.entries()) {
      const course: Course = { ...starts[index]!, section: sectionId(chapter, index), questions: 0, titles: 0, next: starts[index + 1] };
      this.openBox(index + 1, { x: places[0], y: places[1] });
      this.begin(course, index);
      for (const part of parts) {
        if (part === 'hidden') {
          this.lead(course);
          Object.assign(course, { x: course.x + LINE, y: course.y + HIDDEN, next: undefined });
        } else if (part === 'junction') this.light([this.junction({ x: course.x - LAP, y: course.y })], true);
        else if ('answers' in part) this.ask(course, part);
        else this.pass(course, part);
      }
      this.lead(course);
    }
    this.size(Math.max(...this.children.map(box => box.x + Math.max(...box.children.map(({ x, width }) => x + width)))) + 100, 720);
  }

  /** Lights the answers that the server reports as chosen. */
  refresh(rows: readonly ChapterTreeMapDTO[]): void {
    for (const { plotId, flag } of rows) {
      const id = plotId.includes('-') ? plotId.split('-')[1]! : plotId;
      this.open.add(id);
      this.lightAnswer(id, flag === 1);
    }
  }

  private begin(course: Course, index: number): void {
    const { section, x, y } = course;
    const marker = this.marker(course, section);
    pressable(marker);
    marker.on('click', this, () => {
      if (this.open.has(section)) this.startChapter(section);
    });
    const top = y - MARKER.line;
    this.write(`detail_polt_index_${index}`, x + 83, top + 49, { fontSize: 20, color: '#ffe2a8' });
    const name = this.write(`lbl_start_${section}`, x + 83, top + 80);
    name.scale = Math.min(1, 124 / name.width);
    course.x += 155;
  }

  /** Draws the line to the next section. */
  private lead({ next, leader, ...from }: Course): void {
    if (!next) return;
    const line = this.level(from, next.x + LAP - from.x);
    if (leader) this.connect(leader, line);
    else this.light([line], true);
  }

  /** Draws a text on the main line of the tree, which every player has read. */
  private pass(course: Course, { ending = course.titles ? `_ex_${course.titles}` : '_ex', width }: Title): void {
    course.titles++;
    this.light([this.level(course, LINE), this.plate(course, `lbl_start_${course.section}${ending}`, width)], true);
  }

  private ask(course: Course, question: Question): void {
    this.light([this.level(course, LINE)], true);
    const ends = this.part(course, { ...course }, question, `${course.section}${++course.questions}`);
    if (!ends.length) return;
    const exit = this.merge(ends, course.y + (question.exit ?? 0) * ROW);
    for (const [half, y] of innerRows(question, course.y).entries())
      this.call(`${stemOf(`${course.section}${course.questions}`, half)}_ex`, this.upright(exit, y));
    Object.assign(course, { x: exit.x + LAP, y: exit.y });
  }

  /** Draws the lines from the ends of answers to the place where they come together. */
  private merge(ends: readonly End[], y: number): Place {
    const exit = { x: Math.max(...ends.map(({ meetsAt }) => meetsAt)), y };
    for (const from of ends) this.connect(from.id, this.join(from, { x: exit.x, y: from.stemEnd ?? y }));
    return exit;
  }

  /** Draws all answers to a question, and the questions behind them, which are lit with their answers. */
  private part(course: Course, at: Place, question: Question, id: string, from?: string): End[] {
    const inner = innerRows(question, at.y);
    for (const [half, y] of inner.entries()) this.call(stemOf(id, half), this.upright(at, y));
    const ends = question.answers.flatMap((answer, index) => {
      const own = `${id}${index + 1}`;
      const way = { x: at.x + BEND - INSET - LAP, y: at.y + answer.row * ROW };
      const stemEnd = inner[index < 2 ? 0 : 1];
      this.connect(own, this.branchOff({ x: at.x, y: stemEnd ?? at.y }, way.y));
      return this.answer(course, way, answer, own).map(end => ({ ...end, stemEnd }));
    });
    const point = this.junction(at);
    if (from) this.call(`img_point_${from}`, point);
    else this.light([point], true);
    return ends;
  }

  private answer(course: Course, way: Place, { plates, goes, ownQuestion }: Answer, id: string): End[] {
    plates.forEach(({ ending, text, width }, index) => {
      if (index) this.connect(id, this.level(way, LINE));
      const isBadEnd = goes === 'end' && index === plates.length - 1 && DetailPoltQuery.Instance.checkErrorChoice(id);
      const plate = this.plate(way, `lbl_${id}${text}`, width, isBadEnd, plateKey(id) + text);
      this.call(`img_title_bg_${id}${ending}`, plate);
    });
    if (goes === 'end') return [];
    if (goes === 'back') return [{ ...way, id, meetsAt: way.x + LINE, stemEnd: undefined }];
    if (goes === 'on') Object.assign(course, way, { leader: id });
    if (goes === 'below') this.connect(id, this.join(way, { x: course.next!.x + MARKER.middle, y: course.next!.y + MARKER.below }));
    if (typeof goes === 'string') return [];
    this.connect(id, this.level(way, LINE));
    const ends = this.part(course, way, goes, ownQuestion ? `${id}1` : `${course.section}${++course.questions}`, id);
    if (goes.exit === undefined) return ends;
    const exit = this.merge(ends, way.y + goes.exit * ROW);
    return [{ ...exit, id, meetsAt: exit.x, stemEnd: undefined }];
  }
}
