/** Kinds of components as the migration tools match them. Shipped tools rest on them, so they never change. */

const textLabelTypes = new Set(['varnelLabel', 'calendarYearLabelData', 'calendarMonthLabel']);
const calendarTypes = new Set(['CalendarCompData', 'calendarWeekData']);

/** Text labels and the month and year labels of calendars. */
export function isTextLabel({ type }: { type: string }): boolean {
  return textLabelTypes.has(type);
}

/** Month and year labels of calendars. */
export function isCalendarLabel({ type }: { type: string }): boolean {
  return type === 'calendarMonthLabel' || type === 'calendarYearLabelData';
}

/** Month and week calendars. */
export function isCalendar({ type }: { type: string }): boolean {
  return calendarTypes.has(type);
}
