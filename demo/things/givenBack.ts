/** Gifts from the heroes in return. Goods name them: `icon: { drawn: 'halfPencil' }`. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, ribbon, roundRect, shape, type Path2D } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, type Stop } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { body, steel, turned } from './goodsDrawing';

/**
 * Draws presents with a canvas pen, one painter to a key, and layers each from back to front. The
 * fish has a function of its own, exported apart from the painters; friedFish calls it between the
 * wrapping paper and the steam. Lists of colour stops give parts of one material the same shading,
 * and stitches serves the seams of the pocket. Several painters change the pen's colours, so a new
 * part has to set its own fill and stroke before it uses the pen directly.
 */
const crust: readonly Stop[] = ['#ffe09a', '#eda548', '#a85a26'];
const denim: readonly Stop[] = ['#a9b8ee', '#6d7cc6', '#434d92'];

/**
 * The dash pattern would otherwise stay on the pen and break up later outlines, so it is set on a
 * saved pen. A dash and its gap take 9.5 points, so the straight seam of 74 points on the pocket
 * gets eight dashes.
 */
function stitches(pen: Pen, line: Path2D, color: string): void {
  withSavedPen(pen, () => {
    pen.setLineDash([5, 4.5]);
    pen.lineWidth = 2;
    pen.strokeStyle = color;
    pen.stroke(line);
  });
}

/**
 * Tail and back fin come before the body, which covers their roots; cuts, gill and eye lie on top.
 * The whole fish tilts inside its own turn, so a caller gives only the pen and needs no turn for
 * it.
 */
export function drawFriedFish(pen: Pen): void {
  turned(pen, -16, () => {
    body(pen, blob(['84,56 96,42 108,34', '108,34 104,54 110,76', '110,76 96,70 84,62']), crust, '#7a3f1c');
    body(pen, blob(['40,36 54,24 70,32', '70,32 56,40 40,36']), crust, '#7a3f1c');
    const fish = blob(['8,60 22,40 46,32 70,40 90,56', '90,56 88,62 90,66', '90,66 68,80 44,84 20,76 8,60']);
    body(pen, fish, crust, '#7a3f1c', () => {
      pen.fillStyle = faded('#fff4cc', 0.7);
      pen.fill(ellipse(40, 43, 20, 5, -0.14));
      pen.fillStyle = faded('#8a4519', 0.5);
      for (const [x, y, r] of [
        [50, 70, 3],
        [64, 64, 2.4],
        [74, 58, 2],
        [38, 74, 2.2],
        [58, 50, 2.4],
        [70, 48, 1.8],
        [44, 60, 1.8],
        [80, 64, 1.8],
      ] as const)
        pen.fill(circle(x, y, r));
    });
    inkLine(pen, '32,42 38,56 33,74', 3, '#8a4519');
    for (const line of ['50,44 56,56 52,68', '64,46 69,56 65,66']) inkLine(pen, line, 2.4, faded('#8a4519', 0.75));
    // Two strokes that cross near 20,55 make the eye.
    for (const line of ['17,52 20,55 24,59', '24,52 20,56 17,59']) inkLine(pen, line, 2.6, '#5a2c14', { start: 1, end: 1 });
  });
}

