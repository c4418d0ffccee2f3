/** Objects of the stories that are built in 3D, what several of them stand on, and the round lens through which others are seen. */
import { clipped, shadowed, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle } from '../../draw/curves';
import { roundGradient } from '../../draw/light';
import { flat, put, together, turned, type Painter, type Skin, type Solid, type Spot } from '../../space/forms';
import { wood } from '../../space/paints';
import { thing } from '../../things/studio';
import { centred, objectShadow } from './sheets';

interface Look {
  /** Where the objects stand, from the middle of the picture. */
  at?: readonly [x: number, y: number];
  /** How steeply the camera looks down, in degrees. */
  down?: number;
  size?: number;
  /** Half the width and height of the shadow below the objects. */
  shadow?: readonly [number, number] | false;
}

/** Draws 3D objects in the middle of a story's picture. 100 points are one unit. */
export function stillLife(
  pen: Pen,
  solids: readonly Solid[],
  { at: [x, y] = [0, 70], down = 26, size = 1, shadow = [130, 34] }: Look = {},
): void {
  const all = put(together(...solids), [0, 0, 0], { size });
  centred(pen, thing([all], { width: 420, height: 420, foot: [210 + x, 210 + y], down, shadow }));
}

/** Where something stands on a table top: its place and its radius. */
type Foot = readonly [x: number, z: number, radius: number];

const boards =
  (color: string, feet: readonly Foot[], radius: number): Painter =>
  (pen, width, height) =>
    clipped(pen, circle(width / 2, height / 2, width * 0.49), () => {
      wood(color, { board: width * 0.25, lines: 0.8 })(pen, width, height);
      const points = width / 2 / radius;
      for (const [x, z, wide] of feet) {
        const [left, top, reach] = [width / 2 + (x + 0.08) * points, height / 2 - (z - 0.06) * points, wide * points * 1.45];
        pen.fillStyle = roundGradient(pen, [left, top], reach, [
          faded('#1a0f2c', 0.8),
          [0.55, faded('#1a0f2c', 0.6)],
          [1, faded('#1a0f2c', 0)],
        ]);
        pen.fill(circle(left, top, reach));
      }
    });

interface Top {
  radius?: number;
  color?: string;
}

/** A round wooden table top with soft shadows below what stands on it. Its upper side lies at the height 0. */
export const tableTop = (feet: readonly Foot[] = [], { radius = 1.9, color = '#a8705a' }: Top = {}): Solid =>
  together(
    turned(
      [0, -0.14, 0],
      [
        [radius * 0.9, 0],
        [radius, 0.03],
        [radius + 0.02, 0.09],
        [radius, 0.13],
        [0.001, 0.135],
      ],
      { paint: color, gloss: 0.4 },
      { hard: true, around: 72, shades: false },
    ),
    flat(
      [-radius, 0, radius],
      [2 * radius, 0, 0],
      [0, 0, -2 * radius],
      { paint: boards(color, feet, radius), clear: true, gloss: 0.2 },
      0.1,
    ),
  );

interface Lens {
  radius?: number;
  /** What is seen where `draw` leaves the lens free. */
  ground?: Pen['fillStyle'];
}

/** Draws a part of a place or of clothes as if through a round lens. */
export function throughLens(pen: Pen, draw: () => void, { radius = 190, ground = '#322f5e' }: Lens = {}): void {
  const lens = circle(0, 0, radius);
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = ground;
    pen.fill(lens);
  });
  clipped(pen, lens, draw);
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#e8e0ff', 0.75);
  pen.stroke(lens);
}

/** A floor that is seen from above, with a painting of its boards or stones and of what lies on them. */
const floor = (paint: Painter): Solid => flat([-3, 0, 3.6], [6, 0, 0], [0, 0, -7.2], { paint, gloss: 0.35 }, 0.5);

/** Draws the ground as somebody who looks down sees it. `draw` adds what lies on it, with 0,0 in its middle. */
export const groundWith = (pen: Pen, ground: Painter, draw: (pen: Pen) => void, more: readonly Solid[] = []): void =>
  throughLens(pen, () =>
    stillLife(
      pen,
      [
        floor((own, w, h) => {
          ground(own, w, h);
          own.translate(w / 2, h / 2);
          draw(own);
        }),
        ...more,
      ],
      { at: [0, 30], down: 52, shadow: false },
    ),
  );

/** A loop of points, and the solid that rises from it: `layers` has the height and the size of the loop from the ground up. */
export function rising(
  loop: (u: number) => readonly [x: number, z: number],
  layers: readonly (readonly [y: number, size: number])[],
  skin: Skin,
): Solid {
  const at = (u: number, v: number): Spot => {
    const place = (1 - v) * (layers.length - 1);
    const i = Math.min(layers.length - 2, Math.floor(place));
    const [[y0, s0], [y1, s1]] = [layers[i]!, layers[i + 1]!];
    const [x, z] = loop(u);
    const size = s0 + (s1 - s0) * (place - i);
    return [x * size, y0 + (y1 - y0) * (place - i), z * size];
  };
  return { surfaces: [{ at, cells: [96, (layers.length - 1) * 3], size: [6, 2], skin }], blocks: [] };
}
