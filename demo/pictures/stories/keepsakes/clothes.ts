/** Clothes. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, inkLine, roundRect, shape } from '../../../draw/curves';
import { gradient } from '../../../draw/light';
import type { Keepsakes } from './index';

/** Draws a leather glove that lies on its palm. With side -1 it is the other one of the pair. */
function glove(pen: Pen, side: 1 | -1): void {
  pen.scale(side * 1.15, 1.15);
  const fingers = shape('M -50,0 L -68,-98 M -17,-10 L -24,-132 M 17,-10 L 22,-128 M 49,0 L 64,-92 M 42,66 L 108,4');
  const palm = roundRect(-71, -34, 142, 132, 42);
  const cuff = roundRect(-64, 82, 128, 72, 16);
  const fill = (paint: Pen['fillStyle'], edge: number): void => {
    pen.fillStyle = pen.strokeStyle = paint;
    pen.lineCap = pen.lineJoin = 'round';
    pen.lineWidth = 38 + edge;
    pen.stroke(fingers);
    pen.lineWidth = edge;
    for (const part of [palm, cuff]) {
      pen.fill(part);
      pen.stroke(part);
    }
  };
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => fill('#2a2648', 7));
  fill(gradient(pen, [-90, -140], [90, 150], ['#8a86c4', '#5f5a9c', '#453f78']), 1);
  for (const seam of ['-34,64 -36,20 -42,-16', '0,64 0,16 -2,-24', '34,64 34,20 38,-16']) inkLine(pen, seam, 4, '#332e5e');
  inkLine(pen, '-62,92 0,98 62,92', 5, '#332e5e');
  pen.fillStyle = '#e0b870';
  pen.fill(circle(40, 122, 8));
}

export default {
  left_glove: pen => glove(pen, 1),
  right_glove: pen => glove(pen, -1),
  green_scarf: pen => {
    // The scarf is folded three times, with the fold on the left and the fringes on the right.
    for (const [x, y, color] of [
      [8, 74, '#4a6f57'],
      [0, 18, '#5f8a6c'],
      [-8, -38, '#7ba67f'],
    ] as const)
      turnedAt(pen, [x, y], 0, () => {
        for (let fringe = -20; fringe < 26; fringe += 9)
          inkLine(pen, `146,${fringe} 172,${fringe + 3} 186,${fringe + 12}`, 5, color, { start: 1, end: 0.6 });
        const band = shape('M -136,-30 C -60,-40 60,-38 150,-28 L 150,32 C 60,40 -60,42 -136,34 C -172,30 -172,-26 -136,-30 Z');
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
          pen.fillStyle = color;
          pen.fill(band);
        });
        for (let rib = -20; rib < 30; rib += 12)
          inkLine(pen, `-146,${rib} 0,${rib - 3} 146,${rib}`, 3, faded('#e2f0dc', 0.32), { start: 1, end: 1 });
      });
  },
} satisfies Keepsakes;
