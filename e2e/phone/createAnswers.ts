/*
 * Builds the answers of Expo's native modules, keyed by module name, for the app to call. The file
 * classes work on real files through toPath, so an address that another module hands out can be
 * read, copied, uploaded or deleted here. Image work touches no pixels: it tracks a size and hands
 * out a fresh copy of the phone's picture. Secrets live in a map made by each call of
 * createAnswers, so a new phone starts with none.
 */
import { createHash, randomUUID } from 'node:crypto';
import { copyFileSync, existsSync, readFileSync, rmSync } from 'node:fs';
import type { PhoneGlobal } from './createEngine';
import { type PhoneFiles, toPath } from './createFiles';
import { type PhonePhotoLibrary, photoSize } from './createPhotoLibrary';
import { SharedObject } from './installExpo';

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
    get exists() {
      return existsSync(toPath(this.uri));
    }
    read() {
      return readFileSync(toPath(this.uri));
    }
    info() {
      // A missing file has to be answered before the read, which would throw for it.
      if (!this.exists) return { exists: false };
      const content = this.read();
      return { exists: true, size: content.length, md5: createHash('md5').update(content).digest('hex') };
    }
    async bytes() {
      // The app's engine has a Uint8Array of its own, and a Buffer from Node.js would fail
      // `instanceof` against it, so the bytes are copied into the app's kind.
      return new global.Uint8Array(this.read());
    }
    async copy({ uri }: { uri: string }) {
      // Replaces a file that is already at the target, unlike copyAsync of the photo library,
      // which throws then.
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

/** Reckons with sizes only. */
const createManipulate = (copyPicture: () => string, library: PhonePhotoLibrary) => (uri: string) => {
  library.checkAddress(uri);
  // A copy, because resize writes into it and photoSize is shared by all photos and later calls.
  const size = { ...photoSize };
  const context = {
    resize(newSize: Partial<typeof size>) {
      Object.assign(size, newSize);
      return context;
    },
    // Each save makes a new file, so deleting one result leaves the others in place.
    renderAsync: async () => ({ ...size, saveAsync: async () => ({ ...size, uri: copyPicture() }) }),
  };
  return context;
};

/** What this phone's Expo modules answer, by their names, where the app needs more than silence. */
export function createAnswers(
  global: PhoneGlobal,
  appConfig: object,
  { folderUri, copyPicture }: PhoneFiles,
  library: PhonePhotoLibrary,
): Record<string, Record<string, unknown>> {
  const secrets = new Map<string, string>();
  return {
    ...library.modules,
    ExponentConstants: { manifest: JSON.stringify(appConfig), executionEnvironment: 'bare' },
    ExpoCrypto: { randomUUID },
    ExpoImageManipulator: { manipulate: createManipulate(copyPicture, library) },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB', textDirection: 'ltr' }],
    },
    ExpoSecureStore: {
      getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
      // The value comes before the key here, the other way round from what a map takes.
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
