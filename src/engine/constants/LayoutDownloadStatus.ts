export const LayoutDownloadStatus = {
  DOWNLOAD_NOT_TRIGGERED: 'downloadNotTriggered',
} as const;

export type LayoutDownloadStatus = (typeof LayoutDownloadStatus)[keyof typeof LayoutDownloadStatus];
