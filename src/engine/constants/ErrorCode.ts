/** Messages of errors that callers tell apart. */
export const ErrorCode = {
  /** The shop's description of a product can't be designed with. */
  PROJECT_BAD_CONFIGURATION: 'PROJECT_BAD_CONFIGURATION',
} as const;
