import type { Container } from 'pixi.js';

export interface Point {
  x: number;
  y: number;
}

/** A rectangle [x, y, width, height] or a circle [x, y, radius], in the node's coordinates. */
export type Area = readonly [number, number, number, number] | readonly [number, number, number];

/** Top, right, bottom, left. */
export type Sides = readonly [number, number, number, number];

/** Parses "top,right,bottom,left", or one number for all sides. */
export function sidesOf(text: string): Sides {
  const [top = 0, right = top, bottom = top, left = right] = text.split(',').map(Number);
  return [top, right, bottom, left];
}

/** The part of the free space that comes before an aligned text. */
export const BEFORE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

export function isWithin([x, y, third, height]: Area, at: Point): boolean {
  if (height === undefined) return Math.hypot(at.x - x, at.y - y) <= third;
  return at.x >= x && at.y >= y && at.x < x + third && at.y < y + height;
}

// Conversions between the coordinates of a display object and its parent. The renderer has such functions too, but their results are only
// up to date while it draws.

export function toParent({ position, scale, pivot, skew, rotation }: Container, { x, y }: Point): Point {
  const px = (x - pivot.x) * scale.x;
  const py = (y - pivot.y) * scale.y;
  return {
    x: position.x + Math.cos(rotation + skew.y) * px - Math.sin(rotation - skew.x) * py,
    y: position.y + Math.sin(rotation + skew.y) * px + Math.cos(rotation - skew.x) * py,
  };
}

export function fromParent({ position, scale, pivot, skew, rotation }: Container, { x, y }: Point): Point {
  const dx = x - position.x;
  const dy = y - position.y;
  if (!rotation && !skew.x && !skew.y) return { x: dx / scale.x + pivot.x, y: dy / scale.y + pivot.y };
  const a = Math.cos(rotation + skew.y) * scale.x;
  const b = Math.sin(rotation + skew.y) * scale.x;
  const c = -Math.sin(rotation - skew.x) * scale.y;
  const d = Math.cos(rotation - skew.x) * scale.y;
  const det = a * d - b * c;
  return { x: (d * dx - c * dy) / det + pivot.x, y: (a * dy - b * dx) / det + pivot.y };
}
