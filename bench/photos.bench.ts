import { when } from 'mobx';
import { Utilities } from '@/common/Utilities';
import { LoadingState } from '@/common/LoadingState';
import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { DeviceLibrary } from '@/platform/simulatedDevice/DeviceLibrary';
import { MemoryStorage } from '@/platform/simulatedDevice/LibraryStorage';
import { MediaLibraryService } from '@/services/mediaLibrary/MediaLibraryService';
import { Album } from '@/stores/photo/Album';
import { AsyncQueue } from '@/stores/photo/AsyncQueue';
import { Photo, type PhotoRecord } from '@/stores/photo/Photo';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { PhotoSelection } from '@/stores/photo/PhotoSelection';
import { PhotoSync } from '@/stores/photo/PhotoSync';
import { asset, storedPhoto } from '@/stores/photo/testPhotos';
import { openApp } from '../e2e/support/openApp';
import { seeInPlace } from '../e2e/support/seeInPlace';
import { swipe } from '../e2e/support/touch';
import { fakeServices } from '../tests/fakeServices';
import { longestFrame } from './support/longestFrame';
import { median, row } from './support/measure';

const [many, few] = [20_000, 2000];
const ids = (count: number) => Array.from({ length: count }, (_, index) => String(index));
const access = { isNoneAccessGranted: false };

/** As stored after a full enrichment. */
const enriched = (id: string): PhotoRecord =>
  new Photo({
    ...asset(id),
    location: { latitude: 52, longitude: 13 },
    syncLevel: PhotoSyncLevel.LOCATION,
  }).toStoredJson({
    analysis: { score: 0.7, version: 1.1, utility: false, classification: [], featureHash: '0123456789abcdef' },
  });

/** A library of `count` photos, and a storage that knows all of them or none. */
function createServices(count: number, isKnown: boolean) {
  const assets: readonly PhotoAsset[] = ids(count).map((id) => asset(id));
  const mediaLibrary = { loadAllPhotos: async () => assets } as unknown as MediaLibraryService;
  const services = { ...fakeServices(), mediaLibrary };
  if (isKnown) ids(count).forEach((id) => services.storage.savePhoto(enriched(id)));
  return services;
}

async function timeSync(count: number, isKnown: boolean): Promise<number> {
  const services = createServices(count, isKnown);
  const sync = new PhotoSync(services, access);
  const start = performance.now();
  sync.sync().catch(() => undefined);
  await when(() => sync.loadingState === LoadingState.DONE);
  const time = performance.now() - start;
  if (sync.syncedPhotos.size !== count) throw new Error('The photos were not synced.');
  sync.dispose();
  return time;
}
async function medianOf(measure: () => Promise<number>): Promise<number> {
  const times = [await measure(), await measure(), await measure()];
  return times.sort((a, b) => a - b)[1] ?? Number.NaN;
}

const parsing = 'JSON.parse of the records';
const timeParsing = () => {
  const texts = ids(many).map((id) => JSON.stringify(enriched(id)));
  return median(() => texts.map((text) => JSON.parse(text)), 5);
};

row('Photos: read 20,000 at the start', async () => {
  const services = createServices(many, true);
  const figure = await median(() => new PhotoSync(services, access), 5);
  return { figure, comparedWith: parsing, reference: await timeParsing(), limit: 3 };
});

row('Photos: sync 20,000, none changed', async () => {
  const figure = await medianOf(() => timeSync(many, true));
  return { figure, comparedWith: parsing, reference: await timeParsing(), limit: 4 };
});

row('Photos: sync 20,000, all new', async () => {
  const assets = ids(many).map((id) => asset(id));
  const reference = await median(() => assets.map((its) => JSON.stringify(its)), 5);
  const figure = await medianOf(() => timeSync(many, false));
  return { figure, comparedWith: 'JSON.stringify of the records', reference, limit: 12 };
});

row('Photos: sync ten times as many', async () => {
  // The average: a median would leave out the runs that clear away what the others left behind.
  const runs = 20;
  let time = 0;
  for (let run = 0; run < runs; run += 1) time += await timeSync(few, false);
  const figure = await medianOf(() => timeSync(many, false));
  return { figure, comparedWith: 'the same for 2,000', reference: time / runs, limit: 15 };
});

