/*
 * Draws a border round one photo slot, in a layer of its own above the slide. The slot comes from
 * the drag or from the open image actions in the editor store, and nothing is drawn unless it
 * belongs to this slide. The outer box takes on the slide's style, so the slot's frame is laid out
 * in the same area as in the slide itself.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import type { SlideStyle } from '@/screens/editor/geometry/SkinLayerUtil';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';

interface SlotIndicatorProps {
  slideIndex: number;
  disabledDrag: boolean;
  slideStyle: SlideStyle | undefined;
}

/**
 * The frame round the photo slot that is being dragged or has its actions open. It lies above the skin, which may cover
 * the slot's edges.
 */
export const SlotIndicator = observer(function SlotIndicator({
  slideIndex,
  disabledDrag,
  slideStyle,
}: SlotIndicatorProps) {
  const { color } = useTheme();
  const { drag, imageActions } = useStores().editorStore;
  // A drag goes first: while it is on, the slot with open actions gets no frame, even if the drag
  // is over no slot.
  const [slot, slotSlideIndex] = drag.isOn
    ? [disabledDrag ? null : drag.imageSlotInDrag, drag.slideIndexInDrag]
    : [imageActions.focusedImageSlot, imageActions.focusedSlideIndex];
  // The store holds one slot for all slides, so the index decides which slide shows the frame.
  if (!slot || slotSlideIndex !== slideIndex) return null;
  return (
    <Box style={{ ...StyleSheet.absoluteFill, ...slideStyle, zIndex: SlideLayerDepth.DRAG_INDICATOR }}>
      <Box
        testID="SlotIndicator"
        style={{ ...getFrameStyle(slot.placeOnPage), borderWidth: 3, borderColor: color.brand[100] }}
      />
    </Box>
  );
});
