/** A roof with a view over the city: a guitar, a sofa and strings of lights. In the rain only the wet tin of the roof is left. */
import { clipped, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, polygon, roundRect, shape, inkLine } from '../../draw/curves';
import { glow, gradient } from '../../draw/light';
import { motorbike } from '../../figures/cardThings';
import { beam, bokeh, city, clouds, moon, sky } from './outdoors';
import type { Look } from './photograph';
import { block, fill, lightString, plant, post, rug, sign } from './things';

/**
 * Paints from back to front, since each layer covers the one before. The sky ends at y 560, so the
 * caller must paint whatever lies below it: the parapet, the tin or the tiles.
 */
function townAbove(pen: Pen): void {
  sky(pen, [0, 0, 1560, 560], ['#14163f', '#34357d', '#7a63b0', '#d995b5', '#ffc9a8'], { seed: 52, stars: 140 });
  moon(pen, 330, 120, 44);
  clouds(pen, faded('#ffd6e0', 0.35), [
    [200, 300, 260, 16],
    [860, 260, 300, 14],
    [1300, 320, 240, 18],
    [620, 350, 200, 10],
  ]);
  // The three rows of houses come nearer step by step: their base drops from 560 to 580, their
  // tones darken and their heights shrink from 120-300 to 50-140, so that a near row does not hide
  // the one behind it.
  city(pen, -20, 1580, 560, { seed: 61, tones: ['#8f72b4', '#d795b0'], windows: ['#fff0c8'], heights: [120, 300], awake: 0.12 });
  city(pen, -10, 1580, 570, {
    seed: 67,
    tones: ['#4a4590', '#7d639f'],
    windows: ['#ffd48a', '#fff0c8', '#cbc0fb'],
    heights: [90, 230],
    awake: 0.34,
  });
  city(pen, -10, 1580, 580, { seed: 71, tones: ['#2a2960', '#453f7c'], windows: ['#ffd48a', '#ffe9c0'], heights: [50, 140], awake: 0.4 });
  bokeh(pen, 50, [0, 380, 1560, 120], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [3, 12], seed: 14, strength: 0.7 });
}

/**
 * Everything is painted over what came before, so the order of the calls decides what stands in
 * front. In the rain the picture ends early, and `hasMotorbike` and `rides` then have no effect.
 */
export function rooftop(
  pen: Pen,
  { rain = false, hasMotorbike = false, rides = false }: Look & { hasMotorbike?: boolean; rides?: boolean } = {},
): void {
  townAbove(pen);
  parapet(pen);
  waterTower(pen);
  // The parapet and the tower are already drawn here. The tin covers everything from y 552 down,
  // so the top of the parapet, from 488, still shows above it, while the feet of the tower
  // disappear.
  if (rain) return tin(pen);
  shed(pen);
  rug(
    pen,
    640,
    664,
    330,
    [
      [0, '#c97f9c'],
      [0.7, '#b06a8a'],
      [0.72, '#f0c98a'],
      [0.75, '#8f5580'],
      [1, '#7a4a78'],
    ],
    0.19,
  );
  sofa(pen);
  guitar(pen, 905, 640);
  plant(pen, 260, 640, 50, { leaves: ['#3f6470', '#93bda8'], pot: ['#e6a08a', '#9b5b66'], count: 17, seed: 3 });
  plant(pen, 1010, 640, 34, { leaves: ['#3f6470', '#93bda8'], pot: ['#eeeefb', '#8d86c4'], seed: 7 });
  const lamps = ['#ffd48a', '#ffb7c5', '#f4efff'];
  lightString(pen, '0,150 300,226 620,206 900,150 1110,120', lamps, 5);
  lightString(pen, '0,60 360,160 760,150 1110,120', lamps, 5);
  glow(pen, [640, 560], 420, '#ff9a60', 0.3);
  // Comes after the sofa, the plants and the lights because the handlebars are nearest to the
  // viewer. It does not depend on `hasMotorbike`; with both set, the parked motorbike is painted
  // last.
  if (rides) handlebars(pen);
  if (!hasMotorbike) return;
  fill(pen, ellipse(1290, 690, 300, 16), faded('#14132c', 0.5));
  // A point (x, y) of the motorbike lands at (1000 + 0.8x, 0.8y - 322), so its y 1265 falls on
  // 690, the middle of the shadow. Whoever moves the motorbike must move the shadow too, which is
  // drawn outside this scale.
  withSavedPen(pen, () => {
    pen.translate(1000, -322);
    pen.scale(0.8, 0.8);
    motorbike(pen);
  });
}

