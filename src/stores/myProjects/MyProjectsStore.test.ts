/*
 * Exercises MyProjectsStore, which keeps local copies of the open project, against fake services
 * and a fake clock. createStore builds a store around a replaceable editor, and its keep helper
 * moves the clock, swaps the editor and asks for a copy, so the time of a copy tells which call
 * made it. Stores given the same services share one storage, which is how a restart or a second
 * page is played. Failed writes are staged by making the flush of the key-value stores refuse.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { BindArray } from '@/engine/base/BindArray';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { fileSystem } from '@/platform/fileSystem';
import { keyValueStores } from '@/platform/keyValueStore';
import { toast } from '@/platform/toast';
import { callsOf, fakeServices, refuseAll } from '../../../tests/fakeServices';
import { MyProjectsStore, type MyProjectsStoreOwner } from './MyProjectsStore';

beforeEach(() => {
  vi.restoreAllMocks();
  // Every test starts at 1000, so the first keep lands on 2000, the second on 3000 and so on; the
  // expected lastModified values rest on this.
  vi.useFakeTimers({ now: 1000 });
});

/**
 * toServerJSON returns the document as it was passed in, so a field added beside it later, such as
 * wasOpened, never shows up in the kept copy.
 */
const written = <Document extends object>(document: Document) => ({ ...document, toServerJSON: () => document });

/** The open project is named after its id; its text tells the copies apart. Its photo is scored anew all the time. */
function openEditor(id: string, text = '') {
  const product = { displayName: `Book ${id}` };
  // The score differs whenever the clock has moved between two editors. Tests that keep the same
  // text twice and expect no new copy therefore also prove that a changed score alone does not
  // count as a change.
  const selectedPhotosMap = new BindArray([{ photo: { id: '1', score: Date.now() }, photoUuid: 'photo' }]);
  return {
    mode: EditorMode.NEW as EditorMode,
    projectWasRemovedOnServer: false,
    productFamily: written({ productType: 'photobook' }),
    product: written(product) as ReturnType<typeof written<typeof product>> | null,
    project: written({ id, projectSave: { extraData: { selectedPhotosMap } } }),
    presentation: { ...written({ text }), wasOpened: true },
  };
}

/**
 * By default each store gets services of its own. Passing a spread of another store's services
 * gives a new wrapper around the same storage and analytics.
 */
function createStore(services = fakeServices()) {
  const life = new AbortController();
  const owner = { services, lifetime: life.signal, editorStore: openEditor('a') };
  const store = new MyProjectsStore(owner as unknown as MyProjectsStoreOwner);
  /** A moment later than the last one. */
  const keep = (id: string, text?: string) => {
    // The clock moves and the editor is swapped before the promise is returned, so several calls
    // without an await start in order, each with its own time, while earlier writes are still
    // pending.
    vi.advanceTimersByTime(1000);
    owner.editorStore = openEditor(id, text);
    return store.keepOpenProject();
  };
  // Arguments of the latest report, or undefined if there has been none.
  const tags = () => callsOf(services.analytics, 'projectAddedToMyProjects').at(-1);
  return { store, owner, services, life, keep, tags };
}

const idsOf = ({ localProjectsMeta }: MyProjectsStore) => localProjectsMeta.map(({ projectId }) => projectId);

test('a project that is kept again is listed once, as the newest, with its latest text', async () => {
  const { store, services, keep, tags } = createStore();
  for (const id of ['a', 'b']) expect(await keep(id)).toBe(true);
  await keep('a', 'new');
  expect(store.localProjectsMeta).toEqual([
    { projectId: 'a', name: 'Book a', lastModified: 4000 },
    expect.objectContaining({ projectId: 'b', lastModified: 3000 }),
  ]);
  expect(tags()).toEqual(['photobook', 'Book a', 4000]);

  // A second store on the same storage stands for the next start; it has to load the list before
  // it knows the projects.
  const next = createStore({ ...services }).store;
  next.loadProjectsFromStorage();
  expect(idsOf(next)).toEqual(['a', 'b']);
  expect(next.getLocalProjectSegments('a')).toMatchObject({ presentation: { text: 'new' }, project: { id: 'a' } });
});

