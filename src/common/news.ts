import { isUndisturbed } from '../core/undisturbed';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';

/** Milliseconds without a pop-up before a queued one opens, since pop-ups may follow one another. */
const PAUSE = 500;

const open = new Set<Node>();
let waiting: (() => void)[] = [];

/** Registers a pop-up about rewards or levels in its constructor: queued pop-ups wait until it is closed. */
export function tellsNews(box: Node): void {
  box.on('display', open, () => open.add(box));
  box.on('undisplay', open, () => open.delete(box));
}

/** Queues a pop-up that is not urgent, such as an offer. It opens when no reward or level pop-up, story or guide is running. */
export function afterNews(show: () => void): void {
  waiting.push(show);
  look(true);
}

function look(wasQuiet: boolean): void {
  const isComing = stage.child('LOADING') !== undefined; // the next pop-up may be loading its pictures
  const isQuiet = !open.size && !isComing && !isUndisturbed();
  if (isQuiet && wasQuiet) waiting.shift()?.();
  if (waiting.length) clock.once(PAUSE, open, look, isQuiet);
}

session.onLogout(() => {
  waiting = [];
  clock.clear(open, look);
});
