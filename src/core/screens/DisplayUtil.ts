import type { Node } from '../../engine/Node';

export const DisplayUtil = {
  /** Sets the opacity of a node, if there is one. */
  setAplha(node: Node | undefined, alpha: number): void {
    if (node) node.alpha = alpha;
  },
};
