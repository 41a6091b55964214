/*
 * Scales small projects built in memory and checks crops, font sizes, positions and the page that
 * a slide records afterwards. calendar and book make projects with slides that were laid out for
 * other pages than they have now, and the difference between the recorded page and the present one
 * drives most of the scaling. scale copies the rects of all components, runs one strategy and
 * returns plain numbers to compare. The photo lookup is shared, so it is set anew before each test
 * to 3000 × 2000 pixels, which makes a photo 3 : 2 unless a test replaces the lookup.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import { NumberUtil } from '@/engine/base/NumberUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import { SG } from '@/engine/base/SG';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { HorizontalAlign } from '@/engine/constants/HorizontalAlign';
import type { RepositoryName } from '@/engine/constants/RepositoryName';
import { CoverWorkspacePageData } from '@/engine/geometry/CoverWorkspacePageData';
import { type PageFields, sampleBleed, sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { AutoScaleToOldComponentRatioInitializer } from '@/engine/modules/AutoScaleToOldComponentRatio';
import { SM } from '@/engine/settings/SM';
import { AutoScaleConfig } from './AutoScaleConfig';
import { AutoScaleMethod } from './AutoScaleMethod';
import { AutoScalePresentationActions } from './AutoScalePresentationActions';
import { AutoScaleSlideRange } from './AutoScaleSlideRange';
import { AutoScaleStrategyUtil } from './AutoScaleStrategyUtil';

const { FROM_OLD_TO_NEW_PROJECT_SIZES, FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE } = AutoScaleMethod;

beforeEach(() => {
  SM.assets = new AssetsModel();
  LibraryActions.getPhotoData = () => ({ width: 3000, height: 2000 });
});

const rounded = (size: number) => NumberUtil.round(size, 9);
const photo = () => new FileData('beach', 'userMedia');

/** A calendar with one photo and one text a slide, of which the first was laid out for a page of 200 × 100 mm. */
function calendar(page: PageFields): EditorSegments {
  const workspace = sampleWorkspace(page);
  const segments = sampleSegments({ workspace }, { productType: 'calendar', slideCount: 2 });
  const { slides, globalComponents } = segments.presentation;
  for (const { background, components } of slides) {
    // The slot is 100 × 50 mm on a page of 200 × 100, and the crop takes 3000 × 1500 pixels of the
    // photo: both are 2 : 1, so nothing is stretched at the start.
    components.push(
      Object.assign(new ContentImageData(), {
        x: 0.25,
        y: 0.25,
        width: 0.5,
        height: 0.5,
        fileData: photo(),
        imageRect: new AFRect(0, 0.125, 1, 0.75),
      }),
      Object.assign(new VarnelLabelData(), { fontSize: 10 }),
      new CalendarCompData(),
    );
    // Takes 1500 × 2000 pixels, which isn't the page's 2 : 1. A background that is cropped anew
    // therefore can't be taken for one that was left alone.
    Object.assign(background.primary, { fileData: photo(), imageRect: new AFRect(0.25, 0, 0.5, 1) });
  }
  globalComponents.push(new CalendarCompData(), Object.assign(new VarnelLabelData(), { fontSize: 20 }));
  const first = slides.get(0)!;
  // The second slide gets no such boxes, so one project covers both a slide that recorded its page
  // and one that didn't.
  first.workspaceTrimBoxMM = new AFRect(0, 0, 200, 100);
  first.workspaceBleedBoxMM = new AFRect(0, 0, 200, 100);
  return segments;
}

