import { View, type ViewStyle } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface CarouselPagerIndicatorProps {
  count: number;
  /** The carousel's position in pages: 1.5 is half way from the second to the third. */
  progress: SharedValue<number>;
  /** "light" for dark grounds. */
  variant?: 'dark' | 'light';
  size?: 'small' | 'medium' | 'large';
  /** The carousel wraps around. */
  loop?: boolean;
  activeDotColor?: string;
  inactiveDotColor?: string;
  /** A dot was pressed. */
  onPress?: (index: number) => void;
}

const widths = { small: 8, medium: 10, large: 12 };
/** Larger than the dot, and without a place of its own above and below it. */
const touchArea: ViewStyle = { paddingVertical: 10, marginVertical: -10 };

export function CarouselPagerIndicator({
  count,
  progress,
  variant = 'dark',
  size = 'medium',
  loop = false,
  activeDotColor,
  inactiveDotColor,
  onPress,
}: CarouselPagerIndicatorProps) {
  const { gray, check, white } = useTheme().color;
  const [active, inactive] = variant === 'dark' ? [gray[500], gray[300]] : [check[400], white];
  const dot = {
    count,
    progress,
    loop,
    width: widths[size],
    active: activeDotColor ?? active,
    inactive: inactiveDotColor ?? inactive,
  };
  return (
    <View aria-hidden style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }}>
      {Array.from({ length: count }, (_, index) => (
        // Only for a mouse: fingers swipe, and the keyboard and screen readers reach the items themselves. A pressable of
        // the kit could take the focus, and a dialog gives it to the first that can.
        <View
          key={index}
          testID="CarouselDot"
          onStartShouldSetResponder={() => onPress !== undefined}
          onResponderRelease={() => onPress?.(index)}
          style={[touchArea, onPress && { cursor: 'pointer' }]}
        >
          <Dot index={index} {...dot} />
        </View>
      ))}
    </View>
  );
}

interface DotProps {
  index: number;
  count: number;
  progress: SharedValue<number>;
  loop: boolean;
  width: number;
  active: string;
  inactive: string;
}

function Dot({ index, count, progress, loop, width, active, inactive }: DotProps) {
  const color = useAnimatedStyle(() => {
    const pages = progress.get();
    // A loop goes on counting, in both directions.
    const page = loop ? ((pages % count) + count) % count : pages;
    // Behind the last page of a loop comes the first one again.
    const position = loop && index === 0 && page > count - 1 ? count : index;
    return {
      backgroundColor: interpolateColor(page, [position - 1, position, position + 1], [inactive, active, inactive]),
    };
  });
  return <Animated.View style={[{ width, height: width, borderRadius: width / 2, marginHorizontal: 4 }, color]} />;
}
