import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createPortal } from 'react-dom';
import type { SheetLayerProps } from './SheetLayer';

/** Above the app, and below the dialogs that come after it. */
const layer = document.createElement('div');
layer.style.cssText = 'position: absolute; inset: 0; display: flex; pointer-events: none';
document.body.append(layer);

/** Each sheet has a host of its own, because an app-wide one would have to be there from the first screen on. */
export function SheetLayer({ isWithinView, children }: SheetLayerProps) {
  const sheet = <BottomSheetModalProvider>{children}</BottomSheetModalProvider>;
  return isWithinView ? sheet : createPortal(sheet, layer);
}
