import type { Container, Renderer } from 'pixi.js';

/** Whether anything on the stage changed since it was drawn last. A frame in which nothing did is not drawn at all. */
export const picture = {
  changed: true,
  /** What was drawn aside for an earlier edition has to be drawn again: it was lost, or for a window of another size. */
  edition: 0,
};

/** Whether a container can be seen, as far as it lies in others. */
export const isSeen = (display: Container): boolean => display.visible && display.alpha > 0 && (!display.parent || isSeen(display.parent));

/** What makes something ready right before the stage is drawn. Tests, which draw nothing, never come to it. */
export const preparations = new Set<(renderer: Renderer) => void>();
