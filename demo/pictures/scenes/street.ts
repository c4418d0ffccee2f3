/** A shopping street after rain: lit shops with awnings, lamps, and their reflections on the wet pavement. */
import { clipped, turnedAt, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, crescent, ellipse, inkLine, polygon, roundRect, shape, type Point } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient, roundGradient, sun } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { write } from '../recipes/letters';
import type { Box } from '../recipes/sketch';
import { bus, busStop } from './bus';
import { beam, bokeh, city, moon, reflect, sky } from './outdoors';
import { block, fill, lamplight, lightString, sign } from './things';

interface Shop {
  x: number;
  width: number;
  wall: string;
  awning: string;
  name: string;
  seed: number;
  isBathhouse?: boolean;
}

const shops: readonly Shop[] = [
  { x: -40, width: 330, wall: '#6b5a94', awning: '#8078bd', name: '浪花浴室', seed: 4, isBathhouse: true },
  { x: 292, width: 300, wall: '#4f5590', awning: '#b06a8a', name: '花与信', seed: 5 },
  { x: 760, width: 330, wall: '#75608f', awning: '#6f8fc0', name: '赵婶豆腐脑', seed: 6 },
  { x: 1092, width: 300, wall: '#545089', awning: '#c08a6a', name: '晚风咖啡', seed: 7 },
  { x: 1394, width: 260, wall: '#6b5a94', awning: '#8078bd', name: '唱片行', seed: 8 },
];

interface Street {
  /** Whether all windows are open, and a hand with a watch is held up in each. */
  watches?: boolean;
  /** Whether a window on the third floor of the left house is open. */
  isDormerOpen?: boolean;
  /** Whether the neighbour looks out of her window, above the bean curd shop. */
  isNeighbourUp?: boolean;
  /** Whether a lamp burns in the window of the detective agency, also by day. */
  isAgencyLit?: boolean;
  /** Whether the cat sits behind the drawn curtain of the detective agency. */
  isCatBehindCurtain?: boolean;
  /**
   * The street lamps that burn: all of them at night, none, or only the last one, beside the agency, also by day. The shops are closed
   * unless all lamps burn.
   */
  lamps?: 'all' | 'last' | 'none';
  /** Whether the shops are closed although all lamps burn, as late at night. */
  isClosed?: boolean;
  /** Whether a lamp burns in each window above the shops. */
  isAwake?: boolean;
  hasBusStop?: boolean;
  /** The bus before the shops: it waits with an open door, or drives past. */
  bus?: 'waits' | 'drives';
  /** Whether the lamplighter's bamboo pole leans against the lamp beside the agency. */
  hasPole?: boolean;
}

export function street(
  pen: Pen,
  {
    hasBusStop = false,
    hasPole = false,
    isAgencyLit = false,
    isAwake = false,
    isCatBehindCurtain = false,
    isClosed = false,
    isDormerOpen = false,
    isNeighbourUp = false,
    lamps = 'all',
    watches = false,
    bus: theBus,
  }: Street = {},
): void {
  // By day, the windows of open and closed shops look the same.
  const isOpen = (lamps === 'all' && !isClosed) || sun.up;
  sky(pen, [0, 0, 1560, 420], ['#1c1f4f', '#3f3c84', '#7d68b4'], { seed: 9, stars: 90 });
  moon(pen, 700, 84, 34);
  block(pen, [0, 400, 1560, 132], ['#7d68b4', '#c08db0']);
  city(pen, 0, 1560, 532, { seed: 31, tones: ['#4a4689', '#8d72ab'], windows: ['#ffd48a', '#cbc0fb'], heights: [150, 330], awake: 0.12 });
  city(pen, 570, 790, 532, { seed: 36, tones: ['#2f2d61', '#5a4f8c'], windows: ['#ffd48a', '#ffe9c0'], heights: [70, 190], awake: 0.3 });
  for (const each of shops) shop(pen, each, { isOpen, isAwake, watches });
  if (isDormerOpen) openDormer(pen);
  if (isNeighbourUp) neighbourInWindow(pen);
  agencySign(pen);
  if (isAgencyLit) lampBehindWindow(pen);
  if (isCatBehindCurtain) catBehindCurtain(pen);
  if (isOpen) {
    glow(pen, [676, 520], 190, '#ff9a60', 0.5);
    lightString(pen, '560,150 676,214 800,150', ['#ffd48a', '#ffb7c5']);
    lightString(pen, '560,230 676,280 790,236', ['#ffd48a', '#cbc0fb']);
  }
  pavement(pen);
  const allBurn = lamps === 'all' && !sun.up;
  streetLamp(pen, 250, allBurn);
  streetLamp(pen, 1100, allBurn || lamps === 'last');
  if (hasPole) inkLine(pen, '1168,660 1140,440 1106,236', 11, '#c9a468', { start: 1, end: 0.7 });
  if (theBus) bus(pen, { isOpen: theBus === 'waits' });
  if (hasBusStop) busStop(pen);
  bokeh(pen, 40, [0, 440, 1560, 250], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [6, 30], seed: 12, strength: 0.4 });
}

