import type { Node } from '../../engine/Node';

export const DisplayUtil = {
  /** For a node that may not be there. */
  setAplha(node: Node | undefined, alpha: number): void {
    if (node) node.alpha = alpha;
  },
};
