import type { StyleProp, ViewStyle } from 'react-native';
import type { AnimatedStyle } from 'react-native-reanimated';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Slide } from '@/editor/presentation/Slide';

/** Each kind of product shows its slide in a layout of its own, which takes what it needs of these. */
export interface SlideEditorLayoutProps {
  slide: Slide;
  slideIndex: number;
  initialPage: PageSide;
  setCurrentPage: (side: PageSide) => void;
  openSlideEditorOptions: () => void;
  isAnyOptionAvailableForPage: (side: PageSide) => boolean;
  /** Lifts the slide above the sheets. */
  boxStyle: StyleProp<AnimatedStyle<ViewStyle>>;
  /** Moves what floats over the slide out of the way of the sheets. */
  floatingButtonsBoxStyle: StyleProp<AnimatedStyle<ViewStyle>>;
}
