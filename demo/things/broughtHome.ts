/**
 * Small objects that the cat brings home, each drawn in a square of 120 points and recognisable at half that size.
 * Goods name them: `icon: { drawn: 'bentSpoon' }`.
 */
import { clipped, shadowed, turnedAt, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import {
  blob,
  circle,
  crescent,
  ellipse,
  inkLine,
  polygon,
  ribbon,
  rounded,
  roundRect,
  shape,
  type Line,
  type Path2D,
} from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, roundGradient, type Stop } from '../draw/light';
import { seededRandom } from '../draw/random';
import { write } from '../pictures/recipes/letters';
import { body, crease, paper, scribble, steel, turned } from './goodsDrawing';

/** A woollen thread, still wavy from the knitting. */
const thread =
  (color: string, line: Line) =>
  (pen: Pen): void => {
    // Half the thickness of the thread at t, which runs from 0 at one end to 1 at the other. It is
    // 2.7 at both tips and reaches the full 5.4 after a twenty-fourth of the length; at t = 0.02
    // it is about 4.
    const half = (t: number): number => 5.4 * Math.min(1, 0.5 + t * 12, 0.5 + (1 - t) * 12);
    body(pen, ribbon(line, half), [mix(color, '#ffffff', 0.5), color, mix(color, '#14132c', 0.35)], mix(color, '#14132c', 0.55));
    // The ends are read from the text form, so the line has to be a string of x,y pairs with
    // single spaces between them. For the red thread this gives 14,66 and 106,52.
    const points = line.toString().split(' ');
    for (const end of [points[0]!, points.at(-1)!]) {
      const [x, y] = end.split(',').map(Number) as [number, number];
      // Four loose fibres at each end. The middle point takes 0.6 of the sideways and 0.5 of the
      // downward offset, so a fibre bends a little: from 14,66 the first goes through 9.8,63.5 to
      // 7,61.
      for (const [u, v] of [
        [-7, -5],
        [-8, 3],
        [-3, 8],
        [5, -8],
      ] as const)
        inkLine(
          pen,
          [
            [x, y],
            [x + u * 0.6, y + v * 0.5],
            [x + u, y + v],
          ],
          1.8,
          color,
        );
    }
  };

/**
 * The keys are the names that goods refer to, so renaming one breaks its icon. Using satisfies
 * gives each pen its type and still keeps the exact keys, which a plain Record annotation would
 * widen to any string. Within a drawing the order of calls is the depth: what comes later covers
 * what came before.
 */
