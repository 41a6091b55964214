import { type CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import { HorizontalLineCalculator } from './HorizontalLineCalculator';

export class HorizontalLineLayout extends CalendarLayout {
  contentCalculator: CalendarContentCalculator = new HorizontalLineCalculator(this);
}
