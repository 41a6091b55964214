/*
 * Checks how a project's page range decides its slide counts and which slides may be added or
 * removed. Small books, calendars and other products are built from sample data, then passed to
 * the resolver, which works with the range and its steps, and to the slide policy, which answers
 * for a single slide. Ranges are given in pages and most answers in slides, so with two pages a
 * slide 24 pages mean 12 slides. The tests share only the global settings, which are renewed after
 * each one.
 */
import { afterEach, expect, test } from 'vitest';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { AdditionalPagesMultiplierResolver as Resolver } from './AdditionalPagesMultiplierResolver';
import { SlidePolicyUtil } from './SlidePolicyUtil';

// One test below switches a flag on in the global settings; without a fresh object the flag would
// leak into the tests after it.
afterEach(() => {
  SM.settings = new VarnelSettings();
});

type Range = [from: number, initial: number, to: number, step: number];

const workspace = (fields: Partial<Omit<WorkspaceData, 'pages'>> = {}) =>
  sampleWorkspace({ width: 200, height: 200 }, { splitType: 'split_h', allowMoreSlidesThanPages: true, ...fields });

/** A book without a cover, of two pages a slide. */
function bookOf(slideCount: number, range: Range | null, endPaper = false): EditorSegments {
  const [pagesFrom, pagesInitial, pagesTo, additionalPagesMultiplier] = range ?? [];
  const settings = { pagesFrom, pagesInitial, pagesTo, additionalPagesMultiplier };
  // A null range stays null here, which gives the project no page settings at all rather than
  // settings with undefined fields.
  const pagesSettings = range && Object.assign(new PagesSettings(), settings);
  return sampleSegments({ blockWorkspace: workspace({ endPaper }), pagesSettings }, { slideCount, pagesPerSlide: 2 });
}

// In the first row the step of 6 leads from 20 to 26, past the initial 24, so counting goes on
// from 24 with 30 and 36, and 42 exceeds 40. In the second row the odd counts from 21 to 27 would
// leave half a slide and drop out.
test.each<[rule: string, range: Range, counts: number[]]>([
  ['the steps start anew at the initial count', [20, 24, 40, 6], [20, 24, 30, 36]],
  ['only whole slides count', [21, 21, 27, 1], [22, 24, 26]],
  ['a step below 1 counts as 1', [20, 20, 24, 0], [20, 22, 24]],
  ['no step counts as 1', [20, 20, 22, Number.NaN], [20, 22]],
])('allowed page counts: %s', (_rule, range, counts) => {
  expect(Resolver.getAvailablePagesConfiguration(bookOf(10, range))).toEqual(counts);
});

// The allowed pages 20, 24, 30 and 36 make 10, 12, 15 and 18 slides. A wanted number is raised to
// the next of these, so 13 becomes 15; 9 is lifted to the minimum, and 30 is cut to the maximum of
// 40 pages, or 20 slides.
test.each<[wanted: number, slides: number]>([
  [9, 10],
  [12, 12],
  [13, 15],
  [16, 18],
  // Above the last allowed count but below the maximum, nothing is left to round up to.
  [19, 19],
  [30, 20],
])('%i wanted slides become %i', (wanted, slides) => {
  expect(Resolver.getNearestCorrectNumberOfSlides(wanted, bookOf(10, [20, 24, 40, 6]))).toBe(slides);
});

test('pages that share a slide are counted once when a calendar has too many', () => {
  const pagesSettings = Object.assign(new PagesSettings(), { pagesFrom: 14, pagesInitial: 14, pagesTo: 28 });
  const params = { workspace: workspace(), pagesSettings };
  // With two pages a slide, 14 to 28 pages are 7 to 14 slides, hence 3 rises to 7 and 20 falls to
  // 14.
  const calendar = sampleSegments(params, { productType: ProductType.CALENDAR, slideCount: 7, pagesPerSlide: 2 });
  expect([3, 7, 20].map((count) => Resolver.getNearestCorrectNumberOfSlides(count, calendar))).toEqual([7, 7, 14]);
});

test('a project without a range of pages takes any number of them, but keeps its slides', () => {
  const book = bookOf(3, null);
  expect([
    Resolver.canAddMoreSlides(undefined, book),
    Resolver.canRemoveMoreSlides(undefined, book),
    Resolver.canAddSpecificNumberOfSlides(7, undefined, book),
    Resolver.getCorrectNumberOfSlidesToAdd(undefined, book),
  ]).toEqual([true, true, true, 1]);
  // The policy refuses both changes although the resolver, asked about the same book, allows them.
  expect([SlidePolicyUtil.canAddSlide(book), SlidePolicyUtil.canRemoveSlide(1, book)]).toEqual([false, false]);
  expect(() => Resolver.getNearestCorrectNumberOfSlides(3, book)).toThrow('Pages settings are not defined');
});

test('a book grows to the last whole slide and shrinks to the first', () => {
  const range: Range = [21, 21, 27, 1];
  const may = (slideCount: number) => [
    SlidePolicyUtil.canAddSlide(bookOf(slideCount, range)),
    SlidePolicyUtil.canRemoveSlide(1, bookOf(slideCount, range)),
  ];
  // Whole slides within 21 to 27 pages give 22, 24 or 26 pages, so 11 slides is the lower end and
  // 13 the upper.
  expect([11, 12, 13].map(may)).toEqual([
    [true, false],
    [true, true],
    [false, true],
  ]);
});

test("the product's setting keeps adding to the steps, the family's also removing", () => {
  // 36 is the only allowed count of whole slides.
  const book = bookOf(18, [31, 36, 41, 6]);
  const may = () => [SlidePolicyUtil.canAddSlide(book), SlidePolicyUtil.canRemoveSlide(1, book)];
  // With neither flag set only the range matters: one slide more makes 38 pages and one less 34,
  // both within 31 to 41.
  expect(may()).toEqual([true, true]);
  SM.settings.respectAdditionalPagesMultiplierWhileAddingSlides = true;
  expect(may()).toEqual([false, true]);
  // The global flag is still on here, so the last expectation holds for both flags together.
  book.productFamily.groupSlidesByPagesMultiplier = true;
  expect(may()).toEqual([false, false]);
});

// Indexes start at 0. End papers hold the first and last slide of the block, and a cover in front
// moves these by one: of five slides, 0 is the cover, 1 and 4 carry end papers, and 2 and 3
// remain. The page range plays no part, as the books here have none.
test.each<[what: string, segments: EditorSegments, removable: number[]]>([
  ['a block with end papers', bookOf(4, null, true), [1, 2]],
  ['a block without', bookOf(4, null), [0, 1, 2, 3]],
  [
    'a cover and a block with end papers',
    sampleSegments({ coverWorkspace: workspace(), blockWorkspace: workspace({ endPaper: true }) }, { slideCount: 5 }),
    [2, 3],
  ],
  ['a cover alone', sampleSegments({ coverWorkspace: workspace() }), []],
  ['a calendar', sampleSegments({ workspace: workspace() }, { productType: 'calendar', slideCount: 3 }), [1, 2]],
  ['a canvas', sampleSegments({ workspace: workspace() }, { productType: 'canvas', slideCount: 2 }), [0, 1]],
])('slides that may go by their place: %s', (_what, segments, removable) => {
  const indexes = segments.presentation.slides.map((_slide, index) => index);
  expect(indexes.filter((index) => SlidePolicyUtil.isSlideRemovable(index, segments))).toEqual(removable);
});