function scale(
  appModels: EditorSegments,
  slideRange: AutoScaleSlideRange = AutoScaleSlideRange.ALL,
  method: AutoScaleMethod = FROM_OLD_TO_NEW_PROJECT_SIZES,
  config = new AutoScaleConfig(false),
) {
  const { presentation } = appModels;
  // The rects are copied into the map before the run, because scaling changes the components in
  // place.
  AutoScalePresentationActions.scaleWithDifferentStrategies({
    appModels,
    config,
    strategiesData: [{ method, slideRange }],
    allCompsRectsBeforeRunAutoscaling: new Map(
      presentation.getAllComps().map((comp) => [comp.id, RectUtil.from(comp)]),
    ),
  });
  const [grid, year] = presentation.globalComponents as Iterable<never> as [CalendarCompData, VarnelLabelData];
  const slides = presentation.slides.map((slide) => ({
    crop: RectUtil.from(slide.image(0)!.imageRect),
    backgroundCrop: RectUtil.from(slide.background.primary.imageRect),
    texts: [slide.text(0)!.fontSize, slide.calendar(0)!.dayNumbersFormat.size].map(rounded),
    laidOutFor: slide.workspaceBleedBoxMM && [slide.workspaceBleedBoxMM.width, slide.workspaceBleedBoxMM.height],
  }));
  return { slides, globalTexts: [grid.nameDaysFormat.size, year.fontSize].map(rounded) };
}

const crop = { x: 0, y: 0.125, width: 1, height: 0.75 };
const backgroundCrop = { x: 0.25, y: 0, width: 0.5, height: 1 };
/**
 * Puts a matcher for six decimal places in place of each number, since thirds and sixths aren't
 * exact.
 */
const closeTo = (numbers: object) =>
  Object.fromEntries(
    Object.entries(numbers).map(([key, value]) => [key, expect.closeTo(value as number, 6) as number]),
  );

test('a page that grows keeps its crops and gets larger texts', () => {
  // The page grows by 1.5 in both directions, so 10 becomes 15, 3 becomes 4.5 and the global text
  // of 20 becomes 30.
  const segments = calendar({ width: 300, height: 150 });
  const { slides, globalTexts } = scale(segments);
  expect(slides).toEqual([
    { crop, backgroundCrop, texts: [15, 4.5], laidOutFor: [300, 150] },
    // One that never recorded a page is only taken note of.
    { crop, backgroundCrop, texts: [10, 3], laidOutFor: [300, 150] },
  ]);
  expect(globalTexts).toEqual([4.5, 30]);
  // The first run recorded 300 × 150 on the slides, so a second one finds no change and must not
  // enlarge the texts again.
  expect(scale(segments)).toEqual({ slides, globalTexts });
});

test('a page with new proportions crops its photos and backgrounds anew', () => {
  // The slot of half the page becomes 100 × 100 mm. The full height of 2000 pixels then needs 2000
  // of 3000 in width, 2/3, and centring leaves 1/6 on each side.
  const { slides } = scale(calendar({ width: 200, height: 200 }));
  // A square of a photo of 3 : 2, which fills the background and keeps its height in the slot.
  expect(slides[0]!.backgroundCrop).toEqual(closeTo({ x: 1 / 6, y: 0, width: 2 / 3, height: 1 }));
  expect(slides[0]!.crop).toEqual(closeTo({ x: 1 / 6, y: 0, width: 2 / 3, height: 1 }));
  expect(slides[1]).toMatchObject({ crop, backgroundCrop });
});

test('bleed that changes alone leaves the photos on the page as they are', () => {
  // The bleed box goes from 200 × 100 to 210 × 110, and with it the background, while the slot's
  // own 100 × 50 mm don't change.
  const { slides } = scale(calendar({ width: 200, height: 100, ...sampleBleed(5) }));
  expect(slides[0]!.crop).toEqual(crop);
  expect(slides[0]!.backgroundCrop).not.toEqual(backgroundCrop);
});

