/*
 * Creates whole books from sample photos and checks what can be seen in them: which photos appear,
 * in what order, how they are cropped and whether they keep clear of each other, the fold and the
 * page edge. The tests read the result through slotsOf, which gives the photo slots slide by
 * slide. Creation leaves its theme page provider in SG.smartThemePageProvider, which the layout
 * test reads and the last tests clear in order to see when it is set. Creations therefore have to
 * run one after another.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { SG } from '@/engine/base/SG';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { createSmartBook, sampleSelection, setUpSmartEngine } from '../../../../tests/smartBook';
import type { SmartInputPhoto } from './SmartInputPhoto';
import { YolCreateSmartPresentation } from './YolCreateSmartPresentation';

// Every creation reports its clusters.
vi.spyOn(console, 'log').mockImplementation(() => {});

type Photo = Required<SmartInputPhoto>;

/**
 * One list per slide, empty for a slide without photos, so an index here is also the index of the
 * slide.
 */
const slotsOf = ({ presentation }: EditorSegments) =>
  presentation.slides.map((slide) => slide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE));

/** How much of each slide its photos cover, and where they stand: equal for books that look the same. */
const looksOf = (book: EditorSegments) =>
  slotsOf(book).map((slots) =>
    slots.map(({ x, y, width, height, fileData }) => `${fileData?.id} ${[x, y, width, height].join(' ')}`),
  );

/**
 * A matcher that passes for a number, so that toEqual can compare a list of fractions with a
 * tolerance.
 */
const near = (fraction: number) => expect.closeTo(fraction, 6) as number;

// 182 is the most that a book of this kind takes, as the test of configureParams below shows.
describe.each([60, 182])('a book of %i photos', (count) => {
  const photos = sampleSelection(count);
  const photoById = new Map(photos.map((photo) => [photo.id, photo]));
  let book: Awaited<ReturnType<typeof createSmartBook>>;

  // Creating a book is the costly part, so the tests of a block share one and only read it.
  beforeAll(async () => {
    book = await createSmartBook(photos);
  });

  test('shows all photos, each of them once', () => {
    const shown = slotsOf(book).flatMap((slots) => slots.map(({ fileData }) => fileData?.id));
    // The count is needed beside the set, which would hide a photo that is shown twice.
    expect(shown.length).toBe(count);
    expect(new Set(shown)).toEqual(new Set(photoById.keys()));
    expect(book.smart.unusedPhotosId).toEqual([]);
  });

  test('follows the time in which the photos were taken', () => {
    // The first slide is left out, so its photos may come from any time.
    const times = slotsOf(book)
      .slice(1)
      .map((slots) => slots.map(({ fileData }) => photoById.get(fileData!.id)!.creationTime));
    for (let index = 1; index < times.length; index += 1) {
      // Only neighbouring slides are compared. Equal times pass, and the order within a slide is
      // free.
      expect(Math.min(...times[index]!)).toBeGreaterThanOrEqual(Math.max(...times[index - 1]!));
    }
  });

  test('distorts no photo', () => {
    for (const slot of slotsOf(book).flat()) {
      const page = WorkspacePageUtil.getWorkspacePage(slot.getSlide(book)!.id, book)!;
      const { width, height } = slot.getCoordinatesRectMM(page);
      const photo = photoById.get(slot.fileData!.id)!;
      // The cropped part of the photo in pixels must have the shape of its slot in millimetres. A
      // photo of 3000 by 2000 cropped to two thirds of its width shows 2000 by 2000, a ratio of 1,
      // and so needs a square slot.
      const shownRatio = (slot.imageRect.width * photo.width) / (slot.imageRect.height * photo.height);
      expect((slot.width * width) / (slot.height * height) / shownRatio).toBeCloseTo(1, 3);
    }
  });

  test('lets a photo that covers its page reach to the end of the bleed', () => {
    const slots = slotsOf(book).slice(1).flat();
    const covering = slots.filter(({ y, height }) => y <= 0 && y + height >= 1);
    // Without a covering photo the loop below would check nothing and pass.
    expect(covering.length).toBeGreaterThan(0);
    // The larger of the two overhangs picks the outer side: a photo on the left half has -x =
    // 0.0075, while x + width - 1 is about -0.5.
    for (const { x, y, width, height } of covering) {
      // 3 mm of 400 × 200.
      expect([y, y + height, Math.max(-x, x + width - 1)]).toEqual([-0.015, 1.015, 0.0075].map(near));
    }
  });

  test('keeps photos on the page, off each other and, between two designed pages, off the fold', () => {
    book.presentation.slides.forEach((slide, index) => {
      const slots = slotsOf(book)[index]!;
      const boxes = slots.map((slot) => VarnelComponentGeometryUtil.getCompBoundingBox(slot, '%', book, slide));
      // A design with one photo area for both halves may let a photo cross the fold.
      const isJoined = SG.smartThemePageProvider?.getThemePageByKey(
        slide.smartThemePageConfig.themePageInfoId,
      )?.bothWorkspaceContentImagesRect;
      boxes.forEach((box, place) => {
        // The bleed is 3 of 400 mm wide.
        expect(Math.min(box.x, box.y)).toBeGreaterThan(-0.02);
        expect(Math.max(box.x + box.width, box.y + box.height)).toBeLessThan(1.02);
        expect(!isJoined && box.x < 0.499 && box.x + box.width > 0.501).toBe(false);
        // Looks at each pair once. The list starts after the current box, so the slot of the other
        // one is at place + 1 + offset.
        boxes.slice(place + 1).forEach((other, offset) => {
          // Tilted prints may lie on each other, as their designer left them.
          if (slots[place]!.rotation || slots[place + 1 + offset]!.rotation) return;
          const across = Math.min(box.x + box.width, other.x + other.width) - Math.max(box.x, other.x);
          const down = Math.min(box.y + box.height, other.y + other.height) - Math.max(box.y, other.y);
          // Boxes overlap only if they do so in both directions. Spans of 0 to 0.3 and 0.4 to 0.7
          // give 0.3 - 0.4 = -0.1, and one such gap is enough.
          expect(Math.min(across, down)).toBeLessThan(0.001);
        });
      });
    });
  });
});

