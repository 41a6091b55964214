import { useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View, type ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { snapWheel } from '@/ui/components/touch/snapWheel';
import type { Scroller } from '@/ui/components/touch/useMouseScroll';
import type { SnappingOptions, SnappingScroll } from './useSnappingScroll';

/** After the last event, in milliseconds. Browsers don't tell when momentum ends. */
const restDelay = 100;

/** The browser snaps by itself, and exactly. It must know all places, also those of cells that are not drawn yet. */
export function useSnappingScroll({
  list,
  length,
  count,
  padding,
  initialIndex,
  onRest,
}: SnappingOptions): SnappingScroll {
  const scrollY = useSharedValue(initialIndex * length);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useEffect(() => {
    const scroller = list.current as Scroller | null;
    return scroller ? snapWheel(scroller.getScrollableNode() as HTMLElement, 'y', length) : undefined;
  }, [list, length]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    scrollY.set(y);
    clearTimeout(timer.current);
    const index = Math.round(y / length);
    // Between the places a finger still holds the list.
    if (Math.abs(y - index * length) < 1) timer.current = setTimeout(() => onRest(index), restDelay);
  };
  const places = (
    <View aria-hidden style={{ paddingTop: padding }}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[{ height: length }, snapAlign]} />
      ))}
    </View>
  );
  return {
    scrollY,
    listProps: {
      onScroll,
      style: snapType,
      ListFooterComponent: places,
      ListFooterComponentStyle: { position: 'absolute', top: 0, left: 0, width: 1, pointerEvents: 'none' },
    },
  };
}

const snapType = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snapAlign = { scrollSnapAlign: 'center' } as ViewStyle;
