import type { AFSize } from '@/engine/base/AFSize';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { CalendarContentUtil } from '@/engine/lookup/CalendarContentUtil';
import { DateUtil } from '@/engine/lookup/DateUtil';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { CalendarContent } from '@/engine/model/project/CalendarContent';

export interface CalendarDay {
  date: Date;
  isHoliday: boolean;
  /** Whose name day it is and which holiday. */
  names: string;
  userCelebration: UserCelebrationData | null;
}

/** By the week day, counted from Sunday. */
const HOLIDAY_SWITCHES = [
  'displaySundayAsHoliday',
  'displayMondayAsHoliday',
  'displayTuesdayAsHoliday',
  'displayWednesdayAsHoliday',
  'displayThursdayAsHoliday',
  'displayFridayAsHoliday',
  'displaySaturdayAsHoliday',
] as const satisfies readonly (keyof CalendarContent)[];

const SHORT_NAME = 3;
/** Of an average letter, as a share of the font size. */
const LETTER_WIDTH = 0.55;

/** What one calendar shows on one slide, and the room it has there. */
export class CalendarPage {
  /** In pixels. */
  readonly size: SizeLike;
  private readonly firstDate: Date;
  private readonly lastDate: Date;
  private readonly daysCount: number;

  constructor(
    readonly calendar: BaseCalendarCompData,
    slideIndex: number,
    pageSizePx: AFSize,
    private readonly editorSegments: EditorSegments,
  ) {
    this.size = { width: calendar.width * pageSizePx.width, height: calendar.height * pageSizePx.height };
    const last = calendar.getLastDateForSlide(slideIndex, editorSegments);
    const count = calendar.getDaysCountForSlide(slideIndex, editorSegments);
    if (!last || !count) throw new Error(`A calendar of the type ${calendar.type} shows no dates`);
    this.lastDate = addDays(last, 0);
    this.firstDate = addDays(last, 1 - count);
    this.daysCount = count;
  }

  /** The days that the slide shows. */
  getOwnDays(): CalendarDay[] {
    return this.getDays(this.firstDate, this.daysCount);
  }

  isOwnDate(date: Date): boolean {
    return date >= this.firstDate && date <= this.lastDate;
  }

  /** The weeks that the slide's days lie in, whole. */
  getWeeks(): CalendarDay[][] {
    const weeks: CalendarDay[][] = [];
    let start = DateUtil.getFirstWeekDayUTCDate(
      this.firstDate,
      CalendarContentUtil.getFirstWeekDay(this.editorSegments),
    );
    for (; start <= this.lastDate; start = addDays(start, 7)) weeks.push(this.getDays(start, 7));
    return weeks;
  }

  /** Short on every day alike, when one of the names is too long for the width in pixels. */
  getWeekDayName(date: Date, width: number): string {
    const names = this.editorSegments.project.calendarContent?.daysNames;
    // The content lists them from Monday on.
    const name = names?.get((date.getUTCDay() + 6) % 7) ?? '';
    const letters = this.getLettersInLine(this.calendar.namesOfDaysFormat.size, width);
    return names?.some(({ length }) => length >= letters) ? name.slice(0, Math.min(SHORT_NAME, letters)) : name;
  }

  getLettersInLine(fontSize: number, width: number): number {
    return Math.max(1, Math.floor(width / (this.pt2px(fontSize) * LETTER_WIDTH)));
  }

  mm2px(mm: number): number {
    return UnitsUtil.mm2px(mm, this.editorSegments.productFamily.dpi);
  }

  pt2px(points: number): number {
    return UnitsUtil.pt2px(points, this.editorSegments.productFamily.dpi);
  }

  private getDays(from: Date, count: number): CalendarDay[] {
    return Array.from({ length: count }, (_, index) => this.describeDay(addDays(from, index)));
  }

  private describeDay(date: Date): CalendarDay {
    const content = this.editorSegments.project.calendarContent;
    const [year, month, day] = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()];
    const isToday = (event: { month: number; day: number }) => event.month === month && event.day === day;
    const holidays = content
      ? [
          ...content.stationaryHolidays.filter(isToday),
          ...content.movableHolidays.filter((holiday) => holiday.year === year && isToday(holiday)),
        ]
      : [];
    const { userCelebrations } = this.editorSegments.presentation.additionalFields;
    return {
      date,
      isHoliday: content?.[HOLIDAY_SWITCHES[date.getUTCDay()]!] === true || holidays.some(({ marked }) => marked),
      names: content ? joinNames(content, holidays, content.nameDays.get(month - 1)?.get(day - 1)) : '',
      userCelebration:
        userCelebrations.find((event) => isToday(event) && (event.repeat || event.year === year)) ?? null,
    };
  }
}

function joinNames(
  { displayStandardNameDays, displayHolidaysNameDays }: CalendarContent,
  holidays: readonly { displayName: string; hideNameDays: boolean; appendAsNewLine: boolean }[],
  nameDay = '',
): string {
  const isNameDayShown = displayStandardNameDays && !holidays.some(({ hideNameDays }) => hideNameDays);
  return (displayHolidaysNameDays ? holidays : []).reduce(
    (text, { displayName, appendAsNewLine }) =>
      text ? `${text}${appendAsNewLine ? '\n' : ', '}${displayName}` : displayName,
    isNameDayShown ? nameDay : '',
  );
}

/** Noon in UTC of the day that comes so many days later. */
function addDays(date: Date, days: number): Date {
  return new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate() + days, 12));
}
