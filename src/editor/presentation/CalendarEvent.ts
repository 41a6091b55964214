import type { CalendarEventFields } from '@/editor/kinds/CalendarEventFields';
import type { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';

/** An event that the customer put into the calendar. */
export class CalendarEvent implements CalendarEventFields {
  text = '';
  year = 0;
  /** 1 to 12. */
  month = 1;
  day = 1;
  decoratorColor = '';
  type: CalendarEventMarkerType = 'other';

  constructor(
    _originalJson: UserCelebrationData,
    readonly isUserEvent: boolean,
  ) {}

  /** The event's day in local time. */
  get date(): Date {
    return notBuilt();
  }

  update(fields: CalendarEventFields): void {
    notBuilt(fields);
  }

  toServerJSON(): UserCelebrationData {
    return notBuilt();
  }
}
