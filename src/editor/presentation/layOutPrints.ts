import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import { SinglePhotoSlideCropActions } from '@/engine/operations/components/SinglePhotoSlideCropActions';
import { SinglePhotoSlideCropType } from '@/engine/operations/components/SinglePhotoSlideCropType';
import { SinglePhotoSlideCropUtil } from '@/engine/operations/components/SinglePhotoSlideCropUtil';
import { AutoScaleSlideActions } from '@/engine/operations/scaling/AutoScaleSlideActions';
import type { Slide } from './Slide';

/** By the style of each print: the frame round its photo, the colour of the paper, and the crop that fills the frame. */
export function layOutPrints(prints: readonly Slide[], segments: EditorSegments): void {
  for (const print of prints) {
    const document = segments.presentation.getSlide(print.id)!;
    for (const slot of document.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE)) {
      SinglePhotoSlideCropActions.applyCropOnNewOrResetImage(slot, null, segments);
    }
    showAgain(print, document);
  }
}

/** Copies of a theme's template have the size of the page that it fits, which need not be that of the print. */
export function fitPrints(prints: readonly Slide[], segments: EditorSegments): void {
  for (const print of prints) {
    const document = segments.presentation.getSlide(print.id)!;
    AutoScaleSlideActions.scaleToPage(document, segments);
    showAgain(print, document);
  }
}

function showAgain(print: Slide, document: SlideData): void {
  print.updateFromJSON(document);
  for (const slot of print.imageSlots) if (slot.photo) slot.updateSource(slot.photo.id);
}

export function showsWholePhoto(print: Slide, segments: EditorSegments): boolean {
  const document = segments.presentation.getSlide(print.id)!;
  return SinglePhotoSlideCropUtil.getCropType(document, segments) === SinglePhotoSlideCropType.PHOTO_FIT_TO_PRINT;
}