export const givenBack = {
  /** A pencil broken in the middle, with the lead showing. */
  halfPencil: pen =>
    turned(pen, 40, () => {
      // The shift makes up for the growth: 60,60 goes to 60.4,59.4, so the pencil gets larger but
      // stays in the middle of the square. A new scale needs a new shift.
      pen.translate(-8, -9);
      pen.scale(1.14, 1.14);
      const wood: readonly Stop[] = ['#fff0d2', '#f0cfa0', '#c99a68'];
      // The lead goes first so that the splintered wood covers its lower end.
      inkLine(pen, '60,38 60,26 60,17', 5, '#4a4570', { start: 1, end: 1 });
      body(pen, polygon('44,46 47,33 52,38 56,28 61,36 66,27 70,37 76,46'), wood, '#8a5a38');
      const paint = shape('M 43,44 Q 48,50 54,44 Q 60,50 66,44 Q 72,50 77,44 L 77,86 L 43,86 Z');
      body(pen, paint, ['#b9a8ff', '#7b68dc', '#4a3aa4'], '#33286e', () => {
        pen.fillStyle = faded('#ffffff', 0.4);
        pen.fillRect(48, 40, 6, 50);
        pen.fillStyle = faded('#2a1f66', 0.35);
        pen.fillRect(67, 40, 12, 50);
      });
      // The cone starts at y 84 while the paint ends at 86, and this overlap leaves no gap between
      // them.
      body(pen, shape('M 43,84 L 77,84 Q 70,100 62,107 L 58,107 Q 50,100 43,84 Z'), wood, '#8a5a38');
      body(pen, shape('M 54,101 L 66,101 L 60,114 Z'), ['#6a6494', '#2f2b50'], '#1f1b3c');
    }),
  /** A blank printed form for an IOU. */
  emptyIou: pen =>
    turned(pen, -6, () => {
      body(pen, shape('M 20,12 L 100,12 L 100,88 L 82,108 L 20,108 Z'), ['#fffdf6', '#f6ecda', '#dcc8ac'], '#8a6a4c', () => {
        pen.lineWidth = 2;
        pen.strokeStyle = faded('#b06a5a', 0.65);
        pen.stroke(roundRect(26, 18, 68, 84, 2));
        pen.strokeStyle = faded('#8a6a4c', 0.6);
        // The rule at y 84 stops at x 66 instead of 86, because the folded corner reaches in as
        // far as x 80.
        for (const y of [58, 71, 84]) pen.stroke(shape(`M 34,${y} L ${y > 80 ? 66 : 86},${y}`));
      });
      // The flap shares the edge from 100,88 to 82,108 with the cut corner of the sheet. Move
      // these points in both shapes.
      body(pen, polygon('100,88 82,108 80,86'), ['#ffffff', '#ecdcc2'], '#8a6a4c');
      write(pen, '借条', 60, 37, { size: 24, font: fonts.serifBold, color: '#a8483f' });
    }),
  /** A fish fried in batter, on paper. */
  friedFish: pen => {
    body(pen, shape('M 10,76 L 30,54 L 104,60 L 112,84 L 92,108 L 24,104 Z'), ['#ffffff', '#f1ebf6', '#c8bcd8'], '#8478a0', () => {
      pen.fillStyle = faded('#e0a860', 0.45);
      pen.fill(ellipse(62, 84, 36, 12));
    });
    drawFriedFish(pen);
    // The steam is drawn last and leaves the fish's tilt behind, so it rises straight.
    for (const x of [34, 52]) inkLine(pen, `${x},26 ${x + 5},17 ${x - 1},7`, 4, faded('#ffffff', 0.85));
  },
  /** A spring onion that grows roots in a glass of water. */
  rootedOnion: pen => {
    // The width shrinks along the line to a quarter: a leaf of 6 ends at 1.5.
    const leaf = (line: string, wide: number): void =>
      body(
        pen,
        ribbon(line, t => wide * (1 - t * 0.75)),
        ['#c6f0a0', '#58ac62', '#2c6e50'],
        '#1f4f3c',
      );
    // Leaves and roots are drawn before the white stalk, whose ends hide the places where they
    // begin.
    leaf('55,62 46,36 28,14', 6);
    leaf('64,62 76,40 96,22', 6);
    leaf('60,62 62,32 58,5', 6.5);
    for (const line of ['56,92 48,98 46,106', '60,93 60,100 57,107', '64,92 71,98 74,105', '62,93 65,100 66,107'])
      inkLine(pen, line, 2.6, '#c9b48e', { start: 1 });
    body(pen, shape('M 53,56 L 67,56 L 68,82 Q 69,94 60,94 Q 51,94 52,82 Z'), ['#ffffff', '#f2fbe6', '#bfe0a8'], '#5c8a5c', () => {
      pen.fillStyle = gradient(pen, [0, 54], [0, 74], ['#7cc47a', faded('#7cc47a', 0)]);
      pen.fillRect(50, 54, 20, 20);
      inkLine(pen, '58,60 57,76 58,90', 1.6, faded('#5c8a5c', 0.6));
    });
    // The path is made here but stroked only at the end, so that the outline lies over water,
    // shine and onion.
    const glass = shape('M 32,62 L 88,62 L 83,108 Q 82,114 76,114 L 44,114 Q 38,114 37,108 Z');
    pen.fillStyle = gradient(pen, [32, 74], [88, 114], [faded('#d8f2ff', 0.5), faded('#7fc0f0', 0.5), faded('#4f84d0', 0.6)]);
    // The water is half clear and painted over the onion, which makes the roots look sunk in it.
    // Its upper corners lie on the slanting walls: at y 75 the left wall has moved in from 32 to
    // about 33.4. A new water level needs new corners, and the bright ellipse has to move too.
    pen.fill(shape('M 33.4,75 L 86.6,75 L 83,108 Q 82,114 76,114 L 44,114 Q 38,114 37,108 Z'));
    pen.fillStyle = faded('#ffffff', 0.6);
    pen.fill(ellipse(60, 75, 26, 3));
    pen.fill(polygon('39,68 45,68 49,106 43,106'));
    pen.lineWidth = 2;
    pen.strokeStyle = '#4f6aa8';
    pen.stroke(glass);
  },
  /** A pocket cut from a pair of trousers, with loose threads. */
  wholePocket: pen =>
    turned(pen, 5, () => {
      for (const line of ['24,84 14,92 16,102', '34,98 28,108 32,115', '96,80 107,86 104,97', '84,98 92,106 88,114'])
        inkLine(pen, line, 2.4, '#e8b45c', { start: 1 });
      const outline = shape('M 21,24 L 99,24 L 97,82 L 60,106 L 23,82 Z');
      body(pen, outline, denim, '#2c3264', () => {
        // Each thread of the weave climbs 90 points while it goes 90 to the right. The loop has to
        // start far left of the pocket, since a thread from x 0 reaches the top only near x 90 and
        // would leave the upper left bare.
        for (let x = -60; x < 110; x += 6)
          inkLine(pen, `${x},110 ${x + 45},65 ${x + 90},20`, 1, faded('#ffffff', 0.16), { start: 1, end: 1 });
      });
      // The seam keeps 6 points inside the sides of the pocket and starts at y 42, below the hem
      // that ends at 37.
      stitches(pen, shape('M 27,42 L 29,79 L 60,99 L 91,79 L 93,42'), '#ffd58a');
      body(pen, roundRect(18, 18, 84, 19, 4), ['#c0cdf8', '#8290d6', '#5560a8'], '#2c3264');
      stitches(pen, shape('M 23,31 L 97,31'), '#ffd58a');
      for (const x of [27, 93]) body(pen, circle(x, 25, 4), ['#fff0c8', '#c98f42'], '#6a4322');
    }),
  /** A sliding bolt, bent and scratched by a crowbar. */
  forcedBolt: pen =>
    turned(pen, -14, () => {
      // These stops belong to the bolt alone and differ from the brass in foundOutside.ts.
      const brass: readonly Stop[] = ['#fff0c8', '#dca65a', '#8f5c30'];
      body(pen, roundRect(10, 34, 74, 54, 6), brass, '#5f3a1e', () => {
        for (const line of ['52,80 62,72 78,68', '46,84 60,79 74,78', '60,40 70,44 82,42']) inkLine(pen, line, 2, faded('#fff8e0', 0.95));
        // These dark lines repeat two of the light scratches, moved 1 point right and 2 down,
        // which makes them look cut into the metal. If a light line moves, its dark one must
        // follow.
        for (const line of ['53,82 63,74 79,70', '61,42 71,46 83,44']) inkLine(pen, line, 1.4, faded('#5f3a1e', 0.7));
      });
      for (const [x, y] of [
        [18, 42],
        [18, 80],
        [76, 42],
        [76, 80],
      ] as const)
        body(pen, circle(x, y, 3.6), steel, '#5f3a1e');
      // The width is the same all along; only the last two points, 98,57 and 112,46, bend the rod
      // upwards.
      body(
        pen,
        ribbon('14,61 50,61 84,61 98,57 112,46', () => 7.5),
        steel,
        '#3f4670',
      );
      // The brackets come after the rod, so that it seems to slide through them.
      for (const x of [24, 60]) body(pen, roundRect(x, 48, 12, 26, 4), brass, '#5f3a1e');
      body(pen, shape('M 43,60 L 53,60 L 52,30 Q 52,22 48,22 Q 44,22 44,30 Z'), steel, '#3f4670');
      body(pen, circle(48, 22, 7.5), steel, '#3f4670');
    }),
  /** A policeman's whistle on a short cord. */
  whistle: pen => {
    inkLine(pen, '26,64 8,84 18,108 36,100 30,92', 5, '#7f6cd0', { start: 1, end: 1 });
    // The fourth stop is lighter again after the dark third, so the metal ends in a pale
    // reflection.
    const metal: readonly Stop[] = ['#ffffff', '#d5dbf0', '#8d97c0', '#c9d2ec'];
    body(pen, shape('M 42,34 L 112,34 L 112,54 L 84,56 C 88,82 70,100 48,98 C 26,96 14,76 20,58 C 24,44 32,36 42,34 Z'), metal, '#4f5680');
    pen.fillStyle = '#4a4f78';
    pen.fill(shape('M 58,35 L 78,35 L 72,48 L 62,48 Z'));
    // These colours run from dark to light, against the light to dark at the start of the metal
    // round them, so the circle reads as a hollow.
    body(pen, circle(49, 70, 17), ['#a9b2d6', '#eef2ff'], '#6f78a6');
    pen.fillStyle = faded('#ffffff', 0.85);
    pen.fill(ellipse(36, 54, 9, 4, -0.7));
  },
} satisfies Record<string, (pen: Pen) => void>;
