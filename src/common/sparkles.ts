import { RandomUtil } from '../core/util/RandomUtil';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** The boxes with the sparkles of both sides. */
interface Sides {
  left: Node;
  right: Node;
}

const START = { left: 180, right: 527, y: 188 };

export function clearDots({ left, right }: Sides): void {
  for (const [side, x] of [
    [left, START.left],
    [right, START.right],
  ] as const)
    for (const dot of side.children) {
      Tween.clearAll(dot);
      dot.alpha = 0;
      dot.pos(x, START.y);
    }
}

/** Lets pairs of sparkles fly up to both sides, mirrored. They disappear after 1100 ms. */
export function dotEffect({ left, right }: Sides): void {
  clearDots({ left, right });
  for (const [i, dot] of left.children.entries()) {
    const away = RandomUtil.limitCeilInt(50, 320);
    const y = START.y - RandomUtil.limitCeilInt(20, 220);
    fly(dot, { x: START.left - away, y });
    fly(right.children[i]!, { x: START.right + away, y });
  }
}

function fly(dot: Node, goal: { x: number; y: number }): void {
  Tween.to(dot, goal, 800, { delay: 300 });
  Tween.to(dot, { alpha: 1 }, 200, { delay: 300 });
  Tween.to(dot, { alpha: 0 }, 300, { delay: 800 });
}

/** Shows a ring of light that grows out of the middle and disappears after one and a half seconds. */
export function growRing(ring: Node): void {
  resetRing(ring);
  Tween.to(ring, { scale: 1.6 }, 1000, { delay: 500 });
  Tween.to(ring, { alpha: 1 }, 200, { delay: 600 });
  Tween.to(ring, { alpha: 0 }, 500, { delay: 1000 });
}

export function resetRing(ring: Node): void {
  Tween.clearAll(ring);
  ring.scale = 0.5;
  ring.alpha = 0;
}
