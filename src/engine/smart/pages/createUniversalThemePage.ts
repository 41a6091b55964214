/*
 * Derives a theme page that keeps the type, split and sequence place of a base page but none of
 * its components or designed slots. createRects settles which areas the page has, and
 * createEmptyRect makes each one a collage over its whole part. The photo statistics are computed
 * from these new areas, not taken from the base, since an open area needs only one photo.
 */
import { BindUtil } from '@/engine/base/BindUtil';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import type {
  ContentImagesBoundingRect,
  SlideContentImagesBoundingRects,
} from '@/engine/smart/records/ContentImagesBoundingRect';
import { ThemePageCreationSourceType, type ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { DynamicLayoutSpacing } from './ThemePageDynamicLayoutMarginAndPaddingCalculator';
import { getSlideContentImagesBoundingRectsStatistics } from './themePageRects';

type Shape = Pick<
  ContentImagesBoundingRect,
  'wholeRect' | 'isEndPaper' | 'workspacePart' | 'workspaceSplit' | 'hasVarnelLabel'
>;

const WHOLE_SLIDE: Shape = {
  wholeRect: new Rect(0, 0, 1, 1),
  isEndPaper: false,
  workspacePart: null,
  workspaceSplit: null,
  hasVarnelLabel: false,
};

/** A page with the background and the parts of another one, each of them free for a collage. */
export function createUniversalThemePage(
  base: ThemePageInfo,
  photosCount: number,
  spacing: DynamicLayoutSpacing,
): ThemePageInfo {
  const slide = BindUtil.cloneAFDataObject(base.slide);
  // This has to run on the clone: the components of `base.slide` still belong to the base page.
  slide.components.clear();
  const rects = createRects(base, photosCount, spacing);
  return {
    id: ObjectUtil.generateId(),
    creationSource: {
      creationSourceType: ThemePageCreationSourceType.FROM_THEME_PAGE,
      baseThemePageId: base.id,
    },
    pageType: base.pageType,
    workspaceSplit: base.workspaceSplit,
    slide,
    ...getSlideContentImagesBoundingRectsStatistics(rects),
    primaryWorkspaceContentImagesRect: rects.primary,
    secondaryWorkspaceContentImagesRect: rects.secondary,
    bothWorkspaceContentImagesRect: rects.both,
    sequenceIdx: base.sequenceIdx,
  };
}

function createRects(
  base: ThemePageInfo,
  photosCount: number,
  spacing: DynamicLayoutSpacing,
): SlideContentImagesBoundingRects {
  const {
    primaryWorkspaceContentImagesRect: primary,
    secondaryWorkspaceContentImagesRect: secondary,
    bothWorkspaceContentImagesRect: both,
  } = base;
  // One photo can't be shared out over two pages.
  if (photosCount === 1 && primary && secondary) {
    // Two open halves need a photo each, so the statistics would ask for at least 2. One area over
    // the whole slide brings that down to 1. A page with a single half keeps that half.
    return { primary: null, secondary: null, both: createEmptyRect(WHOLE_SLIDE, spacing) };
  }
  // An absent area stays null, so an end paper gets no collage.
  return {
    primary: primary && createEmptyRect(primary, spacing),
    secondary: secondary && createEmptyRect(secondary, spacing),
    both: both && createEmptyRect(both, spacing),
  };
}

function createEmptyRect(shape: Shape, { marginMM, photosGapMM }: DynamicLayoutSpacing): ContentImagesBoundingRect {
  const { wholeRect, isEndPaper, workspacePart, workspaceSplit, hasVarnelLabel } = shape;
  // `rect` covers the whole part, even where the base left its photos less room. Separate clones
  // keep a later change of `rect` from reaching `wholeRect`, the base page or WHOLE_SLIDE.
  return {
    rect: RectUtil.clone(wholeRect),
    wholeRect: RectUtil.clone(wholeRect),
    isFixedImagesCount: false,
    isEndPaper,
    contentImages: [],
    otherComponents: [],
    sharedComponents: [],
    contentImagesOrnaments: [],
    contentImageOrnamentToUse: null,
    dynamicLayoutMarginMM: marginMM,
    dynamicLayoutPhotosGapMM: photosGapMM,
    imagesRotationInfo: null,
    workspacePart,
    workspaceSplit,
    firstContentImageIndex: null,
    hasVarnelLabel,
  };
}
