/*
 * Runs PhotoSync against a simulated device library, with the other services faked and the image
 * analysis mocked, and checks both the stored records and the photos held in memory. Photos put
 * into the device library reach a sync through a real MediaLibraryService, and the sync's queue
 * then adds places and scores to their records. Two syncs built on the same services share one
 * storage, which is how a foreground and a background run are played against each other. The
 * device library, the analysis spy and its score are shared by all tests, so they are set up again
 * before each one.
 */
import { reaction, when } from 'mobx';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import { Rect } from '@/common/Rect';
import { imageAnalysis } from '@/platform/photoAnalysis';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import { MediaLibraryService } from '@/services/mediaLibrary/MediaLibraryService';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import { scorePhotos } from './enrichPhotos';
import type { PhotoRecord } from './Photo';
import { PhotoAnalysisUtil } from './PhotoAnalysisUtil';
import { PhotoSync } from './PhotoSync';
import { PhotoUtil } from './PhotoUtil';
import { asset, storedPhoto } from './testPhotos';

const access = { isNoneAccessGranted: false };
/**
 * Read by the mocked analysis at the moment of the call, so a test can change it halfway and the
 * next photo scored gets the new value.
 */
let score = 0.8;
const analyze = vi.spyOn(imageAnalysis, 'analyze');

beforeEach(async () => {
  score = 0.8;
  // This renews the answer but does not erase the recorded calls, so tests that count analyses
  // clear the spy themselves first.
  analyze.mockImplementation(async (inputs) =>
    inputs.map(({ uri }) => ({ uri, score, isUtility: false, classification: [], exif: 1, featureHash: '0f' })),
  );
  // The device library outlives a single test, and the tests use the same ids again.
  await deviceLibrary.deletePhotos((await deviceLibrary.getDevicePhotos()).map(({ id }) => id));
  await deviceLibrary.setAccess('all');
});

/**
 * Orientation 6 and the place 52/13 differ from what the tests' own mocks answer (orientation 3,
 * place 1/1), so an assertion can tell which source a value came from.
 */
const putPhotos = (...ids: string[]) =>
  deviceLibrary.putPhotos(
    ids.map((id) => storedPhoto(id, { orientation: 6, location: { latitude: 52, longitude: 13 } })),
  );

/** The queue has only just begun then. */
const recordsStored = (sync: PhotoSync) => when(() => sync.loadingState === LoadingState.DONE);

/**
 * Pass the services of an earlier sync to let both work on one storage; without them each sync
 * starts with an empty world of its own, apart from the shared device library.
 */
function createSync(isBackground = false, services = createServices()) {
  const sync = new PhotoSync(services, access, isBackground);
  // What it still had to find out would reach the photos of the next test, which have the same ids.
  onTestFinished(async () => {
    sync.dispose();
    await when(() => sync.syncingState === LoadingState.DONE);
  });
  // Looks into the storage, not into the sync's memory, so it also shows what another sync on the
  // same services has written.
  const read = (id: string) => services.storage.getPhotoById(id) as PhotoRecord | undefined;
  return { sync, services, storage: services.storage, read };
}
/**
 * May stand below createSync, as a default argument is evaluated only when the function is called.
 */
const createServices = () => ({ ...fakeServices(), mediaLibrary: new MediaLibraryService() });

