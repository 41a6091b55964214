import { createHash, randomUUID } from 'node:crypto';
import { copyFileSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { photoFile } from '../support/photoFiles';
import type { PhoneGlobal } from './createEngine';
import { SharedObject } from './installExpo';

const toPath = (uri: string) => decodeURI(uri).replace('file://', '');
const photoSize = { width: 4000, height: 3000 };

/** The phone's files: all its photos are copies of one small picture. */
export function createFiles() {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  const picture = join(folder, 'photo.jpg');
  writeFileSync(
    picture,
    photoFile('photo.jpg', { width: 80, height: 60, creationTime: Date.now(), orientation: 1 }).buffer,
  );
  return {
    folderUri: `file://${folder}/`,
    pictureUri: `file://${picture}`,
    copyPicture: () => {
      const path = join(folder, `${randomUUID()}.jpg`);
      copyFileSync(picture, path);
      return `file://${path}`;
    },
    remove: () => rmSync(folder, { recursive: true, force: true }),
  };
}
export type PhoneFiles = ReturnType<typeof createFiles>;

/** What the app uses of expo-file-system, with real files. */
function createFileClasses(global: PhoneGlobal) {
  class FileSystemDirectory extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
  }
  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    read() {
      return readFileSync(toPath(this.uri));
    }
    info() {
      if (!existsSync(toPath(this.uri))) return { exists: false };
      const content = this.read();
      return { exists: true, size: content.length, md5: createHash('md5').update(content).digest('hex') };
    }
    async bytes() {
      return new global.Uint8Array(this.read());
    }
    async copy({ uri }: { uri: string }) {
      copyFileSync(toPath(this.uri), toPath(uri));
    }
    delete() {
      rmSync(toPath(this.uri));
    }
  }
  class FileSystemUploadTask extends SharedObject {
    async start(
      url: string,
      file: FileSystemFile,
      { httpMethod, headers }: { httpMethod: string; headers: HeadersInit },
    ) {
      const response = await fetch(url, { method: httpMethod, headers, body: file.read() });
      const body = await response.text();
      return { body, status: response.status, headers: Object.fromEntries(response.headers) };
    }
  }
  return { FileSystemFile, FileSystemDirectory, FileSystemUploadTask };
}

function createPhotoLibrary(uri: string) {
  const photos = Array.from({ length: 40 }, (_, index) => {
    const time = Date.now() - index * 3_600_000;
    const id = `photo-${index}`;
    const times = { creationTime: time, modificationTime: time, duration: 0 };
    return { id, uri, filename: `${id}.jpg`, mediaType: 'photo', ...photoSize, ...times };
  });
  let status = 'undetermined';
  const readAccess = async () => {
    const granted = status === 'granted';
    return { status, granted, canAskAgain: true, expires: 'never', accessPrivileges: granted ? 'all' : 'none' };
  };
  return {
    MediaType: { photo: 'photo', video: 'video', audio: 'audio', unknown: 'unknown' },
    SortBy: { default: 'default', creationTime: 'creationTime', modificationTime: 'modificationTime' },
    CHANGE_LISTENER_NAME: 'mediaLibraryDidChange',
    getPermissionsAsync: readAccess,
    requestPermissionsAsync() {
      status = 'granted';
      return readAccess();
    },
    getAlbumsAsync: async () => [],
    getAssetsAsync: async () => ({ assets: photos, hasNextPage: false, endCursor: '', totalCount: photos.length }),
    getAssetInfoAsync: async (id: string) => ({ ...photos.find((photo) => photo.id === id), localUri: uri }),
  };
}

/** Reckons with sizes only. */
const createManipulate = (copyPicture: () => string) => () => {
  const size = { ...photoSize };
  const context = {
    resize(newSize: Partial<typeof size>) {
      Object.assign(size, newSize);
      return context;
    },
    renderAsync: async () => ({ ...size, saveAsync: async () => ({ ...size, uri: copyPicture() }) }),
  };
  return context;
};

/** What this phone's Expo modules answer, by their names, where the app needs more than silence. */
export function createAnswers(
  global: PhoneGlobal,
  appConfig: object,
  { folderUri, pictureUri, copyPicture }: PhoneFiles,
): Record<string, Record<string, unknown>> {
  const secrets = new Map<string, string>();
  return {
    ExponentConstants: { manifest: JSON.stringify(appConfig), executionEnvironment: 'bare' },
    ExpoCrypto: { randomUUID },
    ExpoImageManipulator: { manipulate: createManipulate(copyPicture) },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB', textDirection: 'ltr' }],
    },
    ExpoMediaLibrary: createPhotoLibrary(pictureUri),
    ExpoSecureStore: {
      getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
      setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
    },
    FileSystem: {
      documentDirectory: folderUri,
      cacheDirectory: folderUri,
      bundleDirectory: folderUri,
      ...createFileClasses(global),
    },
  };
}
