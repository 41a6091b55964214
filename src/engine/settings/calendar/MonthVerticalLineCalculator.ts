import type { VerticalLineLayoutData } from '@/engine/model/document/VerticalLineLayoutData';
import { edges } from './areas';
import type { CalendarElement } from './CalendarElement';
import type { CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import type { CalendarPage } from './CalendarPage';

/** A row for each day: its number, its week day, then the names of the day. Serves weeks as well. */
export class MonthVerticalLineCalculator implements CalendarContentCalculator {
  constructor(private readonly layout: CalendarLayout) {}

  calculate(page: CalendarPage): CalendarElement[] {
    const { width, height } = page.size;
    const data = page.calendar.layout as VerticalLineLayoutData;
    const days = page.getOwnDays();
    const row = height / days.length;
    const headings = data.dayNumbersWidth;
    const names = headings + data.dayNamesWidth;

    const texts = days.flatMap((day, i) => {
      const area = (left: number, share: number) => ({
        x: left * width,
        y: i * row,
        width: share * width,
        height: row,
      });
      return this.layout.createDay(page, day, {
        number: area(0, headings),
        weekDayName: area(headings, data.dayNamesWidth),
        names: area(names, 1 - names),
      });
    });
    return [...this.layout.createGrid(page, data, [0, width], edges(0, row, days.length)), ...texts];
  }
}
