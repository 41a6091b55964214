export const VerticalAlign = {
  TOP: 'top',
  MIDDLE: 'middle',
  BOTTOM: 'bottom',
  NONE: 'none',
} as const;

export type VerticalAlign = (typeof VerticalAlign)[keyof typeof VerticalAlign];
