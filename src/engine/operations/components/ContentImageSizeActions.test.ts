/*
 * Checks the crop that a photo gets when it is fitted to a slot, and how that crop changes when
 * the slot is resized. Each case places a slot on a sample canvas slide and mocks nothing but the
 * photo's size.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import type { RectLike } from '@/engine/base/geometryTypes';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { FileData } from '@/engine/model/project/FileData';
import { ContentImageSizeActions } from './ContentImageSizeActions';

beforeEach(() => {
  vi.spyOn(LibraryActions, 'getPhotoData').mockReturnValue({ width: 4000, height: 3000 });
});
afterEach(() => vi.restoreAllMocks());

const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));

function createSlot(fields: Partial<ContentImageData> = {}) {
  const workspace = sampleWorkspace({ width: 300, height: 200 });
  const segments = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
  // Half of the 300 × 200 page is a slot of 150 × 100, a ratio of 1.5. The passed fields are laid
  // over these, so a case can turn the photo or take it away.
  const slot = Object.assign(new ContentImageData(), { width: 0.5, height: 0.5, fileData: new FileData('photo') });
  segments.presentation.slides.get(0)!.components.push(Object.assign(slot, fields));
  return { segments, slot };
}

// A quarter turn either way makes the photo 3000 × 4000. In the 1.5 slot, 0.75 / 1.5 = 0.5 of its
// height shows, starting at 0.25.
test.each([
  ['as it was taken', {}, [0, 0.0556, 1, 0.8889]],
  ['turned once', { imageRotated: 1 }, [0, 0.25, 1, 0.5]],
  ['to the left', { imageRotated: -1 }, [0, 0.25, 1, 0.5]],
  ['gone', { fileData: null }, [0, 0, 0, 0]],
])('a slot shows as much as fits of a photo %s', (_, fields, expected) => {
  const { segments, slot } = createSlot(fields);
  ContentImageSizeActions.resetImageToFillComp(slot, segments);
  expect(valuesOf(slot.imageRect)).toEqual(expected);
});

test('the crop follows a slot that is resized', () => {
  const { segments, slot } = createSlot();
  ContentImageSizeActions.resizeImageComponent(slot, { width: 1 / 3, height: 0.5 }, segments);
  expect(valuesOf(slot)).toEqual([0, 0, 0.3333, 0.5]);
  // The slot is now 100 × 100, so the square crop takes the full height and 3000 / 4000 = 0.75 of
  // the width, centred.
  expect(valuesOf(slot.imageRect)).toEqual([0.125, 0, 0.75, 1]);
});
