/** Presents, and materials for clothes. Goods name them: `icon: { drawn: 'twoMugs' }`. */
import { turnedAt, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, crescent, ellipse, heart, inkLine, paw, polygon, ribbon, roundRect, shape, spark } from '../draw/curves';
import { glow, gradient, type Stop } from '../draw/light';
import { body, steel, turned } from './goodsDrawing';

/** One of two mugs, with half a heart on the side that meets the other. */
function mug(pen: Pen, x: number, side: 1 | -1, stops: readonly Stop[], line: string): void {
  // Turns a distance from the mug's middle into an x, mirrored when `side` is -1. The handle point
  // -40 lands at -2 for the mug at 38 and at 122 for the mug at 82.
  const at = (u: number): number => x + u * side;
  body(
    pen,
    ribbon(
      [
        [at(-20), 48],
        [at(-38), 50],
        [at(-40), 72],
        [at(-20), 80],
      ],
      () => 4.6,
    ),
    stops,
    line,
  );
  // The cup comes after the handle and covers both of its ends, which lie at -20, inside the cup's
  // edge at -24.
  const cup = shape(
    `M ${at(-24)},38 L ${at(22)},38 L ${at(22)},92 Q ${at(20)},102 ${at(8)},102 L ${at(-10)},102 Q ${at(-24)},102 ${at(-24)},90 Z`,
  );
  body(pen, cup, stops, line, () => {
    pen.fillStyle = '#f0607f';
    // The heart stays at x 60 and does not go through `at`. The cups span 14 to 60 and 60 to 106,
    // so each clips away the half that belongs to the other. Moving a mug without the heart would
    // break the match.
    pen.fill(heart(60, 74, 40));
    pen.fillStyle = faded('#ffffff', 0.5);
    // The 3 is half the width of the highlight. It is subtracted after mirroring, because a
    // rectangle is placed by its left edge on both mugs.
    pen.fill(roundRect(at(-18) - 3, 46, 6, 44, 3));
  });
  body(pen, ellipse(at(-1), 38, 23, 7), ['#7a4a3a', '#a86a4a'], line);
  for (const [u, lean] of [
    [-8, 5],
    [6, -5],
  ] as const)
    inkLine(
      pen,
      [
        [at(u), 30],
        [at(u + lean), 20],
        [at(u), 10],
      ],
      4,
      faded('#ffffff', 0.75),
    );
}

