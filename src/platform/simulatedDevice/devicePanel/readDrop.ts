import type { AlbumFile } from '@/platform/simulatedDevice/importing/importFiles';

/** Photos that came without a folder of their own. */
export const looseAlbum = 'Camera';

const readBatch = (reader: FileSystemDirectoryReader) =>
  new Promise<FileSystemEntry[]>((resolve, reject) => reader.readEntries(resolve, reject));

async function readEntry(entry: FileSystemEntry, album: string): Promise<AlbumFile[]> {
  if (entry.isFile) {
    const file = await new Promise<File>((resolve, reject) => (entry as FileSystemFileEntry).file(resolve, reject));
    return file.name.startsWith('.') ? [] : [{ file, album }];
  }
  const reader = (entry as FileSystemDirectoryEntry).createReader();
  const files: AlbumFile[] = [];
  // The browser hands out a hundred entries at a time.
  for (let batch = await readBatch(reader); batch.length; batch = await readBatch(reader)) {
    for (const inner of batch) files.push(...(await readEntry(inner, entry.name)));
  }
  return files;
}

/** All dropped files, those of folders included. Has to be called at once: the browser forgets what was dropped. */
export async function readDrop(data: DataTransfer): Promise<AlbumFile[]> {
  const readings = [...data.items].map(async (item) => {
    const entry = item.webkitGetAsEntry();
    // Files that a script dropped have no place in a file system.
    const file = entry ? null : item.getAsFile();
    return entry ? readEntry(entry, looseAlbum) : file ? [{ file, album: looseAlbum }] : [];
  });
  return (await Promise.all(readings)).flat();
}

/** The files that a file or folder chooser gave. */
export const readChosen = (files: FileList): AlbumFile[] =>
  [...files]
    .filter(({ name }) => !name.startsWith('.'))
    .map((file) => ({ file, album: file.webkitRelativePath.split('/').at(-2) ?? looseAlbum }));
