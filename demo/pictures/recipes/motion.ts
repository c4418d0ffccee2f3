import { picture, type Pen, type Picture } from '../../draw/canvas';
import type { Point } from '../../draw/curves';
import { seededRandom } from '../../draw/random';
import { together, type Recipes } from '../../pack/recipe';

interface Looks {
  /** Pixels per point. Soft pictures need fewer. */
  scale?: number;
  /** The number of different pictures to draw. With fewer pictures than frames, several frames share a picture. */
  drawn?: number;
}

/**
 * The recipe for all frames of an animation. `draw` gets the time, from 0 to just below 1. In a loop the picture at 1 would be the same as
 * at 0.
 */
export const sequence = (
  paths: readonly string[],
  [width, height]: Point,
  draw: (pen: Pen, moment: number) => void,
  { scale = 1, drawn = paths.length }: Looks = {},
): Recipes => {
  const shown = paths.map((_, i) => Math.floor((i * drawn) / paths.length));
  const files = Array.from({ length: drawn }, (_, i) => paths[shown.indexOf(i)]!);
  const copies = Object.fromEntries(paths.map((path, i) => [path, files[shown[i]!]!]).filter(([path, file]) => path !== file));
  const make = (): ReadonlyMap<string, Picture> =>
    new Map(files.map((path, i) => [path, picture(width, height, pen => draw(pen, i / drawn), scale)]));
  return { [paths[0]!]: together(files, make, copies) };
};

/** One of many small objects that drift through a picture, such as petals. */
interface Drifter {
  x: number;
  y: number;
  /** How far the object has drifted, from 0 to 1, and its opacity there: it fades in and out. */
  way: number;
  seen: number;
  /** A random number from 0 to 1 that belongs to this object, for its size, rotation and colour. */
  kind: number;
}

interface Drift {
  count: number;
  /** The distance that each object drifts, in points of the stage. */
  over: Point;
  seed?: number;
  /** How far the objects swing to both sides, in points. */
  sway?: number;
  /** How often the fastest object drifts its way during the animation. */
  laps?: number;
}

/** Returns the objects at a moment of the animation. Each drifts the same way again and again, so that the loop has no seam. */
export function drift(
  moment: number,
  { count, over: [dx, dy], seed = 1, sway = 0, laps = 1 }: Drift,
  draw: (drifter: Drifter) => void,
): void {
  const random = seededRandom(seed);
  for (let i = 0; i < count; i++) {
    const [startX, startY, start, kind, swing] = [random(), random(), random(), random(), random()];
    const way = (moment * (1 + Math.floor(kind * laps)) + start) % 1;
    const aside = Math.sin((way + swing) * Math.PI * 2) * sway;
    const x = startX * (1560 + Math.abs(dx)) - Math.max(0, dx) + dx * way + aside;
    const y = startY * (720 + Math.abs(dy)) - Math.max(0, dy) + dy * way;
    draw({ x, y, way, seen: Math.sin(way * Math.PI) ** 0.6, kind });
  }
}
