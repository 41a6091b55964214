import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { roleKeys } from './roleKeys';
import { TouchArea } from './TouchArea';
import { useFingertipSlop } from './useFingertipSlop';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop'> {
  /** What a screen reader says; also the name by which tests find it. */
  accessibilityLabel: string;
  /** Widens the touch area beyond every edge, in points; without it the area is at least as large as a fingertip. */
  hitSlop?: number;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Everything that can be pressed and is no `Button`: icons, rows, cards. */
export function Touchable({ pressedOpacity = 0.7, hitSlop, style, children, ...props }: TouchableProps) {
  const fingertip = useFingertipSlop();
  return (
    <Pressable
      role="button"
      {...fingertip}
      {...(hitSlop !== undefined && { hitSlop })}
      {...roleKeys(props.role)}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
      {...props}
    >
      <TouchArea />
      {children}
    </Pressable>
  );
}
