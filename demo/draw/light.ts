/** Gradients, and the light that falls on things. Nothing in the game is one flat colour. */
import type { CanvasGradient } from '@napi-rs/canvas';
import { apart, newPen, type Pen, type Picture } from './canvas';
import { colours, faded } from './colours';
import type { Point } from './curves';

/** A colour, or a colour with its place from 0 to 1. Those without a place are spread evenly. */
export type Stop = string | readonly [at: number, color: string];

export function gradient(pen: Pen, [x0, y0]: Point, [x1, y1]: Point, stops: readonly Stop[]): CanvasGradient {
  return withStops(pen.createLinearGradient(x0, y0, x1, y1), stops);
}

/** From the middle outwards. */
export function roundGradient(pen: Pen, [x, y]: Point, radius: number, stops: readonly Stop[]): CanvasGradient {
  return withStops(pen.createRadialGradient(x, y, 0, x, y, radius), stops);
}

function withStops(made: CanvasGradient, stops: readonly Stop[]): CanvasGradient {
  stops.forEach((stop, i) => (typeof stop === 'string' ? made.addColorStop(i / (stops.length - 1), stop) : made.addColorStop(...stop)));
  return made;
}

/** Light is added to what is there: a lamp, the moon, a window. */
export function glow(pen: Pen, at: Point, radius: number, color: string, strength = 1): void {
  pen.save();
  pen.globalCompositeOperation = 'screen';
  pen.fillStyle = roundGradient(pen, at, radius, [
    [0, faded(color, strength)],
    [0.35, faded(color, strength * 0.45)],
    [1, faded(color, 0)],
  ]);
  pen.fillRect(at[0] - radius, at[1] - radius, radius * 2, radius * 2);
  pen.restore();
}

interface Rim {
  color?: string;
  alpha?: number;
  /** Where the light comes from: -1 the left, 1 the right. */
  side?: -1 | 1;
  /** 1 is a fine line as of moonlight, 2 the broad soft edge of a lamp near by. */
  width?: number;
  /** Pixels a point. */
  scale?: number;
}

/** Lays a thin light along the outline of what a picture shows, as if a lamp stood behind it. */
export function lightRim(image: Picture, { color = colours.moonlight, alpha = 0.55, side = -1, width = 1, scale = 1 }: Rim = {}): void {
  const edge = newPen(image.width, image.height);
  // The silhouette, without itself moved further away from the light, leaves the edge that the light reaches.
  edge.drawImage(image, -1.5 * scale * side, scale);
  edge.globalCompositeOperation = 'destination-out';
  edge.filter = `blur(${scale * width}px)`;
  edge.drawImage(image, -4.2 * scale * side * width, 2.8 * scale);
  edge.filter = 'none';
  edge.globalCompositeOperation = 'source-in';
  edge.fillStyle = faded(color, alpha);
  edge.fillRect(0, 0, image.width, image.height);

  const pen = image.getContext('2d');
  apart(pen, () => {
    pen.resetTransform();
    pen.globalCompositeOperation = 'source-atop';
    pen.drawImage(edge.canvas, 0, 0);
  });
}
