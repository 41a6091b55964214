import { useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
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
  const scroller = useRef<Scroller>(null);
  const getElement = () => scroller.current?.getScrollableNode() as HTMLElement | undefined;
  const cellLength = useRef(length);
  /** Where the list rests or is on its way to. Browsers scroll nothing while another screen covers it. */
  const place = useRef(initialIndex);
  useImperativeHandle(
    list,
    () => ({
      scrollToIndex({ index, animated }) {
        place.current = index;
        // The toolkit has put a `scrollTo` of its own on the element.
        getElement()?.scroll({ top: index * cellLength.current, behavior: animated ? 'smooth' : 'instant' });
      },
    }),
    [],
  );
  useLayoutEffect(() => {
    cellLength.current = length;
    const element = getElement();
    if (!element) return undefined;
    const endWheel = snapWheel(element, 'y', length);
    let isCovered = true;
    const observer = new ResizeObserver(() => {
      if (isCovered && element.clientHeight > 0) element.scrollTop = place.current * length;
      isCovered = element.clientHeight === 0;
    });
    observer.observe(element);
    return () => {
      endWheel();
      observer.disconnect();
    };
  }, [length]);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // A window that is turned to and fro is for a while too low for a cell, and the browser snaps to another one.
  useLayoutEffect(() => {
    const element = getElement();
    // The place is an old one while the list has just come to rest.
    if (element && timer.current === undefined) element.scrollTop = place.current * length;
  }, [length, padding]);
  const rest = (index: number) => {
    timer.current = undefined;
    if (!getElement()?.clientHeight) return;
    place.current = index;
    onRest(index);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!getElement()?.clientHeight) return;
    const { y } = nativeEvent.contentOffset;
    scrollY.set(y);
    clearTimeout(timer.current);
    timer.current = undefined;
    const index = Math.round(y / length);
    // Between the places a finger still holds the list.
    if (Math.abs(y - index * length) < 1) timer.current = setTimeout(() => rest(index), restDelay);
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
    listRef: scroller,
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
