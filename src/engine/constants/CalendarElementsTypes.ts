/** What a calendar layout produces. */
export const CalendarElementsTypes = {
  NAME_DAYS: 'nameDaysFormat',
  WEEK_DAY_NAMES: 'namesOfDaysFormat',
  DAY_NUMBERS: 'daysNumbersFormat',
  GRID: 'grid',
  CELEBRATION_COLOR: 'celebrationColor',
  HOLIDAY_COLOR: 'holidayColor',
} as const;

export type CalendarElementsTypes = (typeof CalendarElementsTypes)[keyof typeof CalendarElementsTypes];
