import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { DesignSize } from './DesignSize';

type Fit = (node: Node) => void;

/** What reaches the edges of the stage now, and how it does. */
const shown = new Map<Node, Fit>();

/**
 * Pictures and boxes of the design area that lie over the whole stage: they grow until they cover it, also when the window turns
 * while they show.
 */
export function cover(...nodes: readonly Node[]): void {
  for (const node of nodes) {
    grow(node);
    follow(node, grow);
  }
}

/** A box that lies from edge to edge of the stage, also where its parent is narrower, or larger with the picture that it lies on. */
export const span = (box: Node): void => follow(box, reachEdges);

/** As long as it shows. */
function follow(node: Node, fit: Fit): void {
  node.on('display', node, come, fit);
  node.on('undisplay', node, leave);
  if (node.displayed) shown.set(node, fit);
}

stage.on('resize', shown, () => shown.forEach((fit, node) => fit(node)));

/** A narrow stage cuts off both ends of what covers it. Of this picture only the right one: what lies at its left stays in sight. */
export function keepLeft(picture: Node): void {
  picture.centerX = (DesignSize.designWidth * DesignSize.coverScale() - stage.reach) / 2;
}

/** Some are turned round. */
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
