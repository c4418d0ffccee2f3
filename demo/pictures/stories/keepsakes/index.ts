/**
 * Objects that a story shows during a line, each in a square of 420 points. 0,0 is the middle. A new object is a row in one of the files
 * beside this one, which are found by themselves.
 */
import type { Pen, Picture } from '../../../draw/canvas';
import { litPicture, side } from '../sheets';

export type Keepsakes = Readonly<Record<string, (pen: Pen) => void>>;

const files = import.meta.glob<Keepsakes>(['./*.ts', '!./index.ts'], { eager: true, import: 'default' });
const keepsakes: Keepsakes = Object.assign({}, ...Object.values(files));

/** A version of the picture with the object on the right, for objects that are shown beside the middle of the stage. */
const aside = { ending: '_aside', width: side + 2 * 390 };

export function keepsake(name: string): (() => Picture) | undefined {
  const isAside = name.endsWith(aside.ending);
  const draw = keepsakes[isAside ? name.slice(0, -aside.ending.length) : name];
  return draw && ((): Picture => litPicture(draw, isAside ? aside.width : side));
}
