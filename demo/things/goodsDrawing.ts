/**
 * Helpers for small objects: goods that have no open icon, each in a square of 120 points, and what the cards of cases show.
 */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { inkLine, type Line, type Path2D } from '../draw/curves';
import { gradient, type Stop } from '../draw/light';
import { seededRandom } from '../draw/random';

/** Fills a form, lit from the upper left, with an outline and a shadow. */
export function body(pen: Pen, form: Path2D, stops: readonly Stop[], line: string, inside?: () => void): void {
  const [left, top, right, bottom] = form.getBounds();
  shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [left, top], [right, bottom], stops);
    pen.fill(form);
  });
  if (inside) clipped(pen, form, inside);
  pen.lineWidth = 2;
  pen.strokeStyle = line;
  pen.stroke(form);
}

export const turned = (pen: Pen, degrees: number, draw: () => void): void =>
  turnedAt(pen, [60, 60], degrees, () => {
    pen.translate(-60, -60);
    draw();
  });

export const steel: readonly Stop[] = ['#ffffff', '#cfd6ec', '#8b94bd', '#e6ebfa'];

export const wood: readonly Stop[] = ['#f2c794', '#c98850', '#8a5230'];
export const woodLine = '#5a3420';

/** Paper of posters, tickets and pages on the cards of cases. */
export const brightPaper: readonly Stop[] = ['#fffdf4', '#f6ead0', '#d8c09a'];

export const paper: readonly Stop[] = ['#fffaf0', '#f7ead6', '#dcc3a4'];

/** A crease in paper: a dark line with a light edge. */
export function crease(pen: Pen, line: Line): void {
  inkLine(pen, line, 2.4, faded('#8a6a4c', 0.4), { start: 1, end: 1 });
  withSavedPen(pen, () => {
    pen.translate(1.4, 1.4);
    inkLine(pen, line, 1.6, faded('#ffffff', 0.8), { start: 1, end: 1 });
  });
}

/** Lines of illegible handwriting. */
export const scribble = (pen: Pen, top: number, rows: number, [from, to]: readonly [number, number], color: string, gap = 7): void => {
  const random = seededRandom(rows * 7 + top);
  for (let row = 0; row < rows; row++) {
    for (let x = from; x < to;) {
      const word = 4 + random() * 9;
      const y = top + row * gap;
      inkLine(
        pen,
        [
          [x, y],
          [x + word * 0.5, y - 1.6 + random() * 3],
          [Math.min(to, x + word), y],
        ],
        1.7,
        color,
        { start: 0.5, end: 0.5 },
      );
      x += word + 2.6;
    }
  }
};
