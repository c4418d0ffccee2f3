/** A phone that is held upright, and the messages on it. */
import { clipped, newPen, shadowed, type Pen } from '../../draw/canvas';
import { colours, faded } from '../../draw/colours';
import { circle, crescent, roundRect, shape } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { write } from './letters';
import { sketch, type Box } from './sketch';

/** Draws the body of a phone. `screen` draws the content of its screen, whose upper left corner is 0,0. */
export function paintPhone(pen: Pen, [x, y, width, height]: Box, screen: (width: number, height: number) => void): void {
  // The shadow belongs to the outer body alone. The dark frame is painted over it afterwards, 5
  // further in, and leaves the gradient visible as a thin rim.
  shadowed(pen, { color: faded(colours.shadow, 0.75), blur: 22, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [x, y], [x + width, y + height], ['#d9d2fb', '#8f86c8', '#5b5296', '#b7aee8']);
    pen.fill(roundRect(x, y, width, height, 44));
  });
  pen.fillStyle = '#191734';
  pen.fill(roundRect(x + 5, y + 5, width - 10, height - 10, 40));
  // The screen lies 14 inside the body on each side, so the 384 by 682 phone of chatPhone gives
  // its content 356 by 654.
  const inner: Box = [x + 14, y + 14, width - 28, height - 28];
  // The clip is set in the coordinates of the body, and then the origin moves to the corner of the
  // screen. The bar painted below uses x and y of the body again, so it relies on this shift
  // ending with the clip.
  clipped(pen, roundRect(...inner, 32), () => {
    pen.translate(inner[0], inner[1]);
    screen(inner[2], inner[3]);
  });
  // This bar comes after the screen because it has to cover the content. It reaches from y + 12 to
  // y + 30, so the top 16 points in the middle of the screen are hidden.
  pen.fillStyle = '#191734';
  pen.fill(roundRect(x + width / 2 - 44, y + 12, 88, 18, 9));
}

export const dusk = (pen: Pen, width: number, height: number): void => {
  // The background fills the whole area that paintPhone passes in, so it has to come before the
  // glow and the crescent.
  pen.fillStyle = gradient(pen, [0, 0], [width * 0.4, height], ['#2b2c66', '#5a4f9c', '#9a6ea8', '#e09a9c']);
  pen.fillRect(0, 0, width, height);
  glow(pen, [width * 0.82, height * 0.9], 190, '#ffe9b8', 0.5);
  pen.fillStyle = faded('#fff3cf', 0.9);
  pen.fill(crescent(width * 0.82, height * 0.93, 17));
};

export const paper = (pen: Pen, width: number, height: number): void => {
  pen.fillStyle = gradient(pen, [0, 0], [width * 0.5, height], ['#fbf9ff', '#ece7fd', '#d9cff6']);
  pen.fillRect(0, 0, width, height);
};

/** Breaks a text into lines with this maximum width. */
function linesOf(text: string, size: number, width: number): string[] {
  // This canvas serves for measuring alone. Its font has to match the one used for writing, or the
  // lines break at the wrong width.
  const pen = newPen(1, 1);
  pen.font = `${size}px ${fonts.sans}`;
  const lines = [''];
  for (const letter of text) {
    // Breaks fall between letters, not words. With letters 21 wide and a width of 254, twelve take
    // 252 and the thirteenth starts a new line. The listed punctuation marks stay on the full line
    // instead of opening the next, so a line can exceed the width a little. An empty text still
    // gives one empty line.
    if (pen.measureText(lines.at(-1)! + letter).width > width && !/[，。！？]/.test(letter)) lines.push('');
    lines[lines.length - 1] += letter;
  }
  return lines;
}

const SIZE = 21;
const LINE = 29;

