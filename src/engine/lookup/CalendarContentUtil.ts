import type { EditorSegments } from '@/engine/model/EditorSegments';

const SUNDAY = 0;
const MONDAY = 1;

export class CalendarContentUtil {
  /** The week day that the project's weeks start with, counted as `Date` counts them. */
  static getFirstWeekDay({ project }: EditorSegments): number {
    return project.calendarContent?.isSundayFirstDayOfTheWeek ? SUNDAY : MONDAY;
  }
}
