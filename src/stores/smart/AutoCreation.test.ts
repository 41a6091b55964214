import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import type { VariantJson } from '@/common/offer/Variant';
import { answer, callsOf, fakeServices, noNetwork } from '../../../tests/fakeServices';
import { AutoCreation, type AutoCreationOwner } from './AutoCreation';
import type { AutoCreationConfigJson } from './AutoCreationConfig';
import type { CreationPhoto } from './picking/CreationPhoto';

const price = { value: 10, currency: 'PLN' };
const variant = {
  id: 1,
  name: 'Book 20x20',
  descriptionFields: [],
  image: null,
  pricesList: [],
  price,
  strikePrice: null,
  tarnwellProductId: '1141',
  productGroup: 'photobook',
} as unknown as VariantJson;

/**
 * The conditions are written after `json`, so they have to be changed through the second argument.
 * The defaults join photos up to 60 minutes apart and want 2 to 10 of them. No
 * `generatedProjectsLimit` is set; tests in which a later run might propose more pass 5.
 */
const config = (json: Partial<AutoCreationConfigJson> = {}, conditions = {}): AutoCreationConfigJson => ({
  id: 1,
  name: 'summer',
  displayName: 'Your summer',
  thumbnailUrl: 'book.png',
  variant,
  product: { name: 'Photobook' },
  recommendationRules: [],
  ...json,
  recommendationConditions: {
    dateTimeType: 'time_interval',
    dateMaxTimeIntervalBetweenImages: 60,
    dateStart: '',
    dateEnd: '',
    locationMaxDistanceBetweenImages: 1,
    minScoringValue: 0.5,
    projectMinImageCount: 2,
    projectMaxImageCount: 10,
    imagesCountRatio: 1,
    centerfoldImagesCountRatio: 1,
    ...conditions,
  },
});

/**
 * Times are given to `photo` in hours and stored in milliseconds: 1.5 becomes 5,400,000. Photos at
 * 1 and 1.5 are thus 30 minutes apart, within the default limit of 60.
 */
const hour = 3_600_000;
const photo = (id: string, time: number, score = 0.9, location?: CreationPhoto['location']): CreationPhoto => ({
  id,
  uri: `${id}.jpg`,
  creationTime: time * hour,
  location,
  analysis: { score, utility: false },
});

/** With the services of an earlier start it is the next start of the same app. */
function createStore(
  photos: CreationPhoto[],
  configs: AutoCreationConfigJson[] | null,
  { services = fakeServices(), api = {} } = {},
) {
  // Resolves at once by default. One test replaces it to see whether a run waits for it.
  const announce = vi.fn<(proposition: { name: string }) => Promise<void>>(async () => undefined);
  const open = vi.fn<(proposition: { id: string }) => void>();
  Object.assign(services, {
    api: { getAutoCreationConfig: async () => (configs ? answer({ items: configs }) : noNetwork), ...api },
    localNotifications: { triggerNotificationForNewProposition: announce },
  });
  // Observable, like the set below, because the store has to react when photos come or go.
  const syncedPhotos = observable.map(photos.map((known) => [known.id, known] as const));
  const deletedIds = observable.set<string>();
  const sync = observable({
    loadingState: LoadingState.DONE as LoadingState,
    syncedPhotos,
    deletedIds,
    // A deleted photo stays in `syncedPhotos`, so both have to be asked.
    isOnDevice: (id: string) => syncedPhotos.has(id) && !deletedIds.has(id),
  });
  // May hold an id several times, once for each copy of the photo.
  const chosen: string[] = [];
  const owner = {
    services,
    configStore: { isMainNavigatorReady: true },
    editorStore: { openAutoCreationProposition: open },
    photoStore: {
      permissions: { isFullAccessGranted: true, getPermissions: async () => undefined },
      sync,
      isPhotoSelectable: () => true,
      // Marks 'b' and 'd' as favourites, which the filter rule in the last test looks for.
      locatePhotos: async (known: CreationPhoto[]) =>
        known.map((photo) => ({ ...photo, isFavorite: ['b', 'd'].includes(photo.id) })),
      scorePhotos: async (known: CreationPhoto[]) => known,
      selection: {
        selectedPhotoIds: chosen,
        arrange: (ids: string[]) => chosen.splice(0, chosen.length, ...ids),
        // A getter, so that the number follows `chosen`. A plain property would stay at 0.
        get numberOfSelectedPhotos() {
          return chosen.length;
        },
        containsPhoto: (id: string) => chosen.includes(id),
        getPhotoSelectionCount: (id: string) => chosen.filter((other) => other === id).length,
        // One id is turned down here, as a product may turn down a photo that the phone still has.
        accepts: (id: string) => id !== 'refused',
        addPhotoToSelection: (id: string) => chosen.push(id),
        // Takes out one copy and leaves the others.
        decreasePhotoCount: (id: string) => chosen.splice(chosen.indexOf(id), 1),
      },
    },
    lifetime: new AbortController().signal,
  } as unknown as AutoCreationOwner;
  return { store: new AutoCreation(owner), sync, services, announce, open, chosen };
}

