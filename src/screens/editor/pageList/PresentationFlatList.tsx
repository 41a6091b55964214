/*
 * Shows a vertical list in two phases. Until every needed height is known, a transparent sample of
 * the first item is laid out and reports its measures; then the snapping list takes its place and
 * computes all cells from those heights. The heights live in the outer component, and both phases
 * report into them through the same callback, so a later change of the window resizes the cells
 * without going back to the sample.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import type { SlideListHandle } from '@/editor/kinds/viewHandles';
import { PresentationFlatListItem, type RenderListItem } from './PresentationFlatListItem';
import { renderWindow } from './renderWindow';
import { useSnappingScroll } from './useSnappingScroll';

export type ListStatus = 'mount' | 'unmount' | 'measuring' | 'rendered';
export type ListReference = RefObject<SlideListHandle | null>;

export interface PresentationFlatListProps<Item> {
  /** All as tall as the first one, which also serves as the measure. */
  data: readonly Item[];
  renderItem: RenderListItem<Item>;
  /** Exist only around the item in the middle. */
  renderItemExtraAboveFocused?: RenderListItem<Item>;
  renderItemExtraBelowFocused?: RenderListItem<Item>;
  initialItemIndex?: number;
  /** An item has come to rest in the middle. */
  onFocusItemIndex: (index: number) => void;
  /** The reference is empty until the status "rendered". */
  onComponentMount?: (status: ListStatus, list: ListReference) => void;
  marginHorizontal?: number;
  /** Heights that are known in advance. */
  containerHeight?: number;
  /**
   * This and the other heights are only starting values: later changes of these properties are not
   * taken over, and a measurement replaces them.
   */
  itemHeight?: number;
  itemAboveHeight?: number;
  itemBelowHeight?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/**
 * In points, with 0 for what has not been measured yet.
 */
type Heights = Record<'container' | 'item' | 'above' | 'below', number>;

/** Rests with one item in the middle, which is drawn larger and has views of its own above and below. */
export function PresentationFlatList<Item>(props: PresentationFlatListProps<Item>) {
  const { onComponentMount, renderItemExtraAboveFocused, renderItemExtraBelowFocused, wrapperStyle } = props;
  const list = useRef<SlideListHandle>(null);
  const [heights, setHeights] = useState<Heights>({
    container: props.containerHeight ?? 0,
    item: props.itemHeight ?? 0,
    above: props.itemAboveHeight ?? 0,
    below: props.itemBelowHeight ?? 0,
  });
  // A covered screen is measured as nothing.
  const measure = (name: keyof Heights, height: number) => {
    // Several parts can report before the next render. Updating from the known state keeps them
    // all; spreading `heights` here would let the last report undo the others.
    if (height && height !== heights[name]) setHeights((known) => ({ ...known, [name]: height }));
  };
  // A height above or below is awaited only if something is rendered there; otherwise its 0 would
  // hold the list back for good.
  const isReady =
    heights.container > 0 &&
    heights.item > 0 &&
    (heights.above > 0 || !renderItemExtraAboveFocused) &&
    (heights.below > 0 || !renderItemExtraBelowFocused);

  // Has no dependency list, so it runs after every render with the callback of that render, after
  // the cleanup of the one before.
  useEffect(() => {
    onComponentMount?.('mount', list);
    return () => onComponentMount?.('unmount', list);
  });
  // The properties are a new object whenever the parent renders, so the status is repeated then,
  // even if it is the same.
  useEffect(() => {
    onComponentMount?.(isReady ? 'rendered' : 'measuring', list);
    // oxlint-disable-next-line react/exhaustive-deps -- after every change of the properties
  }, [props, isReady]);

  return (
    <View style={[{ flex: 1 }, wrapperStyle]}>
      {isReady ? (
        <SnappingList {...props} heights={heights} onMeasure={measure} list={list} />
      ) : (
        <Sample {...props} onMeasure={measure} />
      )}
    </View>
  );
}

type OnMeasure = (name: keyof Heights, height: number) => void;

interface SnappingListProps<Item> extends PresentationFlatListProps<Item> {
  heights: Heights;
  onMeasure: OnMeasure;
  list: ListReference;
}

