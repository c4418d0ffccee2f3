import { Clip } from './Clip';
import { files, type FileRequest, type Download } from './files';

/** Reads a file and returns the content that the cache keeps. */
export type Reader = (path: string, request: FileRequest) => Promise<unknown>;

class CachedFile {
  /** The groups that use the file; "" for a load without a group. */
  readonly groups = new Set<string>();
  value: unknown = undefined;
  download: Download | undefined = undefined;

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
  async waitFor(path: string, request: FileRequest): Promise<unknown> {
    const download = this.files.get(path)?.download;
    if (download && !request.ahead) files.prioritize(download.request);
    await download?.finished;
    return this.get(path);
  }

  /** Loads a file, unless it is in the cache and no new version was requested. */
  load(path: string, group: string, read: Reader, request: FileRequest): Download {
    const held = this.files.get(path) ?? new CachedFile();
    this.files.set(path, held);
    held.groups.add(group);
    if (held.download) return held.download;
    if (held.value !== undefined && !request.fresh) return { request, finished: Promise.resolve() };
    return (held.download = { request, finished: this.fill(held, path, read, request) });
  }

  /** Releases a file for one group, or for all. */
  release(path: string, group?: string): void {
    const held = this.files.get(path);
    if (!held) return;
    if (group !== undefined) held.groups.delete(group);
    if (group !== undefined && held.groups.size) return;
    held.groups.clear();
    held.free();
    if (!held.download) this.files.delete(path);
  }

  releaseGroup(group: string): void {
    for (const [path, { groups }] of this.files) if (groups.has(group)) this.release(path, group);
  }

  cancel(path: string): void {
    const { download } = this.files.get(path) ?? {};
    if (!download || download.request.isAwaited) return;
    this.files.delete(path);
    download.request.stop();
  }

  get paths(): string[] {
    return [...this.files].filter(([, { value }]) => value !== undefined).map(([path]) => path);
  }

  private async fill(held: CachedFile, path: string, read: Reader, request: FileRequest): Promise<void> {
    try {
      const value = await read(path, request);
      held.free();
      held.value = value;
    } catch (error) {
      if (!request.signal.aborted) files.report(path, error);
    }
    held.download = undefined;
    if (held.value !== undefined && held.groups.size) return;
    held.free();
    if (this.files.get(path) === held) this.files.delete(path);
  }
}
