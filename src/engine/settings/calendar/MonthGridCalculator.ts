import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { GridCalendarLayoutData } from '@/engine/model/document/GridCalendarLayoutData';
import type { CalendarElement } from './CalendarElement';
import type { CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import type { CalendarPage } from './CalendarPage';
import { edges, narrow } from './areas';

const COLUMNS = 7;

/** A row for each week under a row with the names of the week days. */
export class MonthGridCalculator implements CalendarContentCalculator {
  constructor(private readonly layout: CalendarLayout) {}

  calculate(page: CalendarPage): CalendarElement[] {
    const { width, height } = page.size;
    const data = page.calendar.layout as GridCalendarLayoutData;
    const headerHeight = height * data.daysNamesHeight;
    const weeks = page.getWeeks();
    const column = width / COLUMNS;
    const row = (height - headerHeight) / weeks.length;

    const headings = weeks[0]!.map(({ date }, i) => {
      const top = height * data.daysNamesTopPadding;
      const whole = { x: i * column, y: top, width: column, height: headerHeight - top };
      const area = narrow(whole, data.daysNamesTextWidth);
      const text = page.getWeekDayName(date, area.width);
      return this.layout.createText(page, { type: CalendarElementsTypes.WEEK_DAY_NAMES, text, area });
    });

    const namesHeight = page.calendar.showNameDays ? row * data.nameDaysHeight : 0;
    const cells = weeks.flat().flatMap((day, i) => {
      const isOutside = !page.isOwnDate(day.date);
      if (isOutside && !data.showOutsideDays) return [];
      const padding = row * data.cellTopPadding;
      const cell = { x: (i % COLUMNS) * column, y: headerHeight + Math.floor(i / COLUMNS) * row, width: column };
      const number = { ...cell, y: cell.y + padding, height: row - padding - namesHeight };
      const names = { ...cell, y: cell.y + row - namesHeight, height: namesHeight };
      const areas = { number: narrow(number, data.cellTextWidth), names: narrow(names, data.cellTextWidth) };
      return this.layout.createDay(page, day, areas, isOutside ? data.outsideDaysColor : undefined);
    });

    const lines = [0, ...edges(headerHeight, row, weeks.length)];
    return [...this.layout.createGrid(page, data, edges(0, column, COLUMNS), lines), ...headings, ...cells];
  }
}
