import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';

interface FloatingButtonsProps {
  style: StyleProp<AnimatedStyle<ViewStyle>>;
  children: ReactNode;
}

/** A row in the screen's top right corner. */
export const FloatingButtons = ({ style, children }: FloatingButtonsProps) => (
  <Animated.View
    style={[
      {
        position: 'absolute',
        top: 8,
        right: 8,
        flexDirection: 'row',
        gap: 8,
        zIndex: SlideLayerDepth.PRESENTATION_PAGE_BUTTON,
      },
      style,
    ]}
  >
    {children}
  </Animated.View>
);

/** For the buttons of the row, which otherwise float over a slide. */
export const placedInRow: ViewStyle = { position: 'relative', top: 0, right: 0 };
