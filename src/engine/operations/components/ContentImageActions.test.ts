/*
 * Runs the photo slot actions on a real sample presentation and checks the slot afterwards. The
 * tests cover putting a photo in, emptying a slot, moving a photo between slots, switching frames
 * and turning a photo to suit its slot. The models in SM are global state, so they are built anew
 * before each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import type { RectLike } from '@/engine/base/geometryTypes';
import { ProductType } from '@/engine/constants/ProductType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { FileData } from '@/engine/model/project/FileData';
import { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { ContentImageActions } from './ContentImageActions';
import { ContentImageUtil } from './ContentImageUtil';

const { USER_MEDIA } = RepositoryName;

beforeEach(() => {
  // Tests below change a setting and add a frame to the catalogue, and fresh models keep that from
  // reaching the next test.
  SM.assets = new AssetsModel();
  SM.settings = new VarnelSettings();
  // Every photo counts as 4000 × 3000, a ratio of 4:3, and the expected crops below follow from
  // that.
  vi.spyOn(LibraryActions, 'getPhotoData').mockReturnValue({ width: 4000, height: 3000 });
});
afterEach(() => vi.restoreAllMocks());

const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));
const frameOf = (sizeInMM: number) => Object.assign(new SimpleFrameData(), { sizeInMM });

/** On a page of 300 × 200 mm. */
function createSlot(fields: Partial<ContentImageData> = {}) {
  const workspace = sampleWorkspace({ width: 300, height: 200 });
  const segments = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
  // Half of each side makes the default slot 150 × 100 mm, a ratio of 1.5. Fields that a test
  // passes win over these.
  const slot = Object.assign(new ContentImageData(), { width: 0.5, height: 0.5, ...fields });
  segments.presentation.slides.get(0)!.components.push(slot);
  // The actions find a slot by its id, so it is registered here as well as placed on the slide.
  segments.presentation.allCompData.set(slot.id, slot);
  return { segments, slot };
}

