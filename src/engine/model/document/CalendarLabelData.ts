import type { EditorSegments } from '@/engine/model/EditorSegments';
import { getSelectedSlide } from './getSelectedSlide';
import type { SlideData } from './SlideData';
import { VarnelLabelData } from './VarnelLabelData';

/** Base of the labels whose text follows the calendar. */
export class CalendarLabelData extends VarnelLabelData {
  static className = 'CalendarLabelData';

  /** Months added to the slide's own. */
  offset = 0;
  hideOnFirstPage = true;
  hideOnLastPage = false;

  getSlide(editorSegments: EditorSegments): SlideData {
    return getSelectedSlide(editorSegments);
  }

  getText(_slideIndex: number, _editorSegments: EditorSegments): string {
    return '';
  }
}
