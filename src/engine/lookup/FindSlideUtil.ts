import type { PresentationModel } from '@/engine/model/document/PresentationModel';

/** A slide's id or its index. Every operation of the engine takes either. */
export type SlideReference = string | number;

export class FindSlideUtil {
  /** An index comes back as it is, without a look at the slides. */
  static getSlideIndex(slide: SlideReference, presentation: PresentationModel): number {
    return typeof slide === 'string' ? presentation.slides.findIndex(slide) : slide;
  }

  /** An id comes back as it is, without a look at the slides. Nothing for an index outside them. */
  static getSlideId(slide: SlideReference, presentation: PresentationModel): string | undefined {
    return typeof slide === 'string' ? slide : presentation.slides.get(slide)?.id;
  }
}