export const presents = {
  twoMugs: pen =>
    withSavedPen(pen, () => {
      // The handles reach from -2 to 122, beyond the square of 120. At 0.8 with a shift of 12 they
      // lie between about 10 and 110.
      pen.translate(12, 9);
      pen.scale(0.8, 0.8);
      mug(pen, 38, 1, ['#ffffff', '#e9e2fb', '#b3a2e6'], '#6a57a8');
      mug(pen, 82, -1, ['#ffe9f0', '#f8bfd0', '#d8829e'], '#8a3f62');
    }),
  /** A cup of cocoa with two marshmallows. */
  cocoa: pen => {
    const china: readonly Stop[] = ['#ffffff', '#f3d9e6', '#c58fb4'];
    body(
      pen,
      ribbon('84,58 106,56 104,84 80,88', () => 5),
      china,
      '#7a4a70',
    );
    body(pen, shape('M 16,48 L 90,48 L 86,92 Q 84,108 68,108 L 38,108 Q 22,108 20,92 Z'), china, '#7a4a70', () => {
      pen.fillStyle = '#ec7f9f';
      pen.fill(heart(52, 82, 24));
      pen.fillStyle = faded('#ffffff', 0.75);
      pen.fill(roundRect(24, 62, 6, 34, 3));
    });
    // The rim spans 16 to 90, the same as the top of the cup. The cocoa is a smaller ellipse on
    // it, which leaves a ring of china visible.
    body(pen, ellipse(53, 48, 37, 14), ['#ffffff', '#f3d9e6'], '#7a4a70');
    body(pen, ellipse(53, 49, 31, 10.5), ['#8a5540', '#b5795a', '#6a3a30'], '#54302a');
    // `turnedAt` moves the origin to x, y, so a marshmallow is described round its own 0,0 and
    // leans about that point, in degrees.
    for (const [x, y, lean] of [
      [38, 38, -14],
      [63, 40, 12],
    ] as const)
      turnedAt(pen, [x, y], lean, () => {
        body(pen, roundRect(-11, -9, 22, 20, 6), ['#ffffff', '#fff3f6', '#ecc9da'], '#a8789a');
        body(pen, ellipse(0, -7, 10.5, 4.6), ['#ffffff', '#ffeef4'], '#a8789a');
      });
    for (const x of [34, 54, 72]) inkLine(pen, `${x},24 ${x + 5},14 ${x},4`, 4, faded('#ffffff', 0.85));
  },
  /** A record, half out of its sleeve. */
  record: pen => {
    // The record is painted whole, with its grooves and wedges of light clipped to the disc,
    // because the wedges run past its edge.
    body(pen, circle(74, 58, 40), ['#6a6590', '#2d2a4c', '#15132c'], '#0f0d20', () => {
      pen.lineWidth = 1.4;
      pen.strokeStyle = faded('#a9a4d8', 0.45);
      for (const r of [18, 23, 28, 33, 37]) pen.stroke(circle(74, 58, r));
      pen.fillStyle = faded('#ffffff', 0.24);
      pen.fill(polygon('74,58 100,14 118,28'));
      pen.fill(polygon('74,58 106,96 90,108'));
    });
    body(pen, circle(74, 58, 13), ['#ffe3b8', '#f0a060', '#b55f3c'], '#6a3420');
    // The sleeve comes last and covers the left part of the disc. Its right edge is near x 77 at
    // the height of the label, so about 10 points of the label still show.
    body(pen, polygon('8,20 76,16 78,100 10,104'), ['#c9bcff', '#8a76dc', '#4f3fa0'], '#33286e', () => {
      pen.fillStyle = '#fff0c8';
      pen.fill(crescent(43, 52, 17));
      pen.fill(spark(58, 42, 7));
      // raindrops on the sleeve
      for (const [x, y] of [
        [20, 78],
        [30, 84],
        [42, 78],
        [54, 85],
        [66, 78],
      ] as const)
        inkLine(pen, `${x + 3},${y - 6} ${x + 1},${y} ${x - 1},${y + 7}`, 2.4, faded('#ffffff', 0.75), { start: 1, end: 1 });
    });
  },
  /** A pocket watch at seven past eleven. */
  pocketWatch: pen => {
    // Nine links run from 66,20 to 110,46. The sine lifts the middle by 12, so link 4 sits at
    // 88,21 instead of 88,33. The tilt grows with `t`, in radians, and odd links are darker.
    for (let i = 0; i < 9; i++) {
      const t = i / 8;
      const [x, y] = [66 + 44 * t, 20 - 12 * Math.sin(t * Math.PI) + t * 26];
      pen.lineWidth = 3.4;
      pen.strokeStyle = i % 2 ? '#8b94bd' : '#dfe5f8';
      pen.stroke(ellipse(x, y, 5, 3.4, t));
    }
    body(pen, roundRect(54, 14, 12, 14, 4), steel, '#4f5680');
    // The case follows the crown and hides its foot, since the circle begins at y 24 and the crown
    // reaches 28.
    body(pen, circle(60, 66, 42), ['#ffffff', '#c5cce4', '#7d86b2', '#e6ebfa'], '#4f5680');
    pen.fillStyle = gradient(pen, [30, 36], [90, 96], ['#fffdf6', '#efe8dc']);
    pen.fill(circle(60, 66, 33));
    for (let hour = 0; hour < 12; hour++) {
      const turn = (hour * Math.PI) / 6;
      // Angles start at twelve o'clock and run clockwise, hence sine for x and minus cosine for y.
      // Hour 3 gives a point straight to the right of 60,66.
      const at = (r: number): readonly [number, number] => [60 + r * Math.sin(turn), 66 - r * Math.cos(turn)];
      inkLine(pen, [at(hour % 3 ? 27 : 24), at(28), at(30)], hour % 3 ? 2 : 3.4, '#4a4570', { start: 1, end: 1 });
    }
    // Angles in degrees from twelve. Seven minutes are 7 * 6 = 42; the hour hand stands at 11 * 30
    // + 3.5 = 333.5, which is -26.5. The short, wide hand is the hour. To show another time,
    // change both.
    for (const [angle, long, wide] of [
      [-26.5, 17, 5],
      [42, 25, 3.6],
    ] as const) {
      const turn = (angle * Math.PI) / 180;
      const at = (r: number): readonly [number, number] => [60 + r * Math.sin(turn), 66 - r * Math.cos(turn)];
      inkLine(pen, [at(-4), at(long * 0.5), at(long)], wide, '#3a3566', { start: 1 });
    }
    pen.fillStyle = '#c98f42';
    pen.fill(circle(60, 66, 3.4));
    pen.fillStyle = faded('#ffffff', 0.6);
    pen.fill(shape('M 34,50 C 42,36 60,32 72,38 C 56,40 44,48 38,60 Z'));
  },
  ridingGloves: pen => {
    const leather: readonly Stop[] = ['#8a5f52', '#4d2f35', '#2a1a26'];
    const line = '#1c1020';
    // Draws one glove in the full square, from the fingertips to the cuff. Each later part hides
    // the raw ends of the one before: the palm covers the roots of the fingers, the cuff the end
    // of the palm, and the buckle a piece of the strap.
    const glove = (): void => {
      for (const [x, y, wide] of [
        [28, 26, 13],
        [42, 16, 14],
        [57, 17, 14],
        [72, 27, 12],
      ] as const)
        body(pen, roundRect(x, y, wide, 46, 6.5), leather, line);
      body(
        pen,
        ribbon('84,80 98,62 101,48', t => 8.4 - t * 1.6),
        leather,
        line,
      );
      body(pen, shape('M 27,54 L 85,54 L 84,86 L 32,86 Z'), leather, line);
      for (const x of [35, 49, 64, 77]) body(pen, circle(x, 58, 5), ['#b98a72', '#5a3a3e'], line);
      body(pen, shape('M 31,84 L 85,84 L 92,110 L 24,110 Z'), ['#a8705a', '#5f3a3c', '#331f2a'], line);
      body(pen, roundRect(28, 86, 60, 9, 3), ['#3d2733', '#241624'], line);
      body(pen, roundRect(70, 84, 13, 13, 3), ['#fff0c8', '#c98f42'], '#6a4322');
    };
    withSavedPen(pen, () => {
      pen.translate(4, 3);
      pen.scale(0.88, 0.88);
      // The second glove lies over the first. Each has its own saved pen, so the shift and lean of
      // one don't carry over to the other.
      for (const [x, y, lean] of [
        [16, 2, 15],
        [-10, 4, -9],
      ] as const)
        withSavedPen(pen, () => {
          pen.translate(x, y);
          turned(pen, lean, glove);
        });
    });
  },
  /** Dark velvet with stars, folded twice. */
  velvet: pen => {
    // The lowest layer comes first and each next one, 20 points higher, overlaps it. `light` is
    // the share of white mixed in, so the top layer is the palest.
    for (const [y, light] of [
      [72, 0],
      [52, 0.12],
      [32, 0.24],
    ] as const) {
      // Each line begins at the point where the one before ends, and the last returns to 12, y +
      // 12, which closes the outline.
      const fold = blob([
        `12,${y + 12} 16,${y} 60,${y - 6} 104,${y}`,
        `104,${y} 112,${y + 12} 104,${y + 26}`,
        `104,${y + 26} 60,${y + 32} 16,${y + 26} 12,${y + 12}`,
      ]);
      body(pen, fold, [mix('#7f72e0', '#ffffff', light), mix('#3a3390', '#ffffff', light * 0.4), '#1d1850'], '#141038', () => {
        inkLine(pen, `18,${y + 8} 60,${y + 2} 100,${y + 8}`, 7, faded('#cfc2ff', 0.6));
        inkLine(pen, `20,${y + 22} 60,${y + 27} 100,${y + 21}`, 5, faded('#9d8ff0', 0.4));
        for (let i = 0; i < 6; i++) {
          pen.fillStyle = faded('#ffffff', 0.9);
          // The remainders scatter the stars without a random source, so the cloth looks the same
          // at each drawing. Using y shifts the pattern between layers: the first star is at x 82,
          // 22 and 40 for y 72, 52 and 32.
          pen.fill(spark(22 + ((i * 37 + y * 3) % 78), y + 6 + ((i * 11) % 16), i % 3 ? 2 : 3.6));
        }
      });
    }
  },
  /** A roof tile, on which the rain makes music. */
  roofTile: pen => {
    turned(pen, -16, () => {
      body(pen, shape('M 12,40 C 24,16 96,16 108,40 L 104,98 C 92,78 28,78 16,98 Z'), ['#aab4d6', '#69739e', '#3c4370'], '#262b50', () => {
        for (const x of [30, 48, 66, 84]) inkLine(pen, `${x},24 ${x - 2},50 ${x - 1},86`, 2, faded('#262b50', 0.4), { start: 1, end: 1 });
        pen.fillStyle = faded('#ffffff', 0.35);
        pen.fill(polygon('20,34 40,24 36,80 22,86'));
      });
      // The front edge of the tile. Its upper curve is the lower curve of the tile drawn
      // backwards, so the two shapes must change together. It is about 7.5 points thick in the
      // middle and tapers to nothing at the corners.
      body(pen, shape('M 16,98 C 28,78 92,78 104,98 C 90,88 30,88 16,98 Z'), ['#3c4370', '#1f2346'], '#1a1d3c');
    });
    // From here on the pen is no longer turned, so the note stands upright above the slanted tile.
    glow(pen, [84, 26], 26, '#9fd0ff', 0.7);
    // a quaver made of a raindrop
    body(pen, ellipse(76, 34, 8, 6, -0.4), ['#e6f7ff', '#6fb0f0'], '#2f6ab8');
    inkLine(pen, '83,33 83,18 84,4', 3.4, '#2f6ab8', { start: 1, end: 1 });
    inkLine(pen, '84,5 94,10 98,20', 4.4, '#2f6ab8', { start: 1 });
  },
  bankCard: pen =>
    turned(pen, -10, () =>
      body(pen, roundRect(8, 28, 104, 66, 9), ['#ffb08a', '#e06a9a', '#7d62c8'], '#5a2f58', () => {
        pen.fillStyle = gradient(pen, [20, 46], [40, 62], ['#fff0c8', '#c99a4a']);
        pen.fill(roundRect(19, 46, 21, 16, 4));
        pen.fillStyle = '#ffffff';
        pen.fill(crescent(94, 45, 10));
        // The bars use the white set for the crescent. Each is 15 wide with a gap of 7, and the
        // last ends at 101, inside the card's edge at 112.
        for (const x of [20, 42, 64, 86]) pen.fillRect(x, 77, 15, 4);
      }),
    ),
  tableKnife: pen =>
    turned(pen, -42, () => {
      // The knife is laid out level, blade to the left, and the turn of -42 degrees raises the
      // handle. The collar covers the joint at x 68, and the handle overlaps the collar by one
      // point.
      body(pen, shape('M 4,66 Q 12,50 34,50 L 68,52 L 68,68 L 20,70 Q 8,70 4,66 Z'), steel, '#4f5680');
      body(pen, roundRect(66, 49, 8, 22, 3), ['#fff0c8', '#c99a4a'], '#7a5430');
      body(pen, roundRect(73, 51, 44, 18, 9), ['#8a5a78', '#5a3050', '#3c1e3c'], '#2a1430');
    }),
  /** A bag of cat food. */
  catFood: pen =>
    body(pen, roundRect(22, 10, 76, 100, 12), ['#8f9cf0', '#5f66c0', '#3f4088'], '#24244e', () => {
      pen.fillStyle = '#f4d89a';
      // The stripes are wider than the bag and get cut at its sides by the clip, so they reach
      // both edges. Each leaves 9 points to the nearer end.
      for (const y of [19, 97]) pen.fillRect(20, y, 80, 4);
      pen.fillStyle = '#fff6e4';
      pen.fill(circle(60, 60, 28));
      pen.fillStyle = '#d8905c';
      pen.fill(paw(60, 60, 44));
    }),
} satisfies Record<string, (pen: Pen) => void>;
