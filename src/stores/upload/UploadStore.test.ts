/*
 * Drives UploadStore against a fake lab, cart, photo library and file system, and checks what is
 * sent, in which order, and how each project ends. The function open builds a store whose fakes
 * note their calls in sent and marked, while the tests steer the answers through its settings and
 * the lab object. The files live in one map that is filled before each test and emptied after it.
 * Tests that meet pauses switch to fake timers before they open a store, and then move the clock
 * themselves, mostly through runUntil and runOut.
 */
import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { defaultPhotoLimitations } from '@/common/PhotoLimitations';
import { Utilities } from '@/common/Utilities';
import { HttpClientError, type HttpResponse } from '@/platform/http';
import { uploadRefused } from '@/services/api/HttpUtil';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import type { PhotoUploadError } from './PhotoUploadError';
import { UploadStore } from './UploadStore';

/**
 * Vitest lifts vi.mock above the imports, so the map its factory uses has to be hoisted as well.
 */
const files = vi.hoisted(() => new Map<string, { size: number; md5: string }>());
vi.mock('@/platform/fileSystem', () => ({
  fileSystem: {
    getInfo: async (uri: string) => {
      const file = files.get(uri);
      // A negative size stands for a file that is there but can't be read; a uri that is not in
      // the map gives undefined, as for a deleted file.
      if (file && file.size < 0) throw new Error('Permission denied');
      return file;
    },
  },
}));

const megabyte = 1_000_000;
beforeEach(() => {
  for (const id of ['a1', 'a2', 'a3', 'b1', 'c1']) files.set(`file:${id}`, { size: megabyte, md5: `md5-${id}` });
});
// Fake timers left on would stop the clock for the next test, which may count on the real one.
afterEach(() => {
  files.clear();
  vi.useRealTimers();
});

/**
 * With isOrderable left false, the cart has to be told once the photos are up; true spares that
 * call.
 */
const order = (id: number, uuid: string, isOrderable = false) => ({
  id,
  uuid,
  isOrderable,
  name: `Book ${uuid}`,
  thumbnail: `${uuid}.jpg`,
  virtualProductHash: 'hash',
  tarnwellProductId: '7',
  productGroup: 'photobook' as const,
  editorProductGroup: 'photobook' as const,
});

interface Setting {
  /** The photos that each project uses. */
  photos?: Record<string, string[]>;
  /**
   * Short ids such as a1, which the fake lab reports as uuid-a1.
   */
  uploaded?: string[];
  orders?: ReturnType<typeof order>[];
  /** Those that this device has put into the cart. */
  ownProjects?: string[];
  /** How the cart takes it that a project's photos are up. */
  cartAnswer?: LoadingState | 'yes';
  /**
   * Takes the place of the transfer: what it rejects with is what the upload fails with, and a
   * promise left open keeps the photo on its way.
   */
  send?: (uri: string) => Promise<void>;
}

/**
 * The empty object is the request. With it, report takes the error for an API problem; without it,
 * the error would land in logError, which some tests expect to stay empty.
 */
const failWith = (status: number) =>
  new HttpClientError('', 'ERR_BAD_RESPONSE', undefined, {}, { status } as HttpResponse);

/** Lets the clock run, however long the pauses of the upload are, but for an hour at most. */
async function runUntil(isReached: () => boolean): Promise<void> {
  // Moves in steps of one second, so the clock stops within a second of the moment that is
  // awaited. The async variant also lets promises settle between timers.
  for (let seconds = 0; seconds < 3600 && !isReached(); seconds += 1) await vi.advanceTimersByTimeAsync(1000);
  expect(isReached(), 'reached within an hour').toBe(true);
}

/**
 * Awaiting the pass directly would hang under fake timers, because its pauses end only when
 * someone moves the clock. A pass that rejects never sets isOver and fails the test here.
 */
async function runOut(pass: Promise<void>): Promise<void> {
  let isOver = false;
  void pass.then(() => (isOver = true));
  await runUntil(() => isOver);
}

/**
 * By default there are three projects with three, one and one photos, each ordered under the ids 1
 * to 3 and put into the cart by this device.
 */
