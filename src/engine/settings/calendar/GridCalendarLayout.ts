import { type CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import { MonthGridCalculator } from './MonthGridCalculator';

export class GridCalendarLayout extends CalendarLayout {
  contentCalculator: CalendarContentCalculator = new MonthGridCalculator(this);
}
