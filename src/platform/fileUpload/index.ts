import type { UploadOptions } from 'expo-file-system';
import { withFile } from '@/platform/fileSystem/withFile';
import { sendFile } from './sendFile';
import type { UploadFile } from './types';

export type { FileUploadAnswer, FileUploadTarget, UploadFile } from './types';

export const uploadFile: UploadFile = (fileUri, { url, method, headers }) =>
  withFile(fileUri, (file) =>
    sendFile((onProgress, signal) =>
      file.upload(url, {
        httpMethod: method as UploadOptions['httpMethod'],
        headers: { ...headers },
        onProgress,
        signal,
      }),
    ),
  );
