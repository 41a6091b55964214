import { type AssetInfo, Asset as PhotoHandle } from 'expo-media-library';
import {
  addListener,
  type Album,
  type Asset,
  getAlbumsAsync,
  getAssetInfoAsync,
  getAssetsAsync,
  getPermissionsAsync,
  presentPermissionsPickerAsync,
  requestPermissionsAsync,
} from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { addVersion } from './photoVersion';
import { readNewestFirst } from './readNewestFirst';
import { recentAlbumId } from './recentAlbumId';
import type {
  LibraryChange,
  PhotoAlbum,
  PhotoAsset,
  PhotoDetails,
  PhotoInfo,
  PhotoLibrary,
  PhotoPermissions,
} from './types';
import { watchEdits } from './watchEdits';

const pageLength = 500;
const newestFirst = { mediaType: 'photo', sortBy: [['creationTime', false]] } satisfies Parameters<
  typeof getAssetsAsync
>[0];

/** The address at which views and analysis find a photo. */
export const photoUriOf = (id: string): string =>
  Platform.OS === 'ios' ? `ph://${id}` : `content://media/external/images/media/${id}`;

/** Android gives paths as they are, and everybody who opens them reads addresses. */
const toAddress = (uri: string): string =>
  Platform.OS === 'android' ? uri.replace(/(?<=\/)[^/]+/g, encodeURIComponent) : uri;

/** Android knows no time of pictures that no camera took, such as those that came with a message. */
const timeOf = ({ creationTime, modificationTime }: Pick<AssetInfo, 'creationTime' | 'modificationTime'>): number =>
  creationTime || modificationTime || 0;

const toPictureAddress = ({ uri, modificationTime }: Asset): string => addVersion(toAddress(uri), modificationTime);

const toAsset = (asset: Asset): PhotoAsset => ({
  id: asset.id,
  filename: asset.filename,
  uri: toPictureAddress(asset),
  width: asset.width,
  height: asset.height,
  creationTime: timeOf(asset),
  modificationTime: asset.modificationTime,
  albumId: asset.albumId ?? '',
});

const photosOf = (assets: readonly Asset[] | undefined): PhotoAsset[] | undefined =>
  assets?.filter(({ mediaType }) => mediaType === 'photo').map(toAsset);

const toPermissions = ({
  status,
  accessPrivileges = status === 'granted' ? 'all' : 'none',
}: Awaited<ReturnType<typeof getPermissionsAsync>>): PhotoPermissions => ({ status, accessPrivileges });

const getPermissions = async () => toPermissions(await getPermissionsAsync(false, ['photo']));

function readPhotos(albumId: string, first: number, after?: string) {
  const album = albumId === recentAlbumId ? undefined : albumId;
  return Platform.OS === 'android'
    ? readNewestFirst({ mediaType: 'photo', album, first, after })
    : getAssetsAsync({ ...newestFirst, album, first, after });
}

/** Albums hold videos too, so photos are counted by asking for the first one, which is the picture to show as well. */
async function toAlbum({ id, title, type }: Pick<Album, 'id' | 'title' | 'type'>): Promise<PhotoAlbum[]> {
  const { assets, totalCount } = await readPhotos(id, 1);
  const [newest] = assets;
  if (!newest) return [];
  return [
    {
      id,
      title,
      assetCount: totalCount,
      type: type === 'smartAlbum' ? 'smartAlbum' : 'album',
      thumbnail: { uri: toPictureAddress(newest) },
      newestTime: timeOf(newest),
    },
  ];
}

/** iPhones tell their albums only to apps that may see all photos. */
const canReadAlbums = async () => Platform.OS !== 'ios' || (await getPermissions()).accessPrivileges === 'all';

/** Android gives the code among the EXIF data only, where 0 stands for none. */
const orientationOf = ({ orientation, exif }: { orientation?: number; exif?: object }): number | undefined => {
  const code = orientation ?? (exif as { Orientation?: unknown } | undefined)?.Orientation;
  return typeof code === 'number' && code > 0 ? code : undefined;
};

