export const OfferProductGroup = {
  CALENDAR: 'calendar',
  PHOTOBOOK: 'photobook',
  /** The photobook edited page by page in tabs; only the editor tells it from other photobooks. */
  TAB_PHOTOBOOK: 'tabPhotobook',
  /** Only the shop tells it from other photobooks. */
  ACCORDION: 'accordion',
  PRINTS: 'prints',
  OTHER: 'other',
} as const;

export type OfferProductGroup = (typeof OfferProductGroup)[keyof typeof OfferProductGroup];
