import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scroll view, which puts itself and its style in here. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** In points. */
const pullToRefresh = 64;
const spinnerSpace = 56;

/** Browsers have no such control: a finger that pulls a list down from its top refreshes it. */
export function PullToRefresh({ refreshing, onRefresh, children, style }: PullToRefreshProps) {
  const { brand, white } = useTheme().color;
  const start = useRef<Pick<Touch, 'clientX' | 'clientY'>>(undefined);
  const [pull, setPull] = useState(0);

  const begin = (event: React.TouchEvent<HTMLElement>) => {
    const list = event.currentTarget.firstElementChild;
    const { clientX = 0, clientY = 0 } = event.touches[0] ?? {};
    start.current = list && list.scrollTop <= 0 ? { clientX, clientY } : undefined;
  };
  const follow = (event: React.TouchEvent<HTMLElement>) => {
    const list = event.currentTarget.firstElementChild;
    const touch = event.touches[0];
    if (!start.current || !touch) return;
    const down = touch.clientY - start.current.clientY;
    // A finger that goes sideways first, or scrolls the list, wants something else.
    if ((list && list.scrollTop > 0) || Math.abs(touch.clientX - start.current.clientX) > Math.max(down, 8)) {
      start.current = undefined;
    }
    setPull(start.current ? Math.max(Math.min(down, pullToRefresh), 0) : 0);
  };
  const end = () => {
    if (pull >= pullToRefresh && !refreshing) onRefresh?.();
    setPull(0);
  };

  const shownBy = refreshing ? spinnerSpace : (pull / pullToRefresh) * spinnerSpace;
  const touches = { onTouchStart: begin, onTouchMove: follow, onTouchEnd: end, onTouchCancel: end } as object;
  return (
    <View style={[style, { overflow: 'hidden' }]} {...touches}>
      {children}
      {shownBy > 0 ? (
        <View
          testID="pull-to-refresh"
          style={{
            position: 'absolute',
            top: shownBy - spinnerSpace + 8,
            alignSelf: 'center',
            padding: 8,
            borderRadius: 20,
            backgroundColor: white,
            boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
            pointerEvents: 'none',
          }}
        >
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={brand[200]} size={24} />
        </View>
      ) : null}
    </View>
  );
}