function SnappingList<Item>({
  data,
  renderItem,
  renderItemExtraAboveFocused,
  renderItemExtraBelowFocused,
  initialItemIndex = 0,
  onFocusItemIndex,
  marginHorizontal = 32,
  heights,
  onMeasure,
  list,
}: SnappingListProps<Item>) {
  const { width } = useWindowDimensions();
  // A cell has room for the item and both extra views, in focus or not, so that scrolling never
  // changes its height. Whole points keep the offsets of far cells exact multiples.
  const length = Math.round(heights.item + heights.above + heights.below);
  // In focus an item grows into half of each margin: in a window 400 wide with margins of 32 it
  // goes from 336 to 368, a scale of about 1.095.
  const scale = (width - marginHorizontal) / (width - 2 * marginHorizontal);
  // Lets the first and the last cell reach the middle too: a container of 700 and cells of 500
  // leave 100 at each end.
  const padding = (heights.container - length) / 2;
  const { scrollY, listRef, listProps } = useSnappingScroll({
    list,
    length,
    count: data.length,
    padding,
    initialIndex: initialItemIndex,
    onRest: onFocusItemIndex,
  });

  // The size that the current cell length is based on. As a reference it can change during layout
  // events without rendering again.
  const sample = useRef({ width: width - 2 * marginHorizontal, height: heights.item });
  const onItemLayout = ({ nativeEvent }: LayoutChangeEvent, index: number) => {
    const { layout } = nativeEvent;
    const { current } = sample;
    if (!layout.height) return;
    // The new size is stored before it is reported, so the other items, which follow with the same
    // width, are compared with the new height and not reported again.
    if (Math.round(layout.width) !== Math.round(current.width)) {
      // The window has another width now, and with it all items have another height.
      sample.current = layout;
      onMeasure('item', layout.height);
    } else if (Math.round(layout.height) !== Math.round(current.height)) {
      // The same width with another height means that the items differ among themselves. The cell
      // length stays as it is, since one length serves all of them.
      console.error(
        `The cell of item ${index} is made for an item ${current.height} high, which measures ${layout.height}. ` +
          'PresentationFlatList works correctly only with items of fixed height.',
      );
    }
  };
  // The length given in advance lets the list start at any item without drawing those before it:
  // item 3 of length 500 begins at 1500. What the scrolling hook returns is spread last and wins
  // over the properties above it.
  return (
    <Animated.FlatList
      testID="PresentationFlatList"
      ref={listRef as never}
      data={data as Item[]}
      renderItem={({ item, index }) => (
        <PresentationFlatListItem
          item={item}
          index={index}
          renderItem={renderItem}
          renderItemExtraAboveFocused={renderItemExtraAboveFocused}
          renderItemExtraBelowFocused={renderItemExtraBelowFocused}
          marginHorizontal={marginHorizontal}
          calculatedItemHeight={length}
          calculatedScale={scale}
          calculatedItemExtraAboveHeight={heights.above}
          calculatedItemExtraBelowHeight={heights.below}
          scrollY={scrollY}
          onItemLayout={onItemLayout}
        />
      )}
      getItemLayout={(_, index) => ({ index, length, offset: length * index })}
      initialScrollIndex={initialItemIndex}
      contentContainerStyle={{ paddingVertical: padding }}
      onLayout={({ nativeEvent }) => onMeasure('container', nativeEvent.layout.height)}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      {...renderWindow}
      {...(listProps as object)}
    />
  );
}

interface SampleProps<Item> extends PresentationFlatListProps<Item> {
  onMeasure: OnMeasure;
}

/** The first item with its extra views, out of sight. */
function Sample<Item>({ data, marginHorizontal = 32, onMeasure, ...props }: SampleProps<Item>) {
  const [item] = data;
  // Without items nothing is measured, so the status stays "measuring" unless all heights were
  // given.
  if (item === undefined) return null;
  const part = (name: keyof Heights, content: ReactNode) => (
    <View onLayout={({ nativeEvent }) => onMeasure(name, nativeEvent.layout.height)}>{content}</View>
  );
  // It must be laid out to be measured, hence transparent instead of absent. It has the margins of
  // the cells because an item's height may depend on its width.
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => onMeasure('container', nativeEvent.layout.height)}
      style={{ flex: 1, marginHorizontal, opacity: 0, pointerEvents: 'none' }}
    >
      {part('item', props.renderItem(item, 0))}
      {props.renderItemExtraAboveFocused && part('above', props.renderItemExtraAboveFocused(item, 0))}
      {props.renderItemExtraBelowFocused && part('below', props.renderItemExtraBelowFocused(item, 0))}
    </View>
  );
}
