import type { Container, RenderGroup } from 'pixi.js';
import { frameState } from './redraw';

/** Whether the renderer has changes to apply to a group. */
const isChanged = (group: RenderGroup): boolean =>
  group.structureDidChange ||
  group.childrenRenderablesToUpdate.index > 0 ||
  Object.values(group.childrenToUpdate).some(({ index }) => index > 0) ||
  group.renderGroupChildren.some(child => child.textureNeedsUpdate || isChanged(child));

/**
 * Draws a node with its children into one texture. The renderer alone would never renew it; here it is renewed when anything in it changes,
 * such as a picture that has just been loaded.
 */
export function setCached(display: Container, cached: boolean): void {
  if (!cached) {
    Reflect.deleteProperty(display.renderGroup, 'textureNeedsUpdate'); // the renderer reuses the group for other nodes
    display.cacheAsTexture(false);
    return;
  }
  display.cacheAsTexture(true);
  const group = display.renderGroup;
  let stale = true;
  let { edition } = frameState;
  Object.defineProperty(group, 'textureNeedsUpdate', {
    configurable: true,
    get: () => (stale ||= edition !== frameState.edition || isChanged(group)),
    set(isStale: boolean) {
      stale = isStale;
      ({ edition } = frameState);
    },
  });
}
