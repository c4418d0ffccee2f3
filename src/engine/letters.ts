import { DOMAdapter } from 'pixi.js';
import { frameState } from './redraw';

/** Style of a text. */
export interface LetterStyle {
  /** Font family: "sy", "att" or another loaded font. */
  font: string;
  size: number;
  color: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strikeThrough?: boolean;
  /** Width of the outline. Half of it lies outside of the letter. */
  stroke?: number;
  strokeColor?: string;
}

type Pen = CanvasRenderingContext2D;

/** A font whose letters are pictures. */
export interface BitmapLetters {
  widthOf(text: string, size: number): number;
  /** Paints a text. `at.y` is the baseline. */
  paint(pen: Pen, text: string, at: { x: number; y: number; size: number }): void;
}

/** Picture fonts by name. */
export const bitmapFonts = new Map<string, BitmapLetters>();

/** Font size for measuring. Other sizes are calculated from it. */
const MEASURED_AT = 100;

const widths = new Map<string, Map<string, number>>();
let pen: Pen | undefined;

/** Incremented when a font has been loaded. Texts that were measured before have to be laid out again. */
export const fonts = { version: 0 };

/** Lets all texts be measured and painted again. Called when a font has been loaded. */
export function fontsChanged(): void {
  widths.clear();
  fonts.version++;
  frameState.changed = true;
}

/** Prepares a canvas for a font. "geometricPrecision" keeps widths proportional to the font size. */
export function usePen(pen: Pen, font: string): void {
  pen.textRendering = 'geometricPrecision';
  pen.font = font; // set in any case, as some browsers don't report the weight of the current font
}

export const cssFont = ({ font, bold, italic }: LetterStyle, pixels: number): string =>
  `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${pixels}px ${font}, sans-serif`;

/** Width of a text in points. */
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
