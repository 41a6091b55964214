import { type CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import { MonthVerticalLineCalculator } from './MonthVerticalLineCalculator';

export class MonthVerticalLineLayout extends CalendarLayout {
  contentCalculator: CalendarContentCalculator = new MonthVerticalLineCalculator(this);
}
