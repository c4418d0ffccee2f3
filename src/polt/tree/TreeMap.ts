import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Label } from '../../engine/Label';
import type { ChapterTreeMapDTO } from '../../net/answers/plot';
import { pressable } from '../../runTime/pressable';
import { plateKey, trees } from './trees';
import { BEND, INSET, LAP, TreeSheet, type Piece, type Place } from './TreeSheet';
import type { Answer, Question } from './Way';

/** Distance between two answers, one below the other. */
const ROW = 100;
const LINE = 50;
const BEGINNING: Place = { x: 57, y: 390 };

/** Everything that lights up when an answer was chosen. */
interface Taken {
  pieces: Piece[];
  labels: Label[];
  /**
   * The line to a pair of answers. With four answers the line branches twice: `stem` leads to the pair of this answer, `otherStem` to the
   * other pair.
   */
  stem?: Piece;
  otherStem?: Piece;
}

/** Position in a section while its tree is drawn. */
interface Course extends Place {
  section: string;
  questions: number;
  titles: number;
  /** The answer that leads to the next section; missing when every answer does. */
  leader?: Taken;
  /** The ends of the answers that rejoin the main line. */
  ends: (Place & { taken: Taken })[];
}

/** Id of a section: "100", "100100", "100100100" and so on for chapter 1. */
const sectionId = (chapter: number, index: number): string => `${chapter}00${'100'.repeat(index)}`;

/**
 * The choices of a chapter, from left to right. The common parts are lit, answers only when the server says that the player has chosen
 * them.
 */
export class TreeMap extends TreeSheet {
  private readonly answers = new Map<string, Taken>();
  /** The sections that can be read again. */
  private readonly open = new Set<string>();

  constructor(
    chapter: number,
    private readonly startChapter: (plotId: string) => void,
  ) {
    super();
    const sections = trees[chapter]!;
    let at = BEGINNING;
    for (const [index, section] of sections.entries()) {
      const course: Course = { ...at, section: sectionId(chapter, index), questions: 0, titles: 0, ends: [] };
      this.begin(course, index);
      for (const part of section) {
        if ('answers' in part) this.ask(course, part);
        else this.pass(course, part.ending);
      }
      if (index === sections.length - 1) break;
      const line = this.level(course, LINE);
      if (course.leader) course.leader.pieces.push(line);
      else this.light([line], true);
      at = { x: course.x - LAP, y: course.y };
    }
    this.size(Math.max(...this.children.map(({ x, width }) => x + width)) + 100, 720);
  }

  /** Lights the answers that the server reports as chosen. */
  refresh(rows: readonly ChapterTreeMapDTO[]): void {
    for (const { plotId, flag } of rows) {
      const id = plotId.includes('-') ? plotId.split('-')[1]! : plotId;
      this.open.add(id);
      const answer = this.answers.get(id);
      if (!answer) continue;
      const { pieces, labels, stem, otherStem } = answer;
      for (const label of labels) label.color = '#ffffff';
      this.light(pieces, flag === 1);
      if (flag !== 1 || !stem || !otherStem) continue;
      this.light([otherStem], false);
      this.light([stem], true);
    }
  }

  private begin(course: Course, index: number): void {
    const { section, x, y } = course;
    const marker = this.marker(course);
    marker.name = `img_start_${section}`;
    pressable(marker);
    marker.on('click', this, () => {
      if (this.open.has(section)) this.startChapter(section);
    });
    this.write(StringUtil.UtilText(`detail_polt_index_${index}`), x + 83, y - 18, { fontSize: 20, color: '#ffe2a8' });
    const name = this.write(StringUtil.UtilText(`lbl_start_${section}`), x + 83, y + 13);
    name.scale = Math.min(1, 124 / name.width);
    course.x += 155;
  }

  /** Draws a text on the main line of the tree, which every player has read. */
  private pass(course: Course, ending = course.titles ? `_ex_${course.titles}` : '_ex'): void {
    course.titles++;
    this.light([this.level(course, LINE), this.plate(course, StringUtil.UtilText(`lbl_start_${course.section}${ending}`))], true);
  }

  private ask(course: Course, question: Question): void {
    this.light([this.level(course, LINE)], true);
    course.ends = [];
    this.part(course, { ...course }, question, `${course.section}${++course.questions}`);
    if (!course.ends.length) return;
    const exit = { x: Math.max(...course.ends.map(({ x }) => x)) + LINE, y: course.y + question.exit * ROW };
    for (const { taken, ...from } of course.ends) taken.pieces.push(this.join(from, exit));
    Object.assign(course, exit);
  }

  /** Draws all answers to a question, and the questions behind them, which are lit with their answers. */
  private part(course: Course, at: Place, { answers }: Question, id: string, from?: Taken): void {
    const inner = answers.length === 4 ? [1, 2].map(index => at.y + answers[index]!.row * ROW) : [];
    const stems = inner.map(y => this.upright(at, y));
    answers.forEach((answer, index) => {
      const half = index < 2 ? 0 : 1;
      const taken: Taken = { pieces: [], labels: [], ...(stems.length && { stem: stems[half]!, otherStem: stems[1 - half]! }) };
      this.answers.set(`${id}${index + 1}`, taken);
      const way = { x: at.x + BEND - INSET - LAP, y: at.y + answer.row * ROW };
      taken.pieces.push(this.branchOff({ x: at.x, y: inner[half] ?? at.y }, way.y));
      this.answer(course, way, answer, `${id}${index + 1}`, taken);
    });
    const point = this.junction(at);
    if (from) from.pieces.push(point);
    else this.light([point], true);
  }

  private answer(course: Course, way: Place, { plates, goes, ownQuestion }: Answer, id: string, taken: Taken): void {
    plates.forEach((ending, index) => {
      if (index) taken.pieces.push(this.level(way, LINE));
      const isBadEnd = goes === 'end' && index === plates.length - 1 && DetailPoltQuery.Instance.checkErrorChoice(id);
      const plate = this.plate(way, StringUtil.UtilText(plateKey(id) + ending), isBadEnd);
      taken.pieces.push(plate);
      taken.labels.push(plate.label);
    });
    if (goes === 'end') return;
    if (goes === 'back') return void course.ends.push({ ...way, taken });
    if (goes === 'on') return void Object.assign(course, way, { leader: taken });
    taken.pieces.push(this.level(way, LINE));
    this.part(course, way, goes, ownQuestion ? `${id}1` : `${course.section}${++course.questions}`, taken);
  }
}
