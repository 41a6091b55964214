import type { ReactElement, ReactNode } from 'react';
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
  /** Of the bar below the list, for rows with text fields: the keyboard covers it as well. */
  barHeight?: number;
}

/** Rows of any height, drawn as they come near the visible part. */
export function LongList<Item>({
  data,
  renderItem,
  gap = 0,
  empty,
  barHeight,
  contentContainerStyle,
  ...props
}: LongListProps<Item>) {
  return (
    <FlatList
      {...props}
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
