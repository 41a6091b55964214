import { BottomSheetModalProvider, useBottomSheetModalInternal } from '@gorhom/bottom-sheet';
import { type ReactNode, useLayoutEffect } from 'react';

/** One for each sheet of a browser, because an app-wide one would have to be there from the first screen on. */
export const SheetHost = ({ children }: { children: ReactNode }) => (
  <BottomSheetModalProvider>
    <OwnSize />
    {children}
  </BottomSheetModalProvider>
);

/** In a browser all hosts begin with the same record of their size and change it in place: each needs a copy. */
function OwnSize() {
  const { containerLayoutState } = useBottomSheetModalInternal();
  useLayoutEffect(() => containerLayoutState.set({ ...containerLayoutState.get() }), [containerLayoutState]);
  return null;
}
