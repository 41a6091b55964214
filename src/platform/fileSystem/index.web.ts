import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { documentFolder, openDocuments, readFile } from './documentCache';
import type { FileSystem } from './types';

export type { FileInfo, FileSystem } from './types';

const isDocument = (uri: string) => uri.startsWith(documentFolder);

const noSuchFile = (uri: string) => new Error(`There is no file "${uri}".`);

export const fileSystem: FileSystem = {
  documentsUri: documentFolder,
  async getInfo(uri) {
    const bytes = await (await readFile(uri))?.arrayBuffer();
    return bytes && { size: bytes.byteLength, md5: bytesToHex(md5(new Uint8Array(bytes))) };
  },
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
