/** Diameters of the mark on photos of low quality, in points. */
export const ImageSlotSize = { SMALL: 12, MEDIUM: 22, LARGE: 32 } as const;

export type ImageSlotSize = (typeof ImageSlotSize)[keyof typeof ImageSlotSize];

/** An eighth of the slot, as far as there is such a mark. */
export function getMarkSize(slot: { readonly width: number; readonly height: number }): ImageSlotSize {
  const wanted = Math.min(slot.width, slot.height) / 8;
  if (wanted < ImageSlotSize.SMALL) return ImageSlotSize.SMALL;
  return wanted < ImageSlotSize.MEDIUM ? ImageSlotSize.MEDIUM : ImageSlotSize.LARGE;
}
