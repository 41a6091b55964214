export const CalendarLayoutType = {
  MONTH_VERTICAL_LINE: 'verticalLine',
  WEEK_VERTICAL_LINE: 'weekVerticalLine',
  HORIZONTAL_LINE: 'horizontalLine',
  GRID: 'gridLayout',
  WEEK_GRID: 'weekGridLayout',
} as const;

export type CalendarLayoutType = (typeof CalendarLayoutType)[keyof typeof CalendarLayoutType];
