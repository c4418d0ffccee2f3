import { wallClock } from '../engine/Clock';
import type { Method } from '../engine/Dispatcher';
import { loader } from '../engine/Loader';

/** Nobody looks at a dimmed screen for longer, whatever the network does. */
const PATIENCE = 1500;

/**
 * Shows something when its atlas is there: an effect that begins without its pictures is over before anybody has seen it. Clearing
 * the method from the wall clock calls it off.
 */
export function withPictures<Owner extends object>(atlas: string, owner: Owner, show: Method<Owner>): void {
  wallClock.once(PATIENCE, owner, show);
  const done = () => {
    if (!wallClock.has(owner, show)) return;
    wallClock.clear(owner, show);
    Reflect.apply(show, owner, []);
  };
  loader.load(atlas, { done });
}
