import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarLabelData } from '@/engine/model/document/CalendarLabelData';

export class CalendarYearLabelData extends CalendarLabelData {
  static className = 'CalendarYearLabelData';

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_YEAR_LABEL;
  }

  isEmpty(): boolean {
    return false;
  }
}
