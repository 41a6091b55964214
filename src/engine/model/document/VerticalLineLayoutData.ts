import type { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import { CalendarLayoutData } from './CalendarLayoutData';

/** The days in one column. Widths are fractions of the component's, the line's thickness is in millimetres. */
export class VerticalLineLayoutData extends CalendarLayoutData {
  static className = 'VerticalLineLayoutData';

  showGridLine = false;
  gridLineThickness = 0.4;
  gridLineColor = 0;
  dayNumbersWidth = 0.2;
  dayNamesWidth = 0.2;

  constructor(type?: CalendarLayoutType) {
    super(type);
    this.weekDayNamesVerticalAlign = VerticalAlign.MIDDLE;
    this.numbersVerticalAlign = VerticalAlign.MIDDLE;
    this.nameDaysVerticalAlign = VerticalAlign.MIDDLE;
  }
}
