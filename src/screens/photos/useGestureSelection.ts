import type { PhotoSelection } from '@/stores/photo/PhotoSelection';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import type { DragEvent } from './AutoScroll';

type GestureSelection = Pick<PhotoSelection, 'onGestureStart' | 'onGestureSelection' | 'onGestureEnded'>;

/** Hands a drag over the grid on to the selection. The last two arguments describe the grid. */
export const useGestureSelection = (
  selection: GestureSelection,
  photoIds: readonly string[],
  scrollOffset: () => number,
  topPadding: number = PhotoUtil.LIST_VERTICAL_PADDING,
  itemSize: number = PhotoUtil.ESTIMATED_ITEM_SIZE,
) => ({
  onGestureStart: (event: DragEvent) => selection.onGestureStart(event, photoIds, scrollOffset(), topPadding, itemSize),
  onGestureSelection: (event: DragEvent) =>
    selection.onGestureSelection(event, photoIds, scrollOffset(), topPadding, itemSize),
  onGestureEnd: () => selection.onGestureEnded(photoIds),
});
