import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

export interface BoxProps {
  style: ViewStyle;
  testID?: string;
  /** It can be touched only where it says so. */
  isTouchable?: boolean;
  children?: ReactNode;
}

/** Lays something out on a slide, and does nothing else. */
export const Box = ({ isTouchable = false, ...props }: BoxProps) => (
  <View pointerEvents={isTouchable ? 'auto' : 'none'} {...props} />
);
