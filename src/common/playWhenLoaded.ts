import type { Method } from '../engine/Dispatcher';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';

/** Longest wait for the atlas, in milliseconds. The screen is dimmed meanwhile. */
const PATIENCE = 1500;

/**
 * Loads an atlas and then calls `show`, since an effect without its pictures would be over before they are loaded. When the screen closes,
 * the atlas is released and `show` is no longer called.
 */
export function playWhenLoaded<Screen extends Node>(atlas: string, screen: Screen, show: Method<Screen>): void {
  let isOpen = true;
  screen.once('undisplay', screen, () => {
    isOpen = false;
    loader.clearTextureRes(atlas);
  });
  loader.load(atlas, { patience: PATIENCE, done: () => isOpen && Reflect.apply(show, screen, []) });
}
