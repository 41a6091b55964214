import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, type WithSpringConfig } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { calculateYPosition } from './calculateYPosition';

export interface FastScrollHandle {
  /** For the list's scroll events: its offset divided by the height of its content. */
  onScrollToOffsetPercentage(fraction: number): void;
}

interface FastScrollIndicatorProps {
  ref?: Ref<FastScrollHandle>;
  side?: 'left' | 'right';
  /** From 0 at the top to 1 at the bottom, while the thumb is dragged. */
  scrollToOffsetPercentage: (fraction: number) => void;
  thumbSize?: { height: number; width: number; borderRadius: number };
  thumbScaleOnPress?: number;
  thumbColor?: string;
  /** In milliseconds without scrolling or touch; 0 means never. */
  hideFastScrollIndicatorTimeout?: number;
  scrollBarColor?: string;
}

const spring: WithSpringConfig = {
  stiffness: 1000,
  damping: 500,
  mass: 3,
  overshootClamping: true,
};
/** In points, as the next ones: a thumb of 4 is no target for a finger. */
const stripWidth = 25;
const touchSlop = { horizontal: 10, vertical: 30 };
const thumbSpace = 25;
const defaultThumb = { height: 45, width: 4, borderRadius: 4 };

/** A thumb over the edge of a long list. It shows while the list scrolls, and can be dragged to jump. */
export const FastScrollIndicator = memo(function FastScrollIndicator({
  ref,
  side = 'right',
  scrollToOffsetPercentage,
  thumbSize = defaultThumb,
  thumbScaleOnPress = 1.8,
  thumbColor = '#CFCFCF',
  hideFastScrollIndicatorTimeout = 2000,
  scrollBarColor = 'transparent',
}: FastScrollIndicatorProps) {
  const { height, width, borderRadius } = thumbSize;
  const visibility = useVisibility(hideFastScrollIndicatorTimeout);
  const { clearTimeoutFastScrollBar, scheduleHideFastScrollbar, show } = visibility;
  const translateY = useSharedValue(0);
  const scale = useSharedValue(1);
  /** While the thumb is dragged, the list's own reports would fight the finger. */
  const disableOnScrollEvent = useSharedValue(false);
  const trackHeight = useSharedValue(0);
  const touchY = useSharedValue(0);

  useImperativeHandle(ref, () => ({
    onScrollToOffsetPercentage(fraction) {
      if (fraction < 0 || fraction > 1 || disableOnScrollEvent.get()) return;
      translateY.set(fraction * (trackHeight.get() - height));
      show();
    },
  }));

  const release = () => {
    'worklet';
    scale.set(1);
    disableOnScrollEvent.set(false);
    scheduleOnRN(scheduleHideFastScrollbar);
  };
  const pan = Gesture.Pan()
    .hitSlop(touchSlop)
    .onBegin(({ y }) => touchY.set(y))
    .onStart(() => {
      // Where the finger went down: a quick one is far away by now.
      const { yPosition } = calculateYPosition(touchY.get(), height, trackHeight.get());
      scale.set(thumbScaleOnPress);
      if (Math.abs(yPosition - translateY.get()) > height) return;
      disableOnScrollEvent.set(true);
      scheduleOnRN(clearTimeoutFastScrollBar);
    })
    .onUpdate(({ y }) => {
      if (!disableOnScrollEvent.get()) return;
      const { yPosition, yPercentage } = calculateYPosition(y, height, trackHeight.get());
      translateY.set(yPosition);
      scheduleOnRN(scrollToOffsetPercentage, yPercentage);
      scheduleOnRN(clearTimeoutFastScrollBar);
    })
    .onFinalize(release);
  const longPress = Gesture.LongPress()
    .hitSlop(touchSlop)
    .minDuration(300)
    .onStart(() => {
      scale.set(thumbScaleOnPress);
      scheduleOnRN(clearTimeoutFastScrollBar);
    })
    .onFinalize(() => {
      if (!disableOnScrollEvent.get()) release();
    });

  // Apart from the springs, which each scroll event would start anew.
  const boxStyle = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));
  const thumbStyle = useAnimatedStyle(() => {
    // The grown thumb stays inside the edge.
    const shift = (1 - scale.get()) * (width / 2) * (side === 'right' ? 1 : -1);
    return { transform: [{ translateX: withSpring(shift, spring) }, { scale: withSpring(scale.get(), spring) }] };
  });

  const alignItems = side === 'right' ? 'flex-end' : 'flex-start';
  return (
    <View
      onLayout={({ nativeEvent }) => trackHeight.set(nativeEvent.layout.height)}
      pointerEvents="box-none"
      style={{ width: stripWidth, height: '100%' }}
    >
      {visibility.isVisible ? (
        <GestureDetector gesture={Gesture.Simultaneous(pan, longPress)} touchAction="none">
          {/* Browsers take no touch beyond the element itself, so this is the whole strip, and not the thin track. */}
          <View pointerEvents="box-none" style={{ width: stripWidth, height: '100%', alignItems }}>
            <View
              style={{
                position: 'absolute',
                height: '100%',
                width,
                backgroundColor: scrollBarColor,
                pointerEvents: 'none',
              }}
            />
            <Animated.View
              testID="fast-scroll-thumb"
              style={[
                // Space for the finger all around; what lies beyond the edge is cut off.
                {
                  padding: thumbSpace,
                  // Android takes no touch where nothing is drawn.
                  backgroundColor: '#00000001',
                  [side === 'right' ? 'marginRight' : 'marginLeft']: -thumbSpace,
                },
                boxStyle,
              ]}
            >
              <Animated.View style={[{ height, width, borderRadius, backgroundColor: thumbColor }, thumbStyle]} />
            </Animated.View>
          </View>
        </GestureDetector>
      ) : null}
    </View>
  );
});

function useVisibility(timeout: number) {
  const [isVisible, setIsVisible] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const clearTimeoutFastScrollBar = useCallback(() => clearTimeout(timer.current), []);
  const scheduleHideFastScrollbar = useCallback(() => {
    if (timeout === 0) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsVisible(false), timeout);
  }, [timeout]);
  const show = useCallback(() => {
    setIsVisible(true);
    scheduleHideFastScrollbar();
  }, [scheduleHideFastScrollbar]);

  useEffect(() => {
    scheduleHideFastScrollbar();
    return clearTimeoutFastScrollBar;
  }, [scheduleHideFastScrollbar, clearTimeoutFastScrollBar]);

  return { isVisible: isVisible || timeout === 0, show, clearTimeoutFastScrollBar, scheduleHideFastScrollbar };
}
