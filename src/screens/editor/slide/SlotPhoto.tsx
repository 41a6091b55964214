/*
 * Draws a photo at its full extent inside a slot, whose edges cut off what sticks out. The photo's
 * place on the screen decides which picture size is asked for. The outlines lie in the same box as
 * the photo, so they move and grow with it: an `x` of 0.25 starts a quarter of the way across the
 * photo, not the slot.
 */
import type { RectRecord } from '@/common/Rect';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { photoUriAt } from '@/platform/photoLibrary';
import { percent } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';
import { getPictureWidth } from './getPictureWidth';
import { removeGonePhoto } from './removeGonePhoto';
import { SlotImage } from './SlotImage';
import type { PhotoPlace } from './usePhotoRect';

interface SlotPhotoProps {
  /** For a photo that can't be shown. */
  imageSlot: ImageSlot;
  /**
   * The photo's own address, from which the one for the needed width is made.
   */
  address: string;
  /**
   * `shorterSide` only helps to choose the picture's width; the rest goes into the style of the
   * box.
   */
  place: PhotoPlace;
  /** In fractions of the photo; outlined for testers. */
  outlines: readonly RectRecord[];
}

/** The whole photo behind the window that the slot is. */
export function SlotPhoto({ imageSlot, address, place: { shorterSide, ...place }, outlines }: SlotPhotoProps) {
  const { color } = useTheme();
  const { editorStore } = useStores();
  // When this differs from `address`, the picture at `address` is shown until the larger one is
  // there. When they are equal, there is nothing else to show meanwhile.
  const uri = photoUriAt(address, getPictureWidth(shorterSide));
  return (
    <Box style={{ position: 'absolute', ...place }}>
      <SlotImage
        uri={uri}
        smallUri={uri === address ? undefined : address}
        ground={color.gray[100]}
        onError={(event) => void removeGonePhoto(imageSlot, editorStore, event)}
      />
      {outlines.map(({ x, y, width, height }, index) => (
        <Box
          key={index}
          style={{
            position: 'absolute',
            left: percent(x),
            top: percent(y),
            width: percent(width),
            height: percent(height),
            borderWidth: 1,
            borderColor: 'orange',
          }}
        />
      ))}
    </Box>
  );
}
