import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';
import { randomUUID } from '@/platform/randomUUID';

/**
 * Opens a file for `work`. iPhones let neither the app nor the process that sends files in the background open a photo
 * in its library, so there a copy serves until the work is done.
 */
export async function withFile<Result>(uri: string, work: (file: File) => Result | Promise<Result>): Promise<Result> {
  if (!uri.startsWith('ph://')) return work(new File(uri));
  const copy = new File(Paths.cache, randomUUID());
  try {
    await copyAsync({ from: uri, to: copy.uri });
    return await work(copy);
  } finally {
    // Also the part that a full phone had room for.
    if (copy.exists) copy.delete();
  }
}
