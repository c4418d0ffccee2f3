import type { TestProject } from 'vitest/node';
import { serveGame } from '../../tools/project.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the game is served. */
    address: string;
  }
}

/** Serves the real game to all files of the walk. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const { address, close } = await serveGame();
  project.provide('address', address);
  return close;
}