function open({
  photos = { a: ['a1', 'a2', 'a3'], b: ['b1'], c: ['c1'] },
  uploaded = [],
  orders = Object.keys(photos).map((uuid, index) => order(index + 1, uuid)),
  ownProjects = Object.keys(photos),
  cartAnswer = 'yes',
  send = async () => undefined,
}: Setting = {}) {
  const sent: string[] = [];
  const marked: string[] = [];
  /** What every call to the lab ends in, and how long it takes to tell what it has. */
  const lab = { failure: null as Error | null, pause: 0 };
  const { analytics, errorTracking } = fakeServices({});
  // Observable, so that MobX derivations notice an order that is pushed, or a loading state that
  // is set, after the store was built.
  const cartStore = observable({
    selectedOrders: orders,
    markProjectAsUploadedLoadingState: cartAnswer === 'yes' ? LoadingState.DONE : cartAnswer,
    getOrderById: (id: number) => orders.find((candidate) => candidate.id === id),
    async markProjectAsUploaded(uuid: string) {
      // Noted before the answer, so a call that the cart turns down counts too.
      marked.push(uuid);
      return cartAnswer === 'yes';
    },
  });
  const photoStore = {
    // Any id is found, with the same 4000 by 3000 pixels; whether its file exists is decided by
    // the map alone.
    getPhotoInfo: async (id: string) => ({
      uri: `library:${id}`,
      localUri: `file:${id}`,
      filename: `${id}.JPG`,
      width: 4000,
      height: 3000,
      creationTime: 1,
      exif: { Orientation: 6 },
    }),
  };
  const store = new UploadStore({ analytics, errorTracking }, photoStore, {
    cartStore,
    myProjectsStore: { projectsAddedToCart: ownProjects },
    getAllSelectedPhotosUsedInProject: async ({ id }) =>
      (photos[id] ?? []).map((photoId) => ({ photoId, photoUuid: `uuid-${photoId}` })),
    getUploadedPhotosForProject: async ({ id }) => {
      // Fails whatever the lab's state is, unlike lab.failure, which hits every project.
      if (id === 'lost') throw new Error('There is no such project');
      // The pause comes before the look at lab.failure, so a failure that begins during the wait
      // still counts.
      if (lab.pause) await Utilities.sleep(lab.pause);
      if (lab.failure) throw lab.failure;
      return uploaded.map((photoId) => ({ id: `uuid-${photoId}` }));
    },
    getPhotoLimitations: async () => defaultPhotoLimitations,
    async uploadPhotoData({ photo }) {
      // Noted before anything can fail: sent lists attempts, not arrivals.
      sent.push(photo.uri);
      // Read before send runs. A send that sets lab.failure therefore lets its own photo arrive
      // and breaks the next call.
      if (lab.failure) throw lab.failure;
      await send(photo.uri);
    },
  });
  // Sorted, so that comparisons don't depend on the order of the projects in the store.
  const statuses = () => store.projectUploads.map(({ projectId, status }) => `${projectId} ${status}`).sort();
  return { store, cartStore, sent, marked, statuses, analytics, errorTracking, lab };
}

test('the photos that the lab lacks are sent, and the cart hears of the projects that it could not order', async () => {
  const seen: string[] = [];
  const { store, sent, marked } = open({
    uploaded: ['a1', 'b1'],
    orders: [order(1, 'a'), order(2, 'b', true)],
    photos: { a: ['a1', 'a2', 'a3'], b: ['b1'], unselected: ['c1'] },
    // Runs while a photo is still on its way, so the progress it sees doesn't include that photo
    // yet.
    send: async () => void seen.push(store.uploadProgress, store.foregroundUploadStatus),
  });
  await store.startForegroundUpload();
  expect([sent, marked]).toEqual([['file:a2', 'file:a3'], ['a']]);
  // Two of four photos are there at the start, which makes 50%; once a2 has arrived it is three of
  // four, 75%. The project without an order adds nothing to the total.
  expect(seen).toEqual(['50%', 'UPLOADING', '75%', 'UPLOADING']);
  expect([store.uploadProgress, store.foregroundUploadStatus]).toEqual(['100%', 'DONE']);
});

test('an unfinished project of another device is sent too, and a lost one that is not ordered holds up nothing', async () => {
  const { store, sent, errorTracking } = open({
    photos: { a: ['a1'], b: ['b1'], lost: ['c1'] },
    ownProjects: ['a', 'lost'],
    orders: [order(1, 'a'), order(2, 'b')],
  });
  await store.startForegroundUpload();
  expect([sent, store.foregroundUploadStatus]).toEqual([['file:a1', 'file:b1'], 'DONE']);
  // The one error is the failed question about the lost project.
  expect(callsOf(errorTracking, 'logError')).toHaveLength(1);
});

