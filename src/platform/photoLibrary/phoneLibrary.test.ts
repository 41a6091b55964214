import { beforeEach, expect, test, vi } from 'vitest';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { phoneLibrary } from './phoneLibrary';
import type { LibraryChange } from './types';

const phone = vi.hoisted(() => ({
  OS: 'ios',
  accessPrivileges: 'all',
  photos: [] as { id: string; uri: string; album: string; creationTime: number; modificationTime: number }[],
  albums: [] as { id: string; title: string; type?: string }[],
  questions: 0,
}));

const location = vi.hoisted(() => ({ latitude: 52.4, longitude: 16.9 }));

vi.mock('react-native', () => ({ Platform: phone }));
vi.mock('expo-media-library', () => ({
  Asset: class {
    private state?: 'loading' | 'loaded';
    private async answer<T>(value: T): Promise<T> {
      if (this.state === 'loading') throw new Error('Two first questions at once can end the app.');
      this.state ??= 'loading';
      await Promise.resolve();
      this.state = 'loaded';
      return value;
    }
    getFavorite = () => this.answer(true);
    getLocation = () => this.answer(location);
    getOrientation = () => this.answer(null);
    getInfo = () => this.answer({ ...phone.photos[0], uri: 'file:///var/mobile/Media/PhotoData/FullSizeRender.jpg' });
  },
}));
/** As the systems behave, with their traps. */
vi.mock('expo-media-library/legacy', () => {
  const ask = async () => {
    phone.questions += 1;
    return { status: 'granted', accessPrivileges: phone.accessPrivileges };
  };
  const refuseLimited = () => {
    if (phone.OS === 'ios' && phone.accessPrivileges !== 'all') throw new Error('MEDIA_LIBRARY permission is required');
  };
  return {
    getPermissionsAsync: async () => ({ status: 'granted', accessPrivileges: phone.accessPrivileges }),
    requestPermissionsAsync: ask,
    presentPermissionsPickerAsync: ask,
    addListener: () => ({ remove: () => undefined }),
    async getAlbumsAsync() {
      refuseLimited();
      return phone.albums;
    },
    async getAssetsAsync({ album, first }: { album?: string; first: number }) {
      if (album) refuseLimited();
      const photos = phone.photos.filter((photo) => !album || album === 'all' || photo.album === album);
      return { assets: photos.slice(0, first), totalCount: photos.length, hasNextPage: false };
    },
    getAssetInfoAsync: async () => {
      if (phone.OS === 'ios') throw new Error('This would leave the film of a Live Photo on the disk.');
      const [info] = phone.photos;
      return { ...info, localUri: info?.uri, location };
    },
  };
});

const photo = (id: string, album: string, creationTime: number) => ({
  id,
  album,
  creationTime,
  modificationTime: 5,
  mediaType: 'photo',
  uri: `file:///100% [new]/#${id}.jpg`,
});

beforeEach(() => {
  Object.assign(phone, { OS: 'ios', accessPrivileges: 'all', questions: 0 });
  phone.photos = [photo('1', 'sea', 30), photo('2', 'town', 20), photo('3', 'sea', 0)];
  phone.albums = [
    { id: 'town', title: 'Town' },
    { id: 'empty', title: 'Empty' },
    { id: 'all', title: 'Recents', type: 'smartAlbum' },
    { id: 'sea', title: 'Sea' },
  ];
});

test('all photos are one album, and albums without photos are none', async () => {
  const albums = await phoneLibrary.getAlbums();
  const found = Object.fromEntries(albums.map(({ id, assetCount, newestTime }) => [id, [assetCount, newestTime]]));
  expect(found).toEqual({ recent: [3, 30], sea: [2, 30], town: [1, 20] });
});

test('an iPhone with limited access shows the chosen photos, though it tells no albums', async () => {
  phone.accessPrivileges = 'limited';
  expect((await phoneLibrary.getAlbums()).map(({ id }) => id)).toEqual(['recent']);
  expect((await phoneLibrary.getPagedPhotos('recent', { hasNextPage: true })).photos).toHaveLength(3);
});

test.each(['android', 'ios'])('%s tells where a photo was taken', async (system) => {
  phone.OS = system;
  expect((await phoneLibrary.getPhotoInfo('1')).location).toEqual(location);
  expect(await phoneLibrary.getPhotoDetails('1')).toMatchObject({ ...location, isFavorite: true });
});

test('an iPhone opens a photo by its address in the library, and only tells of the file', async () => {
  const localUri = 'ph://1/L0/001';
  const libraryPath = 'file:///var/mobile/Media/PhotoData/FullSizeRender.jpg';
  expect(await phoneLibrary.getPhotoInfo('1/L0/001')).toMatchObject({ localUri, libraryPath });
});

test('a picture without a camera has the time of its file', async () => {
  expect((await phoneLibrary.loadAllPhotos()).at(-1)?.creationTime).toBe(5);
});

test('Android asks once which photos the app may see, and the app hears of the new choice', async () => {
  Object.assign(phone, { OS: 'android', accessPrivileges: 'limited' });
  const changes: LibraryChange[] = [];
  phoneLibrary.addEventListener((change) => changes.push(change));
  expect(await phoneLibrary.requestPermissions()).toEqual({ status: 'granted', accessPrivileges: 'limited' });
  expect(phone.questions).toBe(1);
  expect(changes).toEqual([{ hasIncrementalChanges: false }]);
});

test('Android tells paths, of which addresses are made', async () => {
  phone.OS = 'android';
  const address = 'file:///100%25%20%5Bnew%5D/%231.jpg';
  expect((await phoneLibrary.getPhotoInfo('1')).localUri).toBe(address);
  expect((await phoneLibrary.loadAllPhotos())[0]?.uri).toBe(`${address}#5`);
});

test('a photo that was edited in another app gets another address, of which the app hears when it comes back', async () => {
  const edited: unknown[] = [];
  const subscription = phoneLibrary.addEventListener(({ updatedAssets = [] }) => edited.push(...updatedAssets));
  const visitAnotherApp = async () => {
    await browserAppState.openSettings();
    browserAppState.returnToApp();
  };
  await visitAnotherApp();
  const [before] = await phoneLibrary.loadAllPhotos();
  edited.length = 0;

  phone.photos = phone.photos.map((photo) => (photo.id === '1' ? { ...photo, modificationTime: 6 } : photo));
  await visitAnotherApp();
  await vi.waitFor(() => expect(edited).toEqual([expect.objectContaining({ id: '1', modificationTime: 6 })]));
  expect(edited[0]).not.toMatchObject({ uri: before?.uri });
  await visitAnotherApp();
  expect(edited).toHaveLength(1);
  subscription.remove();
});
