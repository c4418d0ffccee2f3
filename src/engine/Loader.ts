import { Clip } from './Clip';
import { wallClock } from './Clock';
import { files, FileRequest, type Download } from './files';
import { FileCache, type Reader } from './FileCache';
import { textures } from './textures';

export type FileKind = 'image' | 'atlas' | 'json' | 'text' | 'buffer' | 'sound' | 'ttf' | 'font';

export interface FileItem {
  url: string;
  /** The kind of the file. By default the file extension decides. */
  type?: FileKind | undefined;
  /** A frame of an animation. It is only downloaded, as with `packed`, since animations have many frames. */
  anim?: boolean | undefined;
}

export interface LoadOptions {
  /** Called once, when each file is loaded or has failed; also for an empty list. Never called before `load` has returned. */
  done?: (() => void) | undefined;
  /** Time-out in milliseconds. Then `late` runs, and `done` still follows with the last file; without `late`, `done` runs at once. */
  patience?: number | undefined;
  /**
   * Like `patience`, but the time restarts whenever data of any file arrives. For files that the player waits for, however slow the
   * connection is.
   */
  silence?: number | undefined;
  late?: (() => void) | undefined;
  /** Called with the share of finished files, from 0 to 1. */
  progress?: ((share: number) => void) | undefined;
  /** Low priority: loads while no other file is waited for. */
  ahead?: boolean | undefined;
  /** Keeps trying while the connection is lost, until the time-out. For files that the game can't continue without. */
  insist?: boolean | undefined;
  /** Downloads pictures without decoding them. They are decoded when they are shown, which saves memory until then. */
  packed?: boolean | undefined;
  /** Name by which files can be released together. */
  group?: string | undefined;
  /** Loads data files again, even if they are in the memory. */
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

/** Adds a font. "fonts/sy_bold.ttf" is the bold face of the family "sy". */
async function addFont(path: string, request: FileRequest): Promise<string> {
  const name = path.slice(path.lastIndexOf('/') + 1, path.lastIndexOf('.'));
  const family = name.replace(/_bold$/, '');
  await files.machine.font(family, await files.read(path, request), family === name ? 'normal' : 'bold');
  return family;
}

/** Reads each kind of file, except pictures and atlases, which belong to `textures`. */
const readers: Record<Exclude<FileKind, 'image' | 'atlas'>, Reader> = {
  json: (path, request) => files.readJson(path, request),
  text: (path, request) => files.readText(path, request),
  buffer: (path, request) => files.read(path, request),
  sound: async (path, request) => new Clip(new Blob([await files.read(path, request)])),
  font: (path, request) => files.readText(path, request),
  ttf: addFont,
};

/** Only single pictures can stay packed. Atlases are decoded at once, as there are few and screens need them without delay. */
const canWait = (path: string, type: FileKind): boolean => type === 'image' && !path.endsWith('.atlas');

const pack: Reader = async (path, request) => new Blob([await files.bring(path, request)]);

/** Milliseconds until a missing table is requested again. */
const TABLE_PAUSE = 3000;

/** The files of one `load` call. */
class Batch {
  readonly requests: FileRequest[] = [];
  private finished = 0;
  private isOver = false;

  constructor(
    private readonly size: number,
    private readonly options: LoadOptions,
  ) {
    this.wait();
    if (!size) queueMicrotask(() => this.end());
  }

  /** Counts a file that is loaded or has failed. */
  next(): void {
    this.finished++;
    this.options.progress?.(this.finished / this.size);
    if (this.finished === this.size) this.end();
  }

  private wait(): void {
    const { patience, silence } = this.options;
    if (patience !== undefined) wallClock.once(patience, this, this.giveUp);
    if (silence !== undefined) files.whenSilent(silence, this, () => this.giveUp());
  }

  private giveUp(): void {
    for (const request of this.requests) request.keepsTrying = false;
    if (this.options.late) this.options.late();
    else this.end();
  }

  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    wallClock.clearAll(this);
    this.options.done?.();
  }
}

/**
 * Loads files and keeps them in the memory until they are released. Missing files are logged once, and never keep a load from finishing.
 */