/** Draws the handlebars of a motorbike with its mirrors, before somebody who sits in the middle. */
function handlebars(pen: Pen): void {
  for (const side of [-1, 1]) {
    // Measures outwards from the middle at 780, so one set of numbers serves both sides: 296 gives
    // 484 on the left and 1076 on the right.
    const x = (away: number): number => 780 + side * away;
    inkLine(pen, `${x(120)},580 ${x(230)},560 ${x(316)},574`, 20, '#1d1b3d', { start: 1, end: 1 });
    // Thinner than the dark line below it and 2 higher, so that more of the dark edge shows
    // underneath than on top.
    inkLine(pen, `${x(120)},578 ${x(230)},558 ${x(316)},572`, 9, '#8f96c4', { start: 1, end: 1 });
    inkLine(pen, `${x(232)},560 ${x(262)},500 ${x(290)},452`, 9, '#2a2850', { start: 1, end: 1 });
    pen.fillStyle = gradient(pen, [x(240), 380], [x(350), 480], ['#8a90c0', '#3f4274', '#1d1b3d']);
    pen.fill(ellipse(x(296), 424, 62, 44));
    // The glass is 9 narrower and 8 lower than the housing on each side, which leaves a rim. The
    // clip keeps the sky and the houses, both drawn as plain rectangles, inside the oval.
    clipped(pen, ellipse(x(296), 424, 53, 36), () => {
      pen.fillStyle = gradient(pen, [0, 388], [0, 460], ['#3f4a9c', '#8f7ac4', '#ffc9a8']);
      pen.fillRect(x(296) - 60, 380, 120, 90);
      // The remainder makes an uneven skyline without chance: the tops lie at 432, 425, 418, 429,
      // 422 and 415.
      for (let i = 0; i < 6; i++) fill(pen, roundRect(x(296) - 52 + i * 18, 432 - ((i * 7) % 18), 13, 40, 1), '#3a3870');
    });
    glow(pen, [x(296) - 16, 410], 30, '#fff0c8', 0.7);
  }
}

/** Draws the sheets of a tin roof, seen from its ridge. */
function tin(pen: Pen): void {
  block(pen, [0, 560, 1560, 160], ['#8a90b8', '#565c8c', '#33365f']);
  // Here x is where a seam meets the lower edge. At the upper edge its distance from 780 is
  // halved, so the loop must start and end far outside the picture: from 0 to 1560 alone, the
  // seams would only reach from 390 to 1170 up there.
  for (let x = -1200; x < 2760; x += 44) {
    const at = (share: number): number => 780 + (x - 780) * share;
    pen.fillStyle = gradient(pen, [0, 560], [0, 720], [faded('#1d1b3d', 0.2), faded('#1d1b3d', 0.55)]);
    pen.fill(
      polygon([
        [at(0.5), 560],
        [at(0.5) + 7, 560],
        [at(1) + 16, 720],
        [at(1), 720],
      ]),
    );
    // The bright edge of the same seam keeps 2 away from the dark groove at both ends, and it
    // widens from 3 to 7 as it comes nearer.
    pen.fillStyle = gradient(pen, [0, 560], [0, 720], [faded('#dfe6ff', 0.2), faded('#dfe6ff', 0.5)]);
    pen.fill(
      polygon([
        [at(0.5) + 9, 560],
        [at(0.5) + 12, 560],
        [at(1) + 25, 720],
        [at(1) + 18, 720],
      ]),
    );
  }
  // Painted last, so that it hides the upper ends of the seams at 560.
  block(pen, [0, 552, 1560, 12], ['#c3c8e6', '#6a70a0']);
}