test.each<[string, (editor: ReturnType<typeof openEditor>, store: MyProjectsStore) => void]>([
  ['is in the cart', (_editor, store) => store.saveThatProjectWasAddedToCart('a')],
  ['came from the cart', (editor) => (editor.mode = EditorMode.EDIT_FROM_CART)],
  ['is a suggestion', (editor) => (editor.mode = EditorMode.EDIT_FROM_CROSS_SELLING)],
  ['was never looked at', (editor) => (editor.presentation.wasOpened = false)],
  ['is gone from the server', (editor) => (editor.projectWasRemovedOnServer = true)],
])('a project that %s is not kept', async (_case, change) => {
  const { store, owner, services } = createStore();
  change(owner.editorStore, store);
  // The result has three values: undefined when the project does not qualify, true when its copy
  // is in place, false when keeping it failed.
  expect(await store.keepOpenProject()).toBeUndefined();
  expect([idsOf(store), callsOf(services.analytics, 'projectAddedToMyProjects')]).toEqual([[], []]);
});

test('a copy without a product has no name and leaves the tags alone', async () => {
  const { store, owner, tags } = createStore();
  owner.editorStore.product = null;
  await store.keepOpenProject();
  expect([store.localProjectsMeta[0]!.name, tags()]).toEqual([undefined, undefined]);
});

test('a removed project takes its picture along, and the tags go to the newest that is left', async () => {
  const { store, services, keep, tags } = createStore();
  // The rejection shows that a missing picture must not disturb the removal, which is not awaited
  // here.
  const deleteFile = vi.spyOn(fileSystem, 'delete').mockRejectedValue(new Error('no such file'));
  for (const id of ['a', 'b', 'c']) await keep(id);
  store.removeLocalProject('c');
  expect([idsOf(store), tags()]).toEqual([
    ['b', 'a'],
    ['photobook', 'Book b', 3000],
  ]);
  expect(deleteFile).toHaveBeenCalledWith('/device-files/c-thumbnail.jpg');
  expect(services.storage.getLocalProject('c')).toBeNull();
});

// The id becomes part of a file name, so one with a separator, a parent step, a percent escape or
// a question mark could point to another file. Only the file is spared: the removal is still
// reported.
test.each(['../secret', 'a/b', 'a\\b', '..', '%2e%2e%2fsecret', 'other?'])('the id "%s" touches no file', (id) => {
  const deleteFile = vi.spyOn(fileSystem, 'delete');
  const { store, services } = createStore();
  store.removeLocalProject(id);
  expect(deleteFile).not.toHaveBeenCalled();
  expect(callsOf(services.analytics, 'projectRemovedFromMyProjects')).toHaveLength(1);
});

test('a page in which nobody has changed the project leaves what another one has made of it, also its removal', async () => {
  const changed = createStore();
  const idle = createStore({ ...changed.services });
  await changed.keep('a', 'old');
  await idle.keep('a', 'old');
  await changed.keep('a', 'new');
  const textOf = ({ store }: typeof idle) => store.getLocalProjectSegments('a')?.presentation;
  // The idle page last kept "old" and still shows "old", so it has nothing of its own to write. It
  // answers true, leaves "new" in place and takes over the other page's list.
  expect([await idle.keep('a', 'old'), textOf(idle), idle.store.localProjectsMeta]).toEqual([
    true,
    { text: 'new' },
    changed.store.localProjectsMeta,
  ]);
  await idle.keep('a', 'newer');
  expect(textOf(changed)).toEqual({ text: 'newer' });
  changed.store.removeLocalProject('a');
  // "newer" is unchanged since this page kept it, so the removal by the other page stands and the
  // project is not listed again.
  expect([await idle.keep('a', 'newer'), textOf(idle), idsOf(idle.store)]).toEqual([undefined, undefined, []]);
});

test('while a project is open, the latest changes are kept every 20 seconds', () => {
  const { store, owner, life } = createStore();
  // Nothing is awaited in this test, so the copy and the list have to be updated synchronously
  // when the timer fires.
  const kept = () => [store.getLocalProjectSegments('a')?.presentation, store.localProjectsMeta[0]?.lastModified];
  const changeAndWait = (text: string) => {
    owner.editorStore = openEditor('a', text);
    vi.advanceTimersByTime(20_000);
    return kept();
  };
  expect(changeAndWait('typed')).toEqual([{ text: 'typed' }, 21_000]);
  // The timer fires at 41000, but the text is the same, so lastModified stays at 21000; the next
  // change is kept at 61000.
  expect(changeAndWait('typed')).toEqual([{ text: 'typed' }, 21_000]);
  expect(changeAndWait('typed on')).toEqual([{ text: 'typed on' }, 61_000]);
  life.abort();
  expect(changeAndWait('after the end')).toEqual([{ text: 'typed on' }, 61_000]);
});

test('a project that cannot be written out is reported and stops nobody', async () => {
  const { store, owner, services } = createStore();
  owner.editorStore.presentation.toServerJSON = () => {
    throw new Error('?');
  };
  expect(await store.keepOpenProject()).toBe(false);
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
});

