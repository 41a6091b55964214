import type { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { CalendarGridRecord, CalendarLabelRecord } from '@/engine/operations/calendar/YolCalendarElements';
import type { CalendarTextType } from '@/engine/settings/calendar/CalendarElement';

export type { CalendarGridLine } from '@/engine/settings/calendar/CalendarElement';

/** A text of a calendar. Lengths are in print pixels, from the calendar's top-left corner. */
export type CalendarLabelElementData = Readonly<CalendarLabelRecord>;

export type CalendarGridElementData = Readonly<CalendarGridRecord>;

export type CalendarElement =
  | { readonly type: CalendarTextType; readonly elementData: CalendarLabelElementData }
  | { readonly type: typeof CalendarElementsTypes.GRID; readonly elementData: CalendarGridElementData };

/** A month as it is laid out for one slide; later elements lie over earlier ones. */
export interface CalendarCalculatedData {
  readonly calendarElements: readonly CalendarElement[];
}
