import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { clock } from './Clock';
import { isSolidFile, solid } from './covering';
import { files, FileRequest, type Download } from './files';
import { freeGrayCopies } from './grayCopy';

/** A control that shows a picture. */
export interface TextureUser {
  /** Called when the picture is loaded, with undefined if it can't be. */
  textureReady(path: string, texture: Texture | undefined): void;
}

interface AtlasFile {
  /** File name of the picture beside the atlas. The path of each member is `prefix` and its name. */
  meta: { image: string; prefix: string };
  frames: Record<
    string,
    { frame: { x: number; y: number; w: number; h: number }; trim?: { x: number; y: number }; size?: { w: number; h: number } }
  >;
}

const isAtlas = (path: string): boolean => path.endsWith('.atlas');

/** A picture file in the memory: a single picture, or an atlas with many. */
class Sheet {
  readonly users = new Map<string, Set<TextureUser>>();
  /** The groups that keep the file in the memory, even if no control shows it; "" for a load without a group. */
  readonly groups = new Set<string>();
  pictures = new Map<string, Texture>();
  download: Download | undefined = undefined;
  /** Whether the file is removed from the memory as soon as no control shows it. */
  released = false;

  constructor(readonly path: string) {}

  get source(): TextureSource | undefined {
    return this.pictures.values().next().value?.source;
  }

  /** Size in the graphics memory. */
  get bytes(): number {
    const { source } = this;
    return source ? source.pixelWidth * source.pixelHeight * 4 : 0;
  }

  /**
   * Frees the memory, also on the graphics card. The renderer's object stays valid and is blank: with a destroyed one, a control that still
   * shows it would stop all drawing.
   */
  free(): void {
    const { source } = this;
    if (!source) return;
    const bitmap = source.resource as Partial<ImageBitmap> | undefined;
    freeGrayCopies(source);
    source.unload();
    source.uploadMethodId = 'none';
    source.resource = undefined;
    bitmap?.close?.();
  }
}

/**
 * All pictures by path, with the controls that show them. A released picture leaves the memory when no control shows it, and is loaded
 * again when needed. So each control has to call `use` and `leave`.
 */
class TextureStore {
  /** Memory for pictures that are neither shown nor loaded for a group. Above it, the least recently used ones are removed. */
  spareBytes = 128 * 1024 * 1024;
  /** The picture files in the memory, sorted by their last use, the oldest first. */
  private readonly sheets = new Map<string, Sheet>();
  /** The atlas of each picture, from the atlas table and from loaded atlases. */
  private readonly atlasOf = new Map<string, string>();

  constructor() {
    files.onReturn = () => this.loadFailedPictures();
  }

  /** Registers a control for a picture, loads that if necessary, and calls `textureReady`, at once if it is loaded already. */
  use(path: string, user: TextureUser, group = ''): void {
    const known = this.sheets.has(this.fileOf(path));
    const sheet = this.sheetOf(path);
    if (group && !known) sheet.groups.add(group);
    const users = sheet.users.get(path);
    if (users) users.add(user);
    else sheet.users.set(path, new Set([user]));
    if (sheet.pictures.size) this.answer(sheet, path, user);
    else files.prioritize(this.fetch(sheet, new FileRequest()).request);
  }

  /** Unregisters a control. With `isThrough`, the picture is removed from the memory as soon as no control shows it. */
  leave(path: string, user: TextureUser, isThrough = false): void {
    const sheet = this.sheets.get(this.fileOf(path));
    const users = sheet?.users.get(path);
    if (!sheet || !users?.delete(user) || users.size) return;
    sheet.users.delete(path);
    if (isThrough) sheet.released = true;
    this.sheets.delete(sheet.path);
    this.sheets.set(sheet.path, sheet);
    this.tidyLater();
  }

  /** The picture, if it is loaded. */
  peek(path: string): Texture | undefined {
    return this.sheets.get(this.fileOf(path))?.pictures.get(path);
  }

  /** Loads a picture or an atlas. Call `keep` to hold it in the memory. */
  load(path: string, request: FileRequest): Download {
    const sheet = this.sheetOf(path);
    return sheet.pictures.size ? { request, finished: Promise.resolve() } : this.fetch(sheet, request);
  }

  /** Keeps a picture or an atlas in the memory for a group, even if it is not shown. */
  keep(path: string, group: string): void {
    const sheet = this.sheetOf(path);
    sheet.groups.add(group);
    sheet.released = false;
  }

  /** Cancels a download that nobody waits for. */
  cancel(path: string): void {
    const { download, users } = this.sheets.get(path) ?? {};
    if (!download || download.request.isAwaited || users?.size) return;
    this.sheets.delete(path);
    download.request.stop();
  }

  /** The paths of all pictures in an atlas, in the order of its file, if it is loaded. */
  membersOf(atlas: string): string[] | undefined {
    const sheet = this.sheets.get(atlas);
    return sheet?.pictures.size ? [...sheet.pictures.keys()] : undefined;
  }

  /** Releases a picture or an atlas. The path of a single picture does not release an atlas that was loaded for a group. */
  release(path: string, group?: string): void {
    const sheet = this.sheets.get(this.fileOf(path));
    if (!sheet || (path !== sheet.path && sheet.groups.size)) return;
    if (group !== undefined) sheet.groups.delete(group);
    if (group !== undefined && sheet.groups.size) return;
    sheet.groups.clear();
    sheet.released = true;
    this.tidyLater();
  }

