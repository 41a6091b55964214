/*
 * Draws one cell of the list and moves it with the scroll position. The cell keeps a fixed height
 * while two animated styles, both derived from how much it is in focus, enlarge the item and
 * change the look of its extra views. The item reports its own layout to the list, which compares
 * it with the measure that the cells are based on.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { getCellFocus } from './cellFocus';
import { getCellLook, getExtraLook } from './cellLook';

export type RenderListItem<Item> = (item: Item, index: number) => ReactNode;

interface PresentationFlatListItemProps<Item> {
  item: Item;
  index: number;
  renderItem: RenderListItem<Item>;
  renderItemExtraAboveFocused?: RenderListItem<Item>;
  renderItemExtraBelowFocused?: RenderListItem<Item>;
  marginHorizontal: number;
  /**
   * The height of the whole cell, including the room for both extra views.
   */
  calculatedItemHeight: number;
  /** In the middle of the list. */
  calculatedScale: number;
  calculatedItemExtraAboveHeight: number;
  calculatedItemExtraBelowHeight: number;
  /**
   * Read only inside the animated styles, so scrolling doesn't render the cell again.
   */
  scrollY: SharedValue<number>;
  onItemLayout: (event: LayoutChangeEvent, index: number) => void;
}

/**
 * One cell. The views around its item stand beside it, outside the layout, and only transforms and opacities follow the
 * scrolling: browsers would lay the whole list out anew for anything else.
 */
export function PresentationFlatListItem<Item>({
  item,
  index,
  renderItem,
  renderItemExtraAboveFocused,
  renderItemExtraBelowFocused,
  marginHorizontal,
  calculatedItemHeight: length,
  calculatedScale: scale,
  calculatedItemExtraAboveHeight: above,
  calculatedItemExtraBelowHeight: below,
  scrollY,
  onItemLayout,
}: PresentationFlatListItemProps<Item>) {
  const cellStyle = useAnimatedStyle(() => {
    // At focus 0 the cell has its natural size and place. At focus 1, with 60 above and 100 below,
    // it moves up by 20. The shift stands after the scale and is enlarged with it, which keeps the
    // group centred at any scale.
    const focus = getCellFocus(scrollY.get(), index, length);
    // In focus, item and extra views are centred together.
    const transform = [{ scale: 1 + (scale - 1) * focus }, { translateY: ((above - below) / 2) * focus }];
    return { ...getCellLook(focus), transform };
  });
  const extraStyle = useAnimatedStyle(() => getExtraLook(getCellFocus(scrollY.get(), index, length)));
  // The extra views are rendered in every cell that is drawn; only their look depends on the
  // focus. They hang on the inner view, whose height is that of the item alone because they are
  // positioned absolutely.
  return (
    <View style={{ height: length, marginHorizontal }}>
      <Animated.View style={[{ height: length, justifyContent: 'center' }, cellStyle]}>
        <View onLayout={(event) => onItemLayout(event, index)}>
          {renderItemExtraAboveFocused ? (
            <Animated.View style={[extra, { bottom: '100%' }, extraStyle]}>
              {renderItemExtraAboveFocused(item, index)}
            </Animated.View>
          ) : null}
          {renderItem(item, index)}
          {renderItemExtraBelowFocused ? (
            <Animated.View style={[extra, { top: '100%' }, extraStyle]}>
              {renderItemExtraBelowFocused(item, index)}
            </Animated.View>
          ) : null}
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * As wide as the item; the missing edge is added where it is used.
 */
const extra = { position: 'absolute', left: 0, right: 0 } as const;
