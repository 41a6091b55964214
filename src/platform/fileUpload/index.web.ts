import { readFile } from '@/platform/fileSystem/documentCache';
import { createHttpClient } from '@/platform/http';
import type { UploadFile } from './types';

export type { FileUploadAnswer, FileUploadTarget, UploadFile } from './types';

/** Browsers wait for ever on a line that stands still. In milliseconds. */
const longestStandstill = 60_000;

const http = createHttpClient({ responseType: 'text', validateStatus: () => true });

export const uploadFile: UploadFile = async (fileUri, { url, method, headers }) => {
  const file = await (await readFile(fileUri))?.blob();
  if (!file) throw new Error(`There is no file "${fileUri}".`);

  const standstill = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const noteProgress = () => {
    clearTimeout(timer);
    timer = setTimeout(() => standstill.abort(), longestStandstill);
  };
  noteProgress();
  try {
    const answer = await http.request<string>({
      url,
      method,
      headers: { Accept: false, ...headers },
      data: file,
      onUploadProgress: noteProgress,
      signal: standstill.signal,
    });
    const answerHeaders = Object.entries(answer.headers).map(([name, value]) => [name, String(value)]);
    return { status: answer.status, headers: Object.fromEntries(answerHeaders), body: answer.data };
  } catch (error) {
    // All that a browser says of a broken connection is that something went wrong.
    const code = standstill.signal.aborted ? -1001 : -1005;
    throw new Error(`The file was not sent. Code=${code}`, { cause: error });
  } finally {
    clearTimeout(timer);
  }
};
