/*
 * Changes sample projects in place, adapts their presentation to the new parameters and checks the
 * slides, slots and photos that result. The tests go through `change`, which keeps a copy of the
 * old project, lets the test edit the live one, works out the page rectangles again and then runs
 * the adaptation. The helpers read the live documents, so the same calls before and after a change
 * can be compared. The spied event logger and the settings are shared by the tests and are reset
 * between them.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { sampleGroups } from '../../../../backend/designs/sampleProject';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { ProductType } from '@/engine/constants/ProductType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { AutoScaleStrategyUtil } from '@/engine/operations/scaling/AutoScaleStrategyUtil';
import { SM } from '@/engine/settings/SM';
import { AdaptPresentationActions, type AdaptPresentationOptions } from './AdaptPresentationActions';

/**
 * The spy still calls the real handler and merely records the calls. One record serves the whole
 * run, so it has to be emptied before each test.
 */
const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
beforeAll(setUpSampleEngine);
// `mockClear` returns the mock, which is a function, and Vitest would call a function returned
// from this hook as a cleanup. `void` prevents that stray call. Clearing empties the record but
// leaves the spy in place.
beforeEach(() => void handleEvent.mockClear());
afterEach(() => {
  // The settings are one object for all tests, so a colour set by the border test would otherwise
  // leak into the next one.
  SM.settings.defaultCanvasBorderSolidColorInHexFormat = '';
});

const slotsOf = ({ presentation }: EditorSegments) =>
  presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE });

const countSlides = ({ presentation }: EditorSegments) => presentation.slides.length;
/** Slides are told apart by their time, which their copies keep. */
const timesOf = ({ presentation }: EditorSegments) => presentation.slides.map(({ creationTime }) => creationTime);
/**
 * Gives slide i the time i, so after a change a number that appears twice marks a copy and a
 * missing one a removed slide. It has to run before the change, or the copies would get numbers of
 * their own.
 */
const numberSlides = ({ presentation }: EditorSegments) =>
  presentation.slides.forEach((slide, i) => Object.assign(slide, { creationTime: i }));

/**
 * Slots are counted through the whole presentation, not slide by slide: with three slots before
 * slide 2, its first photo is "photo3". The repository matters, since copied slides lose user
 * photos but keep those of the theme.
 */
function fill(segments: EditorSegments, repository: RepositoryName = RepositoryName.USER_MEDIA): void {
  slotsOf(segments).forEach(({ id }, i) =>
    ContentImageActions.setFileDataWithoutSmartCrop(id, `photo${i}`, repository, segments),
  );
}

/** What a change of attributes does once the new parameters are there. */
async function change(
  segments: EditorSegments,
  changeProject: () => void,
  options: Partial<AdaptPresentationOptions> = {},
): Promise<void> {
  // The callback edits the project in place, so without a copy taken first the old and the new
  // project would be the same object and no change could be detected.
  const oldProjectData = BindUtil.cloneAFDataObject(segments.project);
  changeProject();
  // The callback may have set new page sizes, and the adaptation places slides by the rectangles
  // derived from them, so these have to be worked out first.
  MobileUtil.calculateWorkspaceRects(segments);
  // The presentation is adapted in place and also passed as the old one. `options` is spread last,
  // so a test can replace any of these defaults, even with null.
  await AdaptPresentationActions.adaptPresentation({
    appModels: segments,
    oldPresentation: segments.presentation,
    oldProjectData,
    autoscaleStrategiesData: AutoScaleStrategyUtil.generateAutoScaleStrategyData({}, segments),
    applyMetricPositioning: true,
    isNewProjectCreatedFromTheme: true,
    ...options,
  });
}

function setPageSize({ project }: EditorSegments, width: number, height: number): void {
  // A project may lack some of the three workspaces, and those are skipped. Just the width and
  // height change here; `change` derives the rectangles afterwards.
  for (const workspace of [project.workspace, project.coverWorkspace, project.blockWorkspace]) {
    workspace?.pages.forEach((page) => Object.assign(page, { width, height }));
  }
}

test.each(sampleGroups.filter((group) => !['prints', 'cards'].includes(group)))(
  'a %s takes a new format with its pages, its photos, and nothing stretched',
  async (group) => {
    const segments = await createSampleProject(group);
    fill(segments);
    const ids = segments.presentation.slides.pluck('id');
    const photos = slotsOf(segments).map(({ fileData }) => fileData?.id);

    // The second has the same proportions, but not with its bleed.
    for (const [width, height] of [
      [300, 200],
      [600, 400],
    ] as const) {
      // The second round starts from the result of the first, so an error that adds up over
      // several changes would show too.
      await change(segments, () => setPageSize(segments, width, height));
      expect(segments.presentation.slides.pluck('id')).toEqual(ids);
      expect(slotsOf(segments).map(({ fileData }) => fileData?.id)).toEqual(photos);
      for (const slot of slotsOf(segments)) {
        const ratio = SizeUtil.w2h(ComponentDataUtil.getCompDataMMRect(slot, segments));
        const { imageRect } = slot;
        // `imageRect` holds shares of the photo, which is taken as 4000 by 3000 pixels. A crop of
        // width 1 and height 0.5 is thus 4000 by 1500, a ratio of 2.667, and the slot on paper
        // must have the same ratio or the photo looks stretched.
        expect((imageRect.width * 4000) / (imageRect.height * 3000)).toBeCloseTo(ratio, 3);
        // Right and lower end of the crop, as shares of the photo. Past 1 the slot would show
        // nothing there; the last millionth allows for rounding.
        expect(Math.max(imageRect.x + imageRect.width, imageRect.y + imageRect.height)).toBeLessThanOrEqual(1.000_001);
      }
      expect(segments.presentation.slides.get(0)!.workspaceTrimBoxMM).toMatchObject({ height });
    }
  },
);

