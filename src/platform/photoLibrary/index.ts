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
import type { PhotoAlbum, PhotoAsset, PhotoDetails, PhotoInfo, PhotoLibrary, PhotoPermissions } from './types';

export type * from './types';

const pageLength = 500;
const newestFirst = { mediaType: 'photo', sortBy: [['creationTime', false]] } satisfies Parameters<
  typeof getAssetsAsync
>[0];

const toAsset = (asset: Asset): PhotoAsset => ({
  id: asset.id,
  filename: asset.filename,
  uri: asset.uri,
  width: asset.width,
  height: asset.height,
  creationTime: asset.creationTime,
  modificationTime: asset.modificationTime,
  albumId: asset.albumId ?? '',
});

const photosOf = (assets: readonly Asset[] | undefined): PhotoAsset[] | undefined =>
  assets?.filter(({ mediaType }) => mediaType === 'photo').map(toAsset);

const toPermissions = ({
  status,
  accessPrivileges = status === 'granted' ? 'all' : 'none',
}: Awaited<ReturnType<typeof getPermissionsAsync>>): PhotoPermissions => ({ status, accessPrivileges });

/** Albums hold videos too, so photos are counted by asking for the first one, which is the picture to show as well. */
async function toAlbum({ id, title, type }: Album): Promise<PhotoAlbum[]> {
  const { assets, totalCount } = await getAssetsAsync({ ...newestFirst, album: id, first: 1 });
  const [newest] = assets;
  if (!newest) return [];
  return [
    {
      id,
      title,
      assetCount: totalCount,
      type: type === 'smartAlbum' ? 'smartAlbum' : 'album',
      thumbnail: { uri: newest.uri },
    },
  ];
}

/** Android gives the code among the EXIF data only, where 0 stands for none. */
const orientationOf = ({ orientation, exif }: { orientation?: number; exif?: object }): number | undefined => {
  const code = orientation ?? (exif as { Orientation?: unknown } | undefined)?.Orientation;
  return typeof code === 'number' && code > 0 ? code : undefined;
};

export const photoLibrary: PhotoLibrary = {
  getPermissions: async () => toPermissions(await getPermissionsAsync(false, ['photo'])),
  async requestPermissions() {
    const current = await getPermissionsAsync(false, ['photo']);
    if (current.accessPrivileges === 'limited') await presentPermissionsPickerAsync(['photo']);
    return toPermissions(await requestPermissionsAsync(false, ['photo']));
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
  addEventListener: (listener) =>
    addListener(({ hasIncrementalChanges, insertedAssets, updatedAssets, deletedAssets }) =>
      listener({
        hasIncrementalChanges,
        insertedAssets: photosOf(insertedAssets),
        updatedAssets: photosOf(updatedAssets),
        deletedAssets,
      }),
    ),
  async getAlbums() {
    const albums = await getAlbumsAsync({ includeSmartAlbums: true });
    return (await Promise.all(albums.map(toAlbum))).flat();
  },
  async getPagedPhotos(albumId, { endCursor }) {
    const page = await getAssetsAsync({ ...newestFirst, album: albumId, first: pageLength, after: endCursor });
    return { photos: page.assets.map(toAsset), hasNextPage: page.hasNextPage, endCursor: page.endCursor };
  },
  async getPhotoInfo(id): Promise<PhotoInfo> {
    const info = await getAssetInfoAsync(id, { shouldDownloadFromNetwork: true });
    const { uri, localUri, width, height, filename, creationTime, location, exif } = info;
    const [orientation, tags] = [orientationOf(info), exif as PhotoInfo['exif']];
    return { uri, localUri, width, height, orientation, exif: tags, filename, creationTime, location };
  },
  async getPhotoDetails(id): Promise<PhotoDetails> {
    try {
      const info = await getAssetInfoAsync(id, { shouldDownloadFromNetwork: false });
      return { ...info.location, orientation: orientationOf(info) };
    } catch (error) {
      // The photo is there; the system only keeps back where it was taken.
      if (String(error).includes('ACCESS_MEDIA_LOCATION')) return {};
      throw error;
    }
  },
};

/** The system scales pictures by itself, so every size has the same address. */
export const photoUriAt = (uri: string, _width: number): string => uri;
/** The address at which views and analysis find a photo. */
export const photoUriOf = (id: string): string =>
  Platform.OS === 'ios' ? `ph://${id}` : `content://media/external/images/media/${id}`;
/** Pictures can be shown from the start. */
export const ready = (): Promise<void> => Promise.resolve();
