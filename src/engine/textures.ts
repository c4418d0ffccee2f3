import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { clock } from './Clock';
import { isSolidFile, solid } from './covering';
import { files, Order, type Trip } from './files';
import { freeTwins } from './grayTwin';

/** A control that shows a picture. */
export interface TextureUser {
  /** The picture has come; undefined when there is none under this path. */
  textureReady(path: string, texture: Texture | undefined): void;
}

interface AtlasFile {
  /** The picture lies beside the atlas; each member's path is the prefix and its name. */
  meta: { image: string; prefix: string };
  frames: Record<
    string,
    { frame: { x: number; y: number; w: number; h: number }; trim?: { x: number; y: number }; size?: { w: number; h: number } }
  >;
}

const isAtlas = (path: string): boolean => path.endsWith('.atlas');

/** One picture file in the memory, alone or as an atlas of many. */
class Sheet {
  readonly users = new Map<string, Set<TextureUser>>();
  /** Who keeps it in the memory although nobody shows it: the groups that loaded it, "" for a load without a group. */
  readonly groups = new Set<string>();
  pictures = new Map<string, Texture>();
  trip: Trip | undefined = undefined;
  /** To be taken from the memory as soon as nobody shows it. */
  released = false;

  constructor(readonly path: string) {}

  get source(): TextureSource | undefined {
    return this.pictures.values().next().value?.source;
  }

  /** What it takes on the graphics side. */
  get bytes(): number {
    const { source } = this;
    return source ? source.pixelWidth * source.pixelHeight * 4 : 0;
  }

  /**
   * Gives the memory back, on the graphics card too. The renderer's object stays usable and is blank: a control that was not
   * counted shows nothing then, where a destroyed one would stop all drawing.
   */
  free(): void {
    const { source } = this;
    if (!source) return;
    const bitmap = source.resource as Partial<ImageBitmap> | undefined;
    freeTwins(source);
    source.unload();
    source.uploadMethodId = 'none';
    source.resource = undefined;
    bitmap?.close?.();
  }
}

/**
 * The pictures by path, each with the controls on the stage that show it. A release takes a picture from the memory only when
 * nobody shows it; whoever shows it later makes it load again. So every control that shows one has to be counted.
 */
export class TextureStore {
  /** How much the pictures may take that nobody shows or has loaded by name. Above it the longest unseen ones go. */
  spareBytes = 128 * 1024 * 1024;
  /** The longest unseen ones come first. */
  private readonly sheets = new Map<string, Sheet>();
  /** The atlas of a picture, as the atlas table tells, and as the loaded atlases do. */
  private readonly atlasOf = new Map<string, string>();

  constructor() {
    files.onReturn = () => this.askAgain();
  }

  /** Counts the user and answers through `textureReady`, at once when the picture is there. Loads it otherwise, alone or with its atlas. */
  use(path: string, user: TextureUser, group = ''): void {
    const known = this.sheets.has(this.fileOf(path));
    const sheet = this.sheetOf(path);
    if (group && !known) sheet.groups.add(group);
    const users = sheet.users.get(path);
    if (users) users.add(user);
    else sheet.users.set(path, new Set([user]));
    if (sheet.pictures.size) this.answer(sheet, path, user);
    else files.hurry(this.fetch(sheet, new Order()).order);
  }

  /** Who is through with a picture does not need it soon again: it leaves the memory as soon as nobody shows it. */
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

  /** The picture if it is loaded now. */
  peek(path: string): Texture | undefined {
    return this.sheets.get(this.fileOf(path))?.pictures.get(path);
  }

  /** Loads a picture or an atlas, if it is not there; `keep` tells for whom it stays. */
  load(path: string, order: Order): Trip {
    const sheet = this.sheetOf(path);
    return sheet.pictures.size ? { order, finished: Promise.resolve() } : this.fetch(sheet, order);
  }

  /** Holds a picture or an atlas in the memory for a group, also when nobody shows it. */
  keep(path: string, group: string): void {
    const sheet = this.sheetOf(path);
    sheet.groups.add(group);
    sheet.released = false;
  }

