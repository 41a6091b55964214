import type { HorizontalLineLayoutData } from '@/engine/model/document/HorizontalLineLayoutData';
import { edges } from './areas';
import type { CalendarElement } from './CalendarElement';
import type { CalendarContentCalculator, CalendarLayout } from './CalendarLayout';
import type { CalendarPage } from './CalendarPage';

/** A column for each day: its number and its week day one above the other, and the names of the day under them. */
export class HorizontalLineCalculator implements CalendarContentCalculator {
  constructor(private readonly layout: CalendarLayout) {}

  calculate(page: CalendarPage): CalendarElement[] {
    const { width, height } = page.size;
    const data = page.calendar.layout as HorizontalLineLayoutData;
    const days = page.getOwnDays();
    const column = width / days.length;
    const numbers = data.dayNumbersHeight;
    const headings = data.dayNamesHeight;
    const space = data.spaceBetweenWeekDayNamesAndNumbers;
    const names = numbers + space + headings;
    const [numbersTop, headingsTop] = data.weekDayNamesOverNumbers ? [headings + space, 0] : [0, numbers + space];

    const texts = days.flatMap((day, i) => {
      const area = (top: number, share: number) => ({
        x: i * column,
        y: top * height,
        width: column,
        height: share * height,
      });
      return this.layout.createDay(page, day, {
        number: area(numbersTop, numbers),
        weekDayName: area(headingsTop, headings),
        names: area(names, 1 - names),
      });
    });
    return [...this.layout.createGrid(page, data, edges(0, column, days.length), [0, height]), ...texts];
  }
}
