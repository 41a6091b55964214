export const CommonSize = {
  SMALL: 'small',
  MEDIUM: 'medium',
  BIG: 'big',
} as const;

export type CommonSize = (typeof CommonSize)[keyof typeof CommonSize];
