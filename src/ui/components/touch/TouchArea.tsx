import type { ReactNode } from 'react';

/** Phones widen a touch area by `hitSlop` themselves. */
export const TouchArea: () => ReactNode = () => null;
