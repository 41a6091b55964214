import type { Region } from '@/common/Region';
import { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import { RegionUtil } from '@/services/config/RegionUtil';

/** Of the first day's month and the eleven after it. */
export interface DateRange {
  readonly first: Date;
  readonly last: Date;
}

export const CalendarEventsUtil = {
  AVAILABLE_COLORS: [
    '#F13A33',
    '#E41D58',
    '#8F27A2',
    '#5836AA',
    '#3249A8',
    '#0F8DEC',
    '#00A0EE',
    '#04B4CC',
    '#0F8B7D',
    '#48A54E',
    '#C9D645',
    '#FFE64A',
    '#FFB82E',
    '#FF8C24',
    '#FE4C28',
    '#6E4B40',
    '#55727F',
  ],

  AVAILABLE_MARKER_TYPES: Object.values(CalendarEventMarkerType),

  /**
   * The twelve months of a calendar, as days in local time. The starting month's id begins with year and month; read as
   * a moment, it would be the month before in America. Without one they are the next twelve.
   */
  getDateRange(startingMonth = ''): DateRange {
    const today = new Date();
    const [, year = today.getFullYear(), month = today.getMonth() + 1] = /^(\d{4})-(\d{2})/.exec(startingMonth) ?? [];
    return {
      first: new Date(Number(year), Number(month) - 1, 1),
      last: new Date(Number(year), Number(month) + 11, 0),
    };
  },

  /** Such as "3 March 2027". */
  formatDate(date: Date, region: Region): string {
    const month = new Intl.DateTimeFormat(RegionUtil.getDateLocale(region), { month: 'long' }).format(date);
    return `${date.getDate()} ${month} ${date.getFullYear()}`;
  },
} as const;
