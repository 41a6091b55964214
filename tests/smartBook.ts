import { LibraryActions } from '@/engine/assets/LibraryActions';
import { installRandomSource } from '@/engine/base/randomSource';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SmartCreationParams } from '@/engine/smart/build/SmartCreationParams';
import type { SmartInputPhoto } from '@/engine/smart/build/SmartInputPhoto';
import { YolCreateSmartPresentation } from '@/engine/smart/build/YolCreateSmartPresentation';
import { createSampleLibrary } from '@/platform/simulatedDevice/samples/createSampleLibrary';
import { createSampleProject, setUpSampleEngine } from './sampleEngine';

interface SamplePhoto extends Required<SmartInputPhoto> {
  /** What the sample picture shows. */
  readonly seed: number;
}

/** The photos of a year, as the app hands them over. */
export function sampleSelection(count: number): SamplePhoto[] {
  const now = Date.UTC(2026, 5, 15, 12);
  return createSampleLibrary(count, now).map(({ id, filename: uri, creationTime, width, height, seed = 0 }) => {
    return { id, uri, creationTime, width, height, colorScore: '', seed };
  });
}

/** Equal seeds give equal chances. */
export function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** The engine as the app sets it up, on a device that has these photos. */
export function setUpSmartEngine(photos: readonly SmartInputPhoto[]): void {
  setUpSampleEngine();
  const known = new Map(photos.map((photo) => [photo.id, photo]));
  LibraryActions.getPhotoData = (id) => {
    const { width, height } = known.get(id) ?? {};
    return width && height ? { width, height } : undefined;
  };
}

export async function createSmartBook(
  photos: readonly SmartInputPhoto[],
  {
    seed = 1,
    theme = 'porto',
    createProject = () => createSampleProject('smartPhotobook', theme),
    onProgress = (_fraction: number) => {},
  } = {},
): Promise<EditorSegments & { smart: SmartCreationParams }> {
  setUpSmartEngine(photos);
  const project = await createProject();
  installRandomSource({ random: createRandom(seed) });
  return new YolCreateSmartPresentation().create(project, photos, onProgress);
}
