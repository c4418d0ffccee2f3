/** A landing on the fourth floor of an old house by day: a door with a keypad, a mat, and a receipt under the door. */
import { clipped, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, polygon, roundRect } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { box, flat, pillow, put, tube, turned, type Painter, type Solid } from '../../space/forms';
import { clouded, solidPaint, wood } from '../../space/paints';
import { keypad } from '../../things/devices';
import { at, type StageSet } from '../../things/stageSet';
import { write } from '../recipes/letters';

export const landing = (): StageSet => ({
  solids: [
    flat([-9, 4.6, 0.4], [18, 0, 0], [0, -8, 0], { paint: wall, gloss: 0.05 }, 0.4),
    flat([-9, -3.2, 0.5], [18, 0, 0], [0, -0.6, -5], { paint: ground, gloss: 0.3 }, 0.5),
    ...frame(),
    pillow(at(880, 674, 0.22), [4.36, 6.5, 0.3], 0.05, '#7c5474', { front: { paint: leaf, gloss: 0.25 } }),
    handle(),
    put(keypad(''), at(1215, 424, 0.2), { size: 0.335 }),
    flat(at(700, 678, -0.3), [3.6, 0, 0], [0, -0.32, -1.4], { paint: mat }, 0.3),
    put(flat([-0.4, 0, 0], [0.8, 0, 0], [0, -0.16, -0.5], { paint: receipt, clear: true }, 0.2), at(812, 668, -0.34), { turn: -14 }),
  ],
  lamps: [
    { at: [-7, 5, -5], color: '#fff0dc', power: 50, size: 1.8 },
    { at: [5.4, 4.6, -2.4], color: '#ffb878', power: 13, size: 0.8 },
  ],
  air: { above: '#8f86bc', below: '#6f6290' },
});

/** The wall of the staircase, painted in another colour up to half its height, with small advertisements. */
const wall: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#d8cbe0', 0.1);
  const dado = height * 0.52;
  pen.fillStyle = gradient(pen, [0, dado], [0, height], ['#8a86c0', '#6a669e']);
  pen.fillRect(0, dado, width, height);
  pen.fillStyle = '#5c588e';
  pen.fillRect(0, dado - 5, width, 10);
  const random = seededRandom(12);
  for (let i = 0; i < 60; i++) {
    pen.fillStyle = faded(i % 2 ? '#ffffff' : '#3d386a', 0.05 + random() * 0.06);
    pen.fill(circle(random() * width, dado + random() * (height - dado), 4 + random() * 26));
  }
  for (const [x, y, text, color] of [
    [0.18, 0.3, '开锁 配钥匙', '#c8506c'],
    [0.24, 0.39, '寻猫 灰色 重谢', '#4a62b0'],
    [0.86, 0.34, '收旧磁带', '#4a8a6c'],
  ] as const)
    bill(pen, x * width, y * height, text, color);
};

function bill(pen: Pen, x: number, y: number, text: string, color: string): void {
  pen.fillStyle = faded('#fff8ee', 0.92);
  pen.fill(roundRect(x - 74, y - 22, 148, 44, 2));
  write(pen, text, x, y + 1, { size: 19, font: fonts.sansBold, color });
}

const ground: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#a79ac0', 0.12);
  for (let x = 0; x < width; x += 118) {
    pen.fillStyle = faded('#4a4474', 0.5);
    pen.fillRect(x, 0, 3, height);
  }
};

const frame = (): Solid[] => [
  ...[646, 1114].map(x => box(at(x, 680, 0.1), [0.3, 6.7, 0.34], solidPaint('#4f3a60'))),
  box(at(880, 40, 0.1), [4.98, 0.32, 0.34], solidPaint('#4f3a60')),
];

const leaf: Painter = (pen, width, height) => {
  wood('#8a5c7c', { upright: true, lines: 0.35 })(pen, width, height);
  for (const [x, y, w, h] of [
    [0.1, 0.2, 0.8, 0.3],
    [0.1, 0.56, 0.36, 0.37],
    [0.54, 0.56, 0.36, 0.37],
  ] as const) {
    const field = roundRect(x * width, y * height, w * width, h * height, 5);
    clipped(pen, field, () => {
      pen.fillStyle = gradient(pen, [0, y * height], [0, (y + h) * height], [faded('#2b1a3c', 0.36), faded('#ffffff', 0.1)]);
      pen.fillRect(0, 0, width, height);
    });
    pen.lineWidth = 4;
    pen.strokeStyle = faded('#2b1a3c', 0.55);
    pen.stroke(field);
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded('#ffe0d0', 0.5);
    pen.stroke(roundRect(x * width + 4, y * height + 4, w * width - 8, h * height - 8, 4));
  }
  pen.fillStyle = '#d8b273';
  pen.fill(roundRect(width / 2 - 62, height * 0.095, 124, 44, 8));
  write(pen, '42 · 四楼', width / 2, height * 0.095 + 23, { size: 22, font: fonts.serifBold, color: '#4a3050' });
  pen.fillStyle = '#e6c384';
  pen.fill(circle(width / 2, height * 0.34, 13));
  pen.fillStyle = '#1c1a3c';
  pen.fill(circle(width / 2, height * 0.34, 8));
  pen.fillStyle = '#8fb0e6';
  pen.fill(circle(width / 2 - 2, height * 0.34 - 3, 2.6));
};

const handle = (): Solid =>
  put(
    {
      surfaces: [
        ...turned([0, 0, 0], '0.14,0 0.14,0.05 0.08,0.09', { paint: '#d8b273', metal: true, gloss: 0.9 }).surfaces,
        ...tube('0,0.1,0 0,0.24,0 -0.3,0.26,0 -0.52,0.25,0', 0.05, { paint: '#e6c384', metal: true, gloss: 0.9 }).surfaces,
      ],
      blocks: [],
    },
    at(1050, 410, 0.02),
    { nod: 90 },
  );

const mat: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#7a5a6c', 0.2);
  pen.lineWidth = 6;
  pen.strokeStyle = '#d8b273';
  pen.strokeRect(12, 12, width - 24, height - 24);
  write(pen, '喵', width / 2, height / 2, { size: height * 0.6, font: fonts.brush, color: mix('#d8b273', '#ffffff', 0.3) });
};

const receipt: Painter = (pen, width, height) => {
  pen.fillStyle = '#fffaf0';
  pen.fill(
    polygon([
      [2, 2],
      [width - 2, 0],
      [width - 6, height - 2],
      [6, height],
    ]),
  );
  pen.fillStyle = faded('#4a4385', 0.6);
  for (const y of [0.3, 0.5, 0.7]) pen.fillRect(width * 0.2, height * y, width * 0.55, 2);
};
