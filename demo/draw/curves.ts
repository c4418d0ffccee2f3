/**
 * Shapes and lines. A line is a list of points `[x, y]`, or the same as text: `'0,0 12.5,-3 40,8'`, which keeps long ones readable.
 * A warp moves every point of a shape, to turn a face or bend a sheet.
 */
import { Path2D } from '@napi-rs/canvas';
import type { Pen } from './canvas';

export { Path2D };
export type Point = readonly [x: number, y: number];
export type Line = string | readonly Point[];
export type Warp = (x: number, y: number) => Point;

export function pointsOf(line: Line): readonly Point[] {
  if (typeof line !== 'string') return line;
  return line.split(' ').map((point): Point => {
    const [x, y] = point.split(',').map(Number);
    return [x!, y!];
  });
}

/** The same line elsewhere. */
export const moved = (line: Line, warp: Warp): Point[] => pointsOf(line).map(([x, y]) => warp(x, y));

const pointsOfCommand: Record<string, number> = { M: 1, L: 1, Q: 2, C: 3, Z: 0 };

/** A shape from SVG path text. With a warp, only the absolute commands M L Q C Z may stand in it. */
export function shape(path: string, warp?: Warp): Path2D {
  if (!warp) return new Path2D(path);
  const words = path.match(/[MLCQZ]|-?[\d.]+/g) ?? [];
  const warped: string[] = [];
  let command = '';
  for (let i = 0; i < words.length;) {
    if (/[A-Z]/.test(words[i]!)) warped.push((command = words[i++]!));
    for (let n = pointsOfCommand[command]!; n > 0; n--, i += 2) warped.push(warp(Number(words[i]), Number(words[i + 1])).join());
  }
  return new Path2D(warped.join(' '));
}

export const polygon = (corners: Line, warp?: Warp): Path2D =>
  new Path2D(`M ${(warp ? moved(corners, warp) : pointsOf(corners)).join(' ')} Z`);

export function roundRect(x: number, y: number, width: number, height: number, radius: number): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, radius);
  return path;
}

export function circle(x: number, y: number, radius: number): Path2D {
  return ellipse(x, y, radius, radius);
}

export function ellipse(x: number, y: number, radiusX: number, radiusY: number, tilt = 0): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, radiusX, radiusY, tilt, 0, Math.PI * 2);
  return path;
}

/** The game's stars have five tips, its sparks four with a thin waist. */
export function star(x: number, y: number, radius: number, { tips = 5, waist = 0.45 } = {}): Path2D {
  const corners = Array.from({ length: tips * 2 }, (_, i): Point => {
    const angle = (i / tips - 0.5) * Math.PI;
    const reach = i % 2 ? radius * waist : radius;
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
  });
  return polygon(corners);
}

export const spark = (x: number, y: number, radius: number): Path2D => star(x, y, radius, { tips: 4, waist: 0.24 });

export function heart(x: number, y: number, size: number): Path2D {
  const at: Warp = (u, v) => [x + u * size, y + v * size];
  return shape(
    'M 0,0.48 C -0.2,0.3 -0.52,0.1 -0.52,-0.18 C -0.52,-0.42 -0.16,-0.54 0,-0.24 C 0.16,-0.54 0.52,-0.42 0.52,-0.18 C 0.52,0.1 0.2,0.3 0,0.48 Z',
    at,
  );
}

export function crescent(x: number, y: number, radius: number): Path2D {
  const at: Warp = (u, v) => [x + u * radius, y + v * radius];
  return shape(
    'M 0.4,-0.92 C -0.5,-1.15 -1.15,-0.4 -0.95,0.3 C -0.7,1.1 0.4,1.25 0.9,0.45 C 0.1,0.75 -0.5,0.2 -0.35,-0.35 C -0.25,-0.68 0.05,-0.88 0.4,-0.92 Z',
    at,
  );
}

/** Points along a smooth curve that runs through all the given ones. */
export function smooth(line: Line, steps = 12): Point[] {
  const through = pointsOf(line);
  const curve: Point[] = [];
  for (let i = 0; i < through.length - 1; i++) {
    const start = through[i]!;
    const end = through[i + 1]!;
    const before = through[i - 1] ?? [2 * start[0] - end[0], 2 * start[1] - end[1]];
    const after = through[i + 2] ?? [2 * end[0] - start[0], 2 * end[1] - start[1]];
    const along = (axis: 0 | 1, t: number): number => catmullRom(before[axis], start[axis], end[axis], after[axis], t);
    for (let k = 0; k < steps; k++) curve.push([along(0, k / steps), along(1, k / steps)]);
  }
  curve.push(through.at(-1)!);
  return curve;
}

const catmullRom = (a: number, b: number, c: number, d: number, t: number): number =>
  0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3);

/** A closed smooth shape: each edge is a list of points it runs through, corners are where two edges meet. */
export function blob(edges: readonly Line[], warp?: Warp): Path2D {
  return polygon(
    edges.flatMap(edge => smooth(edge, 8)),
    warp,
  );
}

/** The curve moved sideways, to its right as it runs, by a distance that may change from start (0) to end (1). */
export function beside(curve: readonly Point[], distance: (t: number) => number): Point[] {
  const last = curve.length - 1;
  return curve.map(([x, y], i) => {
    const [fromX, fromY] = curve[Math.max(0, i - 1)]!;
    const [toX, toY] = curve[Math.min(last, i + 1)]!;
    const length = Math.hypot(toX - fromX, toY - fromY) || 1;
    const away = distance(i / last);
    return [x - ((toY - fromY) / length) * away, y + ((toX - fromX) / length) * away];
  });
}

/** A band round a smooth line. `halfWidth` may change from the start (0) to the end (1). */
export function ribbon(line: Line, halfWidth: (t: number) => number, warp?: Warp): Path2D {
  const middle = smooth(line, 16);
  return polygon([...beside(middle, halfWidth), ...beside(middle, t => -halfWidth(t)).toReversed()], warp);
}

interface InkOptions {
  /** How much of the width is there at the very start and end: 0 is a fine tip, 1 is blunt. */
  start?: number;
  end?: number;
  warp?: Warp;
}

/** A drawn line: full in the middle, thin at its ends. */
export function inkLine(pen: Pen, line: Line, width: number, color: string, { start = 0, end = 0, warp }: InkOptions = {}): void {
  pen.fillStyle = color;
  pen.fill(ribbon(line, t => Math.max(0.25, (width / 2) * Math.min(swell(t, start), swell(1 - t, end))), warp));
}

const swell = (t: number, tip: number): number => tip + (1 - tip) * Math.sin((Math.min(1, t * 2.2) * Math.PI) / 2);