/**
 * `init` can return while the pass is still going, so the propositions are looked at only once the
 * flag is down.
 */
async function start(...options: Parameters<typeof createStore>) {
  const app = createStore(...options);
  await app.store.init();
  await vi.waitFor(() => expect(app.store.isRunningAutoCreation).toBe(false));
  return app;
}

const namesOf = ({ propositions }: AutoCreation) => propositions.map(({ name }) => name);
const photosOf = ({ propositions }: AutoCreation) =>
  propositions.map(({ photos }) => photos.map(({ id }) => id).join(' '));

test('photos taken together become a proposition, without the worse ones of a burst', async () => {
  // 'b' and 'b2' lie 0.01 hours, or 36 seconds, apart and count as a burst, of which the better
  // score of 0.95 stays. 'lonely' has no neighbour within an hour and misses the minimum of two.
  // The photos are given out of order, so the grouping cannot rest on their order.
  const photos = [photo('d', 9), photo('a', 1), photo('b', 1.5), photo('b2', 1.51, 0.95), photo('lonely', 20)];
  const { store, sync, announce } = await start([...photos, photo('c', 8.5)], [config()]);
  expect(photosOf(store)).toEqual(['c d', 'a b2']);
  expect([store.autoCreationState, announce.mock.lastCall?.[0].name]).toEqual(['projects', 'Your summer']);

  // The limit of one is reached, whatever comes.
  runInAction(() => (sync.loadingState = LoadingState.LOADING));
  // The photos and the end of the sync arrive in one action, so the pass that DONE starts already
  // sees both. 'x' and 'y' are half an hour apart and would make a pair.
  runInAction(() => {
    sync.syncedPhotos.set('x', photo('x', 40)).set('y', photo('y', 40.5));
    sync.loadingState = LoadingState.DONE;
  });
  await vi.waitFor(() => expect(store.isRunningAutoCreation).toBe(false));
  expect(store.propositions).toHaveLength(2);

  // This leaves 'b2' alone, below the minimum of two, so the whole proposition goes. No new sync
  // is needed for that.
  runInAction(() => sync.deletedIds.add('a'));
  await vi.waitFor(() => expect(photosOf(store)).toEqual(['c d']));
});

