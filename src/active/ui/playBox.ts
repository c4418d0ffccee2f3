import { inTheMiddle } from '../../engine/view';

/** As large as the pictures of the stories. It grows with them when the stage is wider. */
export const main = { type: 'Box', name: 'main', width: 1560, height: 720, ...inTheMiddle } as const;
/** What every stage shows, in the middle of that: here lies everything that she touches. */
export const playBox = { type: 'Box', x: 140, width: 1280, height: 720 } as const;
/** A light behind a thing that wants to be touched. */
export const light = { type: 'Image', alpha: 0, mouseEnabled: false } as const;