describe('the number of slides', () => {
  test('grows by repeating the inner slides in their order, between the end papers', async () => {
    const book = await createSampleProject('tabPhotobook');
    numberSlides(book);
    expect(countSlides(book)).toBe(12);
    // Equal limits leave one possible page count. 24 pages take 14 slides: the cover and 13
    // spreads, whose 26 halves include two of end paper. The 12 slides so far hold 20 pages, so
    // two slides are added.
    await change(book, () => Object.assign(book.project.pagesSettings!, { pagesFrom: 24, pagesTo: 24 }));
    // The cover and the first and the last spread, which are half end paper, stay where they are.
    expect(timesOf(book)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 2, 3, 11]);
    const ids = book.presentation.getAllComps().map(({ id }) => id);
    // Copied components need ids of their own, and the lookup by id must hold exactly the
    // components on the slides. Both lists are sorted because their order may differ.
    expect([new Set(ids).size, [...book.presentation.allCompData.keys()].sort()]).toEqual([ids.length, ids.sort()]);

    // From 24 pages the book shrinks to the upper limit of 6, not to 4: a cover and four spreads,
    // eight halves less two of end paper. The slides taken out are inner ones, so the last spread
    // stays last.
    await change(book, () => Object.assign(book.project.pagesSettings!, { pagesFrom: 4, pagesTo: 6 }));
    expect(timesOf(book)).toEqual([0, 1, 2, 3, 11]);
    // Removed slides must also take their components out of the lookup, or its size would exceed
    // what the slides hold.
    expect(book.presentation.allCompData.size).toBe(book.presentation.getAllComps().length);
  });

  test('grows by slides with the words of those that they repeat and without their photos, but for the design’s own', async () => {
    const book = await createSampleProject('tabPhotobook');
    fill(book);
    // Slide 2 is the first one to be repeated, so what is added here has to turn up on its copy.
    const { components } = book.presentation.slides.get(2)!;
    const text = Object.assign(new VarnelLabelData(), { text: 'Summer' });
    // The repository marks this picture as part of the design, which is why the copy keeps it
    // while the user photos next to it are emptied.
    const picture = Object.assign(new ContentImageData(), {
      fileData: new FileData('sky', RepositoryName.THEME_PHOTO),
    });
    components.push(text, picture);
    await change(book, () => Object.assign(book.project.pagesSettings!, { pagesFrom: 24, pagesTo: 24 }));
    const filesOn = (index: number) =>
      book.presentation.slides
        .get(index)!
        .getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE)
        .map(({ fileData }) => fileData?.id);
    expect(filesOn(2)).toEqual(['photo3', 'photo4', 'photo5', 'sky']);
    // Slides 0 to 10 stay in front, so index 11 is the copy of slide 2. Its three slots are there
    // but empty.
    expect(filesOn(11)).toEqual([undefined, undefined, undefined, 'sky']);
    const texts = book.presentation.slides.get(11)!.getAllComponentOfType<VarnelLabelData>(SlideCompType.VARNEL_LABEL);
    expect(texts.at(-1)!.text).toBe('Summer');
  });

  test('grows by slides whose photos reach as far past the cut as those that they repeat', async () => {
    const book = await createSampleProject('tabPhotobook');
    numberSlides(book);
    const { contentRectMM, bleedBoxMM } = book.project.blockWorkspace!.pages.get(0)!;
    // Turns the bleed box into shares of the content box, the unit that the slot uses below. A
    // bleed box 206 wide around a content of 200 would give a width of 1.03.
    const toBleed = RectUtil.scale(bleedBoxMM!, { width: 1 / contentRectMM!.width, height: 1 / contentRectMM!.height });
    const [slot] = book.presentation.slides
      .get(2)!
      .getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE);
    // The shares in `toBleed` refer to the content box, so the slot has to count in that box
    // before it gets the rectangle.
    slot!.coordinateType = CompCoordinateType.CONTENT_BOX;
    CompGeometryActions.changeRect(slot!, toBleed, book.presentation);
    // Format and page count change in one step, so the added slides come from slides that have to
    // be fitted to the new page as well.
    await change(book, () => {
      setPageSize(book, 100, 150);
      Object.assign(book.project.pagesSettings!, { pagesFrom: 24, pagesTo: 24 });
    });
    const places = book.presentation.slides
      .toArray()
      .filter(({ creationTime }) => creationTime === 2)
      .map(({ components }) => components.toArray().map((component) => RectUtil.from(component)));
    // The original and its copy share the time 2, which is how the filter finds both of them.
    expect(places).toHaveLength(2);
    expect(places[1]).toEqual(places[0]);
  });

  test('ends before half a slide, with one warning', async () => {
    const book = await createSampleProject('photobook');
    // A slide of this book holds two pages, so page 41 would need half a slide and the count stops
    // at 40.
    await change(book, () => Object.assign(book.project.pagesSettings!, { pagesFrom: 41, pagesTo: 41 }));
    expect(PagesSlideCorrelationsResolver.getCurrentPageCount(book)).toBe(40);
    // Comparing the whole list of calls makes a second event fail the test, whatever its level.
    expect(handleEvent.mock.calls).toEqual([[expect.objectContaining({ level: 'warning' })]]);
  });

  test.each([ProductType.CALENDAR, ProductType.SIMPLE_PRODUCT])(
    'stays the same for a %s with two pages on a slide, however often its format changes',
    async (productType) => {
      const segments = await createSampleProject('calendar');
      Object.assign(segments.productFamily, { productType, pagesPerSlide: 2 });
      Object.assign(segments.project.pagesSettings!, { pagesFrom: 2, pagesTo: 100 });
      const count = countSlides(segments);
      // The changes run one after the other, so a slide count that drifts a little with each
      // format change would be noticed.
      for (const width of [300, 200]) await change(segments, () => setPageSize(segments, width, 200));
      expect(countSlides(segments)).toBe(count);
    },
  );

  test('follows the pages of the workspace where the product has exactly these', async () => {
    const canvas = await createSampleProject('canvas');
    const { pages } = canvas.project.workspace!;
    // The page is cloned because two entries sharing one object would also share later changes of
    // size. One page more means one slide more.
    await change(canvas, () => pages.push(BindUtil.cloneAFDataObject(pages.get(0)!)));
    expect(countSlides(canvas)).toBe(2);
  });

  test('is no matter of opening a project', async () => {
    const book = await createSampleProject('photobook');
    Object.assign(book.project.pagesSettings!, { pagesFrom: 40, pagesTo: 60 });
    const count = countSlides(book);
    // Without old documents there is nothing to compare with, which is how opening differs from a
    // change. The new page limits then leave the slides alone.
    const opening = { oldPresentation: null, oldProjectData: null, isNewProjectCreatedFromTheme: false };
    await change(book, () => {}, opening);
    expect(countSlides(book)).toBe(count);
  });

  test('cannot grow from nothing', async () => {
    const [empty, short] = [await createSampleProject('photobook'), await createSampleProject('tabPhotobook')];
    const grow = (book: EditorSegments, slidesLeft: number) => {
      // With no slides there is nothing to copy. With two, both belong to the first two that
      // copying skips, so again no slide is left to repeat. The empty callback shows that the
      // missing slides alone start the growth.
      book.presentation.slides.length = slidesLeft;
      return change(book, () => {});
    };
    await expect(grow(empty, 0)).rejects.toThrow('Presentation is too short to fill with initial data');
    await expect(grow(short, 2)).rejects.toMatchObject({
      level: 'warning',
      type: 'notify',
      message: expect.stringContaining('InitSlidesCount: 2, omitFirstSlidesCountForClone: 2,'),
    });
  });
});

