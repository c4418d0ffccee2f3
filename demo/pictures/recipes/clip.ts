import { shadowed, type Pen } from '../../draw/canvas';
import { colours, faded, tones } from '../../draw/colours';
import { circle, shape } from '../../draw/curves';
import { gradient } from '../../draw/light';

/** Draws the clip that holds the papers of a file at their upper edge, 66 points below the pen. */
export function paintClip(pen: Pen, x: number): void {
  pen.save();
  pen.translate(x, 0);
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 8, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [-60, 10], [60, 70], tones.goldLine);
    pen.fill(shape('M -54,66 L -50,40 Q -48,30 -36,30 L -20,30 Q -18,8 0,8 Q 18,8 20,30 L 36,30 Q 48,30 50,40 L 54,66 Z'));
  });
  pen.fillStyle = '#5a3a5e';
  pen.fill(circle(0, 25, 6));
  pen.restore();
}
