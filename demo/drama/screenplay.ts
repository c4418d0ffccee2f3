/** Reads screenplays (../story/README.md describes the format). The meaning of their words is in words.ts. */

export interface Speech {
  kind: 'speech';
  /** The speaker, whose name stands before the colon; undefined for narration. */
  who?: string;
  /** Mood, gesture and voice of the speaker, in any order. */
  manner: readonly string[];
  text: string;
}

/** A stage direction. ［景：harbour，晨，雾］ has the words "harbour", "晨" and "雾". Text behind ｜ is a note for the author. */
export interface Direction {
  kind: 'direction';
  name: string;
  words: readonly string[];
  about: string;
}

export interface Line {
  does: Speech | Direction;
  /** Conditions: the line is played only if the option was taken, or only if it was not. */
  marks: readonly { option: string; taken: boolean }[];
  /** The result of the interactive scene above for which the line is played: 好, 坏, or what the player picked. */
  outcome?: string;
  /** The number of the line in its file. */
  at: number;
}

export interface Option {
  key: string;
  label: string;
}

/** A part of a section without questions: the beginning, the answer to a question, or what follows where branches meet. */
export interface Branch {
  /** The option that leads to this branch; "" for the beginning and where branches meet. */
  key: string;
  isDead: boolean;
  /** Whether the open branches of an earlier question meet at this one. */
  joins: boolean;
  lines: Line[];
  /** The options at the end of the branch. */
  question: Option[];
}

export interface Section {
  id: string;
  title: string;
  file: string;
  /** Texts of the section on the maps, by their keys. */
  texts: Record<string, string>;
  /** The short description in a list of monologues. */
  intro?: string;
  /** The gift at the end of the section (../files/res/json/gift). */
  gift?: number;
  branches: Branch[];
}

const people = ['[%NICK%]', '[%CAT%]', '林知远', '陆小川', '顾清晏', '秦朔', '阮月', '老邝', '赵婶', '守夜人', '猫', '？？？'];
const speech = /^(？？？|[^：，。！？…“”（）]{1,8})(?:（([^）]*)）)?：(.*)$/;
const heading = /^# (\d{3,}|[a-z]+(?:_\w+)+)(?: (.*))?$/;

/** Reads the sections of a file. Text before the first one is a note for the author. */
export function readScreenplay(file: string, text: string): Section[] {
  const rows = text.split('\n').map(row => row.trim());
  const named = rows.filter(row => row.startsWith('- 出场：')).flatMap(row => row.slice(5).split(/[、；，（）\s]/));
  const cast = new Set([...people, ...named]);
  const sections: Section[] = [];
  for (const [i, row] of rows.entries()) {
    const [isHeading, id, title = ''] = heading.exec(row) ?? [];
    if (isHeading) sections.push({ id: id!, title, file, texts: {}, branches: [newBranch({})] });
    else if (row && sections.length) readRow(sections.at(-1)!, row, { cast, at: i + 1 });
  }
  return sections;
}

const newBranch = (branch: Partial<Branch>): Branch => ({ key: '', isDead: false, joins: false, lines: [], question: [], ...branch });

function readRow(section: Section, row: string, { cast, at }: { cast: ReadonlySet<string>; at: number }): void {
  const [isBranch, dead, key] = /^## († ?)?(\S+)/.exec(row) ?? [];
  const [, option, label] = /^？ ?([^｜]+)｜(.+)$/.exec(row) ?? [];
  const branch = section.branches.at(-1)!;
  if (isBranch) section.branches.push(key === '汇合' ? newBranch({ joins: true }) : newBranch({ key: key!, isDead: Boolean(dead) }));
  else if (option) branch.question.push({ key: option, label: label! });
  else if (row.startsWith('- 地图：')) Object.assign(section.texts, textsOf(row.slice(5)));
  else if (row.startsWith('- 约会：')) section.texts[dateKey(section.id)] = row.slice(5);
  else if (row.startsWith('- 简介：')) section.intro = row.slice(5);
  else if (row.startsWith('- 礼物：')) section.gift = Number(row.slice(5));
  else if (!/^(- |→)/.test(row)) branch.lines.push(...readLine(row, cast).map(line => ({ ...line, at })));
}

const textsOf = (row: string): Record<string, string> =>
  Object.fromEntries(row.split('；').flatMap(part => (part.startsWith('lbl_') ? [part.split(' ') as [string, string]] : [])));

/** Text key of a date's title: fuyue_1_2_0 → goto_1_2. */
const dateKey = (id: string): string => id.replace(/^fuyue_(\d+_\d+)_\d+$/, 'goto_$1');

function readLine(row: string, cast: ReadonlySet<string>): Omit<Line, 'at'>[] {
  const marks: { option: string; taken: boolean }[] = [];
  let rest = row;
  for (let mark; (mark = /^〔(没选 )?([^〕]*)〕/.exec(rest)); rest = rest.slice(mark[0].length))
    marks.push({ option: mark[2]!, taken: !mark[1] });
  const [isOutcome, outcome] = /^——([^：]+)：(?=.)/.exec(rest) ?? [];
  if (isOutcome) rest = rest.slice(isOutcome.length);
  const common = { marks, ...(outcome && { outcome }) };
  if (rest.startsWith('［')) return directionsOf(rest).map(does => ({ does, ...common }));
  const [, who, manner, words] = speech.exec(rest) ?? [];
  const speaks = who !== undefined && (cast.has(who) || manner !== undefined);
  const does: Speech = speaks
    ? { kind: 'speech', who, manner: manner?.split('，') ?? [], text: words! }
    : { kind: 'speech', manner: [], text: rest };
  return [{ does, ...common }];
}

const directionsOf = (row: string): Direction[] =>
  [...row.matchAll(/［([^：］]*)：?([^］]*)］/g)].map(([, name, value]) => {
    const [words, about = ''] = value!.split('｜');
    return { kind: 'direction', name: name!, words: words ? words.split('，') : [], about };
  });
