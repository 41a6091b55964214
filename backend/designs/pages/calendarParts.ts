/*
 * Builds the parts of a calendar that the engine fills with dates: the days of a month, and labels
 * for the month and the year. Callers give a place and font sizes, while the theme gives fonts and
 * colours: the caption font for the days, the title font for the labels. All of them share the
 * same defaults, which are the slide's own month and hidden on the first page.
 */
import { type Box, label } from '../components';
import { type Json, type Tagged, tagged } from '../tagged';
import type { Theme } from './styles';

interface Place {
  /**
   * In fractions of the sheet, as `Sheet.at` returns them, not in millimetres.
   */
  box: Box;
  /** Months after the one that the slide shows. */
  offset?: number;
  /** A cover has no month. */
  isOnFirstPage?: boolean;
}

interface MonthDays extends Place {
  /** Points of the numbers and of the names of the week days. */
  numbers: number;
  weekDays: number;
  /** Points of name days and holidays; none are shown without. */
  names?: number;
  /**
   * Picks an entry of `layouts`, whose type demands one for each name here. 'list' also aligns the
   * texts to the left.
   */
  layout: 'grid' | 'ruledGrid' | 'list' | 'line';
}

const layouts = (accent: number): Record<MonthDays['layout'], Tagged> => {
  const lines = { showGridLine: true, gridLineThickness: 0.2, gridLineColor: accent };
  return {
    grid: tagged('GridCalendarLayoutData', { type: 'gridLayout', daysNamesHeight: 0.14 }),
    ruledGrid: tagged('GridCalendarLayoutData', {
      type: 'gridLayout',
      ...lines,
      weekDayNamesVerticalAlign: 'middle',
      cellTopPadding: 0.1,
      nameDaysHeight: 0.45,
      cellTextWidth: 0.9,
      daysNamesHeight: 0.1,
    }),
    list: tagged('MonthVerticalLineLayoutData', {
      type: 'verticalLine',
      ...lines,
      dayNumbersWidth: 0.1,
      dayNamesWidth: 0.16,
    }),
    line: tagged('HorizontalLineLayoutData', { type: 'horizontalLine', weekDayNamesOverNumbers: true }),
  };
};

/** The days of a month. Such parts are global, so that each slide shows its own month. */
export function monthDays(id: string, theme: Theme, days: MonthDays): Tagged {
  const { box, offset = 0, isOnFirstPage = false, numbers, weekDays, names = 0, layout } = days;
  const [x, y, width, height] = box;
  const { font } = theme.texts.caption;
  const format = (size: number, textAlign: string, color = theme.ink) =>
    tagged('CalendarTextFormat', { fontFace: font, size, color, textAlign });
  const align = layout === 'list' ? 'left' : 'center';
  // Without `names` the name days are switched off, but their format still gets a size of 4
  // instead of 0. `isOnFirstPage` is turned round here, because the component asks where to hide.
  return tagged('CalendarCompData', {
    id,
    type: 'CalendarCompData',
    x,
    y,
    width,
    height,
    monthOffset: offset,
    hideOnFirstPage: !isOnFirstPage,
    hideOnLastPage: false,
    showNameDays: names > 0,
    holidayColor: 0xc0503a,
    nameDaysFormat: format(names || 4, align, theme.ink),
    daysNumbersFormat: format(numbers, align),
    namesOfDaysFormat: format(weekDays, align),
    layout: layouts(theme.accent)[layout],
  });
}

interface CalendarText extends Place {
  fontSize: number;
  textAlign?: 'left' | 'center' | 'right';
}

function calendarLabel(kind: 'month' | 'year', id: string, theme: Theme, text: CalendarText): Tagged {
  const { box, offset = 0, isOnFirstPage = false, fontSize, textAlign = 'left' } = text;
  const { font } = theme.texts.title;
  const more: { [key: string]: Json } = { offset, hideOnFirstPage: !isOnFirstPage, hideOnLastPage: false };
  // Starts as an ordinary label with no text. The type fields and `more` must come after the
  // spread, so that they replace what `label` may have set under the same keys.
  return {
    ...label(id, box, '', { font, color: theme.ink, fontSize, textAlign }),
    __type: kind === 'month' ? 'CalendarMonthLabelData' : 'CalendarYearLabelData',
    type: kind === 'month' ? 'calendarMonthLabel' : 'calendarYearLabelData',
    ...more,
  };
}

export const monthName = (id: string, theme: Theme, text: CalendarText) => calendarLabel('month', id, theme, text);
export const yearNumber = (id: string, theme: Theme, text: CalendarText) => calendarLabel('year', id, theme, text);