function shop(
  pen: Pen,
  { x, width, wall, awning, name, seed, isBathhouse }: Shop,
  { isOpen, isAwake, watches }: { isOpen: boolean; isAwake: boolean; watches: boolean },
): void {
  const roof = 110 + (seed % 3) * 20;
  fill(
    pen,
    roundRect(x, roof, width, 530 - roof, 0),
    gradient(pen, [x, roof], [x + width, 530], [mix(wall, '#ffffff', 0.08), wall, mix(wall, '#1b1a3a', 0.45)]),
  );
  bricks(pen, [x, roof, width, 300], wall);
  block(pen, [x, roof + 4, width, 46], [faded('#14132c', 0.42), faded('#14132c', 0)]);
  if (seed % 2 === 0) attic(pen, { x, width, wall }, roof, isOpen || isAwake);
  else
    for (const chimney of [x + width * 0.2, x + width * 0.76])
      block(pen, [chimney, roof - 50, 26, 44], [mix(wall, '#ffffff', 0.1), mix(wall, '#1b1a3a', 0.5)]);
  block(pen, [x - 4, roof - 12, width + 8, 16], [mix(wall, '#ffffff', 0.4), mix(wall, '#1b1a3a', 0.3)], 3);
  const windows = Math.floor(width / 92);
  for (let i = 0; i < windows; i++) {
    const left = x + ((i + 0.5) * width) / windows - 25;
    upperWindow(pen, left, roof + 33, wall, isAwake || (isOpen && (i + seed) % 3 !== 0), seed);
    if (watches) watchInWindow(pen, left, roof + 33, sleeves[(i + seed) % sleeves.length]!);
  }
  sign(pen, [x + 14, 296, width - 28, 34], name);
  display(pen, x, width, wall, seed);
  if (!isOpen) block(pen, [x + 16, 374, width - 32, 156], [faded('#232250', 0.94), faded('#35336a', 0.88)], 4);

  block(pen, [x + 16, 384, width - 32, 34], [faded('#4a2b3c', 0.55), faded('#4a2b3c', 0)]);
  const stripes = Math.round(width / 26);
  const stripe = (width - 12) / stripes;
  for (let i = 0; i < stripes; i++) {
    const [left, color] = [x + 6 + i * stripe, i % 2 ? '#f4efff' : awning];
    const cloth = shape(
      `M ${left + stripe * 0.12},332 L ${left + stripe * 0.92},332 L ${left + stripe},384 C ${left + stripe},397 ${left},397 ${left},384 Z`,
    );
    fill(pen, cloth, gradient(pen, [0, 332], [0, 396], [mix(color, '#2b2a58', 0.3), color, mix(color, '#2b2a58', 0.25)]));
  }
  if (isOpen && isBathhouse) bathCurtains(pen, x + width / 2);
  if (isOpen) glow(pen, [x + width / 2, 458], width * 0.7, '#ff9a50', 0.4);
}

/** Short curtains at the doors of the bathhouse: men to the left, women to the right. */
function bathCurtains(pen: Pen, middle: number): void {
  for (const [left, letter, tones] of [
    [middle - 92, '男', ['#5f7fd0', '#36509c']],
    [middle + 8, '女', ['#e07a94', '#a8486c']],
  ] as const) {
    block(pen, [left, 398, 84, 74], tones, 3);
    block(pen, [left + 41, 412, 2, 60], faded('#14132c', 0.4));
    write(pen, letter, left + 42, 434, { size: 42, font: fonts.serifBold, color: '#ffffff' });
  }
}