test('photos are cleared once when the back end asks for it, and what the theme shows stays', async () => {
  const calendar = await createSampleProject('calendar');
  fill(calendar);
  const [themePhoto, photo] = slotsOf(calendar);
  // `fill` gave this slot a user photo; with another repository it counts as the theme's and
  // survives the clearing.
  themePhoto!.fileData!.repository = RepositoryName.THEME_PHOTO;
  calendar.project.projectSave.clearPhotosRequired = true;
  await change(calendar, () => {});
  expect(slotsOf(calendar).filter(({ fileData }) => fileData)).toEqual([themePhoto]);

  ContentImageActions.setFileDataWithoutSmartCrop(photo!.id, 'new', RepositoryName.USER_MEDIA, calendar);
  // The test does not reset the request itself. The new photo would vanish in this second change
  // if the request were still in force.
  await change(calendar, () => setPageSize(calendar, 100, 100));
  expect(photo!.fileData?.id).toBe('new');
});

// A border of the canvas's own wins over the setting, and the setting counts if it is written with
// "#". So "ff0000" is passed over and the border becomes "#000000".
test.each([
  ['', '', '#000000'],
  ['', '#ff0000', '#ff0000'],
  ['', 'ff0000', '#000000'],
  ['#00ff00', '#ff0000', '#00ff00'],
])('a canvas with the border "%s" and the setting "%s" gets the border %s', async (own, setting, border) => {
  const canvas = await createSampleProject('canvas');
  canvas.presentation.additionalFields.borderColor = own;
  SM.settings.defaultCanvasBorderSolidColorInHexFormat = setting;
  await change(canvas, () => {});
  expect(canvas.presentation.additionalFields.borderColor).toBe(border);
});
