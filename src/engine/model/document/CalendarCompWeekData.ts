import { SlideCompType } from '@/engine/constants/SlideCompType';
import { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';

/** The grid of one week. */
export class CalendarCompWeekData extends BaseCalendarCompData {
  static className = 'CalendarCompWeekData';

  /** Weeks added to the slide's own. */
  weekOffset = 0;

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_WEEK;
  }
}
