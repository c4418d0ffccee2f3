/** Everything in the pack that is made by a recipe, as jobs that can be done in any order and in several processes. */
import { cached, cacheFileOf, failedOrExist } from './cache';
import { sheetOf, writeMade } from './made';
import { atlasOf, type Recipe, type Recipes } from './recipe';

export interface Job {
  /** The path of the job's first file, which names the job. */
  name: string;
  files: readonly string[];
  /** Paths of the pictures, if the job makes an atlas. */
  pictures: string[];
  /** The source files in `demo/` with the recipes of the job. An atlas may have several, with pictures of several features. */
  sources: string[];
  /** Paths without a file of their own, with the file of this job that is loaded for each. */
  copies: Record<string, string>;
  /** Data on which the recipes depend, apart from their source files. The job runs again when these data change. */
  about?: string;
}

export interface JobList {
  jobs: Job[];
  /** Error messages by source file, for source files that can't be read. The jobs of all other source files are in the list. */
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
  const atlas = atlasOf(path, recipe);
  const files = 'files' in recipe ? recipe.files : [path];
  const owner = files.map(file => owners.get(file)).find(Boolean);
  if (owner) return void jobList.duplicates.push(`demo/${source} makes ${path}, which demo/${owner} makes already`);
  for (const file of files) owners.set(file, source);
  const name = atlas ?? files[0]!;
  const job = jobs.get(name) ?? { name, files: atlas ? [atlas, sheetOf(atlas)] : files, pictures: [], sources: [], copies: {} };
  if (atlas) job.pictures.push(path);
  if (!job.sources.includes(source)) job.sources.push(source);
  if ('copies' in recipe) Object.assign(job.copies, recipe.copies);
  if (recipe.about) job.about = (job.about ?? '') + recipe.about;
  jobs.set(name, job);
  recipes.set(name, { ...recipes.get(name), [path]: recipe });
}

export interface Task {
  /** The name of the job. */
  job: string;
  files: readonly string[];
  /** The stamp that the sources of the job had when the task was given. */
  stamp: string;
}

/**
 * Makes the files of a job, unless another process has just made them. Returns the error message, or nothing. After an error the
 * earlier files stay.
 */
export function makeFiles({ job, files, stamp }: Task, folder: string): Promise<string> {
  const make = async (): Promise<string> => {
    try {
      await writeMade(jobs.get(job)!, recipes.get(job)!, folder);
      return '';
    } catch (error) {
      return `${job}: ${error instanceof Error ? error.message : String(error)}`;
    }
  };
  return cached(cacheFileOf(folder, job), stamp, make, failedOrExist(folder, files));
}
