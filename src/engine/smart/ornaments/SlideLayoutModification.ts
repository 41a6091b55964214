import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';

/** One step of the editing that collages go through before they are put on their slide. */
export interface SlideLayoutModification {
  /** Changes the collages in place, and the ornaments of their parts. */
  modifySlideLayouts(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void;
}

/** In the order of `themePageContentImageRectsNames`. */
export function getLayoutParts(slideLayoutData: SlideLayoutData): [LayoutPartData, LayoutPartData, LayoutPartData] {
  return [slideLayoutData.primaryLayoutData, slideLayoutData.secondaryLayoutData, slideLayoutData.bothLayoutData];
}

/** Without the captions, which stand before them. */
export function getPhotoSlots({ layoutComponents }: LayoutPartData): ContentImageData[] {
  return (layoutComponents ?? []).filter(
    (component): component is ContentImageData => component.type === SlideCompType.CONTENT_IMAGE,
  );
}
