/*
 * Lets a person reorder the slides of a book by dragging, between fixed ones at both ends. `open`
 * first scrolls to the slide that the editor was on; from then on `scroll` reports offsets to
 * `VisibleCards`, which tells what is near enough to be drawn and which index the store gets. A
 * drag marks its card as held there, and `drop` releases it and writes the new order. Positions
 * are reckoned from `cardHeight` and `gap`, so styles and arithmetic have to change together.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useDeferredValue, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Sortable, { type SortableGridDragEndParams, type SortableGridRenderItem } from 'react-native-sortables';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { haptics } from '@/platform/haptics';
import { useStores } from '@/stores/useStores';
import { FixedSlide } from './FixedSlide';
import { TabPhotobookProjectPageUI } from './TabPhotobookProjectPageUI';
import { VisibleCards } from './VisibleCards';

/** In points, around and between the cards. */
const gap = 24;
const tags = [AnalyticsEventTag.BUTTON_LONG_PRESSED, AnalyticsEventTag.EDITOR];

/** The cover and the spreads with the insides of it keep their places at both ends. */
export const SlidesOrderList = observer(function SlidesOrderList({ cardHeight }: { cardHeight: number }) {
  const { editorStore, services } = useStores();
  const { bottom } = useSafeAreaInsets();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const interval = cardHeight + gap;
  const [cards] = useState(() => new VisibleCards({ padding: gap, interval }));
  const renderSlide = useCallback<SortableGridRenderItem<Slide>>(
    ({ item }) => <MovableSlide slide={item} cards={cards} height={cardHeight} />,
    [cards, cardHeight],
  );

  const slides = editorStore.presentation?.slides ?? [];
  // How many slides are fixed at the front; at the back it is one. Of ten slides with an offset of
  // 2, those at 0, 1 and 9 stay and 2 to 8 can be moved.
  const endOffset = editorStore.editorProductGroup === OfferProductGroup.TAB_PHOTOBOOK ? 2 : 1;
  const lastIndex = slides.length - 1;

  // A ref, because layout events fill it in and no render depends on it.
  const size = useRef({ height: 0, contentHeight: 0, isOpened: false });
  /** Once, as soon as both heights are known. */
  const open = () => {
    const { height, contentHeight, isOpened } = size.current;
    // A content lower than one interval per slide is not laid out in full yet, and the scroll
    // would stop short.
    if (isOpened || !height || contentHeight < interval * slides.length) return;
    size.current.isOpened = true;
    // Puts the focused card in the middle. With cards of 176, index 5 has its middle at 24 + 5 *
    // 200 + 88 = 1112; in a view of 600 the offset is 812. The bounds keep it within the content,
    // so index 0 gives 0.
    const middle = gap + editorStore.slideFocusedIndex * interval + cardHeight / 2;
    const offset = Math.max(Math.min(middle - height / 2, contentHeight - height), 0);
    cards.scroll(offset, height);
    scroller.current?.scrollTo({ y: offset, animated: false });
  };
  /** The editor goes on where a person has looked last. */
  const scroll = (offset: number) => {
    // Events before the opening are ignored, or they could replace the index that `open` still has
    // to read.
    if (!size.current.isOpened || !cards.scroll(offset, size.current.height)) return;
    editorStore.setSlideFocusedIndex(cards.getWatchedIndex(endOffset, lastIndex), true, false);
  };

  const drop = ({ fromIndex, toIndex, data }: SortableGridDragEndParams<Slide>) => {
    // Comes before the early return, so that a card dropped where it was is released too.
    cards.setHeld(null);
    if (fromIndex === toIndex) return;
    // The grid counts from the first movable slide: its index 0 is slide 2 when two are fixed.
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Slides Order changed', {
      fromIndex: fromIndex + endOffset,
      toIndex: toIndex + endOffset,
    });
    // `data` holds the movable slides alone; the offset and -1 are the bounds by which they were
    // cut out of `slides`.
    editorStore.presentation?.updateSlidesOrder(data, endOffset, -1);
  };
  return (
    <Animated.ScrollView
      ref={scroller}
      testID="SlidesOrderList"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => {
        // A height of 0 does not overwrite the last one known.
        size.current.height = nativeEvent.layout.height || size.current.height;
        open();
      }}
      onContentSizeChange={(_width, contentHeight) => {
        size.current.contentHeight = contentHeight;
        open();
      }}
      onScroll={({ nativeEvent }) => scroll(nativeEvent.contentOffset.y)}
      contentContainerStyle={{
        flexGrow: 1,
        justifyContent: 'center',
        gap,
        paddingTop: gap,
        paddingBottom: gap + bottom,
        paddingHorizontal: 32,
      }}
    >
      {slides.slice(0, Math.min(endOffset, lastIndex)).map((slide) => (
        <FixedSlide key={slide.id} slide={slide} />
      ))}
      <Sortable.Grid
        data={slides.slice(endOffset, -1)}
        keyExtractor={getId}
        renderItem={renderSlide}
        rowGap={gap}
        scrollableRef={scroller}
        dragActivationDelay={300}
        overDrag="vertical"
        activeItemScale={1}
        inactiveItemScale={0.9}
        inactiveItemOpacity={1}
        onDragStart={({ key }) => {
          haptics.select();
          cards.setHeld(key);
        }}
        onDragEnd={drop}
      />
      {slides.slice(-1).map((slide) => (
        <FixedSlide key={slide.id} slide={slide} />
      ))}
    </Animated.ScrollView>
  );
});

/**
 * The grid's keys are slide ids, so the key that is held can be compared with the id given to
 * `isNear`.
 */
const getId = ({ id }: Slide) => id;

interface MovableSlideProps {
  slide: Slide;
  cards: VisibleCards;
  height: number;
}

/**
 * First an empty box, as the deferred value starts at false. The box has the full height from the
 * start, so drawing its page moves no other card.
 */
const MovableSlide = observer(function MovableSlide({ slide, cards, height }: MovableSlideProps) {
  // Scrolling goes first; pages are drawn in the time that it leaves.
  const isDrawn = useDeferredValue(cards.isNear(slide.index, slide.id), false);
  return (
    <View testID="MovableSlide" style={{ height, cursor: 'pointer' }}>
      {isDrawn ? <TabPhotobookProjectPageUI slide={slide} slideIndex={slide.index} /> : null}
    </View>
  );
});
