import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';

function enable(this: Node): void {
  this.mouseEnabled = true;
}

/** Lets a node take taps only after `ms` milliseconds. By default the second half of a double tap is ignored. */
export function enableLater(node: Node, ms = 300): void {
  node.mouseEnabled = false;
  clock.once(ms, node, enable);
}
