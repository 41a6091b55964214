import { describe, expect, test } from 'vitest';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { PagesSlideCorrelationsResolver as Resolver } from './PagesSlideCorrelationsResolver';
import { ProjectTypeUtil } from './ProjectTypeUtil';
import { sampleSegments, sampleWorkspace } from './sampleSegments';

const page = { width: 200, height: 300 };
const spread = { splitType: WorkspaceSplit.HORIZONTAL };
const coverWorkspace = sampleWorkspace(page, spread);
const plainBlock = sampleWorkspace(page, spread);
const endPaperBlock = sampleWorkspace(page, { ...spread, endPaper: true });
const joinedBlock = sampleWorkspace(page, { endPaper: true });
const { PHOTOBOOK, CALENDAR, CANVAS, SIMPLE_PRODUCT, PRINTS } = ProductType;

describe('pages and slides', () => {
  const toPages = (segments: EditorSegments, slideCount: number) =>
    Resolver.getPageCountFromSlidesCount(segments.productFamily, segments.project, segments.project.params, slideCount);

  test.each([
    ['a book with end papers', { coverWorkspace, blockWorkspace: endPaperBlock }, [2, 3, 10], [1, 2, 16]],
    ['a book without them', { coverWorkspace, blockWorkspace: plainBlock }, [2, 3, 10], [2, 4, 18]],
    ['a book whose end papers have no half', { coverWorkspace, blockWorkspace: joinedBlock }, [2, 10], [2, 18]],
    ['a block with end papers', { blockWorkspace: endPaperBlock }, [5], [8]],
  ])('of %s match both ways', (_, params, slideCounts, pageCounts) => {
    const book = sampleSegments(params, { pagesPerSlide: 2 });
    expect(slideCounts.map((count) => toPages(book, count))).toEqual(pageCounts);
    expect(pageCounts.map((count) => Resolver.getSlideCountFromPageCount(count, PHOTOBOOK, book))).toEqual(slideCounts);
  });

  test('a cover has no pages, with a block or without', () => {
    expect(toPages(sampleSegments({ coverWorkspace }), 1)).toBe(0);
    expect(toPages(sampleSegments({ coverWorkspace, blockWorkspace: plainBlock }), 1)).toBe(0);
  });

  test('an odd page count gives half a slide, and no page still a slide of the block', () => {
    const book = sampleSegments({ coverWorkspace, blockWorkspace: plainBlock }, { pagesPerSlide: 2 });
    expect([15, 1, 0].map((pages) => Resolver.getSlideCountFromPageCount(pages, PHOTOBOOK, book))).toEqual([8.5, 2, 2]);
  });

  test.each([
    [CALENDAR, 1, 13, 13],
    [CALENDAR, 0, 13, 13],
    [SIMPLE_PRODUCT, 2, 6, 12],
  ])('a %s of %i pages a slide counts only on the way to pages', (productType, pagesPerSlide, slideCount, pages) => {
    const product = sampleSegments({}, { productType, pagesPerSlide, slideCount });
    expect(Resolver.getCurrentPageCount(product)).toBe(pages);
    expect(Resolver.getSlideCountFromPageCount(pages, productType, product)).toBe(pages);
  });

  test('a photobook with neither cover nor block is refused', () => {
    const book = sampleSegments({});
    expect(() => Resolver.getCurrentPageCount(book)).toThrow('Photobook without cover or block workspace');
    expect(() => Resolver.getSlideCountFromPageCount(4, PHOTOBOOK, book)).toThrow(
      'Photobook without cover and block workspace',
    );
  });
});

test('prints have as many pages as copies are ordered', () => {
  const prints = sampleSegments({}, { productType: PRINTS, slideCount: 2 });
  prints.project.params.get(0)!.slideCopiesAF.push(new SlideCopyData('slide0', 3), new SlideCopyData('slide1', 4));
  expect(Resolver.getCurrentPageCount(prints)).toBe(7);
});

test('a cover alone takes its page count from the save, else from the settings', () => {
  const cover = sampleSegments({ coverWorkspace });
  expect(Resolver.getCurrentPageCount(cover)).toBeUndefined();
  cover.project.params.get(0)!.pagesSettings = Object.assign(new PagesSettings(), { pagesInitial: 24 });
  expect(Resolver.getCurrentPageCount(cover)).toBe(24);
  cover.project.projectSave.pageCount = 40;
  expect(Resolver.getCurrentPageCount(cover)).toBe(40);
});

test.each([
  ['with end papers', { coverWorkspace, blockWorkspace: endPaperBlock }, [[0], [1], [2, 3], [4, 5], [6]]],
  ['without end papers', { coverWorkspace, blockWorkspace: plainBlock }, [[0], [1, 2], [3, 4], [5, 6], [7, 8]]],
  ['with end papers and no cover', { blockWorkspace: endPaperBlock }, [[1], [2, 3], [4, 5], [6, 7], [8]]],
])('the pages of a book %s are numbered', (_, params, numbers) => {
  const book = sampleSegments(params, { pagesPerSlide: 2, slideCount: 5 });
  expect(book.presentation.slides.map(({ id }) => Resolver.getPageNumbersForSlide(id, book))).toEqual(numbers);
});

test('without a word on the pages of a slide, each has one', () => {
  const calendar = sampleSegments({}, { productType: CALENDAR, pagesPerSlide: 0, slideCount: 3 });
  const numbers = calendar.presentation.slides.map(({ id }) => Resolver.getPageNumbersForSlide(id, calendar));
  expect(numbers).toEqual([[0], [1], [2]]);
});

test.each([
  [3, ['slide0', 'slide1', 'slide2', 'new', 'new']],
  [7, ['slide0', 'slide1', 'slide2', 'slide3', 'slide4']],
])('a canvas of five pages and %i slides gets five slides', (slideCount, ids) => {
  const workspace = sampleWorkspace(page, { pageCount: 5 });
  const canvas = sampleSegments({ workspace }, { productType: CANVAS, slideCount });
  Resolver.correctSlideCountFromWorkspacePageCount(canvas);
  const known = canvas.presentation.slides.map(({ id }) => (id.startsWith('slide') ? id : 'new'));
  expect(known).toEqual(ids);
});

test('the kind of a project follows from its workspaces', () => {
  const kindsOf = (params: object) => {
    const { project } = sampleSegments(params);
    return [
      ProjectTypeUtil.isStandard(project),
      ProjectTypeUtil.isCoverOnlyBook(project),
      ProjectTypeUtil.isBlockOnlyBook(project),
    ];
  };
  expect(kindsOf({ workspace: plainBlock })).toEqual([true, false, false]);
  expect(kindsOf({ workspace: plainBlock, coverWorkspace })).toEqual([false, true, false]);
  expect(kindsOf({ blockWorkspace: plainBlock })).toEqual([false, false, true]);
  expect(kindsOf({ coverWorkspace, blockWorkspace: plainBlock })).toEqual([false, false, false]);
  expect(() => ProjectTypeUtil.isStandard(null)).toThrow('project data is empty');
});