  releaseGroup(group: string): void {
    for (const sheet of this.sheets.values()) if (sheet.groups.delete(group) && !sheet.groups.size) sheet.released = true;
    this.tidyLater();
  }

  /** Sets the table that says which atlas contains which picture. */
  useAtlases(table: Record<string, string>): void {
    for (const [path, atlas] of Object.entries(table)) this.atlasOf.set(path, atlas);
  }

  /** The file that contains a picture: its atlas, or the picture itself. */
  fileOf(path: string): string {
    return this.atlasOf.get(path) ?? path;
  }

  /** The loaded files, for the benchmark's leak check. */
  get held(): string[] {
    return [...this.sheets.values()].filter(sheet => sheet.pictures.size).map(sheet => sheet.path);
  }

  /** Graphics memory of all pictures. */
  get bytes(): number {
    let bytes = 0;
    for (const sheet of this.sheets.values()) bytes += sheet.bytes;
    return bytes;
  }

  private sheetOf(path: string): Sheet {
    const file = this.fileOf(path);
    let sheet = this.sheets.get(file);
    if (!sheet) this.sheets.set(file, (sheet = new Sheet(file)));
    return sheet;
  }

  /** Loads pictures again that failed while the connection was lost. */
  private loadFailedPictures(): void {
    for (const sheet of this.sheets.values()) if (sheet.users.size && !sheet.pictures.size) this.fetch(sheet, new FileRequest());
  }

  private fetch(sheet: Sheet, request: FileRequest): Download {
    return (sheet.download ??= { request, finished: this.read(sheet, request) });
  }

  private async read(sheet: Sheet, request: FileRequest): Promise<void> {
    try {
      sheet.pictures = await (isAtlas(sheet.path) ? this.readAtlas(sheet.path, request) : this.readPicture(sheet, request));
    } catch (error) {
      if (!request.signal.aborted) files.report(sheet.path, error);
    }
    sheet.download = undefined;
    if (this.sheets.get(sheet.path) !== sheet) return sheet.free();
    const waiting = [...sheet.users].flatMap(([path, users]) => [...users].map(user => ({ path, user })));
    // The controls are told in a microtask of their own, so that an error in a control is not taken for a broken file.
    queueMicrotask(() => {
      for (const { path, user } of waiting) if (sheet.users.get(path)?.has(user)) this.answer(sheet, path, user);
    });
    this.tidyLater();
  }

  private async readPicture({ path, users, groups }: Sheet, request: FileRequest): Promise<Map<string, Texture>> {
    const bytes = await files.read(path, request);
    if (!users.size && !groups.size) return new Map(); // no control needs it any more
    const texture = new Texture({ source: await files.machine.picture(bytes) });
    if (isSolidFile(bytes)) solid.add(texture);
    return new Map([[path, texture]]);
  }

  private async readAtlas(path: string, request: FileRequest): Promise<Map<string, Texture>> {
    const { meta, frames } = (await files.readJson(path, request)) as AtlasFile;
    const image = path.slice(0, path.lastIndexOf('/') + 1) + meta.image;
    const source = await files.machine.picture(await files.read(image, request));
    const pictures = new Map<string, Texture>();
    for (const [name, { frame, trim = { x: 0, y: 0 }, size = frame }] of Object.entries(frames)) {
      const { x, y, w, h } = frame;
      const whole = w === size.w && h === size.h;
      const texture = new Texture({
        source,
        frame: new Rectangle(x, y, w, h),
        orig: new Rectangle(0, 0, size.w, size.h),
        ...(whole ? {} : { trim: new Rectangle(trim.x, trim.y, w, h) }),
      });
      pictures.set(meta.prefix + name, texture);
      if (whole && name.endsWith('.jpg')) solid.add(texture); // only opaque pictures are named ".jpg"
      // An atlas does not take over a picture that is already loaded as a single file, as the controls that show it could not release it.
      if (!this.sheets.has(meta.prefix + name) && !this.atlasOf.has(meta.prefix + name)) this.atlasOf.set(meta.prefix + name, path);
    }
    return pictures;
  }

  private answer(sheet: Sheet, path: string, user: TextureUser): void {
    const texture = sheet.pictures.get(path);
    if (!texture && sheet.pictures.size) files.report(path, `${sheet.path} does not hold it`);
    user.textureReady(path, texture);
  }

  /** Runs at the end of the frame, so that a control that only changes its parent keeps its picture. */
  private tidyLater(): void {
    clock.callLater(this, this.tidy);
  }

  private tidy(): void {
    const kept = ({ users, groups, download, pictures }: Sheet) => users.size || download || (groups.size && pictures.size);
    const spare = [...this.sheets.values()].filter(sheet => !kept(sheet));
    let bytes = spare.reduce((sum, sheet) => sum + sheet.bytes, 0);
    for (const sheet of spare) {
      if (sheet.pictures.size && !sheet.released && bytes <= this.spareBytes) continue;
      bytes -= sheet.bytes;
      this.sheets.delete(sheet.path);
      sheet.free();
    }
  }
}

export const textures = new TextureStore();
