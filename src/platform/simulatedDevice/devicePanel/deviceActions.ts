import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import type { AccessAnswer } from '@/platform/simulatedDevice/DeviceLibrary';
import { type AlbumFile, importFiles, type ImportResult } from '@/platform/simulatedDevice/importing/importFiles';
import { turnPhoto } from '@/platform/simulatedDevice/importing/turnPhoto';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { createSampleLibrary } from '@/platform/simulatedDevice/samples/createSampleLibrary';
import { createSampleFile } from '@/platform/simulatedDevice/samples/sampleFile';

const isSample = ({ id }: StoredPhoto) => id.startsWith('sample-');

/** Writing more at once would stop the page for a noticeable moment. */
const samplesAtOnce = 1000;

/** What the person does with the device itself: its photos and what the app may see of them. */
export const deviceActions = {
  photos: (): Promise<StoredPhoto[]> => deviceLibrary.getDevicePhotos(),

  addFiles: (files: readonly AlbumFile[], onProgress?: (done: number) => void): Promise<ImportResult> =>
    importFiles(deviceLibrary, files, onProgress),

  deletePhotos: (ids: readonly string[]): Promise<void> => deviceLibrary.deletePhotos(ids),

  async deleteAll(): Promise<void> {
    await deviceLibrary.deletePhotos((await deviceLibrary.getDevicePhotos()).map(({ id }) => id));
  },

  /** Replaces the sample photos that are there; the person's own photos stay. */
  async loadSamples(count: number): Promise<void> {
    const samples = createSampleLibrary(count, Date.now());
    const ids = new Set(samples.map(({ id }) => id));
    // Samples that were turned have files of their own.
    const isOutdated = (photo: StoredPhoto) => isSample(photo) && (photo.seed === undefined || !ids.has(photo.id));
    const old = (await deviceLibrary.getDevicePhotos()).filter(isOutdated);
    await deviceLibrary.deletePhotos(old.map(({ id }) => id));
    for (let first = 0; first < samples.length; first += samplesAtOnce) {
      await deviceLibrary.putPhotos(samples.slice(first, first + samplesAtOnce));
    }
  },

  /** By a quarter to the right. */
  async turn(id: string): Promise<void> {
    const photo = (await deviceLibrary.getDevicePhotos()).find((its) => its.id === id);
    if (!photo) return;
    const file = photo.seed === undefined ? await deviceLibrary.readFile(id) : await createSampleFile(photo);
    const turned = await turnPhoto({ ...photo, seed: undefined }, file, Date.now());
    await deviceLibrary.putPhoto(turned.photo, turned.files);
  },

  setAccess: (access: AccessAnswer, accessibleIds?: readonly string[]): Promise<void> =>
    deviceLibrary.setAccess(access, accessibleIds),

  /** The app has never asked, as after its installation. */
  resetAccess: (): Promise<void> => deviceLibrary.resetAccess(),

  withholdLocation: (isWithheld: boolean): Promise<void> => deviceLibrary.withholdLocation(isWithheld),

  failNextRead: (): void => deviceLibrary.failNextRead(),
};

declare global {
  interface Window {
    /** The same actions for browser tests and for the console. */
    device?: typeof deviceActions;
  }
}
