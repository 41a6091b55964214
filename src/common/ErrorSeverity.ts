export const ErrorSeverity = {
  ERROR: 'error',
  WARNING: 'warning',
} as const;

export type ErrorSeverity = (typeof ErrorSeverity)[keyof typeof ErrorSeverity];
