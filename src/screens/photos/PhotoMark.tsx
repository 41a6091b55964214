import { View } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { CaptionBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** A border around a chosen photo, with a badge that tells the number of copies. */
export function PhotoMark({ count }: { count: number }) {
  const { color, radius } = useTheme();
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
}
