import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';

/** Ends the lock of `enableLater` at once. */
export function enableNow(node: Node): void {
  clock.clear(node, enable);
  node.isShield = false;
}

function enable(this: Node): void {
  this.isShield = false;
}

/**
 * Lets a node take taps only after `ms` milliseconds. Until then, taps on its area are lost, so that the second half of a double tap doesn't
 * reach what lies below.
 */
export function enableLater(node: Node, ms = 300): void {
  node.isShield = true;
  clock.once(ms, node, enable);
}
