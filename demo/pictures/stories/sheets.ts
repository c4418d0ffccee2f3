/** Worn paper, old brass and other parts that several objects of the stories share. */
import { clipped, picture, shadowed, turnedAt, withSavedPen, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, crescent, ellipse, inkLine, moved, polygon, roundRect, shape, type Point } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { lay, sheet } from '../../draw/layers';
import { glow, gradient, roundGradient } from '../../draw/light';
import { memoized } from '../../draw/memoized';
import { between, layeredNoise, painted } from '../../draw/noise';
import { write } from '../recipes/letters';

export const ink = '#4a4385';

export const pencil = '#6d6a80';

export const blueInk = '#35509c';

export const redInk = '#b23a56';

export const brass = ['#fff3d2', '#e0b870', '#a87a40', '#f0d090'] as const;

/** The paper of old bills. */
export const oldYellow = ['#fff3c4', '#ecd08a', '#c39a58'];

/** The shadow below an object that lies flat. */
export const objectShadow = { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 } as const;

/** The stains and the grain of old paper, as brown of different strength. */
const grain = memoized(() =>
  painted(440, 440, (x, y) => {
    const stain = between(0.42, 0.8, layeredNoise(x / 110, y / 110, { octaves: 5, seed: 3 }));
    const speck = between(0.5, 0.9, layeredNoise(x / 5, y / 5, { octaves: 3, seed: 8 }));
    return [126, 84, 62, stain * 0.2 + speck * 0.08];
  }),
);

/** Draws a sheet of worn paper: darker at its edges, with stains and fibres. */
export function paper(pen: Pen, outline: ReturnType<typeof shape>, tones: readonly string[] = ['#fffaf0', '#f3e6d8', '#d9c4c0']): void {
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-160, -120], [160, 140], tones);
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    pen.drawImage(grain(), -220, -220);
    pen.strokeStyle = faded('#8a5238', 0.032);
    for (let width = 42; width > 0; width -= 6) {
      pen.lineWidth = width;
      pen.stroke(outline);
    }
    pen.translate(1.4, 1.4);
    pen.lineWidth = 2.2;
    pen.strokeStyle = faded('#ffffff', 0.6);
    pen.stroke(outline);
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#6a4a58', 0.55);
  pen.stroke(outline);
}

/** Draws a crease in paper, from one point to another. */
export function crease(pen: Pen, from: Point, to: Point): void {
  const [x, y] = [(to[0] - from[0]) / 2, (to[1] - from[1]) / 2];
  const length = Math.hypot(x, y);
  const [across, down] = [Math.abs(y) / length, Math.abs(x) / length];
  for (const [away, width, color] of [
    [-5, 9, faded('#7a4a48', 0.09)],
    [-1.4, 2.2, faded('#7a4a48', 0.34)],
    [1, 2.2, faded('#ffffff', 0.7)],
  ] as const) {
    pen.lineWidth = width;
    pen.strokeStyle = color;
    pen.beginPath();
    pen.moveTo(from[0] + across * away, from[1] + down * away);
    pen.lineTo(to[0] + across * away, to[1] + down * away);
    pen.stroke();
  }
}

interface Handwriting {
  size: number;
  color?: string;
  align?: 'left' | 'center' | 'right';
  /** How far the letters lean to the right, in degrees. */
  lean?: number;
}

/** Writes by hand. A full stop that is written ☾ is a small moon: 阮月 writes it so, and who has learnt to write from her. */
export function handwrite(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  { size, color = pencil, align = 'left', lean = 0 }: Handwriting,
): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.transform(1, 0, -Math.tan((lean * Math.PI) / 180), 1, 0, 0);
    const words = text.replace('☾', '');
    write(pen, words, 0, 0, { size, font: fonts.brush, color, align });
    if (words === text) return;
    const width = pen.measureText(words).width;
    pen.fill(crescent(width * { left: 1, center: 0.5, right: 0 }[align] + size * 0.3, size * 0.22, size * 0.21));
  });
}

/** Letters that nobody can read, each in a square of about 40 points. */
const scrawls = [
  '-16,-12 4,-18 14,-15 -2,-2 -14,8 4,2 14,6 6,17 -10,18 -4,10 18,14',
  '-14,-8 2,-12 16,-16 4,-20 -2,2 -8,18 -12,8 2,4 18,8',
  '-16,0 -6,-16 2,-6 -4,12 -14,8 0,-4 14,-12 8,6 16,12',
  '-12,-17 10,-20 0,-8 -14,-2 12,-6 2,8 -12,17 8,14 20,8',
  '-6,-20 -10,2 -14,16 -2,0 10,-8 15,2 4,16 -4,8 20,10',
  '-16,-6 8,-11 16,-8 0,4 -2,20 -10,14 6,6 20,12',
] as const;