test('the foreground finds out places only, the background scores too, and both states end', async () => {
  await putPhotos('1', '2');
  const { sync, services, storage, read } = createSync();
  const states: string[] = [];
  // Joined into one string, the three values are compared by content; a fresh array would count as
  // a change on every run.
  reaction(
    () => [sync.loadingState, sync.syncingState, sync.photosQueue.size()].join(),
    (state) => states.push(state),
  );
  await sync.sync();
  // Both photos are queued in the same step that ends the loading, and the queue is empty in the
  // same step that ends the syncing, so no state with 1 waiting task is ever seen.
  expect(states).toEqual(['loading,loading,0', 'done,loading,2', 'done,done,0']);
  expect(read('1')).toMatchObject({
    location: { latitude: 52, longitude: 13, orientation: 6 },
    orientation: 6,
    syncLevel: PhotoSyncLevel.LOCATION,
    size: 2_000_000,
  });
  expect([sync.photosWithSyncedLocation.length, sync.fullySyncedPhotos.length]).toEqual([2, 0]);
  expect(storage.getNumberOfPhotosSavedDuringBackgroundProcessing()).toBe(0);

  // A new sync on the same services has nothing in memory and must start from the records that the
  // foreground stored.
  await createSync(true, services).sync.sync();
  expect(storage.getNumberOfPhotosSavedDuringBackgroundProcessing()).toBe(2);
  expect(read('2')).toMatchObject({ analysis: { score: 0.8, version: 1.1 }, location: { latitude: 52 } });

  // All is known now.
  analyze.mockClear();
  await createSync(true, services).sync.sync();
  expect(analyze).not.toHaveBeenCalled();
});

// Each row gives the photo found in the library, what differs in its stored record, and whether
// that record has to be replaced. Replacing drops the findings: the score falls from 0.5 to 0 and
// the place 1/1 is gone. The device library is empty here, so no new place can be found.
test.each([
  ['an edited photo', asset('1', { modificationTime: 2000 }), {}, true],
  ['an unchanged photo', asset('1'), {}, false],
  ['a record of the first version', asset('1'), { syncVersion: undefined }, true],
  ['a record that was never finished', asset('1'), { syncLevel: PhotoSyncLevel.NONE }, true],
])('%s', async (_title, found: PhotoAsset, changes: Partial<PhotoRecord>, isStoredAgain) => {
  const { services, storage } = createSync();
  const record = { ...asset('1'), syncLevel: 2, location: { latitude: 1, longitude: 1 }, analysis: { score: 0.5 } };
  storage.savePhoto({ ...record, ...changes });
  // The key is tested because its value is undefined. The first lookup then returns a record
  // without a version, whatever savePhoto has stored.
  if ('syncVersion' in changes) {
    vi.spyOn(storage, 'getPhotoById').mockReturnValueOnce({ ...record, ...changes });
  }
  const { sync, read } = createSync(false, { ...services, storage });
  await sync.sync([found]);
  expect(read('1')?.analysis?.score).toBe(isStoredAgain ? 0 : 0.5);
  expect(sync.syncedPhotos.get('1')?.location).toEqual(isStoredAgain ? undefined : record.location);
});

test('a deleted photo leaves the store for good, also when its tasks still wait', async () => {
  await putPhotos('1', '2', '3');
  const { sync, read } = createSync();
  sync.init();
  await recordsStored(sync);
  await deviceLibrary.deletePhotos(['3']);
  await vi.waitFor(() => expect(read('3')).toBeUndefined());
  // From here on, three ways are tried that could write the record back: the tasks still queued, a
  // direct request for the place, and a request for a score.
  await sync.photosQueue.processQueue();
  await sync.updatePhotoLocation('3');
  await sync.bumpScoreCalculationPriority('3');
  expect(read('3')).toBeUndefined();
  // The photo stays in memory after its deletion; only isOnDevice tells that it is gone.
  expect([sync.syncedPhotos.has('3'), sync.isOnDevice('3'), sync.isOnDevice('2')]).toEqual([true, false, true]);
  await putPhotos('3');
  await vi.waitFor(() => expect(sync.isOnDevice('3')).toBe(true));
});

test('photos that a background run has stored first are known here too, as they are now', async () => {
  const { sync, services } = createSync();
  const other = createSync(true, services).sync;
  await Promise.all([sync, other].map((each) => each.sync([asset('1')])));
  // The other sync stores these first, so this one finds the storage up to date already and still
  // has to bring its own memory along: width 100 for the edited photo, and the default 4000 for
  // the new one.
  const changed = [asset('1', { modificationTime: 2000, width: 100 }), asset('2')];
  await other.sync(changed);
  await sync.sync(changed);
  expect(['1', '2'].map((id) => sync.syncedPhotos.get(id)?.width)).toEqual([100, 4000]);
});

