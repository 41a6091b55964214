import { type ReactElement, type Ref, useDeferredValue, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, type ScrollViewProps } from 'react-native';
import type { ViewStyle } from 'react-native';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import type { CellPlace } from './PhotoCell';

const columns = PhotoUtil.LIST_COLUMNS_NUMBER;
/** Rows drawn above and below the visible ones. */
const spareRows = 3;

interface PhotoGridProps extends Pick<ScrollViewProps, 'refreshControl' | 'onContentSizeChange'> {
  ref?: Ref<ScrollView>;
  photoIds: readonly string[];
  /** The side of a cell; 0 until it is known. */
  itemSize: number;
  /** Of the visible part. */
  height: number;
  /** Above the first row and below the last. */
  verticalPadding: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** The element has to be a memoised one, with a key. */
  renderPhoto: (photoId: string, place: CellPlace) => ReactElement;
}

/**
 * Square cells in three columns, of which only those in sight exist. As all sizes are known beforehand, nothing is
 * measured, and 20,000 photos scroll like 20.
 */
export function PhotoGrid({
  ref,
  photoIds,
  itemSize,
  height,
  verticalPadding,
  renderPhoto,
  onScroll,
  ...scrollViewProps
}: PhotoGridProps): ReactElement {
  const [topRow, setTopRow] = useState(0);
  // The spare rows follow when there is time, so that a jump to another place draws only what is seen there.
  const settledRow = useDeferredValue(topRow);
  const rowCount = Math.ceil(photoIds.length / columns);
  const visibleRows = itemSize > 0 ? Math.ceil(height / itemSize) + 1 : 0;
  // A list that has become shorter ends before the row that was on top.
  const lastTopRow = Math.max(rowCount - visibleRows, 0);
  const rows = new Set([
    ...rowsFrom(Math.min(topRow, lastTopRow), visibleRows),
    ...rowsFrom(Math.min(settledRow, lastTopRow) - spareRows, visibleRows + 2 * spareRows),
  ]);

  const cells: ReactElement[] = [];
  for (const row of rows) {
    for (let column = 0; column < columns; column += 1) {
      const photoId = photoIds[row * columns + column];
      if (photoId === undefined) continue;
      const [top, left] = [verticalPadding + row * itemSize, PhotoUtil.LIST_HORIZONTAL_PADDING + column * itemSize];
      cells.push(renderPhoto(photoId, { top, left, size: itemSize }));
    }
  }
  return (
    <ScrollView
      ref={ref}
      testID="photo-grid"
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={10}
      onScroll={(event) => {
        const { y } = event.nativeEvent.contentOffset;
        setTopRow(Math.max(Math.floor((y - verticalPadding) / itemSize), 0));
        onScroll(event);
      }}
      style={{ flex: 1 }}
      contentContainerStyle={[{ height: rowCount * itemSize + 2 * verticalPadding }, onlyVertical]}
      {...scrollViewProps}
    >
      {cells}
    </ScrollView>
  );
}

const rowsFrom = (first: number, count: number): number[] =>
  Array.from({ length: count }, (_, index) => first + index).filter((row) => row >= 0);

/** In a browser a finger's sideways way over the photos selects them; only the other one scrolls. */
const onlyVertical = { touchAction: 'pan-y' } as ViewStyle;
