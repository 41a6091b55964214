import { PhotoUtil } from './PhotoUtil';

export interface GridPoint {
  readonly x: number;
  /** From the top of the grid's content, so with the scroll offset. */
  readonly y: number;
}

export const PhotoSelectionUtil = {
  /** The cell under a point. A mouse leaves the grid sideways; the row stays the same then. */
  calculateCurrentIndex(
    { x, y }: GridPoint,
    topPadding = PhotoUtil.LIST_VERTICAL_PADDING,
    itemSize = PhotoUtil.ESTIMATED_ITEM_SIZE,
  ): number {
    const row = Math.floor((y - topPadding) / itemSize);
    const column = Math.min(Math.max(Math.floor(x / itemSize), 0), PhotoUtil.LIST_COLUMNS_NUMBER - 1);
    return Math.max(row * PhotoUtil.LIST_COLUMNS_NUMBER + column, 0);
  },
};
