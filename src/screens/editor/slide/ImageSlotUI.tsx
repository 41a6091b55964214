import { observer } from 'mobx-react-lite';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { t } from '@/i18n/t';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { PressBox } from './PressBox';
import { SlotBox } from './SlotBox';
import { DropTarget, EmptySlot, SlotMark } from './slotStates';
import { SlotPhoto } from './SlotPhoto';
import { useSlotPicture } from './useSlotPicture';
import { useSlotPress } from './useSlotPress';

interface ImageSlotUIProps {
  imageSlot: ImageSlot;
  /** The slide is shown for editing. */
  editable?: boolean;
  /** The slot takes no part in a drag. */
  disabledDrag?: boolean;
  zIndex: number;
  /** A tap on a photo offers actions for it instead of opening the image editor. */
  shouldActivateFocusedOptionsOnPress?: boolean;
}

/** A photo slot. While a photo is dragged, only what lies over the slots is drawn anew, never the photos. */
export const ImageSlotUI = observer(function ImageSlotUI({
  imageSlot,
  editable = true,
  disabledDrag = false,
  zIndex,
  shouldActivateFocusedOptionsOnPress = false,
}: ImageSlotUIProps) {
  const picture = useSlotPicture(imageSlot);
  const press = useSlotPress(imageSlot, { editable, disabledDrag, shouldActivateFocusedOptionsOnPress });
  const state = picture ? 'filled' : 'empty';
  const takesDrops = editable && !disabledDrag;
  return (
    <SlotBox style={{ ...getFrameStyle(imageSlot.placeOnPage), zIndex }}>
      <PressBox
        testID="ImageSlotUI"
        accessibilityLabel={t(`editor:imageSlotBox.accessibilityLabel.${state}`)}
        accessibilityHint={t(`editor:imageSlotBox.accessibilityHint.${state}`)}
        {...press}
        style={{ width: '100%', height: '100%', overflow: 'hidden' }}
      >
        {picture ? <SlotPhoto imageSlot={imageSlot} picture={picture} /> : null}
        {!picture && editable ? <EmptySlot takesDrops={takesDrops} /> : null}
        {takesDrops ? <DropTarget imageSlot={imageSlot} /> : null}
      </PressBox>
      {editable ? <SlotMark imageSlot={imageSlot} /> : null}
    </SlotBox>
  );
});