export class Loader {
  private readonly ready = new FileCache();
  /** Downloaded pictures that are not decoded, by their versioned names, so that equal frames of an animation are downloaded once. */
  private readonly packed = new FileCache();

  constructor() {
    files.packed = (path, request) => this.packed.waitFor(files.nameOf(path), request) as Promise<Blob | undefined>;
  }

  load(list: string | FileItem | readonly (string | FileItem)[], options: LoadOptions = {}): void {
    const all = typeof list === 'string' || 'url' in list ? [list] : list;
    const batch = new Batch(all.length, options);
    // The callbacks run in a microtask of their own, so that an error in a callback is not taken for a failed file.
    const next = () => queueMicrotask(() => batch.next());
    for (const item of all) {
      const { request, finished } = this.fetch(typeof item === 'string' ? { url: item } : item, options);
      batch.requests.push(request);
      void finished.then(next);
    }
  }

  /** The content of a loaded file: parsed JSON, text or bytes; for an atlas, the paths of its pictures. */
  getRes<Content = unknown>(path: string): Content | undefined {
    return (this.ready.get(path) ?? textures.membersOf(path) ?? textures.peek(path)) as Content | undefined;
  }

  /** Whether a file is loaded, decoded or not. */
  has(path: string): boolean {
    return (this.getRes(path) ?? this.packed.get(files.nameOf(path))) !== undefined;
  }

  /** Releases a file, for all groups or only for one. */
  clearRes(path: string, group?: string): void {
    for (const shelf of [this.ready, textures]) shelf.release(path, group);
    this.packed.release(files.nameOf(path), group);
  }

  /** Releases an atlas or a single picture. It leaves the memory as soon as no control shows it. */
  clearTextureRes(path: string): void {
    textures.release(path);
  }

  clearResByGroup(group: string): void {
    for (const shelf of [this.ready, this.packed, textures]) shelf.releaseGroup(group);
  }

  /** Cancels downloads that nobody waits for: no control shows the picture, and no `done` was given. */
  cancelLoadByUrls(urls: readonly string[]): void {
    for (const path of urls.map(url => textures.fileOf(url))) {
      for (const shelf of [this.ready, textures]) shelf.cancel(path);
      this.packed.cancel(files.nameOf(path));
    }
  }

  /** Loads the table that maps paths to versioned file names. */
  enableVersions(path: string, done?: () => void): void {
    this.enable(path, table => files.useNames(table), done);
  }

  /** Loads the table that says which atlas contains which picture. */
  enableAtlases(path: string, done?: () => void): void {
    this.enable(path, table => textures.useAtlases(table), done);
  }

  /** The paths of everything in the memory, for the benchmark's leak check. */
  get heldPaths(): string[] {
    return [...new Set([...this.ready.paths, ...this.packed.paths, ...textures.held])].sort();
  }

  /** Loads a table, and tries until it succeeds, as no file can be found without it. */
  private enable(path: string, use: (table: Record<string, string>) => void, done?: () => void): void {
    const read = () => {
      const table = this.getRes<Record<string, string>>(path);
      this.clearRes(path);
      files.setConnectionLost(!table);
      if (!table) return wallClock.once(TABLE_PAUSE, use, () => this.enable(path, use, done));
      use(table);
      done?.();
    };
    this.load(path, { fresh: true, insist: true, done: read });
  }

  private fetch({ url, type = kindOf(url), anim = false }: FileItem, options: LoadOptions): Download {
    const { group = '', fresh = false, ahead = false, insist = false, packed = anim } = options;
    const path = textures.fileOf(url);
    const request = new FileRequest(fresh);
    request.ahead = ahead;
    const download =
      packed && canWait(path, type) ? this.packed.load(files.nameOf(path), group, pack, request) : this.unpack(path, type, group, request);
    if (options.done || options.progress) download.request.isAwaited = true;
    if (insist) download.request.keepsTrying = true;
    if (!ahead) files.prioritize(download.request);
    return download;
  }

  private unpack(path: string, type: FileKind, group: string, request: FileRequest): Download {
    if (type !== 'image' && type !== 'atlas') return this.ready.load(path, group, readers[type], request);
    const download = textures.load(path, request);
    textures.keep(path, group);
    return download;
  }
}

export const loader = new Loader();
