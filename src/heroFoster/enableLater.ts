import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';

/** Lets a node take taps only after 300 ms, so that the second half of a double tap does not hit what the first half has opened. */
export function enableLater(opened: Node): void {
  opened.mouseEnabled = false;
  clock.once(300, opened, () => (opened.mouseEnabled = true));
}
