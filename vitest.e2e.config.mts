import { defineConfig } from 'vitest/config';

/** Browser tests: the built app and the local back end in a real Chromium. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.e2e.ts'],
    environment: 'node',
    // They end long before on a machine that has nothing else to do.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 30_000 } },
    // Each file runs a back end and a browser of its own.
    maxWorkers: 4,
    retry: 0,
  },
});
