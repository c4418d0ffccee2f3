/** Two books that the player reads: a diary on a desk, and a notebook that was hidden in a dictionary. */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { wood } from '../space/paints';
import { desk } from '../things/tables';
import { arrow, button } from './recipes/buttons';
import { write } from './recipes/letters';
import { paintOpenBook } from './recipes/openBook';

/**
 * Paints two full-size reading backgrounds and their small controls, keyed by resource path. Each
 * background is built on its own pen from back to front: the surface, the book, its lines and at
 * the end the light, so a step that moves earlier is covered or tinted by what follows. Both share
 * one routine for ruled lines, while the dictionary's print is wrapped by hand and partly hidden
 * by the hollow painted over it.
 */
const diary = 'active_new/chapter6_to_10/verification_daily';
const notebook = 'active_new/chapter6_to_10/look_notebook';

/** Draws the ruled lines of a page. */
function rule(pen: Pen, [left, right]: readonly [number, number], { from, to, gap, color }: Ruling): void {
  pen.lineWidth = 1.2;
  pen.strokeStyle = color;
  // The gap must be above 0, or the loop never ends. The limit itself counts, but a line need not
  // hit it: from 157 to 610 by 44 gives 11 lines, the last at 597.
  for (let y = from; y <= to; y += gap) pen.stroke(shape(`M ${left},${y} L ${right},${y}`));
}

interface Ruling {
  from: number;
  to: number;
  gap: number;
  color: string;
}

function openDiary(): Picture {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(3px)';
  pen.drawImage(desk(), -60, -40, 1680, 800);
  // Without this reset, everything painted later on this pen would be blurred too.
  pen.filter = 'none';
  pen.fillStyle = roundGradient(pen, [780, 340], 900, [faded('#1d1b3d', 0.12), faded('#1d1b3d', 0.4), faded('#14132c', 0.7)]);
  pen.fillRect(0, 0, 1560, 720);
  // Comes after the shade, so that the dimming falls on the desk and not on the book.
  paintOpenBook(pen, [200, 26, 1160, 684], { cover: ['#8a6f9c', '#5c4678', '#3a2a54'], mark: '#c8607c' });
  for (const page of [
    [292, 742],
    [826, 1276],
  ] as const)
    rule(pen, page, { from: 157, to: 610, gap: 44, color: faded('#8f80c8', 0.32) });
  glow(pen, [1330, 120], 620, '#ffd9a0', 0.22);
  return pen.canvas;
}

const entries = [
  ['壁', '屋子的边。借着它站的人，不算站着。也说贴着边住的人，见邻。'],
  ['夜', '天黑以后，到有人回来以前。长短不一，冬天和等人的时候长些。'],
  ['灯', '照明用的东西。给自己点的叫亮，给别人点的叫留。留着的，另见等。'],
  ['邻', '住得近的人。隔着一道墙，听得见咳嗽，听不见为什么。'],
  ['门', '可以打开的墙。从外边敲，从里边开。里边没有人的，另见锁。'],
  ['墙', '打不开的门。薄的那种，两边都算里边。敲三下，是问吃了没有。'],
] as const;

/** Draws a printed page of a dictionary in two columns. */
function printed(pen: Pen, left: number, right: number): void {
  const [gap, size] = [24, 15];
  const wide = (right - left - gap) / 2;
  // Counts a character as wide as the font size, which suits full-width Chinese: a column of 317
  // holds 21.
  const letters = Math.floor(wide / size);
  for (const [i, column] of [left, left + wide + gap].entries()) {
    const lines = entries.flatMap((_entry, at) => {
      // Shifts the start so that the columns begin with different entries: 0 and 2 on the left
      // page, 1 and 3 on the right. The remainder wraps the index round.
      const [head, meaning] = entries[(at + i * 2 + (left > 700 ? 1 : 0)) % entries.length]!;
      const text = `　　${meaning}`;
      return Array.from({ length: Math.ceil(text.length / letters) }, (_, line) => ({
        head: line ? undefined : head,
        text: text.slice(line * letters, (line + 1) * letters),
      }));
    });
    // The six entries give 12 lines, so three copies are enough for 31 rows; the last row sits at
    // y 699.
    for (const [row, { head, text }] of [...lines, ...lines, ...lines].slice(0, 31).entries()) {
      const y = 24 + row * 22.5;
      write(pen, text, column, y, { size, font: fonts.serifBold, color: faded('#5c4a58', 0.62), align: 'left' });
      if (head) write(pen, head, column, y, { size: 25, font: fonts.serifBold, color: '#5c3a50', align: 'left' });
    }
  }
}

