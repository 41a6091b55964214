import type { DeviceLibrary } from '@/platform/simulatedDevice/DeviceLibrary';
import { albumIdOf } from '@/platform/simulatedDevice/photoAddress';
import { idOfFile, readPhoto } from './readPhoto';

export interface AlbumFile {
  readonly file: File;
  /** Title of the album: the name of the folder that held the file. */
  readonly album: string;
}

export interface ImportResult {
  readonly added: number;
  /** Names of the files that are no pictures. */
  readonly refused: readonly string[];
  readonly known: number;
  /** Pictures that could not be kept, because the browser has no more space for instance. */
  readonly failed: number;
}

/** The browser decodes pictures beside the page, so several at a time use the whole machine. */
const filesAtOnce = Math.min(8, Math.max(2, globalThis.navigator?.hardwareConcurrency ?? 2));

/** Adds every file on its own: a damaged one, or the end of the space, leaves the others as they are. */
export async function importFiles(
  library: DeviceLibrary,
  files: readonly AlbumFile[],
  onProgress: (done: number) => void = () => undefined,
): Promise<ImportResult> {
  const refused: string[] = [];
  let [added, known, failed, done] = [0, 0, 0, 0];
  const waiting = files.values();

  async function addOne({ file, album }: AlbumFile): Promise<void> {
    if (library.has(idOfFile(file))) {
      known += 1;
      return;
    }
    const read = await readPhoto(file, albumIdOf(album));
    if (!read) {
      refused.push(file.name);
      return;
    }
    await library.putPhoto(read.photo, read.files);
    added += 1;
  }

  async function work(): Promise<void> {
    for (const file of waiting) {
      await addOne(file).catch(() => (failed += 1));
      onProgress((done += 1));
    }
  }

  await library.load();
  await Promise.all(Array.from({ length: filesAtOnce }, work));
  return { added, refused, known, failed };
}
