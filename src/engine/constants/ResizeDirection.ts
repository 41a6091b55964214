export const ResizeDirection = {
  NONE: 'none',
  HORIZONTAL: 'horizontal',
  VERTICAL: 'vertical',
  BOTH: 'both',
} as const;

export type ResizeDirection = (typeof ResizeDirection)[keyof typeof ResizeDirection];
