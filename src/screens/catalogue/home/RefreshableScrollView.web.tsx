import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { cancelPress } from '@/ui/components/cancelPress';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { RefreshableScrollViewProps } from './refreshableScrollViewProps';

/** Points that the content has to be pulled down by, and where it rests while it is refreshed. */
const threshold = 64;
const furthest = 110;

/** The browser has no refresh control: this one follows the finger from the top of the content. */
export function RefreshableScrollView({ isRefreshing, onRefresh, children, ...props }: RefreshableScrollViewProps) {
  const { brand } = useTheme().color;
  const scroller = useRef<ScrollView>(null);
  const [pull, setPull] = useState(0);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const listening = new AbortController();
    let start: Touch | undefined;
    let distance = 0;
    const move = (next: number) => {
      distance = next;
      setPull(next);
    };

    const begin = ({ touches }: TouchEvent) => {
      start = touches.length === 1 && element.scrollTop <= 0 ? touches[0] : undefined;
    };
    const follow = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      const down = touch.clientY - start.clientY;
      const isSideways = Math.abs(touch.clientX - start.clientX) > Math.abs(down);
      if (!distance && (down <= 0 || isSideways)) {
        // A scroll or a swipe: it stays one until the finger lifts.
        start = undefined;
        return;
      }
      if (!distance) cancelPress();
      if (event.cancelable) event.preventDefault();
      // The further it goes, the harder it pulls.
      move(Math.max(0, furthest * (1 - Math.exp(-down / furthest))));
    };
    const end = () => {
      if (distance >= threshold) refresh.current();
      start = undefined;
      move(0);
    };

    const { signal } = listening;
    element.addEventListener('touchstart', begin, { passive: true, signal });
    element.addEventListener('touchmove', follow, { passive: false, signal });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', () => move(0), { signal });
    return () => listening.abort();
  }, []);

  const offset = pull || (isRefreshing ? threshold : 0);
  return (
    <ScrollView ref={scroller} {...props} style={[{ overscrollBehavior: 'contain' } as object, props.style]}>
      <View
        aria-hidden={!isRefreshing}
        style={{ position: 'absolute', top: 0, left: 0, right: 0, height: offset, overflow: 'hidden' }}
      >
        <View style={{ height: threshold, justifyContent: 'center' }}>
          <ActivityIndicator color={brand[100]} animating={offset > 0} />
        </View>
      </View>
      <View
        style={
          {
            flexGrow: 1,
            transform: `translateY(${offset}px)`,
            transitionProperty: 'transform',
            transitionDuration: pull ? '0ms' : '200ms',
          } as object
        }
      >
        {children}
      </View>
    </ScrollView>
  );
}
