import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type AccessAnswer, DeviceLibrary } from './DeviceLibrary';
import { MemoryStorage, type StoredPhoto } from './LibraryStorage';
import { albumIdOf } from './photoAddress';
import type { LibraryChange, PhotoPage } from '@/platform/photoLibrary/types';

const photo = (number: number, album = 'Camera'): StoredPhoto => ({
  id: `p${number}`,
  filename: `${number}.jpg`,
  albumId: albumIdOf(album),
  width: 40,
  height: 30,
  // Pairs share their time, as photos of a burst do.
  creationTime: Math.floor(number / 2) * 1000,
  modificationTime: 0,
  size: 1,
  location: { latitude: 52, longitude: 17 },
});

const photos = (count: number) => Array.from({ length: count }, (_, index) => photo(index));

function createLibrary(stored: readonly StoredPhoto[], answer: AccessAnswer = 'all') {
  const dialogs = {
    askForAccess: vi.fn<() => Promise<AccessAnswer>>(async () => answer),
    pickAccessiblePhotos: vi.fn<(ids: readonly string[]) => Promise<string[]>>(async (ids) => [...ids, 'p1']),
  };
  const library = new DeviceLibrary(new MemoryStorage(stored), dialogs);
  const changes: LibraryChange[] = [];
  library.addEventListener((change) => changes.push(change));
  return { library, dialogs, changes };
}

async function readAll(library: DeviceLibrary, albumId: string, afterPage?: () => Promise<void>) {
  const ids: string[] = [];
  for (let page: PhotoPage = { photos: [], hasNextPage: true }; page.hasNextPage; await afterPage?.()) {
    page = await library.getPagedPhotos(albumId, page);
    ids.push(...page.photos.map(({ id }) => id));
  }
  return ids;
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the pages of an album neither repeat nor skip a photo while others are added and deleted', async () => {
  const { library } = createLibrary(photos(1200));
  await library.setAccess('all');
  let added = 5000;
  const ids = await readAll(library, 'recent', async () => {
    await library.putPhoto(photo((added += 1)));
    await library.deletePhotos([`p${1199 - (added % 5)}`]);
  });

  expect(ids).toHaveLength(1200);
  expect(new Set(ids).size).toBe(1200);
  expect(ids.slice(0, 4)).toEqual(['p1199', 'p1198', 'p1197', 'p1196']);
});

test('albums are shown by their newest photo, and none without photos', async () => {
  const { library } = createLibrary([photo(1, 'Zoë’s 8th'), photo(8, 'Sea'), photo(4, 'Sea')]);
  expect(await library.getAlbums()).toEqual([]);

  await library.setAccess('all');
  const albums = await library.getAlbums();
  expect(albums.map(({ title, assetCount }) => [title, assetCount])).toEqual([
    ['', 3],
    ['Sea', 2],
    ['Zoë’s 8th', 1],
  ]);
  expect(albums[1]?.thumbnail.uri).toContain('/p8?');
  expect(albums.every(({ id }) => /^[\w-]+$/.test(id))).toBe(true);
  expect(await readAll(library, albums[1]?.id ?? '')).toEqual(['p8', 'p4']);
});

test('a refusal is final: the system asks once', async () => {
  const { library, dialogs } = createLibrary(photos(3), 'none');
  expect(await library.getPermissions()).toEqual({ status: 'undetermined', accessPrivileges: 'none' });
  expect(await library.requestPermissions()).toEqual({ status: 'denied', accessPrivileges: 'none' });
  expect(await library.requestPermissions()).toEqual({ status: 'denied', accessPrivileges: 'none' });
  expect(dialogs.askForAccess).toHaveBeenCalledTimes(1);
  expect(await library.loadAllPhotos()).toEqual([]);
});

test('with limited access all other photos count as gone, and each request opens the picker', async () => {
  const { library, dialogs, changes } = createLibrary(photos(3), 'limited');
  await library.requestPermissions();
  expect((await library.loadAllPhotos()).map(({ id }) => id)).toEqual(['p1']);
  await expect(library.getPhotoDetails('p2')).rejects.toThrow('p2');

  dialogs.pickAccessiblePhotos.mockResolvedValueOnce(['p1', 'p2']);
  await library.requestPermissions();
  expect(dialogs.pickAccessiblePhotos).toHaveBeenLastCalledWith(['p1']);
  expect(await library.loadAllPhotos()).toHaveLength(2);

  vi.runAllTimers();
  changes.length = 0;
  await library.putPhoto(photo(7));
  await library.deletePhotos(['p0']);
  vi.runAllTimers();
  expect(changes).toEqual([]);
});

test('one event tells what happened within a short time', async () => {
  const { library, changes } = createLibrary(photos(3));
  await library.setAccess('all');
  vi.runAllTimers();
  expect(changes).toEqual([{ hasIncrementalChanges: false }]);

  await library.putPhoto(photo(10));
  await library.putPhoto({ ...photo(1), modificationTime: 5 });
  await library.putPhoto(photo(11));
  await library.deletePhotos(['p2', 'p11']);
  vi.runAllTimers();
  expect(changes).toHaveLength(2);
  expect(changes[1]).toMatchObject({
    hasIncrementalChanges: true,
    insertedAssets: [{ id: 'p10' }],
    updatedAssets: [{ id: 'p1', modificationTime: 5 }],
    deletedAssets: [{ id: 'p2' }],
  });
});

test('a withheld location keeps back the file, not the photo', async () => {
  const { library } = createLibrary(photos(1));
  await library.setAccess('all');
  expect(await library.getPhotoDetails('p0')).toMatchObject({ latitude: 52 });
  // A location on the record itself would end its enrichment.
  expect((await library.loadAllPhotos())[0]).not.toHaveProperty('location');

  await library.withholdLocation(true);
  expect(await library.getPhotoDetails('p0')).toEqual({ orientation: undefined });
  await expect(library.getPhotoInfo('p0')).rejects.toThrow('ACCESS_MEDIA_LOCATION');
});
