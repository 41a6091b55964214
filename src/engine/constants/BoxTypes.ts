export const BoxTypes = {
  BLEED_BOX: 'bleedBox',
  TRIM_BOX: 'trimBox',
  PAGE_EXTENDED_BOX: 'pageExtendedBox',
} as const;

export type BoxTypes = (typeof BoxTypes)[keyof typeof BoxTypes];
