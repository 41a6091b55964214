/*
 * Checks where a slide's backgrounds lie and how their crops are filled and aligned. Slides come
 * from sample segments with a chosen split, and the real actions then run on them. Only the
 * photo's size is mocked, in the one test that fits a photo.
 */
import { expect, test, vi } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import type { RectLike } from '@/engine/base/geometryTypes';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { BackgroundPositioningData } from '@/engine/model/document/BackgroundPositioningData';
import { FileData } from '@/engine/model/project/FileData';
import { BackgroundActions } from './BackgroundActions';
import { BackgroundDefaultParams } from './BackgroundDefaultParams';

/**
 * Rounds to four decimals, so that floating point remainders do not fail the exact comparisons.
 */
const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));

function createSlide(splitType: WorkspaceSplit, applyPrimaryBackgroundToFullPage = false) {
  const segments = sampleSegments({ blockWorkspace: sampleWorkspace({ width: 200, height: 300 }, { splitType }) });
  const slide = segments.presentation.slides.get(0)!;
  slide.background.applyPrimaryBackgroundToFullPage = applyPrimaryBackgroundToFullPage;
  return { segments, slide };
}

// On a split_h slide the halves lie side by side, so the secondary one starts at x 0.5; on split_v
// it starts at y 0.5. A joined slide gives the secondary part the whole area.
test.each([
  ['split_h', true, 'primary', [0, 0, 1, 1]],
  ['split_h', true, 'secondary', [0.5, 0, 0.5, 1]],
  ['split_h', false, 'primary', [0, 0, 0.5, 1]],
  ['split_v', false, 'secondary', [0, 0.5, 1, 0.5]],
  ['split_v', false, 'both', [0, 0, 0, 0]],
  ['joined', false, 'secondary', [0, 0, 1, 1]],
  ['joined', false, '', [0, 0, 0, 0]],
] as const)('on a %s slide (one background: %s) the %s one lies at %j', (split, isWhole, part, expected) => {
  const { segments, slide } = createSlide(split, isWhole);
  expect(valuesOf(BackgroundDefaultParams.getSizeRect(slide, part, segments))).toEqual(expected);
});

test('a background is filled by its alignment, and without one keeps the part that it shows', () => {
  vi.spyOn(LibraryActions, 'getPhotoData').mockReturnValue({ width: 4000, height: 3000 });
  const { segments, slide } = createSlide(WorkspaceSplit.HORIZONTAL);
  const { secondary } = slide.background;
  BackgroundActions.resetBackgroundSize(slide, 'secondary', segments);
  expect(valuesOf(secondary)).toEqual([0.5, 0, 0.5, 1]);

  secondary.fileData = new FileData('photo', 'userMedia');
  // Each call starts again from a crop centred at x 0.3, because the reset overwrites the crop.
  // The filled crop is 0.5 wide and leaves 0.5 free. Left, centre and right take 0, 0.5 and 1 of
  // that room, while none takes the old centre: 0.3 × 0.5 = 0.15.
  const xAlignedTo = (horizontalAlign: BackgroundPositioningData['horizontalAlign']) => {
    secondary.imageRect = new AFRect(0.2, 0, 0.2, 1);
    secondary.positioningData = Object.assign(new BackgroundPositioningData(), { horizontalAlign });
    BackgroundActions.resetBackgroundImageRectToFill(slide, 'secondary', segments);
    return valuesOf(secondary.imageRect)[0];
  };
  // The page shows half of the photo's width.
  expect((['left', 'center', 'right', 'none'] as const).map(xAlignedTo)).toEqual([0, 0.25, 0.5, 0.15]);
  // The spy was set inside this test and there is no afterEach hook here, so it is undone by hand.
  vi.restoreAllMocks();
});

test('a crop moves to its alignment and keeps its size', () => {
  const { primary } = createSlide(WorkspaceSplit.JOINED).slide.background;
  const align = (horizontalAlign: BackgroundPositioningData['horizontalAlign']) => {
    primary.imageRect = new AFRect(0.1, 0.3, 0.6, 0.5);
    primary.positioningData!.horizontalAlign = horizontalAlign;
    BackgroundActions.alignHorizontally(primary);
    return valuesOf(primary.imageRect);
  };
  // A crop 0.6 wide leaves 0.4 free, and right puts all of that before it.
  expect(align('right')).toEqual([0.4, 0.3, 0.6, 0.5]);
  expect(align('none')).toEqual([0.1, 0.3, 0.6, 0.5]);
  // Works on the crop that the last align call left. The vertical alignment was not touched, and
  // its default centres the crop: (1 - 0.5) × 0.5 = 0.25.
  BackgroundActions.alignVertically(primary);
  expect(valuesOf(primary.imageRect)).toEqual([0.1, 0.25, 0.6, 0.5]);
});
