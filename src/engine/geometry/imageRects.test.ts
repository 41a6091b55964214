import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { Size } from '@/engine/base/Size';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { ContentImageBorderUtils } from './ContentImageBorderUtils';
import { ContentImageImageRectActions as Actions } from './ContentImageImageRectActions';
import { sampleBleed, sampleCanvas } from './sampleSegments';

type Numbers = [x: number, y: number, width: number, height: number];

let photoSize: SizeLike | null;
beforeEach(() => {
  photoSize = new Size(1000, 1000);
  vi.spyOn(LibraryActions, 'getPhotoData').mockImplementation((id) => (id === 'photo' ? photoSize : null));
});
afterEach(() => vi.restoreAllMocks());

/** A canvas of 200 × 300 mm that one photo fills. */
function createCanvas(border: 'natural' | 'mirror', bleed = sampleBleed(20)) {
  const segments = sampleCanvas({ width: 200, height: 300, ...bleed }, border);
  const photo = Object.assign(new ContentImageData(), { width: 1, height: 1, fileData: new FileData('photo') });
  segments.presentation.slides.get(0)!.components.push(photo);
  return { segments, photo };
}

const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(5)));

const mirrored = createCanvas('mirror');

describe('a crop window', () => {
  test.each<[string, Numbers, Numbers]>([
    ['that sticks out is moved inside', [-0.1, 0.2, 0.5, 0.5], [0, 0.2, 0.5, 0.5]],
    ['that is wider than the photo shrinks about its centre', [0.1, 0.1, 1.2, 0.6], [0, 0.15, 1, 0.5]],
    ['that is higher, too', [0.1, -0.2, 0.6, 1.2], [0.15, 0, 0.5, 1]],
    ['that is larger both ways keeps its shape', [-0.5, -0.5, 2, 4], [0.25, 0, 0.5, 1]],
    ['inside the photo stays', [0.3, 0.2, 0.7, 0.8], [0.3, 0.2, 0.7, 0.8]],
    ['of no numbers is left to the one who made it', [0, 0, Number.NaN, 1], [0, 0, Number.NaN, 1]],
  ])('%s', (_, before, after) => {
    const window = new AFRect(...before);
    Actions.fixImageRectInImage(mirrored.photo, window, true, mirrored.segments);
    expect(valuesOf(window)).toEqual(after);
  });

  const square: SizeLike = { width: 300, height: 300 };

  test.each<[string, Numbers, SizeLike, SizeLike, SizeLike, Numbers]>([
    [
      'keeps its diagonal and centre',
      [0.25, 0.25, 0.5, 0.5],
      { width: 1000, height: 1000 },
      square,
      { width: 600, height: 300 },
      [0.18377, 0.34189, 0.63246, 0.31623],
    ],
    [
      'goes on spanning the photo',
      [0, 0, 1, 1],
      { width: 4000, height: 3000 },
      { width: 400, height: 300 },
      square,
      [0.125, 0, 0.75, 1],
    ],
    [
      'goes on spanning the photo, of which rounding has taken a trifle',
      [0.375, 0, 0.25, 1 - 1e-12],
      { width: 8000, height: 2000 },
      square,
      { width: 600, height: 300 },
      [0.25, 0, 0.5, 1],
    ],
    [
      'stays when only the size doubles',
      [0.1, 0.2, 0.3, 0.3],
      { width: 1000, height: 1000 },
      square,
      { width: 600, height: 600 },
      [0.1, 0.2, 0.3, 0.3],
    ],
    [
      'stays while the slot has no size',
      [0.1, 0.2, 0.3, 0.4],
      square,
      { width: 0, height: 0 },
      square,
      [0.1, 0.2, 0.3, 0.4],
    ],
    [
      'stays when the slot loses its size',
      [0.1, 0.2, 0.3, 0.4],
      square,
      square,
      { width: 9, height: 0 },
      [0.1, 0.2, 0.3, 0.4],
    ],
    [
      'stays for a photo of no size',
      [0.1, 0.2, 0.3, 0.4],
      { width: 0, height: 0 },
      square,
      { width: 9, height: 3 },
      [0.1, 0.2, 0.3, 0.4],
    ],
  ])('of a slot that changes its shape %s', (_, window, image, before, after, expected) => {
    const { segments, photo } = createCanvas('mirror');
    photoSize = image;
    photo.imageRect = new AFRect(...window);
    Actions.updateImageRectAfterCompChangedSize(photo, before, after, segments);
    expect(valuesOf(photo.imageRect)).toEqual(expected);
  });

  test('is measured on the photo as it is turned', () => {
    const { segments, photo } = createCanvas('mirror');
    photoSize = { width: 4000, height: 3000 };
    photo.imageRotated = -1;
    Actions.updateImageRectAfterCompChangedSize(photo, { width: 3, height: 4 }, square, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0, 0.125, 1, 0.75]);
  });

  test('stays when the photo is gone', () => {
    const { segments, photo } = createCanvas('mirror');
    photoSize = null;
    Actions.updateImageRectAfterCompChangedSize(photo, square, { width: 9, height: 3 }, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0, 0, 1, 1]);
  });
});

