import type { Picture } from '../draw/canvas';

/** The content of a file: a picture to encode, or bytes or text to write as they are. */
export type Made = Picture | Uint8Array | string;
export type Recipe = ((() => Made | Promise<Made>) | Together) & { about?: string; isOwnFile?: true };

/** Makes several files at once. Returns them by their paths. */
interface Together {
  (): ReadonlyMap<string, Made>;
  readonly files: readonly string[];
  /** Paths without a file of their own, with the file that is loaded for each. */
  readonly copies?: Readonly<Record<string, string>>;
}

/** A recipe for several files. A request for one of `files` makes them all. */
export const together = (
  files: readonly string[],
  make: () => ReadonlyMap<string, Made>,
  copies: Readonly<Record<string, string>> = {},
): Together => Object.assign(() => make(), { files, copies });

/** Adds data to a recipe that are not part of its source file. The recipe runs again when these data change. */
export const follows = <Known extends Recipe>(recipe: Known, what: unknown): Known & { about: string } =>
  Object.assign(recipe, { about: JSON.stringify(what) });

/**
 * Recipes by the paths that the game asks for. Most pictures go into the atlas of their folder: "commonUI/btn_small.png" into
 * "res/ani/commonUI.atlas".
 */
export type Recipes = Readonly<Record<string, Recipe>>;

/** Keeps a picture out of the atlas of its folder: a large background, or one that the folder's other pictures needn't wait for. */
export const ownFile = (recipe: Recipe): Recipe => Object.assign(recipe.bind(null), recipe, { isOwnFile: true as const });

/** The atlas that contains a picture. Undefined for files of their own, as all in "res/" and "bg/" are. */
export const atlasOf = (path: string, { isOwnFile }: Recipe): string | undefined =>
  isOwnFile || /^(res|bg)\//.test(path) ? undefined : `res/ani/${path.slice(0, path.lastIndexOf('/'))}.atlas`;
