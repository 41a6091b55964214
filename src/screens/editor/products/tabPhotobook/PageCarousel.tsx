import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { getPagesPerSlide } from '@/editor/controllers/FocusedSurface';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { useStores } from '@/stores/useStores';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { TabEditorPageItem } from './TabEditorPageItem';

export interface PageCarouselHandle {
  next(): void;
  prev(): void;
}

/** For that long a movement goes on, in milliseconds; the next press of an arrow counts from where it leads. */
const movement = 500;

/** Browsers know no interval: they rest where a marked box stands in the middle, one box a swipe. */
const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
const restingPlace = {
  position: 'absolute',
  height: 1,
  scrollSnapAlign: 'center',
  scrollSnapStop: 'always',
} as ViewStyle;

/** All pages of the book side by side, one in the middle with a strip of its neighbours at both edges. */
export const PageCarousel = observer(function PageCarousel({ ref }: { ref?: Ref<PageCarouselHandle> }) {
  const { editorStore } = useStores();
  const { slideEditorState, presentation } = editorStore;
  const { width } = useWindowDimensions();
  const PEEK_WIDTH = 0.05 * width;
  const PAGE_ITEM_WIDTH = width - 2 * PEEK_WIDTH;
  const pagesPerSlide = getPagesPerSlide(editorStore) === 2 ? 2 : 1;
  const slides = presentation?.slides ?? [];
  const pageCount = slides.length * pagesPerSlide;

  const scroller = useRef<ScrollView>(null);
  const surface = slideEditorState?.focusedSurface;
  const page = useRef(0);
  // A page stays in the middle when the window changes its width.
  useLayoutEffect(() => {
    page.current = surface?.index ?? 0;
    scroller.current?.scrollTo({ x: page.current * PAGE_ITEM_WIDTH, animated: false });
  }, [surface, PAGE_ITEM_WIDTH]);
  useMouseScroll(scroller, { snapToInterval: PAGE_ITEM_WIDTH });

  const aim = useRef({ page: 0, time: -movement });
  const turn = (step: 1 | -1) => {
    const time = performance.now();
    const from = time - aim.current.time < movement ? aim.current.page : (surface?.index ?? 0);
    const target = Math.min(Math.max(from + step, 0), pageCount - 1);
    aim.current = { page: target, time };
    scroller.current?.scrollTo({ x: target * PAGE_ITEM_WIDTH, animated: true });
  };
  useImperativeHandle(ref, () => ({ next: () => turn(1), prev: () => turn(-1) }));

  return (
    <DragCancelArea>
      <ScrollView
        ref={scroller}
        testID="PageCarousel"
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={PAGE_ITEM_WIDTH}
        disableIntervalMomentum
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // A browser's last event may come when the screen has gone, and tells of the first page then.
          if (layoutMeasurement.width === 0) return;
          slideEditorState?.setFocusedSurfaceIndex(Math.round(contentOffset.x / PAGE_ITEM_WIDTH));
        }}
        style={[{ flex: 1 }, snapping]}
        contentContainerStyle={{ paddingHorizontal: PEEK_WIDTH }}
      >
        {slides.map((slide, slideIndex) => (
          <View key={slide.id} style={{ width: pagesPerSlide * PAGE_ITEM_WIDTH, justifyContent: 'center' }}>
            <TabEditorPageItem slide={slide} slideIndex={slideIndex} />
          </View>
        ))}
        {Array.from({ length: pageCount }, (_, index) => (
          <View
            key={index}
            style={[restingPlace, { left: PEEK_WIDTH + index * PAGE_ITEM_WIDTH, width: PAGE_ITEM_WIDTH }]}
          />
        ))}
      </ScrollView>
    </DragCancelArea>
  );
});
