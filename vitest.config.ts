import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globalSetup: 'tools/run/beforeTests.mjs',
    projects: [
      {
        test: {
          name: 'headless',
          setupFiles: ['kit/noErrors.ts'],
          // Far more than they need: a busy machine is no fault of the game.
          testTimeout: 120_000,
          hookTimeout: 120_000,
          include: ['tests/**/*.test.ts'],
          exclude: ['tests/**/*.browser.test.ts'],
        },
      },
      {
        test: {
          name: 'browser',
          setupFiles: ['kit/noErrors.ts'],
          include: ['tests/**/*.browser.test.ts'],
          testTimeout: 300_000,
          hookTimeout: 300_000,
          // Each drives a browser of its own; more at once would starve them all.
          maxWorkers: 2,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
