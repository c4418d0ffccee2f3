/** Draws in several processes, since one picture after the other would take a while. */
import { fork, type ChildProcess } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build, type Rolldown } from 'vite';
import type { Offer, Order } from './jobs';
import { kept, recordOf, writeWhole } from './kept';

interface Task {
  orders: readonly Order[];
  done: (failures: string[]) => void;
}

/** What a painter says of its work. */
interface Drawn {
  failures: string[];
  /** How much memory it holds by now. */
  bytes: number;
}

interface Options {
  folder: string;
  /** What `gatherRecipes` answers. */
  recipes: Promise<string>;
  /** How many draw at the same time. */
  painters: number;
  /** They leave the processor to whoever needs it. */
  calm?: boolean;
}

/** A painter keeps what several pictures share. Above so many bytes, or after so many milliseconds without work, it goes home. */
const ROOM = 700e6;
const REST = 15_000;

/** Some painters, and what they have still to do. They come when there is work for them. */
export class Studio {
  private readonly tasks: Task[] = [];
  private readonly idle: ChildProcess[] = [];
  private hired = 0;
  private closed = false;

  constructor(private readonly options: Options) {}

  /** What there is to draw, as a painter tells. */
  async offer(): Promise<Offer> {
    const { painter, offer } = await this.hire();
    void this.work(painter);
    return offer;
  }

  /** Answers what went wrong. */
  draw(orders: readonly Order[]): Promise<string[]> {
    return new Promise(done => {
      this.tasks.push({ orders, done });
      const painter = this.idle.pop();
      if (painter) void this.work(painter);
      else this.callHelp();
    });
  }

  /** What nobody has begun yet stays undone. */
  close(): void {
    this.closed = true;
    for (const { done } of this.tasks.splice(0)) done([]);
    for (const painter of this.idle.splice(0)) painter.disconnect();
  }

  private callHelp(): void {
    if (this.hired >= this.options.painters || !this.tasks.length) return;
    this.hire().then(
      ({ painter }) => this.work(painter),
      (error: unknown) => this.tasks.splice(0).forEach(({ done }) => done([String(error)])),
    );
  }

  private async hire(): Promise<{ painter: ChildProcess; offer: Offer }> {
    const { recipes, folder, calm } = this.options;
    this.hired++;
    const painter = fork(beside('painter.mjs'), [await recipes, folder, ...(calm ? ['calm'] : [])]);
    painter.once('exit', () => this.hired--);
    return { painter, offer: await answerOf<Offer>(painter) };
  }

  private async work(painter: ChildProcess): Promise<void> {
    for (let task = this.tasks.shift(); task; task = this.tasks.shift()) {
      painter.send(task.orders);
      try {
        const { failures, bytes } = await answerOf<Drawn>(painter);
        task.done(failures);
        if (bytes > ROOM && this.tasks.length) {
          painter.once('exit', () => this.callHelp());
          return painter.disconnect();
        }
      } catch (error) {
        task.done([`${task.orders.map(({ job }) => job).join(', ')}: ${String(error)}`]);
        return this.callHelp();
      }
    }
    if (this.closed) return painter.disconnect();
    this.idle.push(painter);
    setTimeout(() => this.sendHome(painter), REST).unref();
  }

  /** Unless it has found work again, or has left with the others. */
  private sendHome(painter: ChildProcess): void {
    const at = this.idle.indexOf(painter);
    if (at < 0) return;
    this.idle.splice(at, 1);
    painter.disconnect();
  }
}

/** Beside the pack, where the recipes find their packages. */
const bundle = '.recipes.mjs';

/**
 * Where painters find the recipes. In one file these are ready much sooner. When a source is broken they stay apart, and it costs its
 * own pictures and no others.
 */
export async function gatherRecipes(folder: string, stamp: string): Promise<string> {
  const source = beside('jobs.ts');
  const isWhole = await kept(recordOf(folder, 'bundle'), stamp, async () => {
    try {
      const options = { ssr: source, write: false, rolldownOptions: { output: { codeSplitting: false } } };
      const { output } = (await build({ configFile: false, logLevel: 'silent', build: options })) as Rolldown.RolldownOutput;
      await writeWhole(join(folder, bundle), output[0].code); // a copy of the pack may share its files by hard links
      return true;
    } catch {
      return false;
    }
  });
  return isWhole ? pathToFileURL(join(folder, bundle)).href : source;
}

const beside = (file: string): string => fileURLToPath(new URL(file, import.meta.url));

function answerOf<Answer>(painter: ChildProcess): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const died = (code: number | null): void => reject(new Error(`a drawing process ended with code ${code}`));
    painter.once('exit', died);
    painter.once('message', answer => {
      painter.off('exit', died);
      resolve(answer as Answer);
    });
  });
}
