import type { ReactNode } from 'react';

/** A browser needs none of them, so their libraries can wait until the first screen stands. */
export const TouchProviders = ({ children }: { children: ReactNode }) => children;
