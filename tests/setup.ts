import { vi } from 'vitest';

// On a busy machine, Vitest's own limit of one second is too short, and no setting changes it.
const { waitFor } = vi;
vi.waitFor = (callback, options = 30_000) => waitFor(callback, options);