/** A message, as wide as its text: violet from the heroine, white from the hero. */
export const message =
  (text: string, isHers: boolean): Recipe =>
  () => {
    const lines = linesOf(text, SIZE, 254);
    const measure = newPen(1, 1);
    measure.font = `${SIZE}px ${fonts.sans}`;
    // The longest line gets 18 points of padding on both sides. The maximum has a value even for
    // an empty text, because linesOf returns at least one line.
    const wide = Math.max(...lines.map(line => measure.measureText(line).width)) + 36;
    const pen = newPen(wide + 12, lines.length * LINE + 26);
    // The 9 free points are on the side of the tail, right for her and left for him. Two lines
    // give a body of 2 * 29 + 16 = 74 in a canvas of 84.
    const body = roundRect(isHers ? 3 : 9, 3, wide, lines.length * LINE + 16, 20);
    shadowed(pen, { color: faded('#4a3a98', 0.3), blur: 6, down: 2 }, () => {
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [wide * 0.6, 60],
        isHers ? ['#b5a2fa', '#8b76e4', '#6f5bd0'] : ['#ffffff', '#fbf9ff', '#efe9fd'],
      );
      pen.fill(body);
      // The tail starts 2 points inside the edge of the body, so no gap shows, and ends 9 points
      // further out. The signs below mirror the same curve for the other side.
      const x = isHers ? wide + 1 : 11;
      pen.fill(
        shape(
          `M ${x - (isHers ? 12 : -12)},8 Q ${x},8 ${x + (isHers ? 9 : -9)},3 Q ${x + (isHers ? 5 : -5)},18 ${x - (isHers ? 3 : -3)},26 Z`,
        ),
      );
    });
    // The lines are centred on the body: a single one sits at 11 + 14.5 = 25.5, the middle between
    // 3 and 48.
    lines.forEach((line, i) =>
      write(pen, line, isHers ? 21 : 27, 11 + LINE * (i + 0.5), {
        size: SIZE,
        font: fonts.sans,
        align: 'left',
        color: isHers ? '#ffffff' : colours.text,
      }),
    );
    return pen.canvas;
  };

/** Three dots, which show that the hero is typing. */
export const typing: Recipe = sketch(92, 52, pen => {
  shadowed(pen, { color: faded('#4a3a98', 0.3), blur: 6, down: 2 }, () => {
    pen.fillStyle = '#ffffff';
    pen.fill(roundRect(9, 3, 76, 42, 20));
  });
  pen.fillStyle = '#a1a0c8';
  for (const x of [30, 47, 64]) pen.fill(circle(x, 24, 5));
});

/** A reply that the player can choose. */
export const offer = (text: string): Recipe =>
  sketch(300, 48, pen => {
    shadowed(pen, { color: faded('#4a3a98', 0.35), blur: 5, down: 2 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [0, 48], ['#ffffff', '#f1efff', '#d9d5f6']);
      pen.fill(roundRect(4, 3, 292, 40, 20));
    });
    // The outline is drawn outside the shadowed block, so it casts no second shadow.
    pen.lineWidth = 1.4;
    pen.strokeStyle = '#9787ec';
    pen.stroke(roundRect(4, 3, 292, 40, 20));
    write(pen, text, 150, 23, { size: 20, color: '#5d52a4' });
  });

/** The name of the person to whom the heroine writes. */
export const addressee = (name: string): Recipe =>
  sketch(322, 44, pen => {
    write(pen, name, 161, 20, { size: 25, font: fonts.serifBold });
    // Both ends use the same gold with no opacity, so the line fades out without changing its hue.
    pen.fillStyle = gradient(pen, [0, 0], [322, 0], [faded('#b98f52', 0), '#d8b273', faded('#b98f52', 0)]);
    pen.fillRect(0, 40, 322, 1.6);
  });

/** The input line, with the send button. */
export const sendBar: Recipe = sketch(322, 46, pen => {
  pen.fillStyle = '#ffffff';
  pen.fill(roundRect(2, 3, 242, 38, 19));
  pen.lineWidth = 1.4;
  pen.strokeStyle = '#b4a6ee';
  pen.stroke(roundRect(2, 3, 242, 38, 19));
  shadowed(pen, { color: faded('#4a3a98', 0.4), blur: 5, down: 2 }, () => {
    // The button spans 250 to 318, which puts its label at 284. The field ends at 244 and leaves a
    // gap of 6.
    pen.fillStyle = gradient(pen, [250, 0], [318, 44], ['#ffd3de', '#f58fa8', '#de6488']);
    pen.fill(roundRect(250, 3, 68, 38, 19));
  });
  write(pen, '发送', 284, 23, { size: 19, color: '#ffffff' });
});

export const tray = (height: number): Recipe =>
  sketch(322, height, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded('#9787ec', 0.34), faded('#7563cf', 0.2)]);
    pen.fill(roundRect(0, 0, 322, height, 18));
  });

/**
 * The box leaves 12 points below the phone and 2 above, since the shadow falls downwards.
 */
export const chatPhone: Recipe = sketch(400, 696, pen => paintPhone(pen, [8, 2, 384, 682], (width, height) => paper(pen, width, height)));
