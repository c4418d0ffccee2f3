/** Pictures for combining two gifts: the table, the circle of moons, and the lights that run to its middle. */
import { framesOf } from '../../src/core/figures/FrameAnimTable';
import { blurred, clipped, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, crescent, ellipse, roundRect, shape, spark, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { arrow, paintMark } from './recipes/buttons';
import { sparkle } from './recipes/letters';
import { sequence } from './recipes/motion';
import { frame, paintSheet } from './recipes/panels';
import { paintBand, paintVelvet, satins } from './recipes/satin';
import { gold, sketch, type Box } from './recipes/sketch';

/**
 * Draws the screen on which two gifts become one. The still pictures are sketches: the table, the
 * ring of moon phases, the tray and the burst of rays. The movement is a function of the moment,
 * which a shared helper turns into a sequence of pictures; each picture is computed afresh from
 * the moment alone, with no state kept between them. Seeded random numbers make scattered sparks
 * and lights come out the same on each run.
 */
const box = 'chuyouNew/heroFoster/gift_box_new';

/** A velvet table lit by the circle, with a sheet on the left for the list of gifts. */
const table: Recipe = sketch(1560, 720, pen => {
  paintVelvet(pen, [0, 0, 1560, 720], 19, ['#453c80', '#231f4a']);
  for (const [x, y, size, color, strength] of [
    [1132, 300, 520, '#a28bff', 0.55],
    [1132, 300, 260, '#ffe2a8', 0.35],
    [1500, 0, 420, '#ff9fc0', 0.18],
  ] as const)
    glow(pen, [x, y], size, color, strength);
  // The sparks keep to x 880 and beyond, clear of the sheet, which ends at 862. The third power
  // makes small ones common: a random 0.5 gives size 2.5, while the largest come near 9.5.
  const random = seededRandom(8);
  for (let i = 0; i < 70; i++) {
    pen.fillStyle = faded('#fff3d2', 0.15 + random() * 0.5);
    pen.fill(spark(880 + random() * 660, random() * 720, 1.5 + random() ** 3 * 8));
  }
  paintSheet(pen, [94, 104, 768, 604]);
  clipped(pen, roundRect(108, 118, 740, 572, 20), () => {
    pen.fillStyle = faded('#b7a8f2', 0.13);
    for (let row = 0; row < 8; row++)
      for (let column = 0; column < 10; column++) {
        // Odd rows move by 42, half a column, so the signs stand in a brick pattern. The last
        // column starts at 896, past the clip's end at 848, and does not show.
        const [x, y] = [140 + column * 84 + (row % 2) * 42, 146 + row * 76];
        pen.fill((row + column) % 2 ? spark(x, y, 11) : crescent(x, y, 10));
      }
  });
  paintBand(pen, [164, 109, 182, 588], satins.violet);
});

/** Golden rings, with all phases of the moon between them. */
const moonCircle: Recipe = sketch(460, 460, pen => {
  const middle = 230;
  glow(pen, [middle, middle], 228, '#cbb8ff', 0.5);
  pen.strokeStyle = gold(pen, [0, 0, 460, 460]);
  // Two pairs of rings leave a lane from 158 to 207. The moons run along its middle at 182 and,
  // with radius 17, touch neither side.
  for (const [radius, width] of [
    [216, 2.4],
    [207, 1],
    [158, 1],
    [150, 2.4],
  ] as const) {
    pen.lineWidth = width;
    pen.stroke(circle(middle, middle, radius));
  }
  // A mark stands at each 5 degrees. At each sixth, i % 6 is 0 and picks the longer, thicker one,
  // which gives twelve main marks.
  for (let i = 0; i < 72; i++) {
    const turn = (i / 72) * Math.PI * 2;
    const [from, to] = i % 6 ? [146, 142] : [146, 134];
    pen.lineWidth = i % 6 ? 1 : 2;
    const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
    pen.stroke(shape(`M ${middle + dx * from},${middle + dy * from} L ${middle + dx * to},${middle + dy * to}`));
  }
  // Taking off a quarter turn puts the first moon, phase 0, at the top; the full moon, i = 4,
  // stands at the bottom. A spark sits half a step, 22.5 degrees, after each moon.
  for (let i = 0; i < 8; i++) {
    const turn = (i / 8) * Math.PI * 2 - Math.PI / 2;
    const [x, y] = [middle + Math.cos(turn) * 182, middle + Math.sin(turn) * 182];
    paintPhase(pen, [x, y], i / 8);
    const between = turn + Math.PI / 8;
    pen.fillStyle = '#ffe9b8';
    pen.fill(spark(middle + Math.cos(between) * 182, middle + Math.sin(between) * 182, 8));
  }
  pen.fillStyle = roundGradient(pen, [middle, middle], 140, [faded('#ffffff', 0.3), faded('#d9ccff', 0.16), faded('#8f7df5', 0.05)]);
  pen.fill(circle(middle, middle, 132));
});

/**
 * Shows a phase by sliding a lit disc across a dark one. At 0 it is moved 34 points to the left,
 * which leaves hardly a sliver; at 0.25 it is 17 to the left and lights that side; at 0.5 it
 * covers the whole moon, then leaves to the right. The clip cuts off what sticks out.
 */
function paintPhase(pen: Pen, [x, y]: Point, phase: number): void {
  const moon = circle(x, y, 17);
  pen.fillStyle = '#2b2758';
  pen.fill(moon);
  clipped(pen, moon, () => {
    pen.fillStyle = roundGradient(pen, [x - 5, y - 5], 24, ['#fffbe6', '#ffe2a8', '#d9a95c']);
    const aside = (phase - 0.5) * 68;
    pen.fill(circle(x + aside, y, 17.5));
  });
  pen.lineWidth = 1.4;
  pen.strokeStyle = '#f0d9a0';
  pen.stroke(moon);
}

const plus: Recipe = sketch(44, 44, pen => paintMark(pen, 'plus', 22, 22, 15));

const ticketTray: Recipe = sketch(140, 84, pen => {
  const tray = ellipse(70, 42, 66, 38);
  pen.fillStyle = gradient(pen, [0, 4], [0, 80], [faded('#1f1d40', 0.9), faded('#4a4192', 0.9)]);
  pen.fill(tray);
  pen.lineWidth = 2;
  pen.strokeStyle = gold(pen, [4, 4, 132, 76]);
  pen.stroke(tray);
});

const burst: Recipe = sketch(560, 560, pen => {
  glow(pen, [280, 280], 280, '#fff3d2', 0.9);
  const random = seededRandom(3);
  for (let i = 0; i < 36; i++)
    withSavedPen(pen, () => {
      // Rays are drawn along the x axis and turned into place, 10 degrees apart plus a little
      // chance; the saved pen undoes this before the next one. The longest ends 280 points from
      // the middle, just at the border.
      pen.translate(280, 280);
      pen.rotate((i / 36) * Math.PI * 2 + random() * 0.1);
      const length = 130 + random() * 140;
      pen.fillStyle = gradient(pen, [30, 0], [length, 0], [faded('#fffaf0', 0.8), faded('#ffd9a0', 0)]);
      pen.fill(ellipse(length / 2 + 10, 0, length / 2, 2 + random() * 6));
    });
  sparkle(pen, 280, 280, 70, '#ffffff');
});

/** A rising light with a soft upper edge. */
const rising: Recipe = sketch(180, 200, pen => {
  pen.fillStyle = gradient(
    pen,
    [0, 0],
    [0, 200],
    [
      [0, faded('#ffffff', 0)],
      [0.16, '#ffffff'],
      [1, '#ffffff'],
    ],
  );
  pen.fillRect(0, 0, 180, 200);
});

/** Draws lights that run from both gifts to the middle, faster and faster, and a growing light there. The picture is 702 by 300 points. */
function meeting(pen: Pen, moment: number): void {
  // The same seed in each call gives each light the same path in all pictures. Its four numbers
  // are drawn before the loop may skip it; skipping first would shift the numbers of all later
  // lights and make them jump.
  const random = seededRandom(21);
  const middle: Point = [351, 150];
  for (let i = 0; i < 90; i++) {
    const [side, start, bend, size] = [i % 2 ? 1 : -1, random() * 0.55, random() * 2 - 1, 2 + random() * 7];
    // Each journey takes 0.4 of the time and starts before 0.55, so the last ends before 0.95. A
    // light that starts at 0.2 is halfway in time at 0.4, but squaring has brought it just a
    // quarter of the distance, to about 154 points from the middle.
    const way = (moment - start) / 0.4;
    if (way <= 0 || way >= 1) continue;
    const near = way ** 2;
    const x = middle[0] + side * 205 * (1 - near);
    const y = middle[1] + 20 * (1 - near) + Math.sin(way * Math.PI) * bend * 90;
    blurredTrail(pen, [x, y], [side * 22 * way, -bend * 10], size);
    sparkle(pen, x, y, size * (1.2 - way * 0.5), i % 3 ? '#fff3d2' : '#e6d6ff');
  }
  // The glow is dark until 0.2, strongest at 0.6 and gone again at 1.
  const light = Math.sin(Math.min(1, Math.max(0, (moment - 0.2) / 0.8)) * Math.PI);
  if (light > 0.02) glow(pen, middle, 40 + 110 * light, '#fff0cc', 0.85 * light);
}

function blurredTrail(pen: Pen, [x, y]: Point, [dx, dy]: Point, size: number): void {
  blurred(pen, 2, () => {
    pen.lineWidth = size * 0.5;
    pen.strokeStyle = faded('#d9c8ff', 0.5);
    pen.stroke(shape(`M ${x},${y} L ${x + dx},${y + dy}`));
  });
}

/**
 * Its width and height set the size of the sequence; the middle used in meeting, 351 and 150, is
 * half of each and must change with them.
 */
const stageBox: Box = [0, 0, 702, 300];

export default {
  'bg/gift_bg.jpg': table,
  'commonUI/mohu_mask.png': rising,
  [`${box}/img_xinwukuang.png`]: frame(124, { tones: ['#fff3f7', '#f2a9c0', '#b0628a'] }),
  [`${box}/hc_quan.png`]: moonCircle,
  [`${box}/add.png`]: plus,
  [`${box}/img_tuoyuan.png`]: ticketTray,
  [`${box}/light.png`]: burst,
  [`${box}/img_arrow.png`]: arrow(40, 44, ['#fff3d2', '#e0b87a']),
  ...sequence(framesOf('giftcombine'), [stageBox[2], stageBox[3]], meeting, { scale: 0.6, drawn: 28 }),
} satisfies Recipes;
