import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseCalendarCompData } from './BaseCalendarCompData';

/** The grid of one week. */
export class CalendarCompWeekData extends BaseCalendarCompData {
  static className = 'CalendarCompWeekData';

  /** Weeks added to the slide's own. */
  weekOffset = 0;

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_WEEK;
  }

  getFirstDateForSlide(slideIndex: number, editorSegments: EditorSegments): Date {
    return CalendarUtil.getFirstDayOfWeekSlide(slideIndex, this.weekOffset, editorSegments);
  }

  getLastDateForSlide(slideIndex: number, editorSegments: EditorSegments): Date {
    const date = new Date(this.getFirstDateForSlide(slideIndex, editorSegments));
    date.setUTCDate(date.getUTCDate() + this.getDaysCountForSlide() - 1);
    return date;
  }

  getDaysCountForSlide(): number {
    return 7;
  }
}