test('photos of one place are named after it; a step away of more than the limit begins another proposition', async () => {
  // One degree of latitude is about 111 km. From 'a' to 'b' it is 0.99 km, just inside the limit
  // of 1. From 'b' to 'c' it is about 4.6 km, which begins another group, and 'd' is some 11
  // metres from 'c'. 'e' would fit by time, but it has no place and one is required here.
  const near = (id: string, time: number, north: number) =>
    photo(id, time, 0.9, { latitude: 52.2 + north, longitude: 21 });
  const photos = [
    near('a', 1, 0),
    near('b', 1.1, 0.0089),
    near('c', 1.2, 0.05),
    near('d', 1.3, 0.0501),
    photo('e', 1.4),
  ];
  // The label of the reply comes first in the name, followed by the `dateSlotName` of the
  // conditions.
  const reverse = vi.fn<() => unknown>(async () =>
    answer({ projectPropositions: [{ geoLocalization: { label: 'Harbour' } }] }),
  );
  const { store } = await start(photos, [config({}, { locationIsRequired: true, dateSlotName: 'Summer' })], {
    api: { getLocationNameForProjectProposition: reverse },
  });
  expect([photosOf(store), namesOf(store)]).toEqual([
    ['c d', 'a b'],
    ['Harbour - Summer', 'Harbour - Summer'],
  ]);
});

test('what was kept holds only with its photos and its configuration, and outlives a start without network', async () => {
  const photos = [photo('a', 1), photo('b', 1.5), photo('c', 9), photo('d', 9.5)];
  const { store, services } = await start(photos, [config()]);
  const [newest, oldest] = store.propositions;
  store.markPropositionAsUsed(oldest!.id);
  expect(store.notUsedPropositions).toEqual([newest]);

  const offline = await start(photos, null, { services });
  // Without configurations nothing can be checked, so nothing is shown. The stored two must stay,
  // or one start without network would lose them.
  expect([offline.store.propositions.length, services.storage.getAutoCreationPropositions().length]).toEqual([0, 2]);

  // Without 'd' the later pair is down to one photo and goes. The used one still has both of its
  // photos and keeps its id and its mark.
  const later = await start(photos.slice(0, 3), [config()], { services });
  expect(later.store.propositions.map(({ id, used }) => [id, used])).toEqual([[oldest!.id, true]]);
  // The kept propositions belong to configuration 1, which is no longer offered, so those of
  // configuration 2 take their place.
  const other = await start(photos, [config({ id: 2, generatedProjectsLimit: 5 })], { services });
  expect(other.store.propositions.every(({ configId }) => configId === 2)).toBe(true);
});

test('what another page has added or used meanwhile stays so', async () => {
  const photos = [photo('a', 1), photo('b', 1.5), photo('c', 20)];
  const first = await start(photos, [config()]);
  // Both stores now hold the same proposition, still unused, as two pages of the app would.
  const second = await start(photos, [config()], { services: first.services });
  const [kept] = first.store.propositions;
  // Another photo id makes this a proposition of its own and not a repeat of the kept one.
  const ofAnotherPhoto = kept!.photos.slice(1).map((entry) => ({ ...entry, id: 'c' }));
  first.store.addAutoCreationProposition({ ...kept!.toServerJSON(), id: 'new', photos: ofAnotherPhoto });
  first.store.markPropositionAsUsed(kept!.id);
  // The second store still has the old state in memory. Writing must merge that with the storage:
  // simply overwriting would lose 'new' and the used mark. Afterwards the store itself knows both.
  second.store.persistPropositions();
  expect(second.store.notUsedPropositions.map(({ id }) => id)).toEqual(['new']);
  const stored = first.services.storage.getAutoCreationPropositions() as { id: string; used: boolean }[];
  expect(stored.map(({ id, used }) => [id, used])).toEqual([
    ['new', false],
    [kept!.id, true],
  ]);
});

test('a background run beside the living app makes nothing twice', async () => {
  const photos = [photo('a', 1), photo('b', 1.5)];
  const services = fakeServices();
  // Both starts share one storage and overlap, so each could find it empty before the other has
  // written.
  await Promise.all([1, 2].map(() => start(photos, [config()], { services })));
  expect(services.storage.getAutoCreationPropositions()).toHaveLength(1);
});

