import type { AFSize } from '@/engine/base/AFSize';
import type { RectLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { CalendarTextFormat } from '@/engine/model/document/CalendarTextFormat';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { CalendarElement, CalendarGridElement, CalendarTextElement, CalendarTextType } from './CalendarElement';
import { type CalendarDay, CalendarPage } from './CalendarPage';

/** Knows where the texts and lines of one arrangement stand. */
export interface CalendarContentCalculator {
  calculate(page: CalendarPage): CalendarElement[];
}

interface GridLook {
  showGridLine: boolean;
  /** In millimetres. */
  gridLineThickness: number;
  gridLineColor: number;
}

interface TextPlace {
  type: CalendarTextType;
  text: string;
  /** The room for the text, in pixels from the calendar's corner. */
  area: RectLike;
  day?: CalendarDay;
  /** Stands in for the colour that the calendar gives to such texts. */
  color?: number;
}

/** Where the texts of one day stand; a text without an area is left out. */
interface DayAreas {
  number: RectLike;
  weekDayName?: RectLike;
  names: RectLike;
}

const LINE_HEIGHT = 1.2;

/** Turns a calendar into texts and lines for one slide. The subclasses choose the arrangement. */
export abstract class CalendarLayout {
  abstract contentCalculator: CalendarContentCalculator;

  calculateElements(
    slideIndex: number,
    pageSizePx: AFSize,
    calendar: BaseCalendarCompData,
    editorSegments: EditorSegments,
  ): { elements: CalendarElement[] } {
    const page = new CalendarPage(calendar, slideIndex, pageSizePx, editorSegments);
    if (!(page.size.width > 0 && page.size.height > 0)) return { elements: [] };
    return { elements: this.contentCalculator.calculate(page) };
  }

  createDay(page: CalendarPage, day: CalendarDay, areas: DayAreas, color?: number): CalendarTextElement[] {
    const { DAY_NUMBERS, WEEK_DAY_NAMES, NAME_DAYS } = CalendarElementsTypes;
    const texts: { type: CalendarTextType; text: string; area: RectLike | undefined }[] = [
      { type: DAY_NUMBERS, text: String(day.date.getUTCDate()), area: areas.number },
      {
        type: WEEK_DAY_NAMES,
        text: page.getWeekDayName(day.date, areas.weekDayName?.width ?? 0),
        area: areas.weekDayName,
      },
      { type: NAME_DAYS, text: page.calendar.showNameDays ? day.names : '', area: areas.names },
    ];
    return texts.flatMap(({ type, text, area }) =>
      text && area ? [this.createText(page, { type, text, area, day, color })] : [],
    );
  }

  /** The text in a box as high as its lines, so that a marker behind a day's number finds the number. */
  createText(page: CalendarPage, { type, text, area, day, color }: TextPlace): CalendarTextElement {
    const { format, verticalAlign } = lookOf(type, page.calendar);
    const lines = countLines(text, page.getLettersInLine(format.size, area.width));
    const height = lines * page.pt2px(format.size) * LINE_HEIGHT;
    const isRed = type === CalendarElementsTypes.DAY_NUMBERS && day?.isHoliday;
    return {
      type,
      realSizeRectPx: { x: area.x, y: area.y + (area.height - height) * verticalAlign, width: area.width, height },
      rotationDeg: 0,
      text,
      fontFace: format.fontFace,
      fontSize: format.size,
      bold: format.bold,
      italic: format.italic,
      color: UnitsUtil.colorDec2Hex(color ?? (isRed ? page.calendar.holidayColor : format.color)),
      textAlign: format.textAlign,
      userCelebration: day?.userCelebration ?? null,
      date: day?.date ?? null,
    };
  }

  /** The lines at the given distances from the calendar's left and top edge, in pixels; nothing when they are off. */
  createGrid(page: CalendarPage, look: GridLook, columns: number[], rows: number[]): CalendarGridElement[] {
    if (!look.showGridLine) return [];
    const { width, height } = page.size;
    const top = rows[0]! / height;
    const bottom = rows.at(-1)! / height;
    const grid: CalendarGridElement = {
      type: CalendarElementsTypes.GRID,
      realSizeRectPx: { x: 0, y: 0, width, height },
      rotationDeg: 0,
      color: UnitsUtil.colorDec2Hex(look.gridLineColor),
      lineThicknessPx: page.mm2px(look.gridLineThickness),
      lines: [
        ...columns.map((x) => ({ beginRl: { x: x / width, y: top }, endRl: { x: x / width, y: bottom } })),
        ...rows.map((y) => ({ beginRl: { x: 0, y: y / height }, endRl: { x: 1, y: y / height } })),
      ],
    };
    return [grid];
  }
}

/** How such texts look, and how much of the free height stands above them. */
function lookOf(
  type: CalendarTextType,
  { layout, nameDaysFormat, namesOfDaysFormat, daysNumbersFormat }: BaseCalendarCompData,
): { format: CalendarTextFormat; verticalAlign: number } {
  const share = (align: VerticalAlign | undefined) =>
    align === VerticalAlign.MIDDLE ? 0.5 : Number(align === VerticalAlign.BOTTOM);
  switch (type) {
    case CalendarElementsTypes.NAME_DAYS:
      return { format: nameDaysFormat, verticalAlign: share(layout?.nameDaysVerticalAlign) };
    case CalendarElementsTypes.WEEK_DAY_NAMES:
      return { format: namesOfDaysFormat, verticalAlign: share(layout?.weekDayNamesVerticalAlign) };
    case CalendarElementsTypes.DAY_NUMBERS:
      return { format: daysNumbersFormat, verticalAlign: share(layout?.numbersVerticalAlign) };
  }
}

function countLines(text: string, lettersInLine: number): number {
  return text.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / lettersInLine)), 0);
}
