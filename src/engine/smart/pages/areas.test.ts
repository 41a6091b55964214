/*
 * Checks how photo areas are read from a slide and what follows from them: free or fixed slots,
 * margins, gaps, tilt, ornaments, photo counts and the split. Most tests place components by
 * fractions of a 400 × 200 mm spread, read its left half and compare the resulting area. Frame
 * assets are global in SM, so they are set up anew before each test.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { AFSize } from '@/engine/base/AFSize';
import type { RectLike } from '@/engine/base/geometryTypes';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { CompData } from '@/engine/model/document/CompData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { SM } from '@/engine/settings/SM';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import { ContentImageOrnamentUtil } from './ContentImageOrnamentUtil';
import { ContentImagesBoundingRectCreatorOptions } from './ContentImagesBoundingRectCreatorOptions';
import { ContentImagesBoundingRectUtil } from './ContentImagesBoundingRectUtil';
import { photoSlot, sampleTheme, textLabel } from './sampleTheme';
import { ThemePageUtils } from './ThemePageUtils';

const simpleFrame = (sizeInMM: number) => Object.assign(new SimpleFrameData(), { sizeInMM });

beforeEach(() => {
  // The test with the wooden frame adds to this global model; a fresh one keeps that frame out of
  // later tests.
  SM.assets = new AssetsModel();
});

/** The left half of a spread. */
function readLeftHalf(...components: CompData[]): ContentImagesBoundingRect {
  // The components go on the third of four slides, a spread between the first and the last, so
  // neither half is an end paper.
  const theme = sampleTheme([], [], components, []);
  return ContentImagesBoundingRectUtil.getForSlide(
    theme.presentation.slides.get(2)!,
    WorkspacePart.PRIMARY,
    WorkspaceSplit.HORIZONTAL,
    new ContentImagesBoundingRectCreatorOptions(),
    theme,
  );
}

/**
 * Cuts off floating-point noise, so that toEqual can compare with round fractions.
 */
const rounded = ({ x, y, width, height }: RectLike) =>
  [x, y, width, height].map((value) => Math.round(value * 1000) / 1000);

describe('an area for photos', () => {
  test('a half with photos alone is free for a collage', () => {
    const area = readLeftHalf(photoSlot(0.1, 0.1, 0.1, 0.1), photoSlot(0.2, 0.5, 0.1, 0.1));
    expect(rounded(area.rect)).toEqual([0, 0, 0.5, 1]);
    expect(area).toMatchObject({ isFixedImagesCount: false, dynamicLayoutMarginMM: 10, dynamicLayoutPhotosGapMM: 4 });
  });

  test.each([
    ['photos that fill it well make room for a collage', 0.4, false],
    ['photos placed with care stay', 0.3, true],
  ])('beside a text, %s', (_, height, isFixedImagesCount) => {
    // The label lies in the gap between the photos. These cover 80 percent of the half with a
    // height of 0.4 and 70 percent with 0.3, and the outcome turns between the two.
    const area = readLeftHalf(textLabel(0.2, 0.48), photoSlot(0, 0, 0.5, 0.4), photoSlot(0, 1 - height, 0.5, height));
    // On this spread 10 mm are 0.025 across and 0.05 down. The area is already drawn in by that
    // much, so the margin is 0.
    expect(area).toMatchObject({ isFixedImagesCount, dynamicLayoutMarginMM: 0, hasVarnelLabel: true });
    expect(area.firstContentImageIndex).toBe(1);
    // 10 mm inside the page
    expect(rounded(area.rect)).toEqual([0.025, 0.05, 0.45, 0.9]);
  });

  test('a collage leaves the words beside a photo that runs to the edges free', () => {
    const area = readLeftHalf(photoSlot(0, 0, 0.4, 1), textLabel(0.4, 0.5));
    // Left, top and bottom are drawn in, but the right edge stays at 0.4, where the words begin.
    expect(rounded(area.rect)).toEqual([0.025, 0.05, 0.375, 0.9]);
  });

  test('photos that hide each other count once', () => {
    const area = readLeftHalf(textLabel(0, 0), photoSlot(0, 0, 0.5, 0.7), photoSlot(0, 0, 0.5, 0.7));
    expect(area.isFixedImagesCount).toBe(false);
    // Counted once, the twins and the strip fill 0.35 + 0.05 = 0.4 of the height; counted twice
    // they would fill 0.75.
    const hidden = readLeftHalf(
      textLabel(0, 0),
      photoSlot(0, 0, 0.5, 0.35),
      photoSlot(0, 0, 0.5, 0.35),
      photoSlot(0, 0.95, 0.5, 0.05),
    );
    expect(hidden.isFixedImagesCount).toBe(true);
  });

  test('a half without photos is left as it is', () => {
    const area = readLeftHalf(textLabel(0.1, 0.1));
    expect(area).toMatchObject({ isFixedImagesCount: true, imagesRotationInfo: null, firstContentImageIndex: null });
    expect(area).toMatchObject({ dynamicLayoutMarginMM: 10, dynamicLayoutPhotosGapMM: 4 });
  });

  test('frames push the photos of a collage apart', () => {
    // Two neighbouring frames of 3 mm plus the gap of 4 mm make 10.
    expect(readLeftHalf(photoSlot(0, 0, 0.4, 0.4, { simpleFrame: simpleFrame(3) })).dynamicLayoutPhotosGapMM).toBe(10);
  });

  test('a tilt to the left counts as one to the right, a full turn as none', () => {
    // 350 degrees are 10 to the left, and 359.6 is near enough to a full turn to count as
    // straight. Two of the four slots are tilted, hence 0.5.
    const slots = [0, 350, 10, 359.6].map((rotation) => photoSlot(0.1, 0.1, 0.1, 0.1, { rotation }));
    expect(readLeftHalf(...slots).imagesRotationInfo).toEqual({
      rotations: [10, 10],
      ratioOfCompsWithRotationsToCompsWithout: 0.5,
      maxRotation: 10,
    });
  });
});

