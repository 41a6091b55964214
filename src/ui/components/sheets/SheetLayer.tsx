import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';

export interface SheetLayerProps {
  /** Gives the sheet a host of its own inside the current view, for screens that cover the app-wide one. */
  isWithinView: boolean;
  children: ReactNode;
}

/** Where a sheet comes up: over the whole app, or over the view that it stands in. */
export const SheetLayer = ({ isWithinView, children }: SheetLayerProps) =>
  isWithinView ? <BottomSheetModalProvider>{children}</BottomSheetModalProvider> : children;
