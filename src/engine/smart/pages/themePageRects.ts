/*
 * Adapts the photo areas of a slide to the type of its theme page and sums up how many photos they
 * need. The two modify functions change the given rects in place and return the same object.
 * Statistics belong after them, because opening an empty area raises its count from 0 to 1.
 */
import type {
  ContentImagesBoundingRect,
  SlideContentImagesBoundingRects,
} from '@/engine/smart/records/ContentImagesBoundingRect';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { SIGNIFICANT_TYPES } from './ContentImagesBoundingRectCreatorOptions';

/** The outer page of the first and of the last slide is an end paper, which takes no photos. */
export function modifySlideContentImagesBoundingRectsByThemePageType(
  rects: SlideContentImagesBoundingRects,
  pageType: ThemePageType,
): SlideContentImagesBoundingRects {
  if (pageType === ThemePageType.FIRST_END_PAGE) rects.primary = null;
  if (pageType === ThemePageType.LAST_END_PAGE) rects.secondary = null;
  return rects;
}

/** Lets a collage fill what a designer left empty. One empty page beside a designed one is meant to stay so. */
export function modifyEmptyFixedSlidesToFullPageCollages(
  rects: SlideContentImagesBoundingRects,
  pageType: ThemePageType,
): SlideContentImagesBoundingRects {
  const { primary, secondary, both } = rects;
  switch (pageType) {
    case ThemePageType.PAGE:
      // Halves are opened only together, when neither has a slot. Other components don't matter
      // here, unlike on the end pages.
      if (isEmptyAndFixed(both)) {
        both.isFixedImagesCount = false;
      } else if (isEmptyAndFixed(primary) && isEmptyAndFixed(secondary)) {
        primary.isFixedImagesCount = false;
        secondary.isFixedImagesCount = false;
      }
      break;
    case ThemePageType.FIRST_END_PAGE:
      // The other half is an end paper, so there is no designed page to compare with. Instead, a
      // component of a significant type keeps the empty half fixed.
      openUnlessDecorated(secondary);
      break;
    case ThemePageType.LAST_END_PAGE:
      openUnlessDecorated(primary);
      break;
    case ThemePageType.COVER:
  }
  return rects;
}

function canOverrideContentImagesBoundingRect({ otherComponents }: ContentImagesBoundingRect): boolean {
  return !otherComponents.some(({ type }) => SIGNIFICANT_TYPES.includes(type));
}

/** A collage takes one photo at least. */
export function getSlideContentImagesBoundingRectsStatistics({
  primary,
  secondary,
  both,
}: SlideContentImagesBoundingRects): { isFixedImageCount: boolean; imageCountFrom: number } {
  // With `both` set the halves are ignored. Without any area, `every` gives true and the sum is 0.
  const areas = (both ? [both] : [primary, secondary]).filter((rect) => rect !== null);
  // Three fixed slots beside a collage need 3 + 1 = 4 photos, and the page as a whole isn't fixed.
  return {
    isFixedImageCount: areas.every(({ isFixedImagesCount }) => isFixedImagesCount),
    imageCountFrom: areas.reduce((sum, rect) => sum + (rect.isFixedImagesCount ? rect.contentImages.length : 1), 0),
  };
}

function isEmptyAndFixed(rect: ContentImagesBoundingRect | null): rect is ContentImagesBoundingRect {
  return rect !== null && rect.isFixedImagesCount && rect.contentImages.length === 0;
}

function openUnlessDecorated(rect: ContentImagesBoundingRect | null): void {
  if (isEmptyAndFixed(rect) && canOverrideContentImagesBoundingRect(rect)) rect.isFixedImagesCount = false;
}
