import type { ImageSlot } from '@/editor/presentation/ImageSlot';

/** How analytics events tell which photo slot they are about. */
export const describeImageSlot = (
  slot: Pick<ImageSlot, 'id' | 'page'> | null | undefined,
  slideIndex: number | undefined,
): Record<string, unknown> => ({
  imageSlotId: slot?.id,
  imageSlotPagePosition: slot?.page,
  slideIndex,
});
