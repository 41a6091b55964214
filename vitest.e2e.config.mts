import { defineConfig } from 'vitest/config';

/** The built app with the local back end: in a real Chromium, and as both phone systems run it. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.e2e.ts'],
    environment: 'node',
    // They end long before on a machine that has nothing else to do.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    expect: { poll: { timeout: 30_000 } },
    // Each file runs a back end and a browser or phone of its own.
    maxWorkers: 4,
    retry: 0,
  },
});
