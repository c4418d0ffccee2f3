import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Starts the tests in a real browser first. They take longest, as the page runs in real time and leaves the processor to the others. */
class BrowserFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isBrowser = ({ project }: TestSpecification): number => Number(project.name === 'browser');
    // oxlint-disable-next-line unicorn/no-array-sort -- a sequencer's method
    const byDuration = await super.sort(files);
    return byDuration.toSorted((a, b) => isBrowser(b) - isBrowser(a));
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: BrowserFirst },
    silent: 'passed-only', // the game's log is printed only for failed tests
    projects: [
      {
        test: {
          name: 'node',
          include: ['tests/**/*.test.ts'],
          exclude: ['tests/browser/**'],
          setupFiles: ['tests/setup.ts'],
          // All files of a thread share the game's modules, which saves half of the time. `resetEngine` resets their global state behind each
          // file; mocks and stubs are undone after each test.
          pool: 'threads',
          isolate: false,
          restoreMocks: true,
          unstubGlobals: true,
          testTimeout: 300_000, // only for tests that hang: it is far longer than any needs on a busy machine
          // The renderer has 900 files. Bundled, it loads in a third of the time.
          deps: { optimizer: { ssr: { enabled: true, include: ['pixi.js', 'pixi-dragonbones-runtime'] } } },
        },
      },
      {
        test: {
          name: 'browser',
          include: ['tests/browser/*.test.ts'],
          globalSetup: ['tests/browser/server.ts'],
          testTimeout: 180_000,
          hookTimeout: 180_000,
        },
      },
    ],
  },
});
