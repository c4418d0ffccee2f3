import type { Container, Renderer } from 'pixi.js';

/** Whether anything visible has changed since the last frame. If not, no new frame is drawn. */
export const frameState = {
  changed: true,
  /** Incremented when cached textures have to be drawn again, after a resize or a loss of the graphics context. */
  edition: 0,
};

/** Whether a display object is visible, including its ancestors, and not covered by a full-screen node. */
export function isSeen(display: Container): boolean {
  for (let each: Container | null = display; each; each = each.parent) if (!each.visible || each.alpha <= 0 || each.culled) return false;
  return true;
}

/** Requests a new frame because of a change in this display object, unless that is invisible. */
export function redraw(display: Container): void {
  if (!frameState.changed && isSeen(display)) frameState.changed = true;
}

/** Functions that are called right before a frame is drawn. They never run in tests, which draw nothing. */
export const preparations = new Set<(renderer: Renderer) => void>();
