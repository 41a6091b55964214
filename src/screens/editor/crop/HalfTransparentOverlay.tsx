/*
 * Shades whatever lies outside the crop frame. Each animated style reads the one shared rectangle,
 * so the bands follow a drag or an animation together without React rendering again.
 */
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { RectRecord } from '@/common/Rect';

/** How much of the frame's own border is shaded too. */
const overlap = 2;
const band = { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.5)' } as const;

/** Four bands around the frame, since no view can have a hole. */
export function HalfTransparentOverlay({ frame }: { frame: SharedValue<RectRecord> }) {
  const above = useAnimatedStyle(() => ({ height: Math.max(frame.get().y + overlap, 0) }));
  const below = useAnimatedStyle(() => ({ top: frame.get().y + frame.get().height - overlap }));
  const left = useAnimatedStyle(() => {
    const { x, y, height } = frame.get();
    // The side bands start and end where the upper and lower ones stop, so no strip is shaded
    // twice. With y 100 and height 300 they start at 102 and are 296 high, which ends at 398,
    // where the lower band begins.
    return { top: y + overlap, width: Math.max(x + overlap, 0), height: height - 2 * overlap };
  });
  const right = useAnimatedStyle(() => {
    const { x, y, width, height } = frame.get();
    return { top: y + overlap, left: x + width - overlap, height: height - 2 * overlap };
  });
  return (
    <>
      <Animated.View style={[band, { top: 0, left: 0, right: 0 }, above]} />
      <Animated.View style={[band, { left: 0 }, left]} />
      <Animated.View style={[band, { right: 0 }, right]} />
      <Animated.View style={[band, { left: 0, right: 0, bottom: 0 }, below]} />
    </>
  );
}
