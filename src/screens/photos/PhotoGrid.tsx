import { memo, type ReactElement, type ReactNode, type Ref, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  View,
  type ViewStyle,
} from 'react-native';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';

const columns = PhotoUtil.LIST_COLUMNS_NUMBER;
/** Rows drawn above and below the visible ones. */
const spareRows = 2;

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
  renderPhoto: (photoId: string) => ReactNode;
}

/**
 * Square cells in three columns, of which only the visible ones exist. As all sizes are known beforehand, nothing is
 * measured, and 20,000 photos scroll like 20.
 */
export function PhotoGrid(props: PhotoGridProps): ReactElement {
  const { ref, photoIds, itemSize, height, verticalPadding, renderPhoto, refreshControl, onContentSizeChange } = props;
  const [topRow, setTopRow] = useState(0);
  const rowCount = Math.ceil(photoIds.length / columns);
  const drawnRows = itemSize > 0 ? Math.ceil(height / itemSize) + 1 + 2 * spareRows : 0;
  // A list that has become shorter ends before the row that was on top.
  const firstRow = Math.max(Math.min(topRow - spareRows, rowCount - drawnRows), 0);

  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    setTopRow(Math.floor((event.nativeEvent.contentOffset.y - verticalPadding) / itemSize));
    props.onScroll(event);
  };

  return (
    <ScrollView
      ref={ref}
      testID="photo-grid"
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={10}
      refreshControl={refreshControl}
      onContentSizeChange={onContentSizeChange}
      onScroll={onScroll}
      style={{ flex: 1 }}
      contentContainerStyle={[{ height: rowCount * itemSize + 2 * verticalPadding }, onlyVertical]}
    >
      {photoIds.slice(firstRow * columns, (firstRow + drawnRows) * columns).map((photoId, index) => {
        const row = firstRow + Math.floor(index / columns);
        const column = index % columns;
        return (
          // The row that leaves at one end comes back at the other.
          <Cell
            key={`${row % drawnRows}-${column}`}
            photoId={photoId}
            top={verticalPadding + row * itemSize}
            left={PhotoUtil.LIST_HORIZONTAL_PADDING + column * itemSize}
            size={itemSize}
            renderPhoto={renderPhoto}
          />
        );
      })}
    </ScrollView>
  );
}

/** In a browser a finger's sideways way over the photos selects them; only the other one scrolls. */
const onlyVertical = { touchAction: 'pan-y' } as ViewStyle;

interface CellProps extends Pick<PhotoGridProps, 'renderPhoto'> {
  photoId: string;
  top: number;
  left: number;
  size: number;
}

const Cell = memo(function Cell({ photoId, top, left, size, renderPhoto }: CellProps) {
  return <View style={{ position: 'absolute', top, left, width: size, height: size }}>{renderPhoto(photoId)}</View>;
});
