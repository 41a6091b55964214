/*
 * Matches photos to slots by rank: both are put in an order, and the first slot gets the first
 * photo, the second the second and so on. The mode given to the constructor picks the orders. The
 * result is indexed by slot, so callers look up a slot's photo directly and have to expect
 * undefined when photos run short.
 */
import type { ClusterBuildPhoto } from './ClusterBuildPhoto';
import type { ContentImageInfo } from './ContentImageInfo';
import { PhotoFeatureExtractionUtil } from './PhotoFeatureExtractionUtil';

export const SlotAndPhotoStackingMode = {
  BY_PHOTO_CHRONOLOGY: 'by_photo_chronology',
  BY_PHOTO_RATIO: 'by_photo_ratio',
} as const;

export type SlotAndPhotoStackingMode = (typeof SlotAndPhotoStackingMode)[keyof typeof SlotAndPhotoStackingMode];

/** Decides which photo goes into which designed slot. */
export class SlotAndPhotoStacking {
  constructor(private readonly mode: SlotAndPhotoStackingMode) {}

  /** For each slot the index of its photo. Slots that get no photo have no entry. */
  getPermutation(slots: readonly ContentImageInfo[], photos: readonly ClusterBuildPhoto[]): (number | undefined)[] {
    switch (this.mode) {
      case SlotAndPhotoStackingMode.BY_PHOTO_CHRONOLOGY: {
        // Top to bottom, then left to right. Only slots with exactly equal y count as one row.
        const inReadingOrder = sortedIndexes(slots, (a, b) => a.y - b.y || a.x - b.x);
        // The photos keep the order they came in, so the caller has to pass them chronologically.
        return pairUp(inReadingOrder, [...photos.keys()]);
      }
      case SlotAndPhotoStackingMode.BY_PHOTO_RATIO: {
        const photoRatio = (photo: ClusterBuildPhoto) => PhotoFeatureExtractionUtil.getRatio(photo);
        const slotRatio = (slot: ContentImageInfo) => slot.relativeWidth / slot.relativeHeight;
        // The narrowest photo goes into the narrowest slot. Surplus photos are the widest ones,
        // and they are left out.
        return pairUp(
          sortedIndexes(slots, (a, b) => slotRatio(a) - slotRatio(b)),
          sortedIndexes(photos, (a, b) => photoRatio(a) - photoRatio(b)),
        );
      }
      default:
        throw new Error('unknown SlotAndPhotoStackingMode');
    }
  }
}

function sortedIndexes<T>(items: readonly T[], compare: (a: T, b: T) => number): number[] {
  return [...items.keys()].sort((a, b) => compare(items[a]!, items[b]!));
}

function pairUp(slotIndexes: readonly number[], photoIndexes: readonly number[]): (number | undefined)[] {
  const permutation = Array.from<number | undefined>({ length: slotIndexes.length });
  slotIndexes.forEach((slotIndex, rank) => {
    // Beyond the last photo this reads undefined, which marks the slot as empty.
    permutation[slotIndex] = photoIndexes[rank];
  });
  return permutation;
}
