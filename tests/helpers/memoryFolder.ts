import { TextureSource } from 'pixi.js';
import { files, NoSuchFile, type Machine } from '../../src/engine/files';

interface MemoryFolder {
  machine: Machine;
  /** What was asked for, in order. */
  reads: string[];
  /** The connection to these is away. */
  fails: Set<string>;
  /** These are accepted and never answered. */
  stalls: Set<string>;
  /** How many pictures were decoded. */
  decoded: number;
}

/** A data folder that a test writes itself, and a record of what was read from it. */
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

/** Lets everything arrive that was asked for. The folders of the tests answer at once, so one turn of the event loop is enough. */
export const arrival = (): Promise<void> => new Promise(resolve => void setImmediate(resolve));
