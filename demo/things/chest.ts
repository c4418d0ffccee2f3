/** A wooden chest with iron bands, large enough for a cat. */
import { clipped } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, roundRect, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import { box, flat, pillow, put, together, type Painter, type Solid } from '../space/forms';
import { wood } from '../space/paints';

/**
 * Boards with two iron bands, sized as shares of the face so that one painter fits each side and
 * the lid. The bands cover 0.1 to 0.18 and 0.82 to 0.9 of the width, the same distance from either
 * edge.
 */
const planks: Painter = (pen, w, h) => {
  wood('#a0684c', { board: h / 3 })(pen, w, h);
  for (const x of [0.1, 0.82]) {
    pen.fillStyle = gradient(pen, [w * x, 0], [w * (x + 0.08), 0], ['#f4dca0', '#c8964c', '#8a5c34']);
    pen.fillRect(w * x, 0, w * 0.08, h);
    pen.fillStyle = '#6a4428';
    // Four rivets, at 0.12, 0.37, 0.62 and 0.87 of the height.
    for (let y = 0.12; y < 1; y += 0.25) pen.fill(circle(w * (x + 0.04), h * y, 4));
  }
};
const front: Painter = (pen, w, h) => {
  planks(pen, w, h);
  pen.fillStyle = gradient(pen, [w / 2 - 34, 0], [w / 2 + 34, 70], ['#fff0c8', '#d8a858', '#8a5f30']);
  // The lock plate starts 8 points above the face, so its upper round corners lie mostly off it
  // and the plate seems to come from under the lid.
  pen.fill(roundRect(w / 2 - 34, -8, 68, 84, 10));
  pen.fillStyle = '#3a2438';
  pen.fill(circle(w / 2, 34, 8));
  pen.fill(shape(`M ${w / 2 - 4},34 L ${w / 2 + 4},34 L ${w / 2 + 7},60 L ${w / 2 - 7},60 Z`));
};
const lining: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#5a2c48', '#2c1830']);
  pen.fillRect(0, 0, w, h);
};
/** A knitted jumper in the chest. */
const wool: Painter = (pen, w, h) =>
  clipped(pen, roundRect(0, 0, w, h, 30), () => {
    pen.fillStyle = '#e0a0a8';
    pen.fillRect(0, 0, w, h);
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#a05a70', 0.6);
    for (let y = 8; y < h; y += 15) for (let x = 6; x < w; x += 16) pen.stroke(shape(`M ${x},${y} L ${x + 7},${y + 8} L ${x + 14},${y}`));
  });

const [wide, high, deep] = [4.4, 1.7, 2.7];

/**
 * Builds the chest closed unless open is set. The front faces negative z, so the back wall and the
 * hinge side lie at deep / 2.
 */
export const chest = ({ open = false } = {}): Solid => {
  // The lid lies half a depth in front of its own origin, which puts that origin at the back edge.
  // Closed, the shift by deep / 2 cancels this; open, the lid is turned by its nod at the same
  // edge.
  const lid = pillow([0, 0, -deep / 2], [wide + 0.12, 0.8, deep + 0.12], 0.3, { paint: planks, gloss: 0.25 });
  if (!open)
    return together(
      box([0, 0, 0], [wide, high, deep], { paint: planks, gloss: 0.2 }, { front: { paint: front, gloss: 0.25 } }),
      put(lid, [0, high - 0.06, deep / 2]),
    );
  const wall = 0.16;
  // Open, the chest needs real walls in place of one block. Only the faces turned inwards get the
  // lining: the right face of the left wall and the left face of the right one. The wool lies at
  // 1.08, 0.62 below the rim, and covers the hollow underneath.
  return together(
    box([0, 0, deep / 2], [wide, high, wall], planks, { front: lining }),
    ...[-1, 1].map(side =>
      box([(side * (wide - wall)) / 2, 0, 0], [wall, high, deep], planks, side < 0 ? { right: lining } : { left: lining }),
    ),
    flat([-wide / 2, high - 0.62, deep / 2], [wide, 0, 0], [0, 0, -deep], { paint: wool }, 0.3),
    box([0, 0, -deep / 2], [wide, high, wall], { paint: planks, gloss: 0.2 }, { front: { paint: front, gloss: 0.25 } }),
    put(lid, [0, high - 0.04, deep / 2 + 0.1], { nod: -104 }),
  );
};
