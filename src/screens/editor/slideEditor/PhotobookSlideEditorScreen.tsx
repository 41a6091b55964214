import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useStores } from '@/stores/useStores';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import type { SlideEditorLayoutProps } from './SlideEditorLayoutProps';
import { SlideEditorOptionsButton } from './SlideEditorOptionsButton';

const sides: readonly PageSide[] = ['left', 'right'];

/** Browsers know no interval: they rest where a marked box begins or ends. */
const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
const restingPlaces = {
  left: { left: 0, scrollSnapAlign: 'start' },
  right: { right: 0, scrollSnapAlign: 'end' },
} as Record<PageSide, ViewStyle>;

/** A spread, of which one page at a time is as wide as the screen. */
export const PhotobookSlideEditorScreen = observer(function PhotobookSlideEditorScreen({
  slide,
  slideIndex,
  initialPage,
  setCurrentPage,
  openSlideEditorOptions,
  isAnyOptionAvailableForPage,
  boxStyle,
}: SlideEditorLayoutProps) {
  const { productGroup } = useStores().editorStore;
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const page = useRef(initialPage);
  const rightPageX = width - 32;
  // Also when the window changes its width: a browser may rest at the other page then.
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ x: page.current === 'right' ? rightPageX : 0, animated: false });
  }, [rightPageX]);
  useMouseScroll(scroller, { snapToInterval: width });

  return (
    <DragCancelArea>
      <Animated.View style={[{ flex: 1 }, boxStyle]}>
        <ScrollView
          ref={scroller}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentOffset={{ x: initialPage === 'right' ? rightPageX : 0, y: 0 }}
          snapToInterval={width}
          decelerationRate="fast"
          scrollEventThrottle={100}
          onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
            // A browser tells of the left page when another screen has covered this one, and in a window that has just
            // changed its width.
            if (Math.abs(layoutMeasurement.width - width) > 1) return;
            page.current = sides[Math.round(contentOffset.x / width)] ?? 'right';
            setCurrentPage(page.current);
          }}
          style={[{ flex: 1 }, snapping]}
          contentContainerStyle={{ alignItems: 'center', paddingHorizontal: 16 }}
        >
          {sides.map((side) => (
            <View key={side} style={[{ position: 'absolute', width, height: 1 }, restingPlaces[side]]} />
          ))}
          <View style={{ width: 2 * width - 64 }}>
            <SlideBox
              slide={slide}
              slideIndex={slideIndex}
              withBackground={slideIndex > 0 || productGroup !== OfferProductGroup.ACCORDION}
            />
            {sides.map((side) =>
              isAnyOptionAvailableForPage(side) ? (
                <SlideEditorOptionsButton key={side} side={side} onPress={openSlideEditorOptions} />
              ) : null,
            )}
          </View>
        </ScrollView>
      </Animated.View>
    </DragCancelArea>
  );
});
