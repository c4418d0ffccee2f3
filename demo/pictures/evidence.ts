/** A postal form with an empty line, and what a flashlight shows on it. */
import { picture, shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';

const note = 'active_new/chapter6_to_10/evidence_note';
const [wide, high] = [560, 640];

/** The form with some contents. */
const form = (draw: (pen: Pen) => void): Recipe => sketch(wide, high, pen => paintForm(pen, draw));

function paintForm(pen: Pen, draw: (pen: Pen) => void): void {
  const sheet = (pen: Pen): void => {
    pen.fillStyle = gradient(pen, [20, 20], [540, 620], ['#fffaf0', '#f6eadc', '#e2d0c8']);
    pen.fill(
      polygon([
        [26, 22],
        [536, 16],
        [540, 612],
        [22, 616],
      ]),
    );
    const random = seededRandom(5);
    for (let i = 0; i < 70; i++) {
      pen.fillStyle = faded('#8a6a5c', 0.04 + random() * 0.05);
      pen.fill(ellipse(40 + random() * 480, 40 + random() * 550, 2 + random() * 14, 1 + random() * 4));
    }
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#5a68b4', 0.75);
    pen.stroke(roundRect(54, 50, 452, 532, 4));
    write(pen, '回 邮 单', 280, 96, { size: 40, font: fonts.serifBold, color: '#4a58a4' });
    pen.stroke(shape('M 54,132 L 506,132'));
    draw(pen);
  };
  shadowed(pen, { color: faded('#0f0d2c', 0.75), blur: 20, down: 10 }, () => pen.drawImage(picture(wide, high, sheet), 0, 0));
}

const line = (pen: Pen, y: number, label: string, value: string): void => {
  write(pen, label, 82, y, { size: 26, color: '#4a58a4', align: 'left' });
  write(pen, value, 188, y, { size: 34, font: fonts.brush, color: '#45406f', align: 'left' });
  pen.lineWidth = 1.4;
  pen.strokeStyle = faded('#5a68b4', 0.5);
  pen.stroke(shape(`M 180,${y + 26} L 480,${y + 26}`));
};

/** Writes the second page: how to handle the goods, but not what they are. */
function contents(pen: Pen): void {
  write(pen, '活的轻放。', 82, 196, { size: 40, font: fonts.brush, color: '#c0406a', align: 'left' });
  write(pen, '急用。', 82, 264, { size: 40, font: fonts.brush, color: '#c0406a', align: 'left' });
  write(pen, '第二页', 468, 108, { size: 18, color: '#8a7aa0' });
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#5a68b4', 0.75);
  pen.stroke(shape('M 54,376 L 506,376'));
  write(pen, '内装', 82, 410, { size: 28, color: '#4a58a4', align: 'left' });
}

/** Draws a paw print in spilled tea. */
function paw(pen: Pen, x: number, y: number, size: number, strength: number): void {
  const stain = (form: ReturnType<typeof circle>): void => {
    pen.fillStyle = faded('#b87a3c', strength * 0.55);
    pen.fill(form);
    pen.lineWidth = size * 0.05;
    pen.strokeStyle = faded('#8a5424', strength);
    pen.stroke(form);
  };
  stain(
    shape(
      `M ${x - size * 0.5},${y + size * 0.3} Q ${x - size * 0.6},${y - size * 0.2} ${x},${y - size * 0.24} Q ${x + size * 0.6},${y - size * 0.2} ${x + size * 0.5},${y + size * 0.3} Q ${x + size * 0.25},${y + size * 0.62} ${x},${y + size * 0.42} Q ${x - size * 0.25},${y + size * 0.62} ${x - size * 0.5},${y + size * 0.3} Z`,
    ),
  );
  for (const [dx, dy, lean] of [
    [-0.7, -0.36, -0.4],
    [-0.27, -0.72, -0.12],
    [0.27, -0.72, 0.12],
    [0.7, -0.36, 0.4],
  ] as const)
    stain(ellipse(x + dx * size, y + dy * size, size * 0.19, size * 0.27, lean));
}

export default {
  [`${note}/2.png`]: form(pen => {
    line(pen, 186, '收件', '归月号');
    line(pen, 262, '寄件', '');
    write(pen, '请装好寄回。', 82, 342, { size: 38, font: fonts.brush, color: '#45406f', align: 'left' });
    pen.lineWidth = 5;
    pen.strokeStyle = faded('#c0406a', 0.6);
    pen.stroke(circle(398, 466, 62));
    write(pen, '到 付', 398, 467, { size: 36, font: fonts.serifBold, color: faded('#c0406a', 0.7) });
    write(pen, '第一页', 468, 556, { size: 18, color: '#8a7aa0' });
  }),
  [`${note}/1.png`]: form(contents),
  // The game shows this form at a scale of 0.8, so it is drawn larger.
  [`${note}/3.png`]: () =>
    picture(700, 800, pen => {
      pen.scale(1.25, 1.25);
      paintForm(pen, contents);
      glow(pen, [250, 390], 300, '#ffe2a0', 0.55);
    }),
  [`${note}/img_evidence.png`]: sketch(130, 120, pen => paw(pen, 65, 68, 48, 0.62)),
  [`${note}/4.jpg`]: () =>
    picture(1100, 800, pen => {
      pen.fillStyle = gradient(pen, [0, 0], [1100, 800], ['#fff4dc', '#f8e2c0', '#d8b898']);
      pen.fillRect(0, 0, 1100, 800);
      glow(pen, [430, 330], 620, '#fff6d8', 0.8);
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#5a68b4', 0.4);
      pen.stroke(shape('M 0,660 L 1100,650'));
      paw(pen, 550, 450, 240, 0.7);
      write(pen, '内装', 90, 590, { size: 64, color: faded('#4a58a4', 0.8), align: 'left' });
    }),
  [`${note}/img_flashlight.png`]: sketch(137, 95, pen => {
    pen.translate(68, 47);
    pen.rotate(-0.2);
    pen.fillStyle = gradient(pen, [0, -14], [0, 14], ['#8f9ae8', '#5460b0', '#333a78']);
    pen.fill(roundRect(-24, -13, 80, 26, 9));
    pen.fillStyle = gradient(pen, [0, -24], [0, 24], ['#c8d0ff', '#6a76c4', '#3c4488']);
    pen.fill(shape('M -26,-13 L -52,-24 L -52,24 L -26,13 Z'));
    pen.fillStyle = '#fff3c8';
    pen.fill(ellipse(-53, 0, 6, 23));
    pen.fillStyle = '#ff9a7c';
    pen.fill(roundRect(-4, -16, 20, 7, 3));
  }),
} satisfies Recipes;
