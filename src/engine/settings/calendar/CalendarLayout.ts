import type { AFSize } from '@/engine/base/AFSize';
import type { RectLike } from '@/engine/base/geometryTypes';
import type { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { TextAlign } from '@/engine/constants/TextAlign';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

interface PlacedElement {
  /** In pixels of the page, from the page's corner. */
  realSizeRectPx: RectLike;
  rotationDeg: number;
}

/** A day's number, the name of a week day, or what is written on a day. */
export interface CalendarTextElement extends PlacedElement {
  type:
    | typeof CalendarElementsTypes.NAME_DAYS
    | typeof CalendarElementsTypes.WEEK_DAY_NAMES
    | typeof CalendarElementsTypes.DAY_NUMBERS;
  text: string;
  fontFace: string;
  /** In points. */
  fontSize: number;
  bold: boolean;
  italic: boolean;
  color: number | string;
  textAlign: TextAlign;
  userCelebration: UserCelebrationData | null;
  date: Date | null;
}

/** The lines between the days. */
export interface CalendarGridElement extends PlacedElement {
  type: typeof CalendarElementsTypes.GRID;
  color: number | string;
  lineThicknessPx: number;
  /** From the corner of the element's own rectangle, in pixels. */
  lines: { x1: number; y1: number; x2: number; y2: number }[];
}

export type CalendarElement = CalendarTextElement | CalendarGridElement;

/** Places the texts and lines of a calendar on a page of the given size in pixels. */
export interface CalendarLayout {
  calculateElements(
    slideIndex: number,
    pageSizePx: AFSize,
    calendar: BaseCalendarCompData,
    editorSegments: EditorSegments,
  ): { elements: CalendarElement[] };
}
