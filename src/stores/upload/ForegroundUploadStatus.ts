/**
 * Gives the four states of an upload, as values and type.
 */
export const ForegroundUploadStatus = {
  UPLOADING: 'UPLOADING',
  DONE: 'DONE',
  ERROR: 'ERROR',
  PAUSED: 'PAUSED',
} as const;

export type ForegroundUploadStatus = (typeof ForegroundUploadStatus)[keyof typeof ForegroundUploadStatus];
