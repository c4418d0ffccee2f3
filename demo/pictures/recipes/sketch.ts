import { picture, type Pen } from '../../draw/canvas';
import type { CanvasGradient } from '@napi-rs/canvas';
import { tones } from '../../draw/colours';
import { gradient } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';

/** A recipe for a picture with this size. The picture is drawn only when the recipe is run. */
export const sketch =
  (width: number, height: number, draw: (pen: Pen) => void): Recipe =>
  () =>
    picture(width, height, draw);

export type Box = readonly [x: number, y: number, width: number, height: number];

export const inside = ([x, y, width, height]: Box, by: number): Box => [x + by, y + by, width - 2 * by, height - 2 * by];

/** The gradient of all thin golden lines, bright at two corners. */
export const gold = (pen: Pen, [x, y, width, height]: Box): CanvasGradient =>
  gradient(pen, [x, y], [x + width, y + height], tones.goldLine);

export const downwards = (pen: Pen, [x, y, , height]: Box, stops: readonly string[]): CanvasGradient =>
  gradient(pen, [x, y], [x, y + height], stops);
