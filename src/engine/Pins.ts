import type { Node } from './Node';

export type Pin = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY';

/** For nodes of a scene tree: held by its own middle, out of which it turns and swells; there in the parent's too; as large as the parent. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
export const inTheMiddle = { ...middle, centerX: 0, centerY: 0 } as const;
export const everywhere = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const given = (value: number): boolean => !Number.isNaN(value);

/** Distances of a node to its parent's edges and middle. NaN is none. */
export class Pins implements Record<Pin, number> {
  left = NaN;
  right = NaN;
  top = NaN;
  bottom = NaN;
  centerX = NaN;
  centerY = NaN;

  /** From edge to edge. */
  get spans(): boolean {
    return this.left === 0 && this.right === 0;
  }

  /**
   * Puts the node to its place; between two edges it also gets its size. Asks for no size that it can do without, since texts are
   * slow to measure.
   */
  place(node: Node, parent: Node): void {
    const { left, right, top, bottom, centerX, centerY } = this;
    const { scaleX, scaleY } = node;
    const isBetween = given(left) && given(right);
    const [start, end] = isBetween && node.runsOn ? parent.ends : [0, 0];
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
