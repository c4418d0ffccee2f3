import { Clip } from './Clip';
import { files, type FileRequest, type Download } from './files';

/** Reads a file and returns what is kept of it. */
export type Reader = (path: string, order: FileRequest) => Promise<unknown>;

class CachedFile {
  /** The groups that use the file; "" for a load without a group. */
  readonly groups = new Set<string>();
  value: unknown = undefined;
  trip: Download | undefined = undefined;

  free(): void {
    if (this.value instanceof Clip) this.value.release();
    this.value = undefined;
  }
}

/** A cache of files. Each file stays until all groups that use it have released it. */
export class FileCache {
  private readonly files = new Map<string, CachedFile>();

  get(path: string): unknown {
    return this.files.get(path)?.value;
  }

  /** The file's content, after waiting for a download that is in progress. */
  async waitFor(path: string, order: FileRequest): Promise<unknown> {
    const trip = this.files.get(path)?.trip;
    if (trip && !order.ahead) files.prioritize(trip.order);
    await trip?.finished;
    return this.get(path);
  }

  /** Loads a file, unless it is in the cache and no new version was requested. */
  load(path: string, group: string, read: Reader, order: FileRequest): Download {
    const held = this.files.get(path) ?? new CachedFile();
    this.files.set(path, held);
    held.groups.add(group);
    if (held.trip) return held.trip;
    if (held.value !== undefined && !order.fresh) return { order, finished: Promise.resolve() };
    return (held.trip = { order, finished: this.fill(held, path, read, order) });
  }

  /** Releases a file for one group, or for all. */
  release(path: string, group?: string): void {
    const held = this.files.get(path);
    if (!held) return;
    if (group !== undefined) held.groups.delete(group);
    if (group !== undefined && held.groups.size) return;
    held.groups.clear();
    held.free();
    if (!held.trip) this.files.delete(path);
  }

  releaseGroup(group: string): void {
    for (const [path, { groups }] of this.files) if (groups.has(group)) this.release(path, group);
  }

  cancel(path: string): void {
    const { trip } = this.files.get(path) ?? {};
    if (!trip || trip.order.isAwaited) return;
    this.files.delete(path);
    trip.order.stop();
  }

  get paths(): string[] {
    return [...this.files].filter(([, { value }]) => value !== undefined).map(([path]) => path);
  }

  private async fill(held: CachedFile, path: string, read: Reader, order: FileRequest): Promise<void> {
    try {
      const value = await read(path, order);
      held.free();
      held.value = value;
    } catch (error) {
      if (!order.signal.aborted) files.report(path, error);
    }
    held.trip = undefined;
    if (held.value !== undefined && held.groups.size) return;
    held.free();
    if (this.files.get(path) === held) this.files.delete(path);
  }
}
