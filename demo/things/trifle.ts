/** How the goods are drawn for which there is no open icon that tells their story: each in a square of 120 points. */
import { apart, clipped, shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import type { Path2D } from '../draw/curves';
import { gradient, type Stop } from '../draw/light';

/** Lit from the upper left, with a line of its own colour and a shadow. */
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
  apart(pen, () => {
    pen.translate(60, 60);
    pen.rotate((degrees * Math.PI) / 180);
    pen.translate(-60, -60);
    draw();
  });

export const steel: readonly Stop[] = ['#ffffff', '#cfd6ec', '#8b94bd', '#e6ebfa'];