/** The sign of the detective agency, above the bean curd shop: half of its gold has gone. */
function agencySign(pen: Pen): void {
  const [x, y, width, height] = [962, 128, 34, 164];
  block(pen, [x + 4, y + 6, width, height], faded('#14132c', 0.4), 4);
  block(pen, [x, y, width, height], ['#5a3a58', '#3a2444'], 4);
  pen.lineWidth = 1.5;
  pen.strokeStyle = '#d8b273';
  pen.stroke(roundRect(x + 3, y + 3, width - 6, height - 6, 3));
  fill(pen, crescent(x + width / 2, y + 16, 7), '#ffe2a0');
  Array.from('月丘侦探事务所').forEach((letter, i) =>
    write(pen, letter, x + width / 2, y + 36 + i * 18.6, { size: 17, font: fonts.serifBold, color: i % 3 === 1 ? '#c9a468' : '#ffe9b8' }),
  );
}

/** A lamp that somebody has left on, or lit again, in the window beside the sign. */
function lampBehindWindow(pen: Pen): void {
  const [x, y] = [1010, 143];
  clipped(pen, roundRect(x, y, 50, 78, 24), () => {
    pen.fillStyle = roundGradient(pen, [x + 25, y + 46], 60, ['#fff8dc', '#ffd080', '#f0964c']);
    pen.fillRect(x, y, 50, 78);
    for (const left of [x, x + 36]) block(pen, [left, y, 14, 78], ['#c8788a', '#a85a78']);
  });
  glowAlways(pen, [x + 25, y + 40], 120);
}

/** The shadow of the cat, which sits upright, on the drawn curtain of the window beside the sign. */
function catBehindCurtain(pen: Pen): void {
  const [x, y] = [1010, 143];
  clipped(pen, roundRect(x, y, 50, 70, 24), () => {
    block(pen, [x, y, 50, 70], ['#fff0c4', '#ffc27a']);
    for (let fold = 6; fold < 50; fold += 9) block(pen, [x + fold, y, 3, 70], faded('#c8788a', 0.28));
    pen.translate(x + 25, y);
    const body = shape('M -16,72 C -19,54 -10,46 -8,34 L 8,34 C 10,46 19,54 16,72 Z');
    const ears = polygon('-12,30 -13,10 -4,19 4,19 13,10 12,30');
    for (const part of [body, ellipse(0, 29, 13.5, 11), ears]) fill(pen, part, '#4a2b4c');
  });
}

/** Adds the glow of a lamp that also burns by day. */
const glowAlways = (pen: Pen, [x, y]: Point, radius: number): void =>
  withSavedPen(pen, () => {
    pen.globalCompositeOperation = 'screen';
    pen.fillStyle = roundGradient(pen, [x, y], radius, [faded('#ffb45c', 0.8), faded('#ffb45c', 0.25), faded('#ffb45c', 0)]);
    pen.fillRect(x - radius, y - radius, radius * 2, radius * 2);
  });

function bricks(pen: Pen, [x, y, width, height]: Box, wall: string): void {
  pen.fillStyle = faded(mix(wall, '#14132c', 0.7), 0.16);
  for (let row = 0; row * 15 < height; row++) {
    pen.fillRect(x, y + row * 15, width, 1.2);
    for (let u = row % 2 ? 0 : 17; u < width; u += 34) pen.fillRect(x + u, y + row * 15, 1.2, 15);
  }
}

