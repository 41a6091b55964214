/*
 * Checks `DebugSmart` against a small made-up photo store. `createSmart` builds both from short
 * facts and hands out the fetches and analyses that are still open, so a test decides when each
 * one ends and how. `load` lists an album and ends its fetch in one go, and `look` turns the
 * selection into short texts. A second store made with the same `services` plays a restart,
 * because the options live in their storage.
 */
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { fakeServices } from '../../../tests/fakeServices';
import { DebugSmart, type DebugSmartOwner } from './DebugSmart';
import { DebugSmartSortMode } from './options';

interface Facts {
  readonly id: string;
  readonly score?: number;
  readonly utility?: boolean;
  readonly featureHash?: string;
}

/** Photos of one album, each taken after the one before it. Those without a score need an analysis. */
function createSmart(
  facts: readonly Facts[],
  { services = fakeServices(), albumIds = facts.map(({ id }) => id), titles = ['Recent'] } = {},
) {
  // The index serves as the time, so the order by time is the facts reversed. The default score of
  // 0 is below the 0.1 of `needsAnalysis`.
  const photos = facts.map(({ id, score = 0, utility = false, featureHash }, index) => ({
    id,
    creationTime: index,
    analysis: { score, utility, featureHash },
  }));
  const syncedPhotos = observable.map(photos.map((photo) => [photo.id, photo] as const));
  // Each entry is a fetch that stays open until its `end` is called.
  const fetches: { readonly title: string; readonly end: () => void }[] = [];
  const albums = titles.map((title) => ({
    title,
    photoIds: title === 'Empty' ? [] : albumIds,
    fetchPhotos: () => new Promise<void>((end) => fetches.push({ title, end })),
  }));
  // Calling an entry with a hash ends that analysis well; calling it without one makes it fail.
  const analyses: ((featureHash?: string) => void)[] = [];
  const photoStore = {
    albums,
    sync: { syncedPhotos },
    loadAlbums: async () => undefined,
    needsAnalysis: (photo: (typeof photos)[number]) => photo.analysis.score <= 0.1,
    scorePhotos: async ([photo]: typeof photos) => {
      const featureHash = await new Promise<string | undefined>((resolve) => analyses.push(resolve));
      if (!featureHash) throw new Error('The analysis failed.');
      const analysis = { score: 0.5, utility: false, featureHash };
      // The photo is replaced, not changed, and the answer below is empty. `DebugSmart` must
      // therefore read the hash from the map again after the analysis.
      runInAction(() => syncedPhotos.set(photo!.id, { ...photo!, analysis }));
      return [];
    },
  };
  const owner = { services, photoStore, lifetime: new AbortController().signal };
  const smart = new DebugSmart(owner as unknown as DebugSmartOwner);
  const load = async (title = '') => {
    const loading = smart.loadListPhotos(title);
    // The fetch begins only after `loadAlbums` has been waited for, so it is not there yet when
    // `loadListPhotos` returns its promise.
    await expect.poll(() => fetches.length).toBeGreaterThan(0);
    // Takes the ended fetches out, so that a second `load` waits for its own.
    fetches.splice(0).forEach(({ end }) => end());
    await loading;
  };
  return { smart, load, fetches, analyses, services };
}

/**
 * In the order of selection, which a Map keeps.
 */
const look = ({ selectedSmartPhoto }: DebugSmart) =>
  [...selectedSmartPhoto.values()].map(({ id, borderColor, value }) => `${id} ${borderColor} ${value}`);

test('the list holds the synced ones among the first 500 photos of the album', async () => {
  const albumIds = Array.from({ length: 600 }, (_, index) => String(index));
  // Photo 3 is in the album but not synced, and photo 4 is a utility.
  const facts = albumIds.filter((id) => id !== '3').map((id) => ({ id, utility: id === '4' }));
  const { smart, load } = createSmart(facts, { albumIds });
  await load();
  // The first 500 ids are 0 to 499; without the unsynced 3, 499 are left.
  expect(smart.photoIdsToList).toHaveLength(499);
  expect(smart.photoIdsToList.at(0)).toBe('499');
  smart.setFilteringUtilitiesOption(true);
  // The filter takes out photo 4 as well: 500 - 2 = 498. Without the limit it is 600 - 2 = 598.
  expect(smart.photoIdsToList).toHaveLength(498);
  smart.setPhotosLimitOption(false);
  expect(smart.photoIdsToList).toHaveLength(598);
});

