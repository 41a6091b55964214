export const Orientation = {
  LANDSCAPE: 'landscape',
  PORTRAIT: 'portrait',
  SQUARE: 'square',
} as const;

export type Orientation = (typeof Orientation)[keyof typeof Orientation];
