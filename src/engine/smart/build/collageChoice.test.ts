/*
 * Checks how photos are shared out over one or two collages on a sample page with a slot in each
 * half. `choose` runs the choice with newly made tools and turns the answer into a list, noting
 * whether it was one before. The tests then look at the sizes, the order of the photos, the record
 * of used layouts and the written JSON.
 */
import { beforeAll, expect, test } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import { SM } from '@/engine/settings/SM';
import { photoSlot, sampleTheme } from '@/engine/smart/pages/sampleTheme';
import { LayoutAssignmentStrategy } from '@/engine/smart/records/LayoutAssignmentStrategy';
import { GenerateCollageStrategy } from '@/engine/smart/scoring/GenerateCollageStrategy';
import { getBestLayoutForContentImagesBoundingRect } from './collageChoice';
import { sampleAssignmentTools } from './sampleAssignmentTools';

beforeAll(() => {
  SM.assets = new AssetsModel();
});

const { SPLIT, NO_SPLIT } = LayoutAssignmentStrategy;

function choose(photoCount: number, strategy: LayoutAssignmentStrategy, maximumPhotosPerPage = 6) {
  const theme = sampleTheme([], [], [photoSlot(0.1, 0.1, 0.3, 0.8), photoSlot(0.6, 0.1, 0.3, 0.8)], []);
  const tools = sampleAssignmentTools(theme, maximumPhotosPerPage);
  // The third list of components given to `sampleTheme` is the one with slots, hence index 2.
  const themePage = tools.themePageProvider.getAllThemePages()[2]!;
  const size = { width: 3000, height: 3000 };
  const photos = Array.from({ length: photoCount }, (_, seqIdx) => ({
    id: `p${seqIdx}`,
    name: '',
    size,
    seqIdx,
    score: 0,
  }));
  const assignments = getBestLayoutForContentImagesBoundingRect(
    tools,
    photos,
    strategy,
    themePage.slide.id,
    themePage,
    (count) => GenerateCollageStrategy.getMaxNumberOfGeneratedCollages(count),
    {
      forMainContentImagesBoundingRect: themePage.primaryWorkspaceContentImagesRect!,
      forAdditionalContentImagesBoundingRect: themePage.secondaryWorkspaceContentImagesRect,
    },
    theme,
  );
  // Wrapping and flattening gives the tests a list in both cases; `isList` keeps the difference,
  // which is part of what is tested.
  return { tools, assignments: [assignments].flat(), isList: Array.isArray(assignments) };
}

// Ten photos with at most five a page leave only the cut after the fifth. Five photos may be cut
// after the second or the third, whichever has the lower error, so both splits are accepted.
test.each([
  [2, 2, [[1, 1]]],
  [10, 5, [[5, 5]]],
  [
    5,
    6,
    [
      [2, 3],
      [3, 2],
    ],
  ],
])('%d photos, at most %d a page, are shared out over two pages in their order', (count, maximum, splits) => {
  const { assignments, isList, tools } = choose(count, SPLIT, maximum);
  expect(isList).toBe(true);
  expect(splits).toContainEqual(assignments.map(({ componentsMap }) => componentsMap.size));
  // Read from the first collage to the second, the ids must run on without a gap: the cut may not
  // reorder, drop or repeat a photo.
  const ids = assignments.flatMap(({ componentsMap }) => [...componentsMap.values()]);
  expect(ids).toEqual(Array.from({ length: count }, (_, index) => `p${index}`));
  // The next slides avoid both.
  expect(tools.layoutErrorCalculator).toMatchObject({
    usedLayoutsIdsSequence: assignments.map(({ layoutAssetId }) => layoutAssetId),
  });
});

// A lone photo can't be cut in two, so it gets one collage even with the strategy that splits.
test.each([
  [1, SPLIT],
  [4, NO_SPLIT],
])('%d photos with the strategy "%s" are one collage', (count, strategy) => {
  const { assignments, isList } = choose(count, strategy);
  expect(isList).toBe(false);
  expect(assignments[0]!.componentsMap.size).toBe(count);
});

test('a collage is written down after it was edited', () => {
  // A lone photo of the page's own proportions is stretched over the page.
  const [assignment] = choose(1, NO_SPLIT).assignments;
  expect(assignment!.singlePhotoStretchedToWholeSlide).toBe(true);
  // The full-page position can only be in the JSON if it was written after the editor stretched
  // the photo.
  const { components } = JSON.parse(assignment!.layoutJSON!) as { components: ContentImageData[] };
  expect(components).toHaveLength(1);
  expect(components[0]).toMatchObject({ __type: 'ContentImageData', x: 0, y: 0, width: 1, height: 1 });
});
