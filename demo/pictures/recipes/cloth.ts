/** A cloth that a hand holds in its middle: soft corners, folds that run together, a shade on the far side. */
import { blurred, clipped, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded, mix } from '../../draw/colours';
import { beside, ribbon, rounded, smooth, type Path2D, type Point } from '../../draw/curves';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import type { Box } from './sketch';

interface Cloth {
  color: string;
  /** Where the weave has coloured stripes, as shares of the height. */
  stripes?: readonly number[];
  stripe?: string;
  seed?: number;
}

export function paintCloth(pen: Pen, box: Box, { color, stripes = [], stripe = '#9787ec', seed = 3 }: Cloth): Path2D {
  const [x, y, width, height] = box;
  const random = seededRandom(seed);
  const edge = Array.from({ length: 28 }, (_, i): Point => {
    const angle = (i / 28) * Math.PI * 2;
    // Between a circle and a rectangle, with a wave in it.
    const square = 1 / Math.max(Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle)));
    const reach = Math.min(1.16, square) * 0.44 * (0.94 + random() * 0.12);
    return [x + width * (0.5 + Math.cos(angle) * reach), y + height * (0.5 + Math.sin(angle) * reach)];
  });
  const outline = rounded(edge);
  shadowed(pen, { color: faded(colours.shadow, 0.55), blur: 16, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [x, y], [x + width * 0.7, y + height], [mix(color, '#ffffff', 0.5), color, mix(color, '#3a2f6c', 0.32)]);
    pen.fill(outline);
  });
  const folds = Array.from({ length: 7 }, (_, i): Point[] => {
    const from = (i / 7) * Math.PI * 2 + random() * 0.5;
    return smooth([
      [x + width * (0.5 + Math.cos(from) * 0.46), y + height * (0.5 + Math.sin(from) * 0.46)],
      [x + width * (0.5 + Math.cos(from + 0.25) * 0.26), y + height * (0.5 + Math.sin(from + 0.25) * 0.26)],
      [x + width * (0.5 + Math.cos(from + 0.7) * 0.08), y + height * (0.5 + Math.sin(from + 0.7) * 0.08)],
    ]);
  });
  clipped(pen, outline, () => {
    for (const at of stripes) {
      const line = smooth([-0.05, 0.2, 0.45, 0.7, 1.05].map((u, i): Point => [x + width * u, y + height * (at + (i % 2 ? 0.02 : -0.02))]));
      pen.fillStyle = faded(stripe, 0.85);
      pen.fill(ribbon(line, () => height * 0.022));
    }
    for (const fold of folds) {
      blurred(pen, 7, () => {
        pen.fillStyle = faded('#3a2f6c', 0.34);
        pen.fill(ribbon(fold, t => width * 0.05 * (1 - t * 0.7)));
      });
      blurred(pen, 3, () => {
        pen.fillStyle = faded('#ffffff', 0.6);
        pen.fill(
          ribbon(
            beside(fold, () => width * 0.05),
            t => width * 0.018 * (1 - t * 0.7),
          ),
        );
      });
    }
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = mix(color, '#3a2f6c', 0.55);
  pen.stroke(outline);
  return outline;
}
