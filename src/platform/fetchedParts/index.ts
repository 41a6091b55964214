import type { InsistOn, ReplaceOutdatedPage } from './types';

/** Phones have the whole app on board. */
export const insistOn: InsistOn = (load) => load();

export const replaceOutdatedPage: ReplaceOutdatedPage = () => Promise.resolve();
