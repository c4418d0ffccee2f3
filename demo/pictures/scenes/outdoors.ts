/** The parts of outdoor views, also of those through windows: sky, moon, clouds, cities and light. */
import { blurred, clipped, withSavedPen, type Pen } from '../../draw/canvas';
import { channels, faded, fromChannels } from '../../draw/colours';
import { circle, ellipse, pointsOf, polygon, roundRect, type Line, type Point } from '../../draw/curves';
import { glow, gradient, roundGradient, sun, type Stop } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import type { Box } from '../recipes/sketch';

/** Darkens a bright colour. Rendered scenes are brightened afterwards, which would turn such a colour white. */
const exposed = (color: string): string => fromChannels(channels(color).map(value => 255 * (value / 255) ** 2.38));
const byDay = {
  sky: ['#86aede', '#aecaec', '#d4e2f0', '#e9eef2'].map(exposed),
  morning: ['#8fb0e4', '#c6c8ea', '#f4cfd0', '#ffe6c4'].map(exposed),
  covered: ['#8e9aac', '#a6b0be', '#bcc5ce', '#d0d6da'].map(exposed),
  houses: ['#a3b2cc', '#c4cede'].map(exposed) as [string, string],
  near: ['#8797ba', '#adb9d0'].map(exposed) as [string, string],
  glass: exposed('#d8e8f6'),
  cloud: exposed('#f8fbff'),
};

export function sky(pen: Pen, [x, y, width, height]: Box, colors: readonly string[], { stars = 60, seed = 3 } = {}): void {
  if (sun.up && sun.isCovered) return cloudCover(pen, [x, y, width, height], seed);
  if (sun.up) {
    pen.fillStyle = gradient(pen, [0, y], [0, y + height], sun.isLow ? byDay.morning : byDay.sky);
    pen.fillRect(x, y, width, height);
    cumulus(pen, [x, y, width, height], seed);
    return;
  }
  pen.fillStyle = gradient(pen, [0, y], [0, y + height], colors);
  pen.fillRect(x, y, width, height);
  if (sun.isCovered) return nightClouds(pen, [x, y, width, height], seed);
  const random = seededRandom(seed);
  for (let i = 0; i < stars; i++) {
    const radius = 0.5 + random() * 1.3;
    const at: Point = [x + random() * width, y + random() * height * 0.6];
    pen.fillStyle = faded('#ffffff', 0.25 + random() * 0.65);
    pen.fill(circle(...at, radius));
  }
}

/** Draws a closed cover of grey clouds, with longer darker parts. */
function cloudCover(pen: Pen, [x, y, width, height]: Box, seed: number): void {
  pen.fillStyle = gradient(pen, [0, y], [0, y + height], byDay.covered);
  pen.fillRect(x, y, width, height);
  banks(pen, [x, y, width, height], seed, [faded(byDay.covered[0]!, 0.5), faded(byDay.covered[3]!, 0.5)]);
}

/** Draws low clouds at night, lit by the lights of the town. */
const nightClouds = (pen: Pen, box: Box, seed: number): void => banks(pen, box, seed, [faded('#14163a', 0.34), faded('#8f88bc', 0.2)]);

function banks(pen: Pen, [x, y, width, height]: Box, seed: number, tones: readonly [dark: string, light: string]): void {
  const random = seededRandom(seed + 9);
  clipped(pen, roundRect(x, y, width, height, 0), () => {
    blurred(pen, height * 0.035, () => {
      for (let i = 0; i < 16; i++) {
        pen.fillStyle = tones[i % 2]!;
        const [u, v] = [x + random() * width, y + height * (0.05 + random() * 0.7)];
        pen.fill(ellipse(u, v, width * (0.1 + random() * 0.16), height * (0.02 + random() * 0.045)));
      }
    });
  });
}

/** Draws heaps of clouds with flat lower edges. */
function cumulus(pen: Pen, [x, y, width, height]: Box, seed: number): void {
  const random = seededRandom(seed + 5);
  clipped(pen, roundRect(x, y, width, height, 0), () => {
    for (let i = 0; i < 5; i++) {
      const [u, v, size] = [x + ((i + random() * 0.8) / 5) * width, y + height * (0.2 + random() * 0.5), height * (0.05 + random() * 0.07)];
      blurred(pen, size * 0.16, () => {
        for (let k = 0; k < 9; k++) {
          const [dx, rise] = [
            (k - 4) * size * 0.62 + (random() - 0.5) * size * 0.4,
            (1 - ((k - 4) / 4.6) ** 2) * size * (0.5 + random() * 0.5),
          ];
          pen.fillStyle = gradient(pen, [0, v - rise * 2], [0, v + size * 0.3], [faded(byDay.cloud, 0.95), faded(byDay.sky[2]!, 0.35)]);
          pen.fill(ellipse(u + dx, v - rise * 0.6, size * 0.66, rise + size * 0.16));
        }
      });
    }
  });
}

