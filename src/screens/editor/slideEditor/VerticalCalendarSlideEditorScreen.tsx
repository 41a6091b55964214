/*
 * Shows the slide at a fixed size, with the options button floating over it. Nothing is remembered
 * here: the size follows from the window, and the two animated styles from the caller make way for
 * the sheets. The buttons stand outside the scroller, so they keep their corner and are moved by a
 * style of their own.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { FloatingButtons, placedInRow } from './FloatingButtons';
import type { SlideEditorLayoutProps } from './SlideEditorLayoutProps';
import { SlideEditorOptionsButton } from './SlideEditorOptionsButton';

/** An upright page of a calendar, as wide as the screen. */
export const VerticalCalendarSlideEditorScreen = observer(function VerticalCalendarSlideEditorScreen({
  slide,
  slideIndex,
  openSlideEditorOptions,
  isAnyOptionAvailableForPage,
  boxStyle,
  floatingButtonsBoxStyle,
}: SlideEditorLayoutProps) {
  // Read by a hook, so a turned phone or resized window draws the page anew. At 390 the page gets
  // 358, which with 16 of padding on each side fills the window exactly.
  const { width } = useWindowDimensions();
  return (
    <>
      <DragCancelArea>
        <Animated.View style={[{ flex: 1 }, boxStyle]}>
          <ScrollView
            horizontal
            bounces={false}
            contentContainerStyle={{ alignItems: 'center', paddingHorizontal: 16 }}
          >
            <SlideBox slide={slide} slideIndex={slideIndex} withBackground={false} style={{ width: width - 32 }} />
          </ScrollView>
        </Animated.View>
      </DragCancelArea>
      <FloatingButtons style={floatingButtonsBoxStyle}>
        {isAnyOptionAvailableForPage('left') ? (
          <SlideEditorOptionsButton side="right" onPress={openSlideEditorOptions} style={placedInRow} />
        ) : null}
      </FloatingButtons>
    </>
  );
});
