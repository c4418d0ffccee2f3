/** The icons of the currencies, which can be told apart at a size of 30 points. */
import { clipped, shadowed, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, crescent, ellipse, pointsOf, polygon, spark, type Line, type Point } from '../../draw/curves';
import { gradient, roundGradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { drawOutlined, drawGlyph, type Emoji } from './icons';
import { sketch } from './sketch';

/** Icons that are drawn here, in a square from -1 to 1. */
const own = {
  catCoin: (pen: Pen): void => {
    pen.fillStyle = gradient(pen, [0, -1], [0, 1], ['#fff3c4', '#f2bd62', '#b9762f']);
    pen.fill(circle(0, 0, 0.92));
    pen.lineWidth = 0.075;
    pen.strokeStyle = '#8a5526';
    pen.stroke(circle(0, 0, 0.92));
    pen.strokeStyle = faded('#fffae1', 0.85);
    pen.stroke(circle(0, 0, 0.73));
    paintPaw(pen, '#a4632a');
  },
  shard: (pen: Pen): void => {
    facets(pen, '-0.15,-0.95 0.42,-0.28 0.2,0.92 -0.42,0.3', ['#e6f7ff', '#8fd0f0', '#4a7fc0']);
    facets(pen, '0.62,-0.7 0.86,-0.3 0.7,0.16 0.5,-0.2', ['#f4fbff', '#a6dcf4', '#5b8fca']);
    facets(pen, '-0.7,0.1 -0.5,0.42 -0.62,0.82 -0.86,0.46', ['#f4fbff', '#a6dcf4', '#5b8fca']);
  },
  memoryCrystal: (pen: Pen): void =>
    facets(pen, '0,-0.98 0.62,-0.36 0.5,0.56 0,0.96 -0.5,0.56 -0.62,-0.36', ['#ffe9fb', '#d58df0', '#7d3fa8']),
  moonStone: (pen: Pen): void => paintMoonStone(pen, '#4b4aa0'),
};

/** Draws a moonstone. Each hero has one in his own colour. */
function paintMoonStone(pen: Pen, color: string): void {
  pen.fillStyle = roundGradient(pen, [-0.25, -0.3], 1.5, [mix(color, '#ffffff', 0.4), color, mix(color, '#14132c', 0.55)]);
  pen.fill(circle(0, 0, 0.92));
  pen.lineWidth = 0.09;
  pen.strokeStyle = gradient(pen, [-1, -1], [1, 1], ['#fff3d2', '#d8b273', '#fbe7b8', '#b98f52']);
  pen.stroke(circle(0, 0, 0.9));
  pen.fillStyle = gradient(pen, [-0.5, -0.5], [0.5, 0.6], ['#ffffff', '#ffe9b8']);
  pen.fill(crescent(0, 0, 0.5));
  pen.fill(spark(0.38, -0.3, 0.26));
}

const emojis = {
  diamond: 'gem-stone',
  sand: 'hourglass-not-done',
  grass: 'herb',
  power: 'high-voltage',
  yarn: 'yarn',
  ticket: 'ticket',
  affection: 'sparkling-heart',
  mental: 'glowing-star',
  activity: 'sun',
  mood: 'smiling-cat-with-heart-eyes',
} satisfies Record<string, Emoji>;

export type Currency = keyof typeof own | keyof typeof emojis | 'feather';

function paintPaw(pen: Pen, color: string): void {
  pen.fillStyle = color;
  pen.fill(ellipse(0, 0.2, 0.32, 0.27));
  for (const [x, y] of [
    [-0.42, -0.08],
    [-0.17, -0.36],
    [0.17, -0.36],
    [0.42, -0.08],
  ] as const)
    pen.fill(ellipse(x, y, 0.12, 0.155));
}

/** Draws a cut gem, of which every second facet is lit. */
function facets(pen: Pen, line: Line, [light, middle, dark]: readonly [string, string, string]): void {
  const corners = pointsOf(line);
  const outline = polygon(corners);
  const heart: Point = [average(corners, 0) + 0.04, average(corners, 1) - 0.12];
  pen.fillStyle = middle;
  pen.fill(outline);
  clipped(pen, outline, () =>
    corners.forEach((corner, i) => {
      pen.fillStyle = [mix(light, middle, 0.2), middle, mix(middle, dark, 0.45), mix(middle, dark, 0.8)][i % 4]!;
      pen.fill(polygon([corner, corners[(i + 1) % corners.length]!, heart]));
    }),
  );
  pen.lineWidth = 0.07;
  pen.strokeStyle = dark;
  pen.stroke(outline);
  pen.fillStyle = '#ffffff';
  pen.fill(spark(heart[0] - 0.12, heart[1] - 0.2, 0.2));
}

const average = (points: readonly Point[], axis: 0 | 1): number => points.reduce((sum, point) => sum + point[axis], 0) / points.length;

export function paintCurrency(pen: Pen, name: Currency, x: number, y: number, size: number): void {
  if (name === 'feather') return drawGlyph(pen, 'feather', x, y, size, ['#ffffff', '#d8cbff', '#8f7df5']);
  if (name in emojis) return drawOutlined(pen, emojis[name as keyof typeof emojis], x, y, size);
  pen.save();
  pen.translate(x, y);
  pen.scale(size / 2, size / 2);
  own[name as keyof typeof own](pen);
  pen.restore();
}

export const moonStone = (color: string, size: number): Recipe =>
  sketch(size, size, pen => {
    pen.translate(size / 2, size / 2);
    pen.scale(size * 0.46, size * 0.46);
    paintMoonStone(pen, color);
  });

export const currency = (name: Currency, size: number): Recipe =>
  sketch(size, size, pen =>
    shadowed(pen, { color: faded('#1e1846', 0.5), blur: size * 0.05, down: size * 0.025 }, () =>
      paintCurrency(pen, name, size / 2, size * 0.49, size * 0.9),
    ),
  );
