const ZONELESS_TIME = /^\d{4}-\d{2}-\d{2}T[\d:.]+$/;

/** Dates of calendars, which count in UTC fields only: a printed month must not depend on where the phone is. */
export class DateUtil {
  /** Reads a date text as UTC when it names no time zone. */
  static parseUTCDate(text: string): Date {
    // Not every phone reads a space in place of the "T".
    const iso = text.trim().replace(/^(\d{4}-\d{2}-\d{2}) /, '$1T');
    return new Date(ZONELESS_TIME.test(iso) ? `${iso}Z` : iso);
  }

  /** The first day of the week that holds the date; week days count from 0, Sunday. */
  static getFirstWeekDayUTCDate(date: Date, firstWeekDay: number): Date {
    const first = new Date(date);
    first.setUTCDate(date.getUTCDate() - ((date.getUTCDay() - firstWeekDay + 7) % 7));
    return first;
  }
}
