import { observer } from 'mobx-react-lite';
import type { RectRecord } from '@/common/Rect';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { t } from '@/i18n/t';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { PressBox } from './PressBox';
import { SlotBox } from './SlotBox';
import { SlotPhoto } from './SlotPhoto';
import { EmptySlot, SlotOverlay } from './slotStates';
import { usePhotoRect } from './usePhotoRect';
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

const noOutlines: readonly RectRecord[] = [];

/** A photo slot. While a photo is dragged, only what lies over the slots is drawn anew, never the photos. */
export const ImageSlotUI = observer(function ImageSlotUI({
  imageSlot,
  editable = true,
  disabledDrag = false,
  zIndex,
  shouldActivateFocusedOptionsOnPress = false,
}: ImageSlotUIProps) {
  const { showImportantBoundingBoxes } = useStores().configStore;
  const picture = useSlotPicture(imageSlot);
  const place = usePhotoRect(imageSlot, picture?.ratio);
  const press = useSlotPress(imageSlot, { editable, disabledDrag, shouldActivateFocusedOptionsOnPress });
  const isFilled = picture !== undefined && place !== undefined;
  const state = isFilled ? 'filled' : 'empty';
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
        {isFilled ? (
          <SlotPhoto
            key={picture.uri}
            imageSlot={imageSlot}
            address={picture.uri}
            place={place}
            outlines={showImportantBoundingBoxes ? picture.importantBoundingBoxes : noOutlines}
          />
        ) : null}
        {!isFilled && editable ? <EmptySlot takesDrops={takesDrops} /> : null}
      </PressBox>
      {editable ? <SlotOverlay imageSlot={imageSlot} takesDrops={takesDrops} /> : null}
    </SlotBox>
  );
});
