import { SlideCompType } from '@/engine/constants/SlideCompType';
import { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';

/** The grid of one month. */
export class CalendarCompData extends BaseCalendarCompData {
  static className = 'CalendarCompData';

  /** Months added to the slide's own. */
  monthOffset = 0;

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR;
  }
}
