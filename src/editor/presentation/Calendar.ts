import type { CalendarCalculatedData } from '@/editor/kinds/CalendarCalculatedData';
import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import { readFrame } from './componentFrame';

/** The month's grid, which every slide of a calendar shows with its own month. */
export class Calendar implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.CALENDAR;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  hideOnFirstPage = true;
  hideOnLastPage = false;
  /** Only a slide's own copy has them. */
  calendarCalculatedData: CalendarCalculatedData | null = null;

  constructor(private readonly originalJson: BaseCalendarCompData) {
    this.updateFromJson(originalJson);
  }

  updateFromJson(component: BaseCalendarCompData): void {
    const { hideOnFirstPage, hideOnLastPage } = component;
    Object.assign(this, readFrame(component), { hideOnFirstPage, hideOnLastPage });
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
