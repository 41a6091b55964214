/*
 * Checks both ways of stacking photos into slots, and which slide index stands for a book. The
 * slot and photo builders fill in only position and proportions; their other fields are fixed
 * fillers.
 */
import { expect, test } from 'vitest';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { AutoCreationUtil } from './AutoCreationUtil';
import { SlotAndPhotoStacking, SlotAndPhotoStackingMode } from './SlotAndPhotoStacking';

const slot = (x: number, y: number, ratio = 1) => ({
  id: '',
  x,
  y,
  relativeWidth: ratio,
  relativeHeight: 1,
  widthInMM: 0,
  heightInMM: 0,
  rotation: 0,
});
const photo = (ratio: number) => ({ id: '', name: '', size: { width: ratio, height: 1 }, seqIdx: 0, score: 0 });
const { BY_PHOTO_CHRONOLOGY, BY_PHOTO_RATIO } = SlotAndPhotoStackingMode;

// In reading order the slots rank 2, 0, 1, so slot 2 gets photo 0, slot 0 photo 1 and slot 1 photo
// 2. By shape the slots rank 1, 0, 2 and the photos 1, 2, 0, which gives [2, 1, 0].
test.each([
  ['in reading order', BY_PHOTO_CHRONOLOGY, [slot(0.5, 0), slot(0, 0.5), slot(0, 0)], [1, 2, 0]],
  ['by their shapes', BY_PHOTO_RATIO, [slot(0, 0, 1), slot(0, 0, 0.5), slot(0, 0, 2)], [2, 1, 0]],
])('photos fill slots %s', (_, mode, slots, permutation) => {
  const photos = [photo(1.5), photo(0.75), photo(1)];
  expect(new SlotAndPhotoStacking(mode).getPermutation(slots, photos)).toEqual(permutation);
});

test('a spread without an end paper stands for the block', () => {
  const workspace = (endPaper: boolean) =>
    sampleWorkspace({ width: 200, height: 200 }, { splitType: WorkspaceSplit.HORIZONTAL, endPaper });
  // A cover alone, then a block without an end paper, then one with it: the expected index moves
  // on by one each time.
  const books = [
    { coverWorkspace: workspace(false) },
    { coverWorkspace: workspace(false), blockWorkspace: workspace(false) },
    { coverWorkspace: workspace(false), blockWorkspace: workspace(true) },
  ];
  expect(books.map((params) => AutoCreationUtil.getExemplarySlideIdx(sampleSegments(params)))).toEqual([0, 1, 2]);
});
