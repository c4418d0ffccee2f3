import { shadowed, withSavedPen, type Pen } from '../../draw/canvas';
import { colours, faded } from '../../draw/colours';
import type { Point } from '../../draw/curves';
import { drawGlyph } from './icons';

/** Draws the hand of the tutorials, a white glove. The tip of its finger is at the given point. */
export function drawPointer(pen: Pen, [x, y]: Point, size: number): void {
  withSavedPen(pen, () => {
    // The hand of the icon points to the lower right, so it is turned round.
    pen.translate(x + size * 0.44, y + size * 0.37);
    pen.rotate(Math.PI);
    shadowed(pen, { color: faded(colours.shadow, 0.8), blur: 7, down: 3 }, () =>
      drawGlyph(pen, 'pointing', 0, 0, size, ['#d9d0ff', '#ffffff']),
    );
  });
}
