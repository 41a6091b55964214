/*
 * Draws a round warning over a photo slot and shows a toast with the reason when it is pressed.
 * The validation status decides whether there is a mark and which colours it has, while the words
 * also depend on whether the photo is lost. The same words label the mark for screen readers.
 */
import { ImageSlotValidationStatus } from '@/editor/kinds/ImageSlotValidationStatus';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { ImageSlotSize } from '@/screens/editor/geometry/ImageSlotSize';
import { Icon } from '@/ui/components/pictures/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PressBox } from './PressBox';

interface ValidationMarkProps {
  validationStatus: ImageSlotValidationStatus;
  size: ImageSlotSize;
  /** The device no longer has the photo. */
  isPhotoLost?: boolean;
}

/**
 * Being a Record over the enum, this fails to compile when a new size has no border width.
 */
const borderWidths: Record<ImageSlotSize, number> = {
  [ImageSlotSize.SMALL]: 0.5,
  [ImageSlotSize.MEDIUM]: 1.2,
  [ImageSlotSize.LARGE]: 2,
};

const { OK, EMPTY, LOW_QUALITY_PHOTO } = ImageSlotValidationStatus;

/** Stands in the middle of a photo that will look bad on paper, and says so when it is tapped. */
export function ValidationMark({ validationStatus, size, isPhotoLost = false }: ValidationMarkProps) {
  // Hooks must run in the same order on each render, so the theme is read before the early return.
  const { color } = useTheme();
  if (validationStatus === OK || validationStatus === EMPTY) return null;
  // Whatever is neither fine, empty nor low is treated as the worst case, with the error colour
  // and the stronger message.
  const isLow = validationStatus === LOW_QUALITY_PHOTO;
  const ofPhoto = isLow ? 'editor:lowQualityErrorToast.text' : 'editor:veryLowQualityErrorToast.text';
  // A lost photo takes precedence over its quality in the words; the colours still follow the
  // status.
  const text = t(isPhotoLost ? 'editor:unreachablePhotosError.text' : ofPhoto);
  return (
    <PressBox
      testID="ValidationMark"
      accessibilityLabel={text}
      onPress={() => toast.show({ type: 'warning', text1: text })}
      style={{
        position: 'absolute',
        left: '50%',
        top: '50%',
        width: size,
        height: size,
        marginLeft: -size / 2,
        marginTop: -size / 2,
        display: 'flex',
        alignItems: 'center',
        justifyContent: 'center',
        borderStyle: 'solid',
        borderWidth: borderWidths[size],
        borderColor: color.white,
        borderRadius: size / 2,
        backgroundColor: isLow ? color.warning[200] : color.error[300],
        boxShadow: '0px 3px 4px rgba(0, 0, 0, 0.08)',
      }}
    >
      <Icon name="exclamation" size={size * 0.8} color={isLow ? color.black : color.white} />
    </PressBox>
  );
}
