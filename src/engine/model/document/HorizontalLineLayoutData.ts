import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import { CalendarLayoutData } from './CalendarLayoutData';

/** The days of a month in one row. Heights are fractions of the component's, the line's thickness is in millimetres. */
export class HorizontalLineLayoutData extends CalendarLayoutData {
  static className = 'HorizontalLineLayoutData';

  showGridLine = false;
  gridLineThickness = 0.4;
  gridLineColor = 0;
  dayNumbersHeight = 0.2;
  spaceBetweenWeekDayNamesAndNumbers = 0;
  weekDayNamesOverNumbers = false;
  dayNamesHeight = 0.2;

  constructor() {
    super(CalendarLayoutType.HORIZONTAL_LINE);
    this.weekDayNamesVerticalAlign = VerticalAlign.MIDDLE;
    this.numbersVerticalAlign = VerticalAlign.MIDDLE;
    this.nameDaysVerticalAlign = VerticalAlign.MIDDLE;
  }

  /** Documents keep the field under its older name. */
  get weekDayNamesHeight(): number {
    return this.dayNamesHeight;
  }

  set weekDayNamesHeight(height: number) {
    this.dayNamesHeight = height;
  }
}