/** Draws a steep roof with a dormer. */
function attic(pen: Pen, { x, width, wall }: Pick<Shop, 'x' | 'width' | 'wall'>, roof: number, lit: boolean): void {
  const top = roof - 66;
  fill(
    pen,
    polygon([
      [x + 4, roof - 8],
      [x + 34, top],
      [x + width - 34, top],
      [x + width - 4, roof - 8],
    ]),
    gradient(pen, [x, top], [x + width, roof], ['#5d5a9a', '#34326a', '#23214c']),
  );
  for (let y = top + 12; y < roof - 10; y += 12) block(pen, [x + 20, y, width - 40, 1.2], faded('#14132c', 0.35));
  const middle = x + width / 2;
  fill(
    pen,
    polygon([
      [middle - 38, top + 10],
      [middle, top - 20],
      [middle + 38, top + 10],
    ]),
    mix(wall, '#1b1a3a', 0.45),
  );
  block(pen, [middle - 29, top + 8, 58, 50], [mix(wall, '#ffffff', 0.18), wall]);
  block(pen, [middle - 17, top + 16, 34, 34], paneColours(lit), 4);
  block(pen, [middle - 1.5, top + 16, 3, 34], mix(wall, '#1b1a3a', 0.3));
  if (lit) glow(pen, [middle, top + 33], 70, '#ff9a50', 0.4);
}

const paneColours = (lit: boolean): readonly string[] => (lit ? ['#ffe9b8', '#ffb56e'] : ['#2b2a58', '#5d5798']);

function upperWindow(pen: Pen, x: number, y: number, wall: string, lit: boolean, seed: number): void {
  block(pen, [x - 5, y - 5, 60, 86], mix(wall, '#ffffff', 0.25), 28);
  block(pen, [x, y, 50, 78], paneColours(lit), 24);
  block(pen, [x + 23, y, 4, 78], mix(wall, '#1b1a3a', 0.2));
  block(pen, [x, y + 41, 50, 4], mix(wall, '#1b1a3a', 0.2));
  block(pen, [x - 8, y + 79, 66, 8], mix(wall, '#ffffff', 0.3), 2);
  if (lit) glow(pen, [x + 25, y + 41], 90, '#ff9a50', 0.35);
  for (let i = 0; i < 5; i++)
    fill(pen, circle(x - 2 + i * 13, y + 75 - (i % 2) * 4, 7), ['#c77f9c', '#8fb0a0', '#e6a7b8'][(i + seed) % 3]!);
}

const sleeves = ['#b0506c', '#5f6fb0', '#e8e2f4', '#6f9c86', '#c99a5c'];

/** Opens an upper window. In it, a hand holds up a pocket watch. */
function watchInWindow(pen: Pen, x: number, y: number, sleeve: string): void {
  const middle = x + 25;
  clipped(pen, roundRect(x, y, 50, 70, 24), () => {
    block(pen, [x, y, 50, 78], ['#171638', '#2a2852']);
    turnedAt(pen, [middle + 13, y + 76], -24, () => {
      block(pen, [-9, -26, 18, 40], [mix(sleeve, '#ffffff', 0.15), sleeve], 3);
      block(pen, [-5, -35, 10, 11], '#d8a084');
      fill(pen, circle(0, -53, 11.5), '#d8a850');
      fill(pen, circle(0, -53, 8.5), '#fff8e4');
      inkLine(pen, '0,-53 1,-59', 2, '#2a2852', { start: 1, end: 1 });
      inkLine(pen, '0,-53 4,-51', 2, '#2a2852', { start: 1, end: 1 });
      block(pen, [-8, -45, 15, 12], ['#f0bd9c', '#d8a084'], 5);
      // The thumb.
      block(pen, [3, -50, 6, 13], '#f0bd9c', 3);
    });
  });
  openCasements(pen, [x, y + 12, 50, 58]);
}

/** Draws the two wings of an open window beside its opening. */
function openCasements(pen: Pen, [x, y, width, height]: Box): void {
  for (const [hinge, edge] of [
    [x, x - 16],
    [x + width, x + width + 16],
  ]) {
    const casement = shape(`M ${hinge},${y} L ${edge},${y - 6} L ${edge},${y + height + 6} L ${hinge},${y + height} Z`);
    fill(pen, casement, gradient(pen, [0, y - 12], [0, y + height + 6], ['#8f9ad0', '#5d5798']));
    pen.lineWidth = 3;
    pen.strokeStyle = '#c3b8e0';
    pen.stroke(casement);
  }
}