test('photos proposed again after a sign-out are proposed once after the next sign-in, and not when used before', async () => {
  const photos = [photo('a', 1), photo('b', 1.5), photo('c', 9), photo('d', 9.5), photo('e', 9.6)];
  // Before the last photo was taken.
  const { store: account, services } = await start(photos.slice(0, 4), [config()]);
  // Marks 'c d', the first of the two, as used.
  account.markPropositionAsUsed(account.propositions[0]!.id);
  const { storage } = services;
  const ofAccount = storage.getAutoCreationPropositions();
  // Emptying the storage plays the sign-out. The guest then gets propositions from the same
  // photos, with 'e' added to the later group.
  storage.updateAutoCreationPropositions([]);
  // The guest has moved to another country.
  const inGerman = config({ displayName: 'Ihr Sommer' });
  await start(photos, [inGerman], { services });
  // Plays the sign-in, after which the propositions of guest and account lie side by side, four in
  // all.
  storage.updateAutoCreationPropositions([...storage.getAutoCreationPropositions(), ...ofAccount] as never);

  const { store } = await start(photos, [inGerman], { services });
  // The four collapse into two. The used mark of 'c d' survives although the guest's version also
  // holds 'e', so overlapping photos are enough to count as the same.
  expect(photosOf(store)).toEqual(['c d e', 'a b']);
  expect(store.notUsedPropositions).toHaveLength(1);
  expect(storage.getAutoCreationPropositions()).toHaveLength(2);
});

test('after a change of country propositions are named as there, except after a place', async () => {
  const api = {
    getLocationNameForProjectProposition: async () =>
      answer({ projectPropositions: [{ geoLocalization: { label: 'Harbour' } }] }),
  };
  const located = { latitude: 52.2, longitude: 21 };
  const photos = [photo('a', 1, 0.9, located), photo('b', 1.1, 0.9, located)];
  // The first configuration takes its name from `displayName`, the second from the place and the
  // `dateSlotName`. Both accept the two photos, as these share one place.
  const inCountry = (displayName: string) => [
    config({ displayName }),
    config({ id: 2, displayName }, { locationIsRequired: true, dateSlotName: displayName }),
  ];
  const { services } = await start(photos, inCountry('Summer'), { api });
  // This start has no call for place names. The name with 'Harbour' therefore has to come from the
  // storage and stays as it was, while the plain one follows the new configuration.
  const { store } = await start(photos, inCountry('Sommer'), { services });
  expect(namesOf(store)).toEqual(['Sommer', 'Harbour - Summer']);
});

test('a pressed notification opens what a background run has made, also while the app still starts', async () => {
  const photos = [photo('a', 1), photo('b', 1.5)];
  const { store: background, services } = await start(photos, [config()]);
  const propositionId = background.propositions[0]!.id;
  const { store, open } = createStore(photos, [config()], { services });
  // Deliberately not awaited: the notification is handled while `init` is still under way.
  const started = store.init();
  await store.onLocalNotificationListener({ propositionId }, true);
  expect(open.mock.lastCall?.[0].id).toBe(propositionId);
  await started;
  // The proposition was opened early and then loaded by the start, yet it is listed once.
  expect(store.propositions.map(({ id }) => id)).toEqual([propositionId]);
});

test('a background run ends after its announcement', async () => {
  const { store, announce } = createStore([photo('a', 1), photo('b', 1.5)], [config()]);
  let isShown = false;
  // Takes 10 milliseconds, so a run that does not wait for the announcement ends with `isShown`
  // still false.
  announce.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    isShown = true;
  });
  await store.init();
  await store.waitForRun();
  expect(isShown).toBe(true);
});

test('after one of its photos was deleted, a proposition makes room for one of the photos that are left', async () => {
  const photos = [photo('a', 1), photo('b', 1.5), photo('c', 1.6)];
  const { store, sync } = await start(photos, [config()]);
  expect(photosOf(store)).toEqual(['a b c']);
  // 'a' and 'c' still meet the minimum of two, so the proposition shrinks instead of vanishing.
  runInAction(() => sync.deletedIds.add('b'));
  await vi.waitFor(() => expect(photosOf(store)).toEqual(['a c']));
});