test('a full sync with an older view of the library neither deletes what was added nor stores what was deleted', async () => {
  const services = createServices();
  // Replaced by the resolver of the pending reading, so the test decides when the library answers.
  let answer = (_assets: PhotoAsset[]) => {};
  vi.spyOn(services.mediaLibrary, 'loadAllPhotos').mockImplementation(
    () => new Promise((resolve) => (answer = resolve)),
  );
  let report: Parameters<typeof services.mediaLibrary.addEventListener>[0] = () => {};
  vi.spyOn(services.mediaLibrary, 'addEventListener').mockImplementation((listener) => {
    report = listener;
    return { remove: () => {} };
  });
  services.storage.savePhoto({ ...asset('0'), syncLevel: 1 } as PhotoRecord);
  const { sync, read } = createSync(false, services);
  sync.init();
  // Arrives while the full reading is still open: 9 is new and 2 is gone, but the answer given
  // below knows of neither.
  report({ hasIncrementalChanges: true, insertedAssets: [asset('9')], deletedAssets: [{ id: '2' }] });
  await vi.waitFor(() => expect(read('9')).toBeDefined());
  expect(sync.loadingState).toBe(LoadingState.LOADING);
  // The late answer lists 1 and 2. Photo 1 is stored, 2 stays away because its deletion was
  // reported, 9 stays although it is not listed, and 0 is removed because it is missing without
  // any report.
  answer([asset('1'), asset('2')]);
  await recordsStored(sync);
  await vi.waitFor(() => expect(read('0')).toBeUndefined());
  expect([read('1')?.id, read('2')?.id, read('9')?.id]).toEqual(['1', undefined, '9']);
});

test('a library that does not answer is reported, and the known photos are there all the same', async () => {
  const { sync, services, read } = createSync();
  services.storage.savePhoto(asset('1'));
  deviceLibrary.failNextRead();
  await sync.sync();
  expect([sync.loadingState, sync.syncingState]).toEqual([LoadingState.DONE, LoadingState.DONE]);
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
  // A failed reading must not be taken for an empty library, or all known records would be
  // deleted.
  expect(read('1')).toBeDefined();
});

test('after a failed reading the next change brings the whole library, and later ones only what they tell', async () => {
  await putPhotos('1', '2');
  const { sync, services, read } = createSync();
  const readAll = vi.spyOn(services.mediaLibrary, 'loadAllPhotos');
  deviceLibrary.failNextRead();
  sync.init();
  await recordsStored(sync);
  // Loading ends after the failure too, though photos 1 and 2 are still unknown.
  expect(read('1')).toBeUndefined();
  await putPhotos('3');
  await vi.waitFor(() => expect(read('1')).toBeDefined());
  // Has nothing to do, as the last reading succeeded. Photo 4 then comes from its change alone,
  // which leaves two full readings: the failed one and the one that photo 3 set off.
  sync.retryFailedReading();
  await putPhotos('4');
  await vi.waitFor(() => expect(read('4')).toBeDefined());
  expect(readAll).toHaveBeenCalledTimes(2);
});

test('a change that concerns no photo starts nothing', async () => {
  const services = createServices();
  const listen = vi.spyOn(services.mediaLibrary, 'addEventListener');
  const { sync } = createSync(false, services);
  sync.init();
  await recordsStored(sync);
  const [[listener] = []] = listen.mock.calls;
  listener?.({ hasIncrementalChanges: true, insertedAssets: [], updatedAssets: [], deletedAssets: [] });
  expect(sync.loadingState).toBe(LoadingState.DONE);
  // The counterpart with one photo shows that the listener works and that loading begins at once,
  // so the check before it cannot pass for want of a listener.
  listener?.({ hasIncrementalChanges: true, insertedAssets: [asset('1')], updatedAssets: [] });
  expect(sync.loadingState).toBe(LoadingState.LOADING);
});

