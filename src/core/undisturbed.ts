import type { Node } from '../engine/Node';

/** The open screens in which nobody calls the player; those in which a story plays have `true`. */
const open = new Map<Node, boolean>();

/**
 * For the constructor of a screen in which no phone call may ring: a story, the login, a guide. While it is on the stage,
 * `CommonParams.inDrama` is true, and for a story `isDramaLayer` too.
 */
export function undisturbed(screen: Node, { story = false } = {}): void {
  screen.on('display', open, () => open.set(screen, story));
  screen.on('undisplay', open, () => open.delete(screen));
}

export const isUndisturbed = (): boolean => open.size > 0;
export const isStoryOpen = (): boolean => [...open.values()].includes(true);
