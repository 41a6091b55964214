export const UnitType = {
  MM: 'mm',
  IN: 'in',
  PERCENTAGE: '%',
  PT: 'pt',
  PX: 'px',
} as const;

export type UnitType = (typeof UnitType)[keyof typeof UnitType];
