import { useEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { AutoScroll, type DragEvent } from './AutoScroll';

/** Binds the automatic scrolling to one grid. Nothing here draws anything anew. */
export function useAutoScroll() {
  const [scroll] = useState(createHandlers);
  useEffect(() => () => scroll.stopScrolling()(), [scroll]);
  return scroll;
}

function createHandlers() {
  const scroll = new AutoScroll();
  let isDragging = false;
  return {
    isDragging: () => isDragging,
    scrollViewRef: (grid: ScrollView | null) => void (scroll.grid = grid),
    scrollTo: (y: number) => scroll.grid?.scrollTo({ y, animated: false }),
    /** Read at the moment of use. */
    scrollOffset: () => scroll.offset,
    setScrollHeight: (height: number) => void (scroll.height = height),
    setContentHeight: (height: number) => void (scroll.contentHeight = height),
    contentHeight: () => scroll.contentHeight,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      void (scroll.offset = nativeEvent.contentOffset.y),
    handlePanGesture:
      <Event extends DragEvent>(onSelection: (event: Event) => void) =>
      (event: Event) => {
        isDragging = true;
        scroll.follow(event, onSelection);
      },
    /** Before the drag's photos join the selection, or the grid would run on below it. */
    stopScrolling: (onEnd?: () => void) => () => {
      isDragging = false;
      scroll.stop();
      onEnd?.();
    },
  };
}