export const broughtHome = {
  /** A biscuit of pressed and dried moon grass. */
  grassCake: pen => {
    // The darker lower disc comes first. The upper one sits 14 points higher and leaves a rim of
    // it showing, which gives the biscuit its thickness.
    body(pen, ellipse(60, 76, 46, 24), ['#8fc79a', '#4f8f78', '#2c5a5c'], '#1f4048');
    body(pen, ellipse(60, 62, 46, 27), ['#e2f6c8', '#9fd39a', '#5a9f86'], '#2c5a5c', () => {
      // A fixed seed makes the blades fall the same way at each drawing. Each blade takes three
      // numbers in a row, so one more call to random inside the loop would move all the blades
      // after it.
      const random = seededRandom(8);
      for (let i = 0; i < 60; i++) {
        // Blades start between 16 and 104 across and 38 and 88 down, and turn by up to 3 radians.
        // Their downward reach is about half the sideways one, so they seem to lie flat on the
        // biscuit. Every third is pale, 20 of 60.
        const [x, y, turn] = [16 + random() * 88, 38 + random() * 50, random() * 3];
        inkLine(
          pen,
          [
            [x, y],
            [x + 5 * Math.cos(turn), y + 2 * Math.sin(turn)],
            [x + 11 * Math.cos(turn), y + 5 * Math.sin(turn)],
          ],
          2.2,
          i % 3 ? faded('#3f8068', 0.7) : '#f4ffdc',
        );
      }
    });
    pen.fillStyle = gradient(pen, [40, 44], [80, 80], ['#fff8d8', '#f2c262']);
    pen.fill(crescent(60, 61, 15));
  },
  shipTicket: pen =>
    turned(pen, -12, () => {
      // The right edge jumps between about 98 and 105 every 8 points or so, which makes it look
      // torn off; the other three edges are straight.
      body(pen, shape('M 10,32 L 104,30 L 99,38 L 105,45 L 98,53 L 104,61 L 98,69 L 105,77 L 99,86 L 10,88 Z'), paper, '#8a6a4c', () => {
        pen.fillStyle = '#4f6fae';
        pen.fillRect(10, 30, 90, 13);
        scribble(pen, 54, 3, [18, 62], faded('#4a3f6a', 0.75), 9);
        pen.lineWidth = 2.6;
        pen.strokeStyle = faded('#c0405a', 0.85);
        // The ring and the little boat in it share one slightly transparent red, so the writing
        // beneath shows through like paper under stamp ink.
        pen.stroke(circle(78, 65, 16));
        pen.fillStyle = faded('#c0405a', 0.85);
        pen.fill(shape('M 67,66 L 89,66 L 84,74 L 72,74 Z'));
        pen.fill(polygon('77,52 77,64 68,64'));
      });
      // White letters need the blue band from 30 to 43 behind them, so this follows the body.
      write(pen, '省城', 34, 37, { size: 11, color: '#ffffff' });
    }),
  rustyKey: pen =>
    turned(pen, 38, () => {
      const rust: readonly Stop[] = ['#f0b98a', '#b8693f', '#7a3d2c', '#c98050'];
      // Two closed parts in one path: the head with its shaft, and the bit, which meets the shaft
      // along x = 67. Moving the shaft's right edge means moving the bit as well.
      const key = shape(
        'M 60,8 C 76,8 86,19 86,32 C 86,44 78,52 67,55 L 67,108 L 53,108 L 53,55 C 42,52 34,44 34,32 C 34,19 44,8 60,8 Z M 67,80 L 84,80 L 84,88 L 76,88 L 76,93 L 84,93 L 84,102 L 67,102 Z',
      );
      body(pen, key, rust, '#4f2620', () => {
        const random = seededRandom(4);
        for (let i = 0; i < 46; i++) {
          pen.fillStyle = faded(i % 2 ? '#e8a070' : '#5a2c24', 0.55);
          // Spots cover the key's box, 34 to 86 across and 8 to 108 down, with radii from 1 to
          // 3.4. The seed keeps them in place from one drawing to the next.
          pen.fill(circle(34 + random() * 52, 8 + random() * 100, 1 + random() * 2.4));
        }
      });
      pen.fillStyle = '#2d2350';
      // The opening in the head is a dark crescent painted on top, not a hole in the path.
      pen.fill(crescent(60, 31, 13));
    }),
  /** A photograph of five people on a quay. Four wave, and one face has turned green. */
  quayPhoto: pen =>
    turned(pen, 7, () => {
      body(pen, roundRect(12, 22, 96, 76, 4), ['#fffaf0', '#f0e4d2', '#d8c4aa'], '#8a7358', () => {
        // The margin is 6 points on the left, the right and the top, but 14 below, as on an old
        // print.
        const picture = roundRect(18, 28, 84, 56, 2);
        pen.fillStyle = gradient(pen, [0, 28], [0, 84], ['#e8d2b0', '#c9a982', '#8f7358']);
        pen.fill(picture);
        // The figures reach down to 88 while the picture ends at 84, so without the clip they
        // would stand on the white margin.
        clipped(pen, picture, () => {
          pen.fillStyle = '#a98a68';
          pen.fillRect(18, 58, 84, 5);
          // The first four stand 14 apart, the fifth 19 further on. The last index marks the ill
          // one, who gets a green face and neither smile nor raised arm. A sixth position would
          // also need a sixth coat colour.
          [28, 42, 56, 70, 89].forEach((x, i) => {
            const ill = i === 4;
            pen.fillStyle = ['#5d4a58', '#6f5648', '#55506a', '#73584a', '#4d4a5c'][i]!;
            pen.fill(roundRect(x - 7, 58, 14, 30, 6));
            pen.fillStyle = ill ? '#9dbd8a' : '#f2d4b4';
            pen.fill(circle(x, 51, 6.4));
            pen.fillStyle = '#3f3440';
            pen.fill(shape(`M ${x - 7},50 C ${x - 7},42 ${x + 7},42 ${x + 7},50 C ${x + 3},46 ${x - 3},46 ${x - 7},50 Z`));
            if (!ill)
              inkLine(
                pen,
                [
                  [x - 2.6, 53],
                  [x, 55],
                  [x + 2.6, 53],
                ],
                1.3,
                '#8a4a44',
                { start: 0.5, end: 0.5 },
              );
            if (!ill)
              inkLine(
                pen,
                [
                  [x + 5, 62],
                  [x + 8, 54],
                  [x + 8, 48],
                ],
                3,
                '#f2d4b4',
                { start: 1, end: 1 },
              );
          });
          pen.fillStyle = '#7a5236';
          pen.fill(roundRect(76, 70, 12, 12, 2));
          // The pale sheen goes over everything in the picture, the figures and the brown box
          // included, and so fades them together.
          pen.fillStyle = gradient(pen, [18, 28], [102, 84], [faded('#fff4dc', 0.6), faded('#fff4dc', 0.1), faded('#fff4dc', 0.45)]);
          pen.fillRect(18, 28, 84, 56);
        });
      });
      crease(pen, '74,22 70,50 73,98');
    }),
  tornEnvelope: pen =>
    turned(pen, -8, () => {
      // The torn flap is drawn first and reaches down to 50, two points behind the front, which
      // starts at 48, so no gap opens between them.
      body(pen, shape('M 14,50 L 30,26 L 42,36 L 52,20 L 66,34 L 80,22 L 92,36 L 106,50 Z'), ['#e6dcf6', '#bfb0dc'], '#7a6ca8');
      body(pen, roundRect(14, 48, 92, 52, 4), ['#ffffff', '#f0eafc', '#cabde8'], '#7a6ca8', () => {
        // The shadow fades to the same colour at zero opacity, so the dark mouth of the envelope
        // melts into the paper.
        pen.fillStyle = gradient(pen, [0, 48], [0, 60], ['#5d5092', faded('#5d5092', 0)]);
        pen.fill(shape('M 14,48 L 106,48 L 98,58 L 22,58 Z'));
      });
      for (const line of ['14,99 42,76 58,70', '106,99 78,76 62,70']) inkLine(pen, line, 1.8, '#a294cc', { start: 0.6 });
      // the folds of the missing money
      for (const y of [78, 86]) inkLine(pen, `34,${y} 60,${y + 1} 86,${y}`, 1.6, faded('#8f80c0', 0.55));
    }),
  /** A broken gramophone needle on a record. */
  snappedNeedle: pen => {
    body(pen, circle(60, 60, 46), ['#6a6590', '#2d2a4c', '#15132c'], '#0f0d20', () => {
      pen.lineWidth = 1.4;
      pen.strokeStyle = faded('#a9a4d8', 0.4);
      // The grooves run from 22 to 42 in steps of 5, between the label of radius 15 and the rim at
      // 46.
      for (const r of [22, 27, 32, 37, 42]) pen.stroke(circle(60, 60, r));
      pen.fillStyle = faded('#ffffff', 0.2);
      // The two wedges of light are mirrored through the centre: 20,20 answers to 100,100 and 48,6
      // to 72,114. The label drawn afterwards hides where they meet.
      pen.fill(polygon('60,60 20,20 48,6'));
      pen.fill(polygon('60,60 100,100 72,114'));
    });
    body(pen, circle(60, 60, 15), ['#ffc4d0', '#e0506a', '#9a2c58'], '#6a1c44');
    // Each piece is described around 0,0 and then moved and turned as a whole, so its outline can
    // change without touching its place on the record.
    const half = (x: number, y: number, turn: number, form: string): void =>
      turnedAt(pen, [x, y], turn, () => {
        body(pen, shape(form), steel, '#3f4670');
      });
    half(36, 44, 30, 'M -28,-6 L 20,-6 L 24,-2 L 19,2 L 23,6 L -28,6 Q -34,0 -28,-6 Z');
    half(84, 76, 58, 'M -20,-6 L 6,-5 L 34,0 L 6,5 L -20,6 L -16,2 L -21,-2 Z');
  },
  bentSpoon: pen => {
    // The handle tapers from a half width of 6.6 at its free end to 4.6 at the neck, and the bowl,
    // drawn next, covers the neck.
    body(
      pen,
      ribbon('100,106 84,88 66,74 50,70 43,58', t => 6.6 - t * 2),
      steel,
      '#4f5680',
    );
    body(pen, ellipse(47, 36, 17, 25, 0.5), ['#ffffff', '#b9c2e0', '#6f78a6', '#dfe5f8'], '#4f5680', () => {
      // The hollow runs from dark to light, against the light-to-dark start of the bowl around it;
      // that reversal makes it look sunken.
      pen.fillStyle = gradient(pen, [30, 20], [64, 54], ['#7f88b4', '#dfe5f8']);
      pen.fill(ellipse(48, 37, 11.5, 18, 0.5));
      pen.fillStyle = '#f6f1ea';
      pen.fill(blob(['30,16 42,24 54,20 72,30', '72,30 70,4 30,2 30,16']));
    });
    pen.fillStyle = '#f3ece2';
    for (const [x, y, r] of [
      [26, 62, 3.4],
      [34, 70, 2.2],
      [20, 74, 2],
      [42, 66, 1.6],
    ] as const)
      pen.fill(circle(x, y, r));
  },
  /** A piece of plaster with a drawing, upside down. */
  plaster: pen =>
    body(
      pen,
      polygon('18,44 34,22 62,26 88,16 106,46 98,78 74,100 46,92 22,96 12,70'),
      ['#ffffff', '#efe8df', '#c4b6ac'],
      '#8d7d78',
      () => {
        // At 176 degrees the picture is upside down and slightly askew. The coordinates inside are
        // those of the upright drawing, with the waves below the boat.
        turned(pen, 176, () => {
          for (const [line, color] of [
            ['34,66 44,80 74,80 86,66 34,66', '#e0506a'],
            ['60,64 60,34 80,60 62,61', '#3f7fd8'],
            ['24,88 36,84 48,88 60,84 72,88 84,84 96,88', '#3fa58c'],
          ] as const)
            inkLine(pen, line, 5, color, { start: 1, end: 1 });
        });
        pen.fillStyle = faded('#8d7d78', 0.5);
        // The first five points are corners of the piece itself and the rest lead back inside,
        // which leaves a shaded lower edge. If the outline changes, these corners must follow.
        pen.fill(polygon('12,70 22,96 46,92 74,100 98,78 92,80 72,92 46,84 26,88'));
      },
    ),
  /** A biscuit with two bites side by side. */
  halfBiscuit: pen => {
    const bites =
      'M 16,56 C 14,86 36,108 62,106 C 90,104 106,82 104,56 C 98,62 92,50 94,44 C 88,48 78,52 72,44 C 68,40 66,40 62,46 C 56,54 46,52 42,44 C 38,50 26,62 16,56 Z';
    body(pen, shape(bites), ['#ffe3ae', '#e8b06a', '#b5743c'], '#7a4726', () => {
      pen.fillStyle = '#6a3a26';
      for (const [x, y] of [
        [36, 74],
        [58, 66],
        [82, 70],
        [50, 92],
        [76, 90],
      ] as const)
        pen.fill(circle(x, y, 4.6));
      pen.fillStyle = faded('#fff3d2', 0.7);
      pen.fill(ellipse(34, 62, 12, 4, -0.3));
    });
    // The crumbs lie between 30 and 36, above the bitten edge, and are therefore drawn outside the
    // body.
    pen.fillStyle = '#d89a58';
    for (const [x, y] of [
      [30, 36],
      [62, 30],
      [84, 34],
    ] as const)
      pen.fill(circle(x, y, 2.6));
  },
  frozenCarrot: pen =>
    turned(pen, 36, () => {
      // The leaves all start at 60,30 and come first, so the root covers the place where they
      // join.
      for (const line of ['60,30 48,16 44,4', '60,30 60,12 62,2', '60,30 74,16 80,8']) inkLine(pen, line, 8, '#4f9a78', { start: 1 });
      body(
        pen,
        shape('M 42,32 C 46,24 74,24 78,32 C 84,52 70,96 60,112 C 50,96 36,52 42,32 Z'),
        ['#ffc48a', '#f0803c', '#b54a2c'],
        '#7a3020',
        () => {
          // The grooves get shorter as the root narrows. Each bends back on itself: the first goes
          // from 44,46 to 60,50 and returns to 56.8,48.
          for (const [y, wide] of [
            [46, 16],
            [62, 12],
            [78, 9],
          ] as const)
            inkLine(pen, `${60 - wide},${y} 60,${y + 4} ${60 - wide * 0.2},${y + 2}`, 2, '#a8482a');
          // The frost is nearly solid at the upper left and gone by 84,70, so the rectangle shows
          // no edge at its lower right.
          pen.fillStyle = gradient(pen, [36, 24], [84, 70], [faded('#ffffff', 0.95), faded('#cdeaff', 0.55), faded('#cdeaff', 0)]);
          pen.fillRect(30, 20, 60, 60);
        },
      );
      pen.fillStyle = '#f2fbff';
      for (const [x, y, r] of [
        [48, 34, 3],
        [58, 30, 3.6],
        [70, 35, 3],
        [52, 48, 2.2],
        [66, 52, 2.4],
        [60, 66, 2],
      ] as const)
        pen.fill(circle(x, y, r));
    }),
  coal: pen =>
    body(
      pen,
      rounded([
        [26, 40],
        [46, 22],
        [76, 24],
        [98, 46],
        [96, 76],
        [74, 98],
        [44, 96],
        [22, 72],
      ]),
      ['#8b88a8', '#3d3a58', '#17152c'],
      '#0f0d20',
      () => {
        // The cracks grow fainter from 0.5 to 0.3, with the strongest beside the bright glint at
        // the upper left.
        for (const [line, alpha] of [
          ['40,34 56,46 52,70 68,84', 0.5],
          ['76,30 72,50 88,66', 0.4],
          ['30,62 48,66 58,92', 0.3],
        ] as const)
          inkLine(pen, line, 3, faded('#b9b6da', alpha));
        pen.fillStyle = faded('#ffffff', 0.65);
        pen.fill(polygon('42,32 60,28 52,44'));
      },
    ),
  wetConfession: pen =>
    turned(pen, 6, () => {
      // Here dx shifts the corners and sides, while the points in the middle of the upper and
      // lower edges stay. The sheet at 5 is painted first and shows as a second page behind the
      // one at 0.
      const sheet = (dx: number): Path2D =>
        shape(
          `M ${22 + dx},18 Q 44,12 60,18 T ${98 + dx},16 Q 104,42 ${97 + dx},60 T ${99 + dx},104 Q 74,110 58,103 T ${20 + dx},105 Q 16,76 ${22 + dx},60 T ${22 + dx},18 Z`,
        );
      body(pen, sheet(5), ['#dfe4f2', '#b8c2de'], '#6f7aa6');
      body(pen, sheet(0), ['#fbfcff', '#dfe6f6', '#b4c2e2'], '#6f7aa6', () => {
        scribble(pen, 28, 10, [27, 92], faded('#39508e', 0.7), 7);
        pen.fillStyle = roundGradient(pen, [46, 70], 26, [faded('#5f7fc8', 0.5), faded('#5f7fc8', 0.18), faded('#5f7fc8', 0)]);
        // The blot has radius 26 around 46,70 and so ends at 20, 72, 44 and 96. The rectangle
        // reaches past all four, so the blot fades out before any straight edge could show.
        pen.fillRect(10, 40, 80, 70);
        for (const r of [4, 7, 10]) {
          pen.lineWidth = 1.8;
          pen.strokeStyle = faded('#d0405a', 0.9);
          pen.stroke(ellipse(82, 92, r * 0.8, r, 0.3));
        }
      });
      pen.fillStyle = '#8fc4f0';
      // The drop starts at 104, about where the lower edge of the sheet runs, and hangs below it,
      // so it is drawn after the body.
      pen.fill(shape('M 30,104 C 36,112 35,118 30,118 C 25,118 24,112 30,104 Z'));
    }),
  pocketMirror: pen => {
    body(pen, circle(60, 60, 46), ['#fff0c8', '#dda257', '#8a5a30', '#f4cd85'], '#6a4322');
    pen.fillStyle = gradient(pen, [28, 26], [92, 96], ['#ffffff', '#c9e4ff', '#7fa0dc', '#dff0ff']);
    pen.fill(circle(60, 60, 37));
    // The glint reaches up to 70,18, about 43 from the centre, while the glass has a radius of 37.
    // The clip keeps it off the metal rim.
    clipped(pen, circle(60, 60, 37), () => {
      pen.fillStyle = faded('#ffffff', 0.75);
      pen.fill(polygon('30,66 70,18 82,22 36,78'));
      // Three copies of one curve, each 8 further right and 2.4 higher than the one before.
      for (const x of [0, 8, 16])
        inkLine(pen, `${62 + x},${66 - x * 0.3} ${66 + x},${76 - x * 0.3} ${74 + x},${88 - x * 0.3}`, 2, '#5d78b8');
    });
  },
  safetyPin: pen =>
    turned(pen, -34, () => {
      // Each wire is drawn twice, dark at 8.4 and pale at 4.8, which leaves a dark edge of 1.8 on
      // both sides.
      const wire = (line: Line): void => {
        inkLine(pen, line, 8.4, '#4f5680', { start: 1, end: 1 });
        inkLine(pen, line, 4.8, '#dfe5f8', { start: 1, end: 1 });
      };
      shadowed(pen, { color: faded('#1e1846', 0.5), blur: 8, down: 4 }, () => {
        wire('98,50 60,48 26,50 14,58 16,68 26,68 28,60 22,56');
        wire('22,70 60,74 96,84');
      });
      // The cap comes last and hides the end of the first wire at 98,50. The other wire stops at
      // 96,84, clear of the cap, so the pin looks open.
      body(pen, shape('M 88,40 C 106,38 114,50 112,60 C 110,70 100,72 90,68 Z'), steel, '#4f5680');
    }),
  jingleBell: pen => {
    body(
      pen,
      ribbon('60,34 40,20 14,26', t => 6 + t * 2),
      ['#b7a6fa', '#6a57c4'],
      '#3f3284',
    );
    body(pen, polygon('66,30 84,14 96,20 90,24 100,30 74,40'), ['#b7a6fa', '#6a57c4'], '#3f3284');
    // The bell follows the two ribbons and covers their inner ends.
    body(pen, circle(60, 68, 34), ['#fff6d6', '#f4cd85', '#b0763a'], '#7a4c22', () => {
      inkLine(pen, '28,66 60,74 92,66', 4, '#9a6230', { start: 1, end: 1 });
      pen.fillStyle = '#5a3420';
      pen.fill(roundRect(57, 80, 6, 24, 3));
      pen.fill(circle(60, 82, 6));
      pen.fillStyle = faded('#ffffff', 0.85);
      pen.fill(ellipse(46, 50, 10, 5, -0.6));
    });
  },
  /** A coin of one jiao, a tenth of a yuan. */
  smallCoin: pen => {
    body(pen, circle(60, 60, 40), ['#ffffff', '#d3d8ea', '#8d94b6', '#eef1fb'], '#545a80');
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#545a80', 0.6);
    pen.stroke(circle(60, 60, 33));
    write(pen, '1角', 60, 61, { size: 30, font: fonts.serifBold, color: '#5d6390' });
    pen.fillStyle = faded('#ffffff', 0.8);
    pen.fill(ellipse(42, 38, 12, 5, -0.7));
  },
  mooncake: pen => {
    const cake = shape(
      'M 60,22 C 70,16 80,24 84,30 C 96,30 102,42 100,52 C 108,62 104,76 96,82 C 92,94 78,98 68,94 C 58,102 44,98 38,90 C 26,90 18,78 22,68 C 14,58 18,46 26,42 C 30,48 40,46 42,38 C 50,40 58,32 54,24 Z',
    );
    body(pen, cake, ['#ffd998', '#dc9048', '#8f4f28'], '#5f3018', () => {
      pen.lineWidth = 2.6;
      pen.strokeStyle = '#9a5a2c';
      // The ring and the letter sit 4 points right of the middle, away from the bite at the upper
      // left.
      pen.stroke(circle(64, 62, 26));
      write(pen, '月', 64, 63, { size: 34, font: fonts.serifBold, color: '#8f4f28' });
      pen.fillStyle = '#ffe7a8';
      // The filling follows the bitten edge of the cake outline, so the two paths have to change
      // together.
      pen.fill(shape('M 22,44 C 30,50 42,48 44,38 C 52,42 60,32 56,22 L 62,26 C 62,38 54,44 48,44 C 46,52 32,56 24,50 Z'));
    });
  },
  redThread: thread('#e0506a', '14,66 26,44 40,74 54,42 68,74 80,46 92,70 106,52'),
  // The discs do not touch: the closest pair, at 40,46 and 80,54, is about 40.8 apart with radii
  // that add up to 36. The highlight is measured in shares of the radius and fits all three sizes.
  leatherDots: pen => {
    for (const [x, y, r] of [
      [40, 46, 19],
      [80, 54, 17],
      [54, 86, 18],
    ] as const)
      body(pen, circle(x, y, r), ['#d99a6a', '#8f5434', '#54301f'], '#341c12', () => {
        pen.fillStyle = faded('#ffe0c0', 0.6);
        pen.fill(ellipse(x - r * 0.35, y - r * 0.45, r * 0.35, r * 0.18, -0.6));
      });
  },
  screw: pen =>
    turned(pen, 32, () => {
      body(pen, shape('M 50,44 L 70,44 L 68,96 L 60,110 L 52,96 Z'), steel, '#4f5680', () => {
        // Each line climbs 8 points from left to right, the same as the step of the loop. Its
        // right end is therefore level with the left end of the line above, and the seven lines
        // read as one winding thread.
        for (let y = 50; y < 104; y += 8) inkLine(pen, `48,${y + 5} 60,${y + 2} 72,${y - 3}`, 3, '#6f78a6', { start: 1, end: 1 });
      });
      // The head reaches down to 46 and so overlaps the shaft, which begins at 44.
      body(pen, shape('M 34,34 C 36,14 84,14 86,34 L 82,46 L 38,46 Z'), steel, '#4f5680');
      inkLine(pen, '50,22 60,26 72,30', 5, '#4f5680', { start: 1, end: 1 });
    }),
  busTicket: pen =>
    turned(pen, 9, () => {
      body(pen, shape('M 12,36 L 107,34 L 108,86 L 12,88 Z'), paper, '#8a6a4c', () => {
        pen.lineWidth = 2;
        pen.strokeStyle = faded('#3f6fa8', 0.6);
        pen.stroke(roundRect(18, 41, 84, 40, 3));
      });
      write(pen, '棉纺厂', 60, 54, { size: 19, font: fonts.serifBold, color: '#39508e' });
      write(pen, '东门', 60, 73, { size: 15, font: fonts.serifBold, color: '#39508e' });
      pen.fillStyle = '#4a3d78';
      // The punched hole is a dark dot on top of the ticket, not an opening through it.
      pen.fill(circle(94, 48, 5));
    }),
  fingerlessGlove: pen =>
    turned(pen, 10, () => {
      // Left edge, top and width of each finger. The list is used twice, for the fingers before
      // the palm and for their openings at the end, so both stay in step.
      const fingers = [
        [31, 34, 15],
        [47, 26, 15],
        [63, 27, 15],
        [79, 36, 14],
      ] as const;
      // The fingers are 40 long and end between 66 and 76, below the palm's upper edge at 56, so
      // the palm drawn later hides their lower ends.
      for (const [x, y, wide] of fingers) body(pen, roundRect(x, y, wide, 40, 6), ['#a5b4e0', '#6272b4'], '#343f78');
      body(
        pen,
        ribbon('92,84 106,68 112,54', t => 9 - t * 2),
        ['#a5b4e0', '#6272b4'],
        '#343f78',
      );
      body(pen, shape('M 29,56 L 94,56 L 92,92 L 34,92 Z'), ['#a5b4e0', '#7383c2', '#4c5a9c'], '#343f78', () => {
        for (let x = 32; x < 96; x += 7) inkLine(pen, `${x},56 ${x + 2},74 ${x},92`, 1.4, faded('#343f78', 0.4), { start: 1, end: 1 });
        pen.lineWidth = 3;
        pen.strokeStyle = '#39406e';
        pen.stroke(ellipse(82, 70, 7, 8));
      });
      body(pen, roundRect(34, 90, 58, 18, 5), ['#f2d08a', '#b07c3c'], '#6a4322');
      for (const [x, y, wide] of fingers) {
        pen.fillStyle = '#39406e';
        // The opening is 1 point narrower than the finger on each side, 6.5 for a width of 15, and
        // leaves a rim of wool around it.
        pen.fill(ellipse(x + wide / 2, y + 2, wide / 2 - 1, 3.4));
      }
    }),
  sweetPotato: pen => {
    body(
      pen,
      blob(['20,84 18,62 40,34 74,18 102,22', '102,22 108,42 84,72 52,96 30,100 20,84']),
      ['#d48a78', '#9a4a5a', '#5a2440'],
      '#3a1428',
      () => {
        pen.fillStyle = gradient(pen, [60, 18], [100, 50], ['#fff0b0', '#f2a840']);
        pen.fill(blob(['70,14 78,30 94,36 112,34', '112,34 112,10 70,14']));
      },
    );
    // The newspaper is painted after the potato and wraps its lower part; only the upper end with
    // the yellow flesh stays clear.
    body(pen, polygon('8,78 26,56 46,66 72,52 88,74 66,108 30,112'), ['#f6f3ec', '#dcd6cc', '#aaa3a6'], '#6f6a78', () => {
      turned(pen, -20, () => scribble(pen, 72, 6, [10, 90], faded('#3a3850', 0.7), 7));
    });
  },
  /** A sweet wrapper that was folded into a boat. */
  sweetWrapper: pen =>
    turned(pen, -9, () => {
      body(
        pen,
        polygon('16,24 60,20 104,26 100,62 103,98 58,95 17,99 20,60'),
        ['#ffe0ec', '#f58fb8', '#b86ae0', '#7fb0f0'],
        '#7a4a98',
        () => {
          // Two pale and two dark triangles meet at 60,60 and make the folds look raised. They
          // share corners with the outline, and so do the fold lines below, so moving a corner
          // means changing it in all three places.
          pen.fillStyle = faded('#ffffff', 0.55);
          pen.fill(polygon('16,24 60,20 60,60'));
          pen.fill(polygon('60,60 103,98 58,95'));
          pen.fillStyle = faded('#5a2f8a', 0.22);
          pen.fill(polygon('104,26 100,62 60,60'));
          pen.fill(polygon('20,60 60,60 17,99'));
        },
      );
      for (const line of ['16,24 60,60 103,98', '104,26 60,60 17,99', '60,20 61,60 58,95', '20,60 60,59 100,62'])
        inkLine(pen, line, 2, faded('#ffffff', 0.9), { start: 1, end: 1 });
    }),
  gauze: pen =>
    turned(pen, 12, () =>
      body(pen, polygon('22,24 96,22 98,96 24,98'), ['#ffffff', '#f3f0f6', '#d2cbe0'], '#9d94b8', () => {
        // Sixteen threads in each direction, at 24 to 99. They run from 20 to 100, slightly beyond
        // the cloth, so that they reach its slanting edges.
        for (let at = 24; at < 100; at += 5) {
          inkLine(pen, `${at},20 ${at + 1},60 ${at},100`, 1, faded('#a9a0c6', 0.7), { start: 1, end: 1 });
          inkLine(pen, `20,${at} 60,${at + 1} 100,${at}`, 1, faded('#a9a0c6', 0.7), { start: 1, end: 1 });
        }
        pen.fillStyle = roundGradient(pen, [88, 88], 24, [faded('#a8624a', 0.85), faded('#b8785c', 0.5), faded('#b8785c', 0)]);
        // The stain has radius 24 around 88,88 and is gone at 64, before the rectangle begins at
        // 60. On the right and below, the rectangle ends at 100, past the corner of the cloth at
        // 98.
        pen.fillRect(60, 60, 40, 40);
      }),
    ),
  greenThread: thread('#4fae84', '28,78 42,56 58,72 70,52 92,48'),
} satisfies Record<string, (pen: Pen) => void>;
