import { when } from 'mobx';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { installTexts } from '@/i18n/t';
import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import { albumIdOf } from '@/platform/simulatedDevice/photoAddress';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { MediaLibraryService } from '@/services/mediaLibrary/MediaLibraryService';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import type { Album } from './Album';
import { PhotoStore } from './PhotoStore';
import { storedPhoto } from './testPhotos';
import { VirtualAlbumIds } from './VirtualAlbum';

const holidayId = albumIdOf('Holiday');
const photos = (count: number) => Array.from({ length: count }, (_, index) => storedPhoto(String(index)));

const navigate = vi.spyOn(router, 'navigate');
const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
let life = new AbortController();
beforeAll(() => installTexts('en', 'quillmere'));
beforeEach(async () => {
  await deviceLibrary.deletePhotos((await deviceLibrary.getDevicePhotos()).map(({ id }) => id));
  await deviceLibrary.setAccess('all');
  navigate.mockClear();
  messages.length = 0;
  life = new AbortController();
});
afterEach(() => life.abort());

function createStore() {
  const services = { ...fakeServices(), mediaLibrary: new MediaLibraryService() };
  return { services, store: new PhotoStore({ services, lifetime: life.signal }) };
}
const holidayOf = (store: PhotoStore) => store.getAlbumById(holidayId) as Album;

test.each([
  ['all', 0, 0],
  ['limited', 0, 1],
  ['none', 0, 1],
  ['none', Date.now() - 29 * 86_400_000, 0],
  ['none', Date.now() - 31 * 86_400_000, 1],
] as const)('access "%s", last asked at %i: the screen appears %i times', async (access, seenTime, count) => {
  await deviceLibrary.setAccess(access, []);
  const { store, services } = createStore();
  services.storage.saveLastPhotoPermissionsScreenSeenTime(seenTime);
  await store.initAfterNavigation();
  await store.initAfterNavigation();
  expect(navigate.mock.calls).toEqual(Array.from({ length: count }, () => ['/permissions/gallery']));
});

test('a grant starts the sync by itself, and the gallery asks for access only while there is none', async () => {
  await deviceLibrary.putPhotos(photos(2));
  await deviceLibrary.setAccess('none');
  const { store } = createStore();
  await store.loadAlbums();
  expect([store.albums.length, store.albumsLoadingState]).toEqual([0, LoadingState.DONE]);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(store.sync.loadingState).toBe(LoadingState.LOADING);

  await deviceLibrary.setAccess('limited', ['0']);
  await store.loadAlbums();
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(store.albums.map(({ title, assetCount }) => [title, assetCount])).toEqual([
    ['Recent', 1],
    ['Holiday', 1],
  ]);
  await when(() => store.sync.loadingState === LoadingState.DONE);
  expect([...store.sync.syncedPhotos.keys()]).toEqual(['0']);
});

test('whoever comes back to the gallery sees no cover of a photo that was deleted meanwhile', async () => {
  await deviceLibrary.putPhotos(photos(3));
  const { store, services } = createStore();
  const read = vi.spyOn(services.mediaLibrary, 'getAlbums');
  await store.loadAlbums();
  await store.loadAlbums();
  expect(read).toHaveBeenCalledTimes(1);
  const [{ thumbnailUri }] = store.albums as [Album];
  // The newest.
  await deviceLibrary.deletePhotos(['0']);
  await vi.waitFor(async () => {
    await store.loadAlbums();
    expect(store.albums[0]?.thumbnailUri).not.toBe(thumbnailUri);
  });
});

test('what a phone tells nobody, the next visit or a pull brings: other access, or a photo that came as one went', async () => {
  await deviceLibrary.putPhotos(photos(3));
  await deviceLibrary.setAccess('limited', ['0']);
  const { store, services } = createStore();
  vi.spyOn(services.mediaLibrary, 'addEventListener').mockReturnValue({ remove: () => undefined });
  await store.loadAlbums();
  expect(store.albums[0]?.assetCount).toBe(1);
  await deviceLibrary.setAccess('all');
  await store.loadAlbums();
  expect(store.albums[0]?.assetCount).toBe(3);

  await when(() => store.sync.syncedPhotos.size === 3);
  await deviceLibrary.putPhotos([storedPhoto('3')]);
  await store.refreshAlbums();
  await when(() => store.sync.syncedPhotos.has('3'));
  await deviceLibrary.putPhotos([storedPhoto('4')]);
  await holidayOf(store).fetchPhotos(true);
  await when(() => store.sync.syncedPhotos.has('4'));
});

test('an album is paged to its end, once; a refresh drops the page that is still on its way', async () => {
  await deviceLibrary.putPhotos(photos(1200));
  const { store, services } = createStore();
  await store.loadAlbums();
  const album = holidayOf(store);
  const read = vi.spyOn(services.mediaLibrary, 'getPagedPhotos');
  const first = album.fetchPhotos(false);
  await album.fetchPhotos(false);
  await when(() => album.photoIds.length === 500);
  await Promise.all([first, album.fetchPhotos(true)]);
  expect(album.photoIds).toEqual(photos(1200).map(({ id }) => id));
  expect([album.photosLoadingState, album.isRefreshing]).toEqual([LoadingState.DONE, false]);
  read.mockClear();
  await album.fetchPhotos(false);
  expect(read).not.toHaveBeenCalled();
});

