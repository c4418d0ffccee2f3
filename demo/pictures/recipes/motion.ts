import { picture, type Pen, type Picture } from '../../draw/canvas';
import type { Point } from '../../draw/curves';
import { seededRandom } from '../../draw/random';
import { together, type Recipes } from '../../pack/recipe';

interface Looks {
  /** Pixels a point. What is soft may be coarse. */
  scale?: number;
  /** So many pictures are drawn; each then stands for several frames. */
  drawn?: number;
}

/** All frames are made in one go. `draw` gets the moment, from 0 to just below 1: what runs in a loop is at 1 where it was at 0. */
export const sequence = (
  paths: readonly string[],
  [width, height]: Point,
  draw: (pen: Pen, moment: number) => void,
  { scale = 1, drawn = paths.length }: Looks = {},
): Recipes => ({
  [paths[0]!]: together(paths, () => {
    const pictures: Picture[] = Array.from({ length: drawn }, (_, i) => picture(width, height, pen => draw(pen, i / drawn), scale));
    return new Map(paths.map((path, i) => [path, pictures[Math.floor((i / paths.length) * drawn)]!]));
  }),
});

/** One of many things that drift through a picture. */
export interface Drifter {
  x: number;
  y: number;
  /** How far it is on its way, 0 to 1, and how much of it is seen there: it comes and goes softly. */
  way: number;
  seen: number;
  /** Its own number from 0 to 1, for size, turn and colour. */
  kind: number;
}

interface Drift {
  count: number;
  /** From where to where each one goes, in points of the stage. */
  over: Point;
  seed?: number;
  /** How far it swings to both sides. */
  sway?: number;
  /** How often the fastest goes its way while the sequence runs once. */
  laps?: number;
}

/** Things that go their ways again and again, so that the sequence has no seam. */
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