test('a project that another page puts into the cart during the upload is missed until the next start', async () => {
  const { store, cartStore, sent } = open({
    photos: { a: ['a1'], b: ['b1'] },
    ownProjects: [],
    orders: [order(1, 'a')],
  });
  await store.startForegroundUpload();
  expect(store.isProjectMissing).toBe(false);

  // Project b was in no list when the first start gathered its projects, so it takes a second
  // start to send it.
  runInAction(() => cartStore.selectedOrders.push(order(2, 'b')));
  expect(store.isProjectMissing).toBe(true);
  await store.startForegroundUpload();
  expect([store.isProjectMissing, sent.at(-1)]).toEqual([false, 'file:b1']);
});

test('a photo too big holds all that follow; one that is gone, or that the lab refuses, only its own project', async () => {
  // One byte above the limit. The first project meets it before anything was sent, and the two
  // behind it are paused.
  files.set('file:a1', { size: 65 * megabyte + 1, md5: '' });
  const big = open();
  await big.store.startForegroundUpload();
  expect([big.sent, big.statuses()]).toEqual([[], ['a ERROR', 'b PAUSED', 'c PAUSED']]);
  expect(big.store.projectUploads[0]?.problem).toEqual({
    reason: 'toBigPhoto',
    photoUuid: 'uuid-a1',
    photoUri: 'file:a1',
  });

  // Exactly at the limit, so a1 passes this time and project a stops at the missing a2 instead.
  files.set('file:a1', { size: 65 * megabyte, md5: '' });
  files.delete('file:a2');
  const gone = open({
    send: async (uri) => {
      if (uri === 'file:b1') throw new Error('refused');
    },
  });
  await gone.store.startForegroundUpload();
  expect([gone.sent, gone.statuses()]).toEqual([
    ['file:a1', 'file:b1', 'file:c1'],
    ['a ERROR', 'b ERROR', 'c DONE'],
  ]);
  expect(gone.store.projectUploads.map(({ problem }) => problem?.reason)).toEqual([
    'photoDoesNotExistInFileSystem',
    'cannotUploadToCloud',
    undefined,
  ]);

  files.set('file:a2', { size: 1, md5: '' });
  await gone.store.resumeUpload();
  // The first three entries belong to the first pass. a1 arrived then and is not repeated, while
  // b1 is refused once more.
  expect(gone.sent.slice(3)).toEqual(['file:a2', 'file:a3', 'file:b1']);
  expect(gone.store.projectUploads[0]?.problem).toBeUndefined();
});

/**
 * It has a request but no response, which is how a broken line looks.
 */
const lost = new HttpClientError('', 'ECONNREFUSED', undefined, {});

// The number is how many attempts one pass makes: 4 is the first one and three repetitions. A
// timeout without a response, or an answer from the server, is not repeated within the pass.
test.each([
  ['a lost connection', lost, 4],
  [
    'a file on which the line fell silent',
    new HttpClientError('', 'ECONNABORTED', undefined, {}, failWith(503).response),
    4,
  ],
  ['a back end that stays silent for minutes', new HttpClientError('', 'ECONNABORTED', undefined, {}), 1],
  ['a server in trouble', failWith(502), 1],
])('a photo that %s stops is not to blame', async (_cause, error, attempts) => {
  vi.useFakeTimers();
  const { store, sent, errorTracking } = open({ photos: { b: ['b1'] }, send: () => Promise.reject(error) });
  await runOut(store.startForegroundUpload());
  // Failed, yet without a problem: there is no photo that the customer would have to replace.
  expect([store.foregroundUploadStatus, store.projectUploads[0]?.problem]).toEqual(['ERROR', undefined]);
  expect([sent.length, callsOf(errorTracking, 'logError')]).toEqual([attempts, []]);
});