/**
 * The old roofs of the town, with their tiles and chimneys. With `hidden`, a fog hides the whole town behind them; with `beyond`, one sees a
 * roof that is three roofs away.
 */
export function tiledRoof(pen: Pen, { hidden = false, beyond = false } = {}): void {
  townAbove(pen);
  if (beyond) roofBeyond(pen);
  // Lies over the town and also over the far roof, so with both options set that roof is nearly
  // gone too. The second bank adds to this one: about 0.03 × 0.5, or 1.5 percent, of the town
  // shows through. The tower and the chimneys get only the second bank, and the nearest slope gets
  // none.
  if (hidden) fogBank(pen, 0.97);
  waterTower(pen);
  chimneys(pen);
  if (hidden) fogBank(pen, 0.5);
  ridge(pen, { top: 566, height: 154, size: 46, tones: ['#a8728a', '#5c4474'] });
}

function roofBeyond(pen: Pen): void {
  fill(pen, polygon('660,430 1120,430 1190,520 590,520'), gradient(pen, [0, 430], [0, 520], ['#7c639c', '#4c3f78']));
  // The lines follow the slanting sides, which move out by 70 over a height of 90, or about 0.78
  // for each step down. At y 519 the line starts near 591 and is about 599 wide, almost the full
  // lower edge.
  for (let y = 442; y < 520; y += 11) block(pen, [660 - (y - 430) * 0.78, y, 460 + (y - 430) * 1.56, 2], faded('#1d1b3d', 0.3));
  block(pen, [652, 424, 476, 9], ['#b79ccb', '#6a5490'], 4);
  post(pen, [1030, 376, 40, 54], ['#b0708a', '#6f4a70', '#453260']);
  block(pen, [1025, 370, 50, 9], ['#c9a0b4', '#6b5080'], 2);
}

/**
 * Fills the whole picture, so it veils whatever has been drawn so far and nothing that comes
 * later. All three colours share one strength, which keeps the fog equally dense from top to
 * bottom.
 */
function fogBank(pen: Pen, strength: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, 600], [faded('#343a6e', strength), faded('#5e669a', strength), faded('#868cb6', strength)]);
  pen.fillRect(0, 0, 1560, 720);
}

/**
 * The chimneys stand on a slope of their own. Their feet at 560 and 590 are hidden by the nearest
 * ridge, which starts at 556 and which `tiledRoof` draws afterwards.
 */
function chimneys(pen: Pen): void {
  ridge(pen, { top: 500, height: 80, size: 30, tones: ['#6f5a8c', '#453c70'] });
  for (const [x, foot, wide, high] of [
    [420, 560, 74, 130],
    [1330, 590, 110, 190],
  ] as const) {
    post(pen, [x, foot - high, wide, high], ['#b0708a', '#6f4a70', '#453260']);
    for (let y = foot - high + 24; y < foot; y += 18) block(pen, [x, y, wide, 1.6], faded('#1d1b3d', 0.3));
    block(pen, [x - 8, foot - high - 14, wide + 16, 18], ['#c9a0b4', '#6b5080'], 3);
  }
}

interface Ridge {
  top: number;
  /**
   * Sets the number of rows and is no exact limit: the lowest tiles hang below it. It must be
   * above 0, because the tone of a row is found by dividing by that number.
   */
  height: number;
  /** The width of a tile. */
  size: number;
  tones: readonly [light: string, dark: string];
}

