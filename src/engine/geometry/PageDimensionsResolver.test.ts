import { describe, expect, test } from 'vitest';
import type { AFRect } from '@/engine/base/AFRect';
import type { BoxTypes } from '@/engine/constants/BoxTypes';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CoverWorkspacePageData } from './CoverWorkspacePageData';
import { PageDimensionsResolver } from './PageDimensionsResolver';
import { sampleSegments, sampleWorkspace } from './sampleSegments';

const bleed = { edgeWidthLeft: 3, edgeWidthTop: 4, edgeWidthRight: 5, edgeWidthBottom: 6 };

/** Cover and block of 400 × 300 mm; the cover has a spine of 12 mm. */
function book(splitType: WorkspaceSplit): EditorSegments {
  const isWide = splitType === WorkspaceSplit.HORIZONTAL;
  const page = { width: isWide ? 200 : 400, height: isWide ? 300 : 150, ...bleed };
  const coverWorkspace = sampleWorkspace(page, { splitType });
  const blockWorkspace = sampleWorkspace(page, { splitType });
  const cover = new CoverWorkspacePageData(() => 12);
  cover.fillWithWorkspacePageData(coverWorkspace.pages.get(0)!);
  coverWorkspace.pages.set(0, cover);
  const segments = sampleSegments({ coverWorkspace, blockWorkspace }, { slideCount: 2, pagesPerSlide: 2 });
  cover.initSizeRectWithAppModels(splitType, segments);
  return segments;
}

const sideBySide = book(WorkspaceSplit.HORIZONTAL);
const stacked = book(WorkspaceSplit.VERTICAL);
const joined = sampleSegments({ blockWorkspace: sampleWorkspace({ width: 200, height: 100, ...bleed }) });

const valuesOf = (rect: AFRect | null) => rect && [rect.x, rect.y, rect.width, rect.height];

describe('in millimetres from the corner of the trim box', () => {
  test.each<[string, EditorSegments, number, WorkspacePart, BoxTypes, number[]]>([
    ['the left page of a cover ends at the spine', sideBySide, 0, 'primary', 'trimBox', [0, 0, 194, 300]],
    ['the right one begins behind it', sideBySide, 0, 'secondary', 'trimBox', [206, 0, 194, 300]],
    ['the spine lies between them', sideBySide, 0, 'spine', 'trimBox', [194, 0, 12, 300]],
    ['the left page keeps its outer bleed', sideBySide, 0, 'primary', 'bleedBox', [-3, -4, 197, 310]],
    ['so does the right one', sideBySide, 0, 'secondary', 'bleedBox', [206, -4, 199, 310]],
    ['the spine has bleed above and below', sideBySide, 0, 'spine', 'bleedBox', [194, -4, 12, 310]],
    ['both pages are the whole slide', sideBySide, 0, 'both', 'bleedBox', [-3, -4, 408, 310]],
    ['pages inside meet in the middle', sideBySide, 1, 'secondary', 'trimBox', [200, 0, 200, 300]],
    ['where there is no spine', sideBySide, 1, 'spine', 'trimBox', [200, 0, 0, 300]],
    ['an extended page reaches far out', sideBySide, 1, 'primary', 'pageExtendedBox', [-1000, -1000, 1200, 2300]],
    ['but not over the spine', sideBySide, 0, 'secondary', 'pageExtendedBox', [206, -1000, 1194, 2300]],
    ['an upper page ends at the spine', stacked, 0, 'primary', 'trimBox', [0, 0, 400, 144]],
    ['a lower page begins behind it', stacked, 0, 'secondary', 'trimBox', [0, 156, 400, 144]],
    ['the upper page keeps its outer bleed', stacked, 0, 'primary', 'bleedBox', [-3, -4, 408, 148]],
    ['and the lower one', stacked, 0, 'secondary', 'bleedBox', [-3, 156, 408, 150]],
    ['the spine lies across', stacked, 0, 'spine', 'trimBox', [0, 144, 400, 12]],
    ['a joined slide is one page for every part', joined, 0, 'spine', 'trimBox', [0, 0, 200, 100]],
    ['with all of its bleed', joined, 0, 'primary', 'bleedBox', [-3, -4, 208, 110]],
  ])('%s', (_, segments, slide, part, box, expected) => {
    expect(valuesOf(PageDimensionsResolver.getPageRectOnSlide(slide, 'mm', part, box, segments))).toEqual(expected);
  });
});

test('in "%" the rectangle is a fraction of the trim box; other units have none', () => {
  const rectIn = (unit: '%' | 'px') =>
    PageDimensionsResolver.getPageRectOnSlide('slide0', unit, 'primary', 'trimBox', sideBySide);
  expect(valuesOf(rectIn('%'))).toEqual([0, 0, 0.485, 1]);
  expect(rectIn('px')).toBeNull();
});

test('answers never change the page', () => {
  PageDimensionsResolver.getPageRectOnSlide(0, '%', 'both', 'trimBox', joined)!.width = 7;
  expect(valuesOf(joined.project.blockWorkspace!.pages.get(0)!.contentRectMM)).toEqual([0, 0, 200, 100]);
});

test.each([
  ['stacked', stacked],
  ['joined', joined],
])('%s pages have no extended box', (_, segments) => {
  expect(() => PageDimensionsResolver.getPageRectOnSlide(0, 'mm', 'both', 'pageExtendedBox', segments)).toThrow(
    'PAGE_EXTENDED_BOX is not supported',
  );
});

test('a page without its boxes is an error', () => {
  const unprepared = sampleSegments({ blockWorkspace: sampleWorkspace({}) });
  unprepared.project.blockWorkspace!.pages.get(0)!.contentRectMM = null;
  expect(() => PageDimensionsResolver.getPageRectOnSlide(0, 'mm', 'both', 'trimBox', unprepared)).toThrow(
    'ContentRectMM is not defined in workspacePage.',
  );
});