describe.each<RepositoryName>(['userMedia', 'themePhoto'])('a photo from "%s"', (repository) => {
  test.each([
    ['of the same proportions, beside which the bleed stays', 400, 200],
    ['that is wider', 400, 100],
    ['that is higher', 100, 300],
  ])('keeps its proportions on a page %s', (_, width, height) => {
    const segments = calendar({ width, height, ...sampleBleed(10) });
    const slide = segments.presentation.slides.get(0)!;
    slide.workspaceBleedBoxMM = new AFRect(-10, -10, 220, 120);
    const [slot, { primary }] = [slide.image(0)!, slide.background];
    // In millimetres the slot starts at -10, -10 and measures 220 × 120, exactly the old bleed
    // box.
    Object.assign(slot, { x: -0.05, y: -0.1, width: 1.1, height: 1.2 });
    // 3 : 2 as a whole, and 11 : 6 in the slot, which reaches to the end of the bleed, and in the background.
    for (const image of [slot, primary]) {
      Object.assign(image, { fileData: new FileData('sky', repository), imageRect: new AFRect(0, 0.1, 1, 9 / 11) });
    }
    // With no size to look up, the right proportions can only be got from the crop and the slot as
    // they were.
    if (repository === 'themePhoto') LibraryActions.getPhotoData = () => null;

    scale(segments);
    // On 400 × 200 the bleed box is 420 × 220, about 1.91 instead of the old 1.83, although the
    // page itself is still 2 : 1.
    const shape = (width + 20) / (height + 20);
    expect((slot.width * width) / (slot.height * height)).toBeCloseTo(shape, 6);
    for (const { imageRect } of [slot, primary]) {
      expect((imageRect.width * 3) / (imageRect.height * 2)).toBeCloseTo(shape, 6);
      // One side of the crop must still reach across the whole photo; a correct shape alone would
      // also fit a crop that had shrunk.
      expect(Math.max(imageRect.width, imageRect.height)).toBeCloseTo(1, 6);
    }
  });
});

test.each([300, 900])('a photo that goes round the edges of a square canvas still does on one of %i mm', (side) => {
  const segments = calendar({ width: side, height: side, ...sampleBleed(40) });
  const slide = segments.presentation.slides.get(0)!;
  slide.workspaceTrimBoxMM = new AFRect(0, 0, 600, 600);
  slide.workspaceBleedBoxMM = new AFRect(-40, -40, 680, 680);
  const slot = slide.image(0)!;
  // The left half of the canvas, and a third of a photo of 3 : 2.
  RectUtil.copyFrom(slot, { x: -40 / 600, y: -40 / 600, width: 340 / 600, height: 680 / 600 });
  slot.imageRect = new AFRect(1 / 3, 0, 1 / 3, 1);
  scale(segments);
  // At 300 mm the slot measures 190 × 380 and at 900 mm 490 × 980, both 1 : 2 like the crop of
  // 1000 × 2000 pixels.
  expect(RectUtil.$scale(slot, side)).toEqual(closeTo({ x: -40, y: -40, width: side / 2 + 40, height: side + 80 }));
  const { width, height } = slot.imageRect;
  expect((width * 3000) / (height * 2000)).toBeCloseTo((side / 2 + 40) / (side + 80), 6);
});