test('a picked photo is scored before all others, and a bad score is not kept', async () => {
  await putPhotos('1', '2', '3', '4');
  const { sync, read } = createSync();
  // Not awaited, so that the location tasks are still waiting when photo 4 is picked.
  const run = sync.sync();
  await recordsStored(sync);
  void sync.bumpScoreCalculationPriority('4');
  // The place of the picked photo comes before its score, both at priority 2, ahead of the
  // ordinary location tasks at 1.
  expect(sync.photosQueue.getPendingTasks().slice(0, 3)).toMatchObject([
    { id: 'location@4', priority: 2 },
    { id: 'score@4', priority: 2 },
    { taskName: 'updatePhotoLocation', priority: 1 },
  ]);
  // Picking the same photo twice must not queue a second score task.
  void sync.bumpScoreCalculationPriority('4');
  expect(sync.photosQueue.getPendingTasks().filter(({ taskName }) => taskName === 'updatePhotoScore')).toHaveLength(1);
  await run;
  expect([read('4')?.analysis?.score, read('1')?.analysis?.score]).toEqual([0.8, 0]);

  score = 0.1;
  await sync.bumpScoreCalculationPriority('1');
  // The analysis did run and gave 0.1, but the stored score remains 0.
  expect(read('1')?.analysis?.score).toBe(0);
});

test('a picture that is edited while it is read is read again, and nothing of the earlier one is kept', async () => {
  await putPhotos('1');
  const { sync, read } = createSync(true);
  const edit = (modificationTime: number) => void sync.sync([asset('1', { modificationTime })]);
  // The edit comes in while the place is being read, so the place 1/1 and orientation 3 returned
  // here belong to the earlier picture and must be dropped.
  vi.spyOn(deviceLibrary, 'getPhotoDetails').mockImplementationOnce(async () => {
    edit(2000);
    return { latitude: 1, longitude: 1, orientation: 3 };
  });
  // The same for the score: by the time 0.3 is returned, the picture has changed once more, to
  // 3000.
  analyze.mockImplementationOnce(async ([input]) => {
    edit(3000);
    return [{ uri: input?.uri ?? '', score: 0.3, isUtility: false, classification: [], exif: 3, featureHash: '' }];
  });
  await sync.sync();
  expect(read('1')).toMatchObject({ modificationTime: 3000, analysis: { score: 0.8 } });
  // Works off what the edits have queued again, after which place and orientation come from the
  // device: 52 and 6.
  await sync.photosQueue.processQueue();
  expect(read('1')).toMatchObject({ orientation: 6, location: { latitude: 52 }, analysis: { score: 0.8 } });
});

test('findings made at the same time undo neither each other nor what keeps a photo from being used', async () => {
  await deviceLibrary.putPhotos([storedPhoto('1', { isDamaged: true })]);
  const { sync, storage, read } = createSync();
  await sync.sync();
  const photo = sync.syncedPhotos.get('1');
  // Left running on purpose: the boxes are written between the start of the analysis and its end.
  const analysis = PhotoAnalysisUtil.analyzeAndSavePhotos(photo ? [photo] : [], storage, sync);
  const boxes = [Rect.create({ x: 0, y: 0, width: 0.5, height: 0.5 })];
  PhotoUtil.photoImportantBoundingBoxesUpdater(sync, storage)('1', boxes, 3);
  // The photo is changed in place, so the running analysis and the boxes work on the same object.
  expect(sync.syncedPhotos.get('1')).toBe(photo);
  await analysis;
  // Score, boxes and the orientation 3 passed with them must all be there, next to the size and
  // the damage noted earlier.
  expect(read('1')).toMatchObject({
    analysis: { score: 0.8 },
    importantBoundingBoxes: [{ x: 0, y: 0, width: 0.5, height: 0.5 }],
    orientation: 3,
    size: 2_000_000,
    isDamaged: true,
  });
  expect(sync.syncedPhotos.get('1')?.toServerJson()).not.toHaveProperty('size');
});

