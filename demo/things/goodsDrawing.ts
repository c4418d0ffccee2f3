/** Helpers for the small pictures of goods that have no open icon. Each picture is a square of 120 points. */
import { clipped, shadowed, turnedAt, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import type { Path2D } from '../draw/curves';
import { gradient, type Stop } from '../draw/light';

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
