/** The gallery at the top of the lighthouse, at dusk or at night: its wall, the railing, and the town below. */
import { picture, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { ellipse, inkLine } from '../../draw/curves';
import { lay, outOfFocus, sheet, tint } from '../../draw/layers';
import { glow, gradient } from '../../draw/light';
import { bokeh, city, clouds, moon, sky } from './outdoors';
import { block, post } from './things';

/**
 * The size of the whole picture, shared by the blurred town, the tint and the railing.
 */
const [width, height] = [1560, 720];

export function gallery(pen: Pen, { night = false } = {}): void {
  // The town is painted on a picture of its own, so the blur leaves the wall and the railing
  // sharp. At night it is weaker, 1.2 instead of 2.
  pen.drawImage(
    outOfFocus(
      picture(width, height, own => town(own, night)),
      night ? 1.2 : 2,
    ),
    0,
    0,
  );
  // The railing goes first: its rails begin at 340, and the tower, which reaches to 350, covers
  // their ends.
  const near = sheet(pen, own => {
    railing(own);
    tower(own);
  });
  if (night)
    tint(near, 'multiply', own => {
      own.fillStyle = gradient(own, [0, 0], [0, height], ['#a8a0c8', '#6a70b4', '#565ca4']);
      own.fillRect(0, 0, width, height);
    });
  lay(pen, near);
  if (night) glow(pen, [350, 0], 420, '#ffd9a0', 0.5);
}

/** The rows of houses in the town, from far to near: the height of the ground, and the heights of the houses. */
const rows = [
  [404, [22, 58]],
  [470, [34, 90]],
  [560, [50, 120]],
  [730, [90, 190]],
] as const;

/**
 * The two palettes need the same keys, because town() reads either one. Their houses must have one
 * entry for each of the rows, in the same order from far to near.
 */
const dusk = {
  heaven: ['#2f3178', '#6d5eb0', '#d58db2', '#ffc79c'],
  stars: 60,
  haze: ['#e8a0ae', '#9a7fb4', '#4a4080'],
  /** The colours of each row, and the share of lit windows. */
  houses: [
    [['#b583b0', '#d49cae'], 0.2],
    [['#8466a4', '#a87ca8'], 0.3],
    [['#584a92', '#7c629c'], 0.36],
    [['#35316c', '#55487e'], 0.4],
  ],
  windows: ['#ffd48a', '#fff0c8', '#ffc27a'],
  lights: 90,
} as const;

const midnight = {
  heaven: ['#0d1036', '#1f2564', '#3d3f88', '#665ca4'],
  stars: 160,
  haze: ['#5a5298', '#34356f', '#1f2150'],
  houses: [
    [['#4c4a8e', '#565398'], 0.5],
    [['#3a3b7c', '#454488'], 0.55],
    [['#2b2d66', '#363774'], 0.6],
    [['#1e2050', '#2a2b60'], 0.62],
  ],
  windows: ['#ffe0a0', '#fff6d8', '#ffca80'],
  lights: 60,
} as const;

/** The town, seen from above. */
function town(pen: Pen, night: boolean): void {
  const { heaven, stars, haze, houses, windows, lights } = night ? midnight : dusk;
  sky(pen, [0, 0, width, 400], heaven, { seed: 12, stars });
  moon(pen, 1330, 90, 30);
  if (!night)
    clouds(pen, faded('#ffd0b0', 0.5), [
      [620, 214, 240, 9],
      [980, 262, 320, 8],
      [1300, 190, 200, 10],
    ]);
  // The haze begins at 330, while the sky reaches down to 400, so no gap can open at the horizon.
  block(pen, [0, 330, width, 400], haze);
  // Far rows are painted first so that nearer houses cover them. The index picks the colours and
  // also changes the seed, from 60 to 63.
  rows.forEach(([ground, heights], i) => {
    const [tones, awake] = houses[i]!;
    city(pen, -20, width + 20, ground, { seed: 60 + i, tones, windows, heights, awake });
    // At night each row gets a warm glow. At dusk it gets a veil that thins towards the viewer,
    // from 0.3 for the farthest row to 0.09 for the nearest.
    if (night) glow(pen, [900, ground - 20], 620, '#ffb870', 0.16);
    else block(pen, [0, ground - 60, width, 62], [faded('#ffb894', 0), faded('#e8a0b4', 0.3 - i * 0.07)]);
  });
  bokeh(pen, lights, [380, 400, 1180, 300], { colors: ['#ffd48a', '#ffb070', '#fff0c8'], sizes: [2, 9], seed: 8, strength: 0.9 });
}

/** The wall of the lighthouse at the left edge. */
function tower(pen: Pen): void {
  post(pen, [-40, -10, 390, 740], ['#8a84bc', '#e9e2f6', '#f8f2ff', '#cfc2e0', '#8f7fb0']);
  // The red bands cover 150 and 540 with their lower ends and start at -40 and 350. The ink lines
  // that follow mark these edges, so they must move with the bands.
  for (const y of [-40, 350]) post(pen, [-40, y, 390, 190], ['#7a3450', '#c9506c', '#e2708a', '#b0425c', '#7a3450']);
  for (const y of [150, 349, 540]) inkLine(pen, `-40,${y} 150,${y + 5} 350,${y}`, 3, faded('#5a2c4c', 0.4), { start: 1, end: 1 });
  glow(pen, [350, 300], 260, '#ffb07a', 0.3);
}

function railing(pen: Pen): void {
  for (let x = 380; x < width + 60; x += 96) post(pen, [x, 470, 10, 260], ['#8d86b8', '#45407a']);
  for (const [y, thick] of [
    [470, 17],
    [560, 8],
    [640, 8],
  ] as const) {
    pen.fillStyle = gradient(pen, [0, y - thick / 2], [0, y + thick / 2], ['#d8cdea', '#6a6298']);
    // The thickness is split evenly around y, so the top rail of 17 covers 461.5 to 478.5.
    // Starting at 340 with the full width, the rails run past the right edge.
    pen.fillRect(340, y - thick / 2, width, thick);
  }
  pen.fillStyle = faded('#1b1a3a', 0.35);
  pen.fill(ellipse(600, 724, 700, 24));
}
