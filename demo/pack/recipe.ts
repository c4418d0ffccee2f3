import type { Picture } from '../draw/canvas';

/** The content of a file: a picture to encode, or bytes or text to write as they are. */
export type Made = Picture | Uint8Array | string;
export type Recipe = ((() => Made | Promise<Made>) | Together) & { about?: string };

/** Makes several files at once. Returns them by their paths. */
interface Together {
  (): ReadonlyMap<string, Made>;
  readonly files: readonly string[];
}

/** A recipe for several files. A request for one of `files` makes them all. */
export const together = (files: readonly string[], make: () => ReadonlyMap<string, Made>): Together =>
  Object.assign(() => make(), { files });

/** Adds data to a recipe that are not part of its source file. The recipe runs again when these data change. */
export const follows = <Known extends Recipe>(recipe: Known, what: unknown): Known & { about: string } =>
  Object.assign(recipe, { about: JSON.stringify(what) });

/**
 * Recipes by the paths that the game asks for. Most pictures go into the atlas of their folder: "commonUI/btn_small.png" into
 * "res/ani/commonUI.atlas". Those that `atlasOf` excludes become files of their own.
 */
export type Recipes = Readonly<Record<string, Recipe>>;

/** The atlas of a picture. Undefined for files of their own: those in "res/" and "bg/", large backgrounds, and what the login need not load. */
export const atlasOf = (path: string): string | undefined =>
  /^(res|bg)\/|^storyUI\/end\.png$|^phone\/(\w+\.jpg|(personal_top|shop_\w+)_bg\.png|month_card_vip_bg_\d\.png)$|\/(room_exploration\/\w+\.jpg|exchangeClothe\/bg\.png)$/.test(
    path,
  )
    ? undefined
    : `res/ani/${path.slice(0, path.lastIndexOf('/'))}.atlas`;
