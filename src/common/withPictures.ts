import { wallClock } from '../engine/Clock';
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
  wallClock.once(PATIENCE, screen, show);
  screen.once('undisplay', screen, leave, atlas, show);
  const done = () => {
    if (!wallClock.has(screen, show)) return;
    wallClock.clear(screen, show);
    Reflect.apply(show, screen, []);
  };
  loader.load(atlas, { done });
}

function leave<Screen extends Node>(this: Screen, atlas: string, show: Method<Screen>): void {
  wallClock.clear(this, show);
  loader.clearTextureRes(atlas);
}
