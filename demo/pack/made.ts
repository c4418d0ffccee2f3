/** Writes what recipes make as files of the pack. A change of this file or of its imports makes the whole pack anew. */
import { basename, join } from 'node:path';
import { setImmediate as otherTasks } from 'node:timers/promises';
import type { Picture } from '../draw/canvas';
import { atlasTable, packAtlas } from './atlas';
import type { Made, Recipe } from './recipe';
import { writeWhole } from './writeWhole';

interface Files {
  /** The path of the atlas, if `pictures` has any. */
  name: string;
  files: readonly string[];
  pictures: readonly string[];
}

export async function writeMade(
  { name, files, pictures }: Files,
  recipes: Readonly<Record<string, Recipe>>,
  folder: string,
): Promise<void> {
  const made = new Map<string, Made>();
  for (const [path, recipe] of Object.entries(recipes)) {
    const content = await recipe();
    if (content instanceof Map) for (const [file, part] of content as ReadonlyMap<string, Made>) made.set(file, part);
    else made.set(path, content as Made);
    await otherTasks(); // a large atlas takes seconds
  }
  if (pictures.length) return writeAtlas(name, made as ReadonlyMap<string, Picture>, folder);
  if (files.some(file => !made.has(file)) || made.size > files.length)
    throw new Error(`its recipe promises ${files.join(', ')} and makes ${[...made.keys()].join(', ')}`);
  for (const [file, content] of made) await writeWhole(join(folder, file), await encoded(file, content));
}

export const sheetOf = (atlas: string): string => atlas.replace('.atlas', '.webp');

async function writeAtlas(path: string, made: ReadonlyMap<string, Picture>, folder: string): Promise<void> {
  const pictures = new Map([...made].map(([name, picture]) => [basename(name), picture]));
  const image = sheetOf(path);
  const { sheet, places } = packAtlas(pictures);
  // Atlases are saved without loss, as thin lines and small letters need every pixel. An atlas with a painted background is not: the file
  // would be ten times as large.
  const quality = [...pictures.keys()].some(name => name.endsWith('.jpg')) ? 94 : LOSSLESS;
  await writeWhole(join(folder, image), await sheet.encode('webp', quality));
  const table = atlasTable(basename(image), `${path.slice('res/ani/'.length, -'.atlas'.length)}/`, places);
  await writeWhole(join(folder, path), JSON.stringify(table));
}

const LOSSLESS = 100;

/** JPEG has no transparency and takes a quarter of the time. */
const encoded = async (file: string, made: Made): Promise<string | Uint8Array> => {
  if (typeof made === 'string' || made instanceof Uint8Array) return made;
  return file.endsWith('.jpg') ? made.encode('jpeg', 92) : made.encode('webp', 90);
};
