/** Text in pictures: plain letters, and titles in brush letters. */
import { withSavedPen, type Pen } from '../../draw/canvas';
import { colours, faded, tones } from '../../draw/colours';
import { circle, spark } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient, roundGradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { sketch } from './sketch';

interface Letters {
  size: number;
  color?: string | readonly string[];
  font?: string;
  align?: 'left' | 'center' | 'right';
  /** The colour of an outline that keeps the letters readable on any background. */
  edge?: string;
}

/** Writes a line of text. `y` is the middle of the line. */
export function write(pen: Pen, text: string, x: number, y: number, letters: Letters): void {
  const { size, color = colours.text, font = fonts.sansBold, align = 'center', edge } = letters;
  pen.font = `${size}px ${font}`;
  pen.textAlign = align;
  pen.textBaseline = 'middle';
  if (edge) {
    pen.strokeStyle = edge;
    pen.lineWidth = Math.min(8, size * 0.17);
    pen.strokeText(text, x, y);
  }
  pen.fillStyle = typeof color === 'string' ? color : gradient(pen, [0, y - size / 2], [0, y + size / 2], color);
  pen.fillText(text, x, y);
}

const faces = {
  moon: { face: ['#ffffff', '#f1eaff', '#b3a2f5'], glow: '#8f7df5' },
  reward: { face: ['#ffffff', '#fff0c8', '#f2b866'], glow: '#ffb56b' },
  rose: { face: ['#ffffff', '#ffe3ee', '#ff9dbb'], glow: '#ff8fb0' },
  pale: { face: ['#ffffff', '#f6f3ff', '#d5c8ff'], glow: '#cbc0fb' },
  quiet: { face: ['#ffffff', '#f2f1fa', '#c9c8da'], glow: '#a1a0c8' },
} as const;

interface WordArt {
  look?: keyof typeof faces;
  /** Whether the letters have a golden edge. Small labels are clearer without one. */
  goldEdge?: boolean;
  sparks?: boolean;
}

/** Draws a title in brush letters, slightly tilted by turns. `x` and `y` are its middle. All outlines lie below all letters. */
export function paintWordArt(pen: Pen, text: string, x: number, y: number, size: number, options: WordArt = {}): void {
  const { look = 'moon', goldEdge = size >= 50, sparks = size >= 50 } = options;
  const { face, glow } = faces[look];
  const letters = Array.from(text, (letter, i) => ({
    letter,
    size: size * (i % 2 ? 0.94 : 1.12),
    lift: i % 2 ? 0.05 : -0.03,
    turn: i % 2 ? 0.035 : -0.035,
  }));
  const width = letters.reduce((sum, { size }) => sum + size * 0.9, 0);
  const each = (draw: (letter: string, size: number) => void): void => {
    let left = x - width / 2;
    for (const { letter, size: own, lift, turn } of letters) {
      withSavedPen(pen, () => {
        pen.translate(left + own * 0.45, y + size * lift);
        pen.rotate(turn);
        pen.font = `${own}px ${fonts.brush}`;
        pen.textAlign = 'center';
        pen.textBaseline = 'middle';
        draw(letter, own);
      });
      left += own * 0.9;
    }
  };

  withSavedPen(pen, () => {
    pen.strokeStyle = tones.night[2];
    pen.lineWidth = size * 0.2;
    pen.shadowColor = faded(glow, 0.95);
    pen.shadowBlur = size * 0.3;
    each(letter => pen.strokeText(letter, 0, 0));
    pen.shadowColor = 'transparent';
    each(letter => pen.strokeText(letter, 0, size * 0.025));
  });
  if (goldEdge)
    each((letter, own) => {
      pen.strokeStyle = gradient(pen, [0, -own / 2], [0, own / 2], tones.goldLine);
      pen.lineWidth = size * 0.06;
      pen.strokeText(letter, 0, 0);
    });
  each((letter, own) => {
    pen.fillStyle = gradient(pen, [0, -own * 0.46], [0, own * 0.46], face);
    pen.fillText(letter, 0, 0);
  });
  if (!sparks) return;
  sparkle(pen, x - width / 2 - size * 0.04, y - size * 0.42, size * 0.2);
  sparkle(pen, x + width / 2 - size * 0.05, y + size * 0.34, size * 0.15, '#fff3d2');
  sparkle(pen, x + width * 0.18, y - size * 0.56, size * 0.11);
}

export const wordArt = (width: number, height: number, text: string, size: number, options?: WordArt): Recipe =>
  sketch(width, height, pen => paintWordArt(pen, text, width / 2, height / 2, size, options));

/** The characters from which the game puts numbers together, each in a column of its own. */
export const digits = (characters: string, { width, height, look }: { width: number; height: number; look: keyof typeof faces }): Recipe =>
  sketch(width * characters.length, height, pen =>
    Array.from(characters).forEach((character, i) => {
      const { face } = faces[look];
      write(pen, character, (i + 0.5) * width, height * 0.48, {
        size: height * 0.86,
        font: fonts.serifBold,
        color: face,
        edge: tones.night[2],
      });
    }),
  );

/** Draws a bright star with four tips and a glow. */
export function sparkle(pen: Pen, x: number, y: number, radius: number, color = '#ffffff'): void {
  pen.fillStyle = roundGradient(pen, [x, y], radius * 1.3, [faded(color, 0.75), faded(color, 0)]);
  pen.fill(circle(x, y, radius * 1.3));
  pen.fillStyle = color;
  pen.fill(spark(x, y, radius));
}
