import type { Node } from '../engine/Node';

/** Open screens in which no call may ring. For a story, with a function that returns the id of its drama. */
const open = new Map<Node, (() => string) | undefined>();

/**
 * For the constructor of a screen in which no phone call may ring: a story, the login, a tutorial. While the screen is displayed,
 * `CommonParams.inDrama` is true. `story` returns the id of the drama; `isDramaLayer`, `readCardDrama` and `readFuyueDrama` derive from it.
 */
export function undisturbed(screen: Node, { story }: { story?: () => string } = {}): void {
  screen.on('display', open, () => open.set(screen, story));
  screen.on('undisplay', open, () => open.delete(screen));
}

/** Lets no phone call ring until a displayed screen leaves the stage. */
export function undisturbedThisTime(screen: Node): void {
  open.set(screen, undefined);
  screen.once('undisplay', open, () => open.delete(screen));
}

export const isUndisturbed = (): boolean => open.size > 0;

/** Whether a story is open or loading; with `kind` only one whose id begins with it. */
export const isStoryOpen = (kind = ''): boolean => [...open.values()].some(story => story?.().startsWith(kind));
