import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['tests/**/*.test.ts'],
    setupFiles: ['tests/setup.ts'],
    // The files of one worker share their modules: importing the renderer for each of them would take most of the time.
    pool: 'threads',
    isolate: false,
  },
});
