import { cleanup } from '@testing-library/react';
import { afterEach } from 'vitest';

// Reanimated would take its Jest paths, which need React Native's own renderer.
delete process.env.JEST_WORKER_ID;

afterEach(cleanup);