test('a used proposition keeps its photos from being proposed again when one of them is deleted', async () => {
  const photos = [photo('a', 1), photo('b', 1.5), photo('c', 1.6)];
  // The limit of 5 leaves room for more, so the limit cannot be what prevents a second
  // proposition.
  const { store, sync } = await start(photos, [config({ generatedProjectsLimit: 5 })]);
  store.markPropositionAsUsed(store.propositions[0]!.id);
  runInAction(() => (sync.loadingState = LoadingState.LOADING));
  // Deletion and end of the sync come together, so the next pass meets a used proposition that has
  // lost 'a'. 'b' and 'c' are 6 minutes apart and would make a pair, but they are still taken.
  runInAction(() => {
    sync.deletedIds.add('a');
    sync.loadingState = LoadingState.DONE;
  });
  await vi.waitFor(() => expect(store.isRunningAutoCreation).toBe(false));
  expect(store.propositions.map(({ used }) => used)).toEqual([true]);
});

test('another number of photos takes others in or out, but none that the phone has lost or the product refuses', async () => {
  // Half an hour lies between neighbours, so the six form one chain and one proposition, although
  // the first and the last are 2.5 hours apart.
  const photos = ['a', 'b', 'c', 'd', 'e', 'refused'].map((id, index) => photo(id, index / 2));
  const { store, sync, chosen } = await start(photos, [config()]);
  const proposition = store.propositions[0]!;
  store.selectProposition(proposition);
  runInAction(() => sync.deletedIds.add('c'));
  // Five are asked for, but 'c' is gone and 'refused' is turned down, so four are all there is.
  store.updatePhotoSelection(5);
  expect([...chosen].toSorted()).toEqual(['a', 'b', 'd', 'e']);
  // With copies of some.
  chosen.push('a', 'a', 'b');
  // Seven entries, three of them copies, go down to two.
  store.updatePhotoSelection(2);
  expect(chosen).toHaveLength(2);
  // The marks on the proposition have to agree with the selection after the change.
  for (const id of chosen) expect(proposition.photos.find((entry) => entry.id === id)?.isSelected).toBe(true);
});

test('a configuration without its product or variant costs only itself', async () => {
  const photos = [photo('a', 1), photo('b', 1.5)];
  // The broken ones get the ids 2 and 3 and stand in front, so a failure there would stop the good
  // one from being reached.
  const broken = [{ product: null }, { variant: null }].map((gap, id) => ({ ...config({ id: id + 2 }), ...gap }));
  const { store } = await start(photos, [...broken, config()] as AutoCreationConfigJson[]);
  expect(namesOf(store)).toEqual(['Your summer']);
});

test('a configuration that has lost its conditions proposes nothing more, and keeps no other from it', async () => {
  const photos = [photo('a', 1), photo('b', 1.5)];
  const { services } = await start(photos, [config()]);
  const more = [...photos, photo('c', 9), photo('d', 9.5)];
  // An empty array leaves the choice to the conditions, an object is a rule of its own. The gap
  // must do no harm on either path.
  for (const recommendationRules of [[], { type: 'OFFSET', config: { count: 0 } }]) {
    // Null is set after the spread, because `config` fills in conditions each time.
    const broken = { ...config({ generatedProjectsLimit: 5, recommendationRules }), recommendationConditions: null };
    const { store } = await start(more, [broken, config({ id: 2, displayName: 'Your year' })], { services });
    // 'Your summer' was made by the first start and stays. The second configuration still proposes
    // both pairs, so the kept one does not reserve 'a' and 'b' for the broken configuration.
    expect(namesOf(store)).toEqual(['Your summer', 'Your year', 'Your year']);
  }
});

