/** Draws in several processes, as a canvas uses one core. */
import { fork, type ChildProcess } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build, type Rolldown } from 'vite';
import { cached, cacheFileOf } from './cache';
import type { JobList, Task } from './jobs';
import { writeWhole } from './writeWhole';

interface Batch {
  tasks: readonly Task[];
  done: (failures: string[]) => void;
}

/** The message of a worker that has finished a batch. */
interface Result {
  failures: string[];
  /** The memory that the worker uses, in bytes. */
  bytes: number;
}

interface Options {
  folder: string;
  /** The module with the recipes: the result of `bundleRecipes`. */
  recipes: Promise<string>;
  /** The largest number of processes. */
  size: number;
  lowPriority?: boolean;
}

/**
 * A worker caches what several pictures share. Above this many bytes it is replaced by a new one, which costs ten seconds of processor time.
 * So it may use twice as many while there is plenty of free memory.
 */
const memoryLimit = (): number => (process.availableMemory() > 4e9 ? 2.4e9 : 1.2e9);
/**
 * All cores have a worker, so garbage collection in several threads would only take time from the others. Each new canvas would begin a
 * collection in small steps, which takes twice as long as a whole one. Each option saves 5 %.
 */
const execArgv = ['--single-threaded-gc', '--no-incremental-marking'];
/** A worker without tasks ends after this many milliseconds. */
const IDLE_TIMEOUT = 15_000;

/** A pool of drawing processes. Workers start when there are tasks for them. */
export class WorkerPool {
  private readonly queue: Batch[] = [];
  private readonly idle: ChildProcess[] = [];
  private running = 0;
  private closed = false;

  constructor(private readonly options: Options) {}

  /** Asks a worker for everything that there is to make. */
  async jobList(): Promise<JobList> {
    const { worker, jobList } = await this.start();
    void this.work(worker);
    return jobList;
  }

  /** Makes the files of several tasks in a worker. Returns the error messages. */
  run(tasks: readonly Task[]): Promise<string[]> {
    return new Promise(done => {
      this.queue.push({ tasks, done });
      const worker = this.idle.pop();
      if (worker) void this.work(worker);
      else this.addWorker();
    });
  }

  /** Drops the batches that have not begun, and lets the others end. */
  close(): void {
    this.closed = true;
    for (const { done } of this.queue.splice(0)) done([]);
    for (const worker of this.idle.splice(0)) worker.disconnect();
  }

  private addWorker(): void {
    if (this.running >= this.options.size || !this.queue.length) return;
    this.start().then(
      ({ worker }) => this.work(worker),
      (error: unknown) => this.queue.splice(0).forEach(({ done }) => done([String(error)])),
    );
  }

  private async start(): Promise<{ worker: ChildProcess; jobList: JobList }> {
    const { recipes, folder, lowPriority } = this.options;
    this.running++;
    const worker = fork(beside('worker.mjs'), [await recipes, folder, ...(lowPriority ? ['low'] : [])], { execArgv });
    worker.once('exit', () => this.running--);
    return { worker, jobList: await messageOf<JobList>(worker) };
  }

  private async work(worker: ChildProcess): Promise<void> {
    for (let batch = this.queue.shift(); batch; batch = this.queue.shift()) {
      worker.send(batch.tasks);
      try {
        const { failures, bytes } = await messageOf<Result>(worker);
        batch.done(failures);
        if (bytes > memoryLimit() && this.queue.length) {
          worker.once('exit', () => this.addWorker());
          return worker.disconnect();
        }
      } catch (error) {
        batch.done([`${batch.tasks.map(({ job }) => job).join(', ')}: ${String(error)}`]);
        return this.addWorker();
      }
    }
    if (this.closed) return worker.disconnect();
    this.idle.push(worker);
    setTimeout(() => this.endIdle(worker), IDLE_TIMEOUT).unref();
  }

  private endIdle(worker: ChildProcess): void {
    const at = this.idle.indexOf(worker);
    if (at < 0) return; // at work again, or ended with the pool
    this.idle.splice(at, 1);
    worker.disconnect();
  }
}

/** File name of the bundled recipes. The bundle lies in the folder of the pack, from where its imports find `node_modules`. */
const bundle = '.recipes.mjs';

/**
 * Bundles the recipes, so that a worker starts in half a second, and returns the module to import. When a source is broken, this is the
 * unbundled one: then only the files of the broken source can't be made.
 */
export async function bundleRecipes(folder: string, stamp: string): Promise<string> {
  const source = beside('jobs.ts');
  const isBundled = await cached(cacheFileOf(folder, 'bundle'), stamp, async () => {
    try {
      const options = { ssr: source, write: false, rolldownOptions: { output: { codeSplitting: false } } };
      const { output } = (await build({ configFile: false, logLevel: 'silent', build: options })) as Rolldown.RolldownOutput;
      await writeWhole(join(folder, bundle), output[0].code);
      return true;
    } catch {
      return false;
    }
  });
  return isBundled ? pathToFileURL(join(folder, bundle)).href : source;
}

const beside = (file: string): string => fileURLToPath(new URL(file, import.meta.url));

function messageOf<Message>(worker: ChildProcess): Promise<Message> {
  return new Promise((resolve, reject) => {
    const died = (code: number | null): void => reject(new Error(`a drawing process ended with code ${code}`));
    worker.once('exit', died);
    worker.once('message', message => {
      worker.off('exit', died);
      resolve(message as Message);
    });
  });
}
