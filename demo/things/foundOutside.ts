/** Objects that the cat finds in the streets and on the roofs, each drawn in a square of 120 points. Goods name them. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape, spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { write } from '../pictures/recipes/letters';
import { body, paper, steel, turned } from './goodsDrawing';

/**
 * Draws small objects with a canvas pen, one painter to a key, with all coordinates laid out by
 * hand. Order is depth here: parts farther back come first, and what is drawn later hides the
 * joins and loose ends of what came before. Most parts go through body, which takes a path, colour
 * stops, an edge colour and sometimes a callback that adds details. Painters with scattered marks
 * start seededRandom from a fixed number, so the marks fall alike on each drawing. Some painters
 * move, scale or recolour the pen and leave it so, which means that the caller must not count on
 * its state afterwards.
 */
const brass = ['#fff6d6', '#f0c478', '#a8703a'];
/**
 * The tip stands at y - size, and the sides are widest, about 0.6 of size from the middle, near y
 * + 0.4 size. The lower curve only leans towards its control points at y + size and turns at about
 * y + 0.85 size. So drop(14, 80, 8) runs from y 72 to about 86.8.
 */
const drop = (x: number, y: number, size: number) =>
  shape(
    `M ${x},${y - size} C ${x + size * 0.3},${y - size * 0.3} ${x + size * 0.7},${y} ${x + size * 0.6},${y + size * 0.4} C ${x + size * 0.5},${y + size} ${x - size * 0.5},${y + size} ${x - size * 0.6},${y + size * 0.4} C ${x - size * 0.7},${y} ${x - size * 0.3},${y - size * 0.3} ${x},${y - size} Z`,
  );

