import { TextureSource } from 'pixi.js';
import { files, NoSuchFile, type Machine } from '../../src/engine/files';

interface MemoryFolder {
  machine: Machine;
  /** The paths that were read, in order. */
  reads: string[];
  /** Paths whose downloads fail, as without a connection. */
  fails: Set<string>;
  /** Paths whose downloads never end. */
  stalls: Set<string>;
  /** Number of decoded pictures. */
  decoded: number;
}

/** Replaces the game's files by `content`, kept in memory, and records what is read. */
export function memoryFolder(content: Record<string, unknown>): MemoryFolder {
  const reads: string[] = [];
  const fails = new Set<string>();
  const stalls = new Set<string>();
  const machine: Machine = {
    async read(path, { signal }) {
      reads.push(path);
      await Promise.resolve();
      signal?.throwIfAborted();
      if (stalls.has(path)) await new Promise(() => {});
      if (fails.has(path)) throw new Error('the net is gone');
      if (!(path in content)) throw new NoSuchFile('there is no such file');
      const file = content[path];
      return new TextEncoder().encode(typeof file === 'string' ? file : JSON.stringify(file)).buffer;
    },
    async picture() {
      folder.decoded++;
      return new TextureSource({ width: 64, height: 32 });
    },
    font: async () => {},
  };
  files.machine = machine;
  const folder = { reads, machine, fails, stalls, decoded: 0 };
  return folder;
}

/** Waits until all requested files have arrived. Test folders answer at once, so one turn of the event loop is enough. */
export const flushPromises = (): Promise<void> => new Promise(resolve => void setImmediate(resolve));
