import type { Method } from '../engine/Dispatcher';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';

/** The longest wait for the pictures, since the screen is dimmed meanwhile. */
const PATIENCE = 1500;

/**
 * Calls `show` when the atlas is there: an effect that begins without its pictures would be over before they come. The screen is on
 * the stage already. When it leaves, the atlas is released, and `show` is not called any more.
 */
export function withPictures<Screen extends Node>(atlas: string, screen: Screen, show: Method<Screen>): void {
  let isOpen = true;
  screen.once('undisplay', screen, () => {
    isOpen = false;
    loader.clearTextureRes(atlas);
  });
  loader.load(atlas, { patience: PATIENCE, done: () => isOpen && Reflect.apply(show, screen, []) });
}
