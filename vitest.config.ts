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
          // Every file has modules of its own: the game's state is global, and one file's player must not meet another's.
          pool: 'threads',
          testTimeout: 60_000, // far more than a test needs, on a busy machine too: only one that hangs runs into it
          // The renderer has 900 files, and each test file imports it anew: bundled, it takes a third of the time.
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
