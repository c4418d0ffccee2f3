/** The cat's neck from near, with the old leather collar that hides a key. */
import { blurred, clipped, newPen, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { beside, blob, ellipse, inkLine, roundRect, shape, smooth, type Line, type Path2D, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { fur, patch } from '../figures/moonCatHead';
import { placeBehind } from './closeUps';

// Measures are those of the small cat. 0,0 is its neck.

const skull: readonly Line[] = [
  '-60,-44 -64,-66 -52,-98 -24,-112 0,-114 24,-112 52,-98 64,-66 60,-44',
  '60,-44 72,-32 58,-24',
  '58,-24 36,-4 0,2 -36,-4 -58,-24',
  '-58,-24 -72,-32 -60,-44',
];
/**
 * The straight top edge at -16 needs no finish, because the head is painted over it later.
 */
const chest: readonly Line[] = ['-40,-16 -52,20 -74,52 -84,96', '-84,96 84,96', '84,96 74,52 52,20 40,-16', '40,-16 -40,-16'];
/** The outline of the neck and a little more, as the leather is thick. The collar goes on behind it. */
const roundNeck = shape('M -45,-30 C -45,-12 -47,2 -52,16 L -70,50 L 70,50 L 52,16 C 47,2 45,-12 45,-30 Z');
/**
 * Reaches well past the skull at the upper right. The clip in drawHead trims it, so just its left
 * and lower edge has to be exact.
 */
const greyFur: readonly Line[] = ['4,-124 20,-92 20,-72 44,-62 78,-66', '78,-66 78,-124 4,-124'];

function outline(pen: Pen, path: Path2D): void {
  pen.lineWidth = 0.6;
  pen.strokeStyle = faded(fur.line, 0.8);
  pen.stroke(path);
}

/** Draws short hairs along a line. They lie in the direction `away`, and cover the hard edge of a shape. */
function fringe(pen: Pen, line: Line, away: Point, colors: readonly string[], length: number): void {
  // Seeded by the line's own length, so the same line gets the same hairs at each drawing.
  const random = seededRandom(line.length);
  const edge = smooth(line, 46);
  // A copy of the line, 2.4 to one side, gives the hairs their roots. Which side that is follows
  // from the direction in which the line is written.
  const inside = beside(edge, () => 2.4);
  for (const [i, [x, y]] of edge.entries()) {
    const [u, v] = [x - inside[i]![0], y - inside[i]![1]];
    const long = length * (0.5 + random());
    // The tip continues across the line by half the root's offset, then leans along `away`. With
    // length 6 and a random value of 0.5, `long` is 6, so an `away` of -0.3,0.8 adds -1.8,4.8.
    const tip: Point = [x + u * 0.5 + away[0] * long, y + v * 0.5 + away[1] * long];
    inkLine(pen, [inside[i]!, [x, y], tip], 2.2 + random(), colors[i % colors.length]!, { start: 1 });
  }
}

/** Draws the hairs of a shape, which lie away from the point `from`. */
function coat(pen: Pen, [x, y, width, height]: readonly [number, number, number, number], from: Point, count: number): void {
  // The count is also the seed, so changing the number of hairs moves all of them.
  const random = seededRandom(count);
  for (let i = 0; i < count; i++) {
    const at: Point = [x + random() * width, y + random() * height];
    // Adding 24 shifts the centre up by that much. For the chest, 0,-40 acts as 0,-64, and as its
    // hairs start at -10 or lower, they all point downwards.
    const [u, v] = [at[0] - from[0], at[1] - from[1] + 24];
    // A hair that starts exactly on the centre has no direction; dividing by 1 instead of 0 keeps
    // its end a valid point.
    const far = Math.hypot(u, v) || 1;
    const long = 3 + 5 * random();
    const end: Point = [at[0] + (u / far) * long, at[1] + (v / far) * long];
    inkLine(pen, [at, end], 0.5 + 0.5 * random(), i % 3 ? faded('#ffffff', 0.5) : faded(fur.dark, 0.34));
  }
}

function fill(pen: Pen, path: Path2D, [top, bottom]: readonly [number, number]): void {
  // The horizontal run is the same for chest and head, so both look lit from the same side.
  // Callers choose just the vertical range.
  pen.fillStyle = gradient(pen, [-30, top], [34, bottom], [fur.light, [0.5, fur.base], [1, mix(fur.base, fur.dark, 0.8)]]);
  pen.fill(path);
}

function drawChest(pen: Pen): void {
  const body = blob(chest);
  fill(pen, body, [-16, 96]);
  // The clip keeps soft shadows and hairs inside the body. The outline is drawn after it, since
  // within the clip the outer half of the stroke would be lost.
  clipped(pen, body, () => {
    blurred(pen, 7, () => {
      pen.fillStyle = faded(fur.dark, 0.75);
      pen.fill(ellipse(0, 2, 62, 20));
      pen.fill(ellipse(78, 60, 24, 60));
    });
    coat(pen, [-84, -10, 168, 106], [0, -40], 620);
  });
  outline(pen, body);
}

function drawHead(pen: Pen): void {
  const head = blob(skull);
  // Drawn outside the clip below, which would cut the shadow away. It falls on the chest and
  // collar, because those are painted before the head.
  shadowed(pen, { color: faded('#3a2a58', 0.5), blur: 22, down: 8 }, () => fill(pen, head, [-112, 8]));
  clipped(pen, head, () => {
    pen.fillStyle = gradient(pen, [0, -112], [30, -56], [patch.light, patch.base, mix(patch.base, patch.dark, 0.25)]);
    pen.fill(blob(greyFur));
    // Follows the edge of the grey patch from right to left, so that hairs break up the hard
    // border with the light fur.
    fringe(pen, '78,-66 44,-62 20,-72 20,-92 6,-120', [-0.3, 0.8], [patch.base, mix(patch.base, patch.light, 0.5)], 6);
    blurred(pen, 6, () => {
      pen.fillStyle = faded(fur.dark, 0.6);
      pen.fill(blob(['-70,-26 0,10 70,-26', '70,-26 70,24 -70,24 -70,-26']));
      pen.fillStyle = faded('#ffffff', 0.9);
      pen.fill(ellipse(0, -24, 26, 15));
      pen.fillStyle = faded('#ff9fb0', 0.5);
      for (const side of [-1, 1]) pen.fill(ellipse(side * 42, -34, 13, 8));
    });
    coat(pen, [-72, -112, 144, 116], [0, -34], 760);
  });
  outline(pen, head);
}

function drawFace(pen: Pen): void {
  for (const side of [-1, 1]) {
    inkLine(pen, `${side * 43},-54 ${side * 36},-47 ${side * 24},-46 ${side * 14},-52`, 2.6, '#3d3560', { start: 0.2, end: 0.2 });
    // Each whisker's middle lies 3 above the mean of its ends, which bows it upwards. For the top
    // one that is (-27 - 36) / 2 - 3 = -34.5.
    for (const [y, end] of [
      [-27, -36],
      [-24, -24],
      [-21, -13],
    ] as const)
      inkLine(pen, `${side * 22},${y} ${side * 60},${(y + end) / 2 - 3} ${side * 96},${end}`, 0.9, faded('#ffffff', 0.95), { start: 0.9 });
  }
  inkLine(pen, '-11,-21 -6,-16 0,-21 6,-16 11,-21', 1.4, fur.line, { start: 0.2, end: 0.2 });
  inkLine(pen, '0,-26 0,-21', 1.2, fur.line, { start: 1, end: 1 });
  pen.fillStyle = roundGradient(pen, [-2, -33], 9, ['#ffd3da', '#f2a7b4', '#d97f94']);
  pen.fill(blob(['-6.5,-32.5 0,-34.5 6.5,-32.5', '6.5,-32.5 4,-27 0,-25.5', '0,-25.5 -4,-27 -6.5,-32.5']));
  pen.fillStyle = faded('#ffffff', 0.8);
  pen.fill(ellipse(-2, -32, 2, 0.9));
}

/** Draws the collar with its buckle, and the key that is sewn into the leather. */
function drawCollar(pen: Pen): void {
  const band = '-56,-12 -30,9 0,15 30,9 56,-12';
  // The widest, darkest stroke carries the shadow. The narrower, lighter ones on top leave it
  // visible as an edge of 0.7 on each side, as (20 - 18.6) / 2 shows, and make the leather look
  // rounded.
  shadowed(pen, { color: faded('#2a1a48', 0.6), blur: 16, down: 8 }, () => inkLine(pen, band, 20, '#3c2f78', { start: 1, end: 1 }));
  for (const [wide, color] of [
    [18.6, '#5b48ad'],
    [12, '#6f5cc4'],
    [5, '#8775d8'],
  ] as const)
    blurred(pen, 0.8, () => inkLine(pen, band, wide, color, { start: 1, end: 1 }));
  for (const side of [-1, 1]) {
    const seam = beside(smooth(band, 60), () => side * 7.2);
    // Each stitch spans two samples of the seam, and the next starts five further on, which leaves
    // a gap of three. The bound on `i + 2` keeps the far end inside the array.
    for (let i = 4; i + 2 < seam.length; i += 5) inkLine(pen, [seam[i]!, seam[i + 2]!], 0.9, '#ffe2b8', { start: 1, end: 1 });
  }
  pen.lineWidth = 1.5;
  pen.strokeStyle = faded('#32276a', 0.6);
  // The bow of the key. Its right edge, -21 + 3.6 = -17.4, is where the shank in the next path
  // begins, so move them together.
  pen.stroke(ellipse(-21, 10, 3.6, 3.6));
  pen.stroke(shape('M -17.4,11 L -3,14 M -6,13.4 L -6.6,17 M -9.6,12.7 L -10.2,15.6'));
  withSavedPen(pen, () => {
    pen.translate(27, 9.4);
    pen.rotate(-0.34);
    pen.lineWidth = 2.8;
    pen.strokeStyle = gradient(pen, [-8, -11], [10, 12], ['#fff8e0', '#e6bf7c', '#a87a40']);
    pen.stroke(roundRect(-7, -11.5, 15, 23, 3.4));
    pen.lineWidth = 2;
    pen.stroke(shape('M -7,0 L 9,0'));
  });
}

export function catCollar(pen: Pen): void {
  placeBehind(pen, 'ticket_booth_dawn_fog', { blur: 9, dark: 0.2 });
  glow(pen, [800, 300], 640, '#fff0d8', 0.45);
  // The cat gets a canvas of its own, so the last step can cast one shadow from the finished
  // figure instead of one from each part.
  const cat = newPen(1560, 720);
  cat.translate(790, 392);
  cat.scale(5, 5);
  drawChest(cat);
  // The band runs to 56 on both sides, beyond the neck. Clipping it there makes the collar seem to
  // pass behind.
  clipped(cat, roundNeck, () => drawCollar(cat));
  // From here the units belong to the tilted head, so chest and collar must be finished before.
  // The chin then overlaps the collar.
  cat.translate(0, -4);
  cat.rotate(-0.07);
  drawHead(cat);
  drawFace(cat);
  shadowed(pen, { color: faded('#2a1a48', 0.6), blur: 34 }, () => pen.drawImage(cat.canvas, 0, 0));
}