/** Draws the slope of a roof with round tiles. Lower rows lie below the ones above them, so they are drawn first. */
function ridge(pen: Pen, { top, height, size, tones: [light, dark] }: Ridge): void {
  // Rows lie 0.62 of a tile apart, while the round edge of a tile hangs down 0.8, so each row
  // covers the top of the next. A height of 154 with tiles of 46 gives 6, and the loop draws rows
  // 6 to 0.
  const rows = Math.ceil(height / (size * 0.62));
  for (let row = rows; row >= 0; row--)
    for (let x = -size + (row % 2 ? size / 2 : 0), i = 0; x < 1560 + size; x += size, i++) {
      const y = top + row * size * 0.62;
      // Rows darken on their way down, and the remainder lightens single tiles by 0 to 0.1. In the
      // top row the first three tiles get 0, 0.05 and 0.1.
      const tone = mix(mix(light, dark, row / rows), '#ffffff', ((i * 7 + row * 3) % 5) * 0.025);
      fill(
        pen,
        shape(
          `M ${x},${y} L ${x + size},${y} L ${x + size},${y + size * 0.5} Q ${x + size / 2},${y + size * 1.1} ${x},${y + size * 0.5} Z`,
        ),
        gradient(pen, [x, y], [x + size * 0.4, y + size], [mix(tone, '#14132c', 0.45), tone, mix(tone, '#ffffff', 0.16)]),
      );
    }
  block(pen, [0, top - 10, 1560, 16], [mix(light, '#ffffff', 0.3), dark], 6);
}

function parapet(pen: Pen): void {
  block(pen, [0, 500, 1560, 90], ['#6f639f', '#3b3768']);
  block(pen, [0, 488, 1560, 16], ['#b3a6d8', '#5d5590'], 3);
  for (let x = 20; x < 1560; x += 92) block(pen, [x, 516, 72, 60], faded('#2a2856', 0.28), 4);
  // Starts 4 above the lower end of the wall, so no gap can open between the wall and the floor.
  block(pen, [0, 586, 1560, 134], ['#57508c', '#24224a']);
  for (let y = 604; y < 720; y += 26) block(pen, [0, y, 1560, 1.5], faded('#14132c', 0.3));
}

function waterTower(pen: Pen): void {
  pen.strokeStyle = '#2a2856';
  pen.lineWidth = 7;
  // The legs spread towards the ground and start at 330, behind the tank. The tank reaches down to
  // 344 and is drawn later, so it hides their upper ends.
  for (const [top, foot] of [
    [66, 40],
    [128, 128],
    [190, 216],
  ] as const)
    pen.stroke(
      polygon([
        [top, 330],
        [foot, 590],
      ]),
    );
  pen.lineWidth = 3;
  pen.stroke(polygon('52,470 204,400'));
  pen.stroke(polygon('52,400 204,470'));
  post(pen, [44, 214, 168, 130], ['#8a6f9c', '#5c4a86', '#34305f'], 6);
  for (let x = 54; x < 210; x += 14) block(pen, [x, 216, 1.5, 126], faded('#14132c', 0.25));
  for (const y of [240, 310]) block(pen, [42, y, 172, 5], '#2a2856');
  fill(pen, polygon('34,216 128,160 222,216'), gradient(pen, [34, 0], [222, 0], ['#7568a8', '#35315f']));
}

