/*
 * Builds a slide from a theme page with ThemePageBasedSlideBuilder and checks which components end
 * up on it, where they stand and in what order they lie. build sets up a new theme and provider,
 * gives the left half an assignment and returns the finished components; collage makes such an
 * assignment from a list of components. The right half gets no assignment, so photo slots of the
 * theme there bring no picture into the results. The registered classes, SM.assets, the mocked
 * photo data and SG.smartThemePageProvider are global, so the setup has to run before the first
 * build.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import { SG } from '@/engine/base/SG';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { SM } from '@/engine/settings/SM';
import { GenerateRotatedPhotoCollageStrategy } from '@/engine/smart/collages/GenerateRotatedPhotoCollageStrategy';
import { ContentImagesBoundingRectCreatorOptions } from '@/engine/smart/pages/ContentImagesBoundingRectCreatorOptions';
import { photoSlot, sampleTheme, textLabel } from '@/engine/smart/pages/sampleTheme';
import { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { WorkspacePartAssignment } from '@/engine/smart/records/WorkspacePartAssignment';
import { DefaultSmartPageBuildStrategy } from './DefaultSmartPageBuildStrategy';
import { ThemePageBasedSlideBuilder } from './ThemePageBasedSlideBuilder';

beforeAll(() => {
  RegisterClasses.register();
  SM.assets = new AssetsModel();
  // Photos count as 3000 by 2000 pixels, a ratio of 3:2, so that crops can be worked out by hand.
  // The id 'deleted' has no data, like a photo that is gone.
  vi.spyOn(LibraryActions, 'getPhotoData').mockImplementation((id) =>
    id === 'deleted' ? null : { width: 3000, height: 2000 },
  );
});

/** Builds the second spread from the theme's first one, filling its left half as told. */
function build(
  themeComponents: CompData[],
  fillLeft: (themePage: ThemePageInfo) => Partial<WorkspacePartAssignment>,
  { hasOwnOrnaments = false } = {},
) {
  // The global outlives a test, so a provider left there would still hold the theme of the case
  // before.
  SG.smartThemePageProvider = undefined;
  const theme = sampleTheme([], [], themeComponents, [], []);
  const provider = new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), theme);
  const themePage = provider.getAllThemePages()[2]!;
  // Building must leave the theme page as it is, so the text taken here is compared with the page
  // after the build.
  const before = JSON.stringify(themePage.slide);
  // The defaults describe a half without photos. What fillLeft returns is spread last, so it
  // replaces them field by field.
  const assignment: WorkspacePartAssignment = {
    layoutAssetId: null,
    layoutJSON: null,
    componentsMap: new Map(),
    contentImagesBoundingRect: null,
    singlePhotoStretchedToWholeSlide: false,
    ...fillLeft(themePage),
  };
  const buildData = {
    themePage,
    primaryLayoutAssigment: assignment,
    secondaryLayoutAssigment: null,
    bothLayoutAssigment: null,
    ornamentsFromLayoutModifiers: hasOwnOrnaments,
  };
  const { presentation } = theme;
  const builder = new ThemePageBasedSlideBuilder(new DefaultSmartPageBuildStrategy());
  const slide = builder.buildFromData(buildData, presentation, presentation.slides.get(3)!, theme);
  // The builder has to put its result into the presentation itself: slide 3 must be the very
  // object that it returned.
  expect(presentation.slides.get(3)).toBe(slide);
  expect(JSON.stringify(themePage.slide)).toBe(before);
  return slide.components.toArray();
}

/** A collage whose components stand at these places of the left half; the n-th photo is `photo<n>`. */
function collage(...components: CompData[]) {
  // The numbers count all components, labels included: with a label before a slot, the slot is
  // mapped to photo1 and not to photo0.
  return (themePage: ThemePageInfo): Partial<WorkspacePartAssignment> => ({
    layoutAssetId: 'collage',
    layoutJSON: JSON.stringify({ components }),
    componentsMap: new Map(components.map(({ id }, index) => [id, `photo${index}`])),
    contentImagesBoundingRect: themePage.primaryWorkspaceContentImagesRect,
  });
}

/**
 * Components without a file go by their type. Rounding to six digits keeps noise such as
 * 0.30000000000000004 from failing an exact comparison.
 */
const placesOf = (components: readonly CompData[]) =>
  components.map((component) => [
    (component as ContentImageData).fileData?.id ?? component.type,
    ...[component.x, component.y, component.width, component.height].map((value) => Number(value.toFixed(6))),
  ]);

