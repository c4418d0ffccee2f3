import type { Method } from '../engine/Dispatcher';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';

/** Nobody looks at a dimmed screen for longer, whatever the network does. */
const PATIENCE = 1500;

/**
 * Shows something when its atlas is there: an effect that begins without its pictures is over before anybody has seen it. The
 * screen is on the stage already. When it leaves, the atlas leaves the memory, and what has not been shown never is.
 */
export function withPictures<Screen extends Node>(atlas: string, screen: Screen, show: Method<Screen>): void {
  let isOpen = true;
  screen.once('undisplay', screen, () => {
    isOpen = false;
    loader.clearTextureRes(atlas);
  });
  loader.load(atlas, { patience: PATIENCE, done: () => isOpen && Reflect.apply(show, screen, []) });
}
