/**
 * Drawing on a canvas in plain Node.js. A recipe gets a pen and draws in points; the scale of the canvas decides
 * how many pixels that makes. Lines and shapes are in curves.ts, colours in colours.ts, light and shade in light.ts.
 */
import { createCanvas, loadImage, type Canvas, type Path2D, type SKRSContext2D } from '@napi-rs/canvas';

export type Picture = Canvas;
export type Pen = SKRSContext2D;

/** A pen on an empty canvas of so many points. The picture itself is `pen.canvas`. */
export function newPen(width: number, height: number, scale = 1): Pen {
  const pen = createCanvas(Math.ceil(width * scale), Math.ceil(height * scale)).getContext('2d');
  pen.scale(scale, scale);
  pen.lineJoin = pen.lineCap = 'round';
  pen.imageSmoothingQuality = 'high';
  return pen;
}

/** A finished picture in one call: `picture(96, 96, pen => …)`. */
export function picture(width: number, height: number, draw: (pen: Pen) => void, scale = 1): Picture {
  const pen = newPen(width, height, scale);
  draw(pen);
  return pen.canvas;
}

/** Whatever `draw` changes at the pen (colours, position, clipping) is undone afterwards. */
export function apart(pen: Pen, draw: () => void): void {
  pen.save();
  draw();
  pen.restore();
}

export function clipped(pen: Pen, shape: Path2D, draw: () => void): void {
  apart(pen, () => {
    pen.clip(shape);
    draw();
  });
}

/** The radius is in points. Filters know nothing of the pen's scale, so it is taken into account here. */
export function blurred(pen: Pen, radius: number, draw: () => void): void {
  apart(pen, () => {
    pen.filter = `blur(${radius * scaleOf(pen)}px)`;
    draw();
  });
}

/** Draws with a shadow that falls straight down. */
export function shadowed(pen: Pen, { color, blur, down = 0 }: { color: string; blur: number; down?: number }, draw: () => void): void {
  apart(pen, () => {
    pen.shadowColor = color;
    pen.shadowBlur = blur * scaleOf(pen);
    pen.shadowOffsetY = down * scaleOf(pen);
    draw();
  });
}

export function scaleOf(pen: Pen): number {
  const { a, b } = pen.getTransform();
  return Math.hypot(a, b);
}

export { createCanvas, loadImage };
