import { File, type UploadOptions } from 'expo-file-system';
import { sendFile } from './sendFile';
import type { UploadFile } from './types';

export type { FileUploadAnswer, FileUploadTarget, UploadFile } from './types';

export const uploadFile: UploadFile = (fileUri, { url, method, headers }) =>
  sendFile((onProgress, signal) =>
    new File(fileUri).upload(url, {
      httpMethod: method as UploadOptions['httpMethod'],
      headers: { ...headers },
      onProgress,
      signal,
    }),
  );
