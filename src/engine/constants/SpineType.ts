export const SpineType = {
  DYNAMIC: 'dynamic',
  FIXED: 'fixed',
  QUANTIZED: 'quantized',
} as const;

export type SpineType = (typeof SpineType)[keyof typeof SpineType];