export const foundOutside = {
  /** A milk tooth on a handkerchief. */
  milkTooth: pen => {
    // The turn holds for the cloth alone; the tooth is drawn after it and stays upright. A side of
    // about 78 points has a diagonal of about 110, so the cloth still fits the square when it
    // stands on a corner.
    turned(pen, 45, () =>
      body(pen, polygon('20,22 98,20 100,98 22,100'), ['#ffe6ee', '#f7b0c6', '#d07898'], '#9a4a70', () => {
        pen.fillStyle = '#ffffff';
        // Both loops give 28, 43, 58, 73 and 88, so there are 25 dots. The next value, 103, would
        // lie beyond the cloth.
        for (let x = 28; x < 100; x += 15) for (let y = 28; y < 100; y += 15) pen.fill(circle(x, y, 2.8));
      }),
    );
    const tooth =
      'M 37,40 C 36,22 50,26 60,30 C 70,26 84,22 83,40 C 84,56 77,62 74,82 C 72,96 65,95 63,80 C 62,73 58,73 57,80 C 55,95 48,96 46,82 C 43,62 36,56 37,40 Z';
    body(pen, shape(tooth), ['#ffffff', '#fbf8ff', '#cfc8ea'], '#7a72a8', () => {
      pen.fillStyle = faded('#ffffff', 0.95);
      pen.fill(ellipse(48, 40, 5, 9, 0.2));
    });
  },
  friedTail: pen => {
    turned(pen, -14, () => {
      // Each string begins at the point where the one before it ended, and the last returns to
      // 52,44. Move such a shared point in both strings, or the outline breaks.
      const tail = blob([
        '52,44 70,34 84,12 98,8',
        '98,8 96,26 104,44 110,52',
        '110,52 92,60 74,70 58,72',
        '58,72 60,64 50,60 54,52 52,44',
      ]);
      body(pen, tail, ['#ffe09a', '#eda548', '#a85a26'], '#7a3f1c', () => {
        for (const line of ['62,54 82,38 96,16', '64,57 86,46 100,32', '64,61 86,56 104,50'])
          inkLine(pen, line, 2.4, faded('#8a4519', 0.7));
      });
    });
    // The wrapper comes after the tail and outside its turn. It covers the thick end near 58,72,
    // so that the tail seems to stick out of the paper.
    body(pen, polygon('8,66 30,50 50,58 76,56 84,80 62,108 26,112 12,92'), paper, '#8a6a4c', () => {
      pen.fillStyle = faded('#e8a548', 0.4);
      pen.fill(ellipse(66, 66, 14, 9));
    });
    turned(pen, -8, () => write(pen, '工钱', 42, 82, { size: 25, font: fonts.brush, color: '#d0405a' }));
  },
  tinWhistle: pen => {
    inkLine(pen, '98,50 112,36 100,18 74,14 52,22', 5, '#e0506a', { start: 1, end: 1 });
    turned(pen, -6, () => {
      const whistle = shape('M 8,44 L 68,42 C 92,42 108,56 107,76 C 106,96 90,107 72,106 C 54,105 44,92 44,74 L 44,68 L 8,66 Z');
      body(pen, whistle, steel, '#4f5680', () => {
        pen.fillStyle = faded('#ffffff', 0.8);
        pen.fill(ellipse(60, 58, 20, 5, -0.1));
        pen.lineWidth = 2.4;
        pen.strokeStyle = faded('#4f5680', 0.5);
        pen.stroke(circle(75, 74, 20));
        pen.fillStyle = '#39406e';
        pen.fill(polygon('48,40 66,40 58,54 48,54'));
      });
      // The ring is drawn last because it has to cover the end of the cord near 98,50.
      body(pen, circle(103, 52, 6), brass, '#7a4c22');
    });
  },
  /** A false moustache. Two grey hairs are stuck to it. */
  moustache: pen => {
    // The right half mirrors the left about x = 60: 22,50 answers to 98,50, and 4,52 to 116,52.
    // Change points in pairs to keep the halves equal.
    const hair =
      'M 60,48 C 52,34 32,34 22,50 C 17,59 9,60 4,52 C 2,76 26,90 44,82 C 52,78 57,72 60,66 C 63,72 68,78 76,82 C 94,90 118,76 116,52 C 111,60 103,59 98,50 C 88,34 68,34 60,48 Z';
    body(pen, shape(hair), ['#8a6a70', '#4f3444', '#2a1a30'], '#1c1024', () => {
      const random = seededRandom(5);
      for (let i = 0; i < 44; i++) {
        // The first number is a distance from the middle, 4 to 52, and the second picks the side:
        // odd strands go right, even ones left. With a distance of 10, a strand starts at x 70 or
        // at x 50. The distance is drawn before the height, and swapping the two draws would
        // rearrange all the hair.
        const [x, side] = [4 + random() * 48, i % 2 ? 1 : -1];
        const at = (u: number) => 60 + side * u;
        const y = 46 + random() * 30;
        // Strands whose number divides by 3 are dark, 15 of the 44. As sides change every 2
        // strands and colours every 3, both colours reach both sides.
        inkLine(
          pen,
          `${at(x)},${y} ${at(x + 8)},${y + 3} ${at(x + 17)},${y + 1}`,
          1.7,
          i % 3 ? faded('#c49a98', 0.5) : faded('#1c1024', 0.6),
        );
      }
    });
    // These hairs are drawn after the body, not in its callback, because they hang below the edge
    // of the moustache, down to y 102 and 104.
    for (const line of ['46,74 40,90 44,102', '72,76 80,90 78,104']) inkLine(pen, line, 2.6, '#e6e3f4', { start: 1 });
  },
  slingshot: pen =>
    turned(pen, -10, () => {
      const band = (line: string): void => inkLine(pen, line, 6, '#d0506a', { start: 1, end: 1 });
      // One strip of rubber goes before the fork and the other after it, so the wood stands
      // between them. Joining the two calls would put both on the same side.
      band('35,28 66,54 98,78');
      const fork =
        'M 51,114 L 51,76 C 36,66 28,50 27,22 C 30,16 40,16 43,22 C 44,42 50,52 60,54 C 70,52 76,42 77,22 C 80,16 90,16 93,22 C 92,50 84,66 69,76 L 69,114 C 66,118 54,118 51,114 Z';
      body(pen, shape(fork), ['#f0c890', '#b5743c', '#6a3c24'], '#4a2818', () => {
        for (const line of ['56,112 57,80 40,52', '64,112 63,84 78,56']) inkLine(pen, line, 1.8, faded('#5a3018', 0.5));
        pen.fillStyle = faded('#fff0d0', 0.6);
        pen.fill(roundRect(54, 82, 4, 26, 2));
      });
      band('85,28 96,52 102,74');
      // The ties are 18 wide and centred on 35 and 85, the tops of the two prongs, where they hide
      // the ends of the bands. The leather pouch after them does the same at the other ends.
      for (const x of [35, 85]) body(pen, roundRect(x - 9, 24, 18, 8, 3), ['#f58fa8', '#a83a5c'], '#6a1c44');
      body(pen, ellipse(102, 82, 12, 8, 0.6), ['#b5784c', '#5a3426'], '#341c12');
    }),
  /** A brass doorbell with a red fingerprint. */
  bellButton: pen => {
    body(pen, circle(60, 60, 48), brass, '#6a4322');
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#7a4c22', 0.6);
    pen.stroke(circle(60, 60, 39));
    // The screws sit 43 points from the centre, so with a radius of 3.4 they fit between the
    // groove at 39 and the rim at 48.
    for (const [x, y] of [
      [60, 17],
      [60, 103],
    ] as const)
      body(pen, circle(x, y, 3.4), steel, '#4f5680');
    body(pen, circle(60, 60, 29), ['#7a4c22', '#c08a4a'], '#4a2818');
    // The button is 5 points smaller than the dark well and 2 points lower. That leaves 7 points
    // of shadow above it and 3 below, which makes it look raised.
    body(pen, circle(60, 62, 24), ['#ffffff', '#f0eaf8', '#bcb0d8'], '#6f658f', () => {
      pen.lineWidth = 2.2;
      pen.strokeStyle = '#d0304a';
      for (const r of [3, 7, 11, 15]) pen.stroke(ellipse(62, 64, r * 0.76, r, 0.3));
    });
  },
  /** The rose of a watering can. */
  sprinkler: pen => {
    body(pen, shape('M 66,40 L 96,8 L 112,22 L 84,58 Z'), ['#bfeadb', '#58b096', '#2c6a6c'], '#1f4a50');
    body(pen, shape('M 22,44 C 40,26 62,28 74,34 L 90,52 C 94,66 92,84 78,98 Z'), ['#a8e0cc', '#4fa88a', '#2c6a6c'], '#1f4a50');
    body(pen, ellipse(50, 71, 22, 39, -0.8), ['#f2fffa', '#a9dccb', '#5a9f96'], '#1f4a50', () => {
      // The shift and turn repeat the centre and angle of the ellipse, so the holes can be placed
      // along its own axes. They must end with the callback, since the water drops below use plain
      // coordinates again.
      pen.translate(50, 71);
      pen.rotate(-0.8);
      pen.fillStyle = '#1f4a50';
      // Each pair is a fraction of the face's radius and a number of holes: 1 in the middle, then
      // 6 and 12, which makes 19.
      for (const [r, count] of [
        [0, 1],
        [0.4, 6],
        [0.76, 12],
      ] as const)
        for (let i = 0; i < count; i++) {
          // Holes share the circle evenly, 60 degrees apart in the ring of six. Scaling the cosine
          // by 22 and the sine by 39 flattens the rings to the shape of the face.
          const angle = (i / count) * Math.PI * 2;
          pen.fill(ellipse(Math.cos(angle) * 22 * r, Math.sin(angle) * 39 * r, 1.9, 3));
        }
    });
    for (const [x, y, size] of [
      [14, 80, 8],
      [28, 104, 9],
      [8, 106, 6],
    ] as const)
      body(pen, drop(x, y, size), ['#e4f4ff', '#6fb0f0'], '#3f70b8');
  },
  /** A small bag of flour on a cord with knots. */
  flourBag: pen => {
    // The shift comes before the scale and so counts in full points: x becomes 3 + 0.95x and y
    // becomes 0.95y - 1. The spilled flour at 100,112 lands at 98,105.4.
    pen.translate(3, -1);
    pen.scale(0.95, 0.95);
    inkLine(pen, '62,34 84,18 102,26 108,50 102,70', 3.6, '#8a6a4c', { start: 1, end: 1 });
    for (const [x, y] of [
      [86, 18],
      [106, 38],
      [104, 64],
    ] as const)
      body(pen, circle(x, y, 4.4), ['#f0d8b0', '#a87a48'], '#6a4a2c');
    body(pen, blob(['46,34 36,14 50,20 58,12 68,20 78,14 72,34', '72,34 58,40 46,34']), ['#ffffff', '#ddd0c0'], '#8d7d78');
    const sack = blob(['46,36 26,54 16,84 26,106', '26,106 58,114 92,106', '92,106 100,84 92,54 72,36', '72,36 58,40 46,36']);
    body(pen, sack, ['#ffffff', '#f4ece0', '#c4b4a4'], '#8d7d78', () => {
      for (const line of ['52,42 42,56 38,72', '66,42 76,56 80,70']) inkLine(pen, line, 2.4, faded('#8d7d78', 0.6));
    });
    // This cord runs along the seam between the frill and the sack and hides it, so it has to
    // follow both.
    inkLine(pen, '45,35 58,40 73,35', 5, '#a87a48', { start: 1, end: 1 });
    write(pen, '面', 59, 80, { size: 32, font: fonts.serifBold, color: '#b0602e' });
    pen.fillStyle = faded('#ffffff', 0.9);
    for (const [x, y, r] of [
      [14, 108, 5],
      [24, 114, 4],
      [100, 112, 4.4],
      [108, 104, 2.6],
    ] as const)
      pen.fill(circle(x, y, r));
  },
  /** Some snow in a puddle. */
  lastSnow: pen => {
    body(pen, blob(['6,90 22,74 60,70 100,76 114,92', '114,92 90,108 50,110 18,104 6,90']), ['#d8f0ff', '#8fc4f0', '#5f90d0'], '#4a74b4');
    const heap = blob(['24,88 22,68 36,50 50,46 58,32 74,36 84,50 96,64 98,86', '98,86 80,96 44,98 24,88']);
    body(pen, heap, ['#ffffff', '#f6fbff', '#b4cdf0'], '#6f8fc4', () => {
      const random = seededRandom(11);
      for (let i = 0; i < 40; i++) {
        pen.fillStyle = i % 2 ? '#ffffff' : faded('#9fbfe8', 0.7);
        // Each flake takes three random numbers in the order x, y, radius. They give x from 24 to
        // 96, y from 40 to 96 and a radius from 1.2 to 3.2.
        pen.fill(circle(24 + random() * 72, 40 + random() * 56, 1.2 + random() * 2));
      }
    });
    pen.fillStyle = '#ffffff';
    for (const [x, y, r] of [
      [92, 30, 10],
      [26, 38, 8],
      [60, 16, 6],
    ] as const)
      pen.fill(spark(x, y, r));
  },
  /** A flag on a matchstick. */
  matchFlag: pen =>
    turned(pen, 6, () => {
      // The stick spans x 27 to 35. The head is centred on 31, its middle, and the flag begins at
      // 35, its right side, so all three move together.
      body(pen, roundRect(27, 14, 8, 98, 2), ['#fff0d2', '#e8bf88', '#b5844c'], '#7a5236');
      body(pen, ellipse(31, 14, 8, 11), ['#b06a5c', '#6a2c34'], '#3a1428');
      body(
        pen,
        shape('M 35,24 C 56,14 74,38 108,26 C 102,40 102,52 108,70 C 78,80 58,56 35,68 Z'),
        ['#ff9aa8', '#e83f5c', '#a81f4c'],
        '#6a1c44',
        () => {
          for (const x of [50, 68, 86]) inkLine(pen, `${x},12 ${x + 4},46 ${x - 2},80`, 3, faded('#ffffff', 0.35));
          pen.fillStyle = faded('#ffffff', 0.55);
          pen.fill(polygon('35,24 58,22 35,50'));
        },
      );
    }),
  /** Half a cabbage leaf with small bites in its edge. */
  cabbageLeaf: pen => {
    pen.translate(4, 0);
    pen.scale(0.96, 0.96);
    // The four curves from 100,28 to 84,84 bend into the leaf; these are the bites, the last one
    // the largest.
    const leaf =
      'M 36,112 C 18,100 8,76 14,52 C 16,34 34,14 56,12 C 74,8 92,16 100,28 C 93,29 92,36 98,39 C 90,41 90,49 98,52 C 90,56 92,64 99,66 C 92,71 86,76 84,84 C 74,102 58,114 36,112 Z';
    body(pen, shape(leaf), ['#e8ffb8', '#9fd37a', '#4f9a62'], '#2c6a4c', () => {
      // The thick rib goes first, because the side veins start on it and have to lie over it.
      inkLine(pen, '38,114 46,76 66,26', 15, '#f6ffe4', { start: 1.2, end: 0.2 });
      for (const line of [
        '44,84 28,70 18,66',
        '50,68 34,50 28,38',
        '57,50 50,34 48,22',
        '46,84 66,80 80,82',
        '53,66 72,58 88,58',
        '60,48 76,40 90,36',
      ])
        inkLine(pen, line, 4, '#f0ffd8', { start: 1 });
    });
  },
  bicycleBell: pen => {
    body(pen, shape('M 30,88 L 90,88 L 84,108 L 36,108 Z'), ['#8b94bd', '#4f5680'], '#2d3158');
    body(pen, shape('M 84,74 C 98,70 112,58 114,44 L 106,40 C 102,52 94,60 82,62 Z'), steel, '#4f5680');
    body(pen, shape('M 10,82 C 10,44 32,22 58,22 C 84,22 106,44 106,82 C 90,92 26,92 10,82 Z'), steel, '#4f5680', () => {
      pen.fillStyle = faded('#ffffff', 0.9);
      pen.fill(ellipse(38, 46, 8, 20, 0.6));
      const random = seededRandom(3);
      for (let i = 0; i < 34; i++) {
        pen.fillStyle = faded(i % 2 ? '#b8693f' : '#8a4a30', 0.6);
        const x = 14 + random() * 88;
        // Squaring the random number crowds the rust towards the rim at y 80. Half of the spots
        // lie within 8.5 points of it, as 0.5 squared times 34 is 8.5, and none is centred above y
        // 46.
        pen.fill(circle(x, 80 - random() ** 2 * 34, 1.2 + random() * 2.6));
      }
    });
    body(pen, circle(58, 23, 8), brass, '#7a4c22');
    withSavedPen(pen, () => {
      pen.lineWidth = 3;
      pen.strokeStyle = gradient(pen, [0, 6], [0, 30], ['#ffe9b8', '#f2b866']);
      // The arcs have radii of 10 and 18 and bend round the upper left, away from the bell.
      // Without a new path each time, the second stroke would repeat the first arc and join the
      // two with a line.
      for (const r of [16, 24]) {
        pen.beginPath();
        pen.arc(24, 32, r - 6, Math.PI * 0.9, Math.PI * 1.6);
        pen.stroke();
      }
    });
  },
  /** A collar without its shirt. */
  looseCollar: pen => {
    body(pen, shape('M 18,38 C 30,14 90,14 102,38 L 94,58 C 84,40 36,40 26,58 Z'), ['#d6dcf2', '#a9b4d8'], '#6f78a6');
    body(
      pen,
      shape('M 16,40 C 24,62 44,72 60,74 C 76,72 96,62 104,40 L 106,60 C 98,80 80,90 60,92 C 40,90 22,80 14,60 Z'),
      ['#f4f6ff', '#c8d0ea'],
      '#6f78a6',
    );
    for (const side of [-1, 1]) {
      // Mirrors a distance from the middle: x(46) is 14 on the left and 106 on the right, so one
      // outline serves both points of the collar.
      const x = (u: number) => 60 + side * u;
      body(
        pen,
        shape(`M ${x(46)},36 C ${x(40)},58 ${x(20)},68 ${x(2)},72 L ${x(24)},108 C ${x(40)},98 ${x(54)},76 ${x(50)},48 Z`),
        ['#ffffff', '#f6f8ff', '#ccd4ee'],
        '#6f78a6',
        () => {
          inkLine(pen, `${x(44)},52 ${x(38)},78 ${x(24)},100`, 1.6, faded('#6f78a6', 0.55), { start: 1, end: 1 });
        },
      );
    }
    // The inner ends of the points stop at x 58 and 62; the stud sits just below this gap and is
    // drawn over both.
    body(pen, circle(60, 82, 5), ['#ffffff', '#c9c0e6'], '#6f658f');
  },
} satisfies Record<string, (pen: Pen) => void>;
