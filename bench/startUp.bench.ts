import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeAll } from 'vitest';
import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import { keyValueStores } from '@/platform/keyValueStore';
import { createAppServices } from '@/services/AppServices';
import { Photo } from '@/stores/photo/Photo';
import { RootStore } from '@/stores/RootStore';
import { sampleProject } from '../backend/designs/sampleProject';
import { createBook } from './support/createBook';
import { median, row } from './support/measure';

const photoCount = 5000;
const projectCount = 20;

beforeAll(() => {
  const { storage } = createAppServices();
  for (let index = 0; index < photoCount; index += 1) {
    const photo = new Photo({
      id: `photo-${index}`,
      filename: `IMG_${index}.jpg`,
      uri: `file:///storage/emulated/0/DCIM/Camera/IMG_${index}.jpg`,
      width: 4032,
      height: 3024,
      creationTime: 1_700_000_000_000 + index,
      modificationTime: 1_700_000_000_000 + index,
      albumId: 'camera',
      location: { latitude: 52.2297, longitude: 21.0122, orientation: 1 },
      orientation: 1,
      syncLevel: PhotoSyncLevel.LOCATION,
    });
    storage.savePhoto(photo.toStoredJson());
  }
  const { product, productFamily, project } = sampleProject('photobook');
  const presentation = createBook();
  for (let index = 0; index < projectCount; index += 1) {
    const projectId = `project-${index}`;
    const meta = { projectId, name: 'Holiday', lastModified: index };
    const segments = { product, productFamily, project: { ...project, id: projectId }, presentation };
    storage.saveProjectLocally(JSON.stringify(segments), meta);
  }
});

/** What the start reads of them. The results are kept until all are parsed, as the start keeps them. */
function readAndParse(): unknown[] {
  const photos = keyValueStores.open('global-app-photo-storage');
  const projects = keyValueStores.open('user-anonymous-storage');
  const metaKeys = projects.getAllKeys().filter((key) => key.startsWith('localProjectsMeta'));
  return [
    ...photos.getAllKeys().map((key) => JSON.parse(photos.getString(key) ?? '')),
    ...metaKeys.map((key) => JSON.parse(projects.getString(key) ?? '')),
  ];
}

async function start(): Promise<void> {
  const rootStore = new RootStore(createAppServices());
  // Only the script's own work counts, not the wait for the back end.
  rootStore.appVersionStore.setup(async () => ({ data: {} }));
  await rootStore.initApp();
  const { photoStore, myProjectsStore } = rootStore;
  const found = [photoStore.sync.syncedPhotos.size, myProjectsStore._localProjectsMeta.length];
  if (found.join() !== [photoCount, projectCount].join()) throw new Error(`The start found ${found.join(' and ')}`);
  rootStore.dispose();
}

row('Start with 5,000 known photos and 20 kept projects', async () => {
  // A process starts once, so no run may have to clear away what the last one left.
  setFlagsFromString('--expose-gc');
  const collectGarbage = runInNewContext('gc') as () => void;
  return {
    figure: await median(start, 41, collectGarbage),
    comparedWith: 'reading and parsing the same texts',
    reference: await median(readAndParse, 41, collectGarbage),
    limit: 2,
  };
});
