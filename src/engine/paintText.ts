import type { Glow } from './effects';
import { bitmapFonts, cssFont, usePen, type LetterStyle } from './letters';
import { ASCENT, type Line, type Piece } from './typeset';

type Pen = CanvasRenderingContext2D;

/** Distance by which a text is moved out of the picture when only its shadow is to be visible. */
const AWAY = 10_000;

/** Paints lines of text, with a glow or blurred. */
export function paintText(pen: Pen, lines: readonly Line[], { resolution = 1, blur = 0, glow = undefined as Glow | undefined }): void {
  pen.textBaseline = 'alphabetic';
  pen.lineJoin = 'round';
  if (glow) {
    const [color, blur, strength = 1] = glow;
    // Draws the glow as many times as the strength says; a fraction is drawn transparent.
    for (let left = strength; left > 0; left--) {
      pen.globalAlpha = Math.min(1, left);
      castShadow(pen, lines, { color, blur: blur * resolution, resolution });
    }
    pen.globalAlpha = 1;
  }
  if (blur) castShadow(pen, lines, { color: lines[0]?.units[0]?.piece.style.color ?? '', blur: blur * resolution, resolution });
  else paintLines(pen, lines, resolution);
}

function castShadow(
  pen: Pen,
  lines: readonly Line[],
  { color, blur, resolution }: { color: string; blur: number; resolution: number },
): void {
  pen.save();
  pen.shadowColor = color;
  pen.shadowBlur = blur;
  pen.shadowOffsetX = AWAY * resolution;
  pen.translate(-AWAY, 0);
  paintLines(pen, lines, resolution);
  pen.restore();
}

function paintLines(pen: Pen, lines: readonly Line[], resolution: number): void {
  /** Rounds to whole pixels, as letters between two pixels look blurred. */
  const sharp = (points: number): number => Math.round(points * resolution) / resolution;
  for (const line of lines) {
    // All font sizes of a line share the baseline of the largest one.
    const y = sharp(line.y + line.height - (1 - ASCENT) * largest(line));
    for (const run of runsOf(line)) {
      const { text, width, piece } = run;
      if (piece.picture) continue;
      const { style } = piece;
      const x = sharp(line.x + run.x);
      const bitmap = bitmapFonts.get(style.font);
      if (bitmap) {
        bitmap.paint(pen, text, { x, y, size: style.size });
        continue;
      }
      usePen(pen, cssFont(style, style.size));
      if (style.stroke) {
        pen.lineWidth = style.stroke;
        pen.strokeStyle = style.strokeColor ?? '#000000';
        pen.strokeText(text, x, y);
      }
      pen.fillStyle = style.color;
      pen.fillText(text, x, y);
      if (style.underline) rule(pen, style, [x, y + style.size * 0.1, width]);
      if (style.strikeThrough) rule(pen, style, [x, y - style.size * 0.36, width]);
    }
  }
}

const largest = ({ units }: Line): number => Math.max(0, ...units.map(({ piece }) => (piece.picture ? 0 : piece.style.size)));

function rule(pen: Pen, { size }: LetterStyle, [x, y, width]: [number, number, number]): void {
  const thick = Math.max(1, size / 14);
  pen.fillRect(x, y - thick / 2, width, thick);
}

/** Joins neighbouring units of the same style, so that they are painted together. */
function runsOf({ units, width: lineWidth }: Line): { text: string; piece: Piece; x: number; width: number }[] {
  const runs: { text: string; piece: Piece; x: number; width: number }[] = [];
  for (const { text, piece, x, width } of units) {
    if (x >= lineWidth) break; // spaces at the end of the line
    const run = runs.at(-1);
    if (run?.piece === piece) {
      run.text += text;
      run.width += width;
    } else runs.push({ text, piece, x, width });
  }
  return runs;
}
