import type { CalendarCalculatedData } from '@/editor/kinds/CalendarCalculatedData';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import { PlacedComponent } from './PlacedComponent';

/** The month's grid, which every slide of a calendar shows with its own month. */
export class Calendar extends PlacedComponent<BaseCalendarCompData> {
  readonly type = SlideComponentType.CALENDAR;
  hideOnFirstPage = true;
  hideOnLastPage = false;
  /** Only a slide's own copy has them. */
  calendarCalculatedData: CalendarCalculatedData | null = null;

  constructor(originalJson: BaseCalendarCompData) {
    super(originalJson);
    this.updateFromJson(originalJson);
  }

  updateFromJson(component: BaseCalendarCompData): void {
    const { hideOnFirstPage, hideOnLastPage } = component;
    this.readFrame(component);
    Object.assign(this, { hideOnFirstPage, hideOnLastPage });
  }

  /** Unchanged: the engine lays the grid out anew each time. */
  toServerJSON(): BaseCalendarCompData {
    return this.originalJson;
  }

  /** A copy for one slide, which gets that slide's month. */
  uiMirroring(): Calendar {
    return new Calendar(this.originalJson);
  }
}
