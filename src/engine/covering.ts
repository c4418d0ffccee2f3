import type { Container, Texture } from 'pixi.js';
import type { Node } from './Node';
import type { Stage } from './Stage';

/** Textures without transparency. */
export const solid = new WeakSet<Texture>();

/** Recognises pictures without transparency by the file header: every JPEG, and WebP files of the simple kind. */
export function isSolidFile(bytes: ArrayBuffer): boolean {
  const head = String.fromCharCode(...new Uint8Array(bytes, 0, Math.min(16, bytes.byteLength)));
  return head.startsWith('\xff\xd8') || (head.startsWith('RIFF') && head.endsWith('VP8 '));
}

/** Tolerance in points for rounding errors. */
const SLACK = 0.01;

function fills(node: Node, stage: Stage): boolean {
  const corners = stage.ends.flatMap(x => [0, stage.height].map(y => node.globalToLocal({ x, y })));
  return corners.every(({ x, y }) => x > -SLACK && y > -SLACK && x < node.width + SLACK && y < node.height + SLACK);
}

/** The topmost opaque node that covers the whole stage. */
function coverIn(node: Node, stage: Stage): Node | undefined {
  const { display, children } = node;
  // `effects` contains filters and masks.
  if (!display.visible || display.alpha < 1 || display.effects?.length || node.mask || node.cached) return undefined;
  for (let i = children.length - 1; i >= 0; i--) {
    const cover = coverIn(children[i]!, stage);
    if (cover) return cover;
  }
  return node.isSolid && fills(node, stage) ? node : undefined;
}

let covered = new Set<Container>();

/** Excludes all nodes from the next frame that lie behind an opaque full-screen node. */
export function leaveOutCovered(stage: Stage): void {
  const before = covered;
  covered = new Set();
  for (let node = coverIn(stage, stage); node?.parent; node = node.parent) {
    for (const below of node.parent.children) {
      if (below === node) break;
      covered.add(below.display);
    }
  }
  for (const display of before) display.culled = covered.has(display);
  for (const display of covered) display.culled = true;
}
