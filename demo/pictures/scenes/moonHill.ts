/** The hill under the moon: meadows in the wind, a single tree, and the city far below. */
import { blurred, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, inkLine, ribbon, shape, smooth, type Point } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { bokeh, city, clouds, sky } from './outdoors';
import { cat, cats, fill } from './things';

/**
 * Without `home` the hill itself is missing too, not just the lamp.
 */
interface Hill {
  /** Shows a home for old people on the next hill, with or without the lamp in its window. */
  home?: 'lit' | 'unlit';
}

/**
 * Paints from back to front on a picture of 1560 by 720. Each step covers what lies behind it, so
 * the order of the calls is the depth of the scene.
 */
export function moonHill(pen: Pen, { home }: Hill = {}): void {
  sky(pen, [0, 0, 1560, 720], ['#12143c', '#2a2d6e', '#5d57a8', '#b48cc4', '#ffc9b4'], { seed: 8, stars: 220 });
  greatMoon(pen, 1100, 230, 180);
  clouds(pen, faded('#e9d8ff', 0.3), [
    [180, 380, 320, 20],
    [520, 420, 260, 14],
    [980, 400, 360, 16],
    [1420, 360, 240, 22],
    [760, 330, 180, 9],
  ]);
  clouds(pen, faded('#ffd9cf', 0.3), [
    [300, 470, 380, 16],
    [1200, 470, 420, 18],
  ]);
  // Two rows of houses: the pale one with a low `awake` goes first and looks far away; the darker
  // one stands 12 lower in front of it.
  city(pen, -10, 1570, 640, { seed: 41, tones: ['#6f63ad', '#b58bbd'], windows: ['#ffe9c0'], heights: [80, 170], awake: 0.16 });
  city(pen, -10, 1570, 652, {
    seed: 43,
    tones: ['#433f85', '#7a669f'],
    windows: ['#ffd48a', '#fff0c8', '#cbc0fb'],
    heights: [60, 124],
    awake: 0.36,
  });
  // Comes after the city, so that the hill covers part of it, and before the meadows, which hide
  // the foot of the hill.
  if (home) homeOnHill(pen, home === 'lit');
  bokeh(pen, 60, [0, 540, 1560, 60], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [2, 9], seed: 5, strength: 0.9 });

  meadow(
    pen,
    [
      [-20, 590],
      [260, 560],
      [560, 606],
      [900, 640],
      [1240, 606],
      [1580, 560],
    ],
    ['#4b4a90', '#2f2e66'],
  );
  meadow(
    pen,
    [
      [-20, 700],
      [300, 690],
      [640, 650],
      [930, 560],
      [1140, 520],
      [1340, 540],
      [1580, 610],
    ],
    ['#5d5aa6', '#2a2959'],
  );
  // The tree and the cat stand on the ridge of the second meadow by plain coordinates. If that
  // ridge changes, they have to be moved as well.
  tree(pen, 1250, 540, 1);
  grass(pen);
  cat(pen, 1085, 534, 0.62, cats.white);
  flyingLights(pen);
}

/** Draws a hill above the town, with a long house on it. In one of its windows burns a lamp that the whole town can see. */
function homeOnHill(pen: Pen, isLit: boolean): void {
  // `meadow` closes its shape at the lower corners of the picture, so this hill slopes on from its
  // ends at 640 towards them. The nearer meadows cover those slopes.
  meadow(
    pen,
    [
      [90, 640],
      [300, 560],
      [470, 380],
      [590, 322],
      [720, 356],
      [880, 520],
      [1090, 640],
    ],
    ['#56519a', '#37346f'],
  );
  // Also the colour of an unlit window, so that without the lamp the special window looks like its
  // neighbours.
  const dark = '#2b2960';
  fill(pen, shape('M 484,338 L 484,270 L 676,270 L 676,338 Z'), gradient(pen, [0, 270], [0, 338], ['#6a64a8', '#4a4688']));
  fill(pen, shape('M 470,272 L 498,236 L 662,236 L 690,272 Z'), dark);
  fill(pen, shape('M 640,240 L 640,216 L 654,216 L 654,240 Z'), dark);
  for (const x of [498, 528, 588, 618, 648]) fill(pen, shape(`M ${x},286 h 16 v 22 h -16 Z`), dark);
  // Sits in the wider gap between the panes at 528 and 588. Its middle is near 566, 296, where the
  // glows below are centred.
  fill(pen, shape('M 556,284 h 20 v 26 h -20 Z'), isLit ? '#fff2c4' : dark);
  // The glows are light from the lamp, so they are left out with it.
  if (!isLit) return;
  glow(pen, [566, 296], 190, '#ffc070', 0.75);
  glow(pen, [566, 296], 60, '#ffe9b0', 0.9);
}

/**
 * The halos go first, and the disc then covers their middle. For a radius of 180 they reach 612
 * and 306.
 */
function greatMoon(pen: Pen, x: number, y: number, radius: number): void {
  glow(pen, [x, y], radius * 3.4, '#b9a6ff', 0.75);
  glow(pen, [x, y], radius * 1.7, '#ffe9c8', 0.5);
  // The brightest point is moved up and to the left by 0.46 of the radius. The farthest edge of
  // the disc is thus 1.46 radii away, and a gradient of 1.6 still covers it.
  fill(
    pen,
    circle(x, y, radius),
    roundGradient(pen, [x - radius * 0.3, y - radius * 0.35], radius * 1.6, ['#fffef6', '#fff0cf', '#f0cfae']),
  );
  blurred(pen, 3, () => {
    // Places and sizes are parts of the radius, measured from the middle. With a radius of 180
    // around 1100, 230, the first spot lies at 1037, 239.
    for (const [u, v, wide, high] of [
      [-0.35, 0.05, 0.3, 0.22],
      [0.3, -0.3, 0.2, 0.14],
      [0.22, 0.38, 0.32, 0.17],
      [-0.12, -0.52, 0.15, 0.1],
      [0.58, 0.08, 0.12, 0.2],
    ] as const)
      fill(pen, ellipse(x + u * radius, y + v * radius, wide * radius, high * radius, 0.3), faded('#d9ab98', 0.3));
  });
}

