/*
 * Reads a calendar's names, holidays and display switches out of the document into read-only
 * fields. Everything is taken over once, in the constructor. A switch that is changed in the
 * document later therefore shows only in a new instance.
 */
import type * as Engine from '@/editor/kinds/Engine';
import type { HolidayData } from '@/engine/model/document/HolidayData';

/**
 * The part of a holiday that the editor needs, as a plain object without the rest of the
 * document's class.
 */
export type Holiday = Readonly<
  Pick<HolidayData, 'displayName' | 'year' | 'month' | 'day' | 'hideNameDays' | 'marked' | 'appendAsNewLine'>
>;

/** The texts of a calendar, and which of them are shown. */
export class CalendarContent {
  /**
   * One list of names per entry, in the order of the document.
   */
  readonly nameDays: readonly (readonly string[])[];
  /** January first. */
  readonly monthsNames: readonly string[];
  readonly daysNames: readonly string[];
  readonly movableHolidays: readonly Holiday[];
  readonly stationaryHolidays: readonly Holiday[];
  /**
   * The constructor leaves `daysNames` in the order of the document whatever this says, so code
   * that lays out weeks has to take both into account.
   */
  readonly isSundayFirstDayOfTheWeek: boolean;
  readonly displayStandardNameDays: boolean;
  readonly displayHolidaysNameDays: boolean;
  /**
   * Each weekday has its own switch, and none of them follows from another.
   */
  readonly displaySundayAsHoliday: boolean;
  readonly displaySaturdayAsHoliday: boolean;
  readonly displayFridayAsHoliday: boolean;
  readonly displayThursdayAsHoliday: boolean;
  readonly displayWednesdayAsHoliday: boolean;
  readonly displayTuesdayAsHoliday: boolean;
  readonly displayMondayAsHoliday: boolean;

  constructor(content: Engine.CalendarContent) {
    this.nameDays = content.nameDays.map((names) => names.toArray());
    this.monthsNames = content.monthsNames.toArray();
    this.daysNames = content.daysNames.toArray();
    this.movableHolidays = content.movableHolidays.map(readHoliday);
    this.stationaryHolidays = content.stationaryHolidays.map(readHoliday);
    this.isSundayFirstDayOfTheWeek = content.isSundayFirstDayOfTheWeek;
    this.displayStandardNameDays = content.displayStandardNameDays;
    this.displayHolidaysNameDays = content.displayHolidaysNameDays;
    this.displaySundayAsHoliday = content.displaySundayAsHoliday;
    this.displaySaturdayAsHoliday = content.displaySaturdayAsHoliday;
    this.displayFridayAsHoliday = content.displayFridayAsHoliday;
    this.displayThursdayAsHoliday = content.displayThursdayAsHoliday;
    this.displayWednesdayAsHoliday = content.displayWednesdayAsHoliday;
    this.displayTuesdayAsHoliday = content.displayTuesdayAsHoliday;
    this.displayMondayAsHoliday = content.displayMondayAsHoliday;
  }

  /**
   * The same array as `daysNames` under a second name.
   */
  get weekDayNames(): readonly string[] {
    return this.daysNames;
  }
}

/**
 * It may stand below the class, because the constructor first reads it when an instance is made,
 * after the module has loaded.
 */
const readHoliday = (holiday: HolidayData): Holiday => ({
  displayName: holiday.displayName,
  year: holiday.year,
  month: holiday.month,
  day: holiday.day,
  hideNameDays: holiday.hideNameDays,
  marked: holiday.marked,
  appendAsNewLine: holiday.appendAsNewLine,
});
