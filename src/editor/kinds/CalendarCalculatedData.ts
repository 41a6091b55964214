import type { RectRecord } from '@/common/Rect';
import type { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';

/** A text of a calendar. Lengths are in print pixels, from the calendar's top-left corner. */
export interface CalendarLabelElementData extends RectRecord {
  /** In degrees, about the label's top-left corner. */
  readonly rotationDeg?: number;
  readonly text: string;
  readonly fontFace: string;
  /** In points. */
  readonly fontSize: number;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly color: string;
  readonly textAlign: string;
  /** The same as `textAlign`. */
  readonly justifyContent: string;
  /** Set when the label stands for an event of the customer's. */
  readonly userCelebration?: object | null;
  /** The day that the label belongs to. */
  readonly date?: Date | null;
}

/** From one point to another, in fractions of the grid. */
export interface CalendarGridLine {
  readonly beginRl: { readonly x: number; readonly y: number };
  readonly endRl: { readonly x: number; readonly y: number };
}

export interface CalendarGridElementData extends RectRecord {
  readonly rotationDeg?: number;
  readonly color: string;
  readonly lineThicknessPx: number;
  readonly lines: readonly CalendarGridLine[];
}

export type CalendarElement =
  | {
      readonly type:
        | typeof CalendarElementsTypes.NAME_DAYS
        | typeof CalendarElementsTypes.WEEK_DAY_NAMES
        | typeof CalendarElementsTypes.DAY_NUMBERS;
      readonly elementData: CalendarLabelElementData;
    }
  | { readonly type: typeof CalendarElementsTypes.GRID; readonly elementData: CalendarGridElementData };

/** A month as it is laid out for one slide; later elements lie over earlier ones. */
export interface CalendarCalculatedData {
  readonly calendarElements: readonly CalendarElement[];
}