test('the same chances make the same book, others another one', async () => {
  const photos = sampleSelection(60);
  const [first, again, other] = [
    await createSmartBook(photos, { seed: 5 }),
    await createSmartBook(photos, { seed: 5 }),
    await createSmartBook(photos, { seed: 6 }),
  ].map(looksOf);
  expect(again).toEqual(first);
  // A slide beyond the end of the first book is compared with undefined and counts as different.
  expect(other!.filter((slide, index) => slide.join() !== first![index]?.join()).length).toBeGreaterThan(5);
});

const withTimes = (photos: readonly Photo[], timeOf: (index: number) => number): SmartInputPhoto[] =>
  photos.map((photo, index) => ({ ...photo, creationTime: timeOf(index) }));

// The third case strips photo 7 of its size and time, and expects its id among the unused ones.
// sampleSelection must give the same ids on each call for that to match.
test.each([
  ['photos without a capture time', withTimes(sampleSelection(40), () => 0), []],
  ['photos of one minute', withTimes(sampleSelection(60), (index) => 1.7e12 + index * 1000), []],
  [
    'a photo that was deleted since it was chosen',
    sampleSelection(60).map((photo, index) => (index === 7 ? { id: photo.id, colorScore: '' } : photo)),
    [sampleSelection(60)[7]!.id],
  ],
])('a book is made of %s', async (_, photos, unused) => {
  const progress: number[] = [];
  const book = await createSmartBook(photos, { onProgress: (fraction) => progress.push(fraction) });
  expect(book.smart).toMatchObject({ isAfterSmart: true, unusedPhotosId: unused });
  expect(slotsOf(book).every((slots) => slots.length > 0)).toBe(true);
  expect(progress).toEqual([0.33, 0.66]);
});

test('the screen that tells of the work can be drawn before the work begins', async () => {
  const photos = sampleSelection(40);
  setUpSmartEngine(photos);
  const project = await createSampleProject('smartPhotobook');
  SG.smartThemePageProvider = undefined;
  const creation = new YolCreateSmartPresentation().create(project, photos);
  // Lets one microtask turn pass. Creation has to wait longer than that before it sets the
  // provider, or the screen would get no chance to appear.
  await Promise.resolve();
  expect(SG.smartThemePageProvider).toBeUndefined();
  await creation;
  expect(SG.smartThemePageProvider).toBeDefined();
});

test('the book says how many photos it takes', async () => {
  setUpSampleEngine();
  const project = await createSampleProject('smartPhotobook');
  expect(new YolCreateSmartPresentation().configureParams(project)).toEqual({
    photosLimit: { min: 28 + 2, max: 180 + 2 },
    isAfterSmart: false,
    unusedPhotosId: [],
  });
});

test('a project without a range of pages is refused before anything changes', async () => {
  setUpSampleEngine();
  SG.smartThemePageProvider = undefined;
  const project = await createSampleProject('canvas');
  const before = JSON.stringify(project.presentation);
  await expect(new YolCreateSmartPresentation().create(project, sampleSelection(40))).rejects.toThrow(
    'Invalid pages settings',
  );
  // The refusal must come before the provider is set and before the presentation is touched.
  expect(SG.smartThemePageProvider).toBeUndefined();
  expect(JSON.stringify(project.presentation)).toBe(before);
});