test('on a line that loses every third request, a whole cart arrives without a touch', async () => {
  vi.useFakeTimers();
  let requests = 0;
  // Uploads and calls to the cart share the counter. Requests 1 and 2 bring a1 and a2, 3 loses a3,
  // 4 brings it and 5 tells the cart; 6 then loses b1. No request is lost twice in a row, so the
  // repetitions within a pass are enough.
  const isLost = () => (requests += 1) % 3 === 0;
  const { store, cartStore, marked } = open({
    send: async () => {
      if (isLost()) throw lost;
    },
  });
  // The state has to be set before the answer is given, because tellCart reads it right after a no
  // to decide whether to ask again.
  cartStore.markProjectAsUploaded = async (uuid) => {
    const state = isLost() ? LoadingState.NO_CONNECTION : LoadingState.DONE;
    runInAction(() => (cartStore.markProjectAsUploadedLoadingState = state));
    if (state === LoadingState.DONE) marked.push(uuid);
    return state === LoadingState.DONE;
  };
  await runOut(store.startForegroundUpload());
  expect([store.foregroundUploadStatus, marked]).toEqual(['DONE', ['a', 'b', 'c']]);
});

test('a book arrives on a journey with tunnels without a touch, and each of its photos once', async () => {
  vi.useFakeTimers();
  const ids = Array.from({ length: 60 }, (_, index) => `book${index}`);
  for (const id of ids) files.set(`file:${id}`, { size: megabyte, md5: '' });
  const arrived: string[] = [];
  const { store, marked, analytics, errorTracking, lab } = open({
    photos: { book: ids },
    // The line is checked again after three seconds, so a photo that set out in daylight can still
    // get lost in a tunnel. Only what passes this check counts as arrived.
    send: async (uri) => {
      await Utilities.sleep(3000);
      if (lab.failure) throw lab.failure;
      arrived.push(uri);
    },
  });
  // It begins in one, so that the first question gets lost.
  lab.failure = lost;
  // Every 40 seconds the line changes between dead and alive, starting dead. Sixty photos of three
  // seconds need 180 seconds of good line, so they can't fit between two tunnels.
  const journey = setInterval(() => (lab.failure = lab.failure ? null : lost), 40_000);
  void store.startForegroundUpload();
  // One second before the line first comes back, the opening question has failed.
  await vi.advanceTimersByTimeAsync(39_000);
  expect(store.initForegroundUploadLoadingState).toBe(LoadingState.ERROR);
  await vi.advanceTimersByTimeAsync(1_200_000);
  clearInterval(journey);
  // Equality with the full list shows both that none is missing and that none arrived twice.
  expect([arrived, marked]).toEqual([ids.map((id) => `file:${id}`), ['book']]);
  expect([callsOf(analytics, 'logEvent').length, callsOf(errorTracking, 'logWarning')]).toEqual([1, []]);
});

test('only what nobody answered goes on by itself, and the rest waits for the customer', async () => {
  vi.useFakeTimers();
  files.delete('file:b1');
  const failures: Record<string, Error> = {
    'file:a1': lost,
    'file:a2': failWith(500),
    'file:a3': new Error('refused'),
  };
  const { store, sent, marked, statuses } = open({
    photos: { arrived: ['c1'], unanswered: ['a1'], deleted: ['b1'], failing: ['a2'], refused: ['a3'] },
    send: async (uri) => {
      if (failures[uri]) throw failures[uri];
    },
  });
  await runOut(store.startForegroundUpload());
  // Kept for a comparison by identity: an equal problem in a new object would fail it.
  const problems = store.projectUploads.map(({ problem }) => problem);
  // Emptied in place, since the fake goes on writing to this very array.
  sent.length = 0;
  // From here a1 would get through. The other three still fail, so an attempt at one of them would
  // show up in sent.
  delete failures['file:a1'];
  await vi.advanceTimersByTimeAsync(60_000);
  expect([sent, marked, statuses()]).toEqual([
    ['file:a1'],
    ['arrived', 'unanswered'],
    ['arrived DONE', 'deleted ERROR', 'failing ERROR', 'refused ERROR', 'unanswered DONE'],
  ]);
  // The same ones: their page isn't opened again.
  store.projectUploads.forEach(({ problem }, index) => expect(problem).toBe(problems[index]));
});

test('a cart that could not be told of the photos hears of them by itself later', async () => {
  vi.useFakeTimers();
  const { store, cartStore, sent } = open({ photos: { b: ['b1'] }, cartAnswer: LoadingState.NO_CONNECTION });
  await runOut(store.startForegroundUpload());
  expect(store.foregroundUploadStatus).toBe('ERROR');
  // The cart answers yes from now on, and nobody presses anything: the clock alone has to bring
  // the next attempt.
  cartStore.markProjectAsUploaded = async () => true;
  await runUntil(() => store.foregroundUploadStatus === 'DONE');
  // The list of photos is empty by then, so the later pass goes straight to the cart.
  expect(sent).toEqual(['file:b1']);
});