  /** Stops a file on its way for which nobody waits. */
  cancel(path: string): void {
    const { trip, users } = this.sheets.get(path) ?? {};
    if (!trip || trip.order.isAwaited || users?.size) return;
    this.sheets.delete(path);
    trip.order.stop();
  }

  /** The paths of an atlas's pictures, in the order of its file, if it is loaded now. */
  membersOf(atlas: string): string[] | undefined {
    const sheet = this.sheets.get(atlas);
    return sheet?.pictures.size ? [...sheet.pictures.keys()] : undefined;
  }

  /** Gives a picture or an atlas free. A picture alone does not take away the atlas that somebody has loaded by its name. */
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

  /** Which atlas holds which picture: asking for such a picture loads its atlas. */
  useAtlases(table: Record<string, string>): void {
    for (const [path, atlas] of Object.entries(table)) this.atlasOf.set(path, atlas);
  }

  /** The file that a picture lies in: an atlas, or the picture itself. */
  fileOf(path: string): string {
    return this.atlasOf.get(path) ?? path;
  }

  /** The files whose pictures are in the memory, for the leak check of the benchmark. */
  get held(): string[] {
    return [...this.sheets.values()].filter(sheet => sheet.pictures.size).map(sheet => sheet.path);
  }

  /** What the pictures take on the graphics side. */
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

  /** The connection is back: pictures that it has kept from the stage come now. */
  private askAgain(): void {
    for (const sheet of this.sheets.values()) if (sheet.users.size && !sheet.pictures.size) this.fetch(sheet, new Order());
  }

  private fetch(sheet: Sheet, order: Order): Trip {
    return (sheet.trip ??= { order, finished: this.read(sheet, order) });
  }

  private async read(sheet: Sheet, order: Order): Promise<void> {
    try {
      sheet.pictures = await (isAtlas(sheet.path) ? this.readAtlas(sheet.path, order) : this.readPicture(sheet, order));
    } catch (error) {
      if (!order.signal.aborted) files.report(sheet.path, error);
    }
    sheet.trip = undefined;
    if (this.sheets.get(sheet.path) !== sheet) return sheet.free();
    const waiting = [...sheet.users].flatMap(([path, users]) => [...users].map(user => ({ path, user })));
    // Not called from here, where an error of a control would be taken for one of the file.
    queueMicrotask(() => {
      for (const { path, user } of waiting) if (sheet.users.get(path)?.has(user)) this.answer(sheet, path, user);
    });
    this.tidyLater();
  }

  private async readPicture({ path, users, groups }: Sheet, order: Order): Promise<Map<string, Texture>> {
    const bytes = await files.read(path, order);
    if (!users.size && !groups.size) return new Map(); // it comes too late for whoever wanted it
    const texture = new Texture({ source: await files.machine.picture(bytes) });
    if (isSolidFile(bytes)) solid.add(texture);
    return new Map([[path, texture]]);
  }

  private async readAtlas(path: string, order: Order): Promise<Map<string, Texture>> {
    const { meta, frames } = (await files.readJson(path, order)) as AtlasFile;
    const image = path.slice(0, path.lastIndexOf('/') + 1) + meta.image;
    const source = await files.machine.picture(await files.read(image, order));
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
      if (whole && name.endsWith('.jpg')) solid.add(texture); // it was one before it came into the atlas
      // A picture that is known already keeps its place, or those who show it from there could not leave it any more.
      if (!this.sheets.has(meta.prefix + name) && !this.atlasOf.has(meta.prefix + name)) this.atlasOf.set(meta.prefix + name, path);
    }
    return pictures;
  }

  private answer(sheet: Sheet, path: string, user: TextureUser): void {
    const texture = sheet.pictures.get(path);
    if (!texture && sheet.pictures.size) files.report(path, `${sheet.path} does not hold it`);
    user.textureReady(path, texture);
  }

  /** At the end of the step, so that a control which only changes its parent never loses its picture in between. */
  private tidyLater(): void {
    clock.callLater(this, this.tidy);
  }

  private tidy(): void {
    const kept = ({ users, groups, trip, pictures }: Sheet) => users.size || trip || (groups.size && pictures.size);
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
