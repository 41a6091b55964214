/*
 * Checks how an image slot picks its crop, measures print sharpness, finds its place and writes
 * itself back. Most tests build a slot with createSlot, give it a photo through updateSource and
 * read the results from the slot or its document. Sizes are chosen so that the expected numbers
 * can be worked out by hand, with pages in millimetres and photos in pixels. One test instead
 * compares the slot's crops with those of the engine, which have to agree.
 */
import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import { Rect } from '@/common/Rect';
import { Workspace } from '@/editor/project/Workspace';
import { AFRect } from '@/engine/base/AFRect';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { sampleBleed, sampleCanvas, sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { FileData } from '@/engine/model/project/FileData';
import { ImageSlot } from './ImageSlot';
import { sampleEditor, samplePhoto } from './sampleEditor';

const portrait = samplePhoto('portrait', [3000, 4000]);
const landscape = samplePhoto('landscape', [3000, 2000]);

/**
 * Unless told otherwise, the slot covers half of a 300 mm page each way, so it is a square of 150
 * mm. The host and the synced photos are returned too, so that a test can add or remove photos
 * later.
 */
function createSlot(
  fields: Partial<ContentImageData> = {},
  workspaceFields: Parameters<typeof sampleWorkspace>[1] = {},
  page: Parameters<typeof sampleWorkspace>[0] = { width: 300, height: 300 },
) {
  const { host, syncedPhotos } = sampleEditor(sampleSegments({}), { photos: [portrait, landscape] });
  // The photos have to belong to the project as well, since a slot's document refers to them by
  // their project uuid.
  for (const id of ['portrait', 'landscape']) host.projectPhotos.add(id);
  const workspace = new Workspace(sampleWorkspace(page, workspaceFields));
  const document = Object.assign(new ContentImageData(), { width: 0.5, height: 0.5 }, fields);
  return { slot: new ImageSlot(host, workspace, document), document, host, syncedPhotos };
}

// Half of the photo's width is 1500 pixels on 150 mm, which is 10 pixels per mm or 254 dpi. The
// second case puts the warning limit at exactly that value, so a photo that just reaches the limit
// still passes.
test.each([
  ['sharp enough', { photoDpiWarning: 200, photoDpiError: 100 }, 'ok'],
  ['just sharp enough', { photoDpiWarning: 254, photoDpiError: 100 }, 'ok'],
  ['a little blurred', { photoDpiWarning: 300, photoDpiError: 100 }, 'lowQualityPhoto'],
  ['blurred', { photoDpiWarning: 400, photoDpiError: 300 }, 'veryLowQualityPhoto'],
] as const)('a photo that prints %s', (_case, limits, status) => {
  const { slot } = createSlot({}, limits);
  expect(slot.validationStatus).toBe('empty');
  slot.updateSource('landscape');
  slot.updateImageRect(Rect.create({ x: 0, y: 0, width: 0.5, height: 0.75 }));
  expect(slot.photoDPI).toBeCloseTo(254, 9);
  expect(slot.validationStatus).toBe(status);
});

test('a turned photo is measured by its turned sides', () => {
  const { slot } = createSlot({ width: 1, height: 0.5, imageRotated: 1 });
  slot.updateSource('portrait');
  // 4000 by 2000 of its pixels lie on 300 by 150 mm.
  expect(slot.photoDPI).toBeCloseTo((4000 / 300) * 25.4, 9);
});

test('a damaged photo record counts as an empty slot, and is written as one', () => {
  const { slot } = createSlot({ fileData: 'damaged' as unknown as FileData });
  expect([slot.validationStatus, slot.toServerJSON().fileData]).toEqual(['empty', null]);
});

test("a theme's own photo is always good enough", () => {
  const { slot } = createSlot({ fileData: new FileData('sky', 'themePhoto') }, { photoDpiError: 100 });
  expect(slot.validationStatus).toBe('ok');
});

test('a photo that runs over the trimmed edge is measured with what the lab cuts off', () => {
  const page = { width: 100, height: 50, edgeWidthLeft: 5, edgeWidthTop: 5 };
  const { slot } = createSlot({ width: 1, height: 1, coordinateType: 'bleedBox' }, {}, page);
  // The bleed of 5 mm is a twentieth of the page's width but a tenth of its height. The slot thus
  // starts at -0.05 and -0.1, and grows by the same amounts.
  expect(slot.placeOnPage).toEqual({ x: -0.05, y: -0.1, width: 1.05, height: 1.1, rotation: 0 });
  slot.updateSource('landscape');
  // 3000 by 1571 of its pixels lie on 105 by 55 mm.
  expect(slot.imageRect.height).toBeCloseTo(((3000 / 105) * 55) / 2000, 9);
  expect(slot.photoDPI).toBeCloseTo((3000 / 105) * 25.4, 9);
});

// The important box takes 0.7 of the photo's height. The square slot shows 0.75 of it, but only
// 300 of its 340 mm remain after trimming, which is about 0.66. As the box cannot fit, its top has
// to win.
test('of a photo that goes over the edges, the head stays on the page', () => {
  const page = { width: 300, height: 300, ...sampleBleed(20) };
  const { slot, host, syncedPhotos } = createSlot({ width: 1, height: 1, coordinateType: 'bleedBox' }, {}, page);
  // It has room in the slot, but not on the page.
  syncedPhotos.set('person', samplePhoto('person', [3000, 4000], [{ x: 0.4, y: 0.2, width: 0.2, height: 0.7 }]));
  host.projectPhotos.add('person');
  slot.updateSource('person');
  const { y, height } = slot.imageRect;
  // The crop starts above the box by the share that is trimmed away: 0.75 * 20 / 340 is about
  // 0.044, so y is about 0.156.
  expect(y + (height * 20) / 340).toBeCloseTo(0.2, 9);
});

test('a photo that is gone from the device counts as very blurred, and its slot keeps it', () => {
  const { slot, syncedPhotos } = createSlot({}, { photoDpiError: 100 });
  slot.updateSource('landscape');
  syncedPhotos.delete('landscape');
  // The -1 stands for an unknown sharpness and lies below the error limit of 100, in line with the
  // worst status.
  expect([slot.photo, slot.photoDPI, slot.validationStatus]).toEqual([undefined, -1, 'veryLowQualityPhoto']);
  const { source } = slot;
  slot.updateSource('landscape');
  // Choosing the same photo again must leave the source object itself in place, hence toBe.
  expect(slot.source).toBe(source);
});

test.each([
  ['portrait', 0.5, 1],
  ['portrait', 1.5, 0],
  ['landscape', 1.5, 0],
] as const)('a %s print in a slot %f times as high as wide', (photoId, height, turns) => {
  const { slot } = createSlot({ width: 1, height, imageRotated: 2 });
  slot.updateSource(photoId);
  // Without the second argument, a new photo takes over the turns that the slot already had.
  expect(slot.imageRotated).toBe(2);
  slot.updateSource(photoId, true);
  expect(slot.imageRotated).toBe(turns);
});

test('what the customer did is written back, all else stays as it was', () => {
  const { slot, document, host } = createSlot({
    id: 'slot',
    rotation: 12,
    opacity: 0.5,
    maskId: 'heart',
    backgroundColor: 0,
    fileData: new FileData('old', 'themePhoto'),
  });
  expect([slot.backgroundColor, slot.source?.repository]).toEqual(['#000000', 'themePhoto']);
  slot.updateSource('portrait');
  slot.updateRotation(3);
  expect(slot.toServerJSON()).toBe(document);
  // The slot's own rotation of 12 degrees is separate from the photo's quarter turns. The crop is
  // in fractions of the photo before turning: 3000 by 3000 of its 3000 by 4000 pixels give a width
  // of 1 and a height of 0.75. A third of the spare 0.25 lies above it.
  expect(document).toMatchObject({
    id: 'slot',
    rotation: 12,
    opacity: 0.5,
    maskId: 'heart',
    backgroundColor: 0,
    imageRotated: 3,
    imageRect: { x: 0, y: 0.25 / 3, width: 1, height: 0.75 },
    fileData: { id: host.projectPhotos.getUuid('portrait'), repository: 'userMedia' },
  });
  // Clearing resets the crop to the whole photo but leaves the quarter turns alone.
  slot.clearSource();
  expect(slot.toServerJSON()).toMatchObject({
    imageRotated: 3,
    imageRect: { x: 0, y: 0, width: 1, height: 1 },
    fileData: null,
  });
});

test('a new photo is seen at once with its own crop', () => {
  const { slot } = createSlot();
  const seen: unknown[] = [];
  const stop = autorun(() => seen.push([slot.photo?.id, slot.imageRect.height]));
  slot.updateSource('portrait', true);
  stop();
  // The autorun runs once at the start and once for the update. A third entry would mean that
  // photo and crop changed one after the other, and that a view could draw the new photo with the
  // old crop.
  expect(seen).toEqual([
    [undefined, 1],
    ['portrait', 0.75],
  ]);
});

test.each([
  ['ends at all edges', {}],
  ['ends at one edge', { y: 0.25, width: 0.5, height: 0.5 }],
  ['ends at no edge', { x: 0.25, y: 0.25, width: 0.5, height: 0.5 }],
  ['reaches over an edge', { x: -0.1, width: 0.5 }],
  ['lies on its side', { x: 1, width: 0.5, height: 1.5, rotation: 90 }],
])(
  'on a canvas whose photo goes round the edges, a slot that %s keeps the room that the lab needs',
  (_case, fields) => {
    // The four bleeds differ, so that mixing up two sides would change the result.
    const segments = sampleCanvas({ width: 300, height: 200, ...sampleBleed(10, 20, 30, 40) }, 'natural');
    const document = Object.assign(new ContentImageData(), { width: 1, height: 1, ...fields });
    segments.presentation.slides.get(0)!.components.push(document);
    const slot = new ImageSlot(sampleEditor(segments).host, new Workspace(segments.project.workspace!), document);
    // The crops are the whole photo, one that touches its right edge, and a small one with room on
    // all sides.
    for (const crop of [
      { x: 0, y: 0, width: 1, height: 1 },
      { x: 0.6, y: 0.1, width: 0.4, height: 0.8 },
      { x: 0.4, y: 0.4, width: 0.2, height: 0.2 },
    ]) {
      slot.updateImageRect(Rect.create(crop));
      document.imageRect = AFRect.from(crop);
      // The engine corrects the rectangle in place, so its answer is read from the document
      // afterwards.
      ContentImageImageRectActions.fixImageRectInImage(document, document.imageRect, true, segments);
      const { x, y, width, height } = document.imageRect;
      expect([slot.imageRect.x, slot.imageRect.y, slot.imageRect.width, slot.imageRect.height]).toEqual(
        [x, y, width, height].map((value) => expect.closeTo(value, 9)),
      );
    }
  },
);

test('a slot knows on which page of a spread it lies', () => {
  const onSpread = (x: number) => createSlot({ x }, { splitType: WorkspaceSplit.HORIZONTAL }).slot.page;
  // The slot is half a spread wide. From 0.5 it fills the right page; from 0.2 it reaches to 0.7
  // and so crosses the middle.
  expect([0.5, 0.2].map(onSpread)).toEqual(['right', 'both']);
  expect(new ImageSlot(createSlot().host).page).toBe('full');
});
