import { readFile } from '@/platform/fileSystem/documentCache';
import { createHttpClient } from '@/platform/http';
import { sendFile } from './sendFile';
import type { UploadFile } from './types';

export type { FileUploadAnswer, FileUploadTarget, UploadFile } from './types';

const http = createHttpClient({ responseType: 'text', validateStatus: () => true });

export const uploadFile: UploadFile = async (fileUri, { url, method, headers }) => {
  const file = await (await readFile(fileUri))?.blob();
  if (!file) throw new Error(`There is no file "${fileUri}".`);

  const answer = await sendFile((onUploadProgress, signal) =>
    http.request<string>({
      url,
      method,
      headers: { Accept: false, ...headers },
      data: file,
      onUploadProgress,
      signal,
    }),
  );
  const answerHeaders = Object.entries(answer.headers).map(([name, value]) => [name, String(value)]);
  return { status: answer.status, headers: Object.fromEntries(answerHeaders), body: answer.data };
};
