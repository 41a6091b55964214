import { ActivityIndicator } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** In milliseconds: most photos are on the device, and a progress that only flashes would disturb. */
const patience = 300;

/** Covers a photo that is being fetched. */
export function PhotoProgress() {
  const { color, radius } = useTheme();
  return (
    <Animated.View
      // Where less motion is wanted, it would come without the delay.
      entering={FadeIn.delay(patience).reduceMotion(ReduceMotion.Never)}
      style={{
        position: 'absolute',
        inset: 1,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: radius[2],
        // Dark enough for the white wheel to be seen on any photo.
        backgroundColor: 'rgba(0, 0, 0, 0.61)',
        pointerEvents: 'none',
      }}
    >
      <ActivityIndicator color={color.white} />
    </Animated.View>
  );
}
