/** Animated pictures of the prologue: a flower that is watered and burns, a mirror that is repaired, a turning page, breaking glass. */
import { framesOf, pathsOf } from '../../src/core/figures/FrameAnimTable';
import { blurred, clipped, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, polygon, ribbon, shape } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { hub } from './prologue/hub';
import { paintMoonFlower, paintTag } from './prologue/hubFloor';
import { bookPages, mirrorWith } from './prologue/mirrorAndBook';
import { sparkle } from './recipes/letters';
import { drift, sequence } from './recipes/motion';

/**
 * Paints still pictures and frame animations and exports them as one table from resource path to
 * recipe. A still builds up from back to front on one pen, starting from a backdrop, so the order
 * of the draw calls decides what covers what. An animation painter receives a pen and a moment
 * that runs from 0 to 1, and derives the whole frame from it without keeping state. Scattered
 * details come from random sources with fixed seeds, so a repeated call gives the same layout, and
 * between frames just the terms with the moment change.
 */
const folder = 'res/chapter/preface';
const [width, height] = [1560, 720];

// The flower

const windowLight = memoized((): Picture =>
  picture(width, height, pen => {
    // The target is 1620 by 748. It overlaps the picture by 30 at the sides and by 14 above and
    // below, so the soft fringe of the blur falls outside.
    blurred(pen, 9, () => pen.drawImage(hub(), 560, 330, 1100, 508, -30, -14, width + 60, height + 28));
    pen.fillStyle = roundGradient(pen, [800, 320], 900, [faded('#17163c', 0.05), faded('#0d0c2a', 0.75)]);
    pen.fillRect(0, 0, width, height);
  }),
);

interface Flower {
  /** How far the flower has recovered, from 0 to 1. */
  life: number;
  /**
   * Selects the watered plant and also the falling water in front of it.
   */
  wet?: boolean;
  /** Adds the light of a fire, which the game draws. */
  burning?: boolean;
}

/**
 * Binds the looks first and paints later: nothing is drawn until the returned recipe is called.
 */
const flower =
  ({ life, wet, burning }: Flower): Recipe =>
  () =>
    picture(width, height, pen => {
      pen.drawImage(windowLight(), 0, 0, width, height);
      // Radius and strength follow life: 260 and 0.2 at life 0, 500 and 0.65 at life 1. Painted
      // before the plant, the light stays behind it.
      glow(pen, [800, 330], 260 + 240 * life, burning ? '#ff9a4a' : '#a9b8ff', 0.2 + 0.45 * life);
      withSavedPen(pen, () => {
        // The origin lies 110 below the bottom edge, so at a scale of 2.7 the lowest 41 units or
        // so above it are cut off.
        pen.translate(890, 830);
        pen.scale(2.7, 2.7);
        withSavedPen(pen, () => {
          // Life 0 gives saturation 0.25 and brightness 0.5, life 1 gives 1 and 1.05. The inner
          // saved pen drops this filter before the tag is painted.
          pen.filter = `saturate(${0.25 + 0.75 * life}) brightness(${0.5 + 0.55 * life})`;
          paintMoonFlower(pen, 0, 0, { watered: wet });
        });
        paintTag(pen, 0, 0); // readable before the flowers have their colours back
      });
      // The plant's shift and scale are undone by now, which both effects need because they use
      // picture coordinates.
      if (wet) water(pen);
      if (burning) embers(pen);
    });

/** Draws the water from the can, and drops on the leaves. */
function water(pen: Pen): void {
  const random = seededRandom(12);
  pen.lineCap = 'round';
  for (let i = 0; i < 130; i++) {
    const [way, side] = [random(), random()];
    // A drop falls to the left while the stream spreads: at way 0 its x lies between 1026 and
    // 1062, at way 1 between 611 and 977. The power 1.7 makes the fall steeper towards the end.
    const [x, y] = [1044 - 250 * way + (side - 0.5) * (36 + 330 * way), 196 + 40 * side + 250 * way ** 1.7];
    const long = 8 + 22 * way;
    pen.lineWidth = 1.5 + 3 * random();
    pen.strokeStyle = gradient(pen, [x, y], [x - long * 0.5, y + long], [faded('#cfe0ff', 0), faded('#eef6ff', 0.9)]);
    pen.stroke(shape(`M ${x},${y} L ${x - long * 0.5},${y + long}`));
  }
  for (let i = 0; i < 34; i++) sparkle(pen, 660 + random() * 300, 240 + random() * 260, 3 + random() * 9, '#eef6ff');
}

function embers(pen: Pen): void {
  const random = seededRandom(4);
  for (let i = 0; i < 70; i++) glow(pen, [560 + random() * 520, random() * 640], 3 + random() * 9, i % 3 ? '#ff9a4a' : '#ffe2a0', 0.9);
}

// The book

