/**
 * Places that she searches: seen from the front, so that whatever she can touch lies exactly where the game expects it. 100 points of
 * the stage are one unit, its middle is 0, and z goes away from the eye.
 */
import { newPen, type Picture } from '../draw/canvas';
import { colourNight } from '../pictures/scenes/light';
import { photograph, wide, high, type Setting } from '../pictures/scenes/photograph';
import type { Solid, Spot } from '../space/forms';
import { view } from '../space/view';
import { glowOf, tableEye } from './studio';

export const at = (x: number, y: number, z = 0): Spot => [(x - 780) / 100, (360 - y) / 100, z];

export const frontEye = tableEye(wide, high, [780, 360], 0);

export interface StageSet extends Omit<Setting, 'eye'> {
  /** The colour that the violet #5a5690 of all rooms becomes in this one. */
  night?: string;
}

export const staged = (set: StageSet): Picture => coloured(photograph({ ...set, eye: frontEye }, { fine: 1.5 }), set);

function coloured(picture: Picture, { night }: StageSet): Picture {
  if (night) colourNight(picture.getContext('2d'), night);
  return picture;
}

/** The middle of a part of the stage, and its size. */
export type Part = readonly [x: number, y: number, width: number, height: number];

/** Some things of a set without the rest, cut out of the stage. */
export function alone(set: StageSet, things: readonly Solid[], [x, y, width, height]: Part): Picture {
  const { lamps, air } = set;
  const whole = coloured(view({ solids: things, lamps, air, eye: frontEye }, { fine: 1.5 }), set);
  const pen = newPen(width, height);
  pen.drawImage(whole, width / 2 - x, height / 2 - y);
  return pen.canvas;
}

/** The same with a light round them: they want to be touched. */
export function wanted(set: StageSet, things: readonly Solid[], part: Part): Picture {
  const image = alone(set, things, part);
  const pen = newPen(part[2], part[3]);
  const light = glowOf(image, '#ffe2a0');
  for (let i = 0; i < 2; i++) pen.drawImage(light, 0, 0);
  pen.drawImage(image, 0, 0);
  pen.globalCompositeOperation = 'soft-light';
  pen.globalAlpha = 0.45;
  const white = newPen(part[2], part[3]);
  white.drawImage(image, 0, 0);
  white.globalCompositeOperation = 'source-in';
  white.fillStyle = '#ffffff';
  white.fillRect(0, 0, part[2], part[3]);
  pen.drawImage(white.canvas, 0, 0);
  return pen.canvas;
}
