import type { Pen } from '../../draw/canvas';
import { circle, roundRect } from '../../draw/curves';
import { write } from './letters';

/** Draws the red mark of a live video. `x` and `y` are its middle. */
export function onAir(pen: Pen, x: number, y: number, size: number): void {
  pen.fillStyle = '#f0527a';
  pen.fill(roundRect(x - size * 2.8, y - size * 0.9, size * 5.6, size * 1.8, size * 0.9));
  pen.fillStyle = '#ffffff';
  pen.fill(circle(x - size * 1.75, y, size * 0.32));
  write(pen, '直播中', x + size * 0.55, y, { size, color: '#ffffff' });
}
