// Keeping projects and signing in on a phone that has no room for more, nor for a second copy of what a guest made.
import { beforeEach, expect, test, vi } from 'vitest';
import { createPhoneFiles } from '../../../tests/phoneFiles';

let phone: ReturnType<typeof createPhoneFiles>;
vi.mock('react-native-mmkv', () => ({ createMMKV: (config: { id: string }) => phone.open(config) }));

const user = 'user-7-storage';
const guest = 'user-anonymous-storage';

/** All that was only in memory is gone. */
async function startApp() {
  vi.resetModules();
  vi.doMock('@/platform/keyValueStore', () => import('@/platform/keyValueStore/index.ts'));
  const { KeyValueStorageService } = await import('./KeyValueStorageService');
  return new KeyValueStorageService();
}

type Storage = Awaited<ReturnType<typeof startApp>>;

let time = 0;
const keep = (storage: Storage, projectId: string, pages = '') => {
  time += 1;
  const meta = { projectId, lastModified: time };
  return storage.saveProjectLocally(JSON.stringify({ project: { id: projectId }, pages }), meta);
};
const signIn = async (storage: Storage) => {
  storage.initUserStorage(7);
  await storage.flushLocalProject('small');
};
const idsOf = (storage: Storage) =>
  storage
    .getLocalProjectsMeta()
    .map(({ projectId }) => projectId)
    .sort();
const projectsIn = (store: string) =>
  Object.keys(phone.contentOf(store))
    .filter((key) => key.startsWith('localProjects@'))
    .map((key) => key.slice(-5))
    .sort();

beforeEach(async () => {
  phone = createPhoneFiles();
  const storage = await startApp();
  keep(storage, 'small');
  keep(storage, 'large', 'x'.repeat(1000));
  storage.saveUserReadMessageId(1);
  phone.room = 500;
});

test('without room, the next start finds the earlier version of a project, and nothing of a new one', async () => {
  const storage = await startApp();
  const before = phone.contentOf(guest);
  for (const projectId of ['large', 'fresh']) {
    const putBack = keep(storage, projectId, 'y'.repeat(5000));
    await expect(storage.flushLocalProject(projectId)).rejects.toThrow('No room');
    putBack();
  }
  expect(phone.contentOf(guest)).toEqual(before);
});

test('what fits moves to the account, and the rest is there, too, also after a start without a network', async () => {
  const storage = await startApp();
  await signIn(storage);
  expect([idsOf(storage), storage.getUserReadMessagesIds()]).toEqual([['large', 'small'], [1]]);
  expect([projectsIn(user), projectsIn(guest)]).toEqual([['small'], ['large']]);

  const next = await startApp();
  next.openUserStorage(7);
  expect(idsOf(next).map((id) => next.getLocalProject(id)?.project.id)).toEqual(['large', 'small']);
  keep(next, 'large', 'changed');
  await next.flushLocalProject('large');
  await signIn(next);
  expect(next.getLocalProject('large')).toMatchObject({ pages: 'changed' });
});

test('the rest moves as soon as there is room', async () => {
  const storage = await startApp();
  await signIn(storage);
  phone.room = Infinity;
  await storage.flushLocalProject('large');
  expect([projectsIn(user), phone.contentOf(guest)]).toEqual([['large', 'small'], {}]);
});

test('nobody else sees what stayed behind, and its owner finds it again', async () => {
  await signIn(await startApp());
  const guestAgain = await startApp();
  expect(idsOf(guestAgain)).toEqual([]);
  keep(guestAgain, 'later');

  const other = await startApp();
  phone.room = Infinity;
  other.initUserStorage(8);
  await other.flushLocalProject('later');
  expect(idsOf(other)).toEqual(['later']);

  const owner = await startApp();
  await signIn(owner);
  expect(idsOf(owner).map((id) => owner.getLocalProject(id)?.project.id)).toEqual(['large', 'small']);
});

test('a project that found no room keeps no other from being kept, and is gone once it is removed', async () => {
  const storage = await startApp();
  await signIn(storage);
  keep(storage, 'fresh');
  await storage.flushLocalProject('fresh');
  await expect(storage.flushLocalProject('large')).rejects.toThrow('No room');
  storage.removeLocalProject('large');

  const next = await startApp();
  await signIn(next);
  expect([idsOf(next), phone.contentOf(guest)]).toEqual([['fresh', 'small'], {}]);
});
