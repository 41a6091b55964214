/*
 * Copies image slots with only their position, size and rotation, leaving out whatever else they
 * carry.
 */
import type { CreationVariantImageSlotPosition } from './CreationVariant';

export const CrossSellingUtil = {
  mapImageSlotsToSlotPositions: (
    imageSlots: readonly CreationVariantImageSlotPosition[],
  ): CreationVariantImageSlotPosition[] =>
    imageSlots.map(({ x, y, width, height, rotation }) => ({ x, y, width, height, rotation })),
};
