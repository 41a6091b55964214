/*
 * Draws a horizontal bar whose fill and colours animate on their own whenever the props change; it
 * keeps no state.
 */
import { View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

interface ProgressBarProps {
  /** From 0 to 100. */
  progress: number;
  trackColor: string;
  fillColor: string;
  accessibilityLabel: string;
}

const duration = 500;

/** Shows its first values at once, and moves to all later ones. */
export function ProgressBar({ progress, trackColor, fillColor, accessibilityLabel }: ProgressBarProps) {
  const track = useAnimatedStyle(() => ({ backgroundColor: withTiming(trackColor) }));
  // The width is a share of the track, so 40 becomes '40%'. Only the width takes the longer
  // duration, while the colours use the default timing.
  const fill = useAnimatedStyle(() => ({
    width: withTiming(`${progress}%`, { duration }),
    backgroundColor: withTiming(fillColor),
  }));
  // Only the value for screen readers is rounded: at 66.6 they get 67, while the fill stays 66.6%
  // wide.
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress)}
      accessibilityLabel={accessibilityLabel}
    >
      <Animated.View style={[{ height: 6, borderRadius: 3, overflow: 'hidden' }, track]}>
        <Animated.View style={[{ height: '100%' }, fill]} />
      </Animated.View>
    </View>
  );
}
