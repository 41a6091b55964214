/*
 * Draws what a photo slot shows besides its photo: the invitation in an empty slot, the target for
 * a drop, and the quality mark. EmptySlot and SlotOverlay both follow the drag in the editor
 * store, so the plus sign gives way when a drag begins and the drop target can take its place.
 * Being observers, they react to it without new props from their parent.
 */
import { observer } from 'mobx-react-lite';
import { use } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { getMarkSize } from '@/screens/editor/geometry/ImageSlotSize';
import { getSizeOnScreen } from '@/screens/editor/geometry/sizeOnScreen';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';
import { SlideArea } from './SlideArea';
import { ValidationMark } from './ValidationMark';

/**
 * Fills the parent and centres its content; shared by the empty slot and the drop target, so a
 * change here moves both.
 */
const middle: ViewStyle = { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' };
/**
 * The widths given below are upper bounds in effect: in a small slot the icon shrinks to 60% of it
 * and stays square.
 */
const icon = { aspectRatio: 1, maxWidth: '60%', maxHeight: '60%' } as const;

/** Invites to add a photo, unless one is being dragged and could be dropped here. */
export const EmptySlot = observer(function EmptySlot({ takesDrops }: { takesDrops: boolean }) {
  const { color } = useTheme();
  const { drag } = useStores().editorStore;
  // A slot that takes no drops keeps its plus sign during a drag.
  if (takesDrops && drag.isOn) return null;
  return (
    <Box style={{ ...middle, borderWidth: 1, borderColor: color.gray[200], backgroundColor: `${color.gray[300]}70` }}>
      <CustomImage source="icon_plus" tintColor={color.white} style={{ ...icon, width: 32 }} />
    </Box>
  );
});

/** What lies over a slot that is shown for editing: that a photo can be dropped here, and that this one is bad. */
export const SlotOverlay = observer(function SlotOverlay({
  imageSlot,
  takesDrops,
}: {
  imageSlot: ImageSlot;
  takesDrops: boolean;
}) {
  // The slot that the dragged photo comes from is left out as a target, so a photo is not offered
  // its own place.
  const { drag } = useStores().editorStore;
  // The slide's area turns the slot's place on the page into a size on the screen, from which the
  // size of the mark is chosen.
  const area = use(SlideArea);
  return (
    <>
      {takesDrops && drag.isOn && !drag.isDraggingForImageSlot(imageSlot) ? <DropTarget /> : null}
      <ValidationMark
        validationStatus={imageSlot.validationStatus}
        size={getMarkSize(getSizeOnScreen(imageSlot.placeOnPage, area))}
        isPhotoLost={imageSlot.isPhotoMissing}
      />
    </>
  );
});

/**
 * The two digits added to the theme's colour are its opacity in hexadecimal: 99 is 153 of 255, or
 * 60%, so the photo below shines through. This needs a six-digit hexadecimal colour.
 */
function DropTarget() {
  const { color } = useTheme();
  return (
    <Box testID="DropTarget" style={{ ...middle, backgroundColor: `${color.brand[100]}99` }}>
      <CustomImage source="icon_swap_photos" tintColor={color.white} style={{ ...icon, width: 42 }} />
    </Box>
  );
}
