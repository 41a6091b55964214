import { describe, expect, test } from 'vitest';
import { AFRect } from '@/engine/base/AFRect';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { QuantizedSpine, WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { CoverWorkspacePageData } from './CoverWorkspacePageData';
import { type PageFields, sampleSegments, sampleWorkspace } from './sampleSegments';
import { SpineUtil } from './SpineUtil';
import { WorkspaceDimensionsUtil } from './WorkspaceDimensionsUtil';

const spread = { splitType: WorkspaceSplit.HORIZONTAL };
const blockWorkspace = sampleWorkspace({ width: 200, height: 300 }, spread);

function book(cover: PageFields, slideCount = 21) {
  const coverWorkspace = sampleWorkspace({ width: 200, height: 300, ...cover }, spread);
  return sampleSegments({ coverWorkspace, blockWorkspace }, { slideCount, pagesPerSlide: 2 });
}

/** As the project's set-up does it. */
function prepareCover(segments: ReturnType<typeof book>): CoverWorkspacePageData {
  const { pages, splitType } = segments.project.coverWorkspace!;
  const cover = new CoverWorkspacePageData((appModels) => SpineUtil.calculateCoverSpineWidthMM(false, appModels));
  cover.fillWithWorkspacePageData(pages.get(0)!);
  pages.set(0, cover);
  cover.initSizeRectWithAppModels(splitType, segments);
  return cover;
}

const stepped: QuantizedSpine[] = [
  { pagesFrom: 10, pagesTo: 20, width: 5 },
  { pagesFrom: 21, pagesTo: 40, width: 8 },
];

describe('the spine', () => {
  test.each([
    ['grows with the block', { spineType: 'dynamic', thickness: 0.1, spineWidthOffset: 3 }, 5],
    ['is fixed', { spineType: 'fixed', thickness: 0.1, spineWidthOffset: 3 }, 3],
    ['is fixed for want of a known type', { spineType: 'spiral', thickness: 0.1, spineWidthOffset: 3 }, 3],
    ['comes from a table', { spineType: 'quantized', quantizedSpines: stepped }, 8],
  ])('%s', (_, page, width) => {
    expect(SpineUtil.calculateCoverSpineWidthMM(false, book(page))).toBeCloseTo(width, 12);
    expect(SpineUtil.calculateCoverSpineWidthMM(true, book(page))).toBe(20);
  });

  test.each([
    [4, { pagesFrom: 41, pagesTo: null, width: 11 }, 5],
    [30, { pagesFrom: 41, pagesTo: null, width: 11 }, 8],
    [500, { pagesFrom: 41, pagesTo: null, width: 11 }, 11],
    [500, { pagesFrom: 41, pagesTo: 60, width: 11 }, 11],
    // Between two ranges the book is still as thick as the one before.
    [45, { pagesFrom: 50, pagesTo: 60, width: 11 }, 8],
    [55, { pagesFrom: 50, pagesTo: 0, width: 11 }, 11],
  ])('for %i pages is the nearest in the table', (pageCount, last, width) => {
    const page = { quantizedSpines: new BindArray([...stepped, last]) } as WorkspacePageData;
    expect(SpineUtil.calculateQuantizedSpineWidthMM(page, pageCount)).toBe(width);
  });

  test('needs a table with an entry', () => {
    expect(() => SpineUtil.calculateCoverSpineWidthMM(false, book({ spineType: 'quantized' }))).toThrow(
      'no quantized spine for 40 pages',
    );
  });

  test.each([
    [40, 5],
    [1, 3.1],
  ])('of a cover alone is that of a block of %i pages', (pageCount, width) => {
    const coverWorkspace = sampleWorkspace({ spineType: 'dynamic', thickness: 0.1, spineWidthOffset: 3 }, spread);
    const cover = sampleSegments({ coverWorkspace }, { pagesPerSlide: 2 });
    cover.project.projectSave.pageCount = pageCount;
    expect(SpineUtil.calculateCoverSpineWidthMM(false, cover)).toBeCloseTo(width, 12);
  });
});

test('the current width counts as 0 until the cover knows its spine, and then follows the slides', () => {
  const segments = book({ spineType: 'dynamic', thickness: 0.1, spineWidthOffset: 3 });
  expect(SpineUtil.getCurrentCoverSpineWidthMM(segments.project)).toBe(0);
  prepareCover(segments);
  expect(SpineUtil.getCurrentCoverSpineWidthMM(segments.project)).toBeCloseTo(5, 12);
  segments.presentation.slides.splice(11, 10);
  SpineUtil.recalculateSpineSize(segments);
  expect(SpineUtil.getCurrentCoverSpineWidthMM(segments.project)).toBeCloseTo(4, 12);
  // 4 mm at 254 dpi
  expect(SpineUtil.getCurrentCoverSpineWidthPX(254, segments)).toBeCloseTo(40, 5);

  segments.productFamily.productType = ProductType.CALENDAR;
  segments.presentation.slides.clear();
  SpineUtil.recalculateSpineSize(segments);
  expect(SpineUtil.getCurrentCoverSpineWidthMM(segments.project)).toBeCloseTo(4, 12);
});

test('a cover page is written as the plain page that it was made from, and copied as a cover page', () => {
  const segments = book({ spineType: 'fixed', spineWidthOffset: 7 });
  const plain = JSON.stringify(segments.project.coverWorkspace);
  const cover = prepareCover(segments);
  expect(JSON.stringify(segments.project.coverWorkspace)).toBe(plain);

  const copy = BindUtil.cloneAFDataObject(segments.project.coverWorkspace!).pages.get(0) as CoverWorkspacePageData;
  copy.spineWidthOffset = 9;
  copy.calculateSpineWidthMM = () => 9;
  copy.initSizeRectWithAppModels(WorkspaceSplit.HORIZONTAL, segments);
  expect([copy.currentSpineWidthMM, cover.currentSpineWidthMM]).toEqual([9, 7]);
});

test('a document that names a cover page gets one without a spine', () => {
  const segments = book({});
  prepareCover(segments);
  const page = BindUtil.initDeserializedObject<CoverWorkspacePageData>({ __type: 'CoverWorkspacePageData', width: 7 });
  page.initSizeRectWithAppModels(WorkspaceSplit.HORIZONTAL, segments);
  expect(page).toMatchObject({ currentSpineWidthMM: 0, contentRectMM: { width: 14 } });
});

test('the width before a change comes from the old project, else from the slide, else from the new project', () => {
  const segments = book({ spineType: 'fixed', spineWidthOffset: 7 });
  prepareCover(segments);
  const before = book({ spineType: 'fixed', spineWidthOffset: 4 });
  expect(SpineUtil.getProperPreviousSpineWidthMM(before, segments)).toBe(7);
  segments.presentation.slides.get(0)!.workspaceSpineWidthMM = 6;
  expect(SpineUtil.getProperPreviousSpineWidthMM(null, segments)).toBe(6);
  before.project.id = 'before';
  expect(SpineUtil.getProperPreviousSpineWidthMM(before, segments)).toBe(4);
});

test('a slide knows the page sizes that it was laid out for', () => {
  const segments = book({ spineType: 'fixed', spineWidthOffset: 7 });
  const cover = prepareCover(segments);
  const slide = segments.presentation.slides.get(0)!;
  const compare = (project?: typeof segments.project) =>
    WorkspaceDimensionsUtil.getOldAndNewWorkspaceDimensions(0, slide, project, segments);

  expect(compare()).toEqual({
    oldDimensions: { bleedBoxMM: null, contentRectMM: null },
    newDimensions: { bleedBoxMM: cover.bleedBoxMM, contentRectMM: new AFRect(0, 0, 400, 300), spineWidthMM: 7 },
  });
  slide.workspaceTrimBoxMM = new AFRect(0, 0, 500, 250);
  slide.workspaceSpineWidthMM = 0;
  expect(compare().oldDimensions).toMatchObject({ contentRectMM: { width: 500 }, spineWidthMM: 0 });
  expect(compare().oldDimensions?.contentRectMM).not.toBe(slide.workspaceTrimBoxMM);
  expect(compare(book({ width: 100 }).project).oldDimensions).toMatchObject({ contentRectMM: { width: 200 } });
});
