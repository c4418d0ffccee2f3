import type { TestProject } from 'vitest/node';
import { serveBuilt } from '../../tools/project.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    /** Address of the built page. */
    address: string;
  }
}

/** Serves the built page for all browser tests, together with the test pages and scripts of this folder. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const here = (name: string): string => `tests/browser/${name}`;
  const entries = { inPage: here('inPage.ts'), http: here('http.ts'), drawing: here('drawing.html'), audio: here('audio.html') };
  const { address, close } = await serveBuilt({ entries });
  project.provide('address', address);
  return close;
}
