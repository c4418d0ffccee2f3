import { onTestFinished } from 'vitest';
import { files } from '../../src/engine/files';

/** The net is gone for the files that have this in their path, until the returned function is called or the test is over. */
export function loseFiles(part: string): () => void {
  const { machine } = files;
  const restore = (): void => void (files.machine = machine);
  const read: typeof machine.read = (path, options) =>
    path.includes(part) ? Promise.reject(new Error('the net is gone')) : machine.read(path, options);
  files.machine = { ...machine, read };
  onTestFinished(restore);
  return restore;
}
