import type { ImageSlot } from './ImageSlot';
import { SmartCropper } from './SmartCropper';

/**
 * The engine keeps the middle of a photo's crop, which need not be what is important. Call it before a step of the engine,
 * and what it answers with the slots after that: photos that nobody has cropped by hand are cropped anew.
 */
export function rememberCrops(slots: readonly ImageSlot[]): (newSlots: readonly ImageSlot[]) => void {
  const shown = slots.filter(({ photo }) => photo);
  const byHand = new Set(shown.filter(({ isCroppedByApp }) => !isCroppedByApp).map(({ source }) => source!.id));
  const byApp = new Set(shown.map(({ source }) => source!.id).filter((id) => !byHand.has(id)));
  return (newSlots) => {
    for (const slot of newSlots) {
      const { photo, source } = slot;
      if (photo && byApp.has(source!.id)) SmartCropper.setBestCropForPhotoInImageSlot(photo, slot);
    }
  };
}
