import { beforeEach, expect, test, vi } from 'vitest';
import { keyValueStores } from '@/platform/keyValueStore';
import { refuseAll } from '../../../tests/fakeServices';
import { AuthToken } from './AuthToken';
import { KeyValueStorageService } from './KeyValueStorageService';

const globalStore = keyValueStores.open('global-app-storage');
const photoStore = keyValueStores.open('global-app-photo-storage');
const anonymousStore = keyValueStores.open('user-anonymous-storage');
const userStore = keyValueStores.open('user-7-storage');

let storage: KeyValueStorageService;

beforeEach(() => {
  [globalStore, photoStore, anonymousStore, userStore].forEach((store) => store.clearAll());
  storage = new KeyValueStorageService();
});

test('damaged and foreign values read as absent', () => {
  globalStore.set('activeRegion', 'us');
  globalStore.set('authToken', 'changed on the way');
  ['readMessages', 'deliveryPickupPoints', 'projectPropositions/v3', 'localProjects@a', 'localProjectsMeta@a'].forEach(
    (key) => anonymousStore.set(key, '{"half":'),
  );

  expect(storage.getActiveRegion()).toBeNull();
  expect(storage.getAuthToken()).toBeNull();
  expect(storage.getUserReadMessagesIds()).toEqual([]);
  expect(storage.getDeliveryPickupPoint()).toEqual({});
  expect(storage.getProjectPropositions()).toEqual([]);
  expect(storage.getLocalProject('a')).toBeNull();
  expect(storage.getLocalProjectsMeta()).toEqual([]);
});

test('a token of the back end keeps its end when it is stored', () => {
  vi.useFakeTimers({ now: 1_000_000 });
  const token = new AuthToken({ accessToken: 'a', refreshToken: 'r', tokenType: 'Bearer', expiresIn: 3600 });
  storage.saveAuthToken(token);
  vi.advanceTimersByTime(60_000);

  expect(storage.getAuthToken()?.expiresAt).toBe(1_000_000 + 3_600_000);
  vi.useRealTimers();
});

test('signing in takes along what was done before, with its types, but not the guest’s cart', async () => {
  storage.saveLastPhotoPermissionsScreenSeenTime(0);
  storage.saveLastDateAppReviewed('');
  storage.saveIsGalleryTutorialAlreadySeen();
  storage.saveAddedToCartProject('guest');
  userStore.set('addedToCartProjects', '["own"]');

  storage.initUserStorage(7);

  expect(userStore.getNumber('lastPhotoPermissionScreenSeenTime')).toBe(0);
  expect(userStore.getString('lastDateAppReviewed')).toBe('');
  expect(userStore.getBoolean('galleryTutorialSeen')).toBe(true);
  expect(storage.getAddedToCartProjects()).toEqual(['own']);
  await vi.waitFor(() => expect(anonymousStore.getAllKeys()).toEqual([]));
});

test('a write that began before the sign-in deletes nothing of what the guest did', async () => {
  let endWriting!: (refused: string[]) => void;
  const writing = new Promise<string[]>((resolve) => (endWriting = resolve));
  const flush = vi.spyOn(keyValueStores, 'flush').mockReturnValueOnce(writing).mockImplementation(refuseAll);
  storage.saveUserReadMessageId(1);
  const earlier = storage.flushLocalProject('p');
  storage.initUserStorage(7);
  endWriting([]);
  await earlier;
  expect(anonymousStore.getAllKeys()).toEqual(['readMessages']);
  flush.mockRestore();
});

test('a start without a network costs a signed-in person nothing', () => {
  storage.initUserStorage(7);
  storage.saveUserReadMessageId(1);
  storage.saveUserReadMessageId(2);
  storage.saveDeliveryPickupPoint(5, 'old');
  storage.saveDeliveryPickupPoint(6, 'kept');
  storage.updateProjectPropositions([{ id: 'a', name: 'old' }, { id: 'b' }]);

  const offline = new KeyValueStorageService();
  offline.saveUserReadMessageId(2);
  offline.saveUserReadMessageId(3);
  offline.saveDeliveryPickupPoint(5, 'new');
  offline.updateProjectPropositions([{ id: 'c' }, { id: 'a', name: 'new' }]);
  offline.initUserStorage(7);

  expect(storage.getUserReadMessagesIds()).toEqual([2, 3, 1]);
  expect(storage.getDeliveryPickupPoint()).toEqual({ 5: 'new', 6: 'kept' });
  expect(storage.getProjectPropositions()).toEqual([{ id: 'c' }, { id: 'a', name: 'new' }, { id: 'b' }]);
});

test('photos come back whatever else lies in their store', () => {
  storage.savePhoto({ id: 'a' });
  storage.savePhoto({ id: 'b' }, true);
  storage.savePhotosQueue('["a"]');
  photoStore.set('photo@broken', '{');
  photoStore.set('photosSavedDuringBackgroundProcessing', 4);

  expect(storage.getAllPhotos()).toEqual([
    { id: 'a', syncVersion: 1 },
    { id: 'b', syncVersion: 1 },
  ]);
  expect(photoStore.getAllKeys()).not.toContain('photosSavedDuringBackgroundProcessing');
  expect(storage.getNumberOfPhotosSavedDuringBackgroundProcessing()).toBe(1);
});

test('a silent push without a message still counts', () => {
  storage.saveDebugFcmTriggerCountAndLastMessage('{"scoring":"1"}');
  storage.saveDebugFcmTriggerCountAndLastMessage();
  expect(storage.getDebugFcmTriggerCountAndLastMessage()).toMatchObject({ triggerCount: 2, lastMessage: undefined });
});

test('a kept project and its entry in the list go together', () => {
  const meta = { projectId: 'p', name: 'Book', lastModified: 1 };
  storage.saveProjectLocally('{"product":1,"productFamily":2,"project":{"id":"p"},"presentation":3}', meta);
  expect(storage.getLocalProjectsMeta()).toEqual([meta]);
  expect(storage.getLocalProject('p')).toMatchObject({ presentation: 3 });

  storage.removeLocalProject('p');
  expect(anonymousStore.getAllKeys()).toEqual([]);
});

test('whenever the app ends, every project in the list has its documents', () => {
  const listed: unknown[] = [];
  for (const change of ['set', 'remove'] as const) {
    const run = anonymousStore[change].bind(anonymousStore) as (...args: unknown[]) => void;
    vi.spyOn(anonymousStore, change).mockImplementation((...args: unknown[]) => {
      run(...args);
      listed.push(...storage.getLocalProjectsMeta().map(({ projectId }) => storage.getLocalProject(projectId)));
    });
  }
  storage.saveProjectLocally('{"presentation":1}', { projectId: 'p', lastModified: 1 });
  storage.saveProjectLocally('{"presentation":2}', { projectId: 'p', lastModified: 2 });
  storage.removeLocalProject('p');
  vi.restoreAllMocks();
  expect(listed).toEqual([{ presentation: 1 }, { presentation: 2 }, { presentation: 2 }]);
});
