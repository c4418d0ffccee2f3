import type { LetterStyle } from './letters';
import type { Piece } from './typeset';

type Values = Record<string, string | undefined>;

const TAGS = /<!--[^]*?-->|<(style|script)\b[^]*?<\/\1\s*>|<(\/?)([a-z][a-z0-9]*)([^>]*)>/gi;
const VALUES = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
const ENTITIES: Values = { nbsp: ' ', lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
/** Tags that start and end on a new line. */
const BLOCKS = new Set(['p', 'div']);
const WIDE = /[\u2e80-\uffff]/;

const decode = (text: string): string =>
  text.replace(/&(#?\w+);/g, (whole, name: string) => {
    if (!name.startsWith('#')) return ENTITIES[name.toLowerCase()] ?? whole;
    const code = Number(name.replace('#', '').replace(/^x/i, '0x'));
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });

/** Replaces white space by a single space, as HTML does. A line break between Chinese characters is removed. */
const collapse = (text: string): string =>
  text.replace(/\s+/g, (blank, at: number) => {
    const wide = WIDE.test(text[at - 1] ?? '') || WIDE.test(text[at + blank.length] ?? '');
    return wide && blank.includes('\n') ? '' : ' ';
  });

/** The attributes of a tag, including the rules of its `style`. */
function valuesOf(text: string): Values {
  const values: Values = {};
  for (const [, name = '', ...found] of text.matchAll(VALUES))
    values[name.toLowerCase()] = decode(found.find(value => value !== undefined) ?? '');
  for (const rule of (values['style'] ?? '').split(';')) {
    const [name = '', value] = rule.split(':').map(part => part.trim());
    if (value) values[name.toLowerCase()] = value;
  }
  return values;
}

const sizeOf = (text: string | undefined): number | undefined => {
  const size = Number.parseFloat(text ?? '');
  return size > 0 ? size : undefined;
};

/** The text style within a tag. */
function restyle(style: LetterStyle, tag: string, values: Values): LetterStyle {
  const {
    color,
    face,
    size,
    'font-family': family,
    'font-size': fontSize,
    'font-weight': weight = '',
    'font-style': slant,
    'text-decoration': lines = '',
  } = values;
  const changed: LetterStyle = {
    ...style,
    color: color ?? style.color,
    font: face ?? family ?? style.font,
    size: sizeOf(size ?? fontSize) ?? style.size,
  };
  if (tag === 'b' || tag === 'strong' || /^(bold|[6-9]00)/.test(weight)) changed.bold = true;
  if (tag === 'i' || tag === 'em' || slant === 'italic') changed.italic = true;
  if (tag === 'u' || tag === 'a' || lines.includes('underline')) changed.underline = true;
  if (tag === 's' || lines.includes('line-through')) changed.strikeThrough = true;
  return changed;
}

/**
 * Parses a text with tags into pieces. Supported are span, font, a, b, i, u, s, br, p, div and img. Other tags are removed and their text
 * stays. The result is drawn on the stage and never inserted into the HTML page.
 */
export function readMarkup(source: string, style: LetterStyle): Piece[] {
  const pieces: Piece[] = [];
  const open: { tag: string; style: LetterStyle; link?: string | undefined }[] = [{ tag: '', style }];
  /** Whether the next text has to start on a new line. */
  let newLine = false;

  const write = (text: string, picture?: Piece['picture']): void => {
    const { style, link } = open.at(-1)!;
    const last = pieces.at(-1)?.text ?? '\n';
    if (newLine && !last.endsWith('\n')) pieces.push({ text: '\n', style });
    newLine = false;
    pieces.push({ text, style, ...(link !== undefined && { link }), ...(picture && { picture }) });
  };
  const writeText = (text: string): void => {
    const collapsed = collapse(text);
    if (collapsed.trim() || (collapsed && !newLine && pieces.length)) write(decode(collapsed));
  };

  let at = 0;
  for (const match of source.matchAll(TAGS)) {
    const [whole, , closing, name = '', rest = ''] = match;
    const tag = name.toLowerCase();
    const values = valuesOf(rest);
    writeText(source.slice(at, match.index));
    at = match.index + whole.length;
    if (BLOCKS.has(tag)) newLine = true;
    if (tag === 'br') write('\n');
    else if (tag === 'img')
      write('\ufffc', { path: values['src'] ?? '', width: sizeOf(values['width']) ?? 0, height: sizeOf(values['height']) ?? 0 });
    else if (closing) {
      const index = open.findLastIndex(each => each.tag === tag);
      if (index > 0) open.length = index;
    } else if (tag) {
      const { style, link } = open.at(-1)!;
      open.push({ tag, style: restyle(style, tag, values), link: tag === 'a' ? values['href'] : link });
    }
  }
  writeText(source.slice(at));
  return pieces;
}
