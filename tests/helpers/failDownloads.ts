import { onTestFinished } from 'vitest';
import { files } from '../../src/engine/files';

/** Lets downloads fail whose path contains `part`, until the returned function is called or the test ends. */
export function failDownloads(part: string): () => void {
  const { machine } = files;
  const restore = (): void => void (files.machine = machine);
  const read: typeof machine.read = (path, options) =>
    path.includes(part) ? Promise.reject(new Error('the net is gone')) : machine.read(path, options);
  files.machine = { ...machine, read };
  onTestFinished(restore);
  return restore;
}
