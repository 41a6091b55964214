import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { WeekGridCalendarLayoutData } from '@/engine/model/document/WeekGridCalendarLayoutData';
import { edges, narrow } from './areas';
import type { CalendarElement } from './CalendarElement';
import type { CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import type { CalendarPage } from './CalendarPage';

/** A planner: a column for each day of the week, and rows to write in. An extra column at the left names the rows. */
export class WeekGridCalculator implements CalendarContentCalculator {
  constructor(private readonly layout: CalendarLayout) {}

  calculate(page: CalendarPage): CalendarElement[] {
    const { width, height } = page.size;
    const data = page.calendar.layout as WeekGridCalendarLayoutData;
    const days = page.getOwnDays();
    const left = data.showExtraColumn ? width * data.extraColumnWidth : 0;
    const column = (width - left) / days.length;
    const header = height * data.datesRowHeight;
    const row = (height - header) / (data.rows.length || 1);
    const textWidth = 1 - 2 * data.cellPadding;

    const dates = days.flatMap((day, i) => {
      /** From one distance from the top to the next, both as shares of the height. */
      const area = (from: number, to: number) =>
        narrow({ x: left + i * column, y: from * height, width: column, height: (to - from) * height }, textWidth);
      return this.layout.createDay(page, day, {
        number: area(data.dayNumbersTopPadding, data.daysNamesTopPadding),
        weekDayName: area(data.daysNamesTopPadding, data.nameDaysTopPadding),
        names: area(data.nameDaysTopPadding, data.datesRowHeight),
      });
    });

    const rowNames = (left ? data.rows.toArray() : []).flatMap((text, i) => {
      const area = narrow({ x: 0, y: header + i * row, width: left, height: row }, textWidth);
      return text ? [this.layout.createText(page, { type: CalendarElementsTypes.WEEK_DAY_NAMES, text, area })] : [];
    });

    const columns = [...(left ? [0] : []), ...edges(left, column, days.length)];
    const rows = [0, ...edges(header, row, data.rows.length || 1)];
    return [...this.layout.createGrid(page, data, columns, rows), ...dates, ...rowNames];
  }
}
