import { readdir, rm } from 'node:fs/promises';
import { availableParallelism, totalmem } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { wantedFile } from '../drama/wanted';
import { cached, cacheFileOf, failedOrExist, readCache } from './cache';
import type { Job, Task } from './jobs';
import { Stamps } from './stamps';
import { bundleRecipes, WorkerPool } from './workers';
import { writeWhole } from './writeWhole';

const demo = join(dirname(fileURLToPath(import.meta.url)), '..');

/** What a new player sees first is made first: the login, the main room and the prologue. */
const first = [
  ...['healthAdvice', 'loginUI', 'loadingAnim', 'commonUI', 'tipDialog', 'loadDrama', 'storyUI', 'wordart'].map(name => `res/ani/${name}`),
  ...['ani/mainRoom', 'image/main_room/', 'spine/tesvaro_maoer/', 'anim/simple_anim/ani_phone/'].map(path => `res/${path}`),
  ...['sound/', 'spine/', 'chapter/preface/', 'ani/'].map(path => `res/${path}`),
];

/** The free memory that a worker needs, in bytes. */
const WORKER_MEMORY = 1.3e9;

interface Inventory {
  jobs: Job[];
  /** Jobs whose sources can't be read now. Their earlier files stay until the sources are mended. */
  unreadable: Job[];
  failures: string[];
}

interface Options {
  folder: string;
  /** Paths of the files that are written and not drawn. One of them lists the pictures that the stories need. */
  plain: Promise<readonly string[]>;
  /** Called with each error message. */
  tell: (failure: string) => void;
}

/** The pictures, figures and sounds of the pack. Each is made on request, and the rest in the background. */
export class Assets {
  /** The tasks, each under the paths of all files that it makes. */
  private readonly tasks = new Map<string, Task>();
  private readonly pool: WorkerPool;
  private readonly backgroundPool: WorkerPool;

  private constructor(
    private readonly options: Options,
    /** A text that changes when any source of the pack has changed. */
    readonly stamp: string,
    recipes: Promise<string>,
  ) {
    const { folder } = options;
    this.pool = new WorkerPool({ folder, recipes, size: workersHere() });
    this.backgroundPool = new WorkerPool({ folder, recipes, size: Math.ceil(availableParallelism() / 4), lowPriority: true });
  }

  /** Reads all sources and lists what they make. When no source has changed since `before` was opened, returns `before`. */
  static async open(options: Options, before?: Assets): Promise<Assets> {
    const { folder, plain } = options;
    const stamps = await stampSources();
    const code = JSON.stringify([...stamps, new Stamps().of(join(demo, 'pack/jobs.ts'))]);
    const recipes = bundleRecipes(folder, code);
    const written = new Set(await plain);
    const stamp = code + new Stamps().of(join(folder, wantedFile));
    if (stamp === before?.stamp) return before;
    before?.close();
    const assets = new Assets(options, stamp, recipes);
    const inventory = await cached<Inventory>(cacheFileOf(folder, 'inventory'), stamp, earlier => assets.takeInventory(earlier));
    assets.tellAll(inventory.failures);
    for (const { name, files, sources, about = '' } of inventory.jobs) {
      const task = { job: name, files, stamp: sources.map(source => stamps.get(source)).join(' ') + about };
      for (const file of files) assets.tasks.set(file, task);
      const twice = files.find(file => written.has(file));
      if (twice) options.tell(`demo/files/${twice} is also made by demo/${sources.join(' and demo/')}`);
    }
    return assets;
  }

  /** Resolves when the file is up to date, or can't be made. */
  async bring(file: string): Promise<void> {
    const task = this.tasks.get(file);
    if (task && !(await this.isMade(task))) this.tellAll(await this.pool.run([task]));
  }

  /** Makes everything that is missing. In the background, it leaves the processor to the running game. */
  async makeAll({ inBackground = false } = {}): Promise<void> {
    const tasks = [...new Set(this.tasks.values())].toSorted((a, b) => rank(a) - rank(b));
    const made = await Promise.all(tasks.map(task => this.isMade(task)));
    const missing = tasks.filter((_, i) => !made[i]);
    const pool = inBackground ? this.backgroundPool : this.pool;
    await Promise.all(inBatches(missing).map(async batch => this.tellAll(await pool.run(batch))));
    this.close();
  }

