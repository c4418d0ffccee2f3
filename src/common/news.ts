import { isUndisturbed } from '../core/undisturbed';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';

/** News may follow each other: nothing else comes between two of them for so many milliseconds. */
const PAUSE = 500;

const open = new Set<Node>();
let waiting: (() => void)[] = [];

/** For the constructor of a box that tells her what has just happened: rewards, a new level. */
export function tellsNews(box: Node): void {
  box.on('display', open, () => open.add(box));
  box.on('undisplay', open, () => open.delete(box));
}

/** For what comes by itself and can wait, such as an offer: runs at once, or when all news, stories and guides are over. */
export function afterNews(show: () => void): void {
  waiting.push(show);
  look(true);
}

function look(wasQuiet: boolean): void {
  const isComing = stage.child('LOADING') !== undefined; // the next news may wait for their pictures
  const isQuiet = !open.size && !isComing && !isUndisturbed();
  if (isQuiet && wasQuiet) waiting.shift()?.();
  if (waiting.length) clock.once(PAUSE, open, look, isQuiet);
}

session.onLogout(() => {
  waiting = [];
  clock.clear(open, look);
});
