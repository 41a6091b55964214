import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

export interface SlotBoxProps {
  style: ViewStyle;
  children: ReactNode;
}

/** Where a photo slot lies. With a new layout it moves there. */
export const SlotBox = (props: SlotBoxProps) => (
  <Animated.View layout={LinearTransition} pointerEvents="box-none" {...props} />
);