test.each([
  ['conditions', []],
  ['rules', { type: 'DISTANCE_SLOT', config: { locationMaxDistanceBetweenImages: null } }],
])('photos of any places lie together by %s with a distance limit of null', async (_case, recommendationRules) => {
  // The latitudes are hundreds of kilometres apart, so a null read as 0 would part the photos. The
  // times are 0, 1 and 2 hours, and a gap of exactly 60 minutes still joins.
  const photos = [52, 54, 40].map((latitude, time) => photo(`p${time}`, time, 0.9, { latitude, longitude: 21 }));
  const conditions = { locationIsRequired: true, locationMaxDistanceBetweenImages: null };
  // The place name cannot be fetched here, which must not cost the proposition.
  const { store } = await start(photos, [config({ recommendationRules }, conditions)], {
    api: { getLocationNameForProjectProposition: async () => noNetwork },
  });
  expect(photosOf(store)).toEqual(['p0 p1 p2']);
});

test('a configuration without one of its numbers proposes nothing', async () => {
  // The undefined value is spread over the default of 1, so the number is missing, as it would be
  // in an incomplete reply.
  const { store } = await start([photo('a', 1), photo('b', 1.5)], [config({}, { imagesCountRatio: undefined })]);
  expect(store.propositions).toEqual([]);
});

test.each([
  ['conditions', config({}, { scoringIsRequired: true })],
  ['rules', config({ recommendationRules: { type: 'SCORING', config: { minScoringValue: 0.5 } } })],
])('screenshots and documents never enter a proposition made by %s that ask for good photos', async (_, scoring) => {
  // It has the best score and lies between the other two in time, so nothing but its `utility`
  // mark can keep it out.
  const screenshot = { ...photo('screenshot', 1.2), analysis: { score: 1, utility: true } };
  const { store } = await start([photo('a', 1), screenshot, photo('b', 1.5)], [scoring]);
  expect(photosOf(store)).toEqual(['a b']);
});

const list = (...config: object[]) => config;
// A minimum above the photos at hand gives no proposition at all. SOR falls through to its second
// rule, as no score reaches 2, while OR joins the results in the order of its rules: the offset of
// 3 leaves 'd', then comes 'a'. The date range begins at 01:30, after 'a', and its end without a
// time covers that whole day, so 'd' at 05:00 is in. An unknown rule lets everything through.
test.each([
  ['RECOMMENDATIONS_AND', list({ type: 'IMAGES_LIMIT', config: { min: 3, max: 2 } }), 'a b'],
  ['RECOMMENDATIONS_AND', list({ type: 'IMAGES_LIMIT', config: { min: 6 } }), undefined],
  [
    'RECOMMENDATIONS_SOR',
    list({ type: 'SCORING', config: { minScoringValue: 2 } }, { type: 'SCORING', config: { minScoringValue: 0.9 } }),
    'a b',
  ],
  [
    'RECOMMENDATIONS_OR',
    list({ type: 'OFFSET', config: { count: 3 } }, { type: 'ANY_FILTER', config: { key: 'id', value: 'a' } }),
    'd a',
  ],
  ['ANY_FILTER', { key: 'isFavorite', value: 'true' }, 'b d'],
  ['TIME_SLOT', { dateMaxTimeIntervalBetweenImages: 60 }, 'a b c'],
  ['DATE_RANGE', { dateStart: '1970-01-01T01:30:00Z', dateEnd: '1970-01-01' }, 'b c d'],
  ['SORTING', { criteria: 'Date', direction: 'desc' }, 'd c b a'],
  ['FROM_A_NEWER_SHOP', {}, 'a b c d'],
])('the rule %s with %j lets "%s" through', async (type, rule, expected) => {
  // One hour each lies between 'a', 'b' and 'c', and two before 'd', which is where the time slot
  // of 60 minutes ends. Only 'a' and 'b' score 0.9.
  const photos = [photo('a', 1), photo('b', 2), photo('c', 3, 0.6), photo('d', 5, 0.6)];
  const { store, services } = await start(photos, [config({ recommendationRules: { type, config: rule } })]);
  expect(photosOf(store)[0]).toBe(expected);
  // Also the unknown rule and the one that nothing satisfies are ordinary outcomes and must not be
  // reported.
  expect(callsOf(services.errorTracking, 'logError')).toEqual([]);
});
