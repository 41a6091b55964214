import type { CalendarEventMarkerType } from './CalendarEventMarkerType';

/** What the customer says about a calendar event. */
export interface CalendarEventFields {
  readonly text: string;
  readonly year: number;
  /** 1 to 12. */
  readonly month: number;
  readonly day: number;
  /** A text such as "#ff0000". */
  readonly decoratorColor: string;
  readonly type: CalendarEventMarkerType;
}
