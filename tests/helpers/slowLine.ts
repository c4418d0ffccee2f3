import { onTestFinished } from 'vitest';
import { wallClock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import type { Game } from '../play';

/** Lets all files and answers arrive `ms` milliseconds late from now on, as on a phone. Otherwise they arrive in the same frame. */
export function slowLine({ server }: Game, ms: number): void {
  const wait = () => new Promise<void>(done => wallClock.once(ms, {}, done));
  const { machine } = files;
  const { network } = server;
  files.machine = { ...machine, read: (path, options) => wait().then(() => machine.read(path, options)) };
  server.network = (next, request) => wait().then(() => network(next, request));
  onTestFinished(() => void (files.machine = machine));
}
