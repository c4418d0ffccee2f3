/**
 * Icons for the results of the interactive scenes with achievements, by their numbers: the drink, the dance, the dice, the colours, the
 * dumplings. Each has one for success and one for failure.
 */
import { newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, heart, inkLine, polygon, roundRect, shape, spark, star, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { body, turned } from '../things/goodsDrawing';
import { behind, type Place } from './scenes';
import { bokeh } from './scenes/outdoors';
import { fill } from './scenes/things';
import { gold, sketch } from './recipes/sketch';

/**
 * Shared outline of glass, shoes, die and dumpling bowl, which makes the icons look like one set.
 */
const line = '#3f3470';

/** Draws an upright glass. For a spilled drink the pen is turned. */
function cocktail(pen: Pen, full: boolean): void {
  // The things in these icons are drawn in a field of 120 by 120 with its middle at (60, 60). The
  // function icon relies on that when it fits them into the disc.
  body(pen, shape('M 57,64 L 63,64 L 64,98 L 78,104 L 42,104 L 56,98 Z'), ['#ffffff', '#c9d4f4', '#8f9ad0'], line);
  body(pen, shape('M 24,22 L 96,22 L 62,66 L 58,66 Z'), [faded('#ffffff', 0.9), faded('#cfdcff', 0.75)], line, () => {
    if (!full) return;
    // At its upper edge the drink reaches from 20 to 100, while the bowl there spans only about 35
    // to 85, so no gap is left at the sides of the glass.
    fill(pen, polygon('20,36 100,36 60,70'), gradient(pen, [30, 36], [90, 66], ['#ffb0c8', '#f0607f', '#a98df0']));
  });
  // The fruit and the straw belong to a full glass only, and are drawn last so that they lie over
  // its rim.
  if (!full) return;
  body(pen, circle(84, 24, 11), ['#fff3a8', '#f2b23c', '#d88a2c'], '#8a5526');
  inkLine(pen, '50,6 62,30 70,46', 4, '#8f7df0', { start: 1, end: 1 });
}

/**
 * A side of -1 mirrors the shoe. The pen is moved before it is scaled, so the shoe flips about its
 * own position instead of the picture's edge, and the saved pen keeps the mirroring from the next
 * shoe.
 */
function shoe(pen: Pen, [x, y]: Point, side: 1 | -1, stops: readonly string[]): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.scale(side, 1);
    body(
      pen,
      shape('M -34,8 C -30,-8 -14,-12 -2,-4 C 8,2 18,-14 30,-18 L 36,-12 L 34,10 L 30,30 L 26,30 L 25,12 C 12,16 -20,18 -34,14 Z'),
      stops,
      line,
    );
    fill(pen, ellipse(-18, 1, 8, 3, -0.2), faded('#ffffff', 0.7));
  });
}

/**
 * The pips are placed by the caller, who decides the number shown. The crack is drawn along with
 * the body and the pips follow, so they stay whole on top of it.
 */
function die(pen: Pen, pips: readonly Point[], cracked = false): void {
  body(pen, roundRect(26, 26, 68, 68, 15), ['#ffffff', '#efe6ff', '#b9a6ea'], line, () => {
    if (cracked) inkLine(pen, '52,22 60,44 48,60 64,78 58,100', 4, faded('#5d5396', 0.7));
  });
  for (const [x, y] of pips) fill(pen, circle(x, y, 6.4), gradient(pen, [x - 6, y - 6], [x + 6, y + 6], ['#f2b050', '#a8642c']));
}

function palette(pen: Pen, colours: readonly string[]): void {
  body(
    pen,
    shape('M 60,20 C 92,18 112,44 104,70 C 98,90 80,82 74,88 C 68,96 78,104 62,106 C 28,108 10,84 14,60 C 18,36 38,22 60,20 Z'),
    ['#ffe6c0', '#d8a878', '#9a6a54'],
    '#5f3a34',
  );
  // Places for five dabs of paint. Fewer colours leave places empty; a sixth would find no
  // position and fail.
  const at: readonly Point[] = [
    [38, 50],
    [58, 38],
    [80, 46],
    [34, 74],
    [52, 88],
  ];
  colours.forEach((colour, i) => body(pen, ellipse(...at[i]!, 11, 9), ['#ffffff', colour], faded('#3f2a30', 0.6)));
}

function dumplings(pen: Pen, burst: boolean): void {
  // Painted from back to front: the bowl, its opening, then the dumplings, where each later one
  // overlaps those before it.
  body(pen, shape('M 14,62 C 18,98 42,108 60,108 C 78,108 102,98 106,62 Z'), ['#ffffff', '#d9e2ff', '#8f9ad8'], line);
  body(pen, ellipse(60, 62, 46, 17), ['#fff6e2', '#f2d8b0'], line);
  for (const [x, y] of [
    [42, 56],
    [62, 50],
    [80, 58],
    [58, 66],
  ] as const)
    body(pen, circle(x, y, 12), ['#ffffff', '#fff4ea', '#dcc4b8'], faded('#8a6a68', 0.8));
  // An intact bowl gets its heart and is finished here. What follows, the tear and the spilled
  // filling, is for the burst ones only.
  if (!burst) return fill(pen, heart(60, 92, 18), '#f0809c');
  fill(pen, shape('M 54,44 L 62,50 L 70,42 L 74,54 L 64,60 L 52,56 Z'), '#3d2430');
  fill(pen, ellipse(84, 72, 14, 5, 0.3), '#3d2430');
}

