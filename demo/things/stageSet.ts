/**
 * Rooms that the player searches. They are seen from the front, so that an object lies exactly where the game expects a tap. 100 points of
 * the stage are one unit, its middle is 0, and z grows away from the viewer.
 */
import { newPen, type Picture } from '../draw/canvas';
import { colourNight } from '../pictures/scenes/light';
import { photograph, wide, high, type Setting } from '../pictures/scenes/photograph';
import { flat, together, type Skin, type Solid, type Spot } from '../space/forms';
import { view } from '../space/view';
import { glowOf, tableEye } from './studio';

export const at = (x: number, y: number, z = 0): Spot => [(x - 780) / 100, (360 - y) / 100, z];

const frontEye = tableEye(wide, high, [780, 360], 0);

export interface StageSet extends Omit<Setting, 'eye'> {
  /** The colour that replaces the violet #5a5690 of all rooms in this one. */
  night?: string;
  /** Distance from the camera to z 0, in units. A smaller one makes a stronger perspective. */
  away?: number;
}

const eyeOf = ({ away }: StageSet): typeof frontEye => (away ? { ...frontEye, at: [0, 0, -away], lens: 100 * away } : frontEye);

interface Shell {
  walls: Skin;
  floor: Skin;
  ceiling: Skin;
  /** The z of the far wall. */
  far: number;
  /** Height of the ceiling above the middle of the stage. */
  top?: number;
}

/** The walls, the floor and the ceiling. An object at z 0 stands on the floor at y 672 of the stage. */
export function shell({ walls, floor, ceiling, far, top = 4.1 }: Shell): Solid {
  const [side, foot, near] = [8, -3.12, -6.5];
  const [deep, high] = [far - near, top - foot];
  return together(
    flat([-side, top, far], [2 * side, 0, 0], [0, -high, 0], walls, 0.4),
    flat([-side, top, near], [0, 0, deep], [0, -high, 0], walls, 0.4),
    flat([side, top, far], [0, 0, -deep], [0, -high, 0], walls, 0.4),
    flat([-side, foot, far], [2 * side, 0, 0], [0, 0, -deep], floor, 0.4),
    flat([-side, top, near], [2 * side, 0, 0], [0, 0, deep], ceiling, 0.4),
  );
}

/** The room as a place of the stories, which get their colour later. */
export const settingOf = (set: StageSet): Setting => ({ ...set, eye: eyeOf(set) });

export const staged = (set: StageSet): Picture => coloured(photograph(settingOf(set), { fine: 1.5 }), set);

function coloured(picture: Picture, { night }: StageSet): Picture {
  if (night) colourNight(picture.getContext('2d'), night);
  return picture;
}

/** A part of the stage: its middle and its size. */
export type Part = readonly [x: number, y: number, width: number, height: number];

/** Some objects of a room without the rest, cut out of the stage. */
export function alone(set: StageSet, things: readonly Solid[], [x, y, width, height]: Part): Picture {
  const { lamps, air } = set;
  const whole = coloured(view({ solids: things, lamps, air, eye: eyeOf(set) }, { fine: 1.5 }), set);
  const pen = newPen(width, height);
  pen.drawImage(whole, width / 2 - x, height / 2 - y);
  return pen.canvas;
}

/** The same cut-out with a light round the objects, as a hint to tap them. */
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
