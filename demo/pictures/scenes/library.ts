/** The reading room of the night clinic: books up to the ceiling, green lamps, and the moon in a round window. */
import { clipped, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse, polygon, shape } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { beam, bokeh, city, moon, sky } from './outdoors';
import { block, boards, books, fill, plant, post, rug } from './things';

const bindings = ['#8a5a63', '#6b6fae', '#b99a6a', '#5c7f86', '#cbb6e8', '#7a5a90', '#e9dcc8'];

export function library(pen: Pen): void {
  block(pen, [0, 0, 1560, 580], ['#2a2440', '#4a3d63', '#5c4a70']);
  roundWindow(pen);
  for (const x of [-30, 190, 1090, 1310]) bookcase(pen, x, 230);
  gallery(pen);
  boards(pen, 572, ['#6b4f6c', '#2c2444']);
  rug(pen, 780, 664, 430, [
    [0, '#7a5a90'],
    [0.66, '#6b4f86'],
    [0.68, '#e6c384'],
    [0.71, '#4f3f74'],
    [0.92, '#4f3f74'],
    [0.94, '#cbb6e8'],
    [1, '#3f3462'],
  ]);
  ladder(pen);
  table(pen);
  plant(pen, 470, 590, 48, { leaves: ['#3f5f60', '#86ac9c'], pot: ['#b99a6a', '#6b4f4c'], count: 17, seed: 12 });
  plant(pen, 1080, 590, 44, { leaves: ['#3f5f60', '#86ac9c'], pot: ['#eeeefb', '#8d86c4'], seed: 4 });

  beam(pen, '620,120 940,120 1140,720 420,720', '#b9c4ff', 0.3);
  for (const x of [650, 910]) {
    glow(pen, [x, 470], 220, '#ffb25c', 0.5);
    glow(pen, [x, 470], 70, '#fff0c0', 0.7);
  }
  for (const x of [170, 1390]) glow(pen, [x, 170], 260, '#ff9a50', 0.35);
  bokeh(pen, 50, [420, 120, 720, 460], { colors: ['#f1ebff', '#ffe2b8'], sizes: [1.5, 5], seed: 33, strength: 0.6 });
}

function roundWindow(pen: Pen): void {
  const [x, y, radius] = [780, 236, 186];
  const glass = circle(x, y, radius);
  pen.lineWidth = 40;
  pen.strokeStyle = gradient(pen, [x - radius, 0], [x + radius, 0], ['#a98a6a', '#6b4f4c', '#453548']);
  pen.stroke(glass);
  clipped(pen, glass, () => {
    sky(pen, [x - radius, y - radius, 2 * radius, 2 * radius], ['#151840', '#32397f', '#7a6bb8', '#c9a0cf'], { seed: 22, stars: 70 });
    moon(pen, 720, 180, 58);
    city(pen, 570, 990, 432, { seed: 91, tones: ['#23244f', '#4a4580'], windows: ['#ffd48a', '#fff0c8'], heights: [40, 130], awake: 0.36 });
  });
  pen.lineWidth = 7;
  pen.strokeStyle = '#7a5f58';
  pen.stroke(circle(x, y, radius * 0.46));
  for (let i = 0; i < 8; i++) {
    const [cos, sin] = [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)];
    pen.stroke(
      polygon([
        [x + cos * radius * 0.46, y + sin * radius * 0.46],
        [x + cos * radius, y + sin * radius],
      ]),
    );
  }
  pen.lineWidth = 4;
  pen.strokeStyle = '#e6c384';
  pen.stroke(circle(x, y, radius + 22));
}

function bookcase(pen: Pen, x: number, width: number): void {
  post(pen, [x, 0, width, 572], ['#7d5c58', '#4d3a48', '#3a2d40']);
  for (let row = 0; row < 6; row++) {
    const y = 8 + row * 94;
    block(pen, [x + 12, y, width - 24, 84], ['#1d172e', '#33283f']);
    books(pen, [x + 16, y + 6, width - 34, 78], Math.abs(x) + row * 7 + 3, bindings);
    block(pen, [x + 6, y + 84, width - 12, 8], ['#a67f70', '#5a4450'], 2);
  }
}

/** Draws a gallery halfway up the wall, with a wooden rail. */
function gallery(pen: Pen): void {
  for (const [from, to] of [
    [-10, 430],
    [1080, 1570],
  ] as const) {
    block(pen, [from, 286, to - from, 16], ['#c49a80', '#6b4f4c'], 3);
    block(pen, [from, 214, to - from, 9], ['#d8b090', '#7a5a54'], 4);
    for (let x = from + 8; x < to; x += 26) post(pen, [x, 223, 7, 64], ['#c49a80', '#5a4450'], 3);
  }
}

function ladder(pen: Pen): void {
  pen.strokeStyle = gradient(pen, [400, 0], [470, 0], ['#e0b890', '#9b7060']);
  pen.lineWidth = 9;
  pen.stroke(polygon('352,20 404,610'));
  pen.stroke(polygon('406,20 462,610'));
  pen.lineWidth = 6;
  for (let y = 60; y < 600; y += 52)
    pen.stroke(
      polygon([
        [355 + (y - 20) * 0.088, y],
        [409 + (y - 20) * 0.095, y],
      ]),
    );
}

function table(pen: Pen): void {
  fill(pen, ellipse(780, 654, 330, 14), faded('#14132c', 0.5));
  for (const x of [530, 1004]) post(pen, [x, 520, 26, 132], ['#a67f70', '#5a4450'], 4);
  block(pen, [490, 500, 580, 24], ['#e0b890', '#8f6658'], 6);
  block(pen, [510, 524, 540, 26], ['#7a5a54', '#4d3a48']);
  for (const x of [650, 910]) deskLamp(pen, x);
  const open = shape(
    'M 780,498 C 752,486 722,486 700,492 L 700,478 C 724,470 754,472 780,486 C 806,472 836,470 860,478 L 860,492 C 838,486 808,486 780,498 Z',
  );
  fill(pen, open, gradient(pen, [700, 0], [860, 0], ['#fffaf0', '#e4d8d0', '#fffaf0', '#d8c8c4']));
  books(pen, [560, 444, 60, 56], 17, bindings);
  block(pen, [980, 478, 26, 22], ['#ffffff', '#c9bff2'], 5);
}

function deskLamp(pen: Pen, x: number): void {
  block(pen, [x - 3, 446, 6, 54], '#d8b273');
  fill(pen, ellipse(x, 499, 22, 5), '#b98f52');
  fill(
    pen,
    shape(`M ${x - 38},452 C ${x - 34},428 ${x + 34},428 ${x + 38},452 Z`),
    gradient(pen, [0, 428], [0, 452], ['#8fd0b4', '#3f8a72', '#2a6458']),
  );
  fill(pen, ellipse(x, 452, 36, 4), roundGradient(pen, [x, 452], 36, ['#fffbe6', '#ffd48a']));
}
