export const HorizontalAlign = {
  LEFT: 'left',
  CENTER: 'center',
  RIGHT: 'right',
  NONE: 'none',
} as const;

export type HorizontalAlign = (typeof HorizontalAlign)[keyof typeof HorizontalAlign];