test.each([
  ['the first project is being sent', ['a UPLOADING', 'b UPLOADING']],
  ['the second one is, and nobody has answered the first', ['a ERROR', 'b UPLOADING']],
  ['the next pass is due', ['a ERROR', 'b ERROR']],
])('after a pause, or leaving, while %s, nothing goes on by itself', async (_moment, moment) => {
  vi.useFakeTimers();
  // Each way of stopping gets a store of its own, brought to the same moment.
  for (const stop of ['pauseUpload', 'endForegroundUpload'] as const) {
    const { store, sent, statuses } = open({ photos: { a: ['a1'], b: ['b1'] }, send: () => Promise.reject(lost) });
    await runOut(store.startForegroundUpload());
    void store.resumeUpload();
    // Both arrays are compared as text, such as "a ERROR,b UPLOADING".
    await runUntil(() => String(statuses()) === String(moment));
    store[stop]();
    // The photo on its way fails.
    await vi.advanceTimersByTimeAsync(200_000);
    // Counted after the repetitions of the photo on its way have had 200 seconds to run out; the
    // next 300 seconds must add nothing.
    const { length } = sent;
    await vi.advanceTimersByTimeAsync(300_000);
    // A pause keeps the upload started, so it can be resumed; leaving ends it.
    expect([sent.length, store.isStarted]).toEqual([length, stop === 'pauseUpload']);
  }
});

test('a server that is down is reported once, and gets the photos when it is back', async () => {
  vi.useFakeTimers();
  let trouble: Error | null = failWith(503);
  const { store, errorTracking, lab } = open({
    photos: { a: ['a1', 'a2'] },
    // The first photo arrives and takes the server down behind it, so a2 fails, and so does the
    // question that follows.
    send: async () => void (lab.failure = trouble),
  });
  void store.startForegroundUpload();
  await vi.advanceTimersByTimeAsync(100_000);
  // Several passes fit into these 100 seconds, but just the first of them reports.
  expect([store.amountOfUploadedPhotos, callsOf(errorTracking, 'logWarning').length]).toEqual([1, 1]);
  // Both have to go: send copies trouble into lab.failure with each photo and would bring the
  // server down again.
  lab.failure = trouble = null;
  await vi.advanceTimersByTimeAsync(100_000);
  expect(store.foregroundUploadStatus).toBe('DONE');
});

test('photos that the server never takes let the others go first, and each is named when it fails again', async () => {
  const bad = new Set(['file:a1', 'file:a2', 'file:b1']);
  const { store, sent } = open({
    photos: { a: ['a1', 'a2', 'a3'], b: ['b1'] },
    send: async (uri) => {
      if (bad.has(uri)) throw failWith(500);
    },
  });
  // Returns what was sent in this pass, followed by the uri that each project blames. The splice
  // empties sent for the next pass.
  const takePass = async (pass: Promise<void>) => {
    await pass;
    return [...sent.splice(0), ...store.projectUploads.map(({ problem }) => problem?.photoUri)];
  };
  // a1 and b1 fail for the first time. Each stops its own project, and neither is named.
  expect(await takePass(store.startForegroundUpload())).toEqual(['file:a1', 'file:b1', undefined, undefined]);
  // Whoever leaves and comes back need not start all over.
  const second = ['file:a2', 'file:b1', undefined, 'file:b1'];
  // a1 has failed before, so the fresh a2 goes first and fails unnamed. b has no other photo, so
  // b1 is tried again and is now named.
  expect(await takePass(store.startForegroundUpload())).toEqual(second);
  const third = ['file:a3', 'file:a1', 'file:b1', 'file:a1', 'file:b1'];
  // a3 is the last fresh photo and arrives. Then a1 leads those that failed before, fails again
  // and is named.
  expect(await takePass(store.resumeUpload())).toEqual(third);
  expect(store.projectUploads[0]?.problem).toMatchObject({ reason: 'cannotUploadToCloud', photoUuid: 'uuid-a1' });

  bad.clear();
  expect(await takePass(store.resumeUpload())).toEqual(['file:a1', 'file:a2', 'file:b1', undefined, undefined]);
  expect(store.foregroundUploadStatus).toBe('DONE');
});

