/*
 * Checks how the slides of a sample theme are read into theme pages and how the provider finds,
 * derives and renews those pages. The tests build a theme from lists of components, one list a
 * slide with the cover first, read it with readTheme and compare the areas in the short form of
 * describeAreas. Theme pages are listed twice until the book is built, which is why several
 * expected lists repeat themselves.
 */
import { beforeEach, expect, test } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { SG } from '@/engine/base/SG';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { CompData } from '@/engine/model/document/CompData';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SM } from '@/engine/settings/SM';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { ContentImagesBoundingRectCreatorOptions } from './ContentImagesBoundingRectCreatorOptions';
import { photoSlot, sampleTheme, textLabel } from './sampleTheme';
import { SmartThemePagesProvider } from './SmartThemePagesProvider';

// The provider of the latest creation is global and affects how a cover is read, as the last test
// shows, so a leftover from one test could change the next.
beforeEach(() => {
  SM.assets = new AssetsModel();
  SG.smartThemePageProvider = undefined;
});

const readTheme = (theme: EditorSegments) =>
  new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), theme);

/** Which areas a page has: "static" with their slots, or "free". */
function describeAreas(themePage: ThemePageInfo | undefined): string {
  // The order is primary, secondary, both; a dash stands for an area that the page does not have.
  const { primaryWorkspaceContentImagesRect, secondaryWorkspaceContentImagesRect, bothWorkspaceContentImagesRect } =
    themePage!;
  return [primaryWorkspaceContentImagesRect, secondaryWorkspaceContentImagesRect, bothWorkspaceContentImagesRect]
    .map((rect) => rect && (rect.isFixedImagesCount ? `static ${rect.contentImages.length}` : 'free'))
    .map((area) => area ?? '-')
    .join(', ');
}

/**
 * Functions rather than constants, so that no two slides share a slot object: reading an end page
 * can change its photos in place.
 */
const left = () => photoSlot(0.1, 0.1, 0.2, 0.2);
const right = () => photoSlot(0.7, 0.1, 0.2, 0.2);

test('every slide becomes a page for its place in the book', () => {
  // The rows are the slides after the cover: first end page, four pages, last end page. A label
  // beside a photo makes its half static, a photo alone leaves it free. The photo from 0.4 to 0.6
  // crosses the fold and joins the halves into one area. The number is the fewest photos that the
  // page takes; the empty spread has two free halves and needs 2.
  const spreads: [components: CompData[], areas: string, photos: number][] = [
    [[left(), left()], '-, free, -', 1],
    [[left(), textLabel(0.1, 0.5), right()], 'static 1, free, -', 2],
    [[], 'free, free, -', 2],
    [[right()], 'static 0, free, -', 1],
    [[photoSlot(0.4, 0, 0.2, 0.2), left(), textLabel(0, 0.9)], '-, -, static 2', 2],
    [[textLabel(0.1, 0.1)], 'static 0, -, -', 0],
  ];
  const provider = readTheme(sampleTheme([], ...spreads.map(([components]) => components)));
  // The slice drops the second listing of the pages.
  const [cover, ...pages] = provider.getAllThemePages().slice(0, spreads.length + 1);
  expect(cover?.pageType).toBe(ThemePageType.COVER);
  expect(pages.map(({ pageType }) => pageType)).toEqual([
    ThemePageType.FIRST_END_PAGE,
    ...Array(4).fill(ThemePageType.PAGE),
    ThemePageType.LAST_END_PAGE,
  ]);
  expect(pages.map((page) => [describeAreas(page), page.imageCountFrom])).toEqual(
    spreads.map(([, areas, photos]) => [areas, photos]),
  );
});

// The expected pair is x and width of what is left on the right half: a photo from 0.45 to 0.75 is
// cut to start at 0.5 with width 0.25. In the last case just 0.02 reaches over the fold, and the
// slot disappears.
test.each([
  ['a little', photoSlot(0.45, 0.1, 0.3, 0.2), [0.5, 0.25]],
  ['far', photoSlot(0, 0.1, 0.6, 0.2), [0.5, 0.1]],
  ['from the end paper, by the width of its bleed', photoSlot(0, 0.1, 0.52, 0.2), undefined],
])('the first page shows of a photo that reaches over the fold %s what lies on it', (_case, photo, expected) => {
  // The label keeps the right half static, so that describeAreas shows its number of slots.
  const provider = readTheme(sampleTheme([], [photo, textLabel(0.6, 0.8)], []));
  const [themePage] = provider.getByPageType(ThemePageType.FIRST_END_PAGE);
  expect(describeAreas(themePage)).toBe(`-, static ${expected ? 1 : 0}, -`);
  const [shown] = themePage!.secondaryWorkspaceContentImagesRect!.contentImages;
  expect(shown && [shown.x, shown.width]).toEqual(expected?.map((value) => expect.closeTo(value, 6) as number));
});

test('a slide that the theme keeps out is no page, unless there is no other for its place', () => {
  const theme = sampleTheme([], [left()], [left()], [left()], [left()]);
  // Slide 2 can be left out because slide 3 is a page too. Slide 4 is the one last end page, so it
  // is read in spite of the mark.
  for (const index of [2, 4]) theme.presentation.slides.get(index)!.smartThemePageConfig.slideExcludedFromSmart = true;
  const provider = readTheme(theme);
  const indicesOf = (pageType: ThemePageType) => provider.getByPageType(pageType).map(({ sequenceIdx }) => sequenceIdx);
  expect(indicesOf(ThemePageType.PAGE)).toEqual([3, 3]);
  expect(indicesOf(ThemePageType.LAST_END_PAGE)).toEqual([4, 4]);
});

