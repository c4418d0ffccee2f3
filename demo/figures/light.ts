/** The light of a place on whoever stands there: the same for skin, hair and cloth, so that it binds him to what is behind him. */
import { apart, newPen, scaleOf, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import type { Point } from '../draw/curves';
import { rim, sheet, tint } from '../draw/layers';
import { roundGradient } from '../draw/light';

export interface Lamp {
  from: Point;
  reach: number;
  /** Colours near the lamp, half way, and in the dark. */
  tones: readonly [near: string, middle: string, far: string];
  rims: readonly [left: string, right: string];
}

export function lighten(figure: Picture, { from, reach, tones: [near, middle, far], rims: [left, right] }: Lamp, scale: number): void {
  tint(figure, 'multiply', pen => {
    pen.fillStyle = roundGradient(pen, from, reach, [near, [0.45, middle], [1, far]]);
    pen.fillRect(from[0] - 4000, from[1] - 4000, 8000, 8000);
  });
  rim(figure, { color: left, alpha: 0.7, width: 1.3, scale: 1.5 * scale });
  rim(figure, { color: right, alpha: 0.55, side: 1, width: 1.7, scale: 1.5 * scale });
}

export interface Light {
  /** Where it comes from: -1 is our left, 1 our right. */
  side: -1 | 1;
  /** What it makes of white, and what white is on the side that it doesn't reach. */
  near: string;
  far: string;
  /** The edge that it draws along him, and the dark one on the other side. */
  edge: string;
  back: string;
}

/** The pen has drawn a person, and nothing else, and still stands at the middle of his upper edge. */
export function lightUp(pen: Pen, { side, near, far, edge, back }: Light): void {
  const [figure, scale] = [pen.canvas, scaleOf(pen)];
  turnAway(figure, far, side, scale);
  // What it reaches is brighter than by itself.
  tint(figure, 'overlay', own => {
    own.fillStyle = roundGradient(own, [side * 240, 160], 760, [faded(mix(edge, '#ffffff', 0.8), 0.24), faded(edge, 0)]);
    own.fillRect(-4000, -4000, 8000, 8000);
  });
  const rims = side < 0 ? ([edge, back] as const) : ([back, edge] as const);
  // An edge of light grows more slowly than the figure, or a face near by would glow all round.
  lighten(figure, { from: [side * 460, 120], reach: 1700, tones: [near, mix('#ffffff', far, 0.07), far], rims }, scale ** 0.6 / 1.2);
}

/** Whatever is round has a dark side: the outline, without itself moved towards the light. A quarter of the size, since it is soft. */
function turnAway(figure: Picture, color: string, side: -1 | 1, scale: number): void {
  const { width, height } = figure;
  const pen = newPen(width, height, 0.25);
  pen.drawImage(figure, 0, 0);
  pen.globalCompositeOperation = 'destination-out';
  pen.filter = `blur(${2.5 * scale}px)`;
  pen.drawImage(figure, side * 28 * scale, 0);
  pen.filter = 'none';
  pen.globalCompositeOperation = 'source-in';
  pen.fillStyle = faded(color, 0.7);
  pen.fillRect(0, 0, width, height);
  tint(figure, 'multiply', own => {
    own.resetTransform();
    own.drawImage(pen.canvas, 0, 0, width, height);
  });
}

/** The soft shadow of an arm or a thing before him: it falls on him, and on nothing else. */
export function shadeBelow(pen: Pen, draw: (pen: Pen) => void): void {
  const [thing, scale] = [sheet(pen, draw), scaleOf(pen)];
  apart(pen, () => {
    pen.resetTransform();
    pen.globalCompositeOperation = 'source-atop';
    pen.shadowColor = faded('#1a1636', 0.6);
    pen.shadowBlur = 34 * scale;
    // The thing itself stays beyond the edge of the canvas.
    pen.shadowOffsetX = thing.width;
    pen.shadowOffsetY = 18 * scale;
    pen.drawImage(thing, -thing.width, 0);
  });
}
