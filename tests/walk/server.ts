import type { TestProject } from 'vitest/node';
import { serveBuilt } from '../../tools/project.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the page is served. */
    address: string;
  }
}

/** Serves the page that ships to all files of the walk. Beside it are the pages and scripts that look into it. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const here = (name: string): string => `tests/walk/${name}`;
  const entries = { inPage: here('inPage.ts'), drawing: here('drawing.html'), hearing: here('hearing.html') };
  const { address, close } = await serveBuilt({ entries });
  project.provide('address', address);
  return close;
}