row('Photos: longest block of a first sync', async () => {
  let [longest, last, isRunning] = [0, performance.now(), true];
  const tick = () => {
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
    if (isRunning) setTimeout(tick, 0);
  };
  const sync = timeSync(many, false);
  // The preparation ran before this line.
  last = performance.now();
  setTimeout(tick, 0);
  await sync;
  isRunning = false;
  return { figure: longest, comparedWith: 'a tenth of a second', reference: 100, limit: 1 };
});

row('Photo tasks: run 1,000', async () => {
  const count = 1000;
  const figure = await median(async () => {
    const queue = new AsyncQueue(new Map([['nothing', async () => undefined]]));
    ids(count).forEach((id) => queue.enqueue('nothing', id, 1, id));
    await queue.processQueue();
  }, 5);
  const reference = await median(async () => {
    for (let index = 0; index < count; index += 1) await Utilities.sleep(0);
  }, 5);
  return { figure, comparedWith: 'as many timers', reference, limit: 1.3 };
});

row('Photo tasks: bring one forward among 20,000', async () => {
  const services = createServices(many, true);
  const sync = new PhotoSync(services, access);
  const photoIds = ids(many);
  photoIds.forEach((id) => sync.photosQueue.enqueue('updatePhotoLocation', id, 1, `location@${id}`));
  // Nothing runs meanwhile.
  Object.assign(sync.photosQueue, { processQueue: async () => undefined });
  let next = many;
  const figure = await median(() => void sync.bumpScoreCalculationPriority(String((next -= 1))), 101);
  const reference = await median(() => photoIds.indexOf('none'), 101);
  return { figure, comparedWith: 'one pass over the list', reference, limit: 10 };
});

row('Album: read the ids of 20,000 photos', async () => {
  const library = new DeviceLibrary(new MemoryStorage(ids(many).map((id) => storedPhoto(id))), {
    askForAccess: async () => 'all',
    pickAccessiblePhotos: async (chosen) => chosen,
  });
  await library.setAccess('all');
  const services = { ...fakeServices(), mediaLibrary: new MediaLibraryService(library) };
  const [record] = await library.getAlbums();
  if (!record) throw new Error('The library has no album.');
  const figure = await median(() => new Album(record, services).fetchPhotos(false), 5);
  const reference = await median(() => library.loadAllPhotos(), 5);
  return { figure, comparedWith: 'one reading of the library', reference, limit: 5 };
});

row('Drag over 3,000 photos: one movement', async () => {
  const photoIds = ids(many);
  const syncedPhotos = new Map(photoIds.map((id) => [id, new Photo(asset(id))]));
  const selection = new PhotoSelection({
    sync: { syncedPhotos, bumpScoreCalculationPriority: async () => undefined },
    getPhotoLimitations: () => PhotoLimitationsUtil.defaultPhotoLimitations,
  });
  selection.getPhotosLimit = () => ({ min: 0, max: many });
  const timeMovement = (count: number) => {
    let step = 0;
    selection.onGestureStart({ x: 0, y: 0 }, photoIds, 0, 0, 1);
    const move = () => selection.onGestureSelection({ x: 0, y: count / 3 + (step++ % 2) }, photoIds, 0, 0, 1);
    return median(move).finally(() => selection.dispose());
  };
  const [reference, figure] = [await timeMovement(300), await timeMovement(3000)];
  return { figure, comparedWith: 'one over 300', reference, limit: 15 };
});

row('Gallery: scroll and select among 20,000 photos, slowed 4 times', async () => {
  const app = await openApp();
  const { page, address } = app;
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().tap();
  try {
    await page.waitForFunction(() => window.device);
    await page.evaluate(async (count) => {
      await window.device?.setAccess('all');
      await window.device?.loadSamples(count);
    }, many);
    await page.goto(`${address}/product-card/51`);
    await tap('Add to Cart');
    await tap('Recent');
    await page.getByText('Tap to select the photos you want to use').waitFor();
    await tap('Next');
    await seeInPlace(page.getByText('Review Selection'));
    await tap('Close');
    await page.waitForTimeout(1000);
    const figure = await longestFrame(page, async () => {
      await page.getByTestId('photo-grid').evaluate(async (grid) => {
        for (let frame = 0; frame < 200; frame += 1) {
          grid.scrollTop += 50;
          await new Promise(requestAnimationFrame);
        }
      });
      // The grid scrolls on while the finger rests at its edge.
      await swipe(page, { x: 40, y: 500 }, { x: 340, y: 735 }, () => page.waitForTimeout(1000));
    });
    return { figure, comparedWith: 'the longest frame allowed', reference: 50, limit: 1 };
  } finally {
    await app.close();
  }
});
