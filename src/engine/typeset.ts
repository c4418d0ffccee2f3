import { widthOf, type LetterStyle } from './letters';

/** A part of a text in one style, or an inline picture. */
export interface Piece {
  text: string;
  style: LetterStyle;
  picture?: { path: string; width: number; height: number };
  /** Address of a link. */
  link?: string;
}

/** The smallest unit for line breaks: a Latin word or a Chinese character. */
export interface Unit {
  text: string;
  piece: Piece;
  /** Index in the whole text. */
  at: number;
  x: number;
  width: number;
}

export interface Line {
  units: Unit[];
  x: number;
  y: number;
  /** Width of the line, without spaces at its end. */
  width: number;
  height: number;
}

const UNITS = /\n|[ \t]+|[\u0021-\u024f]+|[^]/gu;
/** Characters that may not start a line. */
const NO_START = '，。！？；：、”’）》】」』…—·～%,.!?;:)]}';
/** Characters that may not end a line. */
const NO_END = '“‘（《【「『([{';
const LATIN = /[\u0021-\u024f]/;

/** Share of the font size above the baseline. */
export const ASCENT = 0.88;

const blank = ({ text, piece }: Unit): boolean => !piece.picture && text.trim() === '';

function unitsOf(pieces: readonly Piece[]): Unit[] {
  const units: Unit[] = [];
  let at = 0;
  for (const piece of pieces) {
    for (const text of piece.picture ? [piece.text] : (piece.text.match(UNITS) ?? [])) {
      units.push({ text, piece, at, x: 0, width: piece.picture?.width ?? (text === '\n' ? 0 : widthOf(text, piece.style)) });
      at += text.length;
    }
  }
  return units;
}

/** Whether a line break between two units is forbidden. */
function clings(before: Unit, after: Unit): boolean {
  if (blank(before) || blank(after) || before.piece.picture || after.piece.picture) return false;
  const last = before.text.at(-1)!;
  const first = after.text[0]!;
  return NO_START.includes(first) || NO_END.includes(last) || (LATIN.test(last) && LATIN.test(first) && before.piece !== after.piece);
}

/** Splits a word that is longer than a line into its characters. */
function* lettersOf({ text, piece, at }: Unit): Generator<Unit> {
  for (const letter of text) {
    yield { text: letter, piece, at, x: 0, width: piece.picture?.width ?? widthOf(letter, piece.style) };
    at += letter.length;
  }
}

const sum = (units: readonly Unit[]): number => units.reduce((width, unit) => width + unit.width, 0);

/** Breaks a text into lines of a maximum width. Line breaks in the text are kept. */
export function typeset(pieces: readonly Piece[], { width = Infinity, leading = 0 } = {}): Line[] {
  const lines: Line[] = [];
  let line: Unit[] = [];
  let filled = 0;
  let style = pieces[0]?.style;

  const put = (units: readonly Unit[]): void => {
    for (const unit of units) {
      unit.x = filled;
      filled += unit.width;
      line.push(unit);
    }
  };
  const end = (): void => {
    const last = line.findLast(unit => !blank(unit));
    const height = Math.max(0, ...line.map(({ piece }) => piece.picture?.height ?? piece.style.size)) || (style?.size ?? 0);
    const above = lines.at(-1);
    lines.push({ units: line, x: 0, y: above ? above.y + above.height + leading : 0, width: last ? last.x + last.width : 0, height });
    line = [];
    filled = 0;
  };
  /** Adds units that belong together to this line or to the next. */
  const place = (word: readonly Unit[]): void => {
    if (filled + sum(word) <= width + 0.01) return put(word);
    if (line.length && blank(word[0]!)) return put(word); // spaces may exceed the line
    if (line.length) end();
    if (sum(word) <= width) return put(word);
    for (const unit of word) {
      for (const letter of lettersOf(unit)) {
        if (line.length && filled + letter.width > width) end();
        put([letter]);
      }
    }
  };

  const units = unitsOf(pieces);
  for (let i = 0; i < units.length;) {
    const first = units[i]!;
    style = first.piece.style;
    let next = i + 1;
    if (first.text === '\n') end();
    else {
      while (next < units.length && units[next]!.text !== '\n' && clings(units[next - 1]!, units[next]!)) next++;
      place(units.slice(i, next));
    }
    i = next;
  }
  end();
  return lines;
}

/** Arranges characters from top to bottom, in columns from right to left. */
export function typesetDown({ text, style }: Piece, { height = Infinity, leading = 0 } = {}): Line[] {
  const { size } = style;
  const step = size + leading;
  const most = Math.max(1, Math.floor((height + leading) / step));
  const lines: Line[] = [];
  let column = 0;
  let row = 0;
  let at = 0;
  for (const letter of text) {
    if (letter === '\n' || row === most) {
      column++;
      row = 0;
    }
    if (letter !== '\n') {
      const unit = { text: letter, piece: { text, style }, at, x: 0, width: widthOf(letter, style) };
      lines.push({ units: [unit], x: (size - unit.width) / 2 - column * step, y: row++ * step, width: unit.width, height: size });
    }
    at += letter.length;
  }
  for (const line of lines) line.x += column * step;
  return lines;
}

/** Size of all lines together. */
export const extentOf = (lines: readonly Line[]): { width: number; height: number } => ({
  width: Math.max(0, ...lines.map(line => line.x + line.width)),
  height: Math.max(0, ...lines.map(line => line.y + line.height)),
});