test.each([
  ['Holiday', 'Holiday'],
  ['holiday', 'Recent'],
  ['', 'Recent'],
])('the title "%s" lists the album "%s"', async (title, listed) => {
  // The album without a title shows that an empty title is not searched for, but leads to the
  // first album. Upper and lower case count, so 'holiday' finds nothing and ends there too.
  const { smart, fetches } = createSmart([{ id: '1' }], { titles: ['Recent', '', 'Holiday'] });
  void smart.loadListPhotos(title);
  await expect.poll(() => fetches.map((fetch) => fetch.title)).toEqual([listed]);
  expect(smart.photoListLoadingState).toBe(LoadingState.LOADING);
});

test('without an album, and after a failure, the list stays and the waiting ends', async () => {
  const { smart } = createSmart([], { titles: [] });
  await smart.loadListPhotos('Recent');
  expect([smart.photoIdsToList, smart.photoListLoadingState]).toEqual([[], LoadingState.DONE]);

  const { smart: failing, load } = createSmart([{ id: '1' }]);
  await load();
  // The error reaches the caller, while the list of the earlier load stays and the loading state
  // ends.
  failing.rootStore.photoStore.loadAlbums = () => Promise.reject(new Error('No library.'));
  await expect(failing.loadListPhotos('')).rejects.toThrow('No library.');
  expect([failing.photoIdsToList, failing.photoListLoadingState]).toEqual([['1'], LoadingState.DONE]);
});

test('a slow album of the last visit does not take the place of the present one', async () => {
  const { smart, fetches } = createSmart([{ id: '1' }], { titles: ['Recent', 'Empty'] });
  const first = smart.loadListPhotos('Recent');
  await expect.poll(() => fetches.length).toBe(1);
  smart.dispose();
  expect(smart.photoListLoadingState).toBe(LoadingState.DONE);
  const second = smart.loadListPhotos('Empty');
  await expect.poll(() => fetches.length).toBe(2);
  // Ends the fetch of the visit that is over. It must neither fill the list nor end the waiting of
  // the second visit.
  fetches[0]!.end();
  await first;
  expect(smart.photoListLoadingState).toBe(LoadingState.LOADING);
  fetches[1]!.end();
  await second;
  expect([smart.albumPosition, smart.photoIdsToList]).toEqual([1, []]);
});

/** 64 bits of which the last so many differ from the main photo's. */
const hashWith = (differentBits: number) => (2n ** BigInt(differentBits) - 1n).toString(16).padStart(16, '0');

/**
 * Against 'main', 6 of 64 different bits give 1 - 6/64 = 0.90625, shown as 0.906, and 10 give
 * 0.84375, shown as 0.844. All scores are above 0.1, so nothing is analysed first.
 */
const compared: Facts[] = [
  { id: 'main', score: 0.2, featureHash: hashWith(0) },
  { id: 'twin', score: 0.9, featureHash: hashWith(6) },
  { id: 'alike', score: 0.5, featureHash: hashWith(10) },
  { id: 'other', score: 0.5, featureHash: hashWith(64) },
  { id: 'unread', score: 0.5, featureHash: '' },
];

/**
 * The first id becomes the main photo. One waits for the other, so the selection has the order of
 * the ids.
 */
async function selectAll(smart: DebugSmart, [main, ...others] = compared.map(({ id }) => id)) {
  await smart.selectSmartPhoto(main!, 'similarityMain');
  for (const id of others) await smart.selectSmartPhoto(id, 'similarityCompare');
}

test('photos are framed by their likeness to the main one, and again when a threshold changes', async () => {
  const { smart, services } = createSmart(compared);
  await selectAll(smart);
  // With the initial thresholds 0.906 is above 0.8999 and so red, and 0.844 is only above 0.7499
  // and so yellow.
  const first = ['main blue 1.000', 'twin red 0.906', 'alike yellow 0.844', 'other green 0.000', 'unread grey 0'];
  expect(look(smart)).toEqual(first);

  smart.setDuplicateThresholdOption('0,91');
  expect([smart.duplicateThresholdOption, look(smart)[1]]).toEqual(['0.91', 'twin yellow 0.906']);
  // An empty threshold counts as 0, and a similarity of 0 does not exceed it, so 'other' stays
  // green.
  smart.setSimilarityThresholdOption('');
  expect(look(smart)[3]).toBe('other green 0.000');
  smart.setDuplicateThresholdOption('');
  expect(look(smart)[2]).toBe('alike red 0.844');
  // Only the first comma becomes a point. '0.9,1' is no number, so nothing is red any more, and
  // 0.906 is yellow above the other threshold, which is still empty.
  smart.setDuplicateThresholdOption('0,9,1');
  expect(look(smart)[1]).toBe('twin yellow 0.906');
  expect(services.storage.getDebugValue('debug_option_duplicate_threshold')).toBe('0.9,1');

  smart.deselectSmartPhoto('twin');
  expect(look(smart)).toHaveLength(4);
  smart.deselectSmartPhoto('main');
  expect([look(smart), smart.mainPhotoId]).toEqual([[], undefined]);
  // Without a main photo a photo to compare is not taken into the selection.
  await smart.selectSmartPhoto('twin', 'similarityCompare');
  expect(look(smart)).toEqual([]);
});