/** The open book with a page that is being turned. */
const turningPage = (): Picture =>
  picture(width, height, pen => {
    pen.drawImage(bookPages(), 0, 0, width, height);
    // The leaf hinges on the spine at x 780, and its upper edge leaves the picture, which makes
    // the page seem lifted.
    const leaf = shape('M 780,44 C 860,-40 1010,-66 1130,-34 L 1176,640 C 1060,610 880,640 780,704 Z');
    shadowed(pen, { color: faded('#1a0a20', 0.7), blur: 46, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [780, 0], [1176, 0], ['#a98f8c', '#f3e4cc', '#fffaf0', '#d8c2ac']);
      pen.fill(leaf);
    });
    clipped(pen, leaf, () => {
      for (let row = 0; row < 11; row++) {
        pen.lineWidth = 3;
        pen.strokeStyle = faded('#7a6478', 0.28);
        // Rows are 48 apart at the left end but 51 at the right, so the slant shrinks from a rise
        // of 30 in row 0 to none in row 10.
        pen.stroke(shape(`M 850,${96 + row * 48} C 920,${60 + row * 50} 1030,${52 + row * 51} 1110,${66 + row * 51}`));
      }
    });
  });

/** The open book with a torn-out page and light in its place. */
const tornPage = (): Picture =>
  picture(width, height, pen => {
    pen.drawImage(bookPages(), 0, 0, width, height);
    const random = seededRandom(21);
    // The 61 points run down from y 8 to 712. Odd ones sit 7 further right, and a random shift of
    // up to 9 roughens the zigzag.
    const edge = Array.from({ length: 61 }, (_, i): readonly [number, number] => [828 + (i % 2) * 7 + random() * 9, 8 + (i * 704) / 60]);
    const gap = polygon([[786, 20], ...edge, [778, 712]]);
    for (const strength of [0.9, 0.7]) glow(pen, [830, 360], 620, '#ffe2a0', strength);
    pen.fillStyle = gradient(pen, [784, 0], [845, 0], ['#fffdf4', '#fff0c4', '#e8c8a0']);
    pen.fill(gap);
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#8a6a70', 0.6);
    // Going back along the same points keeps a closing line from cutting straight across the tear.
    pen.stroke(polygon([...edge, ...edge.toReversed()]));
    // Squaring crowds the sparkles near the tear: a draw of 0.5 lands at x 905 instead of 1010.
    for (let i = 0; i < 60; i++) sparkle(pen, 800 + random() ** 2 * 420, random() * 720, 2 + random() * 8, '#fff6dc');
  });

// Full-screen frame animations

/** Draws flames that rise until they fill the stage, then go out. */
function blaze(pen: Pen, moment: number): void {
  // Full height comes at moment 2/3 and exceeds the stage's 288; at moment 1/3 it is about 134.
  const high = 330 * Math.min(1, moment * 1.5) ** 1.3;
  // Stays 1 until moment 5/6, then falls evenly to 0.
  const left = Math.min(1, (1 - moment) * 6);
  pen.globalAlpha = left;
  pen.fillStyle = gradient(pen, [0, 288 - high], [0, 288], [faded('#ff7a3a', 0), faded('#ff8a4a', 0.6), '#ffc06a']);
  pen.fillRect(0, 0, 512, 288);
  const random = seededRandom(9);
  // Back to front: a tall dark layer, then lower and brighter ones with less blur.
  for (const [share, color, blur] of [
    [1, '#c93a44', 5],
    [0.74, '#ff7f3c', 3],
    [0.45, '#ffe6a4', 2],
  ] as const)
    blurred(pen, blur, () => {
      pen.fillStyle = faded(color, 0.85);
      for (let x = -10; x < 530; x += 17) {
        // The seed restarts with each frame, so a tongue keeps its phase and width while its
        // height and lean change with the moment.
        const [own, wide] = [random() * 6, 15 + random() * 12];
        const up = high * share * (0.62 + 0.24 * Math.sin(moment * 60 + own) + 0.2 * random());
        const lean = Math.sin(moment * 40 + own) * 12;
        pen.fill(
          ribbon(
            [
              [x, 296],
              [x + lean * 0.4, 288 - up * 0.5],
              [x + lean, 288 - up],
            ],
            t => wide * (1 - t) ** 0.7,
          ),
        );
      }
    });
  for (let i = 0; i < 26; i++) {
    const [x, start] = [random() * 512, random()];
    // The remainder sends a spark back to the bottom: start 0.7 at moment 0.1 gives 0.1. Over a
    // whole run it climbs four times.
    const way = (moment * 4 + start) % 1;
    glow(pen, [x + Math.sin(way * 9) * 8, 288 - way * (high + 60)], 1 + 2.4 * random(), '#ffe2a0', 1 - way);
  }
}

