/** The white and grey cat of the story, seen from behind. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { mix } from '../draw/colours';
import { inkLine, shape } from '../draw/curves';
import { gradient } from '../draw/light';

/**
 * Draws one cat in two poses out of filled parts and a tail made of thick lines. The parts overlap
 * by paint order: a sitting cat gets tail, body, then head, while a walking one gets head, legs,
 * body, then the raised tail.
 */
const [white, grey, line] = ['#fff4ea', '#9b90cf', '#6d6192'];

/** Draws the cat. 0,0 is the ground below it, and its ears reach 112 points high. A walking cat carries its tail upright. */
export function catFromBehind(pen: Pen, pose: 'sitting' | 'walking'): void {
  const part = (path: string, color: string): void => {
    const form = shape(path);
    // The gradient is fixed to the whole cat and not to the part, so light runs across all parts
    // as over one body.
    pen.fillStyle = gradient(pen, [-30, -90], [34, 0], [mix(color, '#ffffff', 0.3), color, mix(color, '#6f64a6', 0.4)]);
    pen.fill(form);
    pen.lineWidth = 2;
    pen.strokeStyle = line;
    pen.stroke(form);
  };
  const tail = (way: string, tip: string): void => {
    // The wider dark line below the white one leaves a rim of 2 on each side, like the outline
    // that `part` strokes.
    inkLine(pen, way, 15, line, { start: 1, end: 0.7 });
    inkLine(pen, way, 11, white, { start: 1, end: 0.7 });
    inkLine(pen, tip, 10, grey, { start: 0.8, end: 0.7 });
  };
  withSavedPen(pen, () => {
    if (pose === 'sitting') {
      tail('14,-8 46,-2 62,-18 56,-40', '58,-14 62,-26 56,-40');
      part('M -32,-2 C -42,-34 -30,-62 -14,-74 L 14,-74 C 30,-62 42,-34 32,-2 C 20,4 -20,4 -32,-2 Z', white);
      part('M 6,-73 L 14,-74 C 30,-62 40,-38 34,-10 C 18,-22 6,-46 6,-73 Z', grey);
    }
    part('M -22,-84 L -28,-112 L -10,-98 L 10,-98 L 28,-112 L 22,-84 C 30,-66 16,-54 0,-54 C -16,-54 -30,-66 -22,-84 Z', white);
    part('M 4,-98 L 10,-98 L 28,-112 L 22,-84 C 12,-84 6,-90 4,-98 Z', grey);
    // Leaves just the callback; a sitting cat is complete here.
    if (pose === 'sitting') return;
    for (const side of [-1, 1]) part(`M ${side * 8},-30 L ${side * 24},-32 L ${side * 22},0 L ${side * 8},0 Z`, white);
    part('M -26,-24 C -32,-52 -20,-70 0,-70 C 20,-70 32,-52 26,-24 C 18,-12 -18,-12 -26,-24 Z', white);
    part('M 6,-69 C 24,-66 32,-50 26,-26 C 14,-30 6,-46 6,-69 Z', grey);
    tail('0,-34 6,-70 -8,-104 4,-134', '-6,-100 -6,-116 4,-134');
  });
}
