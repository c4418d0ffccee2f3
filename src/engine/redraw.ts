import type { Renderer } from 'pixi.js';

/** Whether anything on the stage changed since it was drawn last. A frame in which nothing did is not drawn at all. */
export const picture = {
  changed: true,
  /** How often the graphics card has lost everything. What was drawn aside before has to be drawn again. */
  losses: 0,
};

/** What makes something ready right before the stage is drawn. Tests, which draw nothing, never come to it. */
export const preparations = new Set<(renderer: Renderer) => void>();
