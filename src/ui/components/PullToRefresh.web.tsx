import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { cancelPress } from './cancelPress';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The list, which puts itself and its style in here. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Points that the list has to be pulled down by, and where it rests while it is refreshed. */
const threshold = 64;
const furthest = 110;

const filling = { flexGrow: 1, flexShrink: 1, minHeight: 0 } as const;

/** For a list's `refreshControl`. Browsers have none: this one follows the finger from the top of the list. */
export function PullToRefresh({ refreshing, onRefresh, children, style }: PullToRefreshProps) {
  const { brand } = useTheme().color;
  const frame = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = refreshing ? undefined : onRefresh;
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const listening = new AbortController();
    let start: Touch | undefined;
    let distance = 0;
    const move = (next: number) => {
      distance = next;
      setPull(next);
    };

    const begin = ({ touches }: TouchEvent) => {
      const isAtTop = (element.firstElementChild?.scrollTop ?? 0) <= 0;
      start = touches.length === 1 && isAtTop ? touches[0] : undefined;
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
      if (distance >= threshold) refresh.current?.();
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

  const offset = pull || (refreshing ? threshold : 0);
  const movement = {
    transform: `translateY(${offset}px)`,
    transitionProperty: 'transform',
    transitionDuration: pull ? '0ms' : '200ms',
  };
  return (
    <View style={[filling, style, { overflow: 'hidden' }]}>
      <View
        aria-hidden={!refreshing}
        style={{ position: 'absolute', top: 0, left: 0, right: 0, height: offset, overflow: 'hidden' }}
      >
        <View style={{ height: threshold, justifyContent: 'center' }}>
          <ActivityIndicator color={brand[100]} animating={offset > 0} />
        </View>
      </View>
      <View ref={frame} style={[filling, movement as object]}>
        {children}
      </View>
    </View>
  );
}
