import type { Container, Renderer } from 'pixi.js';

/** Whether anything on the stage changed since it was drawn last. A frame in which nothing did is not drawn at all. */
export const picture = {
  changed: true,
  /** What was drawn aside for an earlier edition has to be drawn again: it was lost, or for a window of another size. */
  edition: 0,
};

/** Whether a container can be seen, as far as it lies in others and nothing covers it. */
export function isSeen(display: Container): boolean {
  for (let each: Container | null = display; each; each = each.parent) if (!each.visible || each.alpha <= 0 || each.culled) return false;
  return true;
}

/** What a container shows has changed. Where nobody sees it, that is no reason to draw the stage. */
export function redraw(display: Container): void {
  if (!picture.changed && isSeen(display)) picture.changed = true;
}

/** What makes something ready right before the stage is drawn. Tests, which draw nothing, never come to it. */
export const preparations = new Set<(renderer: Renderer) => void>();
