/** Worn paper, old brass and other parts that several objects of the stories share. */
import { clipped, shadowed, turnedAt, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, crescent, ellipse, moved, polygon, roundRect, shape, type Point } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { write } from '../recipes/letters';

export const ink = '#4a4385';

export const pencil = '#6d6a80';

export const brass = ['#fff3d2', '#e0b870', '#a87a40', '#f0d090'] as const;

/** Draws a sheet of worn paper. */
export function paper(pen: Pen, outline: ReturnType<typeof shape>, tones: readonly string[] = ['#fffaf0', '#f3e6d8', '#d9c4c0']): void {
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
    pen.fillStyle = gradient(pen, [-160, -120], [160, 140], tones);
    pen.fill(outline);
  });
  clipped(pen, outline, () => {
    const random = seededRandom(7);
    for (let i = 0; i < 90; i++) {
      pen.fillStyle = faded(i % 3 ? '#8a6a5c' : '#ffffff', 0.06 + random() * 0.08);
      pen.fill(ellipse((random() - 0.5) * 380, (random() - 0.5) * 380, 2 + random() * 16, 1 + random() * 5, random() * 3));
    }
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#6a4a58', 0.55);
  pen.stroke(outline);
}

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

export const solid = (pen: Pen, image: Picture): void => pen.drawImage(image, -image.width / 2, -image.height / 2);
