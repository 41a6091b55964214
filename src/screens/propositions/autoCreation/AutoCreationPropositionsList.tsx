/*
 * Shows the unused propositions either as a row that snaps from card to card, with dots below, or
 * as a plain column. Both read the list from the smart store as observers, so a proposition that
 * gets used drops out by itself. The row passes its scroll position to the dots through a shared
 * value, without a React render for each step.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { FlatList, type ScrollView, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useStores } from '@/stores/useStores';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { AutoCreationPropositionItem } from './AutoCreationPropositionItem';

interface AutoCreationPropositionsListProps {
  orientation: 'horizontal' | 'vertical';
  withBorder?: boolean;
  /**
   * Counts from the start of the list. Left out, it cuts nothing, since slice(0, undefined) gives
   * the whole list.
   */
  itemLimit?: number;
}

/**
 * Used for the padding, the space between cards and the length of a scroll step. These have to
 * agree, or the cards would stop off their place.
 */
const gap = 16;

/** The propositions that no project was made of yet. */
export const AutoCreationPropositionsList = ({ orientation, ...props }: AutoCreationPropositionsListProps) =>
  orientation === 'horizontal' ? <Row {...props} /> : <Column {...props} />;

const Column = observer(function Column({
  withBorder,
  itemLimit,
}: Omit<AutoCreationPropositionsListProps, 'orientation'>) {
  const { notUsedPropositions } = useStores().smartStore.autoCreation;
  return (
    <FlatList
      data={notUsedPropositions.slice(0, itemLimit)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <AutoCreationPropositionItem proposition={item} withBorder={withBorder} />}
      contentContainerStyle={{ padding: gap, gap }}
    />
  );
});

const Row = observer(function Row({ withBorder, itemLimit }: Omit<AutoCreationPropositionsListProps, 'orientation'>) {
  const { notUsedPropositions } = useStores().smartStore.autoCreation;
  // Less than the window, so that the next card peeks in. In a window of 390 a card is 312 wide
  // and starts at 16, which leaves 62: the gap of 16 and 46 of the next card.
  const width = Math.round(useWindowDimensions().width * 0.8);
  const progress = useSharedValue(0);
  const list = useRef<ScrollView>(null);
  // Gets the same step as snapToInterval below, so that a mouse and a finger stop at the same
  // places.
  useMouseScroll(list, { snapToInterval: width + gap });
  // Turns the offset into a card index with fractions. With cards of 312 the step is 328, so an
  // offset of 328 gives 1 and 492 gives 1.5, halfway between the second and the third card.
  const follow = useAnimatedScrollHandler(({ contentOffset }) => progress.set(contentOffset.x / (width + gap)));
  // Cut once, so the cards and the dots count the same propositions. With one card or none there
  // is nothing to page through and the dots are left out.
  const shown = notUsedPropositions.slice(0, itemLimit);
  return (
    <View style={{ gap: 12 }}>
      <Animated.ScrollView
        ref={list as never}
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={false}
        decelerationRate="fast"
        snapToInterval={width + gap}
        snapToAlignment="start"
        scrollEventThrottle={16}
        onScroll={follow}
        contentContainerStyle={{ gap, paddingHorizontal: gap }}
      >
        {shown.map((proposition) => (
          <AutoCreationPropositionItem
            key={proposition.id}
            proposition={proposition}
            width={width}
            withBorder={withBorder}
          />
        ))}
      </Animated.ScrollView>
      {shown.length > 1 ? (
        <CarouselPagerIndicator count={shown.length} progress={progress} variant="dark" size="small" />
      ) : null}
    </View>
  );
});