/** The full answer of an iPhone would also write the film of each Live Photo to the disk, where it would stay. */
async function getInfoOnIos(id: string): Promise<PhotoInfo> {
  const uri = photoUriOf(id);
  const handle = new PhotoHandle(uri);
  // The first question loads the photo into the handle. Two first ones at once would do so on two threads.
  const info = await handle.getInfo();
  const [location, orientation] = await Promise.all([handle.getLocation(), handle.getOrientation()]);
  const { uri: libraryPath, width, height, filename } = info;
  return {
    uri,
    localUri: uri,
    libraryPath,
    width,
    height,
    orientation: orientation ?? undefined,
    filename,
    creationTime: timeOf(info),
    location: location ?? undefined,
  };
}

const listeners = new Set<(change: LibraryChange) => void>();
const tell = (change: LibraryChange) => listeners.forEach((listener) => listener(change));
let editWatch: ReturnType<typeof watchEdits> | undefined;

/** The photo library of the phone. */
export const phoneLibrary: PhotoLibrary = {
  getPermissions,
  async requestPermissions() {
    if ((await getPermissions()).accessPrivileges !== 'limited') {
      return toPermissions(await requestPermissionsAsync(false, ['photo']));
    }
    await presentPermissionsPickerAsync(['photo']);
    // Android keeps it to itself that other photos were chosen.
    if (Platform.OS === 'android') tell({ hasIncrementalChanges: false });
    return getPermissions();
  },
  async loadAllPhotos() {
    const photos: PhotoAsset[] = [];
    for (let after: string | undefined; ;) {
      const page = await getAssetsAsync({ ...newestFirst, first: pageLength, after });
      photos.push(...page.assets.map(toAsset));
      if (!page.hasNextPage || page.endCursor === after) return photos;
      after = page.endCursor;
    }
  },
  addEventListener(listener) {
    listeners.add(listener);
    editWatch ??= watchEdits((edited) => tell({ hasIncrementalChanges: true, updatedAssets: photosOf(edited) }));
    const subscription = addListener(({ hasIncrementalChanges, insertedAssets, updatedAssets, deletedAssets }) =>
      listener({
        hasIncrementalChanges,
        insertedAssets: photosOf(insertedAssets),
        updatedAssets: photosOf(updatedAssets),
        deletedAssets,
      }),
    );
    return {
      remove() {
        listeners.delete(listener);
        subscription.remove();
      },
    };
  },
  async getAlbums() {
    const [recent] = await toAlbum({ id: recentAlbumId, title: '', type: 'smartAlbum' });
    if (!recent) return [];
    const albums = (await canReadAlbums()) ? await getAlbumsAsync({ includeSmartAlbums: true }) : [];
    const others = (await Promise.all(albums.map(toAlbum))).flat();
    // iPhones have an album of all photos too, somewhere among the others.
    return [
      recent,
      ...others.filter(({ type, assetCount }) => type !== 'smartAlbum' || assetCount < recent.assetCount),
    ];
  },
  async getPagedPhotos(albumId, { endCursor }) {
    const page = await readPhotos(albumId, pageLength, endCursor);
    return { photos: page.assets.map(toAsset), hasNextPage: page.hasNextPage, endCursor: page.endCursor };
  },
  async getPhotoInfo(id): Promise<PhotoInfo> {
    if (Platform.OS === 'ios') return getInfoOnIos(id);
    const info = await getAssetInfoAsync(id);
    const { uri, localUri, width, height, filename } = info;
    return {
      uri: toAddress(uri),
      localUri: localUri && toAddress(localUri),
      width,
      height,
      orientation: orientationOf(info),
      exif: info.exif as PhotoInfo['exif'],
      filename,
      creationTime: timeOf(info),
      location: info.location,
    };
  },
  async getPhotoDetails(id): Promise<PhotoDetails> {
    const handle = new PhotoHandle(photoUriOf(id));
    const isFavorite = await handle.getFavorite();
    // The full answer of an iPhone opens the whole picture, and writes the film of a live photo to the disk.
    if (Platform.OS === 'ios') return { ...(await handle.getLocation()), isFavorite };
    try {
      const info = await getAssetInfoAsync(id);
      return { ...info.location, orientation: orientationOf(info), isFavorite };
    } catch (error) {
      // The photo is there; the system only keeps back where it was taken.
      if (String(error).includes('ACCESS_MEDIA_LOCATION')) return { isFavorite };
      throw error;
    }
  },
  isInCloud: async (id) => Platform.OS === 'ios' && new PhotoHandle(photoUriOf(id)).getIsInCloud(),
};
