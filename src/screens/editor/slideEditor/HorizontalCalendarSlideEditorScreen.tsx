/*
 * Shows the slide in a sideways scroller and lets a button switch it between the window's width
 * less its margins and twice the window. One shared value, the scale, drives two animated styles:
 * the room that the scroller measures and the transform that paints the slide, so both move in
 * step. The sheets act only through the two styles that the caller passes in.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { FloatingButtons, placedInRow } from './FloatingButtons';
import type { SlideEditorLayoutProps } from './SlideEditorLayoutProps';
import { SlideEditorOptionsButton } from './SlideEditorOptionsButton';
import { SlideResizeButton } from './SlideResizeButton';
import { movement } from './useSlideEditorBottomSheets';

/** A wide page of a calendar, which can be enlarged to twice the screen's width. */
export const HorizontalCalendarSlideEditorScreen = observer(function HorizontalCalendarSlideEditorScreen({
  slide,
  slideIndex,
  openSlideEditorOptions,
  isAnyOptionAvailableForPage,
  boxStyle,
  floatingButtonsBoxStyle,
}: SlideEditorLayoutProps) {
  const { width } = useWindowDimensions();
  const standardWidth = width - 32;
  // Chosen so that the enlarged page and its two paddings of 16 fill exactly two windows: at a
  // width of 390 the page is 358, the factor 748 / 358, about 2.09, and 748 + 32 gives 780.
  const enlargement = (2 * width - 32) / standardWidth;
  const scroller = useRef<ScrollView>(null);
  useMouseScroll(scroller);

  const scale = useSharedValue(1);
  const resize = () => {
    scale.set(withTiming(scale.get() === enlargement ? 1 : enlargement, movement));
    // The page grows from its left edge, so either change ends with that edge in view.
    scroller.current?.scrollTo({ x: 0, animated: true });
  };
  // A transform leaves the layout as it was. Without this growing box the scroller would not know
  // of the added width, and the right part of an enlarged page could not be reached.
  const room = useAnimatedStyle(() => ({ width: standardWidth * scale.get() }));
  // Laid out once and only scaled: the letters keep their lines.
  const size = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <>
      <DragCancelArea>
        <Animated.View style={[{ flex: 1 }, boxStyle]}>
          <ScrollView
            ref={scroller}
            horizontal
            bounces={false}
            contentContainerStyle={{ alignItems: 'center', paddingHorizontal: 16 }}
          >
            <Animated.View style={room}>
              <Animated.View style={[{ width: standardWidth, transformOrigin: 'left' }, size]}>
                <SlideBox slide={slide} slideIndex={slideIndex} />
              </Animated.View>
            </Animated.View>
          </ScrollView>
        </Animated.View>
      </DragCancelArea>
      <FloatingButtons style={floatingButtonsBoxStyle}>
        <SlideResizeButton onPress={resize} />
        {isAnyOptionAvailableForPage('left') ? (
          <SlideEditorOptionsButton side="right" onPress={openSlideEditorOptions} style={placedInRow} />
        ) : null}
      </FloatingButtons>
    </>
  );
});
