import { inTheMiddle } from '../../engine/view';

/** The picture area of a scene. It is as large as the story's pictures and grows with them on a wide stage. */
export const main = { type: 'Box', name: 'main', width: 1560, height: 720, ...inTheMiddle } as const;
/** The middle of the picture area, which is visible on every stage. Everything that the player touches lies in it. */
export const playBox = { type: 'Box', x: 140, width: 1280, height: 720 } as const;
/** The light behind a thing that can be touched. */
export const light = { type: 'Image', alpha: 0, mouseEnabled: false } as const;