describe('the ornament for a collage', () => {
  const voteOf = (...sizes: number[]) =>
    readLeftHalf(...sizes.map((size) => photoSlot(0, 0, 0.3, 0.3, { simpleFrame: simpleFrame(size) })))
      .contentImageOrnamentToUse?.simpleFrame?.sizeInMM;

  test('is that of most photos, or the first of two', () => {
    // Size 2 has three of four votes. In a tie of two the first wins, while three different frames
    // give no winner.
    expect([voteOf(2, 2, 1, 2), voteOf(1, 2), voteOf(1, 2, 3)]).toEqual([2, 1, undefined]);
  });

  test('is no frame that is thick against its photo', () => {
    // The opening of 800 px leaves borders of 100 px all round. They grow to 158 px on the slide,
    // 316 px for two sides together.
    const frame = Object.assign(new FrameAssetData(), {
      id: 'wood',
      originalImageSize: new AFSize(1000, 1000),
      x: 100,
      y: 100,
      width: 800,
      height: 800,
      frameToSlideDiagonalRatio: 0.5,
    });
    SM.assets.frame.push(frame);
    const area = readLeftHalf(photoSlot(0, 0, 0.5, 1, { bitmapFrameId: 'wood' }));
    // Half of the slide's diagonal of 4472 px is 1.58 times the frame's own.
    expect(area.contentImagesOrnaments[0]?.bitmapFrame?.frameDeltaRect).toMatchObject({ x: 158, width: 316 });
    // The slot is 2000 px wide, so the border takes about 8 percent of it, too much for a collage.
    // The slot's own ornament still has the frame.
    expect(area.contentImageOrnamentToUse).toBeNull();
  });

  test('looks the same to the vote when mask and frames are the same', () => {
    // The hash joins mask, bitmap frame and simple frame; a slot with none of them gives one fixed
    // word.
    const [plain, masked, framed] = readLeftHalf(
      photoSlot(0, 0, 0.1, 0.1),
      photoSlot(0, 0, 0.1, 0.1, { maskId: 'm1' }),
      photoSlot(0, 0, 0.1, 0.1, { simpleFrame: simpleFrame(3) }),
    ).contentImagesOrnaments.map((ornament) => ContentImageOrnamentUtil.getHash(ornament));
    expect(plain).toBe('empty');
    expect(masked).toBe('mask-m1;bitmapFrame-no;simpleFrame-no-simple-frame');
    expect(framed).toBe('mask-no;bitmapFrame-no;simpleFrame-16777215-3');
  });
});

describe('how many photos fit', () => {
  // The full half gives 100 / 16 = 6.25, or 100 / 14 = 7.14 without spacing. The third row cuts 6
  // down to 5, and half of the half gives 50 / 16 = 3.125.
  test.each([
    ['with margins', {}, 12, 6],
    ['without margins or gaps', { dynamicLayoutMarginMM: 0, dynamicLayoutPhotosGapMM: 0 }, 12, 7],
    ['never more than the maximum', {}, 5, 5],
    ['fewer in a smaller area', { rect: { x: 0, y: 0, width: 0.5, height: 0.5 } }, 12, 3],
  ])('%s', (_, fields, maximum, count) => {
    expect(
      ThemePageUtils.getMaxPhotosPerPageAndGivenCIBR(
        { ...readLeftHalf(photoSlot(0.1, 0.1, 0.1, 0.1)), ...fields },
        maximum,
      ),
    ).toBe(count);
  });
});

test('a photo over the fold joins the pages; a hair’s breadth does not', () => {
  // From 0.3, a width of 0.204 ends at 0.504, which rounds to the fold; 0.206 ends at 0.506, which
  // rounds to 0.51.
  const splitOf = (width: number) =>
    ThemePageUtils.getWorkspaceSplitBasedByComponentsPosition(
      sampleTheme([photoSlot(0.3, 0, width, 1)]).presentation.slides.get(0)!,
      WorkspaceSplit.HORIZONTAL,
    );
  expect([splitOf(0.204), splitOf(0.206)]).toEqual([WorkspaceSplit.HORIZONTAL, WorkspaceSplit.JOINED]);
});

test('the best photos stay, in the order of their cluster', () => {
  const photos = [5, 9, 9, 1, 7].map((score, seqIdx) => ({
    id: `${seqIdx}`,
    name: '',
    size: { width: 1, height: 1 },
    score,
    seqIdx,
  }));
  // The scores 9, 9 and 7 stay, at places 1, 2 and 4.
  expect(ThemePageUtils.limitOriginalClusterWithBestPhotos(photos, 3).map(({ id }) => id)).toEqual(['1', '2', '4']);
});
