import { AFDataObject } from '@/engine/base/AFDataObject';
import type { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import type { ResizeDirection } from '@/engine/constants/ResizeDirection';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';

/** What a change of a layout makes stale. */
export interface LayoutInvalidation {
  preview: boolean;
  downloadQueue: boolean;
}

/** How the days of a calendar are arranged. */
export class CalendarLayoutData extends AFDataObject {
  static className = 'CalendarLayoutData';

  weekDayNamesVerticalAlign: VerticalAlign = VerticalAlign.TOP;
  numbersVerticalAlign: VerticalAlign = VerticalAlign.TOP;
  nameDaysVerticalAlign: VerticalAlign = VerticalAlign.TOP;
  type: CalendarLayoutType | undefined = undefined;

  constructor(type?: CalendarLayoutType) {
    super();
    this.type = type;
  }

  getWhatInvalidatesPropertyChange(_propertyName: string): LayoutInvalidation {
    return { preview: true, downloadQueue: true };
  }

  getWhatResizeChange(_direction: ResizeDirection): LayoutInvalidation {
    return { preview: true, downloadQueue: true };
  }
}