function openNotebook(): Picture {
  const pen = newPen(1560, 720);
  wood('#6d4c66', { lines: 0.5 })(pen, 1560, 720);
  const dictionary = roundRect(52, -40, 1470, 800, 20);
  shadowed(pen, { color: faded('#0f0d2c', 0.8), blur: 30, down: 8 }, () => {
    pen.fillStyle = '#4a2f48';
    pen.fill(dictionary);
  });
  pen.fillStyle = gradient(
    pen,
    [70, 0],
    [1500, 0],
    [
      [0, '#cdb9a8'],
      [0.03, '#f0e4d4'],
      [0.44, '#ecdccc'],
      [0.502, '#927a80'],
      [0.56, '#f2e6d8'],
      [0.97, '#eadaca'],
      [1, '#bda898'],
    ],
  );
  pen.fillRect(70, 0, 1434, 720);
  printed(pen, 92, 750);
  printed(pen, 830, 1488);
  // the hollow that was cut into the pages
  for (let i = 0; i < 9; i++) {
    // Each sheet is centred on 786,357 and smaller than the one before, from 1108 by 670 down to
    // about 1069 by 635, so a thin, uneven rim of each stays visible.
    const [x, y] = [232 + i * 2.2 + (i % 3), 22 + i * 2.2 + (i % 2)];
    pen.fillStyle = i % 2 ? '#b49a90' : '#e8d8c8';
    pen.fill(roundRect(x, y, 2 * (786 - x), 2 * (357 - y), 5));
  }
  pen.fillStyle = gradient(pen, [0, 40], [0, 680], ['#3c2838', '#5c4250', '#745664']);
  pen.fill(roundRect(254, 43, 1064, 628, 4));

  const [left, top, wide, high] = [268, 54, 1036, 604];
  const middle = left + wide / 2;
  shadowed(pen, { color: faded('#1a0f24', 0.85), blur: 18, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [left, top], [left + wide, top + high], ['#c89a68', '#a87850', '#8a5c40']);
    pen.fill(roundRect(left, top, wide, high, 10));
  });
  const paper = roundRect(left + 10, top + 8, wide - 20, high - 18, 6);
  clipped(pen, paper, () => {
    pen.fillStyle = gradient(pen, [left, top], [left + wide, top + high], ['#fffaf0', '#fbf0e4', '#ecd9cc']);
    pen.fillRect(left, top, wide, high);
    rule(pen, [left, left + wide], { from: 184, to: 640, gap: 64, color: faded('#6a78b8', 0.3) });
    pen.strokeStyle = faded('#d86a7c', 0.4);
    // These lines use the width 1.2 that the ruling has left on the pen.
    for (const x of [left + 26, middle + 24]) pen.stroke(shape(`M ${x},${top} L ${x},${top + high}`));
    // Clear at both ends, so the shadow of the fold runs out without a visible edge.
    pen.fillStyle = gradient(
      pen,
      [middle - 60, 0],
      [middle + 60, 0],
      [
        [0, faded('#8a6470', 0)],
        [0.3, faded('#8a6470', 0.12)],
        [0.47, faded('#6a4a5c', 0.5)],
        [0.5, faded('#3a2240', 0.8)],
        [0.52, faded('#8a6470', 0.25)],
        [0.7, faded('#8a6470', 0.08)],
        [1, faded('#8a6470', 0)],
      ],
    );
    pen.fillRect(middle - 60, top, 120, high);
    pen.lineWidth = 5;
    pen.strokeStyle = faded('#a87850', 0.2);
    pen.stroke(ellipse(left + 150, top + high - 46, 74, 70)); // the ring of a cup
  });
  // two staples
  for (const y of [top + 130, top + high - 130])
    withSavedPen(pen, () => {
      pen.lineWidth = 4;
      pen.strokeStyle = '#d4d6ea';
      pen.stroke(shape(`M ${middle},${y - 22} L ${middle},${y + 22}`));
    });
  glow(pen, [400, 80], 700, '#ffd9a0', 0.16);
  pen.fillStyle = roundGradient(pen, [780, 340], 980, [faded('#14132c', 0), faded('#14132c', 0.1), faded('#14132c', 0.6)]);
  pen.fillRect(0, 0, 1560, 720);
  return pen.canvas;
}

/**
 * One recipe serves both books.
 */
const endRead = button(184, 72, 'gold', { label: '看完了', size: 28 });

export default {
  [`${diary}/img_bg.jpg`]: openDiary,
  [`${diary}/end_read.png`]: endRead,
  [`${notebook}/img_bg.jpg`]: openNotebook,
  [`${notebook}/end_read.png`]: endRead,
  'commonUI/arrow_w.png': arrow(57, 64, ['#ffffff', '#ffffff', '#f0ebff']),
} satisfies Recipes;
