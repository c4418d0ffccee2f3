import { Clip } from './Clip';
import { wallClock } from './Clock';
import { files, Order, type Trip } from './files';
import { Shelf, type Reader } from './Shelf';
import { textures } from './textures';

export type FileKind = 'image' | 'atlas' | 'json' | 'text' | 'buffer' | 'sound' | 'ttf' | 'font';

export interface FileItem {
  url: string;
  /** Told by the extension when it is not given. */
  type?: FileKind | undefined;
  /** A frame of a sequence. There are many, so it is only brought here, as with `packed`. */
  anim?: boolean | undefined;
}

export interface LoadOptions {
  /** Runs once, when every file has come or has failed; also for an empty list. Never before `load` has returned. */
  done?: (() => void) | undefined;
  /** Time-out in milliseconds. Then `late` runs, and `done` still follows with the last file; without `late`, `done` runs at once. */
  patience?: number | undefined;
  /** The same, but counted from the last arrival of any data: for a player who waits, however slow the line is. */
  silence?: number | undefined;
  late?: (() => void) | undefined;
  /** The share of the files that are through, 0 to 1. */
  progress?: ((share: number) => void) | undefined;
  /** Nobody waits for these files yet. They come when nobody waits for others. */
  ahead?: boolean | undefined;
  /** The game can't go on without these files: a lost connection is waited for, as long as the patience lasts. */
  insist?: boolean | undefined;
  /** Only brings pictures here, as it always is with sounds. They are unpacked when they show, and take their full room only then. */
  packed?: boolean | undefined;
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
async function addFont(path: string, order: Order): Promise<string> {
  const name = path.slice(path.lastIndexOf('/') + 1, path.lastIndexOf('.'));
  const family = name.replace(/_bold$/, '');
  await files.machine.font(family, await files.read(path, order), family === name ? 'normal' : 'bold');
  return family;
}

/** What a data file becomes. Pictures and atlases are the texture store's. */
const readers: Record<Exclude<FileKind, 'image' | 'atlas'>, Reader> = {
  json: (path, order) => files.readJson(path, order),
  text: (path, order) => files.readText(path, order),
  buffer: (path, order) => files.read(path, order),
  sound: async (path, order) => new Clip(new Blob([await files.read(path, order)])),
  font: (path, order) => files.readText(path, order),
  ttf: addFont,
};

/** Atlases are unpacked when they come: there are few, and a screen shows at once with them. */
const canWait = (path: string, type: FileKind): boolean => type === 'image' && !path.endsWith('.atlas');

const pack: Reader = async (path, order) => new Blob([await files.bring(path, order)]);

/** Milliseconds until a table is asked for again that the server does not have yet. */
const AGAIN = 3000;

/** Files that were asked for together, and who waits for them. */
class Batch {
  readonly orders: Order[] = [];
  private through = 0;
  private isOver = false;

  constructor(
    private readonly size: number,
    private readonly asked: LoadOptions,
  ) {
    this.wait();
    if (!size) queueMicrotask(() => this.end());
  }

  /** Another file has come or has failed. */
  next(): void {
    this.through++;
    this.asked.progress?.(this.through / this.size);
    if (this.through === this.size) this.end();
  }

  private wait(): void {
    const { patience, silence } = this.asked;
    if (patience !== undefined) wallClock.once(patience, this, this.giveUp);
    if (silence !== undefined) wallClock.once(silence, this, this.giveUpIfSilent, silence);
  }

  private giveUpIfSilent(silence: number): void {
    const left = silence - files.silence;
    if (left > 0) wallClock.once(left, this, this.giveUpIfSilent, silence);
    else this.giveUp();
  }

  private giveUp(): void {
    for (const order of this.orders) order.insists = false;
    if (this.asked.late) this.asked.late();
    else this.end();
  }

  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    wallClock.clearAll(this);
    this.asked.done?.();
  }
}

/**
 * Loads files and keeps them until they are released. A load always ends: what does not come is named once in the log and is
 * simply not there.
 */
