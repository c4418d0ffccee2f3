/** Everything in the pack that is made by a recipe, as jobs that can be done in any order and in several processes. */
import { basename, join } from 'node:path';
import type { Picture } from '../draw/canvas';
import { atlasTable, packAtlas } from './atlas';
import { kept, recordOf, writeWhole } from './kept';
import { atlasOf, type Made, type Recipe, type Recipes } from './recipe';

export interface Job {
  /** The file that the game asks for first. */
  name: string;
  files: readonly string[];
  /** The pictures in an atlas. */
  pictures: string[];
  /** An atlas may take its pictures from several. */
  sources: string[];
  /** What its recipes follow beside their sources. */
  about?: string;
}

export interface Offer {
  jobs: Job[];
  /** A source that can't be read costs its own files and no others. */
  broken: Record<string, string>;
  /** What two sources claim. The first one has it. */
  twice: string[];
}

const recipes = new Map<string, Record<string, Recipe>>();
const jobs = new Map<string, Job>();
const makers = new Map<string, string>();
export const offer: Offer = { jobs: [], broken: {}, twice: [] };

const sources = import.meta.glob<{ default: Recipes }>([
  '../pictures/*.ts',
  '../figures/index.ts',
  '../sounds/index.ts',
  '../drama/recipes.ts',
]);
for (const [file, load] of Object.entries(sources)) {
  const source = file.replace('../', '');
  try {
    for (const [path, recipe] of Object.entries((await load()).default)) addRecipe(source, path, recipe);
  } catch (error) {
    offer.broken[source] = String(error);
  }
}
offer.jobs = [...jobs.values()];

function sheetOf(atlas: string): string {
  return atlas.replace('.atlas', '.webp');
}

function addRecipe(source: string, path: string, recipe: Recipe): void {
  const atlas = atlasOf(path);
  const made = 'files' in recipe ? recipe.files : [path];
  const maker = made.map(file => makers.get(file)).find(Boolean);
  if (maker) return void offer.twice.push(`demo/${source} makes ${path}, which demo/${maker} makes already`);
  for (const file of made) makers.set(file, source);
  const name = atlas ?? made[0]!;
  const job = jobs.get(name) ?? { name, files: atlas ? [atlas, sheetOf(atlas)] : made, pictures: [], sources: [] };
  if (atlas) job.pictures.push(path);
  if (!job.sources.includes(source)) job.sources.push(source);
  if (recipe.about) job.about = (job.about ?? '') + recipe.about;
  jobs.set(name, job);
  recipes.set(name, { ...recipes.get(name), [path]: recipe });
}

export interface Order {
  job: string;
  /** What the sources were when the job was given. */
  stamp: string;
}

/** Draws what a job makes, unless somebody else has just done it. Answers what went wrong; the earlier files serve until it is mended. */
export const draw = ({ job, stamp }: Order, folder: string): Promise<string> =>
  kept(recordOf(folder, job), stamp, async () => {
    try {
      await write(job, folder);
      return '';
    } catch (error) {
      return `${job}: ${error instanceof Error ? error.message : String(error)}`;
    }
  });

async function write(name: string, folder: string): Promise<void> {
  const { files, pictures } = jobs.get(name)!;
  const made = new Map<string, Made>();
  for (const [path, recipe] of Object.entries(recipes.get(name)!)) {
    const one = await recipe();
    if (one instanceof Map) for (const [file, content] of one as ReadonlyMap<string, Made>) made.set(file, content);
    else made.set(path, one as Made);
  }
  if (pictures.length) return writeAtlas(name, made as ReadonlyMap<string, Picture>, folder);
  if (files.some(file => !made.has(file)) || made.size > files.length)
    throw new Error(`its recipe promises ${files.join(', ')} and makes ${[...made.keys()].join(', ')}`);
  for (const [file, content] of made) await writeWhole(join(folder, file), await encoded(file, content));
}

async function writeAtlas(path: string, made: ReadonlyMap<string, Picture>, folder: string): Promise<void> {
  const pictures = new Map([...made].map(([name, picture]) => [basename(name), picture]));
  const image = sheetOf(path);
  const { sheet, places } = packAtlas(pictures);
  // Thin lines and small letters want every pixel. A painted background among them would make the file ten times as large.
  const quality = [...pictures.keys()].some(name => name.endsWith('.jpg')) ? 94 : lossless;
  await writeWhole(join(folder, image), await sheet.encode('webp', quality));
  const table = atlasTable(basename(image), `${path.slice('res/ani/'.length, -'.atlas'.length)}/`, places);
  await writeWhole(join(folder, path), JSON.stringify(table));
}

const lossless = 100;

/** JPEG has no transparency and takes a quarter of the time. */
const encoded = async (file: string, made: Made): Promise<string | Uint8Array> => {
  if (typeof made === 'string' || made instanceof Uint8Array) return made;
  return file.endsWith('.jpg') ? made.encode('jpeg', 92) : made.encode('webp', 90);
};
