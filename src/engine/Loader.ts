import { Clip } from './Clip';
import { files, type ReadOptions } from './files';
import { textures } from './textures';

export type FileKind = 'image' | 'atlas' | 'json' | 'text' | 'buffer' | 'sound' | 'ttf' | 'font';

export interface FileItem {
  url: string;
  /** Told by the extension when it is not given. */
  type?: FileKind | undefined;
}

export interface LoadOptions {
  /** Runs once, when every file has come or has failed; also for an empty list. Never before `load` has returned. */
  done?: (() => void) | undefined;
  /** The share of the files that are through, 0 to 1. */
  progress?: ((share: number) => void) | undefined;
  /** All files of a group can be released at once. */
  group?: string | undefined;
  /** Reads data files again although they are held. */
  fresh?: boolean | undefined;
}

const kinds: Record<string, FileKind> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  atlas: 'atlas',
  json: 'json',
  ani: 'json',
  txt: 'text',
  nevermore: 'text',
  mp3: 'sound',
  wav: 'sound',
  ogg: 'sound',
  ttf: 'ttf',
  fnt: 'font',
};

const extensionOf = (path: string): string => path.slice(path.lastIndexOf('.') + 1).toLowerCase();

const kindOf = (path: string): FileKind => kinds[extensionOf(path)] ?? 'buffer';

/** "fonts/sy_bold.ttf" is the bold face of the family "sy". */
async function addFont(path: string, options: ReadOptions): Promise<string> {
  const name = path.slice(path.lastIndexOf('/') + 1, path.lastIndexOf('.'));
  const family = name.replace(/_bold$/, '');
  await files.machine.font(family, await files.read(path, options), family === name ? 'normal' : 'bold');
  return family;
}

type Reader = (path: string, options: ReadOptions) => Promise<unknown>;

/** What a data file becomes. Pictures and atlases are the texture store's. */
const readers: Record<Exclude<FileKind, 'image' | 'atlas'>, Reader> = {
  json: (path, options) => files.readJson(path, options),
  text: (path, options) => files.readText(path, options),
  buffer: (path, options) => files.read(path, options),
  sound: async (path, options) => Clip.decode(await files.read(path, options), extensionOf(path)),
  font: (path, options) => files.readText(path, options),
  ttf: addFont,
};

/** A data file that is held or on its way, with the groups that want it. */
class Held {
  readonly groups = new Set<string>();
  value: unknown = undefined;

  free(): void {
    if (this.value instanceof Clip) this.value.release();
  }
}

interface Running {
  readonly finished: Promise<void>;
  readonly stop: AbortController;
  /** Holds the file for a group, also when it was released on its way. */
  readonly keep: (group: string) => void;
  /** How many loads wait for it. */
  waiting: number;
}

/**
 * Loads files and keeps them until they are released. A load always ends: what does not come is named once in the log and is
 * simply not there.
 */
export class Loader {
  private readonly held = new Map<string, Held>();
  private readonly running = new Map<string, Running>();

  load(list: string | FileItem | readonly (string | FileItem)[], { done, progress, group = '', fresh = false }: LoadOptions = {}): void {
    const all = typeof list === 'string' || 'url' in list ? [list] : list;
    const items = all.map(item => (typeof item === 'string' ? { url: item } : item));
    let through = 0;
    let cancelled = 0;
    // Callers are called from outside of any promise, so that their errors are ordinary errors.
    const next = (stopped: boolean) =>
      queueMicrotask(() => {
        through++;
        if (stopped) cancelled++;
        progress?.(through / items.length);
        if (through === items.length && cancelled < through) done?.();
      });
    if (!items.length) queueMicrotask(() => done?.());
    for (const { url, type = kindOf(url) } of items) {
      const file = this.running.get(textures.fileOf(url)) ?? this.start(textures.fileOf(url), type, fresh);
      file.waiting++;
      file.keep(group);
      void file.finished.then(() => next(file.stop.signal.aborted));
    }
  }

  /** The content of a loaded file: parsed JSON, text, bytes; of an atlas the paths of its pictures. */
  getRes<Content = unknown>(path: string): Content | undefined {
    return (this.held.get(path)?.value ?? textures.membersOf(path) ?? textures.peek(path)) as Content | undefined;
  }

  clearRes(path: string): void {
    this.drop(path);
    textures.release(path);
  }

  /** Takes the pictures of an atlas, or a single one, from the memory as soon as nobody shows them. */
  clearTextureRes(path: string): void {
    textures.release(path);
  }

  clearResByGroup(group: string): void {
    for (const [path, { groups }] of this.held) if (groups.delete(group) && !groups.size) this.drop(path);
    textures.releaseGroup(group);
  }

  /** Stops loads that only one caller waits for. A load of which every file was cancelled does not call back. */
  cancelLoadByUrls(urls: readonly string[]): void {
    for (const url of urls) {
      const path = textures.fileOf(url);
      const running = this.running.get(path);
      if (running?.waiting !== 1 || textures.isShown(path)) continue;
      this.running.delete(path);
      this.drop(path);
      textures.forget(path);
      running.stop.abort();
    }
  }

  /** Maps every path to its shipped name from now on. */
  enableVersions(path: string, done?: () => void): void {
    this.load(path, {
      done: () => {
        files.useNames(this.take<Record<string, string>>(path) ?? {});
        done?.();
      },
    });
  }

  /** From now on a picture that lies in an atlas loads its atlas. */
  enableAtlases(path: string, done?: () => void): void {
    this.load(path, {
      done: () => {
        textures.useAtlases(this.take<Record<string, string>>(path) ?? {});
        done?.();
      },
    });
  }

  /** Everything in the memory, for the leak check of the benchmark. */
  get heldPaths(): string[] {
    return [...this.held.keys(), ...textures.held].toSorted();
  }

  private take<Content>(path: string): Content | undefined {
    const content = this.getRes<Content>(path);
    this.clearRes(path);
    return content;
  }

  private start(path: string, type: FileKind, fresh: boolean): Running {
    const stop = new AbortController();
    const options = { signal: stop.signal, fresh };
    const isPicture = type === 'image' || type === 'atlas';
    const running = { waiting: 0, stop, ...(isPicture ? this.startPicture(path, options) : this.startData(path, readers[type], options)) };
    this.running.set(path, running);
    void running.finished.then(() => {
      if (this.running.get(path) === running) this.running.delete(path);
    });
    return running;
  }

  private startPicture(path: string, { signal }: ReadOptions): Pick<Running, 'finished' | 'keep'> {
    return { finished: textures.load(path, signal), keep: group => textures.keep(path, group) };
  }

  private startData(path: string, read: Reader, options: ReadOptions): Pick<Running, 'finished' | 'keep'> {
    const held: Held = this.held.get(path) ?? new Held();
    const keep = (group: string) => {
      held.groups.add(group);
      this.held.set(path, held);
    };
    const finished = held.value === undefined || options.fresh ? this.fill(held, path, read, options) : Promise.resolve();
    return { finished, keep };
  }

  private async fill(held: Held, path: string, read: Reader, options: ReadOptions): Promise<void> {
    try {
      const value = await read(path, options);
      held.free();
      held.value = value;
    } catch (error) {
      if (!options.signal?.aborted) files.report(path, error);
      if (held.value === undefined && this.held.get(path) === held) this.held.delete(path);
    }
    if (this.held.get(path) !== held) held.free(); // released while it was on its way
  }

  private drop(path: string): void {
    this.held.get(path)?.free();
    this.held.delete(path);
  }
}

export const loader = new Loader();