test('a main photo that can not be compared leaves all others grey', async () => {
  const { smart } = createSmart(compared);
  // 'unread' has an empty hash, so as the main photo it gives neither itself nor the others a
  // similarity.
  await selectAll(smart, ['unread', 'main', 'twin']);
  expect(look(smart)).toEqual(['unread grey 0', 'main grey 0', 'twin grey 0']);
});

test('the order follows time, score or likeness; the last is forgotten when the list is left', async () => {
  const { smart, load, services } = createSmart(compared);
  await load();
  expect(smart.photoIdsToList).toEqual(['unread', 'other', 'alike', 'twin', 'main']);
  smart.setSortModeOption(DebugSmartSortMode.SCORE);
  // The three with a score of 0.5 keep their order in the album.
  const byScore = ['twin', 'alike', 'other', 'unread', 'main'];
  expect(smart.photoIdsToList).toEqual(byScore);
  // Selected before the mode is changed, because selecting alone does not sort the list again.
  await selectAll(smart, ['alike', 'twin']);
  smart.setSortModeOption(DebugSmartSortMode.SIMILARITY);
  // 'alike' has 1.000 with itself and 'twin' differs from it in 4 bits, which gives 0.938. Those
  // not selected count as 0 and keep the album's order.
  expect(smart.photoIdsToList).toEqual(['alike', 'twin', 'main', 'other', 'unread']);

  smart.dispose();
  expect([smart.sortModeOption, look(smart)]).toEqual(['score', []]);
  expect(smart.photoIdsToList).toEqual(byScore);
  expect(createSmart([], { services }).smart.sortModeOption).toBe('score');
});

test('a photo without a score is analysed before it is compared, unless that is turned off', async () => {
  const { smart, analyses } = createSmart([{ id: '1' }, { id: '2' }]);
  const selecting = smart.selectSmartPhoto('1', 'similarityMain');
  expect([smart.isPhotoProcessing('1'), look(smart)]).toEqual([true, []]);
  // The analysis is already there to be ended, since selecting runs up to its first wait without a
  // pause.
  analyses.pop()!(hashWith(0));
  await selecting;
  expect([smart.isPhotoProcessing('1'), look(smart)]).toEqual([false, ['1 blue 1.000']]);

  const failing = smart.selectSmartPhoto('2', 'similarityCompare');
  analyses.pop()!();
  await expect(failing).rejects.toThrow('The analysis failed.');
  expect([smart.isPhotoProcessing('2'), look(smart)]).toEqual([false, ['1 blue 1.000']]);

  const late = smart.selectSmartPhoto('2', 'similarityCompare');
  smart.dispose();
  // The analysis ends well, but after `dispose`, so its photo must not appear in the selection.
  analyses.pop()!(hashWith(0));
  await late;
  expect(look(smart)).toEqual([]);

  smart.setAnalyzingOption(false);
  // The new store reads the stored switch and leaves the photo without a hash, hence the grey 0.
  const { smart: idle } = createSmart([{ id: '1' }], { services: smart.rootStore.services as never });
  await idle.selectSmartPhoto('1', 'similarityMain');
  expect(look(idle)).toEqual(['1 grey 0']);
});

test('options outlive a restart; only the text "true" turns a switch on', () => {
  const { smart, services } = createSmart([]);
  smart.setShowClassificationOption(true);
  smart.setShowScoringOption(false);
  smart.setSimilarityThresholdOption('0.5');
  // In capitals it is not the text "true", so the limit is off. The empty threshold below gives
  // way to the initial one.
  services.storage.saveDebugValue('debug_option_photos_limit', 'TRUE');
  services.storage.saveDebugValue('debug_option_duplicate_threshold', '');
  const { smart: next } = createSmart([], { services });
  expect(next).toMatchObject({
    showClassificationOption: true,
    showScoringOption: false,
    similarityThresholdOption: '0.5',
    photosLimitOption: false,
    duplicateThresholdOption: '0.8999',
    analyzingOption: true,
    sortModeOption: 'time',
  });
});
