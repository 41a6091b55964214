import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CalendarLabelData } from './CalendarLabelData';

export class CalendarYearLabelData extends CalendarLabelData {
  static className = 'CalendarYearLabelData';

  constructor() {
    super();
    this.type = SlideCompType.CALENDAR_YEAR_LABEL;
  }

  isEmpty(): boolean {
    return false;
  }

  getText(slideIndex: number, editorSegments: EditorSegments): string {
    return CalendarUtil.getYearName(slideIndex, this.offset, editorSegments);
  }
}
