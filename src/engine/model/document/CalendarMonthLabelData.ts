import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarLabelData } from '@/engine/model/document/CalendarLabelData';

export class CalendarMonthLabelData extends CalendarLabelData {
  static className = 'CalendarMonthLabelData';

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_MONTH_LABEL;
  }

  isEmpty(): boolean {
    return false;
  }
}
