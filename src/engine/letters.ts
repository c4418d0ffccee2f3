import { DOMAdapter } from 'pixi.js';
import { picture } from './redraw';

/** How the letters of a text look. */
export interface LetterStyle {
  /** Family name: "sy", "att". */
  font: string;
  size: number;
  color: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strikeThrough?: boolean;
  /** Width of the outline, half of which lies outside of the letter. */
  stroke?: number;
  strokeColor?: string;
}

type Pen = CanvasRenderingContext2D;

/** The letters of a font that are pictures. */
export interface BitmapLetters {
  widthOf(text: string, size: number): number;
  /** `y` is the line on which letters stand. */
  paint(pen: Pen, text: string, at: { x: number; y: number; size: number }): void;
}

/** By the name under which labels know the font. */
export const bitmapFonts = new Map<string, BitmapLetters>();

/** Widths are taken at this size and grow with the letters, so that one measure serves all sizes. */
const MEASURED_AT = 100;

const widths = new Map<string, Map<string, number>>();
let pen: Pen | undefined;

/** How often fonts have come. A text that was laid out before has to be laid out anew. */
export const fonts = { version: 0 };

/** A font has come: what was measured before was another one. */
export function fontsChanged(): void {
  widths.clear();
  fonts.version++;
  picture.changed = true;
}

/** Letters of any size lie where their measure says only when they are not fitted to whole pixels one by one. */
export function usePen(pen: Pen, font: string): void {
  pen.textRendering = 'geometricPrecision';
  pen.font = font; // always: some browsers leave the weight out when they tell what is set
}

export const cssFont = ({ font, bold, italic }: LetterStyle, pixels: number): string =>
  `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${pixels}px ${font}, sans-serif`;

/** How wide a text is in points. */
export function widthOf(text: string, style: LetterStyle): number {
  const bitmap = bitmapFonts.get(style.font);
  if (bitmap) return bitmap.widthOf(text, style.size);
  const font = cssFont(style, MEASURED_AT);
  let known = widths.get(font);
  if (!known) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    pen ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as Pen;
    usePen(pen, font);
    known.set(text, (width = pen.measureText(text).width));
  }
  return (width * style.size) / MEASURED_AT;
}