test('pages are found by the photos that they need, each of them twice', () => {
  const provider = readTheme(sampleTheme([], [], [left(), textLabel(0, 0), right(), textLabel(0.9, 0)], [left()], []));
  const idsFor = (photos: number) =>
    provider.getByPageTypeWithMinimumImagesCount(ThemePageType.PAGE, photos).map(({ sequenceIdx }) => sequenceIdx);
  // Slide 2 has a photo and a label on both halves and needs two photos; slide 3 needs one. No
  // page does without photos.
  expect([idsFor(0), idsFor(1), idsFor(2)]).toEqual([[], [3, 3], [2, 3, 2, 3]]);
  // Five slides give five entries: here the double listing is removed.
  expect(provider.getAllOrnamentsData().size).toBe(5);
});

test('a universal page has the shape of its base and no components', () => {
  const theme = sampleTheme([], [], [left(), textLabel(0, 0), right(), textLabel(0.9, 0)], []);
  const provider = readTheme(theme);
  const [base] = provider.getByPageType(ThemePageType.PAGE);
  // Two photos keep the two halves of the base, while a single one gets one area over both.
  const forTwo = provider.createUniversalBasedOnThemePage(base!, 2, theme);
  const forOne = provider.createUniversalBasedOnThemePage(base!, 1, theme);

  expect([describeAreas(forTwo), forTwo.imageCountFrom]).toEqual(['free, free, -', 2]);
  expect([describeAreas(forOne), forOne.imageCountFrom]).toEqual(['-, -, free', 1]);
  expect(forTwo.slide.components.length).toBe(0);
  // Emptying the universal page must not touch the slide of its base.
  expect(base!.slide.components.length).toBe(4);
  expect(provider.getByPageTypeWithMinimumImagesCount(ThemePageType.PAGE, 1)).toContain(forOne);
  // The universal pages carry the same slide id, and the base still has to win the lookup.
  expect(provider.getThemePageForSlide(base!.slide.id)).toBe(base);
});

test('label styles are kept by the part of the slide', () => {
  const label = textLabel(0.7, 0.5, { font: 'Lora', height: 0.1 });
  const theme = sampleTheme([label], [], [label], []);
  const provider = readTheme(theme);
  const labelsOf = (slide: number, part: WorkspacePart) =>
    provider.getLabelsInfoForLayout(theme.presentation.slides.get(slide)!.id, part);
  expect(labelsOf(2, WorkspacePart.SECONDARY)).toMatchObject([
    { fontFamily: 'Lora', renderedLabelHeightPx: expect.closeTo(200, 2) },
  ]);
  expect(labelsOf(2, WorkspacePart.PRIMARY)).toEqual([]);
  // The cover has the same label in the same place, but no label styles are read from covers.
  expect(labelsOf(0, WorkspacePart.SECONDARY)).toEqual([]);
});

test('collages are tilted when nearly all photos of the theme are', () => {
  const withTilted = (count: number) => {
    const slots = Array.from({ length: 5 }, (_, index) =>
      photoSlot(0, 0, 0.1, 0.1, { rotation: index < count ? 5 : 0 }),
    );
    return readTheme(sampleTheme([], slots)).shouldGenerateOnlyCollagesWithRotations();
  };
  // Three of five tilted slots give 0.6 and four give 0.8; the default threshold lies between
  // them.
  expect([withTilted(3), withTilted(4)]).toEqual([false, true]);
});

test('after the build, every slide has a page of its own', () => {
  const theme = sampleTheme([], [left()], [left()], [left()]);
  const provider = readTheme(theme);
  const [page] = provider.getByPageType(ThemePageType.PAGE);
  // These slides come after the reading, so they have no pages yet. Slide 4 then borrows the page
  // of slide 2, and the update has to give both a copy with an id of its own.
  theme.presentation.slides.push(new SlideData(), new SlideData());
  provider.modifySlideThemePageId(4, page!.id, theme);
  provider.updateThemePagesInfo(theme);

  const ids = theme.presentation.slides.map(({ smartThemePageConfig }) => smartThemePageConfig.themePageInfoId);
  expect(new Set(ids).size).toBe(6);
  expect(provider.getThemePageByKey(ids[4]!)).toEqual({ ...page, id: ids[4] });
  // The last slide was never built.
  expect(ids[5]).toBe('');
  expect(provider.getThemePageForSlide('unknown')).toBeUndefined();
});

test('the next creation reads the cover as the one before did', () => {
  const theme = sampleTheme([photoSlot(0.6, 0.2, 0.3, 0.6)], [left()], [left()]);
  const provider = readTheme(theme);
  // The next reading finds the earlier provider here.
  SG.smartThemePageProvider = provider;
  const cover = provider.getByPageType(ThemePageType.COVER)[0]!;
  expect(describeAreas(cover)).toBe('static 0, free, -');
  const next = readTheme(theme).getByPageType(ThemePageType.COVER)[0]!;
  // Compared by identity: the area is taken over from the earlier cover, not measured anew.
  expect(next.secondaryWorkspaceContentImagesRect).toBe(cover.secondaryWorkspaceContentImagesRect);
});
