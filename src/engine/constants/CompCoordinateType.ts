/** The page box that a component's position and size are fractions of. */
export const CompCoordinateType = {
  BLEED_BOX: 'bleedBox',
  CONTENT_BOX: 'contentBox',
} as const;

export type CompCoordinateType = (typeof CompCoordinateType)[keyof typeof CompCoordinateType];
