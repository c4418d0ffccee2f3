import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { DesignSize } from './DesignSize';

type Fit = (node: Node) => void;

/** Displayed nodes that are fitted to the stage, and how. */
const shown = new Map<Node, Fit>();

/** Enlarges pictures and boxes of the design area until they cover the stage, and follows changes of the window size. */
export function cover(...nodes: readonly Node[]): void {
  for (const node of nodes) {
    grow(node);
    follow(node, grow);
  }
}

/** Stretches a box from edge to edge of the stage, also when its parent is narrower than the stage or scaled. */
export const span = (box: Node): void => follow(box, reachEdges);

/** Fits a node to the stage whenever the stage's size changes, while the node is displayed. */
function follow(node: Node, fit: Fit): void {
  node.on('display', node, come, fit);
  node.on('undisplay', node, leave);
  if (node.displayed) shown.set(node, fit);
}

stage.on('resize', shown, () => shown.forEach((fit, node) => fit(node)));

/** Aligns a covering picture to the left: a narrow stage then cuts off only the right end. */
export function keepLeft(picture: Node): void {
  picture.centerX = (DesignSize.designWidth * DesignSize.coverScale() - stage.reach) / 2;
}

/** Scales a node to cover the stage; a mirrored node stays mirrored. */
function grow(node: Node): void {
  node.scaleY = DesignSize.coverScale();
  node.scaleX = node.scaleY * (Math.sign(node.scaleX) || 1);
}

function reachEdges(box: Node): void {
  const parent = box.parent!;
  box.left = parent.globalToLocal({ x: 0, y: 0 }).x;
  box.right = parent.width - parent.globalToLocal({ x: stage.width, y: 0 }).x;
}

function come(this: Node, fit: Fit): void {
  shown.set(this, fit);
  fit(this);
}

function leave(this: Node): void {
  shown.delete(this);
}
