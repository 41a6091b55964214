// Signing in on a phone that has no room for a second copy of what the guest made.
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

async function returnToApp() {
  const { keyValueStores } = await import('@/platform/keyValueStore');
  await keyValueStores.flush();
}

type Storage = Awaited<ReturnType<typeof startApp>>;

let time = 0;
const keep = (storage: Storage, projectId: string, pages = '') => {
  time += 1;
  storage.saveProjectLocally(JSON.stringify({ project: { id: projectId }, pages }), { projectId, lastModified: time });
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

test('what fits moves to the account, the rest at a later start, and all of it shows', async () => {
  const storage = await startApp();
  await signIn(storage);
  expect([idsOf(storage), storage.getUserReadMessagesIds()]).toEqual([['large', 'small'], [1]]);
  expect(storage.getLocalProject('large')).toMatchObject({ pages: 'x'.repeat(1000) });
  expect([projectsIn(user), projectsIn(guest)]).toEqual([['small'], ['large']]);

  const next = await startApp();
  next.openUserStorage(7);
  // Without a network, nobody knows yet who is signed in.
  expect(idsOf(next).map((id) => next.getLocalProject(id)?.project.id)).toEqual(['large', 'small']);
  phone.room = Infinity;
  await signIn(next);
  expect([projectsIn(user), phone.contentOf(guest)]).toEqual([['large', 'small'], {}]);
});

test('a project that found no room keeps no other from being kept, and never comes back once it is removed', async () => {
  const storage = await startApp();
  await signIn(storage);
  keep(storage, 'fresh');
  await storage.flushLocalProject('fresh');
  await expect(storage.flushLocalProject('large')).rejects.toThrow('No room');
  storage.removeLocalProject('large');

  const next = await startApp();
  await signIn(next);
  expect(idsOf(next)).toEqual(['fresh', 'small']);
});

test.each(['account', 'guest'])(
  'of a project that both stores have, the one that the %s changed last stays',
  async (who) => {
    const storage = await startApp();
    await signIn(storage);
    phone.room = Infinity;
    await returnToApp();
    expect([projectsIn(user), projectsIn(guest)]).toEqual([['large', 'small'], ['large']]);

    const next = await startApp();
    if (who === 'account') next.openUserStorage(7);
    keep(next, 'large', 'changed');
    await signIn(next);
    expect([next.getLocalProject('large'), projectsIn(guest)]).toMatchObject([{ pages: 'changed' }, []]);
  },
);