  /** Ends the workers. A later request starts a new one. */
  close(): void {
    this.pool.close();
    this.backgroundPool.close();
  }

  private tellAll(failures: readonly string[]): void {
    for (const failure of failures) this.options.tell(failure);
  }

  private async isMade({ job, files, stamp }: Task): Promise<boolean> {
    const { folder, tell } = this.options;
    const failure = await readCache<string>(cacheFileOf(folder, job), stamp, failedOrExist(folder, files));
    if (failure) tell(failure);
    return failure !== undefined;
  }

  /** Lists all jobs and the errors in their sources, and deletes files that no source makes any more. */
  private async takeInventory(earlier: Inventory = { jobs: [], unreadable: [], failures: [] }): Promise<Inventory> {
    const { folder, plain } = this.options;
    const { jobs: readable, broken, duplicates } = await this.pool.jobList();
    const before = [...earlier.jobs, ...earlier.unreadable];
    const unreadable = before.filter(({ sources }) => sources.some(source => source in broken));
    const jobs = readable.filter(({ name }) => !unreadable.some(job => job.name === name));

    const all = [...jobs, ...unreadable];
    const names = new Set(all.map(({ name }) => name));
    const files = new Set([...(await plain), ...all.flatMap(job => job.files)]);
    const gone = [
      ...before.filter(({ name }) => !names.has(name)).map(({ name }) => cacheFileOf(folder, name)),
      ...before.flatMap(job => job.files.filter(file => !files.has(file)).map(file => join(folder, file))),
    ];
    await Promise.all(gone.map(file => rm(file, { force: true })));
    const atlases = all.flatMap(({ name, pictures }) => pictures.map(path => [path, name]));
    await writeWhole(join(folder, 'fileconfig.json'), JSON.stringify(Object.fromEntries(atlases)));
    await writeWhole(join(folder, 'version.json'), JSON.stringify(Object.assign({}, ...all.map(({ copies }) => copies))));
    return { jobs, unreadable, failures: [...Object.entries(broken).map(([source, error]) => `demo/${source}: ${error}`), ...duplicates] };
  }
}

/**
 * Jobs beside each other often share a person or a place, so a worker gets many of them at once. The last batches are small, so that all
 * workers end at the same time.
 */
function inBatches(tasks: readonly Task[]): Task[][] {
  const batches: Task[][] = [];
  for (let from = 0, size = 0; from < tasks.length; from += size) {
    size = Math.min(32, Math.ceil((tasks.length - from) / 24));
    batches.push(tasks.slice(from, from + size));
  }
  return batches;
}

/** As many workers as cores and free memory allow. One core is left for encoding and for the checks of `npm test`. */
export const workersFor = ({ cores, memory }: { cores: number; memory: number }): number =>
  Math.max(1, Math.min(cores - 1, Math.floor(memory / WORKER_MEMORY)));

/** On a Mac, caches fill nearly all memory and don't count as available, although they make room. */
const freeMemory = (): number =>
  process.platform === 'darwin' ? Math.max(process.availableMemory(), totalmem() / 2) : process.availableMemory();

const workersHere = (): number => workersFor({ cores: availableParallelism(), memory: freeMemory() });

/** How long this machine takes for the whole pack, which needs 15 minutes of processor time. */
export const minutesForAll = (): number => Math.ceil(15 / workersHere());

const rank = ({ job }: Task): number => {
  const at = first.findIndex(start => job.startsWith(start));
  return at < 0 ? first.length : at;
};

/** The stamp of each source, with all that it imports. */
async function stampSources(): Promise<Map<string, string>> {
  const stamps = new Stamps();
  const tables = (await readdir(join(demo, 'pictures'))).filter(name => name.endsWith('.ts')).map(name => `pictures/${name}`);
  const sources = [...tables, 'figures/index.ts', 'sounds/index.ts', 'drama/recipes.ts'];
  return new Map(sources.map(source => [source, stamps.of(join(demo, source), join(demo, 'pack/made.ts'))]));
}
