import { describe, expect, test } from 'vitest';
import { AFRect } from '@/engine/base/AFRect';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import { SlotAndPhotoStacking, SlotAndPhotoStackingMode } from '@/engine/smart/records/SlotAndPhotoStacking';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { ThemePageErrorCalculator } from './ThemePageErrorCalculator';
import { ThemePageErrorCalculatorWeights } from './ThemePageErrorCalculatorWeights';

const stacking = new SlotAndPhotoStacking(SlotAndPhotoStackingMode.BY_PHOTO_CHRONOLOGY);
const workspacePage = Object.assign(new WorkspacePageData(), { contentRectMM: new AFRect(0, 0, 400, 200) });

/** Photos of 3:2, or square ones. */
const createPhotos = (shapes: string, fields: Partial<ClusterBuildPhoto> = {}): ClusterBuildPhoto[] =>
  Array.from(shapes, (shape, seqIdx) => {
    const size = { width: shape === 'l' ? 300 : 200, height: 200 };
    return { id: `p${seqIdx}`, name: '', size, seqIdx, score: 0, ...fields };
  });

/** A half of a spread with so many square slots, or with room for a collage of six photos. */
function half(slotCount: number | 'collage'): ContentImagesBoundingRect {
  const isFixedImagesCount = slotCount !== 'collage';
  const contentImages = Array.from({ length: isFixedImagesCount ? slotCount : 0 }, (_, index) =>
    Object.assign(new ContentImageData(), { width: 0.1, height: 0.2, y: index / 10 }),
  );
  const rect = { x: 0, y: 0, width: 0.5, height: 1 };
  return {
    isFixedImagesCount,
    contentImages,
    rect,
    wholeRect: rect,
    dynamicLayoutMarginMM: 10,
  } as unknown as ContentImagesBoundingRect;
}

const createPage = (fields: Partial<ThemePageInfo> = {}): ThemePageInfo =>
  ({
    sequenceIdx: 3,
    pageType: ThemePageType.PAGE,
    primaryWorkspaceContentImagesRect: null,
    secondaryWorkspaceContentImagesRect: null,
    bothWorkspaceContentImagesRect: null,
    ...fields,
  }) as ThemePageInfo;

const spread = (primary: number | 'collage', secondary: number | 'collage') =>
  createPage({
    primaryWorkspaceContentImagesRect: half(primary),
    secondaryWorkspaceContentImagesRect: half(secondary),
  });

function rate(page: ThemePageInfo, photos = createPhotos('ss'), { used = [] as number[], all = [page] } = {}) {
  const calculator = new ThemePageErrorCalculator(new ThemePageErrorCalculatorWeights());
  used.forEach((sequenceIdx) => calculator.addUsedThemePageId(createPage({ sequenceIdx })));
  return calculator.calculateError(page, photos, 6, stacking, all, workspacePage);
}

describe('a theme page', () => {
  test.each([
    [[], 4, 0, 0],
    [[3], 4, 0, 0.1],
    [[3], 9, 0, 0.6],
    [[3], 2, 0, 0.9],
    [[3], 3, 1, 1],
    [[2, 3], 2, 0.5, 0.9],
  ])('after pages %j costs page %d %d for the repetition and %d for the leap', (used, sequenceIdx, repeated, leap) => {
    const page = createPage({ sequenceIdx });
    const errors = rate(page, undefined, { used, all: Array.from({ length: 10 }, () => page) });
    expect(errors.repeatedLayoutError.error).toBe(repeated);
    expect(errors.sequenceOrderError.error).toBeCloseTo(leap);
    expect(errors.totalError).toBeCloseTo(repeated + leap / 2 + errors.fixedWorkspaceError.error + 1);
  });

  test.each([
    ['two designed halves', spread(1, 1), 0.2],
    ['a designed half and a collage', spread(1, 'collage'), 0.35],
    ['two collages', spread('collage', 'collage'), 0.5],
    ['one designed half', createPage({ secondaryWorkspaceContentImagesRect: half(1) }), 0.8],
    ['one collage', createPage({ primaryWorkspaceContentImagesRect: half('collage') }), 0.95],
    ['a designed spread', createPage({ bothWorkspaceContentImagesRect: half(1) }), 0.25],
    ['no photos', createPage(), 0.7],
  ])('with %s', (_, page, error) => {
    expect(rate(page).fixedWorkspaceError.error).toBeCloseTo(error);
  });

  test('is the worse, the more photos it leaves out, above all good ones', () => {
    const page = createPage({ primaryWorkspaceContentImagesRect: half('collage') });
    expect(rate(page, createPhotos('ssssssss')).rejectedPhotosCountError.error).toBe(0.25);
    expect(rate(page, createPhotos('ssssss')).rejectedPhotosCountError.error).toBe(0);
    const scoring = (score: number, itemScore?: number) =>
      rate(page, createPhotos('ssssssss', { score, itemScore })).photosScoringError.error;
    expect([scoring(76, 1), scoring(75, 1), scoring(50, 1), scoring(76)]).toEqual([1, 0.5, 0, 0]);
  });

  test('should crop little: the left slots the first photos, the right ones the last', () => {
    const crop = (1 - 2 / 3) ** 2;
    expect(rate(spread(2, 1), createPhotos('lss')).ratioAndCropError.error).toBeCloseTo(crop);
    expect(rate(spread(1, 'collage'), createPhotos('sll')).ratioAndCropError.error).toBe(0);
    expect(rate(spread('collage', 1), createPhotos('sll')).ratioAndCropError.error).toBeCloseTo(crop);
  });
});
