import { CommonParams } from '../core/CommonParams';
import { isUndisturbed } from '../core/undisturbed';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';

/** Milliseconds without a pop-up before a queued one opens, since pop-ups may follow one another. */
const PAUSE = 500;

const openPopUps = new Set<Node>();
let queue: (() => void)[] = [];

/** Registers a pop-up about rewards or levels in its constructor: queued pop-ups wait until it is closed. */
export function registerPopUp(box: Node): void {
  box.on('display', openPopUps, () => openPopUps.add(box));
  box.on('undisplay', openPopUps, () => openPopUps.delete(box));
}

/**
 * Queues a pop-up that is not urgent, such as an offer. It opens when no reward or level pop-up, story or guide is running, and not on the
 * in-game phone, where it would lie on its side.
 */
export function afterPopUps(show: () => void): void {
  queue.push(show);
  openNext(true);
}

function openNext(wasQuiet: boolean): void {
  const isLoading = stage.child('LOADING') !== undefined; // the next pop-up may be loading its pictures
  const isQuiet = !openPopUps.size && !isLoading && !isUndisturbed() && !CommonParams.inPhone;
  if (isQuiet && wasQuiet) queue.shift()?.();
  if (queue.length) clock.once(PAUSE, openPopUps, openNext, isQuiet);
}

session.onLogout(() => {
  queue = [];
  clock.clear(openPopUps, openNext);
});
