import { component, textFields } from './components';
import type { Era } from './Era';

/** Calendars called some fields by newer names for a while, and then by the older ones again. */
const renamed = (era: Era) => era.version >= 35 && era.version < 44;

function calendar(era: Era, className: string, type: string, id: string, layout: object) {
  const format = { __type: 'CalendarTextFormat', fontFace: 'Open Sans', size: 8, bold: false, italic: false, color: 0 };
  const centred = { ...format, textAlign: 'center' };
  return {
    ...component(era, className, type, id, [0.1, 0.5, 0.8, 0.4]),
    nameDaysFormat: centred,
    [renamed(era) ? 'dayNumbersFormat' : 'daysNumbersFormat']: centred,
    [renamed(era) ? 'weekDayNamesFormat' : 'namesOfDaysFormat']: centred,
    celebrationColor: 0xff0000,
    ...era.since(90, { holidayColor: 0xff0000 }),
    [era.version < 101 ? 'showStandardNameDays' : 'showNameDays']: true,
    layout,
    ...era.since(47, { hideOnFirstPage: true, hideOnLastPage: false }),
  };
}

const aligns = (era: Era, align: string) =>
  era.since(86, { weekDayNamesVerticalAlign: align, numbersVerticalAlign: align, nameDaysVerticalAlign: align });

export function monthGrid(era: Era) {
  return {
    ...calendar(era, 'CalendarCompData', 'CalendarCompData', 'month-grid', {
      __type: 'GridCalendarLayoutData',
      ...aligns(era, 'top'),
      type: 'gridLayout',
      showGridLine: true,
      gridLineThickness: era.version < 36 ? 2 : 0.2,
      gridLineColor: 0,
      nameDaysHeight: 0.6,
      [renamed(era) ? 'weekDayNamesHeight' : 'daysNamesHeight']: 0.1,
      [renamed(era) ? 'weekDayNamesTextWidth' : 'daysNamesTextWidth']: 1,
      ...era.since(27, {
        [renamed(era) ? 'weekDayNamesTopPadding' : 'daysNamesTopPadding']: 0,
        cellTopPadding: 0,
        cellTextWidth: 1,
      }),
      ...era.since(102, { showOutsideDays: false, outsideDaysColor: 0 }),
    }),
    monthOffset: 0,
  };
}

/** The days in one column. */
export function monthColumn(era: Era) {
  return {
    ...calendar(era, 'CalendarCompData', 'CalendarCompData', 'month-column', {
      __type: 'MonthVerticalLineLayoutData',
      ...aligns(era, 'middle'),
      type: era.version >= 59 && era.version < 87 ? 'monthVerticalLine' : 'verticalLine',
      showGridLine: false,
      gridLineThickness: 0.4,
      gridLineColor: 0,
      dayNumbersWidth: 0.2,
      [renamed(era) ? 'weekDayNamesWidth' : 'dayNamesWidth']: 0.2,
    }),
    monthOffset: 0,
  };
}

/** The days in one row. */
export function monthRow(era: Era) {
  return {
    ...calendar(era, 'CalendarCompData', 'CalendarCompData', 'month-row', {
      __type: 'HorizontalLineLayoutData',
      ...aligns(era, 'middle'),
      type: 'horizontalLine',
      ...era.since(38, { showGridLine: false, gridLineThickness: 0.3, gridLineColor: 0 }),
      dayNumbersHeight: 0.5,
      ...era.since(32, { spaceBetweenWeekDayNamesAndNumbers: 0 }),
      ...era.since(30, { weekDayNamesOverNumbers: false }),
      [renamed(era) ? 'weekDayNamesHeight' : 'dayNamesHeight']: 0.5,
    }),
    monthOffset: 0,
  };
}

export function weekGrid(era: Era) {
  return {
    ...calendar(era, 'CalendarCompWeekData', 'calendarWeekData', 'week-grid', {
      __type: 'WeekGridCalendarLayoutData',
      ...aligns(era, 'top'),
      type: era.version < 87 ? 'weekGrid' : 'weekGridLayout',
      showGridLine: true,
      gridLineThickness: 1,
      gridLineColor: 0,
      cellTopPadding: 0,
      nameDaysHeight: 0.6,
      cellTextWidth: 1,
      daysNamesHeight: 0.1,
      daysNamesTopPadding: 0.07,
      daysNamesTextWidth: 1,
      rows: ['Anna', 'Piotr', '', '', '', '', '', ''],
    }),
    weekOffset: 0,
  };
}

/** The label that follows the calendar with the month's name or the year. */
export function calendarLabel(era: Era, className: string, type: string) {
  return {
    ...component(era, className, type, className, [0.1, 0.4, 0.3, 0.05]),
    ...textFields(era, ''),
    ...era.until(62, { monthOffset: 1 }),
    ...era.since(62, { offset: 1 }),
    ...era.since(47, { hideOnFirstPage: true, hideOnLastPage: false }),
  };
}
