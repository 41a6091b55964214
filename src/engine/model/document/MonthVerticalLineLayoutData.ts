import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { VerticalLineLayoutData } from './VerticalLineLayoutData';

export class MonthVerticalLineLayoutData extends VerticalLineLayoutData {
  static className = 'MonthVerticalLineLayoutData';

  constructor() {
    super(CalendarLayoutType.MONTH_VERTICAL_LINE);
  }
}
