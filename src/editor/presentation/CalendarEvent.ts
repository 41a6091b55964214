/*
 * Holds an editable, observable copy of a calendar event's fields. The constructor reads them from
 * the event's document, update replaces all six at once, and toServerJSON puts them back into that
 * same document. Until then the document keeps the old values, so views have to read the fields
 * here.
 */
import { makeAutoObservable } from 'mobx';
import type { CalendarEventFields } from '@/editor/kinds/CalendarEventFields';
import type { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';

/** An event that the customer put into the calendar. */
export class CalendarEvent implements CalendarEventFields {
  text: string;
  year: number;
  /** 1 to 12. */
  month: number;
  day: number;
  decoratorColor: string;
  type: CalendarEventMarkerType;

  constructor(
    private readonly originalJson: UserCelebrationData,
    readonly isUserEvent: boolean,
  ) {
    this.text = originalJson.text;
    this.year = originalJson.year;
    this.month = originalJson.month;
    this.day = originalJson.day;
    this.decoratorColor = originalJson.decoratorColor;
    this.type = originalJson.type as CalendarEventMarkerType;
    makeAutoObservable<this, 'originalJson'>(this, { originalJson: false, isUserEvent: false });
  }

  get id(): string {
    return this.originalJson.id;
  }

  /** The event's day in local time. */
  get date(): Date {
    // Date counts months from 0, so month 12 has to go in as 11.
    return new Date(this.year, this.month - 1, this.day);
  }

  update({ text, year, month, day, decoratorColor, type }: CalendarEventFields): void {
    Object.assign(this, { text, year, month, day, decoratorColor, type });
  }

  toServerJSON(): UserCelebrationData {
    const { text, year, month, day, decoratorColor, type } = this;
    // Writes into the original object, so whatever else it holds, such as its id, is kept.
    return Object.assign(this.originalJson, { text, year, month, day, decoratorColor, type });
  }
}
