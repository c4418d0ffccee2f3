/** Sheets of music, and a song that turned out to be a way. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { write } from '../../recipes/letters';
import { blueInk, handwrite, ink, oldYellow, paper, pencil, redInk, stamped } from '../sheets';
import type { Keepsakes } from './index';

/** The distance between two lines of a stave. */
const gap = 11;

interface Stave {
  from: Point;
  width: number;
  color?: string;
  /** How much a stave that was drawn by hand wavers. */
  wavers?: number;
}

/** Draws the five lines of a stave and its clef. The point is the left end of its middle line. */
function stave(pen: Pen, { from: [x, y], width, color = ink, wavers = 0 }: Stave): void {
  for (let i = -2; i <= 2; i++) {
    const at = (share: number): string => `${x + width * share},${y + i * gap + Math.sin(share * 9 + i * 1.7) * wavers}`;
    inkLine(pen, [at(0), at(0.2), at(0.4), at(0.6), at(0.8), at(1)].join(' '), 1.8, faded(color, 0.75), { start: 1, end: 1 });
  }
  const clef = (points: string): string =>
    points
      .split(' ')
      .map(point => point.split(',').map(Number))
      .map(([u, v]) => `${x + 17 + u! * 1.05},${y + v! * 1.05}`)
      .join(' ');
  inkLine(pen, clef('2,10 -6,4 -1,-5 8,1 4,13 -9,12 -11,-1 1,-16 6,-28 1,-37 -3,-24 2,4 5,26 0,35 -7,30'), 3, color, {
    start: 0.6,
    end: 0.8,
    steps: 8,
  });
}

/** Draws a note. `step` counts half gaps upwards from the middle line. */
function note(pen: Pen, x: number, middle: number, step: number, color = ink): void {
  const y = middle - (step * gap) / 2;
  pen.fillStyle = color;
  pen.fill(ellipse(x, y, 7.6, 5.6, -0.35));
  const up = step < 1;
  inkLine(pen, up ? `${x + 6.6},${y - 2} ${x + 6.6},${y - 37}` : `${x - 6.6},${y + 2} ${x - 6.6},${y + 37}`, 2.4, color, {
    start: 1,
    end: 1,
  });
}

const melody = (pen: Pen, steps: readonly number[], from: Point, apart: number, color?: string): void =>
  steps.forEach((step, i) => note(pen, from[0] + i * apart, from[1], step, color));

/** Draws a street lamp in pencil. */
function lamp(pen: Pen, x: number, foot: number, high: number, isLit = false): void {
  if (isLit) {
    glow(pen, [x, foot - high], 44, '#ffd98a', 1);
    pen.fillStyle = roundGradient(pen, [x, foot - high], 30, ['#ffd98a', faded('#ffd98a', 0)]);
    pen.fill(circle(x, foot - high, 30));
  }
  inkLine(pen, `${x},${foot} ${x + 1},${foot - high + 8}`, isLit ? 4.4 : 3, pencil, { start: 1, end: 1 });
  pen.fillStyle = isLit ? '#f0a83c' : faded(pencil, 0.5);
  pen.fill(circle(x, foot - high, isLit ? 11 : 7));
  pen.lineWidth = 2;
  pen.strokeStyle = pencil;
  pen.stroke(circle(x, foot - high, isLit ? 11 : 7));
}

/** Draws a line of music in which each note has the number of a house. */
function doors(pen: Pen, middle: number, steps: readonly number[], houses: readonly string[]): void {
  stave(pen, { from: [-168, middle], width: 336 });
  steps.forEach((step, i) => {
    const x = -104 + i * 58;
    note(pen, x, middle, step);
    if (houses[i] === '39') {
      const y = middle - (step * gap) / 2;
      for (const line of [
        `${x - 21},${y - 11} ${x - 21},${y + 13}`,
        `${x - 14},${y - 13} ${x - 14},${y + 11}`,
        `${x - 26},${y - 2} ${x - 9},${y - 6}`,
        `${x - 26},${y + 6} ${x - 9},${y + 2}`,
      ])
        inkLine(pen, line, 2.6, redInk, { start: 1, end: 1 });
    }
    pen.fillStyle = gradient(pen, [x - 18, middle + 40], [x + 18, middle + 66], ['#5a7cc0', blueInk]);
    pen.fill(roundRect(x - 19, middle + 41, 38, 27, 4));
    write(pen, houses[i]!, x, middle + 55, { size: 22, font: fonts.serifBold, color: '#ffffff' });
  });
}