/** Draws the door to the stairs, with a lamp above and a poster beside it. */
function shed(pen: Pen): void {
  post(pen, [1130, 170, 450, 430], ['#75689f', '#4b4580', '#302d5c']);
  for (let y = 190; y < 590; y += 22)
    for (let x = 1130 + (y % 44 ? 0 : 24); x < 1560; x += 48) block(pen, [x, y, 46, 1.4], faded('#1d1b3d', 0.22));
  block(pen, [1116, 156, 470, 20], ['#a99bd0', '#544c86'], 3);
  post(pen, [1210, 330, 130, 262], ['#b06a8a', '#7a4468'], 4);
  block(pen, [1226, 350, 98, 80], ['#ffe9b8', '#ffb56e'], 3);
  fill(pen, circle(1322, 470, 6), '#f0c98a');
  sign(pen, [1376, 330, 150, 40], '今晚开唱');
  block(pen, [1386, 390, 130, 170], ['#4a4590', '#2c2a5c'], 4);
  fill(pen, circle(1451, 448, 40), faded('#ffd48a', 0.85));
  for (const [x, tall] of [
    [1408, 40],
    [1426, 70],
    [1444, 54],
    [1462, 88],
    [1480, 60],
    [1496, 34],
  ] as const)
    block(pen, [x, 545 - tall, 8, tall], '#f283ae', 4);
  // The glow and the beam follow the shade, and come last so that their light falls on the door
  // and the poster. The beam starts exactly at the lower edge of the shade, from 1244 to 1306.
  fill(pen, shape('M 1256,300 L 1294,300 L 1306,324 L 1244,324 Z'), '#fff1cd');
  glow(pen, [1275, 326], 200, '#ff8f45', 0.6);
  beam(pen, '1244,324 1306,324 1400,700 1150,700', '#ffcf8f', 0.3, 12);
}

function sofa(pen: Pen): void {
  const cloth = ['#7f9fd0', '#4d6499', '#33426f'];
  fill(pen, ellipse(590, 644, 250, 16), faded('#14132c', 0.45));
  block(pen, [390, 480, 400, 130], cloth, 34);
  for (const x of [404, 594]) block(pen, [x, 540, 184, 62], ['#a3bfe6', '#5c76ae'], 20);
  // The arms come after the back and the seats because they cover the outer ends of both.
  for (const x of [352, 768]) block(pen, [x, 520, 62, 118], ['#8fadd9', '#40537f'], 28);
  block(pen, [384, 596, 414, 40], ['#4d6499', '#2c3a63'], 12);
  const cushion = roundRect(0, 0, 84, 78, 16);
  for (const [x, y, turn, color] of [
    [436, 500, -0.16, '#ffc9a8'],
    [664, 498, 0.2, '#f2a7bf'],
  ] as const) {
    // Shape and colours are laid out around (0, 0), and the pen is moved instead. Without
    // restoring it, the second cushion would start from the place and the turn of the first.
    pen.save();
    pen.translate(x, y);
    pen.rotate(turn);
    fill(pen, cushion, gradient(pen, [0, 0], [84, 78], [mix(color, '#ffffff', 0.3), color, mix(color, '#4a2b58', 0.45)]));
    pen.restore();
  }
}

/**
 * `ground` is the height on which the guitar stands. All parts are measured upwards from there in
 * negative numbers, so the whole guitar leans to the right around its foot. The body comes after
 * the neck to cover its lower end, and the strings come last, ending on the bridge.
 */
function guitar(pen: Pen, x: number, ground: number): void {
  pen.save();
  pen.translate(x, ground);
  pen.rotate(0.14);
  const body = shape(
    'M -34,-8 C -52,-30 -40,-58 -24,-66 C -34,-84 -26,-108 0,-108 C 26,-108 34,-84 24,-66 C 40,-58 52,-30 34,-8 C 22,4 -22,4 -34,-8 Z',
  );
  post(pen, [-5, -232, 10, 130], ['#6b4a44', '#3a2836']);
  block(pen, [-9, -262, 18, 34], ['#7a544a', '#4a3238'], 4);
  fill(pen, body, gradient(pen, [-40, -100], [40, 0], ['#ffd9a0', '#d98d52', '#8f5240']));
  clipped(pen, body, () => fill(pen, ellipse(-18, -84, 30, 18), faded('#ffffff', 0.3)));
  fill(pen, circle(0, -56, 14), '#3a2836');
  block(pen, [-16, -26, 32, 6], '#4a3238', 2);
  for (const string of [-3, -1, 1, 3]) block(pen, [string, -250, 0.8, 228], faded('#fff3cf', 0.8));
  pen.restore();
}