describe('a slide with the photo slots of its theme', () => {
  test('shows the photos, and no slot without one', () => {
    // Three fates for a slot: mapped to a photo with data, mapped to a photo without data, and
    // absent from the map.
    const [kept, empty, unused] = [0.1, 0.3, 0.5].map((y) => photoSlot(0.1, y, 0.2, 0.1));
    const components = build([kept!, textLabel(0.1, 0.9), empty!, unused!], () => ({
      componentsMap: new Map([
        [kept!.id, 'photo'],
        [empty!.id, 'deleted'],
      ]),
    }));
    expect(components.map((component) => (component as ContentImageData).fileData?.id)).toEqual([
      'photo',
      undefined,
      undefined,
    ]);
    // The filled slot is gone by id as well, so its photo is shown by a component with another id.
    expect(components.some(({ id }) => [kept, empty].some((slot) => slot!.id === id))).toBe(false);
  });
});

describe('a slide with a collage', () => {
  const themePhoto = () => photoSlot(0.1, 0.1, 0.3, 0.8);

  test('shows each photo at its place, cropped to it', () => {
    // Places count from the edges of the left half, not from the theme photo at 0.1 to 0.4. Only x
    // and width are halved: 0.1 and 0.8 become 0.05 and 0.4, while y and height stay 0.1 and 0.3.
    // On a slide of 400 by 200 the second slot measures 0.2 × 400 = 80 by 0.4 × 200 = 80, a
    // square.
    const components = build([themePhoto()], collage(photoSlot(0.1, 0.1, 0.8, 0.3), photoSlot(0.1, 0.5, 0.4, 0.4)));
    expect(placesOf(components)).toEqual([
      ['photo0', 0.05, 0.1, 0.4, 0.3],
      ['photo1', 0.05, 0.5, 0.2, 0.4],
    ]);
    // A square slot shows two thirds of a photo of 3:2.
    expect((components[1] as ContentImageData).imageRect.width).toBeCloseTo(2 / 3);
  });

  test('keeps a tilted photo exactly inside its cell, and gives it its frame', () => {
    // The half is square, so that its fractions serve as pixels.
    const cell = { x: 0.02, y: 0.2, width: 0.96, height: 0.6 };
    const { x, y, width, height } = new GenerateRotatedPhotoCollageStrategy().calculateNewRectForPhotoWithRotation(
      -12,
      cell,
    )!;
    const simpleFrame = Object.assign(new SimpleFrameData(), { sizeInMM: 2 });
    const theme = [photoSlot(0.1, 0.1, 0.3, 0.8, { simpleFrame })];
    // 348 degrees is -12 + 360, the same tilt as a positive angle.
    const [photo] = build(theme, collage(photoSlot(x, y, width, height, { rotation: 348 })));
    const box = VarnelComponentGeometryUtil.getUprightBox(photo!, { width: 400, height: 200 });
    // The cell in fractions of the slide: x is 0.02 / 2 = 0.01 and width 0.96 / 2 = 0.48, with y
    // 0.2 and height 0.6 unchanged.
    expect([box.x, box.y, box.width, box.height].map((value) => value.toFixed(6))).toEqual(
      [cell.x / 2, cell.y, cell.width / 2, cell.height].map((value) => value.toFixed(6)),
    );
    // The slot of the collage was given no frame, so the 2 mm come from the photo of the theme.
    expect((photo as ContentImageData).simpleFrame.sizeInMM).toBe(2);
  });

  test('keeps the texts of the theme, unless it brings its own', () => {
    const theme = () => [themePhoto(), textLabel(0.1, 0.92, { text: 'Summer' })];
    const textsOf = (components: CompData[]) =>
      components.flatMap((component) => ('text' in component ? [component.text] : []));
    expect(textsOf(build(theme(), collage(photoSlot(0, 0, 1, 1))))).toEqual(['Summer']);
    // The label of the collage takes the place of 'Summer', so a single text is left.
    expect(textsOf(build(theme(), collage(textLabel(0, 0.9), photoSlot(0, 0, 1, 0.8))))).toEqual(['']);
  });

  test('stands where the photos of the theme stood, between what was below and above them', () => {
    const decoration = (x: number) => Object.assign(new ClipartData(), { x, y: 0, width: 0.01, height: 0.01 });
    // The decorations end at y 0.01 and the photo begins at 0.1, so they don't touch it. Their
    // places in the list alone tell below from above.
    const components = build([decoration(0.1), themePhoto(), decoration(0.2)], collage(photoSlot(0, 0, 1, 1)));
    expect(components.map(({ type }) => type)).toEqual(['clipart', 'contentImage', 'clipart']);
  });

  const decoration = (x: number, width = 0.1) => Object.assign(new ClipartData(), { x, y: 0, width, height: 1 });
  const rightPhoto = () => photoSlot(0.6, 0.1, 0.3, 0.8);
  const upperPhoto = () => photoSlot(0.1, 0.1, 0.3, 0.35);
  const lowerPhoto = () => photoSlot(0.1, 0.55, 0.3, 0.35);
  const card = (x: number, y: number, width: number, height: number) =>
    Object.assign(new ClipartData(), { x, y, width, height });
  // An ellipse, so that the expected types tell a tape from a card, which is clipart.
  const tape = (x: number, y: number, width: number, rotation = 0) =>
    Object.assign(new EllipseData(), { x, y, width, height: 0.05, rotation });

  // Themes list their components from bottom to top, and each expected list has one contentImage,
  // the photo of the collage. With a card for each photo, the second card spans y 0.4 to 0.95 and
  // overlaps the first photo, which ends at 0.45; it still goes below the collage, because it lay
  // behind the second photo. In the ribbon case the card starts above the ribbon and ends up below
  // it: the ribbon lay on a photo, the card behind one.
  test.each<[string, CompData[], string[]]>([
    ['a decoration that reaches over the fold', [decoration(0.3, 0.6), themePhoto()], ['clipart', 'contentImage']],
    ['one above the photos', [rightPhoto(), themePhoto(), decoration(0.3, 0.6)], ['contentImage', 'clipart']],
    ['one of the other half alone', [decoration(0.7), themePhoto()], ['contentImage', 'clipart']],
    ['decorations without photos', [decoration(0.1), decoration(0.3)], ['clipart', 'clipart', 'contentImage']],
    ['a text without photos', [textLabel(0.1, 0.9)], ['contentImage', 'varnelLabel']],
    [
      'a text among decorations without photos',
      [decoration(0.1), textLabel(0.1, 0.9), decoration(0.3)],
      ['clipart', 'clipart', 'contentImage', 'varnelLabel'],
    ],
    [
      'a card for each photo, the second one over the edge of the first photo, its tape and its caption',
      [
        card(0.05, 0.05, 0.4, 0.45),
        upperPhoto(),
        tape(0.35, 0.4, 0.1),
        textLabel(0.1, 0.42),
        card(0.05, 0.4, 0.4, 0.55),
        lowerPhoto(),
      ],
      ['clipart', 'clipart', 'contentImage', 'ellipse', 'varnelLabel'],
    ],
    [
      'the card of the other half',
      [themePhoto(), card(0.35, 0.05, 0.6, 0.9), rightPhoto()],
      ['clipart', 'contentImage'],
    ],
    [
      'a card on a large photo, with a small one on it',
      [themePhoto(), card(0.15, 0.3, 0.2, 0.4), photoSlot(0.16, 0.32, 0.18, 0.36)],
      ['clipart', 'contentImage'],
    ],
    [
      'a tape on the first photo that reaches under the second one',
      [upperPhoto(), tape(0.2, 0.2, 0.2, 90), lowerPhoto()],
      ['contentImage', 'ellipse'],
    ],
    [
      'a ribbon over the fold with a title on it, and a card above them',
      [upperPhoto(), tape(0.2, 0.3, 0.5), textLabel(0.2, 0.3), card(0.05, 0.5, 0.4, 0.45), lowerPhoto()],
      ['clipart', 'contentImage', 'ellipse', 'varnelLabel'],
    ],
  ])('lies above the decorations that lay behind the photos, and covers nothing else: %s', (_case, theme, expected) => {
    // The only photo fills the whole half, so whatever of the left half goes below it is hidden.
    expect(build(theme, collage(photoSlot(0, 0, 1, 1))).map(({ type }) => type)).toEqual(expected);
  });

  test('gives each photo the ornament of its own place', () => {
    const components = build(
      [themePhoto()],
      (themePage) => {
        // collage puts this same rect into the assignment, so the ornaments set here reach the
        // builder with it.
        const rect = themePage.primaryWorkspaceContentImagesRect!;
        const [ornament] = rect.contentImagesOrnaments;
        // Unsorted sizes with a 0 between them reveal a mix-up: sorting them, or lending the
        // middle photo the frame of a neighbour, would change the result.
        rect.contentImagesOrnaments = [1, 0, 3].map((sizeInMM) => ({
          ...ornament!,
          // The catalogue doesn't know it: to set it would take the simple frame away.
          bitmapFrame: { bitmapFrameId: 'lost', frameDeltaRect: new AFRect() },
          simpleFrame: Object.assign(new SimpleFrameData(), { sizeInMM }),
        }));
        return collage(...[0, 0.3, 0.6].map((y) => photoSlot(0, y, 1, 0.3)))(themePage);
      },
      { hasOwnOrnaments: true },
    );
    expect(components.map((component) => (component as ContentImageData).simpleFrame.sizeInMM)).toEqual([1, 0, 3]);
  });
});
