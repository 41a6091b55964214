import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { CalendarLayoutData } from './CalendarLayoutData';
import { CalendarTextFormat } from './CalendarTextFormat';
import { CompData } from './CompData';
import { getSelectedSlide } from './getSelectedSlide';
import type { SlideData } from './SlideData';

/** Base of the calendar grids. */
export class BaseCalendarCompData extends CompData {
  static className = 'BaseCalendarCompData';
  static recordClasses = {
    ...CompData.recordClasses,
    nameDaysFormat: CalendarTextFormat,
    daysNumbersFormat: CalendarTextFormat,
    namesOfDaysFormat: CalendarTextFormat,
  };

  nameDaysFormat = new CalendarTextFormat();
  daysNumbersFormat = new CalendarTextFormat();
  namesOfDaysFormat = new CalendarTextFormat();
  // 0xRRGGBB.
  celebrationColor = 0xff0000;
  holidayColor = 0xff0000;
  showNameDays = true;
  layout: CalendarLayoutData | null = null;
  hideOnFirstPage = true;
  hideOnLastPage = false;

  // Documents keep two fields under their older names.

  get dayNumbersFormat(): CalendarTextFormat {
    return this.daysNumbersFormat;
  }

  set dayNumbersFormat(format: CalendarTextFormat) {
    this.daysNumbersFormat = format;
  }

  get weekDayNamesFormat(): CalendarTextFormat {
    return this.namesOfDaysFormat;
  }

  set weekDayNamesFormat(format: CalendarTextFormat) {
    this.namesOfDaysFormat = format;
  }

  getSlide(editorSegments: EditorSegments): SlideData {
    return getSelectedSlide(editorSegments);
  }

  getFirstDateForSlide(_slideIndex: number, _editorSegments: EditorSegments): Date | null {
    return null;
  }

  getLastDateForSlide(_slideIndex: number, _editorSegments: EditorSegments): Date | null {
    return null;
  }

  getDaysCountForSlide(_slideIndex: number, _editorSegments: EditorSegments): number | null {
    return null;
  }
}
