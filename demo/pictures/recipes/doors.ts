/** The large round buttons of the main room: glass balls with a night scene inside. */
import { clipped, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded, tones } from '../../draw/colours';
import { circle, ellipse, spark } from '../../draw/curves';
import { gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import type { Recipe } from '../../pack/recipe';
import { drawEmoji, type Emoji } from './icons';
import { paintWordArt } from './letters';
import { downwards, sketch } from './sketch';

/** The content of the glass ball: an icon, or a function that draws into a circle. */
type Inside = Emoji | ((pen: Pen, x: number, y: number, radius: number) => void);

export const door = (side: number, inside: Inside, label: string): Recipe =>
  sketch(side, side, pen => {
    const [x, y, radius] = [side / 2, side * 0.48, side * 0.42];
    pen.fillStyle = roundGradient(pen, [x, y], side / 2, [
      [0.7, faded('#cbc0fb', 0.5)],
      [1, faded('#cbc0fb', 0)],
    ]);
    pen.fillRect(0, 0, side, side);
    shadowed(pen, { color: faded(colours.shadow, 0.55), blur: 7, down: 3 }, () => {
      pen.fillStyle = downwards(pen, [0, y - radius, 0, 2 * radius], tones.goldLine);
      pen.fill(circle(x, y, radius));
    });
    pen.fillStyle = '#f7f3ff';
    pen.fill(circle(x, y, radius * 0.93));
    const ball = circle(x, y, radius * 0.87);
    pen.fillStyle = roundGradient(pen, [x, y - radius * 0.25], radius * 1.25, ['#e4dbff', '#9a8bea', '#4b4391']);
    pen.fill(ball);
    clipped(pen, ball, () => {
      const random = seededRandom(label.charCodeAt(0));
      for (let i = 0; i < 12; i++) {
        pen.fillStyle = faded('#ffffff', 0.3 + random() * 0.6);
        pen.fill(spark(x - radius + random() * 2 * radius, y - radius + random() * 2 * radius, 2 + random() * radius * 0.06));
      }
      pen.fillStyle = faded('#cbc0fb', 0.2);
      pen.fill(ellipse(x, y + radius * 0.95, radius * 1.1, radius * 0.55));
    });
    shadowed(pen, { color: faded('#1e1846', 0.7), blur: radius * 0.14, down: radius * 0.05 }, () => {
      if (typeof inside === 'string') drawEmoji(pen, inside, x, y - radius * 0.12, radius * 1.12);
      else inside(pen, x, y, radius);
    });
    clipped(pen, ball, () => {
      pen.fillStyle = gradient(pen, [0, y - radius], [0, y - radius * 0.1], [faded('#ffffff', 0.6), faded('#ffffff', 0)]);
      pen.fill(ellipse(x, y - radius * 0.62, radius * 0.66, radius * 0.3));
    });
    paintWordArt(pen, label, x, y + radius * 0.76, radius * 0.56, { look: 'pale', goldEdge: false, sparks: false });
  });
