import { askInfoWorker } from './askInfoWorker';
import { documentFolder, openDocuments, readFile } from './documentCache';
import { readInfo } from './readInfo';
import type { FileSystem } from './types';

export type { FileInfo, FileSystem } from './types';

const isDocument = (uri: string) => uri.startsWith(documentFolder);

const noSuchFile = (uri: string) => new Error(`There is no file "${uri}".`);

export const fileSystem: FileSystem = {
  documentsUri: documentFolder,
  getInfo: (uri) => askInfoWorker(uri).catch(() => readInfo(uri)),
  async copy(from, to) {
    if (!isDocument(to)) throw new Error(`Files can be written only to "${documentFolder}", not to "${to}".`);
    const file = await readFile(from);
    if (!file) throw noSuchFile(from);
    await (await openDocuments()).put(to, new Response(await file.blob()));
  },
  async delete(uri) {
    const isDeleted = isDocument(uri) && (await (await openDocuments()).delete(uri));
    if (!isDeleted) throw noSuchFile(uri);
  },
};