describe('a slot', () => {
  test('that gets a photo forgets the settings of the last one and fills itself', () => {
    const fileData = new FileData('old', USER_MEDIA);
    const { segments, slot } = createSlot({ fileData, imageRotated: 1, brightness: 20, filterName: 'sepia' });
    ContentImageActions.setFileDataWithoutSmartCrop(slot.id, 'new', USER_MEDIA, segments);
    expect(slot).toMatchObject({
      fileData: { id: 'new', repository: 'userMedia' },
      imageRotated: 0,
      brightness: 0,
      filterName: '',
      shouldSmartCrop: false,
      isCalledResetImageRectToFill: true,
    });
    // The 4:3 photo is less wide than the 3:2 slot, so its full width shows and (4/3) / 1.5 =
    // 0.8889 of its height. The remaining 0.1111 is shared between top and bottom.
    expect(valuesOf(slot.imageRect)).toEqual([0, 0.0556, 1, 0.8889]);
  });

  test('asks for a smart crop only where the product allows it, and never takes the wish back', () => {
    const { segments, slot } = createSlot();
    SM.settings.enableSmartCropInContentImage = false;
    ContentImageActions.setFileData(slot.id, 'photo', USER_MEDIA, segments);
    expect(slot.shouldSmartCrop).toBe(false);
    SM.settings.enableSmartCropInContentImage = true;
    ContentImageActions.setFileData(slot.id, 'photo', USER_MEDIA, segments);
    // This path does not touch shouldSmartCrop, so the wish from the call before survives the
    // change of photo.
    ContentImageActions.setFileDataWithoutSmartCrop(slot.id, 'other', USER_MEDIA, segments);
    expect(slot.shouldSmartCrop).toBe(true);
  });

  test('that is emptied keeps its frame and mask', () => {
    const fileData = new FileData('photo', USER_MEDIA);
    const { segments, slot } = createSlot({ fileData, brightness: 20, maskId: 'heart', simpleFrame: frameOf(3) });
    ContentImageActions.cleanImage(slot.id, segments);
    expect(slot).toMatchObject({ fileData: null, brightness: 0, maskId: 'heart', simpleFrame: { sizeInMM: 3 } });
    // An emptied slot ends with the whole area as its crop, not with the empty rectangle that a
    // reset without a photo gives.
    expect(valuesOf(slot.imageRect)).toEqual([0, 0, 1, 1]);
  });

  test('takes over a photo with the part of it that was chosen', () => {
    // On the new page of 150 × 100 this is 75 × 37.5, twice as wide as high, while the old slot is
    // a square of 50 × 50.
    const { segments, slot } = createSlot({ width: 0.5, height: 0.375 });
    const imageRect = new AFRect(0.25, 0.25, 0.5, 0.5);
    const fileData = new FileData('photo', USER_MEDIA);
    const old = Object.assign(new ContentImageData(), { width: 0.5, height: 0.5, fileData, imageRect });
    const [oldPage, newPage] = [
      { width: 100, height: 100 },
      { width: 150, height: 100 },
    ];
    ContentImageActions.setFileDataAndPreserveImageRect(old, slot, oldPage, newPage, segments);
    expect(slot.fileData).toEqual(fileData);
    // The slots must not share one FileData object, or a change to one would show in the other.
    expect(slot.fileData).not.toBe(fileData);
    // The crop takes the new 2:1 shape: 0.4743 × 4000 ≈ 1897 by 0.3162 × 3000 ≈ 949 pixels. Its
    // centre stays at 0.5 on both axes.
    expect(valuesOf(slot.imageRect)).toEqual([0.2628, 0.3419, 0.4743, 0.3162]);
    // The old slot's crop was copied, so fitting the new one leaves it alone.
    expect(valuesOf(imageRect)).toEqual([0.25, 0.25, 0.5, 0.5]);
    expect(() =>
      ContentImageActions.setFileDataAndPreserveImageRect(old, undefined, oldPage, newPage, segments),
    ).not.toThrow();
  });

  test('has one frame at a time', () => {
    const { segments, slot } = createSlot({ opacity: 0.5, simpleFrame: frameOf(3) });
    // The catalogue has no such frame, yet the simple frame goes. The slot is then frameless, so
    // its frame opacity falls back to the photo's 0.5.
    ContentImageActions.setBitmapFrameWithoutSideEffects(slot, 'gone', segments);
    expect(slot).toMatchObject({ bitmapFrameId: '', simpleFrame: { sizeInMM: 0 }, frameOpacity: 0.5 });

    const gold = { id: 'gold', x: 10, y: 20, width: 300, height: 200, frameToSlideDiagonalRatio: 0.4 };
    SM.assets.frame.push(Object.assign(new FrameAssetData(), gold));
    // Set by hand to show that a slot which ends up with a frame keeps its own frame opacity.
    slot.frameOpacity = 0.9;
    ContentImageActions.setBitmapFrameWithoutSideEffects(slot.id, 'gold', segments);
    const { bitmapFrameId, frameAssetX, frameAssetHeight, frameAssetDiagonalRatio, frameOpacity } = slot;
    expect([bitmapFrameId, frameAssetX, frameAssetHeight, frameAssetDiagonalRatio, frameOpacity]).toEqual([
      'gold',
      10,
      200,
      0.4,
      0.9,
    ]);

    // With a colour and no size the action stops before it restores the opacity, so 0.9 stays
    // although the frame has no thickness.
    ContentImageActions.setSimpleFrameWithoutSideEffects(slot, { color: 0xff }, segments);
    expect(slot).toMatchObject({
      bitmapFrameId: '',
      frameAssetX: null,
      frameOpacity: 0.9,
      simpleFrame: { color: 255 },
    });
  });

  // On the 300 × 200 page these slots are 150 × 180, 150 × 100 and 150 × 150 mm. Only the upright
  // one gets the lying photo turned; a square slot leaves it as it is.
  test.each([
    [0.5, 0.9, 3],
    [0.5, 0.5, 0],
    [0.5, 0.75, 0],
  ])('of %d × %d of the page gets a lying photo turned by %d quarters', (width, height, imageRotated) => {
    // Starts at two quarters to show that an earlier turn is replaced, not added to.
    const { segments, slot } = createSlot({ width, height, imageRotated: 2 });
    ContentImageUtil.prepareContentImageData(slot, { id: 'photo', width: 4000, height: 3000 }, true, segments);
    expect(slot).toMatchObject({ imageRotated, isCalledResetImageRectToFill: true, fileData: { id: 'photo' } });
  });
});
