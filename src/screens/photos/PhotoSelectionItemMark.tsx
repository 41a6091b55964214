import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/CustomImage';
import { CaptionBold } from '@/ui/components/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Lies over a chosen photo. Alone in an observer, so that a drag draws nothing but these. */
export const PhotoSelectionItemMark = observer(function PhotoSelectionItemMark({ photoId }: { photoId: string }) {
  const { color, radius } = useTheme();
  const count = useStores().photoStore.selection.getPhotoSelectionCount(photoId);
  if (count === 0) return null;
  return (
    <View
      testID="photo-mark"
      style={{
        position: 'absolute',
        inset: 1,
        borderWidth: 3,
        borderColor: color.brand[200],
        borderRadius: radius[2],
        pointerEvents: 'none',
      }}
    >
      <View
        style={{
          position: 'absolute',
          // From the edge of the cell, of which the border takes 4.
          right: 3.5,
          bottom: 3.5,
          minWidth: 22,
          height: 22,
          paddingHorizontal: 3,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 2,
          borderColor: color.white,
          borderRadius: 11,
          backgroundColor: color.brand[200],
        }}
      >
        {count > 1 ? (
          <CaptionBold style={{ color: color.white }}>{count}</CaptionBold>
        ) : (
          <CustomImage source="icon_check_photo" style={{ width: 12, height: 9, tintColor: color.white }} />
        )}
      </View>
    </View>
  );
});
