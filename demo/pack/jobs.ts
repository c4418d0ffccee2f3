/** Everything in the pack that is made by a recipe, as jobs that can be done in any order and in several processes. */
import { cached, cacheFileOf } from './cache';
import { sheetOf, writeMade } from './made';
import { atlasOf, type Recipe, type Recipes } from './recipe';

export interface Job {
  /** The first of its files. */
  name: string;
  files: readonly string[];
  /** Paths of the pictures in an atlas. */
  pictures: string[];
  /** Files of `demo/` with its recipes: several for an atlas with pictures of several features. */
  sources: string[];
  /** What its recipes depend on beside their sources. */
  about?: string;
}

export interface JobList {
  jobs: Job[];
  /** Errors of sources that can't be read, by source. The jobs of the others are there. */
  broken: Record<string, string>;
  /** Errors about files that two sources make. The first source counts. */
  duplicates: string[];
}

const recipes = new Map<string, Record<string, Recipe>>();
const jobs = new Map<string, Job>();
const owners = new Map<string, string>();
export const jobList: JobList = { jobs: [], broken: {}, duplicates: [] };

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
    jobList.broken[source] = String(error);
  }
}
jobList.jobs = [...jobs.values()];

function addRecipe(source: string, path: string, recipe: Recipe): void {
  const atlas = atlasOf(path);
  const files = 'files' in recipe ? recipe.files : [path];
  const owner = files.map(file => owners.get(file)).find(Boolean);
  if (owner) return void jobList.duplicates.push(`demo/${source} makes ${path}, which demo/${owner} makes already`);
  for (const file of files) owners.set(file, source);
  const name = atlas ?? files[0]!;
  const job = jobs.get(name) ?? { name, files: atlas ? [atlas, sheetOf(atlas)] : files, pictures: [], sources: [] };
  if (atlas) job.pictures.push(path);
  if (!job.sources.includes(source)) job.sources.push(source);
  if (recipe.about) job.about = (job.about ?? '') + recipe.about;
  jobs.set(name, job);
  recipes.set(name, { ...recipes.get(name), [path]: recipe });
}

export interface Task {
  /** The name of the job. */
  job: string;
  /** The stamp of its sources when the task was given. */
  stamp: string;
}

/**
 * Makes the files of a job, unless another process has just made them. Returns the error message, or nothing. After an error the
 * earlier files stay.
 */
export const makeFiles = ({ job, stamp }: Task, folder: string): Promise<string> =>
  cached(cacheFileOf(folder, job), stamp, async () => {
    try {
      await writeMade(jobs.get(job)!, recipes.get(job)!, folder);
      return '';
    } catch (error) {
      return `${job}: ${error instanceof Error ? error.message : String(error)}`;
    }
  });
