import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { TouchArea } from './TouchArea';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop'> {
  /** What a screen reader says; also the name by which tests find it. */
  accessibilityLabel: string;
  /** Widens the touch area beyond every edge, in points; the browser gives small ones 44 by itself. */
  hitSlop?: number;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Everything that can be pressed and is no `Button`: icons, rows, cards. */
export const Touchable = ({ pressedOpacity = 0.7, hitSlop, style, children, ...props }: TouchableProps) => (
  <Pressable
    role="button"
    hitSlop={hitSlop}
    style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    {...props}
  >
    <TouchArea />
    {children}
  </Pressable>
);
