import type { Picture } from '../draw/canvas';

/** What becomes a file: a picture, or the bytes or the text. */
export type Made = Picture | Uint8Array | string;
export type Recipe = ((() => Made | Promise<Made>) | Together) & { about?: string };

/** Several files by their paths, made in one go. */
interface Together {
  (): ReadonlyMap<string, Made>;
  readonly files: readonly string[];
}

/** The files are named beforehand: whoever asks for one of them then gets all of them made. */
export const together = (files: readonly string[], make: () => ReadonlyMap<string, Made>): Together =>
  Object.assign(() => make(), { files });

/** What is made follows something that stands in no source: it is made anew when that has changed. */
export const follows = <Known extends Recipe>(recipe: Known, what: unknown): Known & { about: string } =>
  Object.assign(recipe, { about: JSON.stringify(what) });

/**
 * Paths as the game asks for them, each with its recipe. Pictures below "res/", the large backgrounds below "bg/" and those of the
 * phone, of a room that is searched and of the tailor's become files of their own, and so does the title at a chapter's end, as the
 * login waits for its atlas. All others lie in the atlas of their folder: "commonUI/btn_small.png" in "res/ani/commonUI.atlas".
 */
export type Recipes = Readonly<Record<string, Recipe>>;

export const atlasOf = (path: string): string | undefined =>
  /^(res|bg)\/|^storyUI\/end\.png$|^phone\/(\w+\.jpg|(personal_top|shop_\w+)_bg\.png|month_card_vip_bg_\d\.png)$|\/(room_exploration\/\w+\.jpg|exchangeClothe\/bg\.png)$/.test(
    path,
  )
    ? undefined
    : `res/ani/${path.slice(0, path.lastIndexOf('/'))}.atlas`;