/** Draws breaking glass, with another picture in each piece. */
function glass(pen: Pen, moment: number): void {
  pen.fillStyle = roundGradient(pen, [780, 360], 900, ['#7f74d8', '#6256b4', '#332c74', '#12113a']);
  pen.fillRect(0, 0, width, height);
  const random = seededRandom(17);
  for (let i = 0; i < 64; i++) {
    const [angle, start, size, spin] = [random() * Math.PI * 2, random(), 40 + random() * 90, random() * 6];
    // Pieces restart near the centre at different times. Moments 0 and 1 give the same picture,
    // because the turns below are whole as well, so the animation can loop.
    const way = (moment + start) % 1;
    const [away, near] = [60 + 1100 * way ** 1.6, 0.15 + 1.5 * way];
    withSavedPen(pen, () => {
      pen.translate(780 + Math.cos(angle) * away, 360 + Math.sin(angle) * away * 0.62);
      pen.rotate(spin + moment * Math.PI * 2 * (i % 2 ? 1 : -1));
      pen.scale(near, near * (0.45 + 0.4 * Math.abs(Math.cos(spin + moment * Math.PI * 2))));
      // Opacity rises until way 0.2 and falls from 0.75, which hides the jump back to the centre.
      pen.globalAlpha = Math.min(1, way * 5, (1 - way) * 4);
      const piece = polygon([
        [-size * 0.5, -size * 0.2],
        [size * 0.1, -size * 0.6],
        [size * 0.6, 0],
        [-size * 0.1, size * 0.5],
      ]);
      pen.fillStyle = gradient(pen, [-size, -size], [size, size], [faded('#ffffff', 0.95), faded('#b9b0ff', 0.5), faded('#ffd3e6', 0.8)]);
      pen.fill(piece);
      pen.lineWidth = 2;
      pen.strokeStyle = faded('#ffffff', 0.9);
      pen.stroke(piece);
    });
  }
  glow(pen, [780, 360], 330, '#cbc0fb', 0.35); // the background of a caption
}

/** Draws clouds that rise from below, drift and fade out. */
const clouds =
  (seen: (moment: number) => number) =>
  (pen: Pen, moment: number): void => {
    pen.globalAlpha = seen(moment);
    // At opacity 0 the clouds lie 160 lower than at opacity 1, so fading in also lifts them.
    const lift = (1 - seen(moment)) * 160;
    for (const [count, seed, size, tone] of [
      [22, 3, 190, '#8d82d2'],
      [20, 8, 150, '#d9ccff'],
    ] as const)
      blurred(pen, 16, () =>
        drift(moment, { count, over: [300, 0], seed }, ({ x, kind, seen: own }) => {
          pen.fillStyle = faded(tone, 0.42 * own);
          const y = 700 - kind * 260 + lift;
          pen.fill(ellipse(x, y, size * (0.8 + kind), size * 0.42, 0));
          pen.fill(ellipse(x + size * 0.5, y - size * 0.22, size * 0.6, size * 0.36, 0));
        }),
      );
  };

const fireFrames = pathsOf({ key: 'fire', begin: 69, end: 227, step: 2, interval: 90 });

/**
 * The cloud sequences match in opacity and height where they meet: the first ends at 1, the second
 * holds 1, the last starts there. The mirror pictures are numbered one above their count, so count
 * 1 becomes debris_2.
 */
export default {
  ...Object.fromEntries(
    Object.entries({
      flower_1: { life: 0 },
      flower_2: { life: 0.3 },
      flower_2_1: { life: 0.1, wet: true },
      flower_3: { life: 0.6 },
      flower_3_1: { life: 0.4, wet: true },
      flower_4: { life: 0.9 },
      flower_4_1: { life: 0.7, wet: true },
      flower_5: { life: 1, burning: true },
    }).map(([name, looks]): [string, Recipe] => [`${folder}/${name}.jpg`, flower(looks)]),
  ),
  [`${folder}/shufanye.jpg`]: turningPage,
  [`${folder}/book_2.jpg`]: tornPage,
  ...Object.fromEntries([1, 2].map((count): [string, Recipe] => [`${folder}/debris_${count + 1}.jpg`, () => mirrorWith(count)])),
  ...sequence(fireFrames, [512, 288], blaze, { drawn: 40 }),
  ...sequence(framesOf('boli'), [width, height], glass, { scale: 0.5, drawn: 45 }),
  ...sequence(
    framesOf('start'),
    [width, height],
    clouds(moment => moment),
    { scale: 0.34 },
  ),
  ...sequence(
    framesOf('cycle'),
    [width, height],
    clouds(() => 1),
    { scale: 0.34 },
  ),
  ...sequence(
    framesOf('coda'),
    [width, height],
    clouds(moment => 1 - moment),
    { scale: 0.34 },
  ),
} satisfies Recipes;
