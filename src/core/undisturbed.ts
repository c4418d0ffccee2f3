import type { Node } from '../engine/Node';

/** The open screens in which nobody calls the player, and of those in which a story plays the id of its drama. */
const open = new Map<Node, (() => string) | undefined>();

/**
 * For the constructor of a screen in which no phone call may ring: a story, the login, a guide. While it is on the stage,
 * `CommonParams.inDrama` is true. A story says which drama it is: from that follow `isDramaLayer` and whether it is one of a card or
 * of a date.
 */
export function undisturbed(screen: Node, { story }: { story?: () => string } = {}): void {
  screen.on('display', open, () => open.set(screen, story));
  screen.on('undisplay', open, () => open.delete(screen));
}

export const isUndisturbed = (): boolean => open.size > 0;

/** Whether a story plays or is on its way; with a kind only one whose id begins so. */
export const isStoryOpen = (kind = ''): boolean => [...open.values()].some(story => story?.().startsWith(kind));
