/**
 * Hair is a list of locks, drawn from the back to the front. A lock is a band round a smooth line: it grows out of the
 * hair above it without an edge, is widest in its upper half and ends in a point. The shine runs across all of them.
 */
import { apart, blurred, clipped, scaleOf, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { beside, inkLine, moved, pointsOf, ribbon, shape, smooth, type Line, type Point } from '../draw/curves';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Tones } from './tones';

interface LockShape {
  /** Share of the width at the root. */
  root?: number;
  /** Where along the lock it is widest, 0 to 1. */
  widest?: number;
  /** 1 is a sharp tip, below is blunter. */
  tip?: number;
}

/** Half of the greatest width, and the line from the root to the tip in head units. */
type Lock = readonly [width: number, line: Line, shape?: LockShape];

export interface HairOptions {
  /** The height at which the hair shines, in head units. Hair that lies across the head shines along each lock. */
  shine?: number | 'along' | 'none';
  seed?: number;
}

export interface Hair {
  /** The hair as a whole, in SVG path text. Its roundness is what one sees above the forehead. */
  mass: string;
  locks: readonly Lock[];
}

export function drawHair(pen: Pen, { mass, locks }: Hair, tones: Tones, { shine = 44, seed = 1 }: HairOptions = {}): void {
  const random = seededRandom(seed);
  const ribbons = locks.map(lock => ribbon(lock[1], halfWidth(lock)));
  const whole = [shape(mass), ...ribbons];
  pen.strokeStyle = tones.line;
  pen.lineWidth = 3.6;
  for (const path of whole) pen.stroke(path);
  pen.fillStyle = gradient(
    pen,
    [0, -30],
    [0, 180],
    [mix(tones.base, tones.light, 0.08), [0.4, tones.base], [1, mix(tones.base, tones.dark, 0.8)]],
  );
  for (const path of whole) pen.fill(path);

  locks.forEach((lock, i) => {
    fillLock(pen, lock, mix(tones.base, random() < 0.5 ? tones.dark : tones.light, random() * 0.1), tones);
    clipped(pen, ribbons[i]!, () => {
      shadeLock(pen, lock, tones, random);
      if (shine !== 'none') shineOn(pen, lock, tones, shine, random);
    });
    for (const side of [-1, 1]) inkLine(pen, part(along(lock, side), 0.32, 1), 1.6, faded(tones.line, 0.8), { end: 0.5 });
  });
}

/** What the hair keeps the light from. */
export function drawHairShadow(pen: Pen, { mass, locks }: Hair, color: string): void {
  pen.fillStyle = color;
  for (const path of [shape(mass), ...locks.map(lock => ribbon(lock[1], halfWidth(lock)))]) pen.fill(path);
}

function halfWidth([width, , { root = 0.55, widest = 0.42, tip = 0.9 } = {}]: Lock): (t: number) => number {
  return t =>
    width *
    (t < widest
      ? root + (1 - root) * Math.sin(((t / widest) * Math.PI) / 2)
      : Math.cos((((t - widest) / (1 - widest)) * Math.PI) / 2) ** tip);
}

/** A line that runs with the lock: 0 is its middle, 1 and -1 are its edges. */
function along(lock: Lock, across: number): Point[] {
  const half = halfWidth(lock);
  return beside(smooth(lock[1], 10), t => half(t) * across);
}

/** Part of a line from 0 to 1, with fewer points: whatever draws it smooths it again. */
function part(line: Point[], from: number, to: number): Point[] {
  const last = line.length - 1;
  const points = line.slice(Math.round(last * from), Math.round(last * to) + 1);
  return points.filter((_, i) => i % 4 === 0 || i === points.length - 1);
}

function fillLock(pen: Pen, lock: Lock, color: string, tones: Tones): void {
  const line = pointsOf(lock[1]);
  apart(pen, () => {
    // The shadow on the locks below fades in together with the lock, so that no root shows a seam.
    pen.shadowColor = faded(tones.dark, 0.9);
    pen.shadowBlur = 5 * scaleOf(pen);
    pen.shadowOffsetX = 1.5 * scaleOf(pen);
    pen.shadowOffsetY = 2 * scaleOf(pen);
    pen.fillStyle = gradient(pen, line[0]!, line.at(-1)!, [
      [0, faded(color, 0)],
      [0.22, color],
      [0.6, color],
      [1, mix(color, tones.dark, 0.7)],
    ]);
    pen.fill(ribbon(line, halfWidth(lock)));
  });
}

function shadeLock(pen: Pen, lock: Lock, tones: Tones, random: () => number): void {
  const [width] = lock;
  blurred(pen, 1.6, () => inkLine(pen, part(along(lock, -0.8), 0.2, 1), width * 0.55, faded(tones.dark, 0.55)));
  for (const across of width > 9 ? [-0.35, 0.25] : [0]) {
    inkLine(pen, part(along(lock, across), 0.3 + random() * 0.2, 0.95), 1.1, faded(tones.dark, 0.6));
  }
}

function shineOn(pen: Pen, lock: Lock, tones: Tones, shine: number | 'along', random: () => number): void {
  for (let across = -0.75; across <= 0.76; across += 3.4 / lock[0]) {
    const strand = along(lock, across);
    const length = 7 + random() * 12;
    const height = (random() - 0.5) * 10;
    const lit =
      shine === 'along'
        ? part(strand, 0.4 + (height - length) / 150, 0.4 + (height + length) / 150)
        : strand.filter(([x, y]) => Math.abs(y - shine - height - roundHead(x)) < length);
    if (lit.length > 2) inkLine(pen, lit, 2.6, faded(tones.light, 0.75));
  }
}

/** The shine bends down towards the sides of the head. */
const roundHead = (x: number): number => (x / 70) ** 2 * 22;

/** A ring of gold that holds a tail. */
export function drawHairBand(pen: Pen, line: Line): void {
  inkLine(pen, line, 17, '#6e4b2c', { start: 0.9, end: 0.9 });
  inkLine(pen, line, 13, '#e6c384', { start: 0.9, end: 0.9 });
  inkLine(
    pen,
    moved(line, (x, y) => [x, y - 3]),
    3.4,
    '#fff3cf',
    { start: 0.4, end: 0.4 },
  );
}