/** Draws handwriting that nobody can read. Each digit of `letters` is one of its shapes. */
export function scrawl(pen: Pen, letters: string, [left, y]: Point, size: number, color: string): void {
  const unit = size / 40;
  Array.from(letters).forEach((letter, i) => {
    const x = left + (i + 0.5) * size * 0.84;
    const line = moved(scrawls[Number(letter)]!, (u, v): Point => [x + (u - v * 0.34) * unit, y + (v * 0.95 + (i % 2 ? -3 : 2)) * unit]);
    inkLine(pen, line, 4.4 * unit, color, { start: 0.3, end: 0.15, steps: 8 });
  });
}

/** Stamps ink on paper, a little unevenly. `draw` draws the stamp in one colour. */
export function stamped(pen: Pen, draw: (pen: Pen) => void, { alpha = 0.82, mode = 'multiply' }: Parameters<typeof lay>[2] = {}): void {
  const print = sheet(pen, own => {
    draw(own);
    own.globalCompositeOperation = 'destination-out';
    own.drawImage(worn(), -220, -220);
  });
  lay(pen, print, { mode, alpha });
}

/** Draws something that goes on beyond the picture: it fades out towards the edges. */
export function fadingOut(pen: Pen, draw: (pen: Pen) => void): void {
  const all = sheet(pen, own => {
    draw(own);
    own.globalCompositeOperation = 'destination-in';
    own.fillStyle = roundGradient(own, [0, 0], 209, [
      [0, '#000000'],
      [0.84, '#000000'],
      [1, faded('#000000', 0)],
    ]);
    own.fillRect(-210, -210, 420, 420);
  });
  lay(pen, all);
}

const worn = memoized(() =>
  painted(440, 440, (x, y) => [0, 0, 0, between(0.56, 0.74, layeredNoise(x / 15, y / 15, { octaves: 4, seed: 21, rough: 0.7 })) * 0.85]),
);

/** The outline of a ticket, whole or torn. The torn edge shows the needle holes of the perforation. */
export function ticketOutline(tear: -1 | 0 | 1): ReturnType<typeof shape> {
  const [wide, high] = [tear ? 118 : 176, 66];
  const teeth = Array.from({ length: 17 }, (_, i): Point => [wide + (i % 2 ? -5 : 3), -high + (i * high) / 8]);
  const straight: Point[] = [
    [wide, -high],
    [wide, high],
  ];
  const right = tear > 0 ? teeth : straight;
  const left = moved(tear < 0 ? teeth : straight, (x, y) => [-x, y]).toReversed();
  return polygon([...right, ...left]);
}

export function halfTicket(pen: Pen, lines: readonly [string, string, string], tear: -1 | 1 = 1): void {
  paper(pen, ticketOutline(tear), ['#fff8ea', '#f1e2d0', '#d8c0b8']);
  pen.lineWidth = 2;
  pen.strokeStyle = faded(ink, 0.7);
  pen.stroke(roundRect(-106 + (tear < 0 ? 8 : 0), -54, 204, 108, 5));
  pen.fillStyle = faded(ink, 0.16);
  pen.fill(crescent(62, 2, 40));
  write(pen, lines[0], -92, -30, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
  write(pen, lines[1], -92, 6, { size: 23, color: ink, align: 'left' });
  write(pen, lines[2], -92, 38, { size: 19, color: '#b0506c', align: 'left' });
}

/** Draws half-open scissors, which are also the conductor's ticket punch. */
export function scissors(pen: Pen, metal: readonly string[]): void {
  for (const side of [-1, 1])
    turnedAt(pen, [0, 0], side * 13, () => {
      pen.fillStyle = gradient(pen, [-9, 0], [9, 0], metal);
      pen.fill(shape(`M ${side * -2},-74 L ${side * 9},-8 L ${side * 8},18 L ${side * -8},18 Z`));
      pen.lineWidth = 9;
      pen.strokeStyle = '#b0506c';
      pen.stroke(ellipse(side * -4, 44, 15, 22));
    });
  pen.fillStyle = '#5a4a6c';
  pen.fill(circle(0, 4, 5));
}

/** The width and height of an object's picture. */
export const side = 420;

/** Draws an object with a soft light behind it. In a wider picture the object is at the right end. */
export const litPicture = (draw: (pen: Pen) => void, width = side): Picture =>
  picture(width, side, pen => {
    pen.translate(width - side / 2, side / 2);
    glow(pen, [0, 0], side * 0.49, '#ffe8bd', 0.5);
    draw(pen);
  });

/** Draws a picture with its middle at 0,0. */
export const centred = (pen: Pen, image: Picture): void => pen.drawImage(image, -image.width / 2, -image.height / 2);
