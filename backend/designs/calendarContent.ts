/*
 * Builds what is particular to calendars from the language and date of the context: the names and
 * holidays they print, and the months they may begin with. Dates are made, formatted and read in
 * UTC throughout, so the server's time zone has no influence. Fixed holidays come from the table
 * below and movable ones from `movableHolidays`; both go through `holiday`, which counts months
 * from 1, whereas `Date` counts them from 0.
 */
import { movableHolidays } from './movableHolidays';
import { nameDays } from './nameDays';
import { type DocumentContext, type Tagged, tagged } from './tagged';

/**
 * Indexes from 0 to 11, as `Date.UTC` expects them.
 */
const months = Array.from({ length: 12 }, (_, index) => index);

/** Noon in UTC, so that the month is the same in every time zone. */
const firstOfMonth = (year: number, month: number) => new Date(Date.UTC(year, month, 1, 12));

/**
 * The names come back in the order of `dates`, so the caller decides which month or weekday is
 * first.
 */
function names(language: string, part: 'month' | 'weekday', dates: Date[]): string[] {
  // The zone must match the dates, which are noon in UTC: thirteen hours ahead, noon on Monday is
  // already 01:00 on Tuesday, and all weekday names would move by one.
  const format = new Intl.DateTimeFormat(language, { [part]: 'long', timeZone: 'UTC' });
  return dates.map((date) => format.format(date));
}

/**
 * Keyed by language, with months from 1. A language without an entry here gets no fixed holidays
 * rather than an error.
 */
const holidays: Record<string, [name: string, month: number, day: number][]> = {
  pl: [
    ['Nowy Rok', 1, 1],
    ['Trzech Króli', 1, 6],
    ['Święto Pracy', 5, 1],
    ['Święto Konstytucji', 5, 3],
    ['Wniebowzięcie NMP', 8, 15],
    ['Wszystkich Świętych', 11, 1],
    ['Święto Niepodległości', 11, 11],
    ['Wigilia', 12, 24],
    ['Boże Narodzenie', 12, 25],
    ['Drugi dzień świąt', 12, 26],
  ],
  de: [
    ['Neujahr', 1, 1],
    ['Tag der Arbeit', 5, 1],
    ['Tag der Deutschen Einheit', 10, 3],
    ['1. Weihnachtstag', 12, 25],
    ['2. Weihnachtstag', 12, 26],
  ],
  it: [
    ['Capodanno', 1, 1],
    ['Epifania', 1, 6],
    ['Liberazione', 4, 25],
    ['Festa del lavoro', 5, 1],
    ['Festa della Repubblica', 6, 2],
    ['Ferragosto', 8, 15],
    ['Ognissanti', 11, 1],
    ['Immacolata', 12, 8],
    ['Natale', 12, 25],
    ['Santo Stefano', 12, 26],
  ],
  fr: [
    ['Jour de l’An', 1, 1],
    ['Fête du Travail', 5, 1],
    ['Victoire 1945', 5, 8],
    ['Fête nationale', 7, 14],
    ['Assomption', 8, 15],
    ['Toussaint', 11, 1],
    ['Armistice', 11, 11],
    ['Noël', 12, 25],
  ],
  en: [
    ['New Year’s Day', 1, 1],
    ['Christmas Day', 12, 25],
    ['Boxing Day', 12, 26],
  ],
  es: [
    ['Año Nuevo', 1, 1],
    ['Reyes', 1, 6],
    ['Día del Trabajo', 5, 1],
    ['Asunción', 8, 15],
    ['Fiesta Nacional', 10, 12],
    ['Todos los Santos', 11, 1],
    ['Constitución', 12, 6],
    ['Inmaculada', 12, 8],
    ['Navidad', 12, 25],
  ],
  cs: [
    ['Nový rok', 1, 1],
    ['Svátek práce', 5, 1],
    ['Den vítězství', 5, 8],
    ['Cyril a Metoděj', 7, 5],
    ['Jan Hus', 7, 6],
    ['Den státnosti', 9, 28],
    ['Vznik republiky', 10, 28],
    ['Den boje za svobodu', 11, 17],
    ['Štědrý den', 12, 24],
    ['1. svátek vánoční', 12, 25],
    ['2. svátek vánoční', 12, 26],
  ],
};

/** In `year` 0 it is one of every year. */
const holiday = (displayName: string, year: number, month: number, day: number): Tagged =>
  tagged('HolidayData', { displayName, year, month, day, hideNameDays: false, marked: true, appendAsNewLine: false });

/** What a calendar prints in a language: names from January and from Monday on, and holidays. */
export function calendarContent({ language, today }: DocumentContext, hasNameDays = false): Tagged {
  const monday = 5; // 5 January 2026
  // Seven days in a row, 5 to 11 January, give Monday to Sunday. This order belongs together with
  // `isSundayFirstDayOfTheWeek: false` below.
  const weekdays = Array.from({ length: 7 }, (_, index) => new Date(Date.UTC(2026, 0, monday + index, 12)));
  // Movable holidays keep the year of their date, since they fall on another day each year; fixed
  // ones pass 0. `hasNameDays` sets both the list of name days and the switch that displays them,
  // so the two agree.
  return tagged('CalendarContent', {
    monthsNames: names(
      language,
      'month',
      months.map((month) => firstOfMonth(2026, month)),
    ),
    daysNames: names(language, 'weekday', weekdays),
    nameDays: hasNameDays ? nameDays(language) : [],
    movableHolidays: movableHolidays(language, today.getUTCFullYear()).map(([name, date]) =>
      holiday(name, date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()),
    ),
    stationaryHolidays: (holidays[language] ?? []).map(([name, month, day]) => holiday(name, 0, month, day)),
    isSundayFirstDayOfTheWeek: false,
    displayStandardNameDays: hasNameDays,
    displayHolidaysNameDays: true,
    displaySundayAsHoliday: true,
    displaySaturdayAsHoliday: false,
    displayFridayAsHoliday: false,
    displayThursdayAsHoliday: false,
    displayWednesdayAsHoliday: false,
    displayTuesdayAsHoliday: false,
    displayMondayAsHoliday: false,
  });
}

/** The months that a calendar may begin with, from the current one on; the next January is the usual one. */
export function startingMonthAttribute({ today, language }: DocumentContext): Tagged {
  const format = new Intl.DateTimeFormat(language, { month: 'long', year: 'numeric', timeZone: 'UTC' });
  const year = today.getUTCFullYear();
  const current = today.getUTCMonth();
  // Months past 11 carry over into the next year: in December, `current` is 11, and index 1 gives
  // month 12, the next January. Eighteen months in a row always include a January, so the `find`
  // below succeeds; with fewer than twelve it could fail.
  const dates = Array.from({ length: 18 }, (_, index) => firstOfMonth(year, current + index));
  // The ids are full ISO times such as 2027-01-01T12:00:00.000Z. The default is taken from the
  // same dates, so it is always one of the values. In January it is the current month itself.
  return tagged('BaseAttribute', {
    id: 'starting_month',
    defaultValueId: dates.find((date) => date.getUTCMonth() === 0)!.toISOString(),
    additionalFields: [],
    alters: tagged('AltersData'),
    values: dates.map((date) =>
      tagged('BaseValue', { id: date.toISOString(), displayName: format.format(date), additionalFields: [] }),
    ),
  });
}
