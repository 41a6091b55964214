import { expect, test } from 'vitest';
import { Rect, type RectRecord } from '@/common/Rect';
import type { Workspace } from '@/editor/project/Workspace';
import { SmartCropper } from './SmartCropper';

const workspace = { pages: [{ widthInMM: 300, heightInMM: 200 }] } as unknown as Workspace;
const box = (x: number, y: number, width: number, height: number) => Rect.create({ x, y, width, height });

interface Case {
  readonly photo: readonly [width: number, height: number];
  readonly boxes?: readonly Rect[];
  readonly slot?: readonly [width: number, height: number];
  readonly turns?: number;
}

/** A slot of 3 : 2 unless told. */
function crop({ photo: [width, height], boxes = [], slot = [1, 1], turns = 0 }: Case): RectRecord {
  const cropped = { workspace, width: slot[0], height: slot[1], imageRotated: turns, imageRect: box(0, 0, 0.1, 0.1) };
  SmartCropper.setBestCropForPhotoInImageSlot({ width, height, importantBoundingBoxes: boxes }, cropped);
  return cropped.imageRect.toJSON();
}

const portrait = [3000, 4000] as const;
const landscape = [4000, 3000] as const;
const close = (x: number, y: number, width: number, height: number) =>
  Object.fromEntries(Object.entries({ x, y, width, height }).map(([key, value]) => [key, expect.closeTo(value, 9)]));

test.each<[string, Case, [number, number, number, number]]>([
  ['nothing important', { photo: portrait }, [0, 0.25, 1, 0.5]],
  ['a face in the middle of its window', { photo: portrait, boxes: [box(0.4, 0.5, 0.1, 0.2)] }, [0, 0.35, 1, 0.5]],
  ['a face near the top', { photo: portrait, boxes: [box(0.4, 0.05, 0.1, 0.1)] }, [0, 0, 1, 0.5]],
  ['a face at the bottom', { photo: portrait, boxes: [box(0.4, 0.9, 0.1, 0.1)] }, [0, 0.5, 1, 0.5]],
  [
    'two faces that fit together',
    { photo: portrait, boxes: [box(0, 0.1, 0.2, 0.1), box(0.7, 0.4, 0.2, 0.1)] },
    [0, 0.05, 1, 0.5],
  ],
  ['faces too far apart', { photo: portrait, boxes: [box(0, 0, 0.2, 0.1), box(0, 0.5, 0.2, 0.1)] }, [0, 0.25, 1, 0.5]],
  // The left edge of the photo comes to the top, or to the bottom.
  ['a turned photo', { photo: landscape, boxes: [box(0, 0.4, 0.1, 0.1)], turns: 1 }, [0, 0, 1, 0.5]],
  ['a photo turned back', { photo: landscape, boxes: [box(0, 0.4, 0.1, 0.1)], turns: 3 }, [0, 0.5, 1, 0.5]],
  ['a photo upside down', { photo: portrait, boxes: [box(0.4, 0, 0.1, 0.1)], turns: 2 }, [0, 0.5, 1, 0.5]],
  ['a flat slot', { photo: portrait, slot: [1, 0] }, [0, 0, 1, 1]],
  ['a photo of unknown size', { photo: [0, 0], boxes: [box(0, 0, 1, 1)] }, [0, 0, 1, 1]],
])('the crop of %s', (_case, options, expected) => {
  expect(crop(options)).toEqual(close(...expected));
});

test('a slot that lies on no page keeps its crop', () => {
  const slot = { workspace: null, width: 1, height: 1, imageRotated: 0, imageRect: box(0, 0, 0.5, 0.5) };
  SmartCropper.setBestCropForPhotoInImageSlot({ width: 10, height: 30, importantBoundingBoxes: [] }, slot);
  expect(slot.imageRect).toEqual(box(0, 0, 0.5, 0.5));
});