export function moon(pen: Pen, x: number, y: number, radius: number): void {
  if (sun.up || sun.isCovered) return;
  glow(pen, [x, y], radius * 5, '#cbc0fb', 0.75);
  glow(pen, [x, y], radius * 2.2, '#fff3cf', 0.5);
  pen.fillStyle = roundGradient(pen, [x - radius * 0.3, y - radius * 0.3], radius * 1.5, ['#fffdf2', '#ffeec4', '#e9cfa5']);
  pen.fill(circle(x, y, radius));
  pen.fillStyle = faded('#d6b496', 0.28);
  for (const [u, v, size] of [
    [-0.3, 0.1, 0.22],
    [0.25, -0.25, 0.15],
    [0.2, 0.35, 0.2],
    [-0.1, -0.45, 0.1],
  ] as const)
    pen.fill(circle(x + u * radius, y + v * radius, size * radius));
}

/** Draws long soft streaks of cloud, each given by its middle, half its length and half its height. */
export const clouds = (pen: Pen, color: string, streaks: readonly Box[]): void =>
  blurred(pen, 8, () => {
    pen.fillStyle = color;
    for (const streak of streaks) pen.fill(ellipse(...streak));
  });

interface City {
  seed: number;
  /** The colours of the houses, from their roofs to the ground. */
  tones: readonly [roof: string, ground: string];
  windows: readonly string[];
  heights: readonly [lowest: number, highest: number];
  /** The share of lit windows. */
  awake?: number;
}

/** Draws a row of houses between two x positions, which stand on a line. */
export function city(
  pen: Pen,
  from: number,
  to: number,
  ground: number,
  { seed, tones: asleep, windows: lit, heights: [lowest, highest], awake = 0.4 }: City,
): void {
  const tones = sun.up ? (awake > 0.28 ? byDay.near : byDay.houses) : asleep;
  const windows = sun.up ? [byDay.glass] : lit;
  const random = seededRandom(seed);
  for (let x = from; x < to;) {
    const width = 34 + random() * 54;
    const height = lowest + random() * (highest - lowest);
    const roof = ground - height;
    pen.fillStyle = gradient(pen, [0, roof], [0, ground], tones);
    pen.fillRect(x, roof, width + 1, height);
    if (random() < 0.3) pen.fillRect(x + width / 2 - 1.5, roof - 24, 3, 24);
    for (let u = 6; u < width - 8; u += 9)
      for (let v = 9; v < height - 8; v += 12) {
        if (random() >= awake) continue;
        pen.fillStyle = faded(windows[Math.floor(random() * windows.length)]!, 0.35 + 0.6 * random());
        pen.fillRect(x + u, roof + v, 4.5, 6);
      }
    x += width + (random() < 0.3 ? 8 : 0);
  }
}

interface Bokeh {
  colors: readonly string[];
  sizes: readonly [smallest: number, largest: number];
  seed?: number;
  strength?: number;
}

/** Draws distant lights out of focus. */
export function bokeh(
  pen: Pen,
  count: number,
  [x, y, width, height]: Box,
  { colors, sizes: [smallest, largest], seed = 1, strength = 0.5 }: Bokeh,
): void {
  if (sun.up) return;
  const random = seededRandom(seed);
  pen.save();
  pen.globalCompositeOperation = 'screen';
  for (let i = 0; i < count; i++) {
    const radius = smallest + (largest - smallest) * random() ** 2;
    const at: Point = [x + random() * width, y + random() * height];
    const color = colors[Math.floor(random() * colors.length)]!;
    const bright = strength * (0.35 + 0.65 * random());
    const disc: Stop[] = [
      [0, faded(color, bright * 0.55)],
      [0.8, faded(color, bright * 0.75)],
      [0.93, faded(color, bright)],
      [1, faded(color, 0)],
    ];
    pen.fillStyle = roundGradient(pen, at, radius, disc);
    pen.fill(circle(...at, radius));
  }
  pen.restore();
}

/** Draws a beam of light, bright at its source and transparent at its end. */
export function beam(pen: Pen, corners: Line, color: string, strength: number, softness = 18): void {
  if (sun.up) return;
  const heights = pointsOf(corners).map(([, y]) => y);
  blurred(pen, softness, () => {
    pen.globalCompositeOperation = 'screen';
    pen.fillStyle = gradient(pen, [0, Math.min(...heights)], [0, Math.max(...heights)], [faded(color, strength), faded(color, 0)]);
    pen.fill(polygon(corners));
  });
}

type Span = readonly [top: number, height: number];

/** Draws the reflection of what stands above water or a polished floor. */
export function reflect(
  pen: Pen,
  [top, height]: Span,
  [ground, depth]: Span,
  { strength, blur }: { strength: number; blur: number },
): void {
  const scale = pen.canvas.height / 720;
  withSavedPen(pen, () => {
    pen.globalAlpha = strength;
    pen.filter = `blur(${blur}px)`;
    pen.translate(0, ground + depth);
    pen.scale(1, -1);
    pen.drawImage(pen.canvas, 0, top * scale, pen.canvas.width, height * scale, 0, 0, 1560, depth);
  });
}

/** Draws a hill. `ridge` is its upper edge, from left to right. */
export function hill(pen: Pen, ridge: readonly Point[], ground: number, stops: readonly string[]): void {
  const land = polygon([...ridge, [ridge.at(-1)![0], ground], [ridge[0]![0], ground]]);
  const top = Math.min(...ridge.map(([, y]) => y));
  pen.fillStyle = gradient(pen, [0, top], [0, ground], stops);
  pen.fill(land);
}
