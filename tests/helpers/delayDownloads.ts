import { onTestFinished } from 'vitest';
import { files } from '../../src/engine/files';

/** Delays downloads whose path contains `part`, until the returned function is called. */
export function delayDownloads(part: string): () => void {
  let release = (): void => {};
  const gate = new Promise<void>(done => (release = done));
  const { machine } = files;
  const read: typeof machine.read = async (path, options) => {
    if (path.includes(part)) await gate;
    return machine.read(path, options);
  };
  files.machine = { ...machine, read };
  onTestFinished(() => void (files.machine = machine));
  return release;
}
