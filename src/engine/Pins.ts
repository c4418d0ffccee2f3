import type { Node } from './Node';

export type Pin = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY';

/**
 * For scene trees. `middle` puts the pivot into the node's centre, `inTheMiddle` also centres it in the parent, `everywhere` gives it the
 * parent's size.
 */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
export const inTheMiddle = { ...middle, centerX: 0, centerY: 0 } as const;
export const everywhere = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const given = (value: number): boolean => !Number.isNaN(value);

/** Distances of a node to its parent's edges and centre. NaN means not set. */
export class Pins implements Record<Pin, number> {
  left = NaN;
  right = NaN;
  top = NaN;
  bottom = NaN;
  centerX = NaN;
  centerY = NaN;

  /** Whether the node is as wide as its parent. */
  get spans(): boolean {
    return this.left === 0 && this.right === 0;
  }

  /** Positions the node, and sets its size if it is bound to two opposite edges. Reads sizes only if needed, as measuring texts is slow. */
  place(node: Node, parent: Node): void {
    const { left, right, top, bottom, centerX, centerY } = this;
    const { scaleX, scaleY } = node;
    const isBetween = given(left) && given(right);
    const [start, end] = isBetween && node.isBackdrop ? parent.ends : [0, 0];
    if (isBetween) node.width = Math.max(0, ((end - start || parent.width) - left - right) / (scaleX || 1));
    if (given(top) && given(bottom)) node.height = Math.max(0, (parent.height - top - bottom) / (scaleY || 1));
    if (given(centerX)) node.x = (parent.width - node.width * scaleX) / 2 + centerX + node.pivotX * scaleX;
    else if (given(left)) node.x = start + left + node.pivotX * scaleX;
    else if (given(right)) node.x = parent.width - right - (node.width - node.pivotX) * scaleX;
    if (given(centerY)) node.y = (parent.height - node.height * scaleY) / 2 + centerY + node.pivotY * scaleY;
    else if (given(top)) node.y = top + node.pivotY * scaleY;
    else if (given(bottom)) node.y = parent.height - bottom - (node.height - node.pivotY) * scaleY;
  }
}
