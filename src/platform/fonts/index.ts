import type { Fonts } from './types';

/** They are part of the app package (`app.config.ts`), so the phone knows them before any script runs. */
export const fonts: Fonts = { load: () => Promise.resolve(), familyOf: (name) => name };
