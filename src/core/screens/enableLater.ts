import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';

function enable(this: Node): void {
  this.isShield = false;
}

/** Lets a node take taps only after `ms` milliseconds; until then taps on it are lost. By default the second half of a double tap is ignored. */
export function enableLater(node: Node, ms = 300): void {
  node.isShield = true;
  clock.once(ms, node, enable);
}