test('failed readings end the waiting, and the next call goes on where they failed', async () => {
  await deviceLibrary.putPhotos(photos(700));
  const { store, services } = createStore();
  await when(() => store.sync.loadingState === LoadingState.DONE);
  deviceLibrary.failNextRead();
  await store.loadAlbums();
  expect([store.albums.length, store.albumsLoadingState]).toEqual([0, LoadingState.DONE]);

  await store.loadAlbums();
  const album = holidayOf(store);
  const readPage = services.mediaLibrary.getPagedPhotos.bind(services.mediaLibrary);
  vi.spyOn(services.mediaLibrary, 'getPagedPhotos')
    .mockImplementationOnce(readPage)
    .mockRejectedValueOnce(new Error('The photo library did not answer.'));
  await album.fetchPhotos(false);
  expect([album.photoIds.length, album.photosLoadingState]).toEqual([500, LoadingState.DONE]);
  await album.fetchPhotos(false);
  expect(album.photoIds).toHaveLength(700);
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(2);
});

test('a refresh that fails leaves the photos where they are, and says so', async () => {
  await deviceLibrary.putPhotos(photos(700));
  const { store, services } = createStore();
  await store.loadAlbums();
  const album = holidayOf(store);
  await album.fetchPhotos(false);
  const shown = album.photoIds;
  const readPage = services.mediaLibrary.getPagedPhotos.bind(services.mediaLibrary);
  vi.spyOn(services.mediaLibrary, 'getPagedPhotos')
    .mockImplementationOnce(readPage)
    .mockRejectedValueOnce(new Error('The photo library did not answer.'));
  await album.fetchPhotos(true);
  expect([album.photoIds, album.isRefreshing, album.isComplete]).toEqual([shown, false, true]);
  expect(messages).toEqual(['Something went wrong. Please try again.']);

  await deviceLibrary.deletePhotos(['0']);
  await album.fetchPhotos(true);
  expect(album.photoIds).toHaveLength(699);
  expect(messages).toHaveLength(1);
});

test('whoever opens the gallery after a failed first reading finds the photos there', async () => {
  await deviceLibrary.putPhotos(photos(2));
  deviceLibrary.failNextRead();
  const { store } = createStore();
  await when(() => store.sync.loadingState === LoadingState.DONE);
  expect(store.sync.syncedPhotos.size).toBe(0);
  await store.loadAlbums();
  await when(() => store.sync.syncedPhotos.size === 2);
});

test('chosen photos that are gone leave the selection with all copies when the albums are read again', async () => {
  await deviceLibrary.putPhotos(photos(4));
  const { store } = createStore();
  store.selection.getPhotosLimit = () => ({ min: 0, max: 10 });
  ['0', '1', '1', '2', '3'].forEach((id) => store.selection.addPhotoToSelection(id));
  await deviceLibrary.deletePhotos(['1', '2']);
  await store.refreshAlbums();
  expect(store.selection.selectedPhotoIds).toEqual(['0', '3']);
});

test("a photo that the phone loses leaves the chosen photos and the albums of the app's own", async () => {
  await deviceLibrary.putPhotos(photos(3));
  const { store } = createStore();
  store.createVirtualAlbum(VirtualAlbumIds.AUTO_CREATION, ['0', '1', '2']);
  const readIds = () => store.getAlbumById(VirtualAlbumIds.AUTO_CREATION)?.photoIds;
  await store.initAfterNavigation();
  await when(() => store.sync.loadingState === LoadingState.DONE);
  expect(readIds()).toEqual(['0', '1', '2']);
  store.selection.getPhotosLimit = () => ({ min: 0, max: 10 });
  ['0', '1', '1'].forEach((id) => store.selection.addPhotoToSelection(id));
  await deviceLibrary.deletePhotos(['1']);
  await vi.waitFor(() => expect(readIds()).toEqual(['0', '2']));
  expect(store.selection.selectedPhotoIds).toEqual(['0']);
});

test("the app's own albums are found by their fixed ids only", () => {
  const { store } = createStore();
  expect(store.getAlbumById(VirtualAlbumIds.AUTO_CREATION)).toBeUndefined();
  store.createVirtualAlbum('other', ['1']);
  store.createVirtualAlbum(VirtualAlbumIds.AUTO_CREATION, ['1']);
  store.createVirtualAlbum(VirtualAlbumIds.AUTO_CREATION, ['2', '3']);
  expect(store.getAlbumById(VirtualAlbumIds.AUTO_CREATION)?.photoIds).toEqual(['2', '3']);
  expect(store.getAlbumById('other')).toBeUndefined();
  expect(store.virtualAlbums).toHaveLength(2);
});

test('the tutorial hides at once and for good', async () => {
  const { store, services } = createStore();
  const hidden = when(() => !store.shouldShowGalleryTutorial, { timeout: 100 });
  store.setTutorialAsAlreadySeen();
  await hidden;
  expect(new PhotoStore({ services, lifetime: life.signal }).shouldShowGalleryTutorial).toBe(false);
});

test('a photo whose place the system withholds is told from one that is gone', async () => {
  await deviceLibrary.putPhotos(photos(1));
  const { store, services } = createStore();
  expect(await store.getPhotoInfo('0')).toMatchObject({ filename: '0.jpg' });
  await deviceLibrary.withholdLocation(true);
  expect(await store.getPhotoInfo('0')).toBe('Missing ACCESS_MEDIA_LOCATION permission');
  await deviceLibrary.withholdLocation(false);
  expect(await store.getPhotoInfo('404')).toBeNull();
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
});
