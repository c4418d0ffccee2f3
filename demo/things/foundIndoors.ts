/** Household objects that the cat brings home, each drawn in a square of 120 points. Goods name them. */
import { shadowed, turnedAt, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, paw, polygon, roundRect, shape, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { body, turned } from './goodsDrawing';

const porcelain = ['#ffffff', '#f4f2ff', '#bdb6dc'];

/** A flower of five petals, as on old bowls. */
function flower(pen: Pen, x: number, y: number, size: number): void {
  // The petals start at the top and follow at steps of 72 degrees. Heights are halved, so the
  // flower looks as flat as the bottom of the bowl it lies on. With size 11 at 60,58 the first
  // petal is centred at 60,52.5 and is about 6.8 by 4 points in radius.
  pen.fillStyle = '#e0506a';
  for (let i = 0; i < 5; i++) {
    const angle = (i / 5) * Math.PI * 2 - Math.PI / 2;
    pen.fill(ellipse(x + Math.cos(angle) * size, y + Math.sin(angle) * size * 0.5, size * 0.62, size * 0.36));
  }
  pen.fillStyle = '#f4c850';
  pen.fill(ellipse(x, y, size * 0.4, size * 0.24));
}

export const foundIndoors = {
  shallowBowl: pen => {
    body(pen, shape('M 42,86 L 78,86 L 74,98 L 46,98 Z'), ['#e6e2f6', '#a9a2cc'], '#6f658f');
    // The bowl covers the top of the foot, which was drawn first. Its upper corners, 6 and 114 at
    // y 52, are also the ends of the rim's ellipse, so the two must change together.
    body(pen, shape('M 6,52 C 12,78 34,92 60,92 C 86,92 108,78 114,52 Z'), porcelain, '#6f658f', () => {
      inkLine(pen, '8,60 34,76 60,80 86,76 112,60', 4, '#5c7fd8', { start: 1, end: 1 });
    });
    body(pen, ellipse(60, 52, 54, 19), ['#ffffff', '#e6e2f6'], '#6f658f');
    // These stops run from dark to light, against the order used outside, which makes the bowl
    // look hollow.
    body(pen, ellipse(60, 54, 47, 14.5), ['#cfc8ea', '#f6f3ff'], faded('#6f658f', 0.5));
    flower(pen, 60, 58, 11);
  },
  /** Birthday candles in the form of a 1 and a 3, blown out. */
  numberCandles: pen => {
    // Each candle is drawn about its own origin at x,70. The wick starts at -34, where the digit
    // drawn later covers its foot, and the smoke rises from the tip.
    for (const [digit, x, turn, stops] of [
      ['1', 33, -8, ['#ffd0e0', '#f06a94', '#b0386c']],
      ['3', 80, 7, ['#d0e4ff', '#6a9cf0', '#3a58b0']],
    ] as const)
      turnedAt(pen, [x, 70], turn, () => {
        inkLine(pen, '0,-34 1,-44 -2,-50', 4, '#4a4060', { start: 1, end: 1 });
        inkLine(pen, '-2,-52 4,-58 -3,-63 2,-70', 2.6, faded('#ffffff', 0.9), { start: 1 });
        shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () =>
          write(pen, digit, 0, 2, { size: 92, font: fonts.serifBold, color: stops, edge: '#3a2a5c' }),
        );
        // The same digit again without an edge, over the one with edge and shadow. Place, size and
        // font must equal those above, or a second contour appears.
        write(pen, digit, 0, 2, { size: 92, font: fonts.serifBold, color: stops });
      });
  },
  /** A tape measure, half unrolled. */
  tapeMeasure: pen => {
    pen.translate(5, 3);
    // The tape and its hook reach to x 119. With the shift this scale brings that to about 114.5,
    // which leaves a margin in the square of 120.
    pen.scale(0.92, 0.92);
    const yellow = ['#fff4b0', '#f8cc50', '#c88a30'];
    body(pen, shape('M 52,88 C 74,96 92,92 114,80 L 116,100 C 94,112 70,114 48,108 Z'), yellow, '#7a5222', () => {
      // Nine marks, 7 points apart. Those where i divides by three reach down to 103 and the
      // others to 98, like long and short marks on a real tape.
      for (let i = 0; i < 9; i++)
        inkLine(pen, `${56 + i * 7},${88 + i * 0.2} ${56 + i * 7},${i % 3 ? 98 : 103}`, 2, '#5a3a20', { start: 1, end: 1 });
    });
    body(pen, circle(50, 62, 46), yellow, '#7a5222');
    // A spiral of 64 points. A full turn takes about 14 of them and adds some 7.7 to the radius,
    // which is the space between the windings. It ends at a radius of about 42, inside the case of
    // 46. It begins at 8, so the hub of 9 covers its inner end.
    const coil = Array.from({ length: 64 }, (_, i): Point => {
      const [angle, radius] = [i * 0.44, 8 + i * 0.54];
      return [50 + Math.cos(angle) * radius, 62 + Math.sin(angle) * radius];
    });
    inkLine(pen, coil, 2.6, '#a8702c', { start: 1, end: 1, steps: 2 });
    body(pen, circle(50, 62, 9), ['#6a6590', '#2d2a4c'], '#15132c');
    // The hook comes last, as it closes the free end of the tape at x 114 to 116.
    body(pen, polygon('108,78 118,76 119,102 110,104'), ['#f0f3ff', '#8b94bd'], '#4f5680');
  },
  /** An ink bottle with nothing but a blue edge left. */
  inkBottle: pen => {
    pen.translate(4, 2);
    pen.scale(0.94, 0.94);
    body(pen, roundRect(40, 8, 40, 22, 4), ['#6a6590', '#2d2a4c'], '#15132c', () => {
      for (const x of [48, 56, 64, 72]) inkLine(pen, `${x},8 ${x},30`, 2, faded('#a9a4d8', 0.5), { start: 1, end: 1 });
    });
    const glass = shape(
      'M 46,30 L 74,30 L 76,40 C 98,44 106,54 106,66 L 106,100 C 106,108 100,112 92,112 L 28,112 C 20,112 14,108 14,100 L 14,66 C 14,54 22,44 44,40 Z',
    );
    // What is left of the ink lies inside the glass: a low pool with a wavy surface near y 104 and
    // a thin stain up the left wall to 70. The shine goes on top of both.
    body(pen, glass, ['#fbfdff', '#dce8fb', '#a4bbe6'], '#4a5f9c', () => {
      pen.fillStyle = gradient(pen, [0, 98], [0, 112], ['#4a63c8', '#27307c']);
      pen.fill(shape('M 10,104 C 40,98 80,108 110,102 L 110,114 L 10,114 Z'));
      pen.fillStyle = faded('#3f56b8', 0.35);
      pen.fill(shape('M 14,70 C 20,80 18,92 24,104 L 14,104 Z'));
      pen.fillStyle = faded('#ffffff', 0.9);
      pen.fill(roundRect(22, 58, 6, 34, 3));
    });
    body(pen, roundRect(38, 60, 52, 32, 3), ['#fffaf0', '#ecdcc4'], '#8a6a4c');
    write(pen, '墨水', 64, 76, { size: 20, font: fonts.serifBold, color: '#39508e' });
  },
  /** The lid of a pickle jar, which still hums. */
  jarLid: pen => {
    // Built from below: first the underside, then the dome over its upper edge, then the knob over
    // the dome.
    body(pen, shape('M 20,76 L 100,76 L 96,94 C 80,101 40,101 24,94 Z'), ['#8a4a30', '#4a2418'], '#38180f');
    body(
      pen,
      shape('M 8,72 C 12,48 36,40 60,40 C 84,40 108,48 112,72 C 100,86 20,86 8,72 Z'),
      ['#f0b888', '#b0643c', '#6a3424'],
      '#38180f',
      () => {
        pen.fillStyle = faded('#fff0dc', 0.7);
        pen.fill(ellipse(34, 56, 15, 4.5, -0.4));
        pen.lineWidth = 2.4;
        pen.strokeStyle = faded('#38180f', 0.4);
        pen.stroke(ellipse(60, 62, 40, 13));
      },
    );
    body(
      pen,
      shape('M 46,50 C 44,42 48,38 48,34 C 44,20 76,20 72,34 C 72,38 76,42 74,50 C 68,55 52,55 46,50 Z'),
      ['#f4c498', '#8a4a30'],
      '#38180f',
    );
    withSavedPen(pen, () => {
      pen.lineWidth = 3.4;
      pen.lineCap = 'round';
      pen.strokeStyle = '#7563cf';
      // Sound waves about the knob at 60,32: two radii, each with an arc to the right at angle 0
      // and one to the left at pi. An arc opens 0.42 radians to either side, about 48 degrees in
      // all.
      for (const r of [26, 37])
        for (const middle of [0, Math.PI]) {
          // Each arc needs a path of its own; otherwise the canvas would join it to the previous
          // one with a straight line.
          pen.beginPath();
          pen.arc(60, 32, r, middle - 0.42, middle + 0.42);
          pen.stroke();
        }
    });
  },
  /** A towel with the marks of two rows of teeth. */
  bittenTowel: pen =>
    turned(pen, -9, () => {
      const cloth = shape('M 10,34 C 34,28 86,40 110,32 C 106,50 114,66 108,86 C 84,94 36,82 12,90 C 16,70 6,54 10,34 Z');
      body(pen, cloth, ['#ffffff', '#e8f2ff', '#a9c4ea'], '#4a6aa4', () => {
        for (const x of [20, 27, 94, 101]) inkLine(pen, `${x},26 ${x + 2},60 ${x},98`, 4, '#5c8fe0', { start: 1, end: 1 });
        pen.fillStyle = '#4a6aa4';
        // Two rows of seven marks, 7.4 points apart. The middle ones lie 17 points from y 61, at
        // 44 and 78. The square of i draws the outer ones in to about 8.5, at 52.5 and 69.5, so
        // the rows close towards the corners like a mouth. The tilt changes sign with side and i
        // to follow the curve.
        for (const side of [-1, 1])
          for (let i = -3; i <= 3; i++) pen.fill(ellipse(61 + i * 7.4, 61 + side * (17 - i * i * 0.95), 3, 4.4, side * i * 0.12));
      });
      // The fringe is drawn after the towel and hangs from its lower edge, one thread every 6
      // points.
      for (let x = 16; x < 108; x += 6) inkLine(pen, `${x},88 ${x - 1},97`, 2.2, '#8fb0e0', { start: 1, end: 1 });
    }),
  babySock: pen =>
    turned(pen, 6, () => {
      const sock = shape('M 40,34 L 78,34 C 78,50 80,58 88,66 C 104,76 108,88 100,98 C 90,108 70,104 56,94 C 42,84 40,64 40,34 Z');
      body(pen, sock, ['#fff2b8', '#f8cf68', '#d0903c'], '#8a5a24', () => {
        pen.fillStyle = '#ffffff';
        pen.fill(ellipse(100, 92, 17, 19, 0.5));
        pen.fill(ellipse(46, 88, 15, 13, 0.6));
        // Each stitch is 8 points wide and ends where the next begins, so a row makes one zigzag.
        // The rows come after the white heel and toe and run across them as well.
        for (let row = 0; row < 9; row++)
          for (let x = 36; x < 108; x += 8)
            inkLine(pen, `${x},${44 + row * 7} ${x + 4},${48 + row * 7} ${x + 8},${44 + row * 7}`, 1.5, faded('#a8702c', 0.5), {
              start: 1,
              end: 1,
            });
      });
      // The cuff ends at y 38, below the top of the sock at 34, and hides that edge.
      body(pen, roundRect(35, 14, 48, 24, 7), ['#ffffff', '#e6e0f4'], '#8a7ab0', () => {
        for (let x = 41; x < 82; x += 6) inkLine(pen, `${x},14 ${x},38`, 2, faded('#8a7ab0', 0.6), { start: 1, end: 1 });
      });
    }),
  /** A slipper with a plectrum in it. */
  slipper: pen =>
    turned(pen, 16, () => {
      // The outline is kept as text because it is used twice: to fill the sole and to stroke its
      // border along the same curve.
      const sole = 'M 60,8 C 88,8 96,32 92,54 C 89,70 90,84 84,98 C 78,112 44,114 37,98 C 30,82 32,70 28,52 C 24,30 34,8 60,8 Z';
      body(pen, shape(sole), ['#ffe8f0', '#f6bcd0', '#c87a9c'], '#5a2f5c', () => {
        pen.lineWidth = 7;
        pen.strokeStyle = '#7a62c4';
        pen.stroke(shape(sole));
      });
      // The plectrum is drawn between sole and upper. It lies roughly from y 66 to 99, below the
      // edge of the upper at 50 to 60, so it stays in full view.
      turnedAt(pen, [60, 82], 14, () =>
        body(
          pen,
          shape('M -14,-11 C -7,-16 7,-16 14,-11 C 14,1 5,13 0,17 C -5,13 -14,1 -14,-11 Z'),
          ['#d0fff0', '#3fb598', '#1f7a70'],
          '#17504a',
        ),
      );
      const upper = shape('M 60,5 C 92,5 102,32 95,60 C 84,50 38,50 26,60 C 18,32 28,5 60,5 Z');
      body(pen, upper, ['#d8c4ff', '#9a7fe6', '#5a44ac'], '#33286e', () => {
        pen.fillStyle = faded('#ffffff', 0.4);
        pen.fill(ellipse(42, 22, 12, 5, -0.7));
        inkLine(pen, '26,57 42,49 60,47 78,49 95,57', 4, '#e6dcff', { start: 1, end: 1 });
        pen.fillStyle = '#ffffff';
        pen.fill(paw(61, 32, 24));
      });
    }),
  /** A saucer with one dumpling. */
  saucer: pen => {
    body(pen, ellipse(60, 78, 54, 26), porcelain, '#6f658f');
    body(pen, ellipse(60, 75, 41, 18), ['#dcd6f0', '#ffffff'], faded('#6f658f', 0.6));
    pen.lineWidth = 3;
    pen.strokeStyle = '#5c7fd8';
    // The blue ring lies between the edge of the saucer, 54 by 26, and its hollow, 41 by 18.
    pen.stroke(ellipse(60, 77, 48, 22.4));
    // The first line goes over the top from left to right and the second returns along the bottom.
    // They share the ends 22,68 and 98,68, which closes the dumpling.
    const dumpling = blob(['22,68 32,42 60,30 88,42 98,68', '98,68 84,80 60,84 36,80 22,68']);
    body(pen, dumpling, ['#ffffff', '#fff2dc', '#dcbc98'], '#8a6a4c', () => {
      pen.fillStyle = faded('#8fc47a', 0.35);
      pen.fill(ellipse(62, 68, 22, 9));
    });
    inkLine(pen, '26,64 38,50 60,42 82,50 94,64', 2.4, faded('#8a6a4c', 0.8));
    // Each pleat starts on or close to the seam above and points outwards, the left ones to the
    // left and the right ones to the right, with the middle one upright. If the seam moves, their
    // first points have to move with it.
    for (const [from, to] of [
      ['38,50', '34,43'],
      ['49,45', '46,36'],
      ['60,42', '60,32'],
      ['71,45', '74,36'],
      ['82,50', '86,43'],
    ])
      inkLine(pen, `${from} ${to}`, 2.6, faded('#8a6a4c', 0.8), { start: 1, end: 1 });
  },
  /** A wooden comb. Tape holds one of its teeth. */
  comb: pen =>
    turned(pen, -18, () => {
      // Left edges of eleven teeth, from 14 to 100. A tooth is 5.4 wide at the top, which leaves
      // gaps of 3.2.
      const teeth = Array.from({ length: 11 }, (_, i) => 14 + i * 8.6);
      // The teeth taper downwards, and the first and the last are 6 points shorter than the rest.
      // Their tops start at 52, above the lower edge of the back at 58, which is drawn afterwards
      // and covers them.
      for (const [i, x] of teeth.entries())
        body(
          pen,
          polygon([
            [x, 52],
            [x + 5.4, 52],
            [x + 4.2, i === 0 || i === 10 ? 92 : 98],
            [x + 1.2, i === 0 || i === 10 ? 92 : 98],
          ]),
          ['#f0c48c', '#a8683c'],
          '#5a3018',
        );
      body(pen, shape('M 8,58 C 8,34 30,24 60,24 C 90,24 112,34 112,58 Z'), ['#ffdca8', '#d0925a', '#8a5030'], '#5a3018', () => {
        for (const line of ['14,50 60,34 106,50', '20,56 60,44 100,56']) inkLine(pen, line, 2, faded('#7a4424', 0.5), { start: 1, end: 1 });
      });
      // The tape is centred on the tooth with index 7, which covers x 74.2 to 79.6. It reaches
      // from 68 to 87 and so also holds on to the neighbours on both sides. Here the turn is 0 and
      // only the origin moves.
      turnedAt(pen, [77, 74], 0, () => {
        body(pen, roundRect(-9, -8, 19, 17, 3), ['#ffffff', '#f4e6dc', '#d8bca8'], '#a08070');
        for (const y of [-3, 2]) inkLine(pen, `-8,${y} 9,${y}`, 1.4, faded('#a08070', 0.7), { start: 1, end: 1 });
      });
    }),
} satisfies Record<string, (pen: Pen) => void>;
