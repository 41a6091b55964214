import { createPortal } from 'react-dom';
import { SheetHost } from './SheetHost';
import type { SheetLayerProps } from './SheetLayer';
import { SheetRehearsal } from './SheetRehearsal';

/** Above the app, and below the dialogs that come after it. */
const layer = document.createElement('div');
layer.style.cssText = 'position: absolute; inset: 0; display: flex; pointer-events: none';
document.body.append(layer);
// A browser scrolls to what gets the focus, also to a button of a sheet that is still on its way up.
const keepInPlace = ({ target }: Event) => {
  if (target instanceof Element && target.parentElement === layer) target.scrollTop = 0;
};
layer.addEventListener('scroll', keepInPlace, true);

export function SheetLayer({ isWithinView, children }: SheetLayerProps) {
  const sheet = <SheetHost>{children}</SheetHost>;
  return (
    <>
      {isWithinView ? sheet : createPortal(sheet, layer)}
      <SheetRehearsal />
    </>
  );
}
