import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import type { Slide } from '@/editor/presentation/Slide';
import { renderWindow } from '@/screens/editor/pageList/renderWindow';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { useStores } from '@/stores/useStores';
import { useCardHeights } from './useCardHeights';

interface SlideListProps {
  /** Must stay the same function, or every card is drawn anew with the list. */
  renderSlide: (slide: Slide, index: number) => ReactElement;
  /** When slides come or go, the others are seen to move. */
  isAnimated?: boolean;
  footer?: ReactElement;
  /** In points, below the last card. */
  paddingBottom?: number;
}

/** The slides of the open project, one below the other. Few of them stand in the middle. */
export const SlideList = observer(function SlideList({
  renderSlide,
  isAnimated = false,
  footer,
  paddingBottom = gap,
}: SlideListProps) {
  const { presentation, productFamily } = useStores().editorStore;
  const slides = presentation?.slides ?? noSlides;
  const { getItemLayout, getCardHeight, onCardLayout } = useCardHeights({
    slides,
    productType: productFamily?.productType,
    width: useWindowDimensions().width - 2 * margin,
  });
  return (
    <DragCancelArea>
      <Animated.FlatList
        testID="SlideList"
        data={slides}
        keyExtractor={getId}
        renderItem={({ item, index }) => (
          <View style={{ height: getCardHeight(index) }}>
            <View
              onLayout={({ nativeEvent }) => onCardLayout(index, nativeEvent.layout)}
              style={{ paddingBottom: gap }}
            >
              {renderSlide(item, index)}
            </View>
          </View>
        )}
        getItemLayout={getItemLayout}
        ListFooterComponent={footer}
        itemLayoutAnimation={isAnimated ? LinearTransition : undefined}
        // Enough for the first screen: each card is a whole drawing.
        initialNumToRender={4}
        {...renderWindow}
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          paddingHorizontal: margin,
          paddingTop: 24,
          paddingBottom: paddingBottom - (footer ? 0 : gap),
        }}
      />
    </DragCancelArea>
  );
});

const getId = ({ id }: Slide) => id;
const noSlides: readonly Slide[] = [];
/** In points, below each card and beside it. */
const gap = 32;
const margin = 20;