describe('on a canvas whose photo goes round the frame', () => {
  test('the photo covers the slot and its border', () => {
    const { segments, photo } = createCanvas('natural');
    Actions.fixImageRectInImage(photo, photo.imageRect, true, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0.08333, 0.08333, 0.83333, 0.83333]);
  });

  test('a reset shows as much of the photo as slot and border allow', () => {
    const { segments, photo } = createCanvas('natural');
    const image = { width: 3000, height: 4000 };
    Actions.setImageRectToFillComp(photo, image, null, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0.10784, 0.05882, 0.78431, 0.88235]);
    Actions.setImageRectToFillComp(photo, image, { hAlign: 0, vAlign: 0 }, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0.07843, 0.05882, 0.78431, 0.88235]);
  });

  test.each([
    [0, 0],
    [0.5, 0],
  ])('a slot of %d × %d, which has no shape yet, keeps its window', (width, height) => {
    const { segments, photo } = createCanvas('mirror');
    Object.assign(photo, { width, height, imageRect: new AFRect(0.1, 0.2, 0.3, 0.4) });
    Actions.setImageRectToFillComp(photo, { width: 3000, height: 4000 }, null, segments);
    Actions.fixImageRectInImage(photo, photo.imageRect, true, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0.1, 0.2, 0.3, 0.4]);
  });

  test('a border that is added and taken off again leaves the window as it was', () => {
    const { segments, photo } = createCanvas('natural', sampleBleed(10, 5, 30, 0));
    photo.imageRect = new AFRect(0.2, 0.3, 0.4, 0.5);
    const window = photo.imageRect.clone();
    ContentImageBorderUtils.addBorderToImageRect(photo, window, segments);
    expect(valuesOf(window)).toEqual([0.18, 0.29167, 0.48, 0.50833]);
    ContentImageBorderUtils.subtractBorderFromImageRect(photo, window, segments);
    expect(valuesOf(window)).toEqual([0.2, 0.3, 0.4, 0.5]);
  });

  test.each([
    ['in the middle', { x: 0.2, y: 0.2, width: 0.6, height: 0.6 }, [0, 0, 0, 0]],
    ['along the left edge', { y: 0.2, width: 0.5, height: 0.6 }, [1, 0, 0, 0]],
    ['in the lower right corner', { x: 0.5, y: 0.5, width: 0.5, height: 0.5 }, [0, 0, 3, 4]],
    ['over the top', { y: -0.1, height: 1.1 }, [1, 0, 3, 4]],
    ['on its side', { x: 1, width: 1.5, height: 0.5, rotation: 90 }, [1, 2, 3, 4]],
  ] as const)('a slot %s leaves room where it ends at the edge', (_place, fields, expected) => {
    const { segments, photo } = createCanvas('natural', sampleBleed(1, 2, 3, 4));
    const { left, top, right, bottom } = ContentImageBorderUtils.getImageRectBorderMM(
      Object.assign(photo, fields),
      segments,
    );
    expect([left, top, right, bottom]).toEqual(expected);
  });

  test('a canvas that is laid on its side and set up again shows as much of its photo as before', () => {
    const { segments, photo } = createCanvas('natural');
    photoSize = { width: 4000, height: 3000 };
    Actions.setImageRectToFillComp(photo, photoSize, null, segments);
    const before = valuesOf(photo.imageRect);
    const page = segments.project.workspace!.pages.get(0)!;
    for (const [width, height] of [
      [300, 200],
      [200, 300],
    ] as const) {
      Object.assign(page, { width, height });
      page.initSizeRects('joined', 254);
      Actions.updateImageRectAfterCompChangedSize(photo, { width: height, height: width }, { width, height }, segments);
    }
    expect(valuesOf(photo.imageRect)).toEqual(before);
  });

  test.each([
    ['counts from the bleed', { coordinateType: 'bleedBox' }],
    ['was moved over the edges', { x: -0.1, y: -0.1, width: 1.2, height: 1.2 }],
  ] as const)('a slot that goes round it itself has no border: it %s', (_case, fields) => {
    const { segments, photo } = createCanvas('natural');
    Object.assign(photo, fields);
    Actions.fixImageRectInImage(photo, photo.imageRect, true, segments);
    expect(valuesOf(photo.imageRect)).toEqual([0, 0, 1, 1]);
  });

  test('backgrounds have no border, nor have other kinds of border', () => {
    const none = { left: 0, top: 0, right: 0, bottom: 0 };
    const bordersOf = ({ segments, photo }: { segments: EditorSegments; photo: ContentImageData }) =>
      [photo, new EditableImageData()].map((image) => ContentImageBorderUtils.getImageRectBorderMM(image, segments));
    expect(bordersOf(createCanvas('natural', sampleBleed(1, 2, 3, 4)))).toEqual([
      { left: 1, top: 2, right: 3, bottom: 4 },
      none,
    ]);
    expect(bordersOf(mirrored)).toEqual([none, none]);
  });
});
