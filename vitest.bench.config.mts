import { defineConfig } from 'vitest/config';
import { env, shared } from './vitest.config.mts';

/** Measurements: one file after the other, so that they don't disturb each other. */
export default defineConfig({
  ...shared,
  define: { __DEV__: 'false' },
  test: {
    env,
    include: ['bench/**/*.bench.ts'],
    environment: 'node',
    fileParallelism: false,
    testTimeout: 600_000,
    hookTimeout: 300_000,
  },
});
