/*
 * Checks which part of a photo SmartCropper chooses, in fractions of that photo. The table goes
 * through crop, which puts a fresh ImageSlot on a shared workspace of 300 by 200, lets the cropper
 * set its imageRect and reads that back. Two further tests call findBestCrop with plain objects
 * for slots, so that the visible part and the nearest possible crop can be set by hand. The last
 * one covers a slot without a page.
 */
import { expect, test } from 'vitest';
import { Rect, type RectRecord } from '@/common/Rect';
import { Workspace } from '@/editor/project/Workspace';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { ImageSlot } from './ImageSlot';
import { sampleEditor } from './sampleEditor';
import { SmartCropper } from './SmartCropper';

const { host } = sampleEditor(sampleSegments({}));
const workspace = new Workspace(sampleWorkspace({ width: 300, height: 200 }));
const box = (x: number, y: number, width: number, height: number) => Rect.create({ x, y, width, height });

interface Case {
  /**
   * In pixels, before any turn. A size of 0 by 0 has no shape to follow and leads to the whole
   * photo.
   */
  readonly photo: readonly [width: number, height: number];
  /**
   * In fractions of the photo as it was taken, the most important first: the cropper starts from
   * the first box and adds others only while they fit together.
   */
  readonly boxes?: readonly Rect[];
  /**
   * Shares of the workspace: [0.5, 1] is 150 by 200, a shape of 3 : 4.
   */
  readonly slot?: readonly [width: number, height: number];
  /**
   * Quarter turns clockwise, which follow the mirroring.
   */
  readonly turns?: number;
  readonly isMirrored?: boolean;
}

/** A slot of 3 : 2 unless told. */
function crop(options: Case): RectRecord {
  const { photo, boxes = [], slot = [1, 1], turns: imageRotated = 0, isMirrored = false } = options;
  const fields = { width: slot[0], height: slot[1], imageRotated, imageFlippedHorizontally: isMirrored };
  const cropped = new ImageSlot(host, workspace, Object.assign(new ContentImageData(), fields));
  const [width, height] = photo;
  SmartCropper.setBestCropForPhotoInImageSlot({ width, height, importantBoundingBoxes: boxes }, cropped);
  return cropped.imageRect.toJSON();
}

const portrait = [3000, 4000] as const;
const landscape = [4000, 3000] as const;
/**
 * Tolerates rounding: values such as 1 / 6 come out of divisions and seldom match to the last bit.
 */
const close = (x: number, y: number, width: number, height: number) =>
  Object.fromEntries(Object.entries({ x, y, width, height }).map(([key, value]) => [key, expect.closeTo(value, 9)]));

