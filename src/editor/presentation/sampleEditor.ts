/*
 * Builds an open project out of plain objects, so that a presentation can run without the app
 * around it. `samplePhoto` makes the photos and `sampleEditor` wires them to the real product,
 * project and photo models. The map of synced photos is shared by these models, the photo store
 * and the caller, so a photo that a test adds to it is seen by all of them.
 */
import { LoadingState } from '@/common/LoadingState';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { RectRecord } from '@/common/Rect';
import { Rect } from '@/common/Rect';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { Product } from '@/editor/project/Product';
import { ProductFamily } from '@/editor/project/ProductFamily';
import { Project } from '@/editor/project/Project';
import { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import type { ProductType } from '@/engine/constants/ProductType';
import type { ImageSlot } from './ImageSlot';
import type { PresentationHost } from './Presentation';

// An open project without screens, for tests and measurements.

export const samplePhoto = (
  id: string,
  [width, height]: readonly [number, number] = [4000, 3000],
  boxes: readonly RectRecord[] = [],
): DevicePhoto => ({
  id,
  uri: `photo:${id}`,
  filename: `${id}.jpg`,
  width,
  height,
  ratio: width / height,
  creationTime: 0,
  importantBoundingBoxes: boxes.map((box) => Rect.create(box)),
  toServerJson: () => ({ id }),
});

interface SampleOptions {
  readonly photos?: readonly DevicePhoto[];
  /**
   * Between 1 and 500 photos when left out.
   */
  readonly photosLimits?: PhotosLimit;
}

/** Stands for the editor store. What it would pass on is kept in `stored`, `warnings` and `edited`. */
export function sampleEditor(segments: EditorSegments, { photos = [], photosLimits }: SampleOptions = {}) {
  const syncedPhotos = new Map(photos.map((photo) => [photo.id, photo]));
  const selection = {
    selectedPhotoIds: [] as string[],
    // Reports 0 whatever the slides hold.
    getNumberOfPhotosUsedInPresentation: (): number => 0,
    // Puts a new array in place of the old one, so a list that was taken earlier keeps its ids.
    dispose: () => void (selection.selectedPhotoIds = []),
  };
  const projectPhotos = new ProjectPhotos({ sync: { syncedPhotos } });
  // This sets a function on the shared `LibraryActions`, so after a second call photo sizes come
  // from the editor made last, for presentations of the first one too.
  LibraryActions.getPhotoData = (uuid) => projectPhotos.getSize(uuid);
  const stored: Partial<EditorSegments>[] = [];
  const warnings: unknown[] = [];
  const edited: ImageSlot[] = [];
  const productFamily = new ProductFamily(segments.productFamily);
  const editorStore = {
    productFamily,
    product: new Product(segments.product),
    project: new Project(segments.project, { projectPhotos, presentation: null }),
    assets: null,
    projectPhotos,
    photosLimits: photosLimits ?? { min: 1, max: 500 },
    imageEditor: { isImageEditorInUse: false, init: (slot: ImageSlot) => void edited.push(slot) },
    openProjectProgressText: '',
    attributes: { reloadPresentationLoadingState: LoadingState.DONE },
    // Takes one type or a list: `[type].flat()` makes a list of either.
    isProductType: (type: ProductType | readonly ProductType[]) => [type].flat().includes(productFamily.productType),
    dependencies: {
      photoStore: { sync: { syncedPhotos }, selection },
      myProjectsStore: { storeProjectLocally: (copy: Partial<EditorSegments>) => void stored.push(copy) },
      // Stores a copy of the photo with the new boxes. Photo objects that were read before keep
      // their old ones.
      storeImportantBoundingBoxes: (id: string, boxes: readonly Rect[]) => {
        syncedPhotos.set(id, { ...syncedPhotos.get(id)!, importantBoundingBoxes: boxes });
      },
    },
    services: {
      photoAnalyser: { findImportantBoundingBoxesInPhoto: async () => {} },
      errorTracking: { logWarning: (warning: unknown) => void warnings.push(warning) },
    },
  };
  // `editorStore` and `host` are the same object under two types. The cast switches off the
  // compiler's check, so a member that the presentation newly needs has to be added above by hand.
  return {
    editorStore,
    host: editorStore as unknown as PresentationHost,
    syncedPhotos,
    selection,
    stored,
    warnings,
    edited,
  };
}