/**
 * The position in this list gives the number in the file name, counted from 1, and success comes
 * before failure. Adding a pair in the middle would renumber those behind it.
 */
const scenes: readonly (readonly [won: (pen: Pen) => void, lost: (pen: Pen) => void])[] = [
  [
    pen => cocktail(pen, true),
    pen => {
      fill(pen, ellipse(76, 98, 38, 9), faded('#f0607f', 0.75));
      // This shift is not undone here. That works because icon calls the drawing as its last step.
      pen.translate(4, 10);
      turned(pen, 78, () => cocktail(pen, false));
    },
  ],
  [
    pen => {
      shoe(pen, [40, 52], 1, ['#ffe0ea', '#f07fa4', '#a8407c']);
      shoe(pen, [80, 78], -1, ['#7d86c8', '#3f4688', '#232650']);
      for (const [x, y, size] of [
        [86, 26, 11],
        [24, 88, 8],
        [104, 46, 6],
      ] as const)
        fill(pen, spark(x, y, size), '#fff3d2');
    },
    pen => {
      // The dark shoe comes first so that the pink one falls across it. Both point the same way,
      // unlike the facing pair of the success.
      shoe(pen, [58, 82], 1, ['#7d86c8', '#3f4688', '#232650']);
      // Moves everything that follows, so the pink shoe lands at (62, 52) and the stars shift with
      // it.
      pen.translate(2, 6);
      shoe(pen, [60, 46], 1, ['#ffe0ea', '#f07fa4', '#a8407c']);
      for (const [x, y] of [
        [18, 30],
        [30, 18],
        [96, 26],
      ] as const)
        fill(pen, star(x, y, 9), '#ffd070');
    },
  ],
  [
    pen =>
      die(pen, [
        [44, 42],
        [76, 42],
        [44, 60],
        [76, 60],
        [44, 78],
        [76, 78],
      ]),
    pen => die(pen, [[60, 60]], true),
  ],
  [
    pen => palette(pen, ['#f0506e', '#f2b23c', '#5fb08a', '#5c8fe0', '#a98df0']),
    pen => palette(pen, ['#8f8a98', '#a39eac', '#847f8e', '#98939f', '#77728a']),
  ],
  [pen => dumplings(pen, false), pen => dumplings(pen, true)],
];

/**
 * The result changes the ground as well as the drawing: success has warm colours, a glow and a
 * golden rim, failure a dull violet disc with a plain one.
 */
const icon = (draw: (pen: Pen) => void, won: boolean): Recipe =>
  sketch(150, 150, pen => {
    const disc = circle(75, 73, 64);
    // Painted before the disc, which covers the middle and leaves light only around the edge.
    if (won) glow(pen, [75, 73], 75, '#ffcf8a', 0.8);
    shadowed(pen, { color: faded('#14132c', 0.5), blur: 8, down: 4 }, () =>
      fill(pen, disc, roundGradient(pen, [56, 48], 100, won ? ['#fff6e6', '#ffd9b0', '#e89a86'] : ['#d9d4f0', '#a49cd0', '#6a619c'])),
    );
    pen.lineWidth = 3;
    pen.strokeStyle = won ? gold(pen, [11, 9, 128, 128]) : '#c9c1ec';
    pen.stroke(disc);
    // The last of these three steps acts on the drawing first: its middle (60, 60) goes to the
    // origin, is shrunk there, and is then carried to the centre of the disc. The corner (0, 0)
    // ends at about (23.4, 21.4). In another order the drawing would slip off the centre.
    pen.translate(75, 73);
    pen.scale(0.86, 0.86);
    pen.translate(-60, -60);
    draw(pen);
  });

/** The backgrounds of the lists: the places of the interactive scenes, in coloured light. */
const backdrop = (where: Place, tint: string) => (): Picture => {
  // The place is drawn at its own size without scaling, and the tint, the glow and the spots of
  // light are laid over it in turn.
  const pen = newPen(1560, 720);
  pen.drawImage(behind(where), 0, 0);
  // The dark blue is strong in two opposite corners, 0.72 and 0.66, and the tint between them is
  // weaker, so most of the place shows in the middle.
  pen.fillStyle = gradient(pen, [0, 0], [1560, 720], [faded('#211f52', 0.72), faded(tint, 0.42), faded('#211f52', 0.66)]);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [1020, 250], 620, tint, 0.4);
  bokeh(pen, 34, [0, 120, 1560, 600], { colors: ['#ffc4d4', '#cbc0fb', '#ffe2b8'], sizes: [3, 16], seed: 12, strength: 0.34 });
  return pen.canvas;
};

/**
 * Every pair yields two files with the same number, so icon_win_3 and icon_lose_3 belong to the
 * same scene.
 */
export default {
  ...Object.fromEntries(
    scenes.flatMap(([won, lost], i): [string, Recipe][] => [
      [`achievement/icon_win_${i + 1}.png`, icon(won, true)],
      [`achievement/icon_lose_${i + 1}.png`, icon(lost, false)],
    ]),
  ),
  'res/image/achievement/bg_0.jpg': backdrop('bar', '#c98ae0'),
  'res/image/achievement/bg_2.jpg': backdrop('lighthouse', '#8fa4f0'),
  'res/image/achievement/bg_3.jpg': backdrop('library', '#b9a6ff'),
  'res/image/achievement/bg_4.jpg': backdrop('park', '#f09ab8'),
} satisfies Recipes;
