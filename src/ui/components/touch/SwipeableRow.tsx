import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Icon } from '@/ui/components/pictures/Icon';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { cancelPress } from './cancelPress';
import { Touchable } from './Touchable';

export interface SwipeableRowProps {
  children: ReactNode;
  /** Lies behind the row's end. Without it the row doesn't move. */
  action?: {
    readonly icon: ImageName;
    readonly accessibilityLabel: string;
    readonly onPress: () => void;
  };
  containerStyle?: StyleProp<ViewStyle>;
}

/** How far a finger goes sideways before the row follows, and how far the row must be open to stay so. In points. */
const distance = 30;

/** A row of a list that uncovers something dangerous, such as its own end, when it is drawn to the left. */
export function SwipeableRow({ children, action, containerStyle }: SwipeableRowProps) {
  const { color } = useTheme();
  const renderAction = (_progress: unknown, _movement: unknown, row: SwipeableMethods) =>
    action && (
      <Touchable
        accessibilityLabel={action.accessibilityLabel}
        // Nobody sees it there before the row has moved.
        tabIndex={-1}
        onPress={() => {
          row.close();
          action.onPress();
        }}
        style={{ width: 72, alignItems: 'center', justifyContent: 'center', backgroundColor: color.error[300] }}
      >
        <Icon name={action.icon} color={color.white} />
      </Touchable>
    );
  return (
    <Swipeable
      enabled={action !== undefined}
      friction={2}
      rightThreshold={distance}
      dragOffsetFromLeftEdge={distance}
      dragOffsetFromRightEdge={distance}
      overshootRight={false}
      enableTrackpadTwoFingerGesture
      renderRightActions={renderAction}
      // The row itself may be pressed, too.
      onSwipeableOpenStartDrag={cancelPress}
      onSwipeableCloseStartDrag={cancelPress}
      containerStyle={containerStyle}
    >
      {children}
    </Swipeable>
  );
}
