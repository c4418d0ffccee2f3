import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { DesignSize } from './DesignSize';

/** What covers the stage now. */
const shown = new Set<Node>();

/**
 * Pictures and boxes of the design area that lie over the whole stage: they grow until they cover it, also when the window turns
 * while they show.
 */
export function cover(...nodes: readonly Node[]): void {
  for (const node of nodes) {
    fit(node);
    node.on('display', node, come);
    node.on('undisplay', node, leave);
    if (node.displayed) shown.add(node);
  }
}

stage.on('resize', shown, () => shown.forEach(fit));

/** A narrow stage cuts off both ends of what covers it. Of this picture only the right one: what lies at its left stays in sight. */
export function keepLeft(picture: Node): void {
  picture.centerX = (DesignSize.designWidth * DesignSize.coverScale() - stage.reach) / 2;
}

/** Some are turned round. */
function fit(node: Node): void {
  node.scaleY = DesignSize.coverScale();
  node.scaleX = node.scaleY * (Math.sign(node.scaleX) || 1);
}

function come(this: Node): void {
  shown.add(this);
  fit(this);
}

function leave(this: Node): void {
  shown.delete(this);
}