test('without room for a new copy, the earlier one stays', async () => {
  const { store, keep, tags } = createStore();
  await keep('a', 'old');
  const flush = vi.spyOn(keyValueStores, 'flush').mockImplementation(refuseAll);
  // All three calls start before the first refusal arrives. Going back one step would restore a
  // copy that was itself never written, so each has to fall back to the last written one, "old"
  // from 2000, and "b" has to leave the list.
  const results = await Promise.all([keep('a', 'new'), keep('b'), keep('a', 'newest')]);
  expect(results).toEqual([false, false, false]);
  expect(store.localProjectsMeta).toEqual([expect.objectContaining({ projectId: 'a', lastModified: 2000 })]);
  expect(store.getLocalProjectSegments('a')).toMatchObject({ presentation: { text: 'old' } });
  expect(tags()).toEqual(['photobook', 'Book a', 2000]);

  flush.mockRestore();
  // The same text was refused before, so a failed attempt must not be remembered as kept, or
  // "newest" would be skipped as unchanged.
  expect(await keep('a', 'newest')).toBe(true);
  expect(store.getLocalProjectSegments('a')).toMatchObject({ presentation: { text: 'newest' } });
});

test('a full phone is reported once until there is room, and said once each time that a project is open', async () => {
  const { owner, services, keep } = createStore();
  const say = vi.spyOn(toast, 'show').mockReturnValue();
  // Errors logged first, messages shown second.
  const counts = () => [callsOf(services.errorTracking, 'logError').length, say.mock.calls.length];
  const flush = vi.spyOn(keyValueStores, 'flush').mockImplementation(refuseAll);
  for (const text of ['new', 'newer']) await keep('a', text);
  expect(counts()).toEqual([1, 1]);

  // The project is left while its write is pending, so no message appears for it. Returning to it
  // counts as a new opening: the message comes again, but the error is not logged twice.
  const keeping = keep('a', 'newest');
  owner.editorStore = openEditor('b');
  await keeping;
  expect(counts()).toEqual([1, 1]);
  await keep('a');
  expect(counts()).toEqual([1, 2]);

  // An empty list from flush means that everything was written. That one success resets both
  // counters' conditions, so the next refusal is logged and shown again.
  flush.mockResolvedValueOnce([]);
  for (const text of ['kept', 'not kept']) await keep('a', text);
  expect(counts()).toEqual([2, 3]);
});

test('a copy that was written is not undone by a later one that was not, nor a removal', async () => {
  const { store, keep } = createStore();
  vi.spyOn(keyValueStores, 'flush').mockResolvedValueOnce([]).mockImplementation(refuseAll);
  expect(await Promise.all([keep('a', 'first'), keep('a', 'second')])).toEqual([true, false]);
  expect(store.getLocalProjectSegments('a')).toMatchObject({ presentation: { text: 'first' } });
  // The removal happens while this write is pending. When the write is then refused, restoring the
  // earlier copy would bring the removed project back.
  const keeping = keep('a');
  store.removeLocalProject('a');
  await keeping;
  expect([idsOf(store), store.getLocalProjectSegments('a')]).toEqual([[], null]);
});

test('the open project is kept when the app goes to the background, until its region is given up', () => {
  // Both stores listen to the same browserAppState but have separate storages, so each list shows
  // only what its own store did.
  const [first, second] = [createStore(), createStore()];
  second.store.stopKeepingOpenProject();
  const hide = () => {
    void browserAppState.openSettings();
    browserAppState.returnToApp();
  };
  hide();
  first.life.abort();
  first.owner.editorStore = openEditor('b');
  hide();
  expect([idsOf(first.store), idsOf(second.store)]).toEqual([['a'], []]);
});

test('the list of ordered projects survives the start, and knows each project once', async () => {
  const { store, services } = createStore();
  services.storage.saveAddedToCartProjects(['a']);
  const next = new MyProjectsStore(store.rootStore);
  // Checked before init, because creating a store must not overwrite the saved list with its own
  // empty one.
  expect(services.storage.getAddedToCartProjects()).toEqual(['a']);
  await next.init();
  next.saveThatProjectWasAddedToCart('a');
  next.saveThatProjectWasAddedToCart('b');
  expect(services.storage.getAddedToCartProjects()).toEqual(['a', 'b']);
  // "c" was never in the list and is simply ignored.
  next.removeProjectsAddedToCart(['a', 'c']);
  expect(services.storage.getAddedToCartProjects()).toEqual(['b']);
});