export default {
  /** Two staves for the voices of a father and his son, drawn by hand on a knee. */
  sheet_two_lines: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      paper(pen, roundRect(-196, -170, 392, 340, 4), ['#fff8e6', '#f0e0c4', '#cfb698']);
      for (const [middle, steps, words, who, color] of [
        [-96, [1, 3, 2, 4, 3, 1], '只是鞋不对', '他', redInk],
        [58, [-3, -2, -4, -1, -2, -3], '只是走得慢', '我', blueInk],
      ] as const) {
        stave(pen, { from: [-178, middle], width: 296, color: pencil, wavers: 3.4 });
        melody(pen, steps, [-118, middle], 42, pencil);
        handwrite(pen, words, -128, middle + 66, { size: 43, color: pencil });
        handwrite(pen, who, 156, middle + 6, { size: 66, color, align: 'center' });
      }
    }),
  /** The heroine has drawn the way that 陆小川's song describes. */
  sheet_song_map: pen =>
    turnedAt(pen, [0, 0], 2, () => {
      paper(pen, roundRect(-190, -190, 380, 380, 4));
      // Six lamps, and the seventh, at which one turns left.
      for (let i = 0; i < 7; i++) lamp(pen, -166 + i * 41, 132, i === 6 ? 62 : 44, i === 6);
      handwrite(pen, '第七盏灯', -34, 168, { size: 34, color: ink });
      pen.setLineDash([9, 9]);
      pen.lineWidth = 4;
      pen.strokeStyle = redInk;
      pen.stroke(shape('M -176,144 L 122,144 Q 146,144 146,120 L 146,26'));
      pen.setLineDash([]);
      inkLine(pen, '133,38 146,16 159,38', 5, redInk, { start: 0.7, end: 0.7 });
      handwrite(pen, '左转', 26, 36, { size: 38, color: ink });
      // Thirteen steps.
      const steps = Array.from({ length: 13 }, (_, i) => `L ${146 - i * 22},${-11 - i * 12} L ${146 - (i + 1) * 22},${-11 - i * 12}`).join(
        ' ',
      );
      pen.fillStyle = faded(pencil, 0.16);
      pen.fill(shape(`M 146,1 ${steps} L -140,1 Z`));
      pen.lineWidth = 3.6;
      pen.strokeStyle = pencil;
      pen.stroke(shape(`M 146,1 ${steps}`));
      handwrite(pen, '十三级台阶', -132, -30, { size: 36, color: ink });
    }),
  /** A street whose doors and stairs are a tune: each note has its house. */
  sheet_street: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      for (const tilt of [5, 2]) turnedAt(pen, [0, 0], tilt, () => paper(pen, roundRect(-186, -188, 372, 376, 4)));
      paper(pen, roundRect(-186, -188, 372, 376, 4));
      for (const [row, [steps, houses]] of (
        [
          [
            [-2, 1, 3, 0, -3],
            ['5', '7', '9', '12', '16'],
          ],
          [
            [2, -1, 4, 1, 3],
            ['21', '27', '33', '39', '42'],
          ],
          [
            [0, -3, 2, -2],
            ['45', '48', '51', '56'],
          ],
        ] as const
      ).entries())
        doors(pen, -136 + row * 120, steps, houses);
    }),
  /** The last page of that tune. The door of the agency is missing. */
  sheet_street_gap: pen =>
    turnedAt(pen, [0, 0], 2, () => {
      paper(pen, roundRect(-186, -156, 372, 312, 4));
      doors(pen, -92, [1, -2, 0, 3, -1], ['58', '60', '61', '64', '66']);
      stave(pen, { from: [-168, 52], width: 336 });
      handwrite(pen, '二楼，事务所', -100, 112, { size: 42, color: redInk });
    }),
  /** An old score from the library. Its lowest note is jam. */
  /** The last page but one of a book of music. It breaks off before the last verse. */
  sheet_broken_off: pen => {
    paper(pen, roundRect(-176, -190, 352, 380, 4), oldYellow);
    handwrite(pen, '……走得慢', -150, -152, { size: 36, color: ink });
    for (const [row, steps] of [
      [0, 2, 4, 3, 1, 2, -1],
      [1, 3, 4, 2, 0, 1, 3],
      [2, 1, 0],
    ].entries()) {
      const y = -84 + row * 92;
      stave(pen, { from: [-152, y], width: 304 });
      melody(pen, steps, [-92, y], 36);
    }
  },
  sheet_jam: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-188, -176, 376, 352, 4), ['#fff3d8', '#ecd6b0', '#c6a67e']);
      for (const [row, steps] of [
        [2, 4, 1, 3, 0, 2],
        [1, 3, 5, 2, 0, -1],
        [3, 1, 2, -1, 0],
      ].entries()) {
        const middle = -112 + row * 104;
        stave(pen, { from: [-170, middle], width: 340 });
        melody(pen, steps, [-106, middle], 50);
      }
      turnedAt(pen, [104, -144], 8, () =>
        stamped(pen, own => {
          own.strokeStyle = redInk;
          own.lineWidth = 3.4;
          own.stroke(roundRect(-56, -20, 112, 40, 5));
          write(own, '图书馆', 0, 1, { size: 30, font: fonts.serifBold, color: redInk });
        }),
      );
      const jam = shape('M 40,104 C 44,84 72,80 86,92 C 100,84 118,100 108,116 C 112,134 88,142 76,132 C 58,142 38,130 40,104 Z');
      shadowed(pen, { color: faded('#2a1030', 0.6), blur: 7, down: 5 }, () => {
        pen.fillStyle = roundGradient(pen, [64, 98], 58, ['#8a5ac8', '#4c2a8c', '#2a1450']);
        pen.fill(jam);
      });
      clipped(pen, jam, () => {
        pen.fillStyle = faded('#ffffff', 0.75);
        pen.fill(ellipse(62, 98, 11, 5, -0.5));
        pen.fill(ellipse(92, 102, 5, 3, 0.3));
        pen.fillStyle = faded('#c08ae8', 0.5);
        pen.fill(ellipse(82, 126, 17, 5, -0.1));
      });
    }),
} satisfies Keepsakes;
