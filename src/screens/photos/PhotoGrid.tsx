import {
  type ReactElement,
  type Ref,
  startTransition,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, type ScrollViewProps } from 'react-native';
import type { ViewStyle } from 'react-native';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import type { CellPlace } from './PhotoCell';

/** Rows drawn above and below the visible ones. */
const spareRows = 3;

interface PhotoGridProps extends Pick<ScrollViewProps, 'refreshControl' | 'onContentSizeChange'> {
  ref?: Ref<ScrollView>;
  photoIds: readonly string[];
  /** As many as the gallery has, unless given. */
  columns?: number;
  /** The side of a cell; 0 until it is known. */
  itemSize: number;
  /** Of the visible part. */
  height: number;
  /** Above the first row and below the last. */
  verticalPadding: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Whether a drag that began on one of the photos is under way. */
  isDragging: () => boolean;
  /** The element has to be a memoised one, with the slot as its key. */
  renderPhoto: (photoId: string, place: CellPlace, slot: number) => ReactElement;
}

/**
 * Square cells in columns, of which only those in sight exist. As all sizes are known beforehand, nothing is
 * measured, and 20,000 photos scroll like 20.
 */
export function PhotoGrid({
  ref,
  photoIds,
  columns = PhotoUtil.LIST_COLUMNS_NUMBER,
  itemSize,
  height,
  verticalPadding,
  renderPhoto,
  onScroll,
  isDragging,
  ...scrollViewProps
}: PhotoGridProps): ReactElement {
  const rows = useRef<PhotoRowsHandle>(null);
  const rowCount = Math.ceil(photoIds.length / columns);
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current!, []);
  /** In rows, with a fraction. */
  const place = useRef(0);
  // The same photos stay in sight when a phone is turned.
  useLayoutEffect(() => {
    if (place.current > 0)
      scroller.current?.scrollTo({ y: verticalPadding + place.current * itemSize, animated: false });
  }, [itemSize, verticalPadding]);
  return (
    <ScrollView
      ref={scroller}
      testID="photo-grid"
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={10}
      onScroll={(event) => {
        place.current = Math.max((event.nativeEvent.contentOffset.y - verticalPadding) / itemSize, 0);
        rows.current?.showRow(Math.floor(place.current));
        onScroll(event);
      }}
      style={{ flex: 1 }}
      contentContainerStyle={[{ height: rowCount * itemSize + 2 * verticalPadding }, onlyVertical]}
      {...scrollViewProps}
    >
      {itemSize > 0 ? (
        <PhotoRows
          ref={rows}
          photoIds={photoIds}
          columns={columns}
          itemSize={itemSize}
          visibleRows={Math.ceil(height / itemSize) + 1}
          verticalPadding={verticalPadding}
          renderPhoto={renderPhoto}
          isDragging={isDragging}
        />
      ) : null}
    </ScrollView>
  );
}

interface PhotoRowsHandle {
  showRow(topRow: number): void;
}

interface PhotoRowsProps extends Pick<
  PhotoGridProps,
  'photoIds' | 'itemSize' | 'verticalPadding' | 'renderPhoto' | 'isDragging'
> {
  ref: Ref<PhotoRowsHandle>;
  columns: number;
  visibleRows: number;
}

/** Apart from the scroll view, which so isn't drawn again with every row that comes into sight. */
function PhotoRows({
  ref,
  photoIds,
  columns,
  itemSize,
  verticalPadding,
  visibleRows,
  renderPhoto,
  isDragging,
}: PhotoRowsProps) {
  const [{ topRow, spare, orderRow }, setRows] = useState({ topRow: 0, spare: spareRows, orderRow: 0 });
  const wantedRow = useRef(0);
  useImperativeHandle(
    ref,
    () => ({
      showRow(row) {
        if (row === wantedRow.current) return;
        wantedRow.current = row;
        // The photo that a drag began on holds the mouse, and would lose it if its cell moved within the page.
        const next = { topRow: row, orderRow: isDragging() ? orderRow : row };
        // A jump to another place draws what is seen there; the spare rows follow when there is time.
        if (Math.abs(row - topRow) > spare) setRows({ ...next, spare: 0 });
        startTransition(() => setRows({ ...next, spare: spareRows }));
      },
    }),
    [topRow, spare, orderRow, isDragging],
  );

  // A list that has become shorter ends before the row that was on top.
  const lastTopRow = Math.max(Math.ceil(photoIds.length / columns) - visibleRows, 0);
  const firstVisibleRow = Math.min(topRow, lastTopRow);
  const firstRow = Math.max(firstVisibleRow - spare, 0);
  const endRow = firstVisibleRow + visibleRows + spare;
  const slotRows = visibleRows + 2 * spareRows;
  /** The keyboard goes from cell to cell as they follow each other in the page. */
  const firstInPage = Math.min(orderRow, lastTopRow) - spareRows;
  const firstIndex = firstRow * columns;
  const cells = photoIds.slice(firstIndex, endRow * columns).map((photoId, offset) => {
    const index = firstIndex + offset;
    const [row, column] = [Math.floor(index / columns), index % columns];
    const top = verticalPadding + row * itemSize;
    const left = PhotoUtil.LIST_HORIZONTAL_PADDING + column * itemSize;
    // A row that comes into sight takes over the cells of the one that has left it.
    const slot = modulo(row, slotRows) * columns + column;
    return {
      order: modulo(row - firstInPage, slotRows) * columns + column,
      cell: renderPhoto(photoId, { index, top, left, size: itemSize }, slot),
    };
  });
  return cells.sort((a, b) => a.order - b.order).map(({ cell }) => cell);
}

const modulo = (value: number, divisor: number) => ((value % divisor) + divisor) % divisor;

/** In a browser a finger's sideways way over the photos selects them; only the other one scrolls. */
const onlyVertical = { touchAction: 'pan-y' } as ViewStyle;