describe('on a page that is twice as wide', () => {
  const place = { x: 0.3, y: 0.2, width: 0.25, height: 0.2 };
  const centreOf = (component: CompData, page: SizeLike) => {
    const centre = RectUtil.centerPoint(RectUtil.$scale(component, page), (component.rotation * Math.PI) / 180);
    return [centre.x / page.width, centre.y / page.height].map(rounded);
  };
  /** A photo, a text and a text that every slide shows. */
  function resize(rotation: number) {
    const segments = calendar({ width: 400, height: 100 });
    const slide = segments.presentation.slides.get(0)!;
    const components = [slide.image(0)!, slide.text(0)!, segments.presentation.globalComponents.get(1)!];
    for (const component of components) Object.assign(component, { ...place, rotation });
    const centresBefore = components.map((component) => centreOf(component, { width: 200, height: 100 }));
    // The order of the properties matters: fontSize runs the scaling, and sizes and centres read
    // the components it has changed. centresBefore had to be worked out earlier for that reason.
    return {
      fontSize: scale(segments).slides[0]!.texts[0],
      sizes: components.map(({ width, height }) => [width * 400, height * 100].map(rounded)),
      centresBefore,
      centres: components.map((component) => centreOf(component, { width: 400, height: 100 })),
    };
  }

  test.each([90, 270, -88])('what is turned by %i° keeps its length, its letters and its centre', (rotation) => {
    const { fontSize, sizes, centres, centresBefore } = resize(rotation);
    // The page's height is still 100, so the length of 50 stays, while the thickness follows the
    // width from 20 to 40.
    expect([fontSize, sizes]).toEqual([10, Array.from({ length: 3 }, () => [50, 40])]);
    expect(centres).toEqual(centresBefore);
  });

  test.each([0, 5, -30])('what is turned by %i° gets twice as long, with larger letters', (rotation) => {
    const { fontSize, sizes } = resize(rotation);
    expect(sizes).toEqual(Array.from({ length: 3 }, () => [100, 20]));
    // Letters follow the page's diagonal, from 10 to about 18.4, and so grow less than the length,
    // which doubles.
    expect(fontSize).toBeCloseTo(10 * (Math.hypot(4, 1) / Math.hypot(2, 1)), 6);
  });

  test('what gets its old proportions back has them also on its side', () => {
    const segments = calendar({ width: 400, height: 100 });
    const slot = segments.presentation.slides.get(0)!.image(0)!;
    // Without scaleToOldRatio the slot would come out at 50 × 40, like the other turned
    // components; with it the 50 × 20 mm stay.
    Object.assign(slot, { ...place, rotation: 90, scaleToOldRatio: true });
    SG.autoScaleToOldComponentRatio = AutoScaleToOldComponentRatioInitializer();
    SM.settings.enableAutoScaleToOldComponentRatio = true;
    scale(segments, 'all', FROM_OLD_TO_NEW_PROJECT_SIZES, new AutoScaleConfig(true));
    // Setting and module outlive the test, so both are taken back before the expectation, which
    // ends the test if it fails.
    SM.settings.enableAutoScaleToOldComponentRatio = false;
    delete SG.autoScaleToOldComponentRatio;
    expect([slot.width * 400, slot.height * 100].map(rounded)).toEqual([50, 20]);
  });
});

test('a background that is not kept filled moves to its alignment', () => {
  const segments = calendar({ width: 100, height: 100 });
  const { primary } = segments.presentation.slides.get(0)!.background;
  // Aligned right, the crop must end where the photo ends, at x + width = 1.
  Object.assign(primary.positioningData!, { keepImageFilled: false, horizontalAlign: HorizontalAlign.RIGHT });
  const { x, width, height } = scale(segments).slides[0]!.backgroundCrop;
  expect(x + width).toBeCloseTo(1, 6);
  expect((width * 3000) / (height * 2000)).toBeCloseTo(1, 6);
});

test('a slide that recorded a page without a size keeps its texts', () => {
  const segments = calendar({ width: 300, height: 150 });
  // No growth can be worked out from a box without a size, so the fonts have to stay at 10 and 3.
  segments.presentation.slides.get(0)!.workspaceBleedBoxMM = new AFRect();
  expect(scale(segments).slides[0]!.texts).toEqual([10, 3]);
});

test('a theme’s slides come from the pages that it was drawn for', () => {
  const segments = calendar({ width: 300, height: 150 });
  const fromTheme = () => scale(segments, 'all', FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE).slides;
  expect(fromTheme().map(({ texts }) => texts[0])).toEqual([10, 10]);
  const designWorkspace = sampleWorkspace({ width: 600, height: 300 });
  Object.assign(segments.project.params.get(0)!, { theme: { designWorkspace } });
  // From 600 × 300 to 300 × 150 halves the fonts. The second slide follows too, as the page comes
  // from the theme and not from the slide's record.
  expect(fromTheme().map(({ texts }) => texts[0])).toEqual([5, 5]);
});

test('without a page there is nothing to scale to', () => {
  const segments = calendar({ width: 300, height: 150 });
  segments.project.params.clear();
  expect(() => scale(segments)).toThrow('Old or new dimensions are not defined.');
});