export class Loader {
  private readonly ready = new Shelf();
  private readonly packed = new Shelf();

  constructor() {
    files.packed = (path, order) => this.packed.coming(path, order) as Promise<Blob | undefined>;
  }

  load(list: string | FileItem | readonly (string | FileItem)[], asked: LoadOptions = {}): void {
    const all = typeof list === 'string' || 'url' in list ? [list] : list;
    const batch = new Batch(all.length, asked);
    // Callers are called from outside of any promise, so that their errors are ordinary errors.
    const next = () => queueMicrotask(() => batch.next());
    for (const item of all) {
      const { order, finished } = this.fetch(typeof item === 'string' ? { url: item } : item, asked);
      batch.orders.push(order);
      void finished.then(next);
    }
  }

  /** The content of a loaded file: parsed JSON, text, bytes; of an atlas the paths of its pictures. */
  getRes<Content = unknown>(path: string): Content | undefined {
    return (this.ready.get(path) ?? textures.membersOf(path) ?? textures.peek(path)) as Content | undefined;
  }

  /** Whether a file has come, ready or packed. */
  has(path: string): boolean {
    return (this.getRes(path) ?? this.packed.get(path)) !== undefined;
  }

  /** Takes a file from the memory, whoever has loaded it; with a group only for that one. */
  clearRes(path: string, group?: string): void {
    for (const shelf of [this.ready, this.packed, textures]) shelf.release(path, group);
  }

  /** Takes the pictures of an atlas, or a single one, from the memory as soon as nobody shows them. */
  clearTextureRes(path: string): void {
    textures.release(path);
  }

  clearResByGroup(group: string): void {
    for (const shelf of [this.ready, this.packed, textures]) shelf.releaseGroup(group);
  }

  /** Stops files on their way for which nobody waits: no control shows them, and no `done` wants to be told. */
  cancelLoadByUrls(urls: readonly string[]): void {
    for (const url of urls) for (const shelf of [this.ready, this.packed, textures]) shelf.cancel(textures.fileOf(url));
  }

  /** Maps every path to its shipped name from now on. */
  enableVersions(path: string, done?: () => void): void {
    this.enable(path, table => files.useNames(table), done);
  }

  /** From now on a picture that lies in an atlas loads its atlas. */
  enableAtlases(path: string, done?: () => void): void {
    this.enable(path, table => textures.useAtlases(table), done);
  }

  /** Everything in the memory, for the leak check of the benchmark. */
  get heldPaths(): string[] {
    return [...new Set([...this.ready.paths, ...this.packed.paths, ...textures.held])].sort();
  }

  /** Without these tables nothing can be found, so they are asked for until they have come. */
  private enable(path: string, use: (table: Record<string, string>) => void, done?: () => void): void {
    const read = () => {
      const table = this.getRes<Record<string, string>>(path);
      this.clearRes(path);
      files.tellConnection(!table);
      if (!table) return wallClock.once(AGAIN, use, () => this.enable(path, use, done));
      use(table);
      done?.();
    };
    this.load(path, { fresh: true, insist: true, done: read });
  }

  private fetch({ url, type = kindOf(url), anim = false }: FileItem, asked: LoadOptions): Trip {
    const { group = '', fresh = false, ahead = false, insist = false, packed = anim } = asked;
    const path = textures.fileOf(url);
    const order = new Order(fresh);
    order.ahead = ahead;
    const trip = packed && canWait(path, type) ? this.packed.load(path, group, pack, order) : this.unpack(path, type, group, order);
    if (asked.done || asked.progress) trip.order.isAwaited = true;
    if (insist) trip.order.insists = true;
    if (!ahead) files.hurry(trip.order);
    return trip;
  }

  private unpack(path: string, type: FileKind, group: string, order: Order): Trip {
    if (type !== 'image' && type !== 'atlas') return this.ready.load(path, group, readers[type], order);
    const trip = textures.load(path, order);
    textures.keep(path, group);
    return trip;
  }
}

export const loader = new Loader();
