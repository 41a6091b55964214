import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { HolidayData } from '@/engine/model/document/HolidayData';

/** The texts and switches of a calendar: names of months, days and name days, holidays, the start of the week. */
export class CalendarContent extends AFDataObject {
  static className = 'CalendarContent';
  static recordClasses = { movableHolidays: HolidayData, stationaryHolidays: HolidayData };

  nameDays = new BindArray<BindArray<string>>();
  /** Twelve names, January first. */
  monthsNames = new BindArray<string>();
  movableHolidays = new BindArray<HolidayData>();
  /** Holidays that fall on the same date every year. */
  stationaryHolidays = new BindArray<HolidayData>();
  isSundayFirstDayOfTheWeek = false;
  displayStandardNameDays = true;
  displayHolidaysNameDays = true;
  displaySundayAsHoliday = true;
  displaySaturdayAsHoliday = false;
  displayFridayAsHoliday = false;
  displayThursdayAsHoliday = false;
  displayWednesdayAsHoliday = false;
  displayTuesdayAsHoliday = false;
  displayMondayAsHoliday = false;
  daysNames = new BindArray<string>();
}