/**
 * The ridge has to run from left to right and must not be empty. The shape is closed at 740 and at
 * the sides -20 and 1580, outside the picture, so that its other edges don't show.
 */
function meadow(pen: Pen, ridge: readonly Point[], [light, dark]: readonly [string, string]): void {
  const line = smooth(ridge, 20);
  const land = shape(`M ${line.map(point => point.join()).join(' L ')} L 1580,740 L -20,740 Z`);
  // The smallest `y` is the highest point, since `y` grows downwards. The gradient starts there,
  // so a low ridge also gets its full light colour.
  const top = Math.min(...line.map(([, y]) => y));
  fill(pen, land, gradient(pen, [0, top], [0, 720], [mix(light, '#ffffff', 0.1), light, dark]));
  inkLine(pen, ridge, 3, faded('#e6dcff', 0.5), { start: 1, end: 1 });
}

/**
 * All places are offsets from the foot of the tree, with negative values going up, and are scaled
 * by `size`.
 */
function tree(pen: Pen, x: number, ground: number, size: number): void {
  const bark = gradient(pen, [x - 20, 0], [x + 24, 0], ['#5a5394', '#2a2856']);
  // The width shrinks along the bough to a fifth: the trunk goes from 15 to 3.
  const bough = (through: readonly Point[], thick: number): void =>
    fill(
      pen,
      ribbon(
        through.map(([u, v]): Point => [x + u * size, ground + v * size]),
        t => thick * size * (1 - t * 0.8),
      ),
      bark,
    );
  bough(
    [
      [0, 8],
      [6, -60],
      [-2, -130],
      [10, -190],
    ],
    15,
  );
  // The side boughs start inside the trunk, so that no joint shows.
  bough(
    [
      [2, -96],
      [-40, -140],
      [-74, -168],
    ],
    8,
  );
  bough(
    [
      [2, -120],
      [44, -160],
      [84, -180],
    ],
    8,
  );
  // Draws the blossoms of the tree in round groups, the far ones first. The light on a blossom depends on its place in the group.
  const random = seededRandom(77);
  // One random sequence runs through all groups, so changing the number of blossoms or of `random`
  // calls changes everything drawn after that point.
  for (const [u, v, radius] of [
    [58, -250, 50],
    [-60, -236, 52],
    [0, -272, 56],
    [98, -206, 46],
    [-100, -196, 44],
    [34, -208, 58],
    [-38, -196, 54],
  ] as const)
    for (let i = 0; i < 150; i++) {
      // The square root spreads the blossoms evenly over the area; without it they would crowd in
      // the middle. The first 54 of 150 lie within 0.6 of the radius, which is 36% of the disc.
      const [angle, reach] = [random() * Math.PI * 2, Math.sqrt(i / 150) * radius];
      const [side, up] = [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.8];
      // Light falls from the upper left, the side of the moon. In a group of radius 50, a blossom
      // at -30, -20 gets about 0.91, then up to 0.15 more or less by chance. The limits keep the
      // value between 0 and 1 for the mixing below.
      const light = Math.min(1, Math.max(0, 0.46 - (side * 0.6 + up) / radius / 1.7 + (random() - 0.5) * 0.3));
      // Both halves meet in the middle colour at 0.5, so there is no jump between them.
      const color = light < 0.5 ? mix('#3a3574', '#8a72bd', light * 2) : mix('#8a72bd', '#ffd3e4', light * 2 - 1);
      fill(
        pen,
        ellipse(x + (u + side) * size, ground + (v + up) * size, (5 + random() * 5) * size, (3 + random() * 3) * size, random() * 3),
        color,
      );
    }
}

/** Draws blades of grass in the foreground, bent by the wind. */
function grass(pen: Pen): void {
  const random = seededRandom(19);
  for (let i = 0; i < 420; i++) {
    // The roots are at 726, just below the picture, so that the lower ends stay hidden.
    const [x, y, tall] = [random() * 1600 - 20, 726, 26 + random() * 62];
    // The middle of the blade moves 4 to the right and the tip 14 to 30, which gives the bend.
    const blade: Point[] = [
      [x, y],
      [x + 4, y - tall * 0.6],
      [x + 14 + random() * 16, y - tall],
    ];
    fill(
      pen,
      ribbon(blade, t => 2.6 * (1 - t)),
      faded(mix('#23224f', '#8f86d0', random() * 0.7), 0.9),
    );
  }
}

/**
 * Comes last in the scene, so the lights float in front of everything. The small bright dot is
 * drawn over its glow to keep a sharp core.
 */
function flyingLights(pen: Pen): void {
  const random = seededRandom(23);
  for (let i = 0; i < 46; i++) {
    const at: Point = [random() * 1560, 470 + random() * 230];
    glow(pen, at, 10 + random() * 16, random() < 0.7 ? '#ffe2a8' : '#ffb7c5', 0.9);
    fill(pen, circle(...at, 1.6), '#fffbe6');
  }
}
