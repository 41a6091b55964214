import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SlideData } from './SlideData';

/** The slide of a calendar component: one serves every slide, so the customer's choice decides. */
export function getSelectedSlide({ presentation }: EditorSegments): SlideData {
  const slide = presentation.getSelectedSlide();
  if (!slide) throw new Error('Selected slide not found');
  return slide;
}
