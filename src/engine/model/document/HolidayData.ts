import { AFDataObject } from '@/engine/base/AFDataObject';

/** A named day of the calendar. */
export class HolidayData extends AFDataObject {
  static className = 'HolidayData';

  displayName: string;
  year: number;
  month: number;
  day: number;
  hideNameDays: boolean;
  marked: boolean;
  appendAsNewLine: boolean;

  constructor(
    displayName?: string | null,
    year?: number | null,
    month?: number | null,
    day?: number | null,
    hideNameDays?: boolean | null,
    marked?: boolean | null,
    appendAsNewLine?: boolean | null,
  ) {
    super();
    this.displayName = displayName || '';
    this.year = year || 0;
    this.month = month || 0;
    this.day = day || 0;
    this.hideNameDays = hideNameDays || false;
    this.marked = marked || false;
    this.appendAsNewLine = appendAsNewLine || false;
  }

  static __initAfterDeserialization(holiday: HolidayData): void {
    holiday.year ??= 0;
    holiday.hideNameDays ??= false;
    holiday.marked ??= false;
    holiday.appendAsNewLine ??= false;
  }
}
