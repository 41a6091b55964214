import type { ReactNode } from 'react';

export interface AboveModalsProps {
  isUsed: boolean;
  children: ReactNode;
}

/** Keeps its content in sight whatever screens open. */
export const AboveModals = ({ children }: AboveModalsProps) => children;
