import type { Container, RenderGroup } from 'pixi.js';
import { picture } from './redraw';

/** The renderer notes what has to be brought up to date in a group before it draws the next frame. */
const isChanged = (group: RenderGroup): boolean =>
  group.structureDidChange ||
  group.childrenRenderablesToUpdate.index > 0 ||
  Object.values(group.childrenToUpdate).some(({ index }) => index > 0) ||
  group.renderGroupChildren.some(child => child.textureNeedsUpdate || isChanged(child));

/**
 * Shows a node with everything in it as one picture. By itself the renderer would never draw that picture again, so that one
 * which is loaded later stayed away; here it does when something in it has changed.
 */
export function setCached(display: Container, cached: boolean): void {
  if (!cached) {
    Reflect.deleteProperty(display.renderGroup, 'textureNeedsUpdate'); // the renderer uses the group again elsewhere
    display.cacheAsTexture(false);
    return;
  }
  display.cacheAsTexture(true);
  const group = display.renderGroup;
  let stale = true;
  let { edition } = picture;
  Object.defineProperty(group, 'textureNeedsUpdate', {
    configurable: true,
    get: () => (stale ||= edition !== picture.edition || isChanged(group)),
    set(isStale: boolean) {
      stale = isStale;
      ({ edition } = picture);
    },
  });
}
