/*
 * Turns taps and long presses on a photo slot into actions of the editor. A tap goes through an
 * ordered chain of cases: drop, leave the focus, toggle the slide's selection, choose a photo,
 * focus, or open the image editor. A long press starts a selection for prints and a drag for other
 * products. Both handlers read the shared state of the editor store when they run, so the order of
 * the cases decides when several apply.
 */
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { ProductType } from '@/engine/constants/ProductType';
import { haptics } from '@/platform/haptics';
import { type Href, router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

interface SlotMode {
  editable: boolean;
  disabledDrag: boolean;
  shouldActivateFocusedOptionsOnPress: boolean;
}

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR];

/** What a tap on a photo slot means depends on what is going on; it is found out when the tap comes. */
export function useSlotPress(imageSlot: ImageSlot, mode: SlotMode): { onPress: () => void; onLongPress: () => void } {
  const { editorStore } = useStores();
  const { drag, imageActions, slideSelection, projectPhotos, services } = editorStore;

  const logEvent = (name: string, extra: object) =>
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, { ...extra });

  // The index has to be set before navigating, so that the opened screen finds the slot already
  // selected. It is null when there is no presentation.
  const openFor = (path: Href, name: string) => {
    projectPhotos.setSelectedImageSlotIndex(editorStore.presentation?.getImageSlotIndex(imageSlot) ?? null);
    logEvent(name, { imageSlotId: imageSlot.id });
    router.navigate(path);
  };

  const onPress = () => {
    // A running drag comes first, even over a focused slot. Where the slot is not editable or
    // drags are disabled, the tap falls through to the cases below.
    const { editable, disabledDrag, shouldActivateFocusedOptionsOnPress } = mode;
    if (drag.isOn && editable && !disabledDrag) {
      drag.dropForImageSlot(imageSlot);
      haptics.impact('light');
    } else if (editable && imageActions.isFocusedOnImageSlot(imageSlot)) {
      imageActions.cancel();
    } else if (slideSelection.isActive) {
      // While slides are being selected, a tap on an empty slot toggles its slide too and does not
      // open the photo selection.
      const slide = editorStore.presentation?.getSlideByComponentId(imageSlot.id);
      if (!slide) return;
      logEvent('Image Slot toggle selection', { slideId: slide.id });
      slideSelection.toggleSlide(slide.id);
    } else if (!imageSlot.photo) {
      openFor('/editor/presentation/single-photo-selection', 'Image Slot open single photo selection');
    } else if (shouldActivateFocusedOptionsOnPress) {
      // Reached only with a photo in the slot, as empty slots were sent to the photo selection
      // above. The next tap on an editable slot then cancels this focus.
      imageActions.focusOnImageSlot(imageSlot);
    } else {
      openFor('/editor/presentation/image-editor', 'Image Slot open image editor');
    }
  };

  // Prints return before the drag is considered, so holding a print never starts one, even when
  // its slide is not found.
  const onLongPress = () => {
    if (editorStore.isProductType(ProductType.PRINTS)) {
      // The card of a print begins a selection when it is held, but phones tell only the innermost of what is pressed.
      const print = editorStore.presentation?.getSlideByComponentId(imageSlot.id);
      if (!print) return;
      slideSelection.selectSlide(print.id);
      slideSelection.activate();
      return;
    }
    // An empty slot has nothing to drag. The haptic signal comes after the start, so a press that
    // is turned away here stays silent.
    if (!imageSlot.photo || !drag.isAvailable) return;
    drag.startForImageSlot(imageSlot);
    haptics.select();
  };

  return { onPress, onLongPress };
}
