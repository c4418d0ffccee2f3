/** Lights a drawn person as the place does: skin, hair and clothes get the same colours, so that the person fits the background. */
import { newPen, scaleOf, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import type { Point } from '../draw/curves';
import { rim, sheet, tint } from '../draw/layers';
import { roundGradient } from '../draw/light';

interface Lamp {
  from: Point;
  reach: number;
  /** The colours near the lamp, half way, and far from it. */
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
  /** Where the light comes from: -1 is the left, 1 the right. */
  side: -1 | 1;
  /** The colours that white takes on the lit side, and on the side away from the light. */
  near: string;
  far: string;
  /** The colours along the outline, on the lit side and on the other one. */
  edge: string;
  back: string;
}

/**
 * Lights the person on the pen's canvas, which must show nothing else. The pen still stands where the person was drawn: at the middle of
 * the upper edge.
 */
export function lightUp(pen: Pen, { side, near, far, edge, back }: Light): void {
  const [figure, scale] = [pen.canvas, scaleOf(pen)];
  shadeFarSide(figure, far, side, scale);
  // Brightens the lit side.
  tint(figure, 'overlay', own => {
    own.fillStyle = roundGradient(own, [side * 240, 160], 760, [faded(mix(edge, '#ffffff', 0.8), 0.24), faded(edge, 0)]);
    own.fillRect(-4000, -4000, 8000, 8000);
  });
  const rims = side < 0 ? ([edge, back] as const) : ([back, edge] as const);
  // The light along the outline grows more slowly than the figure, or a close-up would glow all round.
  lighten(figure, { from: [side * 460, 120], reach: 1700, tones: [near, mix('#ffffff', far, 0.07), far], rims }, scale ** 0.6 / 1.2);
}

/** Darkens the side away from the light. The shadow is soft, so it is drawn at a quarter of the size. */
function shadeFarSide(figure: Picture, color: string, side: -1 | 1, scale: number): void {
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

/** Draws the soft shadow of an arm or a thing on the figure behind it, but not on the background. */
export function shadeBelow(pen: Pen, draw: (pen: Pen) => void): void {
  const [thing, scale] = [sheet(pen, draw), scaleOf(pen)];
  withSavedPen(pen, () => {
    pen.resetTransform();
    pen.globalCompositeOperation = 'source-atop';
    pen.shadowColor = faded('#1a1636', 0.6);
    pen.shadowBlur = 34 * scale;
    // Only the shadow falls on the canvas; the thing itself is drawn outside.
    pen.shadowOffsetX = thing.width;
    pen.shadowOffsetY = 18 * scale;
    pen.drawImage(thing, -thing.width, 0);
  });
}