// Expected values are x, y, width and height. For a portrait of 3000 by 4000 in a 3 : 2 slot the
// crop is 2000 pixels high, or 0.5; without regions a third of the other half lies above it, so y
// is 1 / 6. For the faces too far apart the crop is 0.5625 wide: the first box with the second
// would span 0.9, with the third only 0.4, from 0.5 to 0.9. Its middle, 0.7, less half the crop
// gives 0.41875.
test.each<[string, Case, [number, number, number, number]]>([
  ['a portrait without regions', { photo: portrait }, [0, 1 / 6, 1, 0.5]],
  ['a portrait in a narrower slot', { photo: portrait, slot: [0.25, 1] }, [0.25, 0, 0.5, 1]],
  ['a landscape without regions', { photo: landscape }, [0, 1 / 18, 1, 8 / 9]],
  ['a landscape turned upright', { photo: landscape, turns: 1 }, [0, 1 / 6, 1, 0.5]],
  ['a face in the middle of its window', { photo: portrait, boxes: [box(0.4, 0.5, 0.1, 0.2)] }, [0, 0.35, 1, 0.5]],
  ['a face near the top', { photo: portrait, boxes: [box(0.4, 0.05, 0.1, 0.1)] }, [0, 0, 1, 0.5]],
  ['a face at the bottom', { photo: portrait, boxes: [box(0.4, 0.9, 0.1, 0.1)] }, [0, 0.5, 1, 0.5]],
  [
    'two faces that fit together',
    { photo: portrait, boxes: [box(0, 0.1, 0.2, 0.1), box(0.7, 0.4, 0.2, 0.1)] },
    [0, 0.05, 1, 0.5],
  ],
  ['a person too tall for it: the head', { photo: portrait, boxes: [box(0.4, 0.3, 0.2, 0.6)] }, [0, 0.2, 1, 0.5]],
  ['a tall person near the top', { photo: portrait, boxes: [box(0.4, 0.05, 0.2, 0.9)] }, [0, 0, 1, 0.5]],
  [
    'a tall person near the bottom',
    { photo: [3000, 8000], boxes: [box(0.4, 0.85, 0.2, 0.15)], slot: [1, 0.5] },
    [0, 0.825, 1, 0.125],
  ],
  ['a tall person turned by hand', { photo: portrait, boxes: [box(0.4, 0, 0.2, 0.6)], turns: 2 }, [0, 0.25, 1, 0.5]],
  [
    'faces too far apart: the first, with what fits beside it',
    { photo: landscape, slot: [0.5, 1], boxes: [box(0.8, 0, 0.1, 0.1), box(0, 0, 0.1, 0.1), box(0.5, 0, 0.1, 0.1)] },
    [0.41875, 0, 0.5625, 1],
  ],
  [
    'someone too broad for it',
    { photo: landscape, slot: [0.5, 1], boxes: [box(0, 0, 0.6, 0.1)] },
    [0.21875, 0, 0.5625, 1],
  ],
  // The left edge of the photo comes to the top, or to the bottom.
  ['a turned photo', { photo: landscape, boxes: [box(0, 0.4, 0.1, 0.1)], turns: 1 }, [0, 0, 1, 0.5]],
  ['a photo turned back', { photo: landscape, boxes: [box(0, 0.4, 0.1, 0.1)], turns: 3 }, [0, 0.5, 1, 0.5]],
  ['a mirrored photo', { photo: [4000, 1000], boxes: [box(0, 0, 0.1, 0.1)], isMirrored: true }, [0.625, 0, 0.375, 1]],
  [
    'a photo mirrored, then turned',
    { photo: landscape, boxes: [box(0, 0.4, 0.1, 0.1)], isMirrored: true, turns: 1 },
    [0, 0.5, 1, 0.5],
  ],
  ['a photo upside down', { photo: portrait, boxes: [box(0.4, 0, 0.1, 0.1)], turns: 2 }, [0, 0.5, 1, 0.5]],
  ['a flat slot', { photo: portrait, slot: [1, 0] }, [0, 0, 1, 1]],
  ['a photo of unknown size', { photo: [0, 0], boxes: [box(0, 0, 1, 1)] }, [0, 0, 1, 1]],
])('the crop of %s', (_case, options, expected) => {
  expect(crop(options)).toEqual(close(...expected));
});

test('where the edges take a part of the photo, the head of whom the rest has no room for stays in view', () => {
  const photo = { width: 3000, height: 4000, importantBoundingBoxes: [box(0.4, 0.3, 0.2, 0.45)] };
  // Returns the same crop whatever it is given. At a height of 0.4 instead of 0.5 it has no room
  // for the region of 0.45, so a sixth of the region is left above it: 0.3 - 0.075 = 0.225.
  const fitCrop = () => box(0.1, 0.3, 0.8, 0.4);
  const sizeOnPaper = { width: 3, height: 2 };
  const slot = { sizeOnPaper, imageRotated: 0, isFlippedHorizontally: false, visiblePart: box(0, 0, 1, 1), fitCrop };
  expect(SmartCropper.findBestCrop(photo, slot)?.y).toBeCloseTo(0.225, 9);
});

test('someone who is too tall for the page, but not for a slot that goes over its edges, stays in view', () => {
  const photo = { width: 4000, height: 3000, importantBoundingBoxes: [box(0.8, 0.05, 0.15, 0.9)] };
  // Only 0.8 of the crop's height is visible, less than the region's 0.9, yet the crop itself is
  // as high as the photo. The region therefore still draws the crop sideways.
  const visiblePart = box(0.1, 0.1, 0.8, 0.8);
  const fitCrop = (crop: Rect) => crop;
  const slot = {
    sizeOnPaper: { width: 3, height: 4 },
    imageRotated: 0,
    isFlippedHorizontally: false,
    visiblePart,
    fitCrop,
  };
  const { x, width } = SmartCropper.findBestCrop(photo, slot)!;
  // Centred on the region at 0.875, the crop would begin at 0.59375 and run past the photo, so it
  // stops at the right edge.
  expect([x, width]).toEqual([expect.closeTo(1 - width, 9), expect.closeTo(0.5625, 9)]);
});

test('a slot that lies on no page keeps its crop', () => {
  const slot = new ImageSlot(host);
  // Half the photo is set first, so that any crop written by mistake would show.
  slot.imageRect = box(0, 0, 0.5, 0.5);
  SmartCropper.setBestCropForPhotoInImageSlot({ width: 10, height: 30, importantBoundingBoxes: [] }, slot);
  expect(slot.imageRect).toEqual(box(0, 0, 0.5, 0.5));
});