test('a server that never takes a photo is heard also when it is slow', async () => {
  vi.useFakeTimers();
  const { store, lab } = open({ photos: { a: ['a1'] }, send: () => Promise.reject(failWith(500)) });
  // The question whether the server is there takes 50 seconds to answer. Were it given up earlier,
  // the server would count as down and a1 would never be named.
  lab.pause = 50_000;
  // Functions, not promises, so that the second pass starts after the first has ended.
  for (const startPass of [() => store.startForegroundUpload(), () => store.resumeUpload()]) {
    await runOut(startPass());
  }
  expect(store.projectUploads[0]?.problem).toMatchObject({ photoUri: 'file:a1' });
});

test('a server that is down names no photo, however often it is tried', async () => {
  const { store, sent, lab } = open({
    photos: { a: ['a1', 'a2'] },
    // a1 arrives, and from then on every call to the lab fails, the check after a failed photo
    // included. That keeps a2 from being noted as a failure of its own.
    send: async () => void (lab.failure = failWith(503)),
  });
  await store.startForegroundUpload();
  for (let presses = 0; presses < 3; presses += 1) await store.resumeUpload();
  // Five attempts: a1 and a2 in the first pass, then a2 once for each of the three presses.
  expect([sent.length, store.foregroundUploadStatus, store.projectUploads[0]?.problem]).toEqual([
    5,
    'ERROR',
    undefined,
  ]);
  lab.failure = null;
  await store.resumeUpload();
  expect([sent.length, store.foregroundUploadStatus]).toEqual([6, 'DONE']);
});

test('when a file can not be read, its photo is named and not the one before', async () => {
  // Reading this file throws. a1 goes out before it, so a photo left over from the previous round
  // would appear here as uuid-a1.
  files.set('file:a2', { size: -1, md5: '' });
  const { store } = open();
  await store.startForegroundUpload();
  expect(store.projectUploads[0]?.problem).toMatchObject({
    reason: 'cannotUploadToCloud',
    photoUuid: 'uuid-a2',
    photoUri: 'library:a2',
  });
});

test('a photo is to blame only when the storage refuses it at a new address, too', async () => {
  const refusal = new HttpClientError('', uploadRefused, undefined, {});
  // The count is compared before it is lowered: refuse(1) rejects the first attempt and accepts
  // the second.
  const refuse = (times: number) => async () => {
    if (times-- > 0) throw refusal;
  };
  const late = open({ photos: { b: ['b1'] }, send: refuse(1) });
  await late.store.startForegroundUpload();
  expect([late.sent.length, late.store.foregroundUploadStatus]).toEqual([2, 'DONE']);
  // A second refusal in a row is final. There is no third attempt, and the photo is named in the
  // first pass.
  const bad = open({ photos: { b: ['b1'] }, send: refuse(2) });
  await bad.store.startForegroundUpload();
  expect([bad.sent.length, bad.store.projectUploads[0]?.problem?.reason]).toEqual([2, 'cannotUploadToCloud']);
});

test('a pause lets the photo on its way arrive, and whoever continues at once sends none twice', async () => {
  // Holds the way to finish the latest upload; each new one replaces it.
  let arrive = (): void => undefined;
  const { store, sent, statuses } = open({ send: () => new Promise((resolve) => (arrive = resolve)) });
  const pass = store.startForegroundUpload();
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  store.pauseUpload();
  expect(store.foregroundUploadStatus).toBe('PAUSED');
  // This returns while a1 is still on its way, so the first pass is the one that carries on. A
  // second pass beside it would send a1 again.
  await store.resumeUpload();
  arrive();
  await vi.waitFor(() => expect(sent).toEqual(['file:a1', 'file:a2']));

  store.pauseUpload();
  arrive();
  await pass;
  // a2 arrived after the second pause and was still taken off the list, which leaves a3.
  expect([sent.length, store.projectUploads[0]?.photosToUpload.length, statuses()]).toEqual([
    2,
    1,
    ['a PAUSED', 'b PAUSED', 'c PAUSED'],
  ]);
});

