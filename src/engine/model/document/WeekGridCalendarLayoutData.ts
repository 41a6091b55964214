import { BindArray } from '@/engine/base/BindArray';
import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { GridCalendarLayoutData } from './GridCalendarLayoutData';

const ROWS = 8;

/** The days of a week in a grid with room for notes. */
export class WeekGridCalendarLayoutData extends GridCalendarLayoutData {
  static className = 'WeekGridCalendarLayoutData';

  datesRowHeight = 0.2;
  nameDaysTopPadding = 0.12;
  dayNumbersTopPadding = 0.02;
  cellPadding = 0.1;
  showExtraColumn = false;
  extraColumnWidth = 0.2;
  rows = new BindArray<string>(Array.from({ length: ROWS }, () => ''));

  constructor() {
    super(CalendarLayoutType.WEEK_GRID);
    this.showGridLine = true;
    this.gridLineThickness = 1;
    this.daysNamesTopPadding = 0.07;
  }
}
