import { copyFileSync, existsSync } from 'node:fs';
import type { Report } from './createEngine';
import { type PhoneFiles, toPath } from './createFiles';
import { SharedObject } from './installExpo';
import type { PhoneSystem } from './readBundle';

export const photoSize = { width: 4000, height: 3000 };

/** Forty photos, all with the same small picture. */
export function createPhotoLibrary(system: PhoneSystem, { pictureUri }: PhoneFiles, report: Report) {
  const isIos = system === 'ios';
  const photos = Array.from({ length: 40 }, (_, index) => {
    // Each photo is an hour older than the one before, so the list runs from newest to oldest:
    // `photo-3` was made three hours before `photo-0`.
    const time = Date.now() - index * 3_600_000;
    const id = `photo-${index}`;
    const times = { creationTime: time, modificationTime: time, duration: 0 };
    const uri = isIos ? `ph://${id}` : pictureUri;
    return { id, uri, filename: `${id}.jpg`, mediaType: 'photo', ...photoSize, ...times };
  });
  // iPhones tell where the library keeps a photo, but let no app read it there.
  const localUri = isIos ? 'file:///var/mobile/Media/DCIM/100APPLE/IMG_0001.JPG' : pictureUri;
  const find = (uri: string) => {
    const photo = photos.find((candidate) => candidate.uri === uri);
    if (!photo) throw new Error(`The library has no photo "${uri}".`);
    return photo;
  };

  // Shared by both permission calls: once the app has asked, a later getPermissionsAsync answers
  // "granted" too.
  let status = 'undetermined';
  const readAccess = async () => {
    const granted = status === 'granted';
    return { status, granted, canAskAgain: true, expires: 'never', accessPrivileges: granted ? 'all' : 'none' };
  };
  const modules = {
    ExpoMediaLibrary: {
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
      getAssetInfoAsync: async (id: string) => ({ ...photos.find((photo) => photo.id === id), localUri }),
    },
    ExpoMediaLibraryNext: {
      Asset: class extends SharedObject {
        /**
         * Despite its name, `id` has to be the photo's address, as the methods look it up with
         * `find`.
         */
        constructor(readonly id: string) {
          super();
        }
        async getInfo() {
          return { ...find(this.id), id: this.id, uri: localUri, mediaType: 'image', isFavorite: false };
        }
        async getFavorite() {
          return false;
        }
        async getLocation() {
          // The lookup is there for its throw: an unknown photo rejects, and a known one answers
          // null, for no location.
          return find(this.id) && null;
        }
        async getOrientation() {
          return find(this.id) && 1;
        }
        async getIsInCloud() {
          return !find(this.id);
        }
      },
    },
    ExponentFileSystem: {
      // Refuses a target that exists and a source the library doesn't have, both before anything
      // is written.
      copyAsync: async ({ from, to }: { from: string; to: string }) => {
        if (existsSync(toPath(to))) throw new Error(`There is a file "${to}" already.`);
        find(from);
        copyFileSync(toPath(pictureUri), toPath(to));
      },
    },
  };
  return {
    modules,
    /** For everything but Expo's image view: it takes all of an address for the photo's id. */
    checkAddress: (uri: string) => {
      if (!isIos || !uri.startsWith('ph://') || photos.some((photo) => photo.uri === uri)) return;
      report('exception', `The library has no photo "${uri}".`);
    },
  };
}
export type PhonePhotoLibrary = ReturnType<typeof createPhotoLibrary>;
