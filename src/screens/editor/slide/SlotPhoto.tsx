import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { photoUriAt } from '@/platform/photoLibrary';
import { percent } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';
import { getPictureWidth } from './getPictureWidth';
import { usePhotoRect } from './usePhotoRect';
import type { SlotPicture } from './useSlotPicture';
import { useUnreadablePhoto } from './useUnreadablePhoto';

interface SlotPhotoProps {
  imageSlot: ImageSlot;
  picture: SlotPicture;
}

/** The whole photo behind the window that the slot is. */
export const SlotPhoto = observer(function SlotPhoto({ imageSlot, picture }: SlotPhotoProps) {
  const { showImportantBoundingBoxes } = useStores().configStore;
  const { color } = useTheme();
  const { attempt, onError } = useUnreadablePhoto(imageSlot);
  const place = usePhotoRect(imageSlot, picture.ratio);
  if (!place) return null;
  const { shorterSide, ...frame } = place;
  // The mirror acts on the photo as it was taken, the turn follows.
  const mirror = imageSlot.isFlippedHorizontally ? ' scaleX(-1)' : '';
  const transform = `rotate(${imageSlot.imageRotated * 90}deg)${mirror}`;
  const uri = photoUriAt(picture.uri, getPictureWidth(shorterSide));
  return (
    <Box style={{ position: 'absolute', ...frame, transform, backgroundColor: color.gray[100] }}>
      <CustomImage
        key={attempt}
        source={{ uri }}
        // A large picture takes a moment; the small one is at hand.
        placeholder={uri === picture.uri ? undefined : { uri: picture.uri }}
        displayOptimization="list"
        onError={onError}
        style={StyleSheet.absoluteFill}
      />
      {showImportantBoundingBoxes
        ? picture.importantBoundingBoxes.map(({ x, y, width, height }, index) => (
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
          ))
        : null}
    </Box>
  );
});
