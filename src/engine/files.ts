import { ImageSource, type TextureSource } from 'pixi.js';
import { fontsChanged } from './letters';

export interface ReadOptions {
  signal?: AbortSignal | undefined;
  /** Past every cache on the way. */
  fresh?: boolean | undefined;
}

/** What a machine does for the game's files. The page does it with `fetch`; tests read a folder and draw nothing. */
export interface Machine {
  /** The path is one below the data folder, always. A file that is not there is a `NoSuchFile`. */
  read(path: string, options: ReadOptions): Promise<ArrayBuffer>;
  picture(bytes: ArrayBuffer): Promise<TextureSource>;
  font(family: string, bytes: ArrayBuffer, weight: 'normal' | 'bold'): Promise<void>;
}

export class NoSuchFile extends Error {}

const page: Machine = {
  async read(path, { signal, fresh }) {
    const address = files.base + path.split('/').map(encodeURIComponent).join('/');
    const answer = await fetch(address, { signal: signal ?? null, cache: fresh ? 'reload' : 'default' });
    if (answer.status === 404) throw new NoSuchFile('there is no such file');
    if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
    return answer.arrayBuffer();
  },
  async picture(bytes) {
    return new ImageSource({ resource: await createImageBitmap(new Blob([bytes])) });
  },
  async font(family, bytes, weight) {
    document.fonts.add(await new FontFace(family, bytes, { weight }).load());
    fontsChanged();
  },
};

/** Paths come from data files, so nothing in them may lead out of the data folder. */
function withinFolder(path: string): string {
  const steps = path.split('/').filter(Boolean);
  if (!steps.length || steps.some(step => step === '.' || step === '..') || /[\\\0]/.test(path))
    throw new NoSuchFile('this is no path of a data file');
  return steps.join('/');
}

/** The files of the data folder, under their shipped names. */
class Files {
  /** Where the page finds the data folder. */
  base = 'data/';
  /** How often a file is asked for again when it did not come. */
  retries = 2;
  machine: Machine = page;
  private shippedNames: Record<string, string> = {};
  private readonly absent = new Set<string>();
  private readonly reported = new Set<string>();

  async read(path: string, options: ReadOptions = {}): Promise<ArrayBuffer> {
    const name = withinFolder(Object.hasOwn(this.shippedNames, path) ? this.shippedNames[path]! : path);
    if (this.absent.has(name) && !options.fresh) throw new NoSuchFile('there is no such file');
    for (let left = this.retries; ; left--) {
      try {
        return await this.machine.read(name, options);
      } catch (error) {
        if (left > 0 && !options.signal?.aborted) continue;
        if (error instanceof NoSuchFile) this.absent.add(name);
        throw error;
      }
    }
  }

  async readText(path: string, options?: ReadOptions): Promise<string> {
    return new TextDecoder().decode(await this.read(path, options));
  }

  async readJson(path: string, options?: ReadOptions): Promise<unknown> {
    return JSON.parse(await this.readText(path, options)) as unknown;
  }

  /** From now on every path is read under the name that this table gives it. */
  useNames(table: Record<string, string>): void {
    this.shippedNames = table;
    this.absent.clear();
  }

  /** Says once that a file is missing; the game goes on without it. */
  report(path: string, error: unknown): void {
    if (this.reported.has(path)) return;
    this.reported.add(path);
    console.warn(`${path} can't be loaded, and the game goes on without it: ${error instanceof Error ? error.message : String(error)}`);
  }
}

export const files = new Files();
