import { ImageSource, type TextureSource } from 'pixi.js';
import { wallClock } from './Clock';
import { fontsChanged } from './letters';

export interface ReadOptions {
  signal?: AbortSignal | undefined;
  /** Bypasses the browser's cache. */
  fresh?: boolean | undefined;
  /** Called whenever a part of the file arrives. */
  onData?: (() => void) | undefined;
}

/** How files are read and turned into pictures and fonts. Tests replace it with a version that reads a folder and draws nothing. */
export interface Machine {
  /** The path is always inside the data folder. Throws `NoSuchFile` if the file does not exist. */
  read(path: string, options: ReadOptions): Promise<ArrayBuffer>;
  picture(bytes: ArrayBuffer): Promise<TextureSource>;
  font(family: string, bytes: ArrayBuffer, weight: 'normal' | 'bold'): Promise<void>;
}

export class NoSuchFile extends Error {}

/** The error when the server can be reached, but can't deliver a file. */
export class ServerError extends Error {}

/** Whether a Wi-Fi has sent its login page in place of a file. The data folder has no HTML, though a server may call everything HTML. */
const isHtml = ({ headers }: Response, bytes: ArrayBuffer): boolean =>
  headers.get('content-type')?.startsWith('text/html') === true && /^\s*</.test(new TextDecoder().decode(bytes.slice(0, 100)));

const page: Machine = {
  async read(path, { signal, fresh, onData }) {
    const address = files.base + path.split('/').map(encodeURIComponent).join('/');
    const answer = await fetch(address, { signal: signal ?? null, cache: fresh ? 'reload' : 'default' });
    if (answer.status === 404) throw new NoSuchFile('there is no such file');
    if (!answer.ok) throw new ServerError(`the server answered ${answer.status}`);
    const watch = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(part, on) {
        onData?.();
        on.enqueue(part);
      },
    });
    const bytes = await new Response(answer.body?.pipeThrough(watch)).arrayBuffer();
    if (isHtml(answer, bytes)) throw new Error('a login page has come in its place');
    return bytes;
  },
  async picture(bytes) {
    return new ImageSource({ resource: await createImageBitmap(new Blob([bytes])) });
  },
  async font(family, bytes, weight) {
    document.fonts.add(await new FontFace(family, bytes, { weight }).load());
    fontsChanged();
  },
};

/** Checks a path. Paths come from data files, and must not lead out of the data folder. */
function checkedPath(path: string): string {
  const steps = path.split('/').filter(Boolean);
  if (!steps.length || steps.some(step => step === '.' || step === '..') || /[\\\0]/.test(path))
    throw new NoSuchFile('this is no path of a data file');
  return steps.join('/');
}

/** A request for a file, shared by everybody who waits for that file. */
export class FileRequest {
  private readonly controller = new AbortController();
  readonly signal = this.controller.signal;
  /** Low priority: loads while no other file is waited for. */
  ahead = false;
  /** Whether somebody waits for the result, so that the request may not be cancelled. */
  isAwaited = false;
  /** Whether the first file of the request was requested. An atlas has two files: its table and its picture. */
  hasStarted = false;
  /** Keeps trying while the connection is lost, as the game can't continue without the file. */
  keepsTrying = false;

  constructor(readonly fresh = false) {}

  stop(): void {
    this.controller.abort();
  }
}

/** A download in progress. */
export interface Download {
  request: FileRequest;
  /** Resolved when the download has ended. A failure also resolves the promise, and has been logged. */
  finished: Promise<void>;
}

/** Milliseconds to wait before the second and before the third attempt to download a file. */
const PAUSES = [1000, 3000];
/** Milliseconds without any data after which an attempt is given up. */
const SILENCE = 10_000;
/** Milliseconds after the last try of a file until the connection is checked. */
const PROBE = 3000;
/** Number of low-priority files that load at the same time. With more, an urgent file would have to share the line with all of them. */
const AHEAD_AT_ONCE = 3;

/** Reads the files of the data folder, by their versioned names. */
class Files {
  /** Address of the data folder. */
  base = 'data/';
  machine: Machine = page;
  /** Finds a file that was downloaded in advance, or is being downloaded. */
  packed: (path: string, request: FileRequest) => Promise<Blob | undefined> = async () => undefined;
  /** Called when the connection is lost, and when it is back. */
  onConnection: (isLost: boolean) => void = () => {};
  onReturn: () => void = () => {};
  /** Whether the connection is lost, as far as the last try of a file has shown. */
  isLost = false;
  private isProbing = false;
  /** Time of the last data of any file, on the wall clock. */
  private lastArrival = -Infinity;
  private versionedNames: Record<string, string> = {};
  private readonly missing = new Set<string>();
  private readonly reported = new Set<string>();
  private readonly active = new Set<FileRequest>();
  /** Requests that wait for their turn. */
  private queue: [FileRequest, () => void][] = [];

  async read(path: string, request = new FileRequest()): Promise<ArrayBuffer> {
    const packed = request.fresh ? undefined : await this.packed(path, request);
    return packed ? packed.arrayBuffer() : this.bring(path, request);
  }

