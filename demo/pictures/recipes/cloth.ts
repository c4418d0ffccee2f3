/** A towel or a rag with long folds and a wavy hem. One corner is turned over. */
import { blurred, clipped, shadowed, withSavedPen, type Pen } from '../../draw/canvas';
import { colours, faded, mix } from '../../draw/colours';
import { inkLine, polygon, ribbon, smooth, type Path2D, type Point } from '../../draw/curves';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import type { Box } from './sketch';

interface Cloth {
  color: string;
  /** Heights of the coloured stripes, as shares of the cloth's height. */
  stripes?: readonly number[];
  stripe?: string;
  seed?: number;
}

/** Positions of the folds, as shares of the cloth's width. */
const folds = [0.15, 0.37, 0.6, 0.81];
/** The waves that the folds make in the hem and in the stripes. */
const wave = (u: number): number => Math.cos(((u - folds[0]!) / 0.222) * Math.PI * 2) * (0.35 + 0.65 * u);

export function paintCloth(pen: Pen, box: Box, { color, stripes = [], stripe = '#9787ec', seed = 3 }: Cloth): Path2D {
  const [x, y, width, height] = box;
  const [line, dark] = [mix(color, '#3a2f6c', 0.62), mix(color, '#3a2f6c', 0.4)];
  const at = (u: number, v: number): Point => [x + width * (0.06 + 0.84 * u + 0.035 * Math.sin(v * 3)), y + height * v];
  const across = (v: number, swing: number, from = 0, to = 1): Point[] =>
    Array.from({ length: 25 }, (_, i) => {
      const u = from + ((to - from) * i) / 24;
      return at(u, v + swing * wave(u));
    });
  const side = (u: number, from: number, to: number): Point[] =>
    smooth(
      [0, 0.5, 1].map(t => at(u + (t === 0.5 ? (u ? 0.02 : -0.02) : 0), from + (to - from) * t)),
      6,
    );

  const outline = polygon([
    ...across(0.07, 0.008),
    ...side(1, 0.1, 0.7),
    at(0.8, 0.9),
    ...across(0.9, 0.022, 0, 0.8).toReversed(),
    ...side(0, 0.88, 0.08),
  ]);
  shadowed(pen, { color: faded(colours.shadow, 0.55), blur: 13, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [x, y], [x + width * 0.8, y + height], [mix(color, '#ffffff', 0.6), color, mix(color, '#3a2f6c', 0.25)]);
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    const random = seededRandom(seed);
    for (let i = 0; i < 420; i++) {
      const [u, v] = [x + random() * width, y + random() * height];
      pen.fillStyle = faded(i % 2 ? '#ffffff' : dark, 0.12);
      pen.fillRect(u, v, 2, 3.4);
    }
    for (const v of stripes) {
      pen.fillStyle = faded(stripe, 0.9);
      pen.fill(ribbon(across(v, 0.014), () => height * 0.02));
    }
    for (const u of folds) {
      const fold = [at(u + 0.03, 0.02), at(u - 0.01, 0.4), at(u + 0.015, 0.7), at(u, 0.98)];
      blurred(pen, 4, () => {
        pen.fillStyle = faded('#3a2f6c', 0.34);
        pen.fill(ribbon(fold, t => width * (0.012 + 0.03 * t)));
      });
      blurred(pen, 3, () => {
        pen.fillStyle = faded(mix(color, '#ffffff', 0.6), 0.8);
        pen.fill(
          ribbon(
            fold.map(([u, v]): Point => [u + width * 0.075, v]),
            t => width * (0.012 + 0.016 * t),
          ),
        );
      });
      inkLine(pen, fold.slice(1), 1.8, faded(line, 0.55), { end: 1 });
    }
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = line;
  pen.stroke(outline);

  const corner = polygon([
    at(1, 0.7),
    ...smooth([at(0.8, 0.9), at(0.77, 0.8), at(0.79, 0.7)], 6),
    ...smooth([at(0.79, 0.7), at(0.9, 0.68), at(1, 0.7)], 6),
  ]);
  withSavedPen(pen, () => {
    shadowed(pen, { color: faded('#3a2f6c', 0.6), blur: 7, down: 1 }, () => {
      pen.fillStyle = gradient(pen, at(0.78, 0.7), at(0.95, 0.82), [mix(color, '#ffffff', 0.7), mix(color, '#3a2f6c', 0.14)]);
      pen.fill(corner);
    });
    pen.stroke(corner);
  });
  return outline;
}
