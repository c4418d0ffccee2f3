/**
 * How clothes are cut and drawn. They are written once, in stage points, for a man who stands straight: x 0 is his middle,
 * outwards is plus. `cut` fits them to the body that wears them and turns it a little to the left.
 */
import { blurred, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, inkLine, moved, polygon, ribbon, smooth, type Line, type Path2D, type Point, type Warp } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import type { Tones } from './tones';

/** -1 is the far half on the left, 1 the near one. */
export type Side = -1 | 1;
export const sides: readonly Side[] = [-1, 1];
export type Body = 'man' | 'woman';

export interface Cut {
  pen: Pen;
  body: Body;
  at: Warp;
  on: (side: Side, line: Line) => Point[];
  /** A piece on one side. Its edges are smooth lines, corners are where two of them meet. */
  piece: (side: Side, ...edges: readonly Line[]) => Path2D;
  /** The same on both sides at once; the edges run from the middle above to the middle below. */
  pair: (...edges: readonly Line[]) => Path2D;
}

/** How wide a woman is at each height, measured by a man. */
const womanly = smooth('200,0.74 270,0.73 350,0.71 430,0.73 480,0.68 540,0.62 600,0.7 680,0.86 760,0.92 1100,0.92', 4);

function womanlyWidth(y: number): number {
  const next = womanly.findIndex(([height]) => height > y);
  const [[y0, width0], [y1, width1]] = [womanly[Math.max(0, next - 1)]!, womanly[Math.max(0, next)]!];
  return y1 === y0 ? width0 : width0 + ((width1 - width0) * (y - y0)) / (y1 - y0);
}

export function cut(pen: Pen, body: Body): Cut {
  const girth = body === 'man' ? 150 : 106;
  // The middle of a turned chest lies further left, its edges stay where they are.
  const at: Warp = (x, y) => {
    const across = body === 'man' ? x : x * womanlyWidth(y);
    return [across - 0.11 * Math.sqrt(Math.max(0, girth ** 2 - across ** 2)), y];
  };
  const on: Cut['on'] = (side, line) => moved(line, (x, y) => at(x * side, y));
  return {
    pen,
    body,
    at,
    on,
    piece: (side, ...edges) => blob(edges, (x, y) => at(x * side, y)),
    pair: (...edges) => {
      const half = edges.flatMap(edge => smooth(edge, 8));
      return polygon([...on(1, half), ...on(-1, half).toReversed()]);
    },
  };
}

export type Shade = readonly [shape: Path2D, strength: number, softness?: number];
/** A crease starts broad where the cloth is pulled and runs out. */
export type Fold = readonly [line: Line, width: number, strength?: number];

interface ClothOptions {
  /** Heights between which the light fades. */
  from?: number;
  to?: number;
  shades?: readonly Shade[];
  /** The left and the right side of the body, where cloth that goes round it gets dark. */
  round?: readonly [left: number, right: number];
  folds?: readonly Fold[];
  line?: number;
}

export function cloth(
  pen: Pen,
  shape: Path2D,
  tones: Tones,
  { from = 260, to = 800, shades = [], round, folds = [], line = 2 }: ClothOptions = {},
): void {
  pen.fillStyle = gradient(pen, [-110, from], [90, to], [mix(tones.base, tones.light, 0.3), tones.base, mix(tones.base, tones.dark, 0.6)]);
  pen.fill(shape);
  clipped(pen, shape, () => {
    if (round) {
      const [left, right] = round;
      const shade = (strength: number): string => faded(tones.dark, strength);
      pen.fillStyle = gradient(
        pen,
        [left, 0],
        [right, 0],
        [shade(0.5), [0.14, shade(0.12)], [0.24, shade(0)], [0.6, shade(0)], [0.85, shade(0.32)], [1, shade(0.62)]],
      );
      pen.fill(shape);
    }
    for (const [path, strength, softness = 9] of shades) {
      blurred(pen, softness, () => {
        pen.fillStyle = faded(tones.dark, strength);
        pen.fill(path);
      });
    }
    for (const crease of folds) drawFold(pen, crease, tones);
  });
  pen.strokeStyle = tones.line;
  pen.lineWidth = line;
  pen.stroke(shape);
}

export function drawFold(pen: Pen, [line, width, strength = 0.55]: Fold, tones: Tones): void {
  pen.fillStyle = faded(tones.dark, strength);
  pen.fill(ribbon(line, t => (width / 2) * (1 - t) ** 0.8));
  pen.fillStyle = faded(tones.light, 0.22);
  const above = moved(line, (x, y) => [x, y - width * 0.7]);
  pen.fill(ribbon(above, t => (width / 5) * Math.sin(t * Math.PI)));
}

export function drawSeam(pen: Pen, line: Line, tones: Tones): void {
  inkLine(pen, line, 1.8, faded(tones.line, 0.7), { start: 0.6, end: 0.6 });
}

export function drawButton(pen: Pen, at: Point, radius: number, tones: Tones): void {
  const face = circle(...at, radius);
  pen.fillStyle = roundGradient(pen, [at[0] - radius * 0.3, at[1] - radius * 0.3], radius * 1.4, [tones.light, tones.base, tones.dark]);
  pen.fill(face);
  pen.strokeStyle = tones.line;
  pen.lineWidth = 1.1;
  pen.stroke(face);
}
