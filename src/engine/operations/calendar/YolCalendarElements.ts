import { AFSize } from '@/engine/base/AFSize';
import type { RectLike } from '@/engine/base/geometryTypes';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type {
  CalendarElement,
  CalendarGridElement,
  CalendarTextElement,
} from '@/engine/settings/calendar/CalendarElement';
import { SM } from '@/engine/settings/SM';

/** A text of a calendar as the app draws it: the element with its box spread out, in pixels of the page. */
export type CalendarLabelRecord = RectLike &
  Omit<CalendarTextElement, 'type' | 'realSizeRectPx'> & {
    /** The same as `textAlign`. */
    justifyContent: CalendarTextElement['textAlign'];
  };

/** The lines of a calendar as the app draws them. */
export type CalendarGridRecord = RectLike & Omit<CalendarGridElement, 'type' | 'realSizeRectPx'>;

/** What a calendar on a slide consists of. */
export class YolCalendarElements {
  constructor(private readonly editorSegments: EditorSegments) {}

  /** The size is that of the slide's page. */
  calculateCalendarElementsForSlide(
    slideIndex: number,
    widthPx: number,
    heightPx: number,
    componentId: string,
  ): { elements: (CalendarElement | null | undefined)[] } {
    const calendar = this.editorSegments.presentation.getCompData(componentId) as BaseCalendarCompData | undefined;
    if (!calendar) throw new Error(`No calendar has the id ${componentId}`);
    const type = calendar.layout?.type ?? '';
    const layout = SM.settings.calendarLayoutsMap.get(type);
    if (!layout) throw new Error(`Calendars cannot be laid out as "${type}"`);
    return layout.calculateElements(slideIndex, new AFSize(widthPx, heightPx), calendar, this.editorSegments);
  }

  /** Nothing for an element that isn't drawn by itself. */
  mapElementData(element: CalendarElement): CalendarLabelRecord | CalendarGridRecord | null {
    switch (element.type) {
      case CalendarElementsTypes.NAME_DAYS:
      case CalendarElementsTypes.WEEK_DAY_NAMES:
      case CalendarElementsTypes.DAY_NUMBERS:
        return this.mapCalendarLabelData(element);
      case CalendarElementsTypes.GRID:
        return this.mapCalendarGridData(element);
      default:
        return null;
    }
  }

  mapCalendarLabelData(element: CalendarTextElement): CalendarLabelRecord {
    const { x, y, width, height } = element.realSizeRectPx;
    return {
      x,
      y,
      width,
      height,
      rotationDeg: element.rotationDeg,
      text: element.text,
      fontFace: element.fontFace,
      fontSize: element.fontSize,
      bold: element.bold,
      italic: element.italic,
      color: element.color,
      textAlign: element.textAlign,
      justifyContent: element.textAlign,
      userCelebration: element.userCelebration,
      date: element.date,
    };
  }

  mapCalendarGridData({
    realSizeRectPx: { x, y, width, height },
    rotationDeg,
    color,
    lineThicknessPx,
    lines,
  }: CalendarGridElement): CalendarGridRecord {
    return { x, y, width, height, rotationDeg, color, lineThicknessPx, lines };
  }
}
