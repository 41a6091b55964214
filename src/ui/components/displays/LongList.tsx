import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { FlatList, type ScrollViewProps, StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

export interface LongListProps<Item> extends Pick<
  ScrollViewProps,
  'role' | 'refreshControl' | 'contentContainerStyle' | 'keyboardShouldPersistTaps' | 'keyboardDismissMode'
> {
  data: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  /** The same function each time, or all rows are drawn again. A row whose item stays the same object is not. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** Between two rows. */
  gap?: number;
  empty?: ReactNode;
  /** Of a row to scroll to at once. `onShown` has to take it away again. */
  shownKey?: string;
  onShown?: () => void;
  /** Of the bar below the list, for rows with text fields: the keyboard covers it as well. */
  barHeight?: number;
}

/** Rows of any height, drawn as they come near the visible part. */
export function LongList<Item>({
  data,
  keyExtractor,
  renderItem,
  gap = 0,
  empty,
  shownKey,
  onShown,
  barHeight,
  contentContainerStyle,
  ...props
}: LongListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const shown = shownKey === undefined ? -1 : data.findIndex((item, index) => keyExtractor(item, index) === shownKey);
  const isMeasured = useRef(false);
  useEffect(() => {
    let frame = 0;
    const show = () => {
      isMeasured.current = true;
      list.current?.scrollToIndex({ index: shown, viewPosition: 0.5, animated: false });
      if (isMeasured.current) onShown?.();
      else frame = requestAnimationFrame(show);
    };
    if (shown >= 0) show();
    return () => cancelAnimationFrame(frame);
  }, [shown, onShown]);
  return (
    <FlatList
      {...props}
      ref={list}
      keyExtractor={keyExtractor}
      // Nobody knows where a row begins that was never drawn. Near the place the list draws it, and then it can be found.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        isMeasured.current = false;
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
      }}
      data={data}
      renderItem={({ item, index }) => renderItem(item, index)}
      ListEmptyComponent={empty ? <>{empty}</> : null}
      windowSize={7}
      contentContainerStyle={StyleSheet.compose({ gap }, contentContainerStyle)}
      renderScrollComponent={
        barHeight === undefined
          ? undefined
          : (scroll) => <KeyboardAwareScrollView {...scroll} bottomOffset={20} extraKeyboardSpace={-barHeight} />
      }
    />
  );
}