test('what a background run found out stays when the foreground goes on with its own, older view', async () => {
  await putPhotos('1');
  const { sync, services, read } = createSync();
  const run = sync.sync();
  await recordsStored(sync);
  // Scores the photo through another sync while the first still holds a view without a score. When
  // the first one saves the place, it has to keep the stored analysis.
  await createSync(true, services).sync.updatePhotoScore('1');
  await run;
  expect(read('1')).toMatchObject({ analysis: { score: 0.8 }, location: { latitude: 52 } });
});

test('a photo that a background run has scored is not scored again', async () => {
  await putPhotos('1');
  const { sync, services, storage } = createSync();
  await sync.sync();
  await createSync(true, services).sync.updatePhotoScore('1');
  // The background run has used the analysis once already; only calls from here on count.
  analyze.mockClear();
  const [photo] = await scorePhotos([...sync.syncedPhotos.values()], sync, storage);
  expect([photo?.analysis.score, analyze.mock.calls.length]).toEqual([0.8, 0]);
});

test('of photos in the cloud only those that somebody chooses are fetched to be scored', async () => {
  await putPhotos('1', '2', '3');
  const inCloud = vi.spyOn(deviceLibrary, 'isInCloud').mockImplementation(async (id) => id !== '1');
  const { sync, services, storage } = createSync();
  // A score of 0 counts as not scored here, just like a missing one.
  const scoredIds = () => ['1', '2', '3'].filter((id) => sync.syncedPhotos.get(id)?.analysis.score);
  await sync.sync();
  await createSync(true, services).sync.sync();
  // Also brings the score that the background run stored for photo 1 into the memory of this sync,
  // where scoredIds looks.
  await scorePhotos([...sync.syncedPhotos.values()], sync, storage);
  expect(scoredIds()).toEqual(['1']);
  // The second round must not even ask where the photos are, since the first has settled that.
  inCloud.mockClear();
  await scorePhotos([...sync.syncedPhotos.values()], sync, storage);
  await createSync(true, services).sync.sync();
  expect(inCloud).not.toHaveBeenCalled();
  await sync.bumpScoreCalculationPriority('2');
  expect(scoredIds()).toEqual(['1', '2']);
  // The device library is shared, and the setup before each test does not undo this spy.
  inCloud.mockRestore();
});

test('whether a photo is a favourite is found out with its place, and does not go to the shop with that', async () => {
  const details = vi.spyOn(deviceLibrary, 'getPhotoDetails');
  details.mockResolvedValue({ latitude: 52, longitude: 13, isFavorite: true });
  const { sync, read } = createSync();
  await sync.sync([asset('1')]);
  const found = { isFavorite: true, location: { latitude: 52, longitude: 13 } };
  expect(read('1')).toMatchObject(found);
  // Compared as a whole, as toMatchObject would let an extra isFavorite inside the location pass.
  expect(read('1')?.location).toEqual(found.location);
  details.mockRestore();
});

test('photos whose place cannot be read, or lies on the equator, are not asked for again', async () => {
  await deviceLibrary.putPhotos([storedPhoto('1', { location: { latitude: 0, longitude: 9 } })]);
  const { sync, read } = createSync();
  // Photo 404 is not on the device, so its place cannot be read; photo 1 has latitude 0. Both
  // still reach level 2, which keeps them from being asked for again, and the place of photo 1 is
  // left out although its longitude is 9.
  await sync.sync([asset('1'), asset('404')]);
  expect([read('1'), read('404')]).toMatchObject([{ syncLevel: 2 }, { syncLevel: 2 }]);
  expect(read('1')?.location).toBeUndefined();
});
