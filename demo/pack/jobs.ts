/** Everything in the pack that is made by a recipe, as jobs that can be done in any order and in several processes. */
import { mkdir, writeFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import type { Picture } from '../draw/canvas';
import { atlasTable, packAtlas } from './atlas';
import { atlasOf, type Made, type Recipe, type Recipes } from './recipe';

export interface Job {
  /** The file that the game asks for. An atlas brings its picture along. */
  path: string;
  recipes: Record<string, Recipe>;
  /** An atlas may take its pictures from several. */
  sources: Set<string>;
}

const byPath = new Map<string, Job>();
/** A source that cannot be read costs its own files and no others. */
export const broken = new Map<string, string>();

const sources = import.meta.glob<{ default: Recipes }>(['../pictures/*.ts', '../figures/index.ts', '../sounds/index.ts']);
for (const [file, load] of Object.entries(sources)) {
  const source = file.replace('../', '');
  try {
    for (const [path, recipe] of Object.entries((await load()).default)) addRecipe(source, path, recipe);
  } catch (error) {
    broken.set(source, String(error));
  }
}
export const jobs = [...byPath.values()].map(({ path, sources }) => ({ path, sources }));

function addRecipe(source: string, path: string, recipe: Recipe): void {
  const file = atlasOf(path) ?? path;
  const job = byPath.get(file) ?? { path: file, recipes: {}, sources: new Set() };
  if (path in job.recipes) throw new Error(`${path} is made in ${[...job.sources].join(' or ')} already`);
  job.recipes[path] = recipe;
  job.sources.add(source);
  byPath.set(file, job);
}

export interface Drawn {
  sources: Job['sources'];
  /** What was written, and what went wrong. */
  files: string[];
  error?: string;
}

export async function draw(path: string, folder: string): Promise<Drawn> {
  const job = byPath.get(path)!;
  const { sources } = job;
  try {
    return { sources, files: await doJob(job, folder) };
  } catch (error) {
    return { sources, files: [], error: `${path}: ${error instanceof Error ? error.message : String(error)}` };
  }
}

async function doJob({ path, recipes }: Job, folder: string): Promise<string[]> {
  const made = new Map<string, Made>();
  for (const [name, recipe] of Object.entries(recipes)) made.set(name, await recipe());
  if (path.endsWith('.atlas')) return writeAtlas(path, made, folder);
  const [only] = made.values();
  const files = only instanceof Map ? (only as ReadonlyMap<string, OneFile>) : new Map([[path, only as OneFile]]);
  for (const [file, content] of files) await write(join(folder, file), await encoded(file, content));
  return [...files.keys()];
}

async function write(file: string, content: string | Uint8Array): Promise<void> {
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, content);
}

type OneFile = Exclude<Made, ReadonlyMap<string, unknown>>;

async function writeAtlas(path: string, made: ReadonlyMap<string, Made>, folder: string): Promise<string[]> {
  const pictures = new Map([...made].map(([name, picture]) => [basename(name), picture as Picture]));
  const image = path.replace('.atlas', '.webp');
  const { sheet, places } = packAtlas(pictures);
  // Thin lines and small letters want every pixel. A painted background among them would make the file ten times as large.
  const quality = [...pictures.keys()].some(name => name.endsWith('.jpg')) ? 94 : lossless;
  await write(join(folder, image), await sheet.encode('webp', quality));
  const table = atlasTable(basename(image), `${path.slice('res/ani/'.length, -'.atlas'.length)}/`, places);
  await write(join(folder, path), JSON.stringify(table));
  return [path, image];
}

const lossless = 100;

/** JPEG has no transparency and takes a quarter of the time. */
const encoded = async (file: string, made: OneFile): Promise<string | Uint8Array> => {
  if (typeof made === 'string' || made instanceof Uint8Array) return made;
  return file.endsWith('.jpg') ? made.encode('jpeg', 92) : made.encode('webp', 90);
};
