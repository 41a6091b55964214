import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CalendarLabelData } from './CalendarLabelData';

export class CalendarMonthLabelData extends CalendarLabelData {
  static className = 'CalendarMonthLabelData';

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_MONTH_LABEL;
  }

  isEmpty(): boolean {
    return false;
  }

  getText(slideIndex: number, editorSegments: EditorSegments): string {
    return CalendarUtil.getMonthName(slideIndex, this.offset, editorSegments) ?? '';
  }
}
