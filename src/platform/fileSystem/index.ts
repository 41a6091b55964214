import { File, Paths } from 'expo-file-system';
import type { FileSystem } from './types';
import { withFile } from './withFile';

export type { FileInfo, FileSystem } from './types';

export const fileSystem: FileSystem = {
  documentsUri: Paths.document.uri.replace(/\/?$/, '/'),
  async getInfo(uri) {
    const { exists, size, md5 } = await withFile(uri, (file) => file.info({ md5: true }));
    return exists && md5 ? { size: size ?? 0, md5 } : undefined;
  },
  async copy(from, to) {
    await new File(from).copy(new File(to), { overwrite: true });
  },
  delete(uri) {
    new File(uri).delete();
    return Promise.resolve();
  },
};
