import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    silent: 'passed-only', // what the game logs is of interest when a test fails
    projects: [
      {
        test: {
          name: 'node',
          include: ['tests/**/*.test.ts'],
          exclude: ['tests/walk/**'],
          setupFiles: ['tests/setup.ts'],
          // The files of a thread share the game's modules, which saves half of the time. Its state is global: `beginAnew` puts it right
          // behind each file, and what a test mocks or stubs ends with it.
          pool: 'threads',
          isolate: false,
          restoreMocks: true,
          unstubGlobals: true,
          testTimeout: 300_000, // far more than a test needs, on a busy machine too: only one that hangs runs into it
          // The renderer has 900 files: bundled, it takes a third of the time.
          deps: { optimizer: { ssr: { enabled: true, include: ['pixi.js', 'pixi-dragonbones-runtime'] } } },
        },
      },
      {
        test: {
          name: 'walk',
          include: ['tests/walk/*.test.ts'],
          globalSetup: ['tests/walk/server.ts'],
          testTimeout: 180_000,
          hookTimeout: 180_000,
        },
      },
    ],
  },
});
