import { View } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Darkens a photo that the product cannot take. */
export function UnselectablePhotoOverlay() {
  const { color, radius } = useTheme();
  return (
    <View
      testID="unselectable-photo"
      style={{
        position: 'absolute',
        inset: 1,
        borderRadius: radius[2],
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: 'rgba(0, 0, 0, 0.61)',
        pointerEvents: 'none',
      }}
    >
      <CustomImage source="icon_warning_big" style={{ width: '30%', aspectRatio: 1, tintColor: color.white }} />
    </View>
  );
}
