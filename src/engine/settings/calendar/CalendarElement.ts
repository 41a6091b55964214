import type { PointLike, RectLike } from '@/engine/base/geometryTypes';
import type { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { TextAlign } from '@/engine/constants/TextAlign';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';

interface PlacedElement {
  /** In pixels of the page, from the calendar's top-left corner. */
  realSizeRectPx: RectLike;
  rotationDeg: number;
}

export type CalendarTextType =
  | typeof CalendarElementsTypes.NAME_DAYS
  | typeof CalendarElementsTypes.WEEK_DAY_NAMES
  | typeof CalendarElementsTypes.DAY_NUMBERS;

/** A day's number, the name of a week day, or the names that stand on a day. */
export interface CalendarTextElement extends PlacedElement {
  type: CalendarTextType;
  text: string;
  fontFace: string;
  /** In points. */
  fontSize: number;
  bold: boolean;
  italic: boolean;
  /** A text such as "#ff0000". */
  color: string;
  textAlign: TextAlign;
  userCelebration: UserCelebrationData | null;
  /** Noon in UTC, which is the same day almost everywhere. Headings have none. */
  date: Date | null;
}

/** From one point to another, in fractions of the grid. */
export interface CalendarGridLine {
  beginRl: PointLike;
  endRl: PointLike;
}

export interface CalendarGridElement extends PlacedElement {
  type: typeof CalendarElementsTypes.GRID;
  color: string;
  lineThicknessPx: number;
  lines: CalendarGridLine[];
}

export type CalendarElement = CalendarTextElement | CalendarGridElement;
