import { type ReactNode, type TouchEvent, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { cancelPress } from '@/ui/components/touch/cancelPress';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scroll view, which puts itself and its style in here. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Points that the content has to be pulled down by, and where it rests while it is refreshed. */
const threshold = 64;
const furthest = 110;

/**
 * For a list's `refreshControl`. Browsers have none: this one follows the finger from the top of the list. It takes no
 * event from the browser, which so goes on to tell everything below the finger that this is neither a press nor a drag.
 */
export function PullToRefresh({ refreshing, onRefresh, children, style }: PullToRefreshProps) {
  const { brand } = useTheme().color;
  const start = useRef<{ clientX: number; clientY: number }>(undefined);
  const [pull, setPull] = useState(0);

  const begin = ({ currentTarget, touches }: TouchEvent<HTMLElement>) => {
    const isAtTop = (getList(currentTarget)?.scrollTop ?? 0) <= 0;
    start.current = isAtTop && touches.length === 1 ? touches[0] : undefined;
  };
  const follow = ({ currentTarget, touches }: TouchEvent<HTMLElement>) => {
    const touch = touches[0];
    if (!start.current || !touch) return;
    const down = touch.clientY - start.current.clientY;
    if (!pull) {
      // What begins as a scroll or a swipe stays one until the finger lifts.
      if (down <= Math.abs(touch.clientX - start.current.clientX)) return void (start.current = undefined);
      cancelPress();
      // On its way back up the finger would scroll as well.
      getList(currentTarget)?.style.setProperty('overflow-y', 'hidden');
    }
    // The further it goes, the harder it pulls.
    setPull(Math.max(furthest * (1 - Math.exp(-down / furthest)), 0.1));
  };
  const end = ({ currentTarget }: TouchEvent<HTMLElement>) => {
    getList(currentTarget)?.style.removeProperty('overflow-y');
    if (pull >= threshold && !refreshing) onRefresh?.();
    setPull(0);
  };

  const offset = pull || (refreshing ? threshold : 0);
  const touches = { onTouchStart: begin, onTouchMove: follow, onTouchEnd: end, onTouchCancel: end } as object;
  const moved: ViewStyle = { flex: 1, transform: `translateY(${offset}px)` };
  const transition = { transitionProperty: 'transform', transitionDuration: pull ? '0ms' : '200ms' } as object;
  return (
    <View style={[style, { overflowX: 'hidden', overflowY: 'hidden' } as object]} {...touches}>
      <View style={[moved, transition]}>{children}</View>
      <View
        aria-hidden={!refreshing}
        style={{ position: 'absolute', top: 0, left: 0, right: 0, height: offset, overflow: 'hidden' }}
      >
        <View style={{ height: threshold, justifyContent: 'center' }}>
          <ActivityIndicator color={brand[100]} animating={offset > 0} />
        </View>
      </View>
    </View>
  );
}

const getList = (frame: HTMLElement) => frame.firstElementChild?.firstElementChild as HTMLElement | null | undefined;
