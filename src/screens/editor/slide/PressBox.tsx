import type { ReactNode } from 'react';
import { Pressable, type ViewStyle } from 'react-native';

export interface PressBoxProps {
  /** Without it touches go through to what lies below. */
  onPress?: () => void;
  onLongPress?: () => void;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
  style: ViewStyle;
  children?: ReactNode;
}

/** Something on a slide that can be pressed. It looks the same while a finger is on it. */
export const PressBox = ({ onPress, ...props }: PressBoxProps) => (
  <Pressable
    role={onPress ? 'button' : undefined}
    disabled={!onPress}
    pointerEvents={onPress ? 'auto' : 'none'}
    onPress={onPress}
    {...props}
  />
);
