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
          // The files of one worker share their modules: importing the renderer for each of them would take most of the time.
          pool: 'threads',
          isolate: false,
        },
      },
      {
        test: {
          name: 'walk',
          include: ['tests/walk/*.test.ts'],
          globalSetup: ['tests/walk/server.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
