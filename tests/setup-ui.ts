import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';
import { installTexts } from '@/i18n/t';

// Reanimated would take its Jest paths, which need React Native's own renderer.
delete process.env.JEST_WORKER_ID;

await installTexts('en', 'quillmere');

configure({ asyncUtilTimeout: 30_000 });
afterEach(cleanup);