test('leaving sends nothing more, and the next start does not send the photo again that was on its way', async () => {
  // A list, because an upload that was wrongly repeated would otherwise overwrite the way to
  // finish the first.
  const arrivals: (() => void)[] = [];
  const { store, sent } = open({ send: () => new Promise((resolve) => void arrivals.push(resolve)) });
  void store.startForegroundUpload();
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  store.endForegroundUpload();
  void store.startForegroundUpload();
  await vi.waitFor(() => expect(store.foregroundUploadStatus).toBe('UPLOADING'));
  // The new flow is running but waits for the photo of the one that was left.
  expect(sent).toHaveLength(1);
  // Once a1 is there, the new flow finds it among the arrivals, skips it and sends a2.
  arrivals[0]?.();
  await vi.waitFor(() => expect(sent).toEqual(['file:a1', 'file:a2']));
  expect(store.amountOfUploadedPhotos).toBe(1);
});

test('whoever tries again hears no more of the earlier problems', async () => {
  files.delete('file:a1');
  files.delete('file:b1');
  // Uploads stay open for good, which keeps project c busy while a and b have already failed.
  const { store } = open({ send: () => new Promise(() => undefined) });
  void store.startForegroundUpload();
  await vi.waitFor(() => expect(store.projectUploads.filter(({ problem }) => problem)).toHaveLength(2));
  // The third project is still being sent.
  void store.resumeUpload();
  // Checked without waiting, so the problems have to be gone as soon as the call returns.
  expect(store.projectUploads.filter(({ problem }) => problem)).toEqual([]);
});

// With any value but "yes" the cart's call itself returns false, and the loading state decides:
// DONE counts as success, ERROR ends at once, and NO_CONNECTION is repeated before it ends as an
// error.
test.each([
  ['yes', 'DONE'],
  [LoadingState.DONE, 'DONE'],
  [LoadingState.ERROR, 'ERROR'],
  [LoadingState.NO_CONNECTION, 'ERROR'],
] as const)('photos whose arrival the cart answers with "%s" end as %s', async (cartAnswer, status) => {
  vi.useFakeTimers();
  const { store } = open({ photos: { b: ['b1'] }, cartAnswer });
  await runOut(store.startForegroundUpload());
  expect([store.foregroundUploadStatus, store.projectUploads[0]?.problem]).toEqual([status, undefined]);
});

test('in the background a failed photo is tried once more after half a minute, and then reported', async () => {
  vi.useFakeTimers();
  const { store, sent, errorTracking } = open({ send: () => Promise.reject(new Error('no signal')) });
  await store.addPhotosFromProjectToBGUpload('b');
  // One second short of the half minute, the failed photo has not been tried again.
  await vi.advanceTimersByTimeAsync(29_000);
  expect(sent).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(2_000);
  expect([sent.length, callsOf(errorTracking, 'logError').length]).toEqual([2, 1]);
  await vi.advanceTimersByTimeAsync(300_000);
  // Five more minutes bring no third attempt.
  expect(sent).toHaveLength(2);
  await store.stopBGUploadAndWaitTillCurrentTaskFinished();
});

test('another photo under the id of one that was chosen on another phone is never sent in its place', async () => {
  const { store } = open();
  // The library's photo has creationTime 1, so the times differ in both cases and the file name
  // decides.
  const describe = (filename: string) =>
    store.getPhotoForUpload({ photoUuid: 'uuid', photo: { id: 'a1', filename, creationTime: 2 } });
  await expect(describe('a1.JPG')).resolves.toMatchObject({ id: 'uuid', uri: 'file:a1' });
  await expect(describe('cat.jpg')).rejects.toMatchObject({ reason: 'couldNotGetAssetInfo' });
});

// The library's photo measures 4000 by 3000. What counts is the proportion of the sides: 8000 by
// 6000 is the same 4 to 3, and 3000 by 4000 is the same turned, but 4000 by 4000 is another shape.
// With -1 there is nothing to compare.
test.each([
  // The way back to the project, which gives the photo a new crop.
  ['cropped since then', 4000, 4000, 'photoReshaped'],
  ['made smaller since then', 8000, 6000, 'sent'],
  ['measured with its sides in turn', 3000, 4000, 'sent'],
  ['not measured then', -1, -1, 'sent'],
])('an ordered photo that was %s', async (_case, width, height, expected) => {
  const sending = open().store.getPhotoForUpload({ photoUuid: 'uuid', photo: { id: 'a1', width, height } });
  // Turns both ends into a word, so that one expectation serves success and failure.
  const end = sending.then(
    () => 'sent',
    ({ reason }: PhotoUploadError) => reason,
  );
  expect(await end).toBe(expected);
});
