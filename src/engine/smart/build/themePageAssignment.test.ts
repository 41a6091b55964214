/*
 * Checks which theme page createSlideBuildDataForWholeSlide picks for a cluster and how it deals
 * the photos out to the halves. assign makes a theme with a single designed page, fresh tools and
 * photos that differ only in id and order, then returns the build data with the tools, whose
 * record of used pages can be inspected. Each test gets a new SM.assets.
 */
import { beforeEach, expect, test } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { SM } from '@/engine/settings/SM';
import { photoSlot, sampleTheme, textLabel } from '@/engine/smart/pages/sampleTheme';
import type { SlidePositionInfo } from '@/engine/smart/records/SlidePositionInfo';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { sampleAssignmentTools } from './sampleAssignmentTools';
import { createSlideBuildDataForWholeSlide } from './themePageAssignment';

beforeEach(() => {
  SM.assets = new AssetsModel();
});

/** Builds the third slide, whose design is the only page between the end pages. */
function assign(page: readonly CompData[], photosCount: number, position: Partial<SlidePositionInfo> = {}) {
  const theme = sampleTheme([], [], page, []);
  const tools = sampleAssignmentTools(theme);
  const photos = Array.from({ length: photosCount }, (_, seqIdx) => ({
    id: `photo ${seqIdx}`,
    name: '',
    size: { width: 4000, height: 3000 },
    seqIdx,
    score: 0,
  }));
  // By default the cluster is in the middle of a book with end papers; a test overrides just what
  // it is about.
  const positionInfo: SlidePositionInfo = {
    isFirstCluster: false,
    isLastCluster: false,
    useEndPapers: true,
    isCoverOnlyBook: false,
    isBlockOnlyBook: false,
    isSlideCover: false,
    slideId: theme.presentation.slides.get(2)!.id,
    workspacePage: WorkspacePageUtil.getWorkspacePage(2, theme),
    ...position,
  };
  return { tools, data: createSlideBuildDataForWholeSlide(tools, photos, positionInfo, () => 4, theme) };
}

const small = (id: string, x: number, y: number) => photoSlot(x, y, 0.1, 0.1, { id });
const idsFrom = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => `photo ${first + index}`);

// A cluster that is both first and last counts as the first. A cover gets no build data at all,
// hence undefined.
test.each([
  ['the first cluster', { isFirstCluster: true }, ThemePageType.FIRST_END_PAGE],
  ['the last cluster', { isLastCluster: true }, ThemePageType.LAST_END_PAGE],
  ['the only cluster', { isFirstCluster: true, isLastCluster: true }, ThemePageType.FIRST_END_PAGE],
  ['any other', {}, ThemePageType.PAGE],
  ['a cover', { isSlideCover: true, isFirstCluster: true }, undefined],
])('%s gets a page for its place', (_, position, pageType) => {
  expect(assign([], 2, position).data?.themePage.pageType).toBe(pageType);
});

test('designed slots fill in reading order; photos beyond them find no place', () => {
  // Listed against the reading order: a and b share the row at y 0.2, with a further left, and c
  // stands below them at 0.6. Nine photos meet four slots, so photos 4 to 8 are left over.
  const left = [small('c', 0.1, 0.6), small('b', 0.3, 0.2), small('a', 0.1, 0.2), textLabel(0, 0.9)];
  const { data } = assign([...left, small('d', 0.7, 0.2), textLabel(0.9, 0.9)], 9);
  const { primaryLayoutAssigment, secondaryLayoutAssigment, bothLayoutAssigment } = data!;
  expect(Object.fromEntries(primaryLayoutAssigment!.componentsMap)).toEqual({
    a: 'photo 0',
    b: 'photo 1',
    c: 'photo 2',
  });
  expect(Object.fromEntries(secondaryLayoutAssigment!.componentsMap)).toEqual({ d: 'photo 3' });
  expect([primaryLayoutAssigment!.layoutJSON, bothLayoutAssigment]).toEqual([null, null]);
});

// Both pages have two designed slots in the half with the label. On the left they take photos 0
// and 1 and leave 2 to 5; on the right the collage comes first and takes 6 - 2 = 4 photos, 0 to 3.
test.each([
  ['left', [small('a', 0.1, 0.1), small('b', 0.1, 0.5), textLabel(0, 0.9), small('c', 0.7, 0.1)], [0, 1], [2, 5]],
  ['right', [small('c', 0.1, 0.1), small('a', 0.7, 0.1), small('b', 0.7, 0.5), textLabel(0.9, 0.9)], [0, 3], [4, 5]],
])('a collage takes the photos that the slots on the %s leave', (_, page, primary, secondary) => {
  const { data } = assign(page, 6);
  // Sorted, because a collage may hand its photos to its slots in another order.
  const photosOf = (assignment: { componentsMap: Map<string, string> } | null) =>
    [...assignment!.componentsMap.values()].sort();
  expect(photosOf(data!.primaryLayoutAssigment)).toEqual(idsFrom(primary[0]!, primary[1]!));
  expect(photosOf(data!.secondaryLayoutAssigment)).toEqual(idsFrom(secondary[0]!, secondary[1]!));
});

test('too few photos for any page get one of their own, on the same background', () => {
  const slots = [0.1, 0.3, 0.5, 0.7].map((y, index) => small(`${index}`, 0.1, y));
  const { data, tools } = assign([...slots, textLabel(0, 0.9)], 3);
  const { themePage, primaryLayoutAssigment, secondaryLayoutAssigment } = data!;
  // Four slots don't suit three photos, so the page is a flexible one that keeps the sequenceIdx
  // of the design.
  expect(themePage).toMatchObject({ isFixedImageCount: false, sequenceIdx: 2 });
  expect(themePage.slide.components.length).toBe(0);
  const placed = [primaryLayoutAssigment, secondaryLayoutAssigment].flatMap((part) => [
    ...part!.componentsMap.values(),
  ]);
  expect(placed.sort()).toEqual(idsFrom(0, 2));
  // The design that it stands for counts as used.
  expect(tools.themePageErrorCalculator.usedThemePagesSequence).toEqual([2]);
});