/** Opens the window on the third floor of the house on the left. */
function openDormer(pen: Pen): void {
  block(pen, [108, 80, 34, 34], ['#171638', '#2a2852']);
  openCasements(pen, [108, 82, 34, 30]);
}

/** Opens the window above the bean curd shop. 赵婶 looks down, with the light of her room behind her. */
function neighbourInWindow(pen: Pen): void {
  const [x, y] = [900, 143];
  clipped(pen, roundRect(x, y, 50, 78, 24), () => {
    block(pen, [x, y, 50, 78], ['#fff4cc', '#ffc27a']);
    pen.translate(x + 24, y);
    fill(pen, shape('M -23,80 C -23,54 -12,48 0,48 C 12,48 23,54 23,80 Z'), '#5f8270');
    fill(pen, ellipse(0, 35, 13, 15), '#e4b298');
    fill(pen, circle(2, 13, 6.5), '#4c4a68');
    fill(pen, shape('M -15,36 C -17,14 17,14 15,36 C 9,26 -6,24 -15,36 Z'), '#4c4a68');
  });
  openCasements(pen, [x, y + 12, 50, 58]);
}

/** Draws a lit shop window with goods on two shelves, and the door. */
function display(pen: Pen, x: number, width: number, wall: string, seed: number): void {
  const [top, height] = [378, 150];
  block(pen, [x + 16, top, width - 32, height], ['#fff1cd', '#ffc684', '#d98d72'], 4);
  const random = seededRandom(seed * 7);
  clipped(pen, roundRect(x + 16, top, width - 32, height, 4), () => {
    for (const board of [top + 66, top + 116]) {
      block(pen, [x + 16, board, width - 32, 4], faded('#784646', 0.6));
      for (let left = x + 26; left < x + width - 30; left += 20 + random() * 12) {
        const tall = 16 + random() * 22;
        const color = ['#b06a8a', '#8078bd', '#7f9f92', '#e6a08a', '#eeeefb'][Math.floor(random() * 5)]!;
        block(pen, [left, board - tall, 14, tall], faded(mix(color, '#a8604c', 0.25), 0.9), 3);
      }
    }
    fill(
      pen,
      polygon([
        [x + 40, top + height],
        [x + 120, top],
        [x + 160, top],
        [x + 80, top + height],
      ]),
      faded('#ffffff', 0.22),
    );
  });
  const door = x + width - 86;
  block(pen, [door, top - 4, 62, 158], mix(wall, '#1b1a3a', 0.5), 4);
  block(pen, [door + 8, top + 6, 46, 96], ['#ffe9b8', '#ffb56e'], 3);
  fill(pen, circle(door + 52, top + 116, 4), '#e6c384');
  for (const frame of [x + 14, door - 8]) block(pen, [frame, top - 4, 6, height + 8], mix(wall, '#1b1a3a', 0.35));
}

function pavement(pen: Pen): void {
  block(pen, [0, 530, 1560, 190], ['#5d568e', '#262450']);
  reflect(pen, [290, 240], [530, 190], { strength: 0.55, blur: 5 });
  block(pen, [0, 530, 1560, 190], [faded('#262450', 0.1), faded('#1c1a3e', 0.72)]);
  for (let i = 0; i < 5; i++) block(pen, [0, 545 + i * i * 9 + i * 6, 1560, 1.5], faded('#14132c', 0.35));
  block(pen, [0, 526, 1560, 7], '#9188c0');
}

const streetLamp = (pen: Pen, x: number, burns: boolean): void =>
  withSavedPen(pen, () => {
    pen.translate(x, 0);
    pen.strokeStyle = '#23224a';
    pen.lineWidth = 9;
    pen.stroke(polygon('0,640 0,220'));
    pen.lineWidth = 5;
    pen.stroke(shape('M 0,250 Q 10,200 48,206'));
    block(pen, [-13, 622, 26, 26], '#23224a', 4);
    fill(pen, polygon('32,208 64,208 72,244 24,244'), burns ? '#fff1cd' : '#7d78a8');
    if (!burns) return;
    if (sun.up) glowAlways(pen, [48, 230], 130);
    lamplight(pen, 48, 234, 225);
    beam(pen, '26,244 70,244 190,660 -96,660', '#ffcf8f', 0.3, 12);
  });
