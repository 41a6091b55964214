import type { InsistOn } from './types';

/** Phones have the whole app on board. */
export const insistOn: InsistOn = (load) => load();