  /** Downloads a file, with three attempts. */
  async bring(path: string, request: FileRequest): Promise<ArrayBuffer> {
    const name = checkedPath(this.nameOf(path));
    if (this.missing.has(name) && !request.fresh) throw new NoSuchFile('there is no such file');
    for (let tries = 0; ; tries++) {
      try {
        return await this.fetch(name, request);
      } catch (error) {
        if (request.signal.aborted) throw error;
        const isMissing = error instanceof NoSuchFile;
        if (isMissing) this.missing.add(name);
        const isLost = !isMissing && (request.keepsTrying || !(error instanceof ServerError));
        this.setConnectionLost(isLost);
        const pause = PAUSES[tries] ?? (request.keepsTrying ? PAUSES.at(-1) : undefined);
        if (isLost && !pause) wallClock.once(PROBE, this, this.probe);
        if (isMissing || !pause) throw error;
        await delay(pause, request.signal);
        if (request.signal.aborted) throw error;
      }
    }
  }

  async readText(path: string, request?: FileRequest): Promise<string> {
    return new TextDecoder().decode(await this.read(path, request));
  }

  async readJson(path: string, request?: FileRequest): Promise<unknown> {
    return JSON.parse(await this.readText(path, request)) as unknown;
  }

  /** Raises the priority of a file, as somebody waits for it now. */
  prioritize(request: FileRequest): void {
    request.ahead = false;
    this.startWaiting();
  }

  /** Sets the table that maps paths to versioned file names. */
  useNames(table: Record<string, string>): void {
    this.versionedNames = table;
    this.missing.clear();
  }

  /** The versioned name of a file. Paths with the same content can have the same name. */
  nameOf(path: string): string {
    return Object.hasOwn(this.versionedNames, path) ? this.versionedNames[path]! : path;
  }

  /** Logs a missing file, each one once. */
  report(path: string, error: unknown): void {
    if (this.reported.has(path)) return;
    this.reported.add(path);
    console.warn(`${path} can't be loaded, and the game goes on without it: ${error instanceof Error ? error.message : String(error)}`);
  }

  setConnectionLost(isLost: boolean): void {
    if (isLost === this.isLost) return;
    this.isLost = isLost;
    this.onConnection(isLost);
    if (!isLost) this.onReturn();
  }

  /** Requests a small file until the server answers. */
  async waitForServer(): Promise<void> {
    const request = Object.assign(new FileRequest(true), { keepsTrying: true });
    await this.bring('version.json', request).catch(() => {}); // a missing file is an answer too
  }

  /** Finds out when the connection is back. Called after the last attempt of a file, as the game may request no other file for long. */
  private async probe(): Promise<void> {
    if (!this.isLost || this.isProbing) return;
    this.isProbing = true;
    await this.waitForServer();
    this.isProbing = false;
  }

  /** Calls `act` as soon as no data of any file has arrived for `ms` milliseconds. Cancelled by `wallClock.clearAll(owner)`. */
  whenSilent(ms: number, owner: object, act: () => void): void {
    const check = (): void => {
      const left = this.lastArrival + ms - wallClock.now;
      if (left > 0) wallClock.once(left, owner, check);
      else act();
    };
    wallClock.once(ms, owner, check);
  }

  /** A single attempt. It always ends, by a time-out if necessary. */
  private async fetch(name: string, request: FileRequest): Promise<ArrayBuffer> {
    await new Promise<void>(go => {
      if (request.hasStarted) this.queue.unshift([request, go]);
      else this.queue.push([request, go]);
      request.hasStarted = true;
      this.startWaiting();
    });
    const attempt = new AbortController();
    const stop = () => attempt.abort();
    const onData = () => void (this.lastArrival = wallClock.now);
    const ended = new Promise<never>((_, fail) => {
      attempt.signal.addEventListener('abort', () => fail(new Error('the server does not answer')));
    });
    request.signal.addEventListener('abort', stop);
    // On a slow line a file may wait in the browser's queue, so it is given up only when no other file arrives either.
    this.whenSilent(SILENCE, attempt, stop);
    try {
      if (request.signal.aborted) throw new Error('nobody wants it any more');
      const bytes = await Promise.race([this.machine.read(name, { signal: attempt.signal, fresh: request.fresh, onData }), ended]);
      onData();
      this.setConnectionLost(false);
      return bytes;
    } finally {
      wallClock.clearAll(attempt);
      request.signal.removeEventListener('abort', stop);
      this.active.delete(request);
      this.startWaiting();
    }
  }

  private startWaiting(): void {
    const isAhead = ([{ ahead }]: [FileRequest, ...unknown[]]): boolean => ahead;
    const urgent = this.queue.filter(waiting => !isAhead(waiting));
    this.queue = this.queue.filter(isAhead);
    this.start(urgent);
    if ([...this.active].some(({ ahead }) => !ahead)) return;
    this.start(this.queue.splice(0, Math.max(0, AHEAD_AT_ONCE - this.active.size)));
  }

  private start(waiting: readonly [FileRequest, () => void][]): void {
    for (const [request] of waiting) this.active.add(request);
    for (const [, go] of waiting) go();
  }
}

/** Waits in real time, or until the signal is aborted. */
const delay = (ms: number, signal: AbortSignal): Promise<void> =>
  new Promise(resolve => {
    const over = () => {
      wallClock.clearAll(signal);
      signal.removeEventListener('abort', over);
      resolve();
    };
    wallClock.once(ms, signal, over);
    signal.addEventListener('abort', over);
  });

export const files = new Files();
