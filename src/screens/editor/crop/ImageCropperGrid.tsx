/*
 * Draws a border that stays visible and, inside it, three rows of three equal cells whose lines
 * fade with the shared opacity given by the parent.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { DimensionSize } from '@/editor/util/DimensionSize';

const white = '#FFFFFF';
/**
 * Index 0 is falsy, so the first row and column get a line width of 0 and the others 0.5: two
 * lines each way, none doubling the border.
 */
const thirds = [0, 1, 2];
const line = 0.5;

/** The crop's outline, and the lines at its thirds, which come and go. */
export function ImageCropperGrid({ opacity }: { opacity: SharedValue<number> }) {
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <View
      style={[StyleSheet.absoluteFill, { borderWidth: DimensionSize.CROPPER_BORDER_WIDTH / 2, borderColor: white }]}
    >
      <Animated.View style={[{ flex: 1 }, style]}>
        {thirds.map((row) => (
          <View key={row} style={{ flex: 1, flexDirection: 'row', borderColor: white, borderTopWidth: row && line }}>
            {thirds.map((column) => (
              <View key={column} style={{ flex: 1, borderColor: white, borderLeftWidth: column && line }} />
            ))}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}