describe('a photobook', () => {
  function book(): EditorSegments {
    const [coverWorkspace, blockWorkspace] = [
      sampleWorkspace({ width: 400, height: 200 }),
      sampleWorkspace({ width: 400, height: 200 }),
    ];
    const segments = sampleSegments({ coverWorkspace, blockWorkspace }, { slideCount: 3 });
    for (const slide of segments.presentation.slides) {
      slide.components.push(Object.assign(new VarnelLabelData(), { fontSize: 10 }));
      // Half the pages above, for the cover as well, so whatever a range includes doubles its font
      // from 10 to 20.
      slide.workspaceTrimBoxMM = new AFRect(0, 0, 200, 100);
      slide.workspaceBleedBoxMM = new AFRect(0, 0, 200, 100);
    }
    return segments;
  }

  // The first of the three slides is the cover. A range of specific slides without a list of them
  // includes none, and neither does a range that isn't known.
  test.each<[AutoScaleSlideRange, number[]]>([
    ['all', [20, 20, 20]],
    ['cover_only', [20, 10, 10]],
    ['block_only', [10, 20, 20]],
    ['specific_slides', [10, 10, 10]],
    ['hologram' as AutoScaleSlideRange, [10, 10, 10]],
  ])('range "%s" gives fonts of %j', (slideRange, sizes) => {
    const appModels = book();
    AutoScalePresentationActions.scaleWithStrategy({
      appModels,
      config: new AutoScaleConfig(false),
      strategyData: { method: FROM_OLD_TO_NEW_PROJECT_SIZES, slideRange },
    });
    expect(appModels.presentation.slides.map((slide) => slide.text(0)!.fontSize)).toEqual(sizes);
  });

  test('the cover’s background is cropped anew when the spine grows', () => {
    const segments = book();
    const { primary } = segments.presentation.slides.get(0)!.background;
    Object.assign(primary, { fileData: photo(), imageRect: new AFRect(0.4, 0.4, 0.2, 0.2) });
    const { coverWorkspace } = segments.project;
    // The page answers 12, the same number as in the first call of scaleAfterSpineChange, which
    // therefore finds no change and leaves the crop; 10 differs and has the background filled
    // again.
    const page = new CoverWorkspacePageData(() => 12);
    page.fillWithWorkspacePageData(coverWorkspace!.pages.get(0)!);
    page.initSizeRectWithAppModels(coverWorkspace!.splitType, segments);
    coverWorkspace!.pages.set(0, page);

    AutoScalePresentationActions.scaleAfterSpineChange(12, segments);
    expect(primary.imageRect.width).toBe(0.2);
    AutoScalePresentationActions.scaleAfterSpineChange(10, segments);
    expect(primary.imageRect).toMatchObject({ x: 0, width: 1 });

    Object.assign(primary, { fileData: new FileData('sky', 'themePhoto'), imageRect: new AFRect(0, 0, 1, 0.75) });
    AutoScalePresentationActions.scaleAfterSpineChange(8, segments);
    expect(primary.imageRect).toMatchObject({ width: 1, height: 0.75 });

    // Watched only from here on, so the count covers just the call with the missing bleed box,
    // which is to be logged and not thrown.
    const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
    page.bleedBoxPX = null;
    AutoScalePresentationActions.scaleAfterSpineChange(8, segments);
    expect(handleEvent).toHaveBeenCalledOnce();
    handleEvent.mockRestore();
  });
});

test('each part of a project follows its own theme', () => {
  const [workspace, coverWorkspace, blockWorkspace] = Array.from({ length: 3 }, () => sampleWorkspace({}));
  // Of the themes only the cover's is flagged as changed. A single workspace or a cover on its own
  // takes the theme's design pages for everything, a block on its own keeps to the old sizes, and
  // a book with both gets one strategy for each.
  const flags = { themeDownloaded: true, coverThemeChanged: true };
  const strategiesFor = (params: Parameters<typeof sampleSegments>[0]) =>
    AutoScaleStrategyUtil.generateAutoScaleStrategyData(flags, sampleSegments(params)).map(
      ({ method, slideRange }) => `${slideRange} ${method === FROM_OLD_TO_NEW_PROJECT_SIZES ? 'old' : 'design'}`,
    );
  expect(strategiesFor({ workspace })).toEqual(['all design']);
  expect(strategiesFor({ coverWorkspace })).toEqual(['all design']);
  expect(strategiesFor({ blockWorkspace })).toEqual(['all old']);
  expect(strategiesFor({ coverWorkspace, blockWorkspace })).toEqual(['cover_only design', 'block_only old']);
});
