import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseCalendarCompData } from './BaseCalendarCompData';

/** The grid of one month. */
export class CalendarCompData extends BaseCalendarCompData {
  static className = 'CalendarCompData';

  /** Months added to the slide's own. */
  monthOffset = 0;

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR;
  }

  getFirstDateForSlide(slideIndex: number, editorSegments: EditorSegments): Date {
    return CalendarUtil.getFirstDayOfMonthSlide(slideIndex, this.monthOffset, editorSegments);
  }

  getLastDateForSlide(slideIndex: number, editorSegments: EditorSegments): Date {
    return CalendarUtil.getLastDayOfMonthSlide(slideIndex, this.monthOffset, editorSegments);
  }

  getDaysCountForSlide(slideIndex: number, editorSegments: EditorSegments): number {
    return this.getLastDateForSlide(slideIndex, editorSegments).getUTCDate();
  }
}
