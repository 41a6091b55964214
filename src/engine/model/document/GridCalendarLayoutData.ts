import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { ResizeDirection } from '@/engine/constants/ResizeDirection';
import { CalendarLayoutData, type LayoutInvalidation } from './CalendarLayoutData';

const GRID_LINE_FIELDS = ['showGridLine', 'gridLineThickness', 'gridLineColor'];

/** The days of a month in rows of weeks. Heights and widths are fractions, the line's thickness is in millimetres. */
export class GridCalendarLayoutData extends CalendarLayoutData {
  static className = 'GridCalendarLayoutData';

  showGridLine = false;
  gridLineThickness = 2;
  gridLineColor = 0;
  cellTopPadding = 0;
  nameDaysHeight = 0.6;
  cellTextWidth = 1;
  daysNamesHeight = 0.1;
  /** Shows the days of the neighbouring months, too. */
  showOutsideDays = false;
  outsideDaysColor = 0;
  daysNamesTopPadding = 0;
  daysNamesTextWidth = 1;

  constructor(type: CalendarLayoutType = CalendarLayoutType.GRID) {
    super(type);
  }

  // Documents keep three fields under their older names.

  get weekDayNamesHeight(): number {
    return this.daysNamesHeight;
  }

  set weekDayNamesHeight(height: number) {
    this.daysNamesHeight = height;
  }

  get weekDayNamesTopPadding(): number {
    return this.daysNamesTopPadding;
  }

  set weekDayNamesTopPadding(padding: number) {
    this.daysNamesTopPadding = padding;
  }

  get weekDayNamesTextWidth(): number {
    return this.daysNamesTextWidth;
  }

  set weekDayNamesTextWidth(width: number) {
    this.daysNamesTextWidth = width;
  }

  getWhatInvalidatesPropertyChange(propertyName: string): LayoutInvalidation {
    if (GRID_LINE_FIELDS.includes(propertyName)) return { preview: true, downloadQueue: false };
    return super.getWhatInvalidatesPropertyChange(propertyName);
  }

  getWhatResizeChange(direction: ResizeDirection): LayoutInvalidation {
    if (direction === ResizeDirection.NONE) return { preview: false, downloadQueue: false };
    return super.getWhatResizeChange(direction);
  }
}
