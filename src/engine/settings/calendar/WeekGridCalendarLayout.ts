import type { CalendarContentCalculator } from './CalendarLayout';
import { GridCalendarLayout } from './GridCalendarLayout';
import { WeekGridCalculator } from './WeekGridCalculator';

export class WeekGridCalendarLayout extends GridCalendarLayout {
  contentCalculator: CalendarContentCalculator = new WeekGridCalculator(this);
}
