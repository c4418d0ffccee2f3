/** The messages of a forum and of chats: posts with a profile picture and a number, and bubbles as wide as their text. */
import { newPen, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded } from '../../draw/colours';
import { circle, roundRect } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { drawEmoji, type Emoji } from './icons';
import { write } from './letters';
import { sketch } from './sketch';

interface Post {
  floor: number;
  name: string;
  face: Emoji;
  says: string;
  /** Whether the post is from the heroine. */
  isHers?: boolean;
  /** Draws something below the text. */
  draw?: (pen: Pen) => void;
}

const inks = ['#7a6fc0', '#b0609c', '#4f7a9a', '#a8705a'] as const;

export function face(pen: Pen, glyph: Emoji, x: number, y: number, size: number): void {
  pen.fillStyle = gradient(pen, [x - size, y - size], [x + size, y + size], ['#f6f2ff', '#cbbff2']);
  pen.fill(circle(x, y, size));
  pen.lineWidth = 2;
  pen.strokeStyle = '#a99bdf';
  pen.stroke(circle(x, y, size));
  drawEmoji(pen, glyph, x, y, size * 1.3);
}

/** The width of a post. Three posts fit side by side into the atlas. */
const WIDE = 676;

/** A post of the forum. */
export const post = (height: number, { floor, name, face: glyph, says, isHers, draw }: Post): Recipe =>
  sketch(WIDE, height, pen => {
    shadowed(pen, { color: faded('#2a2450', 0.3), blur: 7, down: 2 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [0, height], isHers ? ['#fff6fa', '#fbe6f0'] : ['#ffffff', '#f4f1ff']);
      pen.fill(roundRect(5, 3, WIDE - 10, height - 11, 16));
    });
    face(pen, glyph, 62, 62, 36);
    write(pen, name, 122, 40, { size: 23, align: 'left', color: isHers ? '#c0406a' : inks[floor % inks.length]! });
    write(pen, `${floor} 楼`, WIDE - 30, 40, { size: 20, font: fonts.sans, align: 'right', color: '#a1a0c8' });
    write(pen, says, 122, 92, { size: 31, font: fonts.sans, align: 'left' });
    draw?.(pen);
    if (height > 170) write(pen, '赞　　回复', 122, height - 36, { size: 19, font: fonts.sans, align: 'left', color: '#a1a0c8' });
  });

/** An answer to a post, below that post. */
export const answer = (name: string, says: string, isHers = false): Recipe =>
  sketch(620, 74, pen => {
    write(pen, `${name}：`, 70, 36, { size: 24, align: 'left', color: isHers ? '#c0406a' : '#7a6fc0' });
    pen.font = `24px ${fonts.sansBold}`;
    const after = 70 + pen.measureText(`${name}：`).width;
    write(pen, says, after, 36, { size: 27, font: fonts.sans, align: 'left' });
  });

/** A speech bubble for a window with letters of 30 points. `width` is for bubbles that have to end at the same edge. */
export const bubble =
  (says: string, { isHers = false, width = 0, height = 80, size = 28 } = {}): Recipe =>
  () => {
    const measure = newPen(1, 1);
    measure.font = `${size}px ${fonts.sans}`;
    const lines = says.split('\n');
    const wide = width || Math.ceil(Math.max(...lines.map(line => measure.measureText(line).width)) + 64);
    const pen = newPen(wide, height);
    shadowed(pen, { color: faded('#4a3a98', 0.28), blur: 6, down: 2 }, () => {
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [wide * 0.5, height],
        isHers ? ['#b5a2fa', '#8b76e4', '#6f5bd0'] : ['#ffffff', '#fbf9ff', '#eae4fb'],
      );
      pen.fill(roundRect(5, 3, wide - 10, height - 12, 22));
    });
    const middle = (height - 6) / 2;
    lines.forEach((line, i) =>
      write(pen, line, 32, middle + (i - (lines.length - 1) / 2) * size * 1.5, {
        size,
        font: fonts.sans,
        align: 'left',
        color: isHers ? '#ffffff' : colours.text,
      }),
    );
    return pen.canvas;
  };
