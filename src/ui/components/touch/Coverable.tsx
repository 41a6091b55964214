import type { ReactNode } from 'react';

export interface CoverableProps {
  isCovered: boolean;
  children: ReactNode;
}

/** Phones have no focus to keep out; the layer above tells their screen readers that it is alone. */
export const Coverable = ({ children }: CoverableProps): ReactNode => children;
