import type { Picture } from '../draw/canvas';

/** What a recipe gives: a picture, the bytes or the text of a file, or several files by their paths when they are made in one go. */
export type Made = Picture | Uint8Array | string | ReadonlyMap<string, Picture | Uint8Array | string>;
export type Recipe = () => Made | Promise<Made>;

/**
 * Paths as the game asks for them, each with its recipe. Pictures below "res/" become files of their own, all others lie in
 * the atlas of their folder: "commonUI/btn_small.png" in "res/ani/commonUI.atlas".
 */
export type Recipes = Readonly<Record<string, Recipe>>;

export const atlasOf = (path: string): string | undefined =>
  path.startsWith('res/') ? undefined : `res/ani/${path.slice(0, path.lastIndexOf('/'))}.atlas`;
